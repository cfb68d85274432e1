/* The end of a game. */
#include "page.h"

void
add_score(int how, time_t when)
{
    topten(how, when);
}

/* For end.c, instead of topten(). */
void
close_game(int how, time_t when)
{
    begin_scores(how, when);
    write_score(how, when);
    end_scores();
}
