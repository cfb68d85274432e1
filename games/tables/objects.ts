import { constantName, type GameBuild, listedNames, tableLines, takeKnown } from './game-build';
import { COMMON_OBJECT_ROWS } from './object-rows';
import { SLASHEM_OBJECT_ROWS } from './object-rows-slashem';

/** The order in which the game numbers its object classes, from 1 on. */
export const OBJECT_CLASSES = [
  'ILLOBJ',
  'WEAPON',
  'ARMOR',
  'RING',
  'AMULET',
  'TOOL',
  'FOOD',
  'POTION',
  'SCROLL',
  'SPBOOK',
  'WAND',
  'COIN',
  'GEM',
  'ROCK',
  'BALL',
  'CHAIN',
  'VENOM',
] as const;
type ObjectClass = (typeof OBJECT_CLASSES)[number];

export interface ObjectRecord {
  /** The name that tile artists use, such as WAN_LIGHT; every name occurs once. */
  tileName: string;
  /** The full name of one identified piece, such as "wand of light". */
  name: string;
  class: ObjectClass;
  letter: string;
  /** What it is good for within its class: missile, melee, launcher, helmet, suit, shirt, cloak, ... or none. */
  part: string;
  /** 0 to 15, the game's colour numbers. */
  color: number;
  /** How one looks before it is known ("glass wand"), or an empty text when it is known at sight. */
  appearance: string;
  weight: number;
  price: number;
  /** Damage die, protection, nutrition, spell level or charges, as the class has it. */
  value: number;
}

interface ClassWords {
  /** Before the plain name in a tile name. */
  tilePrefix: string;
  /** Between the class and the kind in a full name; the percent sign is the kind. */
  named: string;
  /** The same for the unidentified appearance. */
  unidentified: string;
}

const PLAIN_WORDS: ClassWords = { tilePrefix: '', named: '%', unidentified: '%' };

const CLASS_WORDS: Partial<Record<ObjectClass, ClassWords>> = {
  RING: { tilePrefix: 'RIN_', named: 'ring of %', unidentified: '% ring' },
  AMULET: { tilePrefix: '', named: '%', unidentified: '% amulet' },
  POTION: { tilePrefix: 'POT_', named: 'potion of %', unidentified: '% potion' },
  SCROLL: { tilePrefix: 'SCR_', named: 'scroll of %', unidentified: 'scroll labeled %' },
  SPBOOK: { tilePrefix: 'SPE_', named: 'spellbook of %', unidentified: '% spellbook' },
  WAND: { tilePrefix: 'WAN_', named: 'wand of %', unidentified: '% wand' },
  GEM: { tilePrefix: '', named: '%', unidentified: '% gem' },
  ROCK: { tilePrefix: '', named: '%', unidentified: '% stone' },
};

/** Things whose class or name doesn't follow the pattern of their kin. */
const FULL_NAMES: Record<string, string> = {
  SPE_NOVEL: 'novel',
  SPE_BOOK_OF_THE_DEAD: 'Book of the Dead',
};
const APPEARANCES: Record<string, string> = {
  FAKE_AMULET_OF_YENDOR: 'Amulet of Yendor',
  AMULET_OF_YENDOR: 'Amulet of Yendor',
  SCR_BLANK_PAPER: 'unlabeled scroll',
  SPE_NOVEL: 'paperback book',
};

const GLASS_COLOURS = ['BLUE', 'RED', 'BROWN', 'ORANGE', 'YELLOW', 'BLACK', 'GREEN', 'VIOLET'];

function tileNameOf(name: string, words: ClassWords): string {
  if (name.startsWith('cheap plastic imitation')) return 'FAKE_AMULET_OF_YENDOR';
  if (name.startsWith('worthless piece of')) {
    const colour = GLASS_COLOURS.find((word) => constantName(name).includes(word));
    return `GEM_${colour ?? 'WHITE'}_GLASS`;
  }
  return words.tilePrefix + constantName(name);
}

