/*
 * Turns the C source of the game's object table into tile names, once, when the module loads. The
 * text between the table's braces is cut out, rid of the parts left out of the build and split
 * into macro calls. A call that describes an object yields a class and perhaps a name, and the
 * tile name is built from these. Order matters throughout: an object's index is its number, so one
 * entry too many or too few shifts those behind it.
 */
import { findGroupEnd, listMacroCalls, type MacroCall, splitArguments } from './macro-calls';
import { NETHACK_OBJECTS_SOURCE } from './objects-source';

const OBJECT_COUNT = 453;

const TABLE_START = /^\s*(?:NEARDATA\s+)?struct\s+objclass\s+objects\s*\[\s*\]\s*=/m;
/** Parts of the table that the game was built without. */
const LEFT_OUT = /#(?:if\s+0|ifdef\s+MAIL)\b[\s\S]*?#endif/g;

const OBJECT_MACRO_CLASS_KEYS = new Map(
  Object.entries({
    WEAPON: ['PROJECTILE', 'WEAPON', 'BOW'],
    ARMOR: ['HELM', 'ARMOR', 'CLOAK', 'SHIELD', 'GLOVES', 'BOOTS', 'DRGN_ARMR'],
    RING: ['RING'],
    AMULET: ['AMULET'],
    TOOL: ['TOOL', 'WEPTOOL', 'CONTAINER'],
    FOOD: ['FOOD'],
    POTION: ['POTION'],
    SCROLL: ['SCROLL'],
    SPBOOK: ['SPBOOK', 'SPELL'],
    WAND: ['WAND'],
    COIN: ['COIN'],
    GEM: ['GEM'],
    ROCK: ['ROCK'],
    BALL: ['BALL'],
    CHAIN: ['CHAIN'],
    VENOM: ['VENOM'],
  }).flatMap(([classKey, macros]) => macros.map((macro) => [macro, classKey] as const)),
);

/** By object class: what the names of its nameless objects begin with. */
const UNNAMED_OBJECT_TOKEN_PREFIXES = new Map([
  ['ILLOBJ', 'ILL'],
  ['WEAPON', 'WEA'],
  ['ARMOR', 'ARM'],
  ['RING', 'RIN'],
  ['AMULET', 'AMU'],
  ['TOOL', 'TOO'],
  ['FOOD', 'COM'],
  ['POTION', 'POT'],
  ['SCROLL', 'SCR'],
  ['SPBOOK', 'SPE'],
  ['WAND', 'WAN'],
  ['COIN', 'COI'],
  ['GEM', 'GEM'],
  ['ROCK', 'BOU'],
  ['BALL', 'IRO'],
  ['CHAIN', 'CHA'],
  ['VENOM', 'VEN'],
]);

/** Classes that share kinds such as "light"; the prefix tells their objects apart. */
const PREFIXED_CLASS_KEYS = new Set(['WAND', 'RING', 'POTION', 'SCROLL', 'SPBOOK']);

/** The first word that occurs decides. */
const GLASS_COLORS = [
  ['blue', 'BLUE'],
  ['red', 'RED'],
  ['brown', 'BROWN'],
  ['orange', 'ORANGE'],
  ['yellow', 'YELLOW'],
  ['black', 'BLACK'],
  ['green', 'GREEN'],
  ['violet', 'VIOLET'],
  ['magenta', 'VIOLET'],
] as const;

interface ListedObject {
  classKey: string;
  /** Null for things that exist by their looks only. */
  name: string | null;
}

