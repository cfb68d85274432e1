import type { GlyphCatalogRange, GlyphKind } from '../../src/glyphs/glyph-catalog';
import { constantName, type GameBuild } from './game-build';
import { BEAM_SYMBOLS, MAP_SYMBOLS, type MapSymbol, mapSymbolIndex } from './map-symbols';
import { MONSTER_LETTERS, MONSTERS, type MonsterRecord } from './monsters';
import { OBJECT_CLASSES, OBJECTS, type ObjectRecord, objectIndex } from './objects';

function layRanges(sizes: ReadonlyArray<readonly [GlyphKind, number]>): GlyphCatalogRange[] {
  let start = 0;
  return sizes.map(([kind, size]) => {
    const range = { key: `GLYPH_${constantName(kind)}_OFF`, kind, start, endExclusive: start + size };
    start += size;
    return range;
  });
}

/** Every build's glyph numbers, without gap or overlap. */
export const GLYPH_RANGES: Readonly<Record<GameBuild, readonly GlyphCatalogRange[]>> = {
  '3.6.7': layRanges([
    ['mon', 381],
    ['pet', 381],
    ['invis', 1],
    ['detect', 381],
    ['body', 381],
    ['ridden', 381],
    ['obj', 453],
    ['cmap', 87],
    ['explode', 63],
    ['zap', 32],
    ['swallow', 3048],
    ['warning', 6],
    ['statue', 381],
  ]),
  '5.0': layRanges([
    ['mon', 766],
    ['pet', 766],
    ['invis', 1],
    ['detect', 766],
    ['body', 383],
    ['ridden', 766],
    ['obj', 481],
    ['cmap', 122],
    ['zap', 42],
    ['swallow', 3064],
    ['explode', 63],
    ['warning', 6],
    ['statue', 2396],
    ['unexplored', 1],
    ['nothing', 1],
  ]),
  slashem: layRanges([
    ['mon', 611],
    ['pet', 611],
    ['invis', 1],
    ['detect', 611],
    ['body', 611],
    ['ridden', 611],
    ['obj', 536],
    ['cmap', 84],
    ['explode', 63],
    ['zap', 32],
    ['swallow', 4888],
    ['warning', 6],
  ]),
};

/** The number of glyphs, which is also the number that stands for no glyph. */
export function maxGlyph(build: GameBuild): number {
  return GLYPH_RANGES[build].at(-1)?.endExclusive ?? 0;
}

export function glyphRange(build: GameBuild, kind: GlyphKind): GlyphCatalogRange {
  const range = GLYPH_RANGES[build].find((candidate) => candidate.kind === kind);
  if (!range) throw new RangeError(`${build} has no ${kind} glyphs`);
  return range;
}

export interface GlyphMeaning {
  kind: GlyphKind;
  /** What the index counts: a monster, an object, a map symbol, or the place within the range. */
  subject: 'monster' | 'object' | 'symbol' | 'offset';
  index: number;
  /** The second of the two pictures that the second build has of each monster. */
  female: boolean;
  /** More things lie beneath. */
  pile: boolean;
  /** The part within a group: side of an engulfing monster (0-7), wall set (0-4) or altar (0-4). */
  part: number;
}

const SUBJECTS: Record<GlyphKind, GlyphMeaning['subject']> = {
  mon: 'monster',
  pet: 'monster',
  detect: 'monster',
  ridden: 'monster',
  body: 'monster',
  statue: 'monster',
  swallow: 'monster',
  obj: 'object',
  cmap: 'symbol',
  invis: 'offset',
  explode: 'offset',
  zap: 'offset',
  warning: 'offset',
  unexplored: 'offset',
  nothing: 'offset',
};

const WALLS = 11;
const WALL_SETS = 5;
const ALTARS = 5;
const SWALLOW_SIDES = 8;

