/* The lists that the player fills with `O`. */
#include "page.h"

extern struct menucoloring *menu_colorings;

static struct nhregex *
compile(const char *pattern)
{
    struct nhregex *compiled = regex_init();

    regex_compile(pattern, compiled);
    return compiled;
}

static void
add_exception(int grabs, int unused, const char *pattern)
{
    struct autopickup_exception *added = (struct autopickup_exception *) alloc(sizeof *added);

    *added = (struct autopickup_exception) {
        .regex = compile(pattern), .pattern = dupstr(pattern), .grab = grabs, .next = apelist,
    };
    apelist = added;
}

static void
add_message_type(int type, int unused, const char *pattern)
{
    struct plinemsg_type *added = (struct plinemsg_type *) alloc(sizeof *added);

    *added = (struct plinemsg_type) {
        .regex = compile(pattern), .pattern = dupstr(pattern), .msgtype = type, .next = plinemsg_types,
    };
    plinemsg_types = added;
}

static void
add_menu_color(int color, int attribute, const char *pattern)
{
    struct menucoloring *added = (struct menucoloring *) alloc(sizeof *added);

    *added = (struct menucoloring) {
        .match = compile(pattern), .origstr = dupstr(pattern), .color = color, .attr = attribute,
        .next = menu_colorings,
    };
    menu_colorings = added;
}

static const struct {
    const char *name;
    void (*add)(int first, int second, const char *pattern);
} lists[] = { { "exception", add_exception }, { "message", add_message_type }, { "color", add_menu_color } };

static void
list_entry(const char *name, int first, int second, const char *pattern)
{
    char option[2 * BUFSZ];

    snprintf(option, sizeof option, "%s:%d:%d:%s", name, first, second, pattern);
    list_option(option);
}

/* The menu shows all rules at once, as the game reads them, when its first line is chosen. */
static int
choose_all_rules(winid window, int how, menu_item **selected)
{
    static boolean is_chosen = FALSE;

    is_chosen = !is_chosen;
    if (is_chosen) {
        *selected = (menu_item *) alloc(sizeof **selected);
        (*selected)->item.a_int = -1;
    }
    return is_chosen;
}

static void
read_rule(winid window, int attribute, const char *text)
{
    list_option(index(text, '=') + 1);
}

static void ignore_display(winid window, BOOLEAN_P waits) {}

static void
list_status_rules(void)
{
    const struct window_procs other_menus = windowprocs;
    const long turns = iflags.hilite_delta;

    windowprocs.win_select_menu = choose_all_rules;
    windowprocs.win_putstr = read_rule;
    windowprocs.win_display_nhwindow = ignore_display;
    iflags.hilite_delta = 1; /* else the game says that it needs one */
    status_hilite_menu();
    iflags.hilite_delta = turns;
    windowprocs = other_menus;
}

void
list_own_options(void)
{
    for (const struct autopickup_exception *entry = apelist; entry; entry = entry->next)
        list_entry("exception", entry->grab, 0, entry->pattern);
    for (const struct plinemsg_type *entry = plinemsg_types; entry; entry = entry->next)
        list_entry("message", entry->msgtype, 0, entry->pattern);
    for (const struct menucoloring *entry = menu_colorings; entry; entry = entry->next)
        list_entry("color", entry->color, entry->attr, entry->origstr);
    if (count_status_hilites())
        list_status_rules();
}

boolean
set_own_option(const char *option)
{
    char name[10];
    int first, second, length = 0;

    reset_status_hilites(); /* the next status follows rules that come now */
    sscanf(option, "%9[a-z]:%d:%d:%n", name, &first, &second, &length);
    for (int i = 0; length && i < SIZE(lists); i++)
        if (!strcmp(name, lists[i].name)) {
            lists[i].add(first, second, option + length);
            return TRUE;
        }
    return FALSE;
}
