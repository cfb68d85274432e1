/*
 * Turns one text table of map symbols into records and cuts from it a list for each build, along
 * with the beam and engulfing pictures that the second build numbers apart. The table is parsed
 * once, when the module loads, and the lists are filtered from the result, so the order of its
 * rows decides the numbers in all of them. The glyph layout relies on those numbers to find a
 * glyph's character, colour and tile, so a row added, removed or moved shifts whatever follows it.
 */
import { type GameBuild, tableLines } from './game-build';

export interface MapSymbol {
  /** The game's short name, such as "vwall" or "dnstair". */
  key: string;
  description: string;
  /**
   * A space for stone and air, so the rows must not be trimmed. It can't be a semicolon, which
   * separates the fields.
   */
  character: string;
  /** 0 to 15, the game's colour numbers. */
  color: number;
  /** Character codes of the two line-drawing sets; none where a set keeps the plain character. */
  ibmCode?: number;
  /**
   * Independent of the other set: ladders and the altar have a code only here, the corridors and
   * the fountain only there.
   */
  decCode?: number;
}

/** key;description;character;colour;code of the IBM set;code of the DEC set */
const SYMBOL_ROWS = String.raw`
stone;solid stone; ;8;;
vwall;wall;|;7;b3;f8
hwall;wall;-;7;c4;f1
tlcorn;wall;-;7;da;ec
trcorn;wall;-;7;bf;eb
blcorn;wall;-;7;c0;ed
brcorn;wall;-;7;d9;ea
crwall;wall;-;7;c5;ee
tuwall;wall;-;7;c1;f6
tdwall;wall;-;7;c2;f7
tlwall;wall;|;7;b4;f5
trwall;wall;|;7;c3;f4
ndoor;doorway;.;7;fa;fe
vodoor;open door;-;3;fe;e1
hodoor;open door;|;3;fe;e1
vcdoor;closed door;+;3;;
hcdoor;closed door;+;3;;
bars;iron bars;#;6;f0;fc
tree;tree;#;2;f1;e7
room;floor of a room;.;7;fa;fe
darkroom;dark part of a room;.;0;;
engroom;engraving in a room;~;12;;
corr;corridor;#;7;b0;
litcorr;lit corridor;#;15;b1;
engrcorr;engraving in a corridor;#;12;;
upstair;staircase up;<;7;;
dnstair;staircase down;>;7;;
upladder;ladder up;<;3;;f9
dnladder;ladder down;>;3;;fa
brupstair;branch staircase up;<;11;;
brdnstair;branch staircase down;>;11;;
brupladder;branch ladder up;<;11;;
brdnladder;branch ladder down;>;11;;
altar;altar;_;7;;fb
grave;grave;|;15;;
throne;opulent throne;\;11;;
sink;sink;#;7;;
toilet;toilet;#;15;;
fountain;fountain;{;12;f4;
pool;water;};4;f7;e0
ice;ice;.;6;fa;fe
lava;molten lava;};1;f7;e0
lavawall;wall of lava;};9;f7;e0
vodbridge;lowered drawbridge;.;3;fa;fe
hodbridge;lowered drawbridge;.;3;fa;fe
vcdbridge;raised drawbridge;#;3;;
hcdbridge;raised drawbridge;#;3;;
air;air; ;6;;
cloud;cloud;#;7;;
water;water;};4;f7;e0
arrow_trap;arrow trap;^;6;;
dart_trap;dart trap;^;6;;
falling_rock_trap;falling rock trap;^;7;;
squeaky_board;squeaky board;^;3;;
bear_trap;bear trap;^;6;;
land_mine;land mine;^;1;;
rolling_boulder_trap;rolling boulder trap;^;7;;
sleeping_gas_trap;sleeping gas trap;^;12;;
rust_trap;rust trap;^;4;;
fire_trap;fire trap;^;9;;
pit;pit;^;0;;
spiked_pit;spiked pit;^;0;;
hole;hole;^;3;;
trap_door;trap door;^;3;;
teleportation_trap;teleportation trap;^;5;;
level_teleporter;level teleporter;^;5;;
magic_portal;magic portal;^;13;;
web;web;";7;;
statue_trap;statue trap;^;7;;
magic_trap;magic trap;^;12;;
anti_magic_trap;anti-magic field;^;12;;
polymorph_trap;polymorph trap;^;10;;
vibrating_square;vibrating square;~;5;;
trapped_door;trapped door;^;9;;
trapped_chest;trapped chest;^;9;;
vbeam;vertical beam;|;7;b3;f8
hbeam;horizontal beam;-;7;c4;f1
lslant;slanting beam;\;7;;
rslant;slanting beam;/;7;;
digbeam;digging beam;*;15;;
flashbeam;flash of light;!;15;;
boomleft;boomerang;);3;;
boomright;boomerang;(;3;;
ss1;magic shield;0;12;;
ss2;magic shield;#;12;;
ss3;magic shield;@;12;;
ss4;magic shield;*;12;;
poisoncloud;poison cloud;#;10;;
goodpos;valid position;?;10;;
sw_tl;swallow top left;/;2;;
sw_tc;swallow top;-;2;;ef
sw_tr;swallow top right;\;2;;
sw_ml;swallow left;|;2;b3;f8
sw_mr;swallow right;|;2;b3;f8
sw_bl;swallow bottom left;\;2;;
sw_bc;swallow bottom;-;2;;f3
sw_br;swallow bottom right;/;2;;
`;

