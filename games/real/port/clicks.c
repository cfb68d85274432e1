/* Where a click may lead the hero. */
#include "page.h"

/* Whoever walks into them attacks them; pets only change places. */
static boolean
is_foe_at(int x, int y)
{
    int glyph = glyph_at(x, y);
    const struct monst *monster = m_at(x, y);

    return glyph_is_invisible(glyph) || glyph_is_warning(glyph)
           || (glyph_is_monster(glyph) && !(monster && monster->mtame));
}

static boolean
is_step(int x, int y)
{
    return !u.uswallow && distmin(u.ux, u.uy, x, y) == 1 && !is_foe_at(x, y);
}

static boolean
is_above_ground(void)
{
    return Levitation || Flying || is_clinger(youmonst.data)
           || (u.usteed && (is_floater(u.usteed->data) || is_clinger(u.usteed->data)));
}

/* As far as he knows: nobody is to learn by a click what his boots can do. */
static boolean
would_sink(int x, int y)
{
    int ground = find_ground(x, y);

    if (ground == cmap_to_glyph(S_lava))
        return !is_above_ground() && !likes_lava(youmonst.data);
    if (ground != cmap_to_glyph(S_pool) && ground != cmap_to_glyph(S_water))
        return FALSE;
    return !is_above_ground() && !Swimming && !Amphibious
           && !(Wwalking && objects[WATER_WALKING_BOOTS].oc_name_known);
}

/* The watch and shopkeepers mind who breaks it. */
static boolean
is_locked_by_others(int x, int y)
{
    return IS_DOOR(levl[x][y].typ) && (levl[x][y].doormask & D_LOCKED)
           && (in_town(x, y) || *in_rooms(x, y, SHOPBASE));
}

static boolean
can_step(int x, int y)
{
    return test_move(u.ux, u.uy, x - u.ux, y - u.uy, TEST_MOVE);
}

/* The game takes a click beside the hero for a step, wherever that leads, or for a kick at a locked door. */
boolean
refuse_click(int x, int y)
{
    if (!is_step(x, y))
        return FALSE;
    if (would_sink(x, y))
        You("would sink into the %s there.", waterbody_name(x, y));
    else if (is_locked_by_others(x, y) && !can_step(x, y))
        pline("The door is locked, and to kick it in makes enemies here.");
    else
        return FALSE;
    return TRUE;
}

/* Where he was sent off; no column 0 is on the map. */
static coord start;

boolean
go_round_door(int x, int y)
{
    boolean is_at_door = IS_DOOR(levl[x][y].typ) || IS_DOOR(levl[u.ux][u.uy].typ);

    if (!MAY_TRAVEL || !is_at_door || !is_step(x, y) || x == u.ux || y == u.uy || closed_door(x, y)
        || can_step(x, y))
        return FALSE;
    u.tx = x;
    u.ty = y;
    return TRUE;
}

void
begin_way(void)
{
    start.x = u.ux;
    start.y = u.uy;
    *toplines = '\0';
}

/* The game leads no journey over a trap that is known. */
static boolean
is_beside_trap(void)
{
    int x, y;

    for (x = u.ux - 1; x <= u.ux + 1; x++)
        for (y = u.uy - 1; y <= u.uy + 1; y++)
            if (isok(x, y) && (x != u.ux || y != u.uy) && is_trap_known(x, y))
                return TRUE;
    return FALSE;
}

/* The game gives up such a journey without a word. Of a trap that holds him it tells only once. */
void
end_way(void)
{
    int x = u.ux + u.dx, y = u.uy + u.dy;
    struct monst *monster = isok(x, y) ? m_at(x, y) : 0;

    if (start.x == u.ux && start.y == u.uy && !*toplines && !u.utrap) {
        if (Stunned || Confusion) /* he has gone astray */
            You("cannot walk straight.");
        else if (monster && canspotmon(monster))
            pline("%s is in your way.", Monnam(monster));
        else if (isok(x, y) && glyph_at(x, y) == objnum_to_glyph(BOULDER))
            pline("A boulder is in your way.");
        else
            You("find no %sway there.", is_beside_trap() ? "safe " : "");
    }
    start.x = 0;
}

/* For allmain.c, before each further step: the game looks only where the last one led, and a journey may turn. */
void
look_ahead(void)
{
    lookaround();
    if (IS_TRAVELLING && distmin(u.ux, u.uy, u.tx, u.ty) == 1
        && (is_trap_known(u.tx, u.ty) || would_sink(u.tx, u.ty)))
        nomul(0);
}