/** The second build draws its walls in five sets and its altar in five colours; the rest follows the symbols' order. */
function symbolOf5(offset: number): { index: number; part: number } {
  if (offset === 0) return { index: 0, part: 0 };
  const wall = offset - 1;
  if (wall < WALLS * WALL_SETS) return { index: 1 + (wall % WALLS), part: Math.floor(wall / WALLS) };
  const altar = mapSymbolIndex('5.0', 'altar');
  const afterWalls = offset - WALLS * (WALL_SETS - 1);
  if (afterWalls < altar) return { index: afterWalls, part: 0 };
  if (afterWalls < altar + ALTARS) return { index: altar, part: afterWalls - altar };
  return { index: afterWalls - (ALTARS - 1), part: 0 };
}

function statueOf5(offset: number): Partial<GlyphMeaning> {
  const monsters = MONSTERS['5.0'].length;
  const objects = OBJECTS['5.0'].length;
  if (offset < 2 * monsters) return { index: offset % monsters, female: offset >= monsters };
  const pile = offset - 2 * monsters;
  if (pile < objects) return { subject: 'object', index: pile, pile: true };
  const bodies = pile - objects;
  if (bodies < monsters) return { subject: 'object', index: objectIndex('5.0', 'CORPSE'), pile: true };
  return { index: bodies % monsters, female: bodies >= 2 * monsters, pile: true };
}

/** What a glyph stands for; a number outside the build's glyphs has no meaning. */
export function glyphMeaning(build: GameBuild, glyph: number): GlyphMeaning | undefined {
  const range = GLYPH_RANGES[build].find(({ start, endExclusive }) => glyph >= start && glyph < endExclusive);
  if (!range) return undefined;
  const offset = glyph - range.start;
  const monsters = MONSTERS[build].length;
  const meaning: GlyphMeaning = {
    kind: range.kind,
    subject: SUBJECTS[range.kind],
    index: offset,
    female: false,
    pile: false,
    part: 0,
  };
  if (range.kind === 'swallow') {
    return { ...meaning, index: Math.floor(offset / SWALLOW_SIDES), part: offset % SWALLOW_SIDES };
  }
  if (build !== '5.0') return meaning;
  if (range.kind === 'cmap') return { ...meaning, ...symbolOf5(offset) };
  if (range.kind === 'statue') return { ...meaning, ...statueOf5(offset) };
  if (meaning.subject === 'monster') {
    return { ...meaning, index: offset % monsters, female: offset >= monsters };
  }
  return meaning;
}

/** Places in the tile pictures that no glyph uses: each follows the tile of the thing named here. */
const SPARE_TILES: Record<GameBuild, { monsters: readonly string[]; objects: readonly string[] }> = {
  '3.6.7': {
    monsters:
      'HELL_HOUND SHOCKING_SPHERE BABY_SILVER_DRAGON SILVER_DRAGON JABBERWOCK VAMPIRE_LORD CROESUS FAMINE SHAMAN_KARNOV SHAMAN_KARNOV CHROMATIC_DRAGON NEANDERTHAL'.split(
        ' ',
      ),
    objects: ['SILVER_DRAGON_SCALE_MAIL', 'SILVER_DRAGON_SCALES', 'SCR_UNNAMED_20'],
  },
  '5.0': {
    monsters:
      'HELL_HOUND SHOCKING_SPHERE BABY_SILVER_DRAGON SILVER_DRAGON JABBERWOCK VAMPIRE_LORD CROESUS SHAMAN_KARNOV SHAMAN_KARNOV CHROMATIC_DRAGON NEANDERTHAL'.split(
        ' ',
      ),
    objects: ['SILVER_DRAGON_SCALE_MAIL', 'SILVER_DRAGON_SCALES'],
  },
  slashem: {
    monsters:
      'BLACK_LIGHT CROESUS FAMINE DJINNI DJINNI DJINNI SHAMAN_KARNOV SHAMAN_KARNOV SHAMAN_KARNOV SHAMAN_KARNOV HIPPOCRATES KING_ARTHUR NEFERET_THE_GREEN CHROMATIC_DRAGON CHROMATIC_DRAGON CHROMATIC_DRAGON WATER_MAGE CYCLOPS IXOTH NEANDERTHAL NEANDERTHAL FROSTER ATTENDANT ATTENDANT NINJA YEOMAN_WARDER'.split(
        ' ',
      ),
    objects: ['SCR_UNNAMED_4'],
  },
};

