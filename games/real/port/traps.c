/* Tells the page of the traps that the hero sets off. */
#include "page.h"
#include "loader.h"

/* The definition that the game has of dotrap(): traps.h */
void game_dotrap(struct trap *trap, unsigned how);

/* The kind of the trap that the hero is in; 0 without one. */
static int trap_at_work;

/* For trap.c, of each message that begins with "You". */
const char *
hear_escape(const char *message)
{
    if (!strncmp(message, "escape", 6) || strstr(message, " over "))
        trap_at_work = 0;
    return message;
}

void
report_trap(void)
{
    if (trap_at_work)
        glue_queue_notification("shim_trap_sprung", trap_at_work, 0, u.ux, u.uy);
    trap_at_work = 0;
}

/* Instead of dotrap(). Whoever floats over a hidden trap doesn't notice it, and others lead to another level. */
void
dotrap(struct trap *trap, unsigned how)
{
    d_level level = u.uz;
    int x = trap->tx, y = trap->ty;

    trap_at_work = trap->ttyp;
    game_dotrap(trap, how);
    trap = on_level(&level, &u.uz) ? t_at(x, y) : 0;
    if (trap && !trap->tseen)
        trap_at_work = 0;
    report_trap();
}
