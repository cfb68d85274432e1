/* The end of a game, as the page follows it: a tombstone, which the page itself writes, and three empty lines. */
#include "page.h"

int is_hero_dead = FALSE;
int ending_manner = 0;
char farewell[BUFSZ];

static boolean has_tombstone = FALSE;
static int survived_deaths = 0;

/* What the files of the scores held before they knew of this hero. */
static struct {
    const char *name;
    char *text;
    size_t length;
} score_files[] = { { "record" }, { "logfile" }, { "xlogfile" } };

void
survive(void)
{
    survived_deaths = u.umortality;
}

void
note_ending(void)
{
    report_trap();
    is_hero_dead = u.umortality > survived_deaths;
    Sprintf(farewell, "%s, %s!", Goodbye(), plname);
}

void
show_tombstone(winid window, int how, time_t when)
{
    has_tombstone = TRUE;
    note_ending();
    call_page("shim_outrip", "viii", window, MANNER_FOR_PAGE(how), (int) when);
    putstr(window, 0, "");
}

static void
remember_scores(void)
{
    for (int i = 0; i < SIZE(score_files); i++) {
        FILE *file = fopen(score_files[i].name, "r");

        if (!file)
            continue;
        fseek(file, 0, SEEK_END);
        score_files[i].length = ftell(file);
        rewind(file);
        score_files[i].text = malloc(score_files[i].length + 1);
        fread(score_files[i].text, 1, score_files[i].length, file);
        fclose(file);
    }
}

static void
restore_scores(void)
{
    for (int i = 0; i < SIZE(score_files); i++) {
        FILE *file = score_files[i].text ? fopen(score_files[i].name, "w") : 0;

        if (!file)
            continue;
        fwrite(score_files[i].text, 1, score_files[i].length, file);
        fclose(file);
    }
}

/* The page has its own list of scores: the game says nothing of them to whom it takes for gone. */
void
write_score(int how, time_t when)
{
    const int was_quiet = program_state.stopprint;

    program_state.stopprint = program_state.done_hup = TRUE;
    add_score(how, when);
    program_state.stopprint = was_quiet;
    program_state.done_hup = FALSE;
}

/*
 * Instead of clearlocks(): the page may be closed while the player looks back, and then this score stands. What only the
 * end of the game can count is missing in it.
 */
void
end_life(int how)
{
    const long points = u.urexp;

    clearlocks();
    if (program_state.panicking)
        return;
    ending_manner = MANNER_FOR_PAGE(how);
    remember_scores();
    u.urexp += 50L * (deepest_lev_reached(FALSE) - 1) + max(GOLD_GAINED(), 0L);
    write_score(how, time(0));
    u.urexp = points;
}

/* Before the game writes its scores. Not everybody who leaves gets a tombstone from it. */
void
begin_scores(int how, time_t when)
{
    restore_scores();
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
