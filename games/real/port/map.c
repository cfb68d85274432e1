/* What is to be seen on the map, for the page's questions about it and for the window port. */
#include "page.h"
#include "loader.h"

extern short glyph2tile[];

int
find_monster(int x, int y, int glyph)
{
    struct monst *monster;

    if (x == u.ux && y == u.uy)
        return 0;
    if (!glyph_is_monster(glyph) || !isok(x, y) || program_state.gameover)
        return -1;
    monster = m_at(x, y);
    return monster ? (int) monster->m_id : -1;
}

FOR_LOADER(glyph_to_tile) int
find_tile(int glyph)
{
    return glyph >= 0 && glyph < MAX_GLYPH ? glyph2tile[glyph] : 0;
}

FOR_LOADER(vrl_glyph_at) int
find_glyph(int x, int y)
{
    return isok(x, y) && program_state.something_worth_saving ? glyph_at(x, y) : cmap_to_glyph(S_stone);
}

FOR_LOADER(nh_top_item_glyph_under_player) int
find_glyph_underfoot(void)
{
    struct obj *top = isok(u.ux, u.uy) ? level.objects[u.ux][u.uy] : 0;

    return top ? GLYPH_OF_THING(top) : -1;
}

FOR_LOADER(nh_top_item_tile_index_under_player) int
find_tile_underfoot(void)
{
    int glyph = find_glyph_underfoot();

    return glyph < 0 ? -1 : find_tile(glyph);
}