/** Numbers the names in order and leaves out a number behind each spare one. */
function layTiles(names: readonly string[], spares: readonly string[]): number[] {
  let next = 0;
  return names.map((name) => {
    const tile = next;
    next += 1 + spares.filter((spare) => spare === name).length;
    return tile;
  });
}

interface TileLayout {
  /** Place of each monster and object within its block. */
  monsterPlaces: readonly number[];
  objectPlaces: readonly number[];
  /** First tiles of the blocks. */
  invisible: number;
  objects: number;
  symbols: number;
  explosions: number;
  beams: number;
  swallowing: number;
  warnings: number;
}

function layoutOf(build: GameBuild, blocks: Omit<TileLayout, 'monsterPlaces' | 'objectPlaces'>): TileLayout {
  const spares = SPARE_TILES[build];
  return {
    ...blocks,
    monsterPlaces: layTiles(
      MONSTERS[build].map((monster) => monster.identifier),
      spares.monsters,
    ),
    objectPlaces: layTiles(
      OBJECTS[build].map((object) => object.tileName),
      spares.objects,
    ),
  };
}

const TILE_LAYOUTS: Readonly<Record<GameBuild, TileLayout>> = {
  '3.6.7': layoutOf('3.6.7', {
    invisible: 393,
    objects: 394,
    symbols: 850,
    swallowing: 929,
    explosions: 937,
    beams: 1000,
    warnings: 1032,
  }),
  '5.0': layoutOf('5.0', {
    invisible: 788,
    objects: 789,
    symbols: 1272,
    beams: 1350,
    swallowing: 1392,
    explosions: 1400,
    warnings: 1463,
  }),
  slashem: layoutOf('slashem', {
    invisible: 637,
    objects: 638,
    symbols: 1175,
    swallowing: 1251,
    explosions: 1259,
    beams: 1322,
    warnings: 1354,
  }),
};

/** Statues of the first build stand this far behind their monster's tile. */
const STATUE_OFFSET_367 = 1082;
const FIRST_STATUE_TILE_5 = 1515;
const UNEXPLORED_TILE_5 = 1469;
const NOTHING_TILE_5 = 1470;
/** The four further wall sets of the second build. */
const FURTHER_WALL_TILES_5 = 1471;

export function monsterTile(build: GameBuild, monster: number, female = false): number {
  const place = TILE_LAYOUTS[build].monsterPlaces[monster];
  return build === '5.0' ? 2 * place + (female ? 1 : 0) : place;
}

export function objectTile(build: GameBuild, object: number): number {
  return TILE_LAYOUTS[build].objects + TILE_LAYOUTS[build].objectPlaces[object];
}

function symbolTile(build: GameBuild, symbol: number, part: number): number {
  const { symbols } = TILE_LAYOUTS[build];
  if (build !== '5.0') return symbols + symbol;
  if (symbol >= 1 && symbol <= WALLS && part > 0) {
    return FURTHER_WALL_TILES_5 + (part - 1) * WALLS + symbol - 1;
  }
  const altar = mapSymbolIndex('5.0', 'altar');
  return symbols + symbol + part + (symbol > altar ? ALTARS - 1 : 0);
}

