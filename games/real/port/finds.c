/* Tells the page what the hero takes into his pack, and which spells he knows. */
#include "page.h"
#include "things.h"
#undef addinv
#undef hold_another_object
#undef prinv

const char *
name_things(struct obj *things, long count)
{
    const struct obj before = *things;
    const long hallucination = HHallucination;
    const char *name;

    things->quan = count;
    HHallucination = 0; /* else the name or the price is drawn by lot */
    name = doname(things);
    HHallucination = hallucination;
    *things = before; /* the game takes whatever it names for seen */
    return name;
}

/* A thing keeps its letter when the hero parts with it. */
static boolean is_thing_new;

/* Instead of addinv(), but for invent.c itself. */
struct obj *
addinv(struct obj *thing)
{
    is_thing_new = !thing->invlet;
    return game_addinv(thing);
}

/* Instead of hold_another_object(). */
struct obj *
hold_another_object(struct obj *thing, const char *refusal, const char *refused, const char *message)
{
    is_thing_new = !thing->invlet;
    return game_hold_another_object(thing, refusal, refused, message);
}

/* Instead of prinv(). The game says how many only of things that the hero has just taken. */
void
prinv(const char *prefix, struct obj *thing, long count)
{
    if (count && thing->oclass != COIN_CLASS)
        call_page("shim_thing_taken", "vsb", name_things(thing, count), is_thing_new);
    game_prinv(prefix, thing, count);
}

void
report_spells(void)
{
    static boolean is_told[NUM_OBJECTS];
    static boolean has_begun = FALSE;

    for (int i = 0; i < MAXSPELL && spl_book[i].sp_id != NO_SPELL; i++) {
        const int book = spl_book[i].sp_id;

        if (!is_told[book])
            call_page("shim_spell_known", "vsb", OBJ_NAME(objects[book]), has_begun);
        is_told[book] = TRUE;
    }
    has_begun = TRUE;
}
