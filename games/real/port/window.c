/* A window port that hands everything to the page. */
#include "page.h"
#include "loader.h"
#include "packed.h"

void FROM_LOADER(glue_inventory_changed)(void);

static const char *
or_empty(const char *text)
{
    return text ? text : "";
}

static void do_nothing(void) {}
static void ignore_text(const char *text) {}

static void
open_windows(int *argc, char **argv)
{
    list_start_options();
    call_page("shim_init_nhwindows", "v");
    iflags.window_inited = TRUE;
}

static void
close_windows(const char *farewell)
{
    iflags.window_inited = FALSE;
    call_page("shim_exit_nhwindows", "vs", or_empty(farewell));
}

static void choose_hero(void) { call_page("shim_player_selection", "v"); }
static void ask_name(void) { call_page("shim_askname", "v"); }

void
update_map(void)
{
    if (!program_state.something_worth_saving || program_state.panicking || !u.ux)
        return;
    if (vision_full_recalc)
        vision_recalc(0);
    flush_screen(1);
}

const char *
complete_title(const char *title)
{
    static char complete[BUFSZ];
    const char *rank = strstr(title, " the "), *next;

    while (rank && (next = strstr(rank + 1, " the ")))
        rank = next;
    if (!rank)
        return title;
    /* The game writes the first letter large, and cuts what it has no room for. */
    Sprintf(complete, "%c%s%s", *title, plname + 1, rank);
    return complete;
}

/* The page's windows have the numbers of their types. */
static winid create(int type) { return call_page("shim_create_nhwindow", "ii", type); }
static void destroy(winid window) { call_page("shim_destroy_nhwindow", "vi", window); }

static void
clear(winid window)
{
    if (window == WIN_MESSAGE) {
        end_command();
        return;
    }
    if (window == WIN_MAP)
        begin_map();
    call_page("shim_clear_nhwindow", "vi", window);
}

/* Where the page knows the hero to be. */
static coord hero_place;

/* The game itself tells it only before his next command, but he may be hurt as soon as he has made his step. */
static void
follow_hero(void)
{
    if (u.ux != hero_place.x || u.uy != hero_place.y)
        cliparound(u.ux, u.uy);
}

/* The game shows something that it takes away again. */
static void
let_look_around(void)
{
    coord place = { u.ux, u.uy };

    update_map();
    getpos(&place, FALSE, "anything of interest");
}

static void
display(winid window, BOOLEAN_P waits)
{
    if (window == WIN_MESSAGE || window == WIN_STATUS)
        return;
    if (window != WIN_MAP) {
        update_map();
        call_page("shim_display_nhwindow", "vib", window, !!waits);
    } else if (waits) {
        let_look_around();
    } else {
        follow_hero();
        finish_map();
    }
}

/* The page expects messages without a window, except for those that it needn't keep. */
static void
put_text(winid window, int attribute, const char *text)
{
    report_wounds();
    if (window != WIN_MESSAGE) {
        call_page("shim_putstr", "viis", window, attribute, text);
        return;
    }
    strncpy(toplines, text, TBUFSZ - 1); /* the game compares the next one with it */
    if (IS_PASSING(attribute, text))
        call_page("shim_putstr", "viis", NHW_MESSAGE, ATR_NOHISTORY, text);
    else
        call_page("shim_raw_print", "vs", text);
}

static void print_raw(const char *text) { call_page("shim_raw_print", "vs", text); }
static void print_raw_bold(const char *text) { call_page("shim_raw_print_bold", "vs", text); }

static void
show_file(const char *name, BOOLEAN_P must_exist)
{
    const struct packed_file *file = find_packed_file(name);

    call_page("shim_display_file", "vsbs", name, !!must_exist, file ? (const char *) file->bytes : "");
}

static char
show_message_menu(CHAR_P letter, int how, const char *text)
{
    return call_page("shim_message_menu", "ciis", letter, how, text);
}

static void start_lines(winid window) { call_page("shim_start_menu", "vi", window); }

static void
add_line(winid window, int glyph, const anything *identifier, CHAR_P letter, CHAR_P group_letter, int attribute,
         const char *text, BOOLEAN_P is_selected)
{
    call_page("shim_add_menu", "viipccisb", window, glyph, identifier, letter, group_letter, attribute, text,
              !!is_selected);
}

static void
end_lines(winid window, const char *question)
{
    call_page("shim_end_menu", "vis", window, or_empty(question));
}

/* The game also centres on its cursor, but the page takes it for the hero. */
static void
center_on(int x, int y)
{
    if (x != u.ux || y != u.uy)
        return;
    hero_place.x = x;
    hero_place.y = y;
    call_page("shim_cliparound", "vii", x, y);
}

static int show_old_messages(void) { return call_page("shim_doprev_message", "i"); }

static void
ask_line(const char *question, char *line)
{
    update_map();
    call_page("shim_getlin", "vsp", question, line);
}

static int ask_extended_command(void) { return call_page("shim_get_ext_cmd", "i"); }

/* The game itself only says whether digits are directions. The page gets the option as the player sets it. */
static void
set_number_pad(int is_on)
{
    call_page("shim_number_pad", "vi", is_on ? 1 + iflags.num_pad_mode : -iflags.num_pad_mode);
}

static void pause_briefly(void) { call_page("shim_delay_output", "v"); }

/* Replaces the one of windows.c: there is only the page. */
void
choose_windows(const char *name)
{
    struct window_procs procs = {
        .name = "shim",
        .wincap = WC_COLOR | WC_HILITE_PET | WC_MOUSE_SUPPORT | WC_PERM_INVENT,
        .win_init_nhwindows = open_windows,
        .win_player_selection = choose_hero,
        .win_askname = ask_name,
        .win_get_nh_event = begin_turn,
        .win_exit_nhwindows = close_windows,
        .win_suspend_nhwindows = ignore_text,
        .win_resume_nhwindows = do_nothing,
        .win_create_nhwindow = create,
        .win_clear_nhwindow = clear,
        .win_display_nhwindow = display,
        .win_destroy_nhwindow = destroy,
        .win_curs = move_cursor,
        .win_putstr = put_text,
        .win_display_file = show_file,
        .win_start_menu = start_lines,
        .win_add_menu = add_line,
        .win_end_menu = end_lines,
        .win_select_menu = select_lines,
        .win_message_menu = show_message_menu,
        .win_update_inventory = glue_inventory_changed,
        .win_mark_synch = do_nothing,
        .win_wait_synch = do_nothing,
        .win_cliparound = center_on,
        .win_raw_print = print_raw,
        .win_raw_print_bold = print_raw_bold,
        .win_nhgetch = get_further_key,
        .win_nh_poskey = get_key_or_click,
        .win_nhbell = do_nothing,
        .win_doprev_message = show_old_messages,
        .win_yn_function = ask_choice,
        .win_getlin = ask_line,
        .win_get_ext_cmd = ask_extended_command,
        .win_number_pad = set_number_pad,
        .win_delay_output = pause_briefly,
        .win_start_screen = do_nothing,
        .win_end_screen = do_nothing,
        .win_preference_update = ignore_text,
    };

    add_own_calls(&procs);
    windowprocs = procs;
}
