// Writes the tables of one build as AssemblyScript source, which the game imports.
import { GAME_BUILDS, type GameBuild } from './tables/game-build';
import {
  GLYPH_RANGES,
  glyphLook,
  glyphMeaning,
  glyphRange,
  glyphTile,
  maxGlyph,
} from './tables/glyph-layout';
import { MAP_SYMBOLS, mapSymbolIndex } from './tables/map-symbols';
import { MONSTERS, type MonsterAttack, monsterIndex } from './tables/monsters';
import { OBJECT_CLASSES, OBJECTS, objectIndex } from './tables/objects';

/** A monster has at most this many attacks; four bytes hold one: kind, dice, sides and effect. */
const ATTACKS_PER_MONSTER = 6;

/**
 * Class names that pascalCase would not turn into the wanted word; objectTables looks here first.
 */
const CLASS_NAMES: Record<string, string> = {
  ILLOBJ: 'Strange',
  ARMOR: 'Armour',
  SPBOOK: 'Spellbook',
};

/** Prefixes of object names, spelled out so that the game's source reads well. */
const ITEM_PREFIXES: Record<string, string> = {
  POT: 'Potion',
  SCR: 'Scroll',
  SPE: 'Spell',
  WAN: 'Wand',
  RIN: 'Ring',
};

/**
 * Any run of other characters separates words, and the rest of each word is lowered: 'LONG_SWORD'
 * becomes 'LongSword'.
 */
function pascalCase(constant: string): string {
  const words = constant.split(/[^A-Za-z0-9]+/).filter(Boolean);
  return words.map((word) => word[0].toUpperCase() + word.slice(1).toLowerCase()).join('');
}

/**
 * Only a known prefix with something after it is spelled out: 'POT_WATER' gives 'PotionWater',
 * while 'LONG_SWORD' goes through pascalCase whole.
 */
function itemName(tileName: string): string {
  const [prefix, ...rest] = tileName.split('_');
  return rest.length > 0 && ITEM_PREFIXES[prefix]
    ? ITEM_PREFIXES[prefix] + pascalCase(rest.join('_'))
    : pascalCase(tileName);
}

/** Every word that occurs in any build, so that the game's source can name it whatever the build. */
function wordsOf(list: (build: GameBuild) => readonly string[]): string[] {
  // The order is that of first appearance across GAME_BUILDS, not of the build being written, so a
  // word's position is the same in every build's tables.
  return [...new Set(GAME_BUILDS.flatMap(list))].filter(Boolean);
}

/**
 * Positions in this list and the next are stored plus one, which keeps 0 free for an empty attack
 * slot or no effect.
 */
const ATTACK_KINDS = wordsOf((build) =>
  MONSTERS[build].flatMap(({ attacks }) => attacks.map(({ kind }) => kind)),
);
const ATTACK_EFFECTS = wordsOf((build) =>
  MONSTERS[build].flatMap(({ attacks }) => attacks.map(({ effect }) => effect)),
);
/**
 * The position is the flag's bit in MONSTER_FLAGS, so 32 different flags are the most that fit.
 */
const MONSTER_FLAGS = wordsOf((build) => MONSTERS[build].flatMap(({ flags }) => flags));
const PARTS = wordsOf((build) => OBJECTS[build].map(({ part }) => part));

function constant(name: string, value: number): string {
  return `export const ${name}: i32 = ${value};`;
}

function enumeration(name: string, members: ReadonlyArray<readonly [string, number]>): string {
  return `export const enum ${name} {\n${members.map(([key, value]) => `  ${key} = ${value},`).join('\n')}\n}`;
}

/**
 * Each key becomes the name of an exported table, and its function gives the value for one row.
 */
type Cells<Row> = Readonly<Record<string, (row: Row, index: number) => number | string>>;

/** One list for each thing to know about the records, by their numbers. */
function columns<Row>(rows: readonly Row[], cells: Cells<Row>): string[] {
  return Object.entries(cells).map(([name, cellOf]) => {
    const values = rows.map(cellOf);
    // The first value decides the type for the whole list, so a cell function must not mix strings
    // and numbers. An empty list is typed i32.
    const type = typeof values[0] === 'string' ? 'string' : 'i32';
    return `export const ${name}: StaticArray<${type}> = ${JSON.stringify(values)};`;
  });
}

