/* What the game asks besides its commands. The compiler's flags lead its calls here, so that the page learns what for. */
#include "page.h"

/* The definition that the game has of getobj(): things.h */
struct obj *game_getobj(const char *classes, const char *verb);

/* For questions that name no choices. Everybody says what he wants but getdir(). */
static int wanted = DIRECTION;

static boolean is_listing_pack = FALSE;
/* The player wants to see what lies here, and not in his pack. */
static boolean is_looking_down;

/* How the player names a thing. */
struct answer {
    char letter; /* 0 for none */
    long count; /* -1 for all */
};

static struct answer answer;
/* The things of the last command, in the order in which it asked for them: Control+A does it again with them. */
static struct answer last_things[4];
static int asked_things = 0;
static boolean is_answer_known = FALSE;

static boolean
is_thing_wanted(void)
{
    return wanted == ITEM || wanted == COUNTED_ITEM;
}

void
begin_things(void)
{
    asked_things = 0;
}

void
forget_things(void)
{
    memset(last_things, 0, sizeof last_things);
}

/*
 * Instead of getobj(), which reads a bare key while a command is repeated. That may be one that was meant for something
 * else, since the game forgets counts, gold and empty hands.
 */
struct obj *
getobj(const char *classes, const char *verb)
{
    struct answer *last = asked_things < SIZE(last_things) ? &last_things[asked_things++] : 0;
    boolean is_repeating = in_doagain;
    struct obj *thing;

    is_answer_known = is_repeating && last && last->letter;
    if (is_answer_known)
        answer = *last;
    wanted = *classes == ALLOW_COUNT ? COUNTED_ITEM : ITEM;
    is_looking_down = in_doagain = FALSE;
    thing = game_getobj(classes, verb);
    wanted = DIRECTION;
    in_doagain = is_repeating;
    if (thing && last)
        *last = answer;
    take_up(thing);
    return thing;
}

static struct obj *
find_thing(char key)
{
    struct obj *thing = invent;

    while (thing && thing->invlet != key)
        thing = thing->nobj;
    return thing;
}

/* For cmd.c, instead of dotakeoff(), which doesn't ask where only one piece can come off, and takes that one. */
int
take_off_armor(void)
{
    const struct obj *thing = find_thing(call_page("shim_chosen_thing", "i")); /* in the page's inventory */
    boolean is_covered = thing && ((thing == uarm && uarmc) || (thing == uarmu && (uarmc || uarm)));

    if (!is_covered)
        return dotakeoff();
    You("wear something over that.");
    return 0;
}

static char
ask_for(int what, const char *question, const char *choices, CHAR_P preset)
{
    char answer;

    wanted = what;
    answer = yn_function(question, choices, preset);
    wanted = DIRECTION;
    return answer;
}

/* Instead of yn_function(), where any key is an answer. */
char
ask_key(const char *question, const char *choices, CHAR_P preset)
{
    return ask_for(KEY, question, choices, preset);
}

/* The same for invent.c, where getobj() asks or a thing gets a new letter. */
char
ask_letter(const char *question, const char *choices, CHAR_P preset)
{
    return is_thing_wanted() ? yn_function(question, choices, preset) : ask_for(LETTER, question, choices, preset);
}

static char
ask_page(int what, const char *question, const char *choices, CHAR_P preset)
{
    char answer;

    awaited_input = what;
    answer = call_page("shim_yn_function", "cssi", question, choices, preset);
    awaited_input = COMMAND;
    return answer;
}

/* Tells the page what the letters of the pack stand for. */
static void
list_pack(void)
{
    is_listing_pack = TRUE;
    if (invent)
        display_inventory(0, FALSE);
    else
        start_menu(WIN_INVEN);
    is_listing_pack = FALSE;
}

/* The number that begins with the key, in whose place comes the key after it. */
static long
read_count(char *key)
{
    long count = 0;

    for (; digit(*key); *key = get_key())
        count = min(count * 10 + *key - '0', LARGEST_INT);
    return count;
}

/* More than there are means all of them. */
static long
limit_count(long count, char key)
{
    struct obj *thing = find_thing(key);

    return thing && count > thing->quan ? thing->quan : count;
}

/* True once for each thing of a repeated command. */
static boolean
take_known_answer(void)
{
    boolean is_known = is_answer_known;

    is_answer_known = FALSE;
    return is_known;
}

/* The player may say how many first. */
static void
read_thing(const char *question)
{
    list_pack();
    answer.letter = ask_page(wanted, question, "", 0);
    answer.count = wanted == COUNTED_ITEM && digit(answer.letter) ? read_count(&answer.letter) : -1;
}

/* Of none the game would take all. */
static char
ask_for_thing(const char *question)
{
    static char typed[16];

    if (!take_known_answer())
        read_thing(question);
    is_looking_down = answer.letter == ',';
    if (answer.count < 0)
        return answer.letter;
    if (!answer.count)
        return '\033';
    Sprintf(typed, "%ld%c", limit_count(answer.count, answer.letter), answer.letter);
    type_for_player(typed + 1);
    return *typed;
}

/* Where "#" is among the choices, a number before the yes says how many of a stack are meant. */
static char
ask_how_many(const char *question, const char *choices, CHAR_P preset)
{
    char key = ask_page(CHOICE, question, choices, preset);
    boolean has_count = digit(key);

    if (has_count)
        yn_number = read_count(&key);
    if (!has_count || key != 'y')
        return key;
    return yn_number ? '#' : 'n';
}

/* Of a life that is over. Who debugs is also asked whether it leaves bones. */
static boolean
is_report(const char *question)
{
    return program_state.gameover && strcmp(question, "Save bones?");
}

char
ask_choice(const char *question, const char *choices, CHAR_P preset)
{
    if (!strcmp(question, "Dump core?")) /* there is none, and the game would end without its score */
        return 'n';
    update_map();
    if (choices && index(choices, '#'))
        return ask_how_many(question, choices, preset);
    if (choices)
        return ask_page(is_report(question) ? REPORT : CHOICE, question, choices, preset);
    if (is_thing_wanted())
        return ask_for_thing(question);
    if (wanted == LETTER)
        list_pack();
    return ask_page(wanted, question, "", preset);
}

/*
 * The page also answers with things that the menu lacks. Over one that nobody has, the game would fret for ever. Two of
 * its lines are no things: no thing at all, and the list of everything.
 */
static boolean
names_nothing(const menu_item *line)
{
    return !index("-*", line->item.a_char) && !find_thing(line->item.a_char);
}

/* For a list of the pack. */
static int
select_thing(winid window, int how, menu_item **selected)
{
    int count;

    do {
        if (take_known_answer()) {
            *selected = (menu_item *) alloc(sizeof(menu_item));
            (*selected)->item.a_char = answer.letter;
            (*selected)->count = answer.count;
            count = 1;
        } else {
            count = call_page("shim_select_menu", "iiip", window, how, selected);
        }
    } while (count > 0 && names_nothing(*selected));
    if (count > 0) {
        answer.letter = (*selected)->item.a_char;
        answer.count = (*selected)->count = limit_count((*selected)->count, answer.letter);
    }
    return count;
}

int
select_lines(winid window, int how, menu_item **selected)
{
    boolean is_for_thing = is_thing_wanted() && !is_looking_down;
    int count;

    *selected = 0;
    if (is_listing_pack)
        return 0;
    update_map();
    awaited_input = program_state.gameover ? REPORT : is_for_thing ? wanted : CHOICE;
    count = is_for_thing ? select_thing(window, how, selected)
                         : call_page("shim_select_menu", "iiip", window, how, selected);
    awaited_input = COMMAND;
    return count;
}
