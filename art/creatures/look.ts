/*
 * Turns a creature's name into a finished tile drawing. The row texts are split into a map once,
 * when the module loads; `creatureLook` prefers a shape of the creature's own and otherwise has
 * `drawRow` read the row. The row's first word picks an entry of `SHAPES` or a species, whose
 * defaults `describePerson` merges with the row's words and marks. Details are then added, and the
 * fitted result is kept in `DRAWN` for later calls.
 */
import { fitIntoTile } from '../drawing/fit';
import { icon } from '../drawing/icon';
import { INK } from '../drawing/relief';
import { scaled } from '../drawing/strokes';
import { type Beast, beast } from './beast';
import { coarseFigure } from './coarse-figure';
import * as crawler from './crawlers';
import { DETAILS, OWN_SHAPES } from './details';
import { SLASHEM_DETAILS, SLASHEM_OWN_SHAPES } from './details-slashem';
import { type Figure, figure } from './figure';
import { CREATURE_ROWS } from './rows';
import { SLASHEM_CREATURE_ROWS } from './rows-slashem';
import * as shape from './shapes';
import { SKINS, SPECIES } from './species';

type Mark = string | number | boolean | undefined;
type Marks = Record<string, Mark>;

/** What the second value of a mark stands for: "hat=tall:#1e8038" also gives the hat's colour. */
const SECOND_VALUES: Record<string, string> = {
  hat: 'hatColour',
  weapon: 'weaponColour',
  wings: 'wingColour',
  hair: 'hairStyle',
  marks: 'markColour',
};

const NAMED_VALUES: Record<string, Mark> = { ...SKINS, ink: INK, none: undefined };

function readValue(text: string): Mark {
  // Testing with `in` lets "none" come back as undefined instead of as the text "none".
  if (text in NAMED_VALUES) return NAMED_VALUES[text];
  // `Number('')` is 0, so empty text is kept out first. "0.85" becomes a number, while "#d85cc8"
  // stays text.
  return text !== '' && !Number.isNaN(Number(text)) ? Number(text) : text;
}

interface Shape {
  /** The number of words behind the shape's name that have their meaning from their place. */
  words: number;
  draw: (words: string[], marks: Marks) => string;
  /** Small ones keep in the middle of the tile instead of on the ground. */
  hovers?: boolean;
}

/** A shape of one or two colours whose marks are its options; the rows are checked by drawing every one of them. */
const drawn = (words: number, draw: unknown, hovers = false): Shape => ({
  words,
  // The marks follow directly after the given words, so a row must supply exactly `words` of them;
  // with one too few, the marks would land in a colour's parameter.
  draw: (given, marks) => (draw as (...values: unknown[]) => string)(...given, marks),
  hovers,
});

const SHAPES: Record<string, Shape> = {
  beast: { words: 2, draw: ([head, coat], marks) => beast({ head, coat, ...marks } as unknown as Beast) },
  icon: { words: 2, draw: ([name, colour]) => icon(name, colour) },
  centaur: {
    words: 3,
    draw: ([coat, skin, clothes], marks) =>
      shape.centaur(coat, { ...marks, skin, clothes } as unknown as Figure),
  },
  bat: drawn(1, shape.bat, true),
  bird: drawn(1, shape.bird),
  blob: drawn(1, shape.blob),
  cloud: drawn(1, shape.cloud),
  cube: drawn(1, shape.cube),
  dragon: drawn(1, shape.dragon),
  eel: drawn(1, shape.eel),
  eyeball: drawn(1, shape.eyeball),
  fish: drawn(1, shape.fish),
  flames: drawn(3, shape.flames),
  ghost: drawn(2, shape.ghost),
  jellyfish: drawn(1, shape.jellyfish),
  light: drawn(2, shape.light),
  lizard: drawn(1, crawler.lizard),
  mimic: drawn(1, shape.mimic),
  mold: drawn(1, shape.mold),
  mole: drawn(1, crawler.mole),
  mushroom: drawn(1, shape.mushroom),
  naga: drawn(1, shape.naga),
  rat: drawn(1, crawler.rat),
  reptile: drawn(1, crawler.reptile),
  snake: drawn(1, shape.snake),
  sphere: drawn(3, shape.sphere),
  stalactite: drawn(1, shape.stalactite),
  vortex: drawn(1, shape.vortex),
  worm: drawn(1, shape.worm),
};