/** The names by which the tileset calls the objects; an object's number is its place in the table. */
export function buildObjectTileNames(source: string): string[] {
  const unnamedCounts = new Map<string, number>();
  // The call reader skips preprocessor lines but not the calls between them, so these parts have
  // to go first.
  const names = listMacroCalls(findTable(source).replace(LEFT_OUT, ''))
    .flatMap((call) => readObject(call) ?? [])
    .map(({ classKey, name }) => {
      if (name !== null) return getTileName(classKey, name);
      const prefix = UNNAMED_OBJECT_TOKEN_PREFIXES.get(classKey) ?? 'OBJ';
      // Counts from 1 in table order: two nameless wands become WAN_UNNAMED_1 and WAN_UNNAMED_2,
      // even with a named one between them.
      const count = (unnamedCounts.get(prefix) ?? 0) + 1;
      unnamedCounts.set(prefix, count);
      return `${prefix}_UNNAMED_${count}`;
    });
  // A wrong count is only reported; the list is returned all the same.
  if (names.length !== OBJECT_COUNT) {
    console.warn(
      `Unexpected NetHack 3.6.7 object token count: expected ${OBJECT_COUNT}, got ${names.length}.`,
    );
  }
  return names;
}

/** What stands between the braces of the table; nothing without one. */
function findTable(source: string): string {
  const declaration = TABLE_START.exec(source);
  const start = declaration ? source.indexOf('{', declaration.index) : -1;
  // Braces inside strings and comments count too, so they must balance. Without a declaration or a
  // closing brace the end is -1, and the slice below comes out empty.
  const end = start < 0 ? -1 : findGroupEnd(source, start, /[{}]/g);
  return source.slice(start + 1, Math.max(0, end));
}

/**
 * Null drops the call, which then takes no number. Usually the macro tells the class, as BOW does
 * for WEAPON; OBJECT has it in its fourth argument, such as ILLOBJ_CLASS, and wraps the name in
 * OBJ(...).
 */
function readObject({ macro, args }: MacroCall): ListedObject | null {
  const [first = '', , , classConstant = ''] = args;
  if (macro !== 'OBJECT') {
    const classKey = OBJECT_MACRO_CLASS_KEYS.get(macro);
    return classKey ? { classKey, name: decodeName(first) } : null;
  }
  const classKey = /^(\w+)_CLASS$/.exec(classConstant)?.[1] ?? '';
  const description = /^OBJ\(([\s\S]*)\)$/.exec(first);
  if (!UNNAMED_OBJECT_TOKEN_PREFIXES.has(classKey) || !description) return null;
  return { classKey, name: decodeName(splitArguments(description[1])[0] ?? '') };
}

/**
 * Null unless the whole argument is one string literal, so None and (char *) 0 mark a nameless
 * object.
 */
function decodeName(text: string): string | null {
  const literal = /^"((?:\\.|[^"\\])*)"$/.exec(text)?.[1] ?? null;
  return (
    literal
      ?.replaceAll('\\"', '"')
      .replaceAll('\\n', '\n')
      .replaceAll('\\t', '\t')
      .replaceAll('\\\\', '\\') ?? null
  );
}

function getTileName(classKey: string, name: string): string {
  const lowerCaseName = name.toLowerCase();
  if (classKey === 'AMULET' && lowerCaseName.includes('cheap plastic imitation of the amulet of yendor')) {
    return 'FAKE_AMULET_OF_YENDOR';
  }
  const glass = classKey === 'GEM' && /^worthless piece of (.+) glass$/.exec(lowerCaseName);
  if (glass) {
    // "yellowish brown" becomes BROWN because brown stands before yellow in the list; "clear"
    // matches no word and becomes WHITE.
    const color = GLASS_COLORS.find(([word]) => glass[1].includes(word))?.[1] ?? 'WHITE';
    return `GEM_${color}_GLASS`;
  }
  // A run of other characters shrinks to one underscore, so at most one is left to trim at each
  // end: bill-guisarme "(sharp)" becomes BILL_GUISARME_SHARP.
  const plainName = name
    .toUpperCase()
    .replace(/[^A-Z0-9]+/g, '_')
    .replace(/^_|_$/g, '');
  const prefix = PREFIXED_CLASS_KEYS.has(classKey) ? UNNAMED_OBJECT_TOKEN_PREFIXES.get(classKey) : null;
  return prefix ? `${prefix}_${plainName}` : plainName;
}

export const NETHACK_OBJECT_TILE_NAMES: readonly string[] = buildObjectTileNames(NETHACK_OBJECTS_SOURCE);
