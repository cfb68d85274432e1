/* The end of a game. */
#include "page.h"

void
put_up_tombstone(winid window, int how)
{
    show_tombstone(window, how, time(0));
}

void
add_score(int how, time_t when)
{
    topten(how);
}

/* For end.c, instead of topten(). */
void
close_game(int how)
{
    begin_scores(how, time(0));
    write_score(how, time(0));
    end_scores();
}