const BUILDS = ['small', 'broad'];
const OUTFITS = ['tunic', 'robe', 'armour', 'bare', 'wraps', 'dress', 'bones'];

function describePerson(species: string, words: string[], marks: Marks): Figure {
  const { colours, figure: common } = SPECIES[species];
  const spec: Marks = { ...common };
  // Words fill the species' colours by position, and a missing word leaves the default standing.
  for (const [place, part] of colours.entries()) if (words[place]) spec[part] = words[place];
  // Marks come last and so override both defaults and colour words; "horns=none" sets undefined
  // over a default.
  for (const [mark, value] of Object.entries(marks)) {
    if (BUILDS.includes(mark)) spec.build = mark;
    else if (OUTFITS.includes(mark)) spec.outfit = mark;
    else if (mark === 'two-headed') spec.twoHeads = true;
    else spec[mark] = value;
  }
  return spec as unknown as Figure;
}

/** Draws a row's text behind its name. */
function drawRow(text: string, isCoarse: boolean): string {
  const [name, ...rest] = text.trim().split(' ');
  const marks: Marks = {};
  const words: string[] = [];
  // A shape wins over a species of the same name. Zero places is a valid count, hence the check
  // for undefined below.
  const places = SHAPES[name]?.words ?? SPECIES[name]?.colours.length;
  if (places === undefined) throw new Error(`There is no shape named ${name}.`);
  for (const word of rest) {
    const [key, value] = word.split('=');
    if (value !== undefined) {
      const [first, second] = value.split(':');
      marks[key] = readValue(first);
      // A key that takes a second value needs an entry in `SECOND_VALUES`: "hair=#f0c850:long"
      // sets `hair` and `hairStyle`.
      if (second !== undefined) marks[SECOND_VALUES[key]] = readValue(second);
    } else if (
      words.length < places &&
      Object.keys(marks).length === 0 &&
      !BUILDS.includes(word) &&
      !OUTFITS.includes(word)
    ) {
      // Only words before the first mark count as colours. In "blob #d85cc8 height=0.85 face" the
      // colour is a word and "face" becomes a mark set to true.
      words.push(String(readValue(word)));
    } else marks[word] = true;
  }
  const { size, ...others } = marks;
  const person = SHAPES[name] ? null : describePerson(name, words, others);
  // This returns before the scaling below, so a small coarse person ignores its `size`.
  if (isCoarse && person?.build === 'small') return coarseFigure(person);
  const drawing = person ? figure(person) : SHAPES[name].draw(words, others);
  if (typeof size !== 'number') return drawing;
  // Hovering shapes shrink around (16, 16), the middle of the 32-unit tile.
  return SHAPES[name]?.hovers ? scaled(drawing, size, 16, 16) : scaled(drawing, size);
}

const ROWS = new Map(
  `${CREATURE_ROWS}${SLASHEM_CREATURE_ROWS}`
    .split('\n')
    .filter((line) => line !== '' && !line.startsWith('#'))
    .map((line) => {
      // Only the first colon ends the name; later ones belong to values such as
      // "hat=tall:#1e8038". If a name occurs twice, the later row wins.
      const colon = line.indexOf(':');
      return [line.slice(0, colon), line.slice(colon + 1)] as const;
    }),
);

const ALL_OWN_SHAPES = { ...OWN_SHAPES, ...SLASHEM_OWN_SHAPES };
const ALL_DETAILS = { ...DETAILS, ...SLASHEM_DETAILS };

const DRAWN = new Map<string, string>();

/**
 * The drawing of a creature by its name; "@" marks the human shape of a were-creature. Coarse ones are for tiles of 16
 * pixels.
 */
export function creatureLook(name: string, isCoarse = false): string {
  const key = `${name}${isCoarse ? ' coarse' : ''}`;
  const known = DRAWN.get(key);
  if (known) return known;
  const row = ROWS.get(name);
  // A creature's own shape is used for coarse tiles as well, since only `drawRow` looks at
  // `isCoarse`.
  const base = ALL_OWN_SHAPES[name] ?? (row && drawRow(row, isCoarse));
  if (!base) throw new Error(`Nobody has drawn the ${name} yet.`);
  const drawing = fitIntoTile(base + (ALL_DETAILS[name] ?? ''));
  DRAWN.set(key, drawing);
  return drawing;
}
