/* What is to be seen on the map, for the page's questions about it and for the window port. */
#include "page.h"
#include "loader.h"

extern short glyph2tile[];

int is_level_shown = FALSE;

/* What the page knows to lie under the hero, whom the game draws on top: a thing, a trap, or NO_GLYPH. */
static struct {
    int glyph, x, y;
} underfoot;

/* What the page knows of the hero beside his glyph. */
static struct {
    int rider; /* the hero where the game draws only his steed, or the gas in which he stands; or NO_GLYPH */
    boolean is_in_water;
} posture = { NO_GLYPH, FALSE };

/* What the page last got to know of each cell. */
static struct cell_look told[COLNO][ROWNO];
/* On which of them the hero could walk: a bit for each row of a column, as all cells are looked at again and again. */
static unsigned ways[COLNO + 1];

/* The page furnishes rooms, but neither caves nor swamps, and nothing in hell. */
static void
tell_rooms(const struct mkroom *room)
{
    for (; room->hx > 0; room++)
        if (!room->irregular && room->rtype != SWAMP)
            glue_queue_notification("shim_room", room->lx, room->ly, room->hx, room->hy);
}

void
begin_map(void)
{
    const struct cell_look blank = { cmap_to_glyph(S_stone), -1 };

    is_level_shown = u.ux && !u.uswallow;
    underfoot.x = 0;
    for (int x = 0; x < COLNO; x++)
        for (int y = 0; y < ROWNO; y++)
            told[x][y] = blank;
    memset(ways, 0, sizeof ways);
    if (is_level_shown && !Inhell) {
        tell_rooms(rooms);
        tell_rooms(subrooms);
    }
}

static struct cell_look
look_at_cell(int x, int y, int glyph)
{
    return (struct cell_look) { reveal_hero(x, y, glyph), find_ground(x, y), is_trap_known(x, y) };
}

struct cell_look
tell_cell(int x, int y, int glyph)
{
    struct cell_look look = look_at_cell(x, y, glyph);

    ways[x] &= ~(1u << y);
    if (look.ground > cmap_to_glyph(S_trwall))
        ways[x] |= 1u << y;
    return told[x][y] = look;
}

/* The game prints a cell only when what is on top has changed, and it knows of no unseen hero there, nor of rock. */
static void
print_changed_grounds(void)
{
    for (int x = 1; x < COLNO; x++)
        for (int y = 0; y < ROWNO; y++) {
            int glyph = glyph_at(x, y);
            struct cell_look look = look_at_cell(x, y, glyph);

            if (look.glyph != told[x][y].glyph || look.ground != told[x][y].ground
                || look.is_trapped != told[x][y].is_trapped)
                PRINT_CELL(x, y, glyph);
        }
}

static boolean
is_hero_in_gas(void)
{
    const NhRegion *gas = u.uswallow ? NULL : visible_region_at(u.ux, u.uy);

    return gas && glyph_at(u.ux, u.uy) == gas->glyph && CAN_SPOT_SELF();
}

static void
tell_posture(void)
{
    int rider = u.usteed || is_hero_in_gas() ? hero_glyph : NO_GLYPH;
    boolean is_in_water = u.uinwater && !u.uswallow;

    if (rider == posture.rider && is_in_water == posture.is_in_water)
        return;
    posture.rider = rider;
    posture.is_in_water = is_in_water;
    glue_queue_notification("shim_hero_posture", rider, is_in_water, u.ux, u.uy);
}

void
finish_map(void)
{
    int glyph = REMEMBERED_GLYPH(u.ux, u.uy);

    tell_posture();
    if (!is_level_shown)
        return;
    print_changed_grounds();
    if (glyph_is_cmap(glyph) && !glyph_is_trap(glyph))
        glyph = NO_GLYPH;
    if (glyph == underfoot.glyph && u.ux == underfoot.x && u.uy == underfoot.y)
        return;
    underfoot.glyph = glyph;
    underfoot.x = u.ux;
    underfoot.y = u.uy;
    glue_queue_notification("shim_underfoot", glyph, 0, u.ux, u.uy);
}

