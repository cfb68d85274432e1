/*
 * Checkpoints, from which an interrupted game goes on. The game writes one when the hero reaches a level, and the port
 * some more while he stays there. Level file 0 is whole only while all the others belong to it: whoever stores the
 * files can so tell a checkpoint from half of one.
 */
#include "page.h"

#define CHECKPOINT_TURNS 20

boolean is_game_going_on = FALSE;

/* The moment of the last checkpoint: a fast hero acts more than once a turn. */
static long checkpoint_turn = 0;
static int checkpoint_movement;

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
    checkpoint_turn = moves;
    checkpoint_movement = youmonst.movement;
}

boolean
has_time_passed(void)
{
    return moves != checkpoint_turn || youmonst.movement != checkpoint_movement;
}

/* Only for the moment before a command, when nothing is half done. */
void
write_checkpoint(void)
{
    is_game_going_on = TRUE;
    save_currentstate();
    is_game_going_on = FALSE;
}

/* For allmain.c, instead of com_pager(): a new hero outlives a page that is closed over his opening story. */
void
tell_opening(int story)
{
    write_checkpoint();
    com_pager(story);
}

/* For a player who never rests. */
void
write_due_checkpoint(void)
{
    if (flags.ins_chkpt && moves >= checkpoint_turn + CHECKPOINT_TURNS)
        write_checkpoint();
}
