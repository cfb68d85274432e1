/* The end of a game. */
#include "page.h"

/* The page doesn't know of heroes who were betrayed, which this game counts second. */
static int
to_page(int how)
{
    return how >= BETRAYED ? how - 1 : how;
}

void
put_up_tombstone(winid window, int how)
{
    show_tombstone(window, to_page(how), time(0));
}

/* For end.c, instead of topten(). */
void
close_game(int how)
{
    begin_scores(to_page(how), time(0));
    topten(how);
    end_scores();
}