/**
 * An empty field gives undefined instead of NaN; "b3" gives 179.
 */
const hexCode = (text: string): number | undefined => (text ? Number.parseInt(text, 16) : undefined);

const ALL_SYMBOLS: readonly MapSymbol[] = tableLines(SYMBOL_ROWS).map((line) => {
  // The throne's backslash stands right before a semicolon. Without `String.raw` the two would
  // become a bare semicolon, and the throne's character would be empty.
  const [key, description, character, color, ibm, dec] = line.split(';');
  return {
    key,
    description,
    character,
    color: Number(color),
    ibmCode: hexCode(ibm),
    decCode: hexCode(dec),
  };
});

const ONLY_IN_5 =
  'engroom engrcorr brupstair brdnstair brupladder brdnladder lavawall trapped_door trapped_chest'.split(' ');
/**
 * Takes everything from the vertical beam to the table's end, so a map symbol or trap must stand
 * above that row. The first four must remain the beam directions, because the glyph layout picks
 * them by place.
 */
const BEAMS_AND_SWALLOWING = ALL_SYMBOLS.slice(ALL_SYMBOLS.findIndex((symbol) => symbol.key === 'vbeam'));

/**
 * Applied with `??`, so that the corridor's 0 counts as a colour and doesn't fall back to the
 * table's 7.
 */
const COLORS_IN_SLASHEM: Readonly<Record<string, number>> = {
  corr: 0,
  upstair: 15,
  dnstair: 15,
  grave: 7,
  fountain: 4,
};

/**
 * Keeps the table's order and ignores unknown keys, so a misspelt one leaves its symbol in. For
 * the first build, 97 rows less ten keys leave 87, the size of its `cmap` range. The records are
 * shared between builds, so recolouring must copy them.
 */
function symbolsWithout(keys: readonly string[]): MapSymbol[] {
  return ALL_SYMBOLS.filter((symbol) => !keys.includes(symbol.key));
}

/**
 * Every build's map symbols; a symbol's number is its position. The second build numbers its beams apart, so its list
 * ends with the traps.
 */
export const MAP_SYMBOLS: Readonly<Record<GameBuild, readonly MapSymbol[]>> = {
  '3.6.7': symbolsWithout([...ONLY_IN_5, 'toilet']),
  '5.0': symbolsWithout(['toilet', ...BEAMS_AND_SWALLOWING.map((symbol) => symbol.key)]),
  slashem: symbolsWithout([...ONLY_IN_5, 'darkroom', 'vibrating_square', 'goodpos', 'poisoncloud']).map(
    (symbol) => ({ ...symbol, color: COLORS_IN_SLASHEM[symbol.key] ?? symbol.color }),
  ),
};

/** What the second build shows after its map symbols: beams and the inside of an engulfing monster. */
export const BEAM_SYMBOLS: readonly MapSymbol[] = BEAMS_AND_SWALLOWING;

/**
 * The altar is 33 in the second build but 27 in the first, which lacks six of the rows before it.
 * A key that the build lacks gives -1, not an error.
 */
export function mapSymbolIndex(build: GameBuild, key: string): number {
  return MAP_SYMBOLS[build].findIndex((symbol) => symbol.key === key);
}
