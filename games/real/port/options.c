/*
 * What the player sets with `O`. The game saves only a part of it, so the page keeps with the hero what isn't as the start
 * options have it: the port reads it in the game's own menu, and sets it again there when he is loaded.
 */
#include "page.h"
#include "loader.h"

#define LIST_SIZE 8192

int FROM_LOADER(sys_getenv)(const char *name, char *value, int size);

/* Each has an empty line, and then one option a line as the game reads it. */
char changed_options[LIST_SIZE] = "\n";
static char start_options[LIST_SIZE] = "\n", kept_options[LIST_SIZE];

/* The one that is being written. */
static char *list;

static boolean
is_listed(const char *options, const char *option)
{
    char line[2 * BUFSZ];

    snprintf(line, sizeof line, "\n%s\n", option);
    return strstr(options, line) != NULL;
}

void
list_option(const char *option)
{
    if (!is_listed(start_options, option) && strlen(list) + strlen(option) + 2 < LIST_SIZE)
        Sprintf(eos(list), "%s\n", option);
}

/* A line of the menu looks like this: "number_pad     [1=on]". */
static void
read_line(winid window, int glyph, const anything *identifier, CHAR_P letter, CHAR_P group_letter, int attribute,
          const char *text, BOOLEAN_P is_selected)
{
    const int name_length = strcspn(text, " \t");
    const char *value = index(text, '[');
    char option[2 * BUFSZ];

    if (identifier->a_int <= 0 || !value++)
        return; /* it can't be set, or has a menu of its own */
    if (!strncmp(text, "fruit", name_length))
        return; /* saved, and perhaps not quite as it was typed */
    if (!strcmp(value, "true]"))
        Sprintf(option, "%.*s", name_length, text);
    else if (!strcmp(value, "false]"))
        Sprintf(option, "!%.*s", name_length, text);
    else /* what follows a comma only explains it */
        Sprintf(option, "%.*s:%c%.*s", name_length, text, *value, (int) strcspn(value + 1, ",]"), value + 1);
    list_option(option);
}

static void
set_option(char *option)
{
    /* The game has a menu for each of these, and takes them as a text only among the start options. */
    const boolean is_at_start = !strncmp(option, "menu_headings", 13) || !strncmp(option, "whatis_", 7);

    if (!set_own_option(option))
        parseoptions(option, is_at_start, FALSE);
}

/* The last one first: the game puts what it adds to a list before the others. */
static void
set_kept_options(void)
{
    char *end;

    while ((end = rindex(kept_options, '\n'))) {
        *end++ = '\0';
        if (*end && !is_listed(start_options, end) && !is_listed(changed_options, end))
            set_option(end);
    }
}

/* The menu then draws anew what the options have changed. */
static int
leave_menu(winid window, int how, menu_item **selected)
{
    set_kept_options();
    return 0;
}

static winid open_menu(int type) { return type; }
static void ignore_menu(winid window) {}
static void ignore_question(winid window, const char *question) {}

static void
list_options(char *options)
{
    const struct window_procs page = windowprocs;

    windowprocs.win_create_nhwindow = open_menu;
    windowprocs.win_start_menu = ignore_menu;
    windowprocs.win_add_menu = read_line;
    windowprocs.win_end_menu = ignore_question;
    windowprocs.win_select_menu = leave_menu;
    windowprocs.win_destroy_nhwindow = ignore_menu;
    list = options;
    Strcpy(list, "\n");
    list_own_options();
    doset();
    windowprocs = page;
}

void list_start_options(void) { list_options(start_options); }

static boolean are_changes_listed = FALSE;

/* For cmd.c, instead of doset(). */
int
change_options(void)
{
    are_changes_listed = FALSE;
    return doset();
}

/* That takes longer than a turn. Keys that change an option without the menu leave their mark in the flags. */
void
list_changed_options(void)
{
    static struct flag known_flags;
    static struct instance_flags known_iflags;

    if (are_changes_listed && !memcmp(&flags, &known_flags, sizeof flags)
        && !memcmp(&iflags, &known_iflags, sizeof iflags))
        return;
    list_options(changed_options);
    are_changes_listed = TRUE;
    known_flags = flags;
    known_iflags = iflags;
}

void
restore_options(void)
{
    /* Some options switch off others, so what is still different then is set once more. */
    for (int tries = 0; tries < 2; tries++)
        if (sys_getenv("HERO_OPTIONS", kept_options, LIST_SIZE) >= 0)
            list_options(changed_options);
}
