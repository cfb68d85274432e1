/* The end of a game, as the page follows it: a tombstone, which the page itself writes, and three empty lines. */
#include "page.h"

int is_hero_dead = FALSE;
char farewell[BUFSZ];

static boolean has_tombstone = FALSE;
static int survived_deaths = 0;

void
survive(void)
{
    survived_deaths = u.umortality;
}

void
note_ending(void)
{
    is_hero_dead = u.umortality > survived_deaths;
    Sprintf(farewell, "%s, %s!", Goodbye(), plname);
}

void
show_tombstone(winid window, int how, time_t when)
{
    has_tombstone = TRUE;
    note_ending();
    call_page("shim_outrip", "viii", window, how, (int) when);
    putstr(window, 0, "");
}

/* Before the game writes its scores. Not everybody who leaves gets a tombstone from it. */
void
begin_scores(int how, time_t when)
{
    if (!has_tombstone && !program_state.panicking)
        show_tombstone(NHW_TEXT, how, when);
    program_state.stopprint = 1; /* the page has its own list of scores */
}

void
end_scores(void)
{
    for (int i = 0; i < 3; i++)
        raw_print("");
}
