/* What has to be done only for this game's checkpoints. */
#include "page.h"

void
number_pointers(void)
{
    struct monst *target = context.polearm.hitmon;

    context.polearm.m_id = target ? target->m_id : 0;
}

/*
 * For save.c, instead of getnow(). The player's clock stands while the hero's does, so that a checkpoint after a mere look
 * is the same as the last one, and nobody has to store it.
 */
time_t
read_clock(void)
{
    const time_t now = getnow();

    if (!urealtime.start_timing) /* a new hero's first checkpoint */
        urealtime.start_timing = now;
    return is_game_going_on && !has_time_passed() ? urealtime.start_timing : now;
}

/* For save.c, instead of yyyymmddhhmmss(): besides the hero's birthday it writes when it last did so, and never reads it. */
char *
write_date(time_t date)
{
    return yyyymmddhhmmss(ubirthday);
}

/* For save.c: a priest greets a hero who comes back anew, but not one who has never left. */
void
leave_temple(struct monst *priest)
{
    if (!is_game_going_on)
        forget_temple_entry(priest);
}
