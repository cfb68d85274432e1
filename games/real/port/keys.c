/* The keys and clicks that the game waits for, and what for. */
#include "page.h"
#include "places.h"

/* The page's answer instead of a key. */
#define WRITE_CHECKPOINT (-1)
/* What the game makes of a click on a cell further away. */
#define TRAVEL ((char) 0x90)

int awaited_input = COMMAND;
int can_write_checkpoint = FALSE;

static coord cursor;

/* The last key since a command began. */
static char last_key;
static boolean is_command_due = FALSE;
static boolean is_counting;

static const char *typed_keys = "";

/* The game moves its cursor at each message; the page has to know it only when the player is asked. */
void
move_cursor(winid window, int x, int y)
{
    cursor.x = x;
    cursor.y = y;
}

void
begin_turn(void)
{
    is_command_due = TRUE;
}

/* The game clears old messages as soon as it has read a whole command. */
void
end_command(void)
{
    last_key = 0;
}

int
get_key(void)
{
    return call_page("shim_nhgetch", "i");
}

int
get_further_key(void)
{
    return last_key == '\033' ? last_key : ask_choice("", 0, 0);
}

static int
ask(int awaited, int *x, int *y, int *button)
{
    int key;

    awaited_input = awaited;
    call_page("shim_curs", "viii", NHW_MAP, cursor.x, cursor.y);
    key = call_page("shim_nh_poskey", "ippp", x, y, button);
    if (can_write_checkpoint && key == WRITE_CHECKPOINT) {
        write_checkpoint();
        key = call_page("shim_checkpoint_written", "i"); /* the page still waits for the player */
    }
    awaited_input = COMMAND;
    return key;
}

void
type_for_player(const char *keys)
{
    typed_keys = keys;
}

/* Whether the last key belongs to the number that may come before a command. */
static boolean
is_part_of_count(void)
{
    if (is_counting)
        return digit(last_key) || last_key == '\b';
    return iflags.num_pad ? last_key == 'n' : digit(last_key);
}

/* A step may then bring up the question whether the hero really attacks, over which none can be written. */
static boolean
is_checkpoint_wanted(void)
{
    const struct monst *monster;

    if (flags.ins_chkpt)
        for (monster = fmon; monster; monster = monster->nmon)
            if (monster->mpeaceful && !monster->mtame && distu(monster->mx, monster->my) < 3)
                return TRUE;
    return FALSE;
}

int
get_key_or_click(int *x, int *y, int *button)
{
    boolean is_first = is_command_due, is_beginning;
    int awaited;

    if (*typed_keys)
        return *typed_keys++;
    if (is_command_due) {
        is_command_due = is_counting = FALSE;
        last_key = 0;
        begin_command();
        end_way();
        begin_things();
        report_wounds();
        take_up(0);
        survive();
        report_spells();
        list_changed_options();
        write_due_checkpoint();
        can_write_checkpoint = flags.ins_chkpt; /* what takes no time may have changed something, too */
    }
    awaited = is_counting ? COUNT : last_key && prefix_cmd(last_key) ? DIRECTION : COMMAND;
    do
        last_key = ask(awaited, x, y, button);
    while (!last_key && *button == CLICK_1 && refuse_click(*x, *y));
    can_write_checkpoint = FALSE;
    if (!last_key && *button == CLICK_1) {
        if (go_round_door(*x, *y))
            last_key = TRAVEL;
        if (last_key || distmin(u.ux, u.uy, *x, *y) > 1)
            begin_way();
    }
    if (is_first && is_checkpoint_wanted())
        write_checkpoint();
    is_beginning = is_first || is_counting;
    is_counting = is_beginning && is_part_of_count();
    if (is_beginning && !is_counting && last_key != DOAGAIN)
        forget_things();
    return last_key;
}

int
get_place(int *x, int *y, int *button)
{
    return ask(POSITION, x, y, button);
}
