/*
 * Checkpoints, from which an interrupted game goes on. The game writes one when the hero reaches a level, and the port
 * some more while he stays there. Level file 0 is whole only while all the others belong to it: whoever stores the
 * files can so tell a checkpoint from half of one.
 */
#include "page.h"

#define CHECKPOINT_TURNS 20

boolean is_game_going_on = FALSE;

/* For do.c, instead of create_levelfile(): before a level is written, the last checkpoint is taken back. */
int
begin_checkpoint(int level, char *complaint)
{
    int file = create_levelfile(0, complaint);

    if (file >= 0) {
        write(file, &hackpid, sizeof hackpid);
        close(file);
    }
    return create_levelfile(level, complaint);
}

/* For do.c, instead of savestateinlock(): the rest of the game, as if it were saved and not only copied. */
void
end_checkpoint(void)
{
    const schar luck = u.uluck;

    /* The game gives the luck of certain days whenever it begins or goes on. */
    if (flags.moonphase == FULL_MOON)
        change_luck(-1);
    if (flags.friday13)
        change_luck(1);
    number_pointers();
    savestateinlock();
    u.uluck = luck;
}

/* Only for the moment before a command, when nothing is half done. */
void
write_due_checkpoint(void)
{
    static long due = CHECKPOINT_TURNS;

    if (!flags.ins_chkpt || moves < due)
        return;
    due = moves + CHECKPOINT_TURNS;
    is_game_going_on = TRUE;
    save_currentstate();
    is_game_going_on = FALSE;
}