/** The glyph's tile in the build's own tile layout; the tile of no glyph is 0. */
export function glyphTile(build: GameBuild, glyph: number): number {
  const meaning = glyphMeaning(build, glyph);
  if (!meaning) return 0;
  const layout = TILE_LAYOUTS[build];
  const { index, female, part } = meaning;
  switch (meaning.kind) {
    case 'invis':
      return layout.invisible;
    case 'body':
      return objectTile(build, objectIndex(build, 'CORPSE'));
    case 'obj':
      return objectTile(build, index);
    case 'cmap':
      return symbolTile(build, index, part);
    case 'explode':
      return layout.explosions + index;
    case 'zap':
      return layout.beams + index;
    case 'swallow':
      return layout.swallowing + part;
    case 'warning':
      return layout.warnings + index;
    case 'unexplored':
      return UNEXPLORED_TILE_5;
    case 'nothing':
      return NOTHING_TILE_5;
    case 'statue':
      if (meaning.subject === 'object') return objectTile(build, index);
      return build === '5.0'
        ? FIRST_STATUE_TILE_5 + monsterTile(build, index, female)
        : STATUE_OFFSET_367 + monsterTile(build, index);
    default:
      return monsterTile(build, index, female);
  }
}

/** Bits of a glyph's display flags. */
const GLYPH_FLAGS = {
  body: 1,
  invisible: 2,
  detected: 4,
  pet: 8,
  ridden: 16,
  statue: 32,
  pile: 64,
  nothing: 1024,
  unexplored: 2048,
  male: 4096,
  female: 8192,
} as const;

const KIND_FLAGS: Partial<Record<GlyphKind, number>> = {
  invis: GLYPH_FLAGS.invisible,
  detect: GLYPH_FLAGS.detected,
  pet: GLYPH_FLAGS.pet,
  body: GLYPH_FLAGS.body,
  ridden: GLYPH_FLAGS.ridden,
  statue: GLYPH_FLAGS.statue,
  unexplored: GLYPH_FLAGS.unexplored,
  nothing: GLYPH_FLAGS.nothing,
};

function glyphFlags(build: GameBuild, meaning: GlyphMeaning): number {
  let flags = KIND_FLAGS[meaning.kind] ?? 0;
  if (meaning.pile) flags |= GLYPH_FLAGS.pile;
  if (build !== '5.0' || meaning.subject !== 'monster') return flags;
  // The second build marks plain monsters with the first bit as well.
  if (meaning.kind === 'mon') flags |= GLYPH_FLAGS.body;
  if (meaning.kind === 'swallow' || meaning.kind === 'body') return flags;
  return flags | (meaning.female ? GLYPH_FLAGS.female : GLYPH_FLAGS.male);
}

export interface GlyphLook {
  /** The plain character, without a line-drawing set. */
  character: string;
  /** 0 to 15, the game's colour numbers; 8 is no colour. */
  color: number;
  flags: number;
  /**
   * Place in the second build's table of symbols: map symbols, beams, object classes, monster classes, warnings and a few
   * more. On the other builds the number of the map symbol, or -1.
   */
  symbolIndex: number;
}

const NO_COLOR = 8;
const EXPLOSION_CHARACTERS = '/-\\| |\\-/';
const EXPLOSION_COLORS = [0, 2, 3, 4, 5, 9, 15];
const BEAM_COLORS = [12, 9, 15, 12, 0, 15, 2, 11];
/** The last two, poison and acid, change places there. */
const BEAM_COLORS_SLASHEM = [12, 9, 15, 12, 0, 15, 11, 2];
const WARNING_COLORS = [15, 1, 1, 1, 5, 13];

/** Blocks of the second build's table of symbols. */
const SYMBOL_TABLE_5 = {
  beams: 74,
  swallowing: 88,
  explosions: 96,
  objectClasses: 105,
  monsterClasses: 123,
  warnings: 184,
  nothing: 190,
  unexplored: 191,
  /** Has a symbol of its own, apart from the other rocks. */
  boulder: 192,
  invisible: 193,
};

const monsterSymbol = (monster: MonsterRecord): number =>
  SYMBOL_TABLE_5.monsterClasses + MONSTER_LETTERS.indexOf(monster.letter) + 1;
