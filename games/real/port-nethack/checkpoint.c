/* What has to be done only for this game's checkpoints. */
#include "page.h"

void
number_pointers(void)
{
    struct monst *target = context.polearm.hitmon;

    context.polearm.m_id = target ? target->m_id : 0;
}

/* For save.c: a priest greets a hero who comes back anew, but not one who has never left. */
void
leave_temple(struct monst *priest)
{
    if (!is_game_going_on)
        forget_temple_entry(priest);
}