/* For hack.c, where the hero pushes boulders. */
void
place_pushed(struct obj *thing, int x, int y)
{
    if (thing->otyp == BOULDER && (thing->ox != x || thing->oy != y))
        glue_queue_notification("shim_boulder_pushed", thing->ox, thing->oy, x, y);
    place_object(thing, x, y);
}

/* An explosion or a ray, or the inside of a monster. */
static boolean
is_effect(int glyph)
{
    return glyph >= GLYPH_EXPLODE_OFF && glyph < GLYPH_WARNING_OFF;
}

int
reveal_hero(int x, int y, int glyph)
{
    if (x != u.ux || y != u.uy || is_effect(glyph) || CAN_SPOT_SELF())
        return glyph;
    return hero_glyph - GLYPH_MON_OFF + GLYPH_DETECT_OFF;
}

int
find_monster(int x, int y, int glyph)
{
    struct monst *monster;

    if (x == u.ux && y == u.uy)
        return 0;
    if (!glyph_is_monster(glyph) || !isok(x, y) || program_state.gameover)
        return -1;
    monster = m_at(x, y);
    /* The tail of a worm is nobody by itself. */
    return monster && monster->mx == x && monster->my == y ? (int) monster->m_id : -1;
}

boolean
is_trap_known(int x, int y)
{
    const struct trap *trap = t_at(x, y);

    return trap && trap->tseen;
}

FOR_LOADER(glyph_to_tile) int
find_tile(int glyph)
{
    return glyph >= 0 && glyph < MAX_GLYPH ? glyph2tile[glyph] : 0;
}

FOR_LOADER(vrl_glyph_at) int
find_glyph(int x, int y)
{
    if (!isok(x, y) || !program_state.something_worth_saving)
        return cmap_to_glyph(S_stone);
    return reveal_hero(x, y, glyph_at(x, y));
}

/* A vault's guard comes in through the wall, where the game makes a doorway when he has been answered. */
static boolean
is_guard_at(int x, int y)
{
    const struct monst *monster = m_at(x, y);

    return monster && monster->isgd && glyph_is_monster(glyph_at(x, y));
}

static boolean
is_beside_way(int x, int y)
{
    return ((ways[x - 1] | ways[x] | ways[x + 1]) & (7u << y >> 1)) != 0;
}

/* The game shows nothing where the hero has seen rock, as where he has seen nothing. Only beside his ways it matters. */
static boolean
is_rock_known(int x, int y)
{
    /* The planes of air and water end in nothing. */
    if (Is_airlevel(&u.uz) || Is_waterlevel(&u.uz))
        return FALSE;
    /* What has become a corridor since he looked was rock then. */
    return levl[x][y].seenv && is_beside_way(x, y) && REMEMBERED_GLYPH(x, y) == cmap_to_glyph(S_stone)
           && (levl[x][y].typ == CORR || back_to_glyph(x, y) == cmap_to_glyph(S_stone));
}

FOR_LOADER(floor_glyph_at_position) int
find_ground(int x, int y)
{
    int glyph, ground;

    if (!isok(x, y))
        return -1;
    if (u.uswallow) /* there are only pictures of what is about him: this is the upper one */
        return GLYPH_SWALLOW_OFF + (monsndx(u.ustuck->data) << 3) + S_sw_tc - S_sw_tl;
    glyph = glyph_at(x, y);
    ground = glyph == cmap_to_glyph(S_stone) ? -1 : recall_ground(x, y);
    /* An explosion reaches into the rock. */
    if (ground < 0 && (glyph == cmap_to_glyph(S_stone) || is_effect(glyph)))
        return is_rock_known(x, y) ? cmap_to_glyph(S_stone) : -1;
    if (ground >= cmap_to_glyph(S_vwall) && ground <= cmap_to_glyph(S_trwall) && is_guard_at(x, y))
        return cmap_to_glyph(S_ndoor);
    return ground;
}
