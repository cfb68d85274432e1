// What of the games' source is compiled, and how. Paths begin at the build's folder: /game is the game's source; /port,
// /port-nethack and /port-slashem are our own.

/** What is needed of an archive; the template is no level that could be compiled. */
export const ARCHIVE_PATHS =
  /^[^/]+\/((dat|include|src|util|sys\/share|win\/share)\/(?!template\.des)|doc\/Guidebook\.txt)/;

/**
 * What differs from game to game:
 * - `fileName`: of the module, without its extension
 * - `port`: the folder with what only this game's port has, `furtherSources`: what else is compiled besides the game's `src`
 * - `flags`, `flagsByFile`: beside those that all games have
 * - `makedefs`: what this tool is asked to make
 * - `data`: the files of `dat` that the game reads while it is played, besides its Guidebook
 */
export const GAMES = {
  nethack: {
    fileName: 'nethack-367',
    port: '/port-nethack',
    furtherSources: ['/game/sys/share/posixregex.c'],
    flags: ['-DNOMAIL', '-DNOSHELL', '-DNOSUSPEND', '-DSTATUES_LOOK_LIKE_MONSTERS', '-DUSE_TILES'],
    flagsByFile: {
      '/game/src/bones.c': ['-include', '/port-nethack/names.h'],
      '/game/src/engrave.c': ['-Dsanitize_name=clean_name'],
      '/game/src/files.c': ['-include', '/port-nethack/settings.h'],
      '/game/src/options.c': ['-Dsanitize_name=clean_name'],
      '/game/src/pager.c': ['-include', '/port-nethack/help.h'],
      '/game/src/save.c': [
        '-Dforget_temple_entry=leave_temple',
        '-Dgetnow=read_clock',
        '-Dyyyymmddhhmmss=write_date',
      ],
    },
    makedefs: '-vopzdrhesq',
    data: /\.lev$|^(bogusmon|cmdhelp|data|dungeon|engrave|epitaph|help|hh|history|keyhelp|license|opthelp|options|oracles|quest\.dat|rumors|symbols|tribute|wizhelp)$/,
  },
  slashem: {
    fileName: 'slashem',
    port: '/port-slashem',
    furtherSources: [],
    flags: ['-include', '/port-slashem/settings.h', '-DUSE_TILES', '-Wno-incompatible-pointer-types'],
    flagsByFile: {
      '/game/src/do_name.c': ['-include', '/port-slashem/names.h'],
      '/game/src/objnam.c': ['-Ddealloc_obj=forget_vision'],
      // It has an `int` filled as a `short`; the rest of it must be zero.
      '/game/src/potion.c': ['-ftrivial-auto-var-init=zero'],
      '/game/src/timeout.c': ['-Dgrenade_explode=explode_bomb'],
    },
    makedefs: '-fovpdrhqemz',
    data: /\.lev$|^(cmdhelp|data|dungeon|gypsy\.txt|help|hh|history|license|opthelp|options|oracles|quest\.dat|rumors|wizhelp)$/,
  },
};

const NAMES = ['/game/src/monst.c', '/game/src/objects.c'];
const MEMORY = ['/game/src/alloc.c', '/game/util/panic.c'];

/** Programs that make parts of the game's source and data. */
export const TOOLS = {
  makedefs: ['/game/util/makedefs.c', ...NAMES],
  tilemap: ['/game/win/share/tilemap.c'],
  dgn_comp: ['/game/util/dgn_main.c', '/game/sys/share/dgn_yacc.c', '/game/sys/share/dgn_lex.c', ...MEMORY],
  lev_comp: [
    '/game/util/lev_main.c',
    '/game/sys/share/lev_yacc.c',
    '/game/sys/share/lev_lex.c',
    '/game/src/drawing.c',
    '/game/src/decl.c',
    ...NAMES,
    ...MEMORY,
  ],
};

const COMMON_FLAGS = [
  '-w',
  '-fno-strict-aliasing',
  '-D_WASI_EMULATED_SIGNAL',
  '-D_WASI_EMULATED_PROCESS_CLOCKS',
  '-D_WASI_EMULATED_GETPID',
  '-DHACKDIR="/"',
  '-I/port/include',
  '-I/game/include',
  '-I/game/sys/share',
];

/** Not for the tools: makedefs would miss the terminal. */
const MODULE_FLAGS = [
  '-Os',
  '-DNOTTYGRAPHICS',
  '-DDEFAULT_WINDOW_SYS="shim"',
  '-DSELF_RECOVER',
  '-Dgetenv=port_getenv',
];

/** The game's files call functions of the port in place of its own: the port's comments say which and why. */
const FLAGS_BY_FILE = {
  '/game/src/allmain.c': [
    '-Dcom_pager=tell_opening',
    '-Dlookaround=look_ahead',
    '-Dmovemon=move_monsters',
    '-Drun_regions=run_gas',
  ],
  '/game/src/cmd.c': ['-Ddoset=change_options', '-Ddotakeoff=take_off_armor'],
  '/game/src/detect.c': ['-Dyn_function=ask_key'],
  '/game/src/do.c': ['-Dcreate_levelfile=begin_checkpoint', '-Dsavestateinlock=end_checkpoint'],
  '/game/src/do_name.c': ['-include', '/port/places.h'],
  '/game/src/end.c': ['-include', '/port/endings.h', '-Dtopten=close_game', '-Dabort=give_up'],
  '/game/src/hack.c': ['-Dplace_object=place_pushed'],
  '/game/src/invent.c': ['-Dyn_function=ask_letter', '-include', '/port/things.h'],
  '/game/src/mhitm.c': ['-include', '/port/fights.h'],
  '/game/src/mhitu.c': ['-Dfind_offensive=begin_attack', '-Dd(count,sides)=roll_damage(count,sides)'],
  '/game/src/mon.c': [
    '-Ddochugw=begin_move',
    '-Dkilled=game_killed',
    '-Dxkilled=game_xkilled',
    '-Dmonkilled=game_monkilled',
    '-Ddiscard_minvent=vanish_with_things',
    '-Drelobj=drop_things',
  ],
  '/game/src/pager.c': ['-Dyn_function=ask_key'],
  '/game/src/quest.c': ['-Dyn_function=ask_key'],
  '/game/src/role.c': ['-Dindex=find_in_text', '-Dstrchr=find_in_text'],
  '/game/src/spell.c': ['-Dyn_function=ask_key', '-Dmksobj=begin_spell'],
  '/game/src/tech.c': ['-Dyn_function=ask_key'],
  '/game/src/trap.c': ['-include', '/port/traps.h'],
  '/game/src/uhitm.c': ['-include', '/port/hits.h'],
  '/game/src/windows.c': ['-Dchoose_windows=unused_choose_windows'],
};

/** Their speed doesn't matter, only how soon they are ready. */
export const getToolFlags = (game) => [...COMMON_FLAGS, ...game.flags, '-std=gnu89', '-O0'];

export const getGameFlags = (game, path) => [
  ...COMMON_FLAGS,
  ...game.flags,
  ...MODULE_FLAGS,
  ...(FLAGS_BY_FILE[path] ?? []),
  ...(game.flagsByFile[path] ?? []),
  ...(path.startsWith('/port') ? ['-std=gnu17', '-I/port', `-I${game.port}`] : ['-std=gnu89']),
];