/** The same in plain memory, which lookups may read while the game is suspended. */
function memories<Row>(type: 'u8' | 'u16', rows: readonly Row[], cells: Cells<Row>): string[] {
  // The exported constant is the address of the data, not an array. Readers load from it and must
  // step by the element size, two bytes for u16.
  return Object.entries(cells).map(
    ([name, cellOf]) => `export const ${name}: usize = memory.data<${type}>([${rows.map(cellOf)}]);`,
  );
}

/**
 * Gives each monster exactly 24 numbers, cutting off attacks past the sixth and filling up with
 * zeros. Attack 1 of monster 2 thus starts at (2 * 6 + 1) * 4 = 52 in MONSTER_ATTACKS.
 */
function attackBytes(attacks: readonly MonsterAttack[]): number[] {
  const bytes = attacks
    .slice(0, ATTACKS_PER_MONSTER)
    .flatMap(({ kind, dice, sides, effect }) => [
      ATTACK_KINDS.indexOf(kind) + 1,
      dice,
      sides,
      ATTACK_EFFECTS.indexOf(effect) + 1,
    ]);
  return [...bytes, ...new Array(ATTACKS_PER_MONSTER * 4 - bytes.length).fill(0)];
}

function glyphTables(build: GameBuild): string[] {
  const ranges = GLYPH_RANGES[build];
  const glyphs = Array.from({ length: maxGlyph(build) }, (_, glyph) => glyphLook(build, glyph));
  // A build without such a range gets -1, so the constant still exists for the game to import.
  const start = (kind: Parameters<typeof glyphRange>[1]): number =>
    ranges.find((range) => range.kind === kind)?.start ?? -1;
  const symbols = glyphRange(build, 'cmap');
  // One symbol for each glyph in the cmap range, by offset from its start. A glyph without a
  // meaning falls back on symbol 0.
  const symbolGlyphs = Array.from(
    { length: symbols.endExclusive - symbols.start },
    (_, offset) => MAP_SYMBOLS[build][glyphMeaning(build, symbols.start + offset)?.index ?? 0],
  );
  // Glyphs run from 0 to maxGlyph - 1, so NO_GLYPH lies just past the end of the glyph tables and
  // must not be looked up in them.
  return [
    ...columns(ranges, { GLYPH_RANGE_NAMES: ({ key }) => key, GLYPH_RANGE_STARTS: (range) => range.start }),
    constant('MAX_GLYPH', maxGlyph(build)),
    constant('NO_GLYPH', maxGlyph(build)),
    constant('EMPTY_GLYPH', build === '5.0' ? start('unexplored') : start('cmap')),
    constant('MONSTER_START', start('mon')),
    constant('PET_START', start('pet')),
    constant('BODY_START', start('body')),
    constant('OBJECT_START', start('obj')),
    constant('CMAP_START', start('cmap')),
    constant('BEAM_START', start('zap')),
    constant('STATUE_START', start('statue')),
    ...memories('u16', glyphs, {
      GLYPH_TILES: (_, glyph) => glyphTile(build, glyph),
      GLYPH_FLAGS: ({ flags }) => flags,
      // Negative indexes are raised to 0, as u16 cannot hold them; a reader can't tell these
      // glyphs from those of symbol 0.
      GLYPH_SYMBOLS: ({ symbolIndex }) => Math.max(symbolIndex, 0),
    }),
    ...memories('u8', glyphs, {
      GLYPH_CHARACTERS: ({ character }) => character.charCodeAt(0),
      GLYPH_COLOURS: ({ color }) => color,
    }),
    constant('SYMBOL_COUNT', symbolGlyphs.length),
    ...memories('u8', symbolGlyphs, {
      SYMBOL_IBM: ({ ibmCode }) => ibmCode ?? 0,
      SYMBOL_DEC: ({ decCode }) => decCode ?? 0,
    }),
    ...columns(MAP_SYMBOLS[build], { SYMBOL_DESCRIPTIONS: ({ description }) => description }),
    enumeration(
      'MapSymbol',
      wordsOf((other) => MAP_SYMBOLS[other].map(({ key }) => key)).map((key) => [
        pascalCase(key),
        mapSymbolIndex(build, key),
      ]),
    ),
  ];
}

