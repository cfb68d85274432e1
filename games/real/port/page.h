/* What the files that speak with the page share. */
#include "game.h"

/* page.c */

/* The page's function that gets all calls. */
extern char page_function[64];

/*
 * Calls the page and waits for its answer. The first of the types is the answer's, the others are the arguments':
 * s text, p any address, v nothing; the rest are numbers of different sizes.
 */
int call_page(const char *name, const char *types, ...);

/* window.c */

/* Shows what has changed on the map and in the status. */
void update_map(void);
/* The hero's name and rank as the status has them, but with all of his name. Good until the next call. */
const char *complete_title(const char *title);

/* questions.c */
char ask_choice(const char *question, const char *choices, CHAR_P preset);
/* When a command begins. */
void begin_things(void);
/* When it isn't the last one again. */
void forget_things(void);
int select_lines(winid window, int how, menu_item **selected);

/* keys.c */

/* What the page reads in awaited_input while it is asked. */
enum {
    COMMAND, POSITION,
    DIRECTION,
    COUNT, /* the rest of a count, or the command that it is for */
    CHOICE, /* one of the keys or lines that come with the question */
    ITEM, /* from the pack, by its letter */
    COUNTED_ITEM, /* the same, and a number may come first */
    LETTER, /* for a thing of the pack, a new one */
    KEY, /* any */
    REPORT, /* whether or what to tell of a life that is over */
};

extern int awaited_input;
/* The page reads it, too: instead of a key, it may then answer that it wants a checkpoint. */
extern int can_write_checkpoint;
void move_cursor(winid window, int x, int y);
void begin_turn(void);
void end_command(void);
int get_key(void);
/*
 * For a repeated command that asks for more directions than before. The game may also take Escape for the beginning of a
 * key with Alt, which the page sends whole.
 */
int get_further_key(void);
int get_key_or_click(int *x, int *y, int *button);
/* The game reads these keys before it asks the page again. */
void type_for_player(const char *keys);

/* clicks.c */

/* Whether it would drown or burn the hero; tells him so. */
boolean refuse_click(int x, int y);
/* Whether he can't step there because of a door, which nobody passes diagonally; then the cell is where he travels. */
boolean go_round_door(int x, int y);
/* Around each journey to where he was clicked: he is told if there is no way. */
void begin_way(void);
void end_way(void);

/* map.c */

/* The hero sees the level and not the inside of a monster; for the page, which keeps what it knows of each level. */
extern int is_level_shown;
/* When the game clears its map. */
void begin_map(void);
/* When it has shown all that has changed there. */
void finish_map(void);

/*
 * What the page shows where the game shows this glyph: a hero who can't see himself still knows where he is, and looks
 * like somebody who is only sensed.
 */
int reveal_hero(int x, int y, int glyph);
/* Who is seen at a cell: 0 for the hero, -1 for nobody. */
int find_monster(int x, int y, int glyph);
/*
 * The ground as the hero knows it, whatever stands or lies on it: inside of a monster that; -1 where he knows none. It is
 * solid rock only where the map is blank.
 */
int find_ground(int x, int y);

/* Things hide a trap, also one that the hero has seen. The page gets this with the game's own flags of a glyph. */
boolean is_trap_known(int x, int y);
#define TRAP_FLAG 0x10000

struct cell_look {
    int glyph, ground;
    boolean is_trapped;
};
/* What the page is to know of a cell, which it is told now. */
struct cell_look tell_cell(int x, int y, int glyph);

/* reports.c */

/* Whoever has lost health since the last look. */
void report_wounds(void);
/* Around an explosion in the hero's turn, which may be a monster's work. */
void begin_explosion(boolean is_heros);
void end_explosion(void);

/* means.c */

/* What the hero uses from now on; NULL for nothing. */
void take_up(struct obj *thing);
/* When somebody is dead, and all words about it are said. */
void record_kill(void);
void record_pet_kill(void);

/* traps.c */

/* When a trap has done its work, which may be the hero's end. */
void report_trap(void);

/* finds.c */

/* As the game lists so many of them, but neither they nor the game's chance are changed by it. */
const char *name_things(struct obj *things, long count);
/* Spells that the page hasn't been told of. */
void report_spells(void);

/* values.c */
struct constant {
    const char *name;
    int value;
};
#define CONSTANT(name) { #name, name }
/* The last one has no name. */
void publish_constants(const char *group, const struct constant *constants);
void publish_variable(const char *name, void *address, const char *type);

/* unix.c */
boolean file_exists(const char *path);

/* start.c */
void make_files(const char *const *names, int count);
boolean resume_saved_game(void);

/* checkpoint.c */

/* Whether the level that is just written is played on. */
extern boolean is_game_going_on;
/* Since the last one. */
boolean has_time_passed(void);
void write_checkpoint(void);
void write_due_checkpoint(void);

/* options.c */

/* For the page, which keeps them with the hero. */
extern char changed_options[];
/* Before anything but the start options is known. */
void list_start_options(void);
/* Before each command. */
void list_changed_options(void);
/* When a hero is loaded. */
void restore_options(void);
/* Adds one to those that are being listed. */
void list_option(const char *option);

/* ending.c */

/* What the page reads when all is over: whoever isn't dead has quit, escaped or ascended. */
extern int is_hero_dead;
/* The page's number for how he died or left. */
extern int ending_manner;
extern char farewell[BUFSZ];
/* Before each command: an amulet may have saved the hero in the last one. */
void survive(void);
/* Before the page hears anything of an ending. */
void note_ending(void);
void show_tombstone(winid window, int how, time_t when);
void begin_scores(int how, time_t when);
void write_score(int how, time_t when);
void end_scores(void);

/* Each game's own. */
void add_score(int how, time_t when);
/* For find_ground(): without what the port adds to it. */
int recall_ground(int x, int y);
void add_own_calls(struct window_procs *procs);
void publish_own_values(void);
void prepare_symbols(void);
/* Before the player is asked for a command. */
void begin_command(void);
/* Those that the game can't read as an option. */
void list_own_options(void);
/* False when it is none of them. */
boolean set_own_option(const char *option);
/* Before a checkpoint: whatever the game finds again by a number has to have it. */
void number_pointers(void);
