/* The Guidebook in the help menu. */
#include "help.h"

void
port_help(void)
{
    display_file(PORT_HELP, TRUE);
}

/* The game's own text for this line speaks of commands of the port. */
void
add_help_line(winid window, int glyph, const anything *identifier, CHAR_P letter, CHAR_P group_letter, int attribute,
              const char *text, BOOLEAN_P is_selected)
{
    if (!strncmp(text, PORT_ID, strlen(PORT_ID)))
        text = "The NetHack Guidebook.";
    (*windowprocs.win_add_menu)(window, glyph, identifier, letter, group_letter, attribute, text, is_selected);
}
