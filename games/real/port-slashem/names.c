/* Names that the player gives, in UTF-8. */
#include "page.h"

/* Instead of getlin(). The game cuts the names of single things and monsters, but has no room for a long one of a kind. */
void
ask_name(const char *question, char *name)
{
    int length;

    getlin(question, name);
    length = min(strlen(name), PL_PSIZ - 1);
    while (length && ((uchar) name[length] & 0xc0) == 0x80) /* not within a letter */
        length--;
    name[length] = '\0';
}
