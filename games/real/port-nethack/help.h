/* Included before pager.c, whose help menu has room for a text of the port: ours is the Guidebook. */
#define PORT_ID "Guidebook"
#include "hack.h"
#define PORT_HELP "Guidebook.txt"
#undef add_menu
#define add_menu add_help_line

void add_help_line(winid window, int glyph, const anything *identifier, CHAR_P letter, CHAR_P group_letter,
                   int attribute, const char *text, BOOLEAN_P is_selected);
