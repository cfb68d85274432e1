/*
 * Draws tools, food, stones and oddities as strings of SVG and collects them in one table by look.
 * Simple things are layers of strokes, where later ones cover earlier ones, and the rest start
 * from a ready `icon`, some with a second colour from `paint` or something showing through from
 * `behind`. Long things such as the unicorn horn and the magic marker are drawn upright and then
 * turned, which keeps their coordinates simple. The small functions before the table are called
 * while it is being filled, at load, so they have to be defined above it. Those that take a colour
 * serve several entries.
 */
import { icon } from '../drawing/icon';
import { GOLD, STEEL, WOOD } from '../drawing/materials';
import { INK } from '../drawing/relief';
import { bar, box, disc, dot, limb, line, oval, path, plain, turned } from '../drawing/strokes';
import { tone } from '../drawing/tone';
import * as i from './shapes';

/**
 * The sack narrows to columns 12 to 20 at row 9, and the cord at 9.6 runs from 11.4 to 20.6, a
 * little beyond both sides, so it seems to be tied around the neck. It has to come after the sack
 * to lie over it. Whoever moves the neck has to move the cord as well, since the two share no
 * value.
 */
const bag = () =>
  path('M12 9L9 4Q16 6.6 23 4L20 9Q29 17 26 27Q16 31 6 27Q3 17 12 9Z', '#b8894c') +
  limb('M11.4 9.6H20.6', '#7a4e2c', 1.5) +
  line('M11 14Q9 19 10 25M21 14Q23 19 22 25', '#7a5530', 0.8);
/**
 * Everything is centred on column 16: the wax is 6.8 wide and starts at 12.6. The flame ends at
 * 12.6, just above the wax at 13, and its pale core comes last because the flame would otherwise
 * cover it. The white wedge on the left of the wax is a shine and is drawn without leaving the
 * body of the candle.
 */
const candle = () =>
  box(12.6, 13, 6.8, 15.4, '#f4ecd4', 1) +
  plain('M13 14L14.6 20L16 14Z', '#ffffff') +
  path('M16 2.6Q20.4 8 16 12.6Q11.6 8 16 2.6Z', '#ffb030') +
  dot(16, 9.4, 1.4, '#fff0a0');
/**
 * Takes no argument and returns a finished string, like its neighbours down to `drum`. The table
 * calls it with brackets; leaving them out would store the function itself, which the type of the
 * table, strings only, does not allow.
 */
const lamp = () => icon('magic-lamp', '#e8b030');
const whistle = () => icon('whistle', '#b8c4d0');
const flute = () => icon('flute', '#b8804c');
/**
 * The paint is a rectangle over the full width, columns 1 to 31, and rows 1 to 10, so the second
 * colour is meant for the upper part of the horn. Its place is given in the coordinates of the
 * picture and does not follow the icon: with another icon or position these rows have to be chosen
 * anew.
 */
const horn = () => icon('hunting-horn', '#f0e6cc', { paint: plain('M1 1H31V10H1Z', '#c88a3c') });
const harp = () => icon('harp', '#c8904c');
/**
 * The same idea as for the horn with a lower strip, rows 1 to 9, which gives the top of the drum
 * its pale skin.
 */
const drum = () => icon('djembe', '#b8683c', { paint: bar(1, 1, 30, 8, '#f4e8d0') });
/**
 * The lid is an oval of radius 9 around column 16, so it spans 7 to 25 exactly as the box does; a
 * wider box needs a wider oval. The label stops 0.4 short of both sides, which leaves the metal
 * visible at the edges, and its dot at 17.4 sits almost in the middle of rows 14 to 21.
 */
const tin = () =>
  box(7, 8, 18, 19, '#a8b4c0', 2) +
  oval(16, 8.6, 9, 3, '#d0d8e0') +
  bar(7.4, 14, 17.2, 7, '#d84a3c') +
  dot(16, 17.4, 2, '#f4ecd4');
/**
 * One shape for everything soft, from meatball to slime. The highlight is made from the same
 * colour, toned by 0.45, so a new kind needs one value only. Callers that want more add dots after
 * it, as the slime mold does; these should stay within 10.6 columns and 8 rows of the centre at
 * (16, 20), since nothing trims them.
 */
const lump = (colour: string) => oval(16, 20, 10.6, 8, colour) + oval(12, 17, 3, 1.8, tone(colour, 0.45));
/**
 * The third part, `leaf`, is any string of strokes and is painted last, over fruit and highlight.
 * The orange passes a leaf that starts at (16, 8), near the top of the disc, which reaches from
 * row 7.6 to 28.4; the melon passes its stripes, running from 8 to 28 and so staying inside. The
 * default is no extra strokes at all.
 */