function monsterTables(build: GameBuild): string[] {
  const monsters = MONSTERS[build];
  // Names come from all builds, but the numbers are looked up in this one.
  const identifiers = wordsOf((other) => MONSTERS[other].map(({ identifier }) => identifier));
  return [
    constant('MONSTER_COUNT', monsters.length),
    enumeration(
      'Beast',
      identifiers.map((identifier) => [pascalCase(identifier), monsterIndex(build, identifier)]),
    ),
    enumeration(
      'AttackKind',
      ATTACK_KINDS.map((kind, index) => [pascalCase(kind), index + 1]),
    ),
    enumeration('Effect', [
      ['None', 0],
      ...ATTACK_EFFECTS.map((name, index) => [pascalCase(name), index + 1] as const),
    ]),
    enumeration(
      'MonsterFlag',
      MONSTER_FLAGS.map((flag, index) => [pascalCase(flag), 1 << index]),
    ),
    ...columns(monsters, {
      MONSTER_NAME: ({ name }) => name,
      MONSTER_LETTER: ({ letter }) => letter.charCodeAt(0),
      MONSTER_LEVEL: ({ level }) => level,
      MONSTER_SPEED: ({ speed }) => speed,
      MONSTER_ARMOUR: ({ armorClass }) => armorClass,
      // Sizes become 0 to 5 in this order, so they can be compared: 'M' is 2.
      MONSTER_SIZE: ({ size }) => 'TSMLHG'.indexOf(size),
      // Joins the flags into one number: the first and third of MONSTER_FLAGS give 1 | 4 = 5.
      MONSTER_FLAGS: ({ flags }) =>
        flags.reduce((bits, flag) => bits | (1 << MONSTER_FLAGS.indexOf(flag)), 0),
    }),
    constant('ATTACKS_PER_MONSTER', ATTACKS_PER_MONSTER),
    ...columns(
      monsters.flatMap(({ attacks }) => attackBytes(attacks)),
      { MONSTER_ATTACKS: (byte) => byte },
    ),
  ];
}

function objectTables(build: GameBuild): string[] {
  const objects = OBJECTS[build];
  const tileNames = wordsOf((other) => OBJECTS[other].map(({ tileName }) => tileName));
  return [
    constant('ITEM_COUNT', objects.length),
    enumeration(
      'Item',
      tileNames.map((tileName) => [itemName(tileName), objectIndex(build, tileName)]),
    ),
    enumeration(
      'ItemClass',
      OBJECT_CLASSES.map((name, index) => [CLASS_NAMES[name] ?? pascalCase(name), index]),
    ),
    enumeration(
      'ItemPart',
      PARTS.map((part, index) => [pascalCase(part), index]),
    ),
    ...columns(objects, {
      ITEM_NAME: ({ name }) => name,
      ITEM_LOOK: ({ appearance }) => appearance,
      ITEM_CLASS: (object) => OBJECT_CLASSES.indexOf(object.class),
      // A part missing from PARTS becomes -1; wordsOf leaves out empty strings, so an object with
      // an empty part gets that.
      ITEM_PART: ({ part }) => PARTS.indexOf(part),
      ITEM_WEIGHT: ({ weight }) => weight,
      ITEM_PRICE: ({ price }) => price,
      ITEM_VALUE: ({ value }) => value,
    }),
  ];
}

/**
 * BUILD is a position in GAME_BUILDS, so that list must keep the order of the three constants
 * before it.
 */
export function generateTables(build: GameBuild): string {
  return [
    `// Made from games/tables/ for build ${build}. Changes here are lost.`,
    constant('BUILD_367', 0),
    constant('BUILD_5', 1),
    constant('BUILD_SLASHEM', 2),
    constant('BUILD', GAME_BUILDS.indexOf(build)),
    ...glyphTables(build),
    ...monsterTables(build),
    ...objectTables(build),
    '',
  ].join('\n');
}
