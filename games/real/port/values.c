/* The game's constants and variables that the page reads, and how the page gets to know the game. */
#include "page.h"
#include "func_tab.h"
#include "loader.h"

void FROM_LOADER(js_helpers_init)(void);
void FROM_LOADER(create_global)(const char *name, void *address, const char *type);
void FROM_LOADER(set_const)(const char *group, const char *name, int value);
void FROM_LOADER(set_const_str)(const char *group, const char *name, const char *value);
void FROM_LOADER(set_const_ptr)(const char *name, void *address);

extern void __wasm_call_ctors(void);

static const struct constant glyphs[] = {
    CONSTANT(GLYPH_MON_OFF), CONSTANT(GLYPH_PET_OFF), CONSTANT(GLYPH_INVIS_OFF), CONSTANT(GLYPH_DETECT_OFF),
    CONSTANT(GLYPH_BODY_OFF), CONSTANT(GLYPH_RIDDEN_OFF), CONSTANT(GLYPH_OBJ_OFF), CONSTANT(GLYPH_CMAP_OFF),
    CONSTANT(GLYPH_EXPLODE_OFF), CONSTANT(GLYPH_ZAP_OFF), CONSTANT(GLYPH_SWALLOW_OFF), CONSTANT(GLYPH_WARNING_OFF),
#ifdef GLYPH_STATUE_OFF
    CONSTANT(GLYPH_STATUE_OFF),
#endif
    CONSTANT(MAX_GLYPH), CONSTANT(NO_GLYPH), { 0 },
}, status_fields[] = {
    CONSTANT(BL_TITLE), CONSTANT(BL_STR), CONSTANT(BL_DX), CONSTANT(BL_CO), CONSTANT(BL_IN), CONSTANT(BL_WI),
    CONSTANT(BL_CH), CONSTANT(BL_ALIGN), CONSTANT(BL_SCORE), CONSTANT(BL_CAP), CONSTANT(BL_GOLD), CONSTANT(BL_ENE),
    CONSTANT(BL_ENEMAX), CONSTANT(BL_XP), CONSTANT(BL_AC), CONSTANT(BL_HD), CONSTANT(BL_TIME), CONSTANT(BL_HUNGER),
    CONSTANT(BL_HP), CONSTANT(BL_HPMAX), CONSTANT(BL_LEVELDESC), CONSTANT(BL_EXP), CONSTANT(BL_CONDITION), { 0 },
};

void
publish_constants(const char *group, const struct constant *constants)
{
    for (; constants->name; constants++)
        set_const(group, constants->name, constants->value);
}

void
publish_variable(const char *name, void *address, const char *type)
{
    create_global(name, address, type);
}

static void
publish_dungeons(void)
{
    char name[64];

    for (int i = 0; i < MAXDUNGEON; i++) {
        Sprintf(name, "dungeons.%d.dname", i);
        create_global(name, dungeons[i].dname, "s");
        Sprintf(name, "dungeons.%d.ledger_start", i);
        create_global(name, &dungeons[i].ledger_start, "i");
        Sprintf(name, "dungeons.%d.depth_start", i);
        create_global(name, &dungeons[i].depth_start, "i");
    }
    create_global("dungeon_topology.d_mines_dnum", &mines_dnum, "0");
    create_global("dungeon_topology.d_quest_dnum", &quest_dnum, "0");
    create_global("dungeon_topology.d_sokoban_dnum", &sokoban_dnum, "0");
    create_global("dungeon_topology.d_tower_dnum", &tower_dnum, "0");
    create_global("dungeon_topology.d_astral_level.dnum", &astral_level.dnum, "0");
}

/* The game forgets its own at the end, when the page still needs them. */
static int windows[] = { NHW_MESSAGE, NHW_STATUS, NHW_MAP, NHW_MENU };

static void
publish_variables(void)
{
    create_global("WIN_MESSAGE", &windows[0], "i");
    create_global("WIN_STATUS", &windows[1], "i");
    create_global("WIN_MAP", &windows[2], "i");
    create_global("WIN_INVEN", &windows[3], "i");
    create_global("awaited_input", &awaited_input, "i");
    create_global("can_write_checkpoint", &can_write_checkpoint, "i");
    create_global("is_level_shown", &is_level_shown, "i");
    create_global("iflags.window_inited", &iflags.window_inited, "b");
    create_global("iflags.num_pad", &iflags.num_pad, "b");
    create_global("changed_options", changed_options, "s");
    create_global("plname", plname, "s");
    create_global("flags.debug", &wizard, "b");
    create_global("flags.explore", &discover, "b");
    create_global("is_hero_dead", &is_hero_dead, "i");
    create_global("ending_manner", &ending_manner, "i");
    create_global("farewell", farewell, "s");
    create_global("u.uz.dnum", &u.uz.dnum, "0");
    create_global("u.uz.dlevel", &u.uz.dlevel, "0");
}

/* The loader calls it before anything else. */
FOR_LOADER(shim_graphics_set_callback) void
connect_page(const char *function)
{
    static boolean is_ready = FALSE;

    if (!is_ready) {
        is_ready = TRUE;
        __wasm_call_ctors();
        prepare_symbols();
        iflags.use_color = TRUE;
    }
    strncpy(page_function, function, sizeof page_function - 1);
    js_helpers_init();
    publish_constants("GLYPH", glyphs);
    publish_constants("STATUS_FIELD", status_fields);
    set_const_str("VRL", "POINTER_ABI_TAG", POINTER_LAYOUT);
    set_const_ptr("extcmdlist", extcmdlist);
    publish_variables();
    publish_dungeons();
    publish_own_values();
}

FOR_LOADER(malloc) void *allocate(int size) { return malloc(size); }
FOR_LOADER(free) void release(void *memory) { free(memory); }
