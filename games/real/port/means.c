/* With what the hero slays his foes, for the record of his life. The game itself doesn't keep it. */
#include "page.h"

/* The definition that the game has of hmon(): hits.h */
boolean game_hmon(struct monst *monster, struct obj *thing, HIT_PARAMETERS);

/* As the page numbers them. */
enum { THING, SPELL, PET };

/* What he uses now; without a name his bare hands, or anything else. */
static struct means {
    int kind;
    char name[BUFSZ];
} means;

void
take_up(struct obj *thing)
{
    boolean is_any = thing && thing->otyp != STRANGE_OBJECT;

    means.kind = THING;
    Strcpy(means.name, is_any ? name_things(thing, 1) : "");
}

/* Instead of hmon(), by which he hits somebody with a thing, near or far. */
boolean
hmon(struct monst *monster, struct obj *thing, HIT_PARAMETERS)
{
    const struct means others = means;
    boolean is_alive;

    take_up(thing);
    is_alive = game_hmon(monster, thing, HIT_ARGUMENTS);
    means = others;
    return is_alive;
}

/* For spell.c, which makes a book of each spell that is cast. */
struct obj *
begin_spell(int type, BOOLEAN_P is_special, BOOLEAN_P may_be_artifact)
{
    means.kind = SPELL;
    Strcpy(means.name, OBJ_NAME(objects[type]));
    return mksobj(type, is_special, may_be_artifact);
}

void
record_kill(void)
{
    call_page("shim_foe_defeated", "vis", means.kind, means.name);
}

void
record_pet_kill(void)
{
    call_page("shim_foe_defeated", "vis", PET, "");
}