/** A line is either an object or, where others are known already, names some of those, one after the other. */
function parseObjects(text: string, known: readonly ObjectRecord[] = []): ObjectRecord[] {
  const knownByTileName = new Map(known.map((object) => [object.tileName, object]));
  const records: ObjectRecord[] = [];
  const unnamedCounts = new Map<string, number>();
  let heading: [ObjectClass, string, string] = ['ILLOBJ', ']', 'none'];
  for (const line of tableLines(text)) {
    if (line.startsWith('# ')) {
      heading = line.slice(2).split(' ') as [ObjectClass, string, string];
      continue;
    }
    const [objectClass, letter, part] = heading;
    const words = CLASS_WORDS[objectClass] ?? PLAIN_WORDS;
    if (!line.includes('|')) {
      const names = listedNames(line);
      records.push(...names.map((name) => takeKnown(knownByTileName, tileNameOf(name, words))));
      continue;
    }
    const [kind, look, color, weight, price, value] = line.split('|');
    let tileName = tileNameOf(kind, words);
    if (!kind) {
      const count = (unnamedCounts.get(words.tilePrefix) ?? 0) + 1;
      unnamedCounts.set(words.tilePrefix, count);
      tileName = `${words.tilePrefix}UNNAMED_${count}`;
    }
    const appearance = APPEARANCES[tileName] ?? (look && words.unidentified.replace('%', look));
    records.push({
      tileName,
      name: kind ? (FULL_NAMES[tileName] ?? words.named.replace('%', kind)) : appearance,
      class: objectClass,
      letter,
      part,
      color: Number(color),
      appearance,
      weight: Number(weight),
      price: Number(price),
      value: Number(value),
    });
  }
  return records;
}

const COMMON_OBJECTS = parseObjects(COMMON_OBJECT_ROWS);

/** What the second build adds, and after which object. */
const ADDED_IN_5: ReadonlyArray<readonly [after: string, rows: string]> = [
  [
    'STRANGE_OBJECT',
    `
# ILLOBJ ] none
generic strange||8|0|0|0
# WEAPON ) none
generic weapon||6|10|0|0
# ARMOR [ none
generic armor||3|10|0|0
# RING = none
generic||6|3|0|0
# AMULET " none
generic amulet||6|20|0|0
# TOOL ( none
generic tool||6|10|0|0
# FOOD % none
generic food||3|5|0|0
# POTION ! none
generic||8|20|0|0
# SCROLL ? none
generic||15|5|0|0
# SPBOOK + none
generic||8|50|0|0
# WAND / none
generic||8|7|0|0
# COIN $ none
generic coin||11|0|0|0
# GEM * none
generic gem||7|1|0|0
# ROCK \` none
generic large rock||7|2500|0|0
# BALL 0 none
generic iron ball||6|480|0|0
# CHAIN _ none
generic iron chain||6|120|0|0
# VENOM . none
generic venom||3|1|0|0
`,
  ],
  ['MACE', '# WEAPON ) melee\nsilver mace||14|36|60|7'],
  ['DENTED_POT', '# ARMOR [ helmet\nhelm of caution|crystal helmet|15|50|50|1'],
  ['GRAY_DRAGON_SCALE_MAIL', '# ARMOR [ suit\ngold dragon scale mail||11|40|1200|9'],
  ['GRAY_DRAGON_SCALES', '# ARMOR [ suit\ngold dragon scales||11|40|700|3'],
  [
    'SMALL_SHIELD',
    '# ARMOR [ shield\nshield of drain resistance|small round shield|6|50|50|1\nshield of shock resistance|small glossy shield|6|50|50|1',
  ],
  [
    'AMULET_OF_MAGICAL_BREATHING',
    '# AMULET " none\namulet of flying|perforated|6|20|150|0\namulet of guarding|cubical|6|20|150|0',
  ],
  ['SCR_UNNAMED_20', '# SCROLL ? none\nmail|stamped|15|2|0|0'],
  ['SPE_STONE_TO_FLESH', '# SPBOOK + none\nchain lightning|checkered|7|50|200|2'],
  ['WAN_WISHING', '# WAND / none\nstasis|bamboo|3|7|150|8'],
];

function objectsOf5(): ObjectRecord[] {
  const added = new Map(ADDED_IN_5.map(([after, rows]) => [after, parseObjects(rows)]));
  return COMMON_OBJECTS.flatMap((object) => [object, ...(added.get(object.tileName) ?? [])]);
}

/** Every build's objects; an object's number is its position. */
export const OBJECTS: Readonly<Record<GameBuild, readonly ObjectRecord[]>> = {
  '3.6.7': COMMON_OBJECTS,
  '5.0': objectsOf5(),
  slashem: parseObjects(SLASHEM_OBJECT_ROWS, COMMON_OBJECTS),
};

export function objectIndex(build: GameBuild, tileName: string): number {
  return OBJECTS[build].findIndex((object) => object.tileName === tileName);
}