const fruit = (colour: string, leaf = '') =>
  disc(16, 18, 10.4, colour) + dot(12, 14, 2.2, tone(colour, 0.5)) + leaf;
/**
 * The factor 0.72 lies between the 0.66 of the rock and the 1.2 of the boulder, which come from
 * the same function; the values are best judged together.
 */
const pebble = () => i.stone('#9a9a9c', 0.72);

/** Tools, food, stones and oddities, by appearance where they have one, else by name. */
export const HOUSEHOLD_LOOKS: Record<string, string> = {
  'strange object':
    turned(path('M16 2L20 11L30 12L22 18.6L25 29L16 23L7 29L10 18.6L2 12L12 11Z', '#8a8494'), 12) +
    line('M13 13Q13 10 16 10T19 13Q19 15 16 16.6V18.4', '#f4f0ff', 1.5) +
    dot(16, 21, 1, '#f4f0ff'),
  'generic strange':
    turned(path('M16 2L20 11L30 12L22 18.6L25 29L16 23L7 29L10 18.6L2 12L12 11Z', '#a08a6c'), 12) +
    dot(16, 16.4, 3, '#5c4c3c'),
  // tools
  'large box': icon('wooden-crate', '#b88448'),
  chest: icon('chest', '#a8683c', { paint: bar(13, 13, 6, 7, GOLD) }),
  'ice box': icon('cardboard-box-closed', '#b8e8fa'),
  bag: bag(),
  key: icon('key', '#e8bc48', { turn: 45 }),
  'lock pick': icon('skeleton-key', '#a8b0bc'),
  'credit card': turned(
    box(3.4, 9, 25.2, 15, '#4a78d8', 1.6) + bar(3.8, 12, 24.4, 3, '#1c2440') + bar(6, 18.4, 5, 3.4, GOLD),
    -12,
  ),
  candle: candle(),
  'brass lantern': icon('old-lantern', '#d8a840', { behind: bar(11, 11, 10, 12, '#fff0a0') }),
  lamp: lamp(),
  'expensive camera': icon('photo-camera', '#5c6470', { paint: dot(16, 17, 4.4, '#78b8f0') }),
  'looking glass':
    limb('M16 20V29', GOLD, 2.6) +
    disc(16, 12, 9.6, GOLD) +
    dot(16, 12, 7.6, '#c0e8f8') +
    line('M11.6 13L16.4 7.4M14.4 15.4L20 9', '#ffffff', 1.2),
  'glass orb':
    path('M8 25H24L26 29.4H6Z', '#a87838') +
    disc(16, 14.6, 10.6, '#b890e8') +
    dot(12, 10.4, 2.4, '#ffffff') +
    line('M11 18Q16 22 21 17', '#e8d0ff', 1.2),
  lenses: icon('spectacles', '#d8b050', { paint: '' }),
  blindfold:
    path('M3 12Q16 8 29 12V19Q16 23 3 19Z', '#3c3448') + limb('M27 18L29.4 25M26 19L25 26', '#3c3448', 1.6),
  towel: icon('towel', '#e060a8'),
  saddle: icon('saddle', '#a8603c'),
  leash: icon('lasso', '#c89a60'),
  stethoscope: icon('stethoscope', '#7a9ab8'),
  'tinning kit': icon('toolbox', '#8aa0b0'),
  'tin opener': turned(
    limb('M16 28V14', '#d84a3c', 3) + path('M12 4Q16 0 20 4L18.6 14H13.4Z', STEEL) + dot(16, 7, 1.4, INK),
    45,
  ),
  'can of grease': icon('oil-can', '#9aa880'),
  figurine: icon('stone-bust', '#e8dcc0', { at: [6, 4, 20] }),
  'magic marker': turned(
    box(13, 8, 6, 19, '#e04a8a', 1) +
      path('M13.6 8L16 1.6L18.4 8Z', '#f4ecd8') +
      bar(13.4, 20, 5.2, 2, '#f8d8e8'),
    45,
  ),
  'land mine': icon('land-mine', '#a85a4c'),
  beartrap: icon('wolf-trap', '#a0a4ac'),
  whistle: whistle(),
  flute: flute(),
  horn: horn(),
  harp: harp(),
  bell: icon('ringing-bell', '#e8b840'),
  bugle: icon('trumpet', '#e8b840'),
  drum: drum(),
  'pick-axe': icon('war-pick', STEEL, { paint: turned(bar(14, 12, 4, 24, WOOD), 45) }),
  'iron hook': icon('grapple', '#b0b8c4'),
  'unicorn horn': turned(
    path('M16 0.6L19.4 26Q16 29 12.6 26Z', '#fbf4e4') +
      line('M14.8 9L17.6 11M14.2 14L18.2 16.4M13.6 19L18.8 21.8', '#c8a878', 1.2),
    45,
  ),
  candelabrum: icon('lit-candelabra', '#f0c040'),
  'silver bell': icon('ringing-bell', '#e0ecf8'),
  'leather bag': icon('first-aid-kit', '#a8683c', { behind: bar(10, 12, 12, 14, '#f4f4f4') }),
  spoon: icon('spoon', '#dce8f4'),
  'fishing pole': icon('fishing-pole', '#b8844c'),
  bandage: icon('bandage-roll', '#f4f0e4'),
  phial:
    path('M13.6 7H18.4V12L22.4 17V26Q22.4 29.4 16 29.4T9.6 26V17L13.6 12Z', '#d8f4ff') +
    plain('M10.6 19H21.4V25.6Q21.4 28.4 16 28.4T10.6 25.6Z', '#a8f0ff') +
    box(12.8, 3.4, 6.4, 3.8, '#f0d060', 0.8) +
    plain('M16 17.6L17.2 21L20.6 22.2L17.2 23.4L16 26.8L14.8 23.4L11.4 22.2L14.8 21Z', '#ffffff'),
  'generic tool': icon('spanner', '#a8b0bc'),
  // food
  'tripe ration':
    path('M4 20Q3 10 12 9T21 7Q30 8 28 18T18 26Q6 29 4 20Z', '#d8a898') +
    line('M8 19Q11 14 14 18T21 14M12 23Q16 20 20 22', '#9a6058', 1.1),
  corpse: icon('carrion', '#c8b088', { paint: dot(17, 12, 5, '#f4ecd8') }),
  egg: icon('big-egg', '#f8f0e0', { at: [5, 5, 22] }),
  meatball: lump('#8a5034'),
  'meat stick': turned(limb('M16 4V28', WOOD, 1.1) + box(12.6, 5, 6.8, 17, '#a8583c', 3), 45),
  'huge chunk of meat': icon('meat', '#c85a48', { paint: '' }),
  'meat ring': `<circle cx="16" cy="17" r="8" fill="none" stroke="${INK}" stroke-width="7"/><circle cx="16" cy="17" r="8" fill="none" stroke="#a8583c" stroke-width="5.2"/>`,
  'glob of gray ooze': lump('#98a0a0'),
  'glob of brown pudding': lump('#9a6434'),
  'glob of green slime': lump('#58c840'),
  'glob of black pudding': lump('#40384c'),
  'kelp frond': icon('algae', '#3a9a58'),
  'eucalyptus leaf': icon('solid-leaf', '#68b878', {
    at: [5, 5, 22],
    paint: line('M8 25L24 8', '#3a7a4c', 1.1),
  }),
  eyeball:
    disc(16, 16, 10.6, '#f8f2ea') +
    line('M7 20Q10 18.6 11.6 21M24 23Q22.4 21 20.6 22', '#d85a5a', 0.9) +
    disc(13.6, 14.4, 5, '#3a8a58') +
    dot(13.6, 14.4, 2.4, INK) +
    dot(12, 12.6, 1.2, '#ffffff'),
  'severed hand': icon('severed-hand', '#d8a888', { paint: bar(1, 24, 30, 8, '#b02c34') }),
  apple: icon('shiny-apple', '#e0342c', { paint: plain('M14 1H24V8H14Z', '#58a83c') }),
  orange: fruit('#f09428', path('M16 8Q20 4 23 6Q20 9.6 16 8Z', '#58a83c')),
  pear: icon('pear', '#c8d048'),
  'asian pear': icon('pear', '#e8d070', {
    paint: dot(12, 20, 1, '#b89840') + dot(18, 23, 1, '#b89840') + dot(19, 17, 0.8, '#b89840'),
  }),
  melon: fruit('#78b848', line('M16 8Q10 18 16 28M16 8Q22 18 16 28', '#3c7a2c', 1.3)),
  banana: icon('banana', '#f8dc3c'),
  carrot: icon('carrot', '#f08428', { paint: plain('M1 1H12V10H1Z', '#58a83c') }),
  'sprig of wolfsbane': icon('herbs-bundle', '#70a848', { paint: plain('M10 1H31V12H10Z', '#a060e0') }),
  'clove of garlic': icon('garlic', '#f4f0e4'),
  'slime mold': lump('#a8d048') + dot(20, 18, 1.4, '#e8f8a0') + dot(16, 23, 1.2, '#e8f8a0'),
  'lump of royal jelly': lump('#f8d860') + dot(19, 20, 1.6, '#fff4b8'),
  'cream pie': icon('pie-slice', '#f8f0dc', { paint: bar(1, 19, 30, 12, '#d89a58') }),
  'candy bar': turned(
    box(4, 10.6, 24, 11, '#c83a48', 1) +
      path('M4 11L0.6 9V23L4 21.4ZM28 11L31.4 9V23L28 21.4Z', '#e8c860') +
      bar(9, 14, 14, 4.2, '#f8e8c0'),
    -30,
  ),
  'fortune cookie':
    path('M4 20Q5 8 16 8T28 20Q22 27 16 19Q10 27 4 20Z', '#e8b868') +
    plain('M15 17L25 11L26.6 13L16.6 19Z', '#ffffff'),
  pancake:
    oval(16, 23, 12, 4.4, '#c8843c') +
    oval(16, 19.6, 12, 4.4, '#e0a050') +
    oval(16, 16, 12, 4.4, '#f0b868') +
    box(13.4, 12.4, 5.4, 3.4, '#fff0a0', 0.8),
  'lembas wafer':
    path('M5 13L16 6L27 13L16 21Z', '#f4e4b0') +
    path('M5 13V18L16 26V21Z', '#d8b878') +
    path('M27 13V18L16 26V21Z', '#c8a460') +
    line('M10 13.4L16 9.6L22 13.4', '#a88848', 0.8),
  'cram ration': turned(
    box(5, 10, 22, 13, '#b8905c', 1.4) + line('M12.4 10.6V22.4M19.6 10.6V22.4', '#7a5a34', 1),
    -8,
  ),
  'food ration': icon('knapsack', '#c89858'),
  'K-ration': box(5, 9, 22, 16, '#8a9a58', 1) + line('M13 12V22M19 12L13.6 17L19 22', '#f0ecd0', 1.8),
  'C-ration': box(5, 9, 22, 16, '#a88a50', 1) + line('M19.6 13Q13 10 12.6 17T19.6 21', '#f0ecd0', 1.8),
  tin: tin(),
  pill: turned(
    box(10.6, 4, 10.8, 24, '#f8f0f4', 5.4) +
      plain('M11 16V9.4Q11 4.4 16 4.4T21 9.4V16Z', '#f078b0') +
      line('M13 8V13', '#ffd0e4', 1.3),
    45,
  ),
  'holy wafer': disc(16, 17, 10, '#f8f0d8') + line('M16 10V24M11 15H21', '#c8a040', 1.7),
  mushroom: icon('spotted-mushroom', '#e04a3c'),
  sandwich: icon('sandwich', '#d8a860'),
  tortilla: icon('tacos', '#f0d088', { paint: plain('M1 1H31V12L16 9L1 14Z', '#68a848') }),
  cheese: icon('cheese-wedge', '#f8cc40'),
  'generic food': icon('meal', '#d8d0c0'),
  // the rest
  'gold piece': icon('two-coins', '#f8c838', { at: [3, 4, 26] }),
  'generic coin': disc(16, 17, 10, '#c8b890') + dot(16, 17, 6, '#a89870'),
  'generic gem': i.gem('#a8a8b8'),
  'gray stone': pebble(),
  rock: i.stone('#8a7a6a', 0.66),
  boulder: i.stone('#8c8882', 1.2) + line('M9 13L13 17L11 22M21 9L19 14', '#5c5854', 1),
  statue: icon('stone-bust', '#c0bcb4'),
  'generic large rock': i.stone('#a09488', 1.1),
  'heavy iron ball':
    disc(17, 19, 9.6, '#5c6270') +
    dot(13.6, 15.4, 2.4, '#a8b0c0') +
    limb('M10 12L6 7', '#8a909c', 2) +
    disc(5, 5.4, 2.4, '#8a909c'),
  'generic iron ball': disc(16, 18, 9.6, '#78726c'),
  'iron chain': icon('crossed-chains', '#a0a8b4'),
  'generic iron chain': icon('breaking-chain', '#98908a'),
  'splash of venom': icon('goo-spurt', '#a0d838'),
  'generic venom': icon('splurt', '#c0a848'),
  'scroll labeled stamped': icon('envelope', '#f4ecd4', { paint: dot(22, 12, 2.2, '#d83a34') }),
};