const objectSymbol = (object: ObjectRecord): number =>
  object.tileName === 'BOULDER'
    ? SYMBOL_TABLE_5.boulder
    : SYMBOL_TABLE_5.objectClasses + OBJECT_CLASSES.indexOf(object.class) + 1;

const FIRST_SWALLOW_SYMBOL = BEAM_SYMBOLS.findIndex((symbol) => symbol.key === 'sw_tl');
/** Four directions of each of the eight beams; the second build's other beam symbols follow them one by one. */
const BEAM_DIRECTIONS = 4;
const DIRECTED_BEAMS = 32;

function beamSymbol(build: GameBuild, offset: number): { symbol: MapSymbol; place: number; color: number } {
  const directed = offset < DIRECTED_BEAMS;
  const place = directed ? offset % BEAM_DIRECTIONS : offset - DIRECTED_BEAMS + BEAM_DIRECTIONS;
  const symbol = BEAM_SYMBOLS[place];
  const colors = build === 'slashem' ? BEAM_COLORS_SLASHEM : BEAM_COLORS;
  return {
    symbol,
    place,
    color: directed ? colors[Math.floor(offset / BEAM_DIRECTIONS)] : symbol.color,
  };
}

/** How the game itself shows a glyph on a text terminal. */
export function glyphLook(build: GameBuild, glyph: number): GlyphLook {
  const meaning = glyphMeaning(build, glyph);
  if (!meaning) return { character: ' ', color: NO_COLOR, flags: 0, symbolIndex: -1 };
  const look = (character: string, color: number, symbolIndex: number): GlyphLook => ({
    character,
    color,
    flags: glyphFlags(build, meaning),
    symbolIndex: build === '5.0' || meaning.kind === 'cmap' ? symbolIndex : -1,
  });
  const { index, part } = meaning;
  if (meaning.kind === 'body') {
    const corpse = OBJECTS[build][objectIndex(build, 'CORPSE')];
    return look(corpse.letter, MONSTERS[build][index].color, objectSymbol(corpse));
  }
  if (meaning.kind === 'swallow') {
    const side = BEAM_SYMBOLS[FIRST_SWALLOW_SYMBOL + part];
    return look(side.character, MONSTERS[build][index].color, SYMBOL_TABLE_5.swallowing + part);
  }
  if (meaning.subject === 'monster') {
    const monster = MONSTERS[build][index];
    const statue = OBJECTS[build][objectIndex(build, 'STATUE')];
    const { color } = meaning.kind === 'statue' ? statue : monster;
    return look(monster.letter, color, monsterSymbol(monster));
  }
  if (meaning.subject === 'object') {
    const object = OBJECTS[build][index];
    return look(object.letter, object.color, objectSymbol(object));
  }
  switch (meaning.kind) {
    case 'cmap': {
      const symbol = MAP_SYMBOLS[build][index];
      return look(symbol.character, symbol.color, index);
    }
    case 'invis':
      return look('I', NO_COLOR, SYMBOL_TABLE_5.invisible);
    case 'explode': {
      const side = index % EXPLOSION_CHARACTERS.length;
      const color = EXPLOSION_COLORS[Math.floor(index / EXPLOSION_CHARACTERS.length)];
      return look(EXPLOSION_CHARACTERS[side], color, SYMBOL_TABLE_5.explosions + side);
    }
    case 'zap': {
      const beam = beamSymbol(build, index);
      return look(beam.symbol.character, beam.color, SYMBOL_TABLE_5.beams + beam.place);
    }
    case 'warning':
      return look(String(index), WARNING_COLORS[index], SYMBOL_TABLE_5.warnings + index);
    case 'nothing':
      return look(' ', NO_COLOR, SYMBOL_TABLE_5.nothing);
    default:
      return look(' ', NO_COLOR, SYMBOL_TABLE_5.unexplored);
  }
}
