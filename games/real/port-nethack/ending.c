/* The end of a game. */
#include "page.h"

/* For end.c, instead of topten(). */
void
close_game(int how, time_t when)
{
    begin_scores(how, when);
    topten(how, when);
    end_scores();
}
