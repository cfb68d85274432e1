/* Names that the player gives, in UTF-8. */
#include "page.h"

/* Instead of sanitize_name(). */
void
clean_name(char *name)
{
    for (; *name; name++)
        if ((uchar) *name < ' ' || *name == '\177')
            *name = '.';
}
