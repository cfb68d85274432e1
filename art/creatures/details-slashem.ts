/*
 * Builds two tables of SVG strings keyed by creature name: whole pictures, and small additions to
 * shapes that come from elsewhere. Many pictures recolour a ready-made icon; others are drawn from
 * strokes, from the four-legged builder, or by putting a mouth on a household object. Small
 * helpers hold what related creatures share, so that a family differs only in colours, size or a
 * few extra marks. All strings are built once, while the module loads, so a helper must be
 * declared above the table that calls it.
 */
import { icon } from '../drawing/icon';
import { INK } from '../drawing/relief';
import { bar, disc, dot, limb, line, oval, path, plain, scaled } from '../drawing/strokes';
import { HOUSEHOLD_LOOKS } from '../objects/household';
import { beast } from './beast';
import { ant, beetle, CROWN, lamplighter, sparkler, WINGS } from './insects';
import { eyes } from './shapes';

/**
 * Body and stripes need contrasting colours: dark on yellow for the yellow jacket, yellow on dark
 * for the black wasp. The giant wasp passes its own wing colour and the other two keep the shared
 * one. The wings are a plain rectangle of colour at the upper left, the stripes three strokes
 * lower down.
 */
const wasp = (body: string, stripes: string, wings = WINGS) =>
  icon('wasp-sting', body, {
    paint:
      plain('M1 1H18V13.6H1Z', wings) +
      line('M11.6 18.6L20 18M10.8 21.6L20 21.4M12 25L20.6 24.4', stripes, 1.5),
  });
/**
 * The three ranks share one placement and differ in two colours; the bar of claw colour starts at
 * y 18 and spans the lower part. The queen gets her crown from a further string joined after this
 * one.
 */
const mi = (colour: string, claws: string) =>
  icon('alien-bug', colour, { at: [3, 3, 26], paint: bar(1, 18, 30, 14, claws) });
/**
 * The coat is fixed and only the eye varies, so the rabid one differs by a red eye here and by the
 * red dots that its own entry adds on top.
 */
const rabbit = (eye: string) => icon('rabbit', '#f8f4f0', { mirror: true, paint: dot(7.6, 9, 1.1, eye) });
/**
 * Three animals share this drawing, told apart by their colours and by size: 0.76, 0.88 and 1. The
 * belly is part of the icon before scaling, so it shrinks along with the rest.
 */
const kangaroo = (colour: string, belly: string, size: number) =>
  scaled(icon('kangaroo', colour, { mirror: true, paint: oval(15, 17, 4.4, 3, belly) }), size);
/**
 * The left edge 16 - size / 2 centres the icon on x 16, and the top 29.6 - size keeps its foot at
 * 29.6 whatever the size. Size 25 gives 3.5 and 4.6, size 18 gives 7 and 11.6. The maggot passes
 * its body colour for the head as well, which leaves the head unmarked.
 */
const grub = (colour: string, head: string, size: number) =>
  icon('maggot', colour, { at: [16 - size / 2, 29.6 - size, size], paint: plain('M20 14H31V25H20Z', head) });

/** A thing that lay there so harmlessly. */
const killer = (thing: string, y: number, width: number) => {
  // The number of teeth follows the width of the mouth, roughly one for each 2.6 units. The coin
  // piles show it: width 8.6 gives 3 teeth, 11 gives 4 and 14 gives 5. The mouth is centred on x
  // 16, so the object has to be centred there too for the face to fit.
  const [left, teeth] = [16 - width / 2, Math.round(width / 2.6)];
  // Dividing the width by the rounded count makes the row fill it exactly: 11 / 4 is 2.75 a tooth,
  // 13 / 5 is 2.6.
  const tooth = width / teeth;
  // Each tooth is a closed triangle that hangs from y + 3 to a point 2.6 lower. The first starts
  // at left and the last ends at left + width.
  const row = Array.from(
    { length: teeth },
    (_, i) => `M${left + i * tooth} ${y + 3}l${tooth / 2} 2.6l${tooth / 2} -2.6Z`,
  );
  // The object goes first and the face over it. The mouth reaches one unit past the teeth on both
  // sides, and its lower curve sinks to y + 6.7 in the middle, halfway between the corners at y +
  // 2.4 and the control point at y + 11. That is deeper than the tooth points at y + 5.6. The eyes
  // sit above it at y, so y and width alone place the whole face.
  return (
    thing +
    path(`M${left - 1} ${y + 2.4}H${left + width + 1}Q16 ${y + 11} ${left - 1} ${y + 2.4}Z`, '#5a0e1c') +
    plain(row.join(''), '#fff8e6') +
    eyes(16, y, width * 0.6, '#ff4030', 1.5)
  );
};

/** Stacks of coins, each with its left edge, its foot and its height. */
const coins = (stacks: readonly (readonly [x: number, y: number, coins: number])[]) =>
  stacks
    .map(([x, y, count]) =>
      Array.from({ length: count }, (_, i) =>
        oval(x, y - i * 2.1, 4.6, 2, i % 2 ? '#e8b030' : '#f8cc48'),
      ).join(''),
    )
    .join('');

/**
 * Each row holds a neck path and the centre of the head near the neck's end. Heads are joined from
 * right to left, so a later one covers an earlier one where they meet. The rows mix text and
 * numbers, so TypeScript types each element as either; the template string and the unary plus
 * settle which is meant, and without the plus the sums would not count as arithmetic.
 */
const HYDRA_HEADS = [
  ['M22 23Q28 16 23.6 9', 21.6, 8],
  ['M18 22Q20 13 14.4 6.4', 12.6, 5.2],
  ['M13.6 23Q11.6 15 7.4 14', 5.6, 13],
]
  .map(
    ([neck, x, y]) =>
      limb(`${neck}`, '#58a83c', 3) +
      path(
        `M${+x + 3.6} ${+y - 2.2}L${+x + 5} ${+y - 4}L${+x + 4.6} ${+y + 1.6}Q${x} ${+y + 3.6} ${+x - 4} ${+y + 1.8}Q${+x - 3} ${+y - 3} ${+x + 3.6} ${+y - 2.2}Z`,
        '#6cbc4c',
      ) +
      eyes(+x + 0.8, +y - 0.4, 0.01, '#ffe050', 0.9),
  )
  .join('');

/** Creatures of the third build that no row of the tables can describe. */
export const SLASHEM_OWN_SHAPES: Record<string, string> = {
  'giant tick': icon('tick', '#a8a09c', { at: [4, 4, 24], paint: disc(19.6, 9.4, 6, '#b03a38') }),
  'giant flea': icon('mite-alt', '#a89484', { at: [5, 7, 22] }),
  'snow ant': ant('#d0f4fa', '#68c4d8'),
  'giant louse': icon('mite', '#d8d0bc', { at: [6, 8, 20] }),
  'tsetse fly': icon('fly', '#4a9a48', {
    paint: plain('M1 13H12V31H1ZM20 13H31V31H20Z', WINGS),
    at: [4, 4, 24],
  }),
  'migo drone': mi('#58a868', '#2c6a3c'),
  'migo warrior': mi('#e8c838', '#a87820'),
  'migo queen': mi('#d868d0', '#8a2c8a') + CROWN,
  'yellow jacket': scaled(wasp('#f8d428', '#2a1c1c'), 0.9, 16, 16),
  'black wasp': wasp('#3c3444', '#f8d428'),
  'giant wasp': wasp('#40384c', '#e05a28', '#f0a860'),
  'spitting beetle': beetle('#a06a38', '#6c4424', plain('M8 1H24V11H8Z', '#b8d848')),
  'assassin bug': icon('long-antennae-bug', '#40384c', {
    paint: line('M13 17L12 25M19 17L20 25', '#e03a2c', 1.6),
  }),
  'killer beetle': beetle('#e07c28', '#a83c18', line('M8 17H24M8 22H24', INK, 1.5)),
  rabbit: rabbit(INK),
  'rabid rabbit': rabbit('#ff2c1c') + dot(4.4, 12, 1, '#e03a2c') + dot(5.4, 14, 0.8, '#e03a2c'),
  'recluse spider': icon('long-legged-spider', '#a8703c', { at: [4, 4, 24] }),
  'carrion crawler': icon('centipede', '#78c048', { paint: plain('M1 1H16V31H1Z', '#d8e8a0') }),
  nickelpede: icon('centipede', '#a8c8d0', { paint: plain('M1 1H16V31H1Z', '#58a8b8') }),
  'giant scorpion': icon('scorpion', '#a8281c', { paint: plain('M1 1H31V10H1Z', '#f08a30') }),
  Girtab: icon('scorpion', '#d83a4c', {
    paint: plain('M1 1H31V11H1Z', '#f0c040') + dot(13, 19, 2, '#f0c040'),
  }),
  Shelob: icon('angular-spider', '#4c4658', { behind: bar(12, 18, 8, 6, '#ff4030') }),
  'phase spider': icon('spider-alt', '#4a78e8', { paint: dot(16, 11, 3, '#c8e4ff') }),
  werespider: icon('masked-spider', '#48385c', { paint: dot(16, 20, 5.4, '#c88ad8') }),
  larva: grub('#f0ecdc', '#b07848', 25),
  maggot: grub('#f4e8d0', '#f4e8d0', 18),
  'dung worm': icon('earth-worm', '#5c4c4c', { at: [4, 5, 25] }),
  'rot worm': icon('leeching-worm', '#a8a494', { at: [5, 6, 23], paint: disc(22, 13, 4, '#8a3c50') }),
  'spark bug': sparkler('#4a90f0', '#ffffff'),
  'arc bug': sparkler('#f08a30', '#fff0a0', [4.6, 6.6, 23]),
  'lightning bug': lamplighter('#8a6c34', '#fff058'),
  echidna:
    path(
      'M7 27Q5.6 21 8 17L5.6 11.6L10.4 13.6L10 7.6L14.4 11L15.6 5L18.4 10.4L22 5.6L23 11.6L27.6 8.6L26.6 14.4L31 14L28 18.6Q30.6 23 28.6 27.6Z',
      '#7a5434',
    ) +
    line('M11 14L13 19M15.4 11.4L16.6 17M20 11.4L20 17M24.4 13.4L23.4 18.6', '#e8c88c', 1) +
    path('M11.4 19Q6 19.4 0.8 24.4Q6 26.6 12 27.4Q14.6 23 11.4 19Z', '#d8a878') +
    limb('M11.6 28.4H9.6M23 28.6H21', '#b08458', 1.7) +
    dot(1.6, 24.2, 0.8, INK) +
    eyes(8.4, 22, 0.01, INK, 1),
  platypus:
    path('M20 22Q29 15 31 20Q31 27 22 27Z', '#5c4030') +
    line('M24 21L27 25M27 19L29.4 23', '#3c281c', 0.8) +
    oval(17, 22.4, 8.6, 5.6, '#8a5c3c') +
    disc(9.6, 19.6, 4.6, '#8a5c3c') +
    path('M8 19.4Q2 18 0.8 21.4Q2 24.4 8.6 23Z', '#5a9a58') +
    limb('M12 27L9.6 29M21 27L18.6 29', '#d89a48', 1.7) +
    eyes(9, 17.8, 0.01, INK, 0.95),
  hydra:
    limb('M22 25Q31 27 29 18', '#4c9a38', 2.2) +
    HYDRA_HEADS +
    oval(18, 24.6, 8, 4.8, '#58a83c') +
    plain('M11.6 26Q17 22.4 24.4 26Q18 29.4 11.6 26Z', '#c8dc88') +
    limb('M13 27.4L12 29H10.6M23 27.4L24 29H22.4', '#58a83c', 2.2),
  koala: icon('koala', '#a8acb4', { paint: plain('M19 1H31V31H24L20 16Z', '#8a6a44') }),
  wombat: beast({ head: 'bear', coat: '#94704c', belly: '#c8a47c', tail: 'stub', legs: 2.6, bulk: 1.3 }),
  'Tasmanian devil':
    beast({
      head: 'bear',
      coat: '#38303c',
      belly: '#5c4c58',
      tail: 'thin',
      legs: 3.4,
      bulk: 1.1,
      eyes: '#ffffff',
    }) +
    path('M5.6 22.2H11.6Q8.6 26.6 5.6 22.2Z', '#c82c34') +
    plain('M6.2 22.4l0.8 1.6 0.8-1.6zM9.4 22.4l0.8 1.6 0.8-1.6z', '#ffffff') +
    line('M14 27.4Q17 26 18.4 23', '#f0ece4', 1.5),
  wallaby: kangaroo('#b08050', '#e8d0a8', 0.76),
  wallaroo: kangaroo('#c85038', '#f0b898', 0.88),
  kangaroo: kangaroo('#a0a0a4', '#e0dcd8', 1),
  'bad egg': killer(path('M16 2.6Q26 8 26 19.4Q25.4 29.4 16 29.4T6 19.4Q6 8 16 2.6Z', '#f4f0dc'), 14.6, 11),
  'killer tripe ration': killer(HOUSEHOLD_LOOKS['tripe ration'], 14, 13),
  'killer food ration': killer(HOUSEHOLD_LOOKS['food ration'], 15, 12),
  'pile of killer coins': killer(
    coins([
      [10, 27, 3],
      [21, 27, 4],
      [15.6, 28.6, 3],
    ]),
    20,
    8.6,
  ),
  'large pile of killer coins': killer(
    coins([
      [8, 25.6, 5],
      [24, 25.6, 6],
      [16, 26, 7],
      [11.6, 28, 4],
      [20.4, 28, 4],
    ]),
    17.6,
    11,
  ),
  'huge pile of killer coins': killer(
    coins([
      [6.4, 24.6, 6],
      [25.6, 24.6, 7],
      [16, 24.6, 10],
      [10.6, 26.4, 8],
      [21.4, 26.4, 8],
      [7, 28.4, 4],
      [25, 28.4, 4],
      [16, 28.6, 6],
    ]),
    14,
    14,
  ),
};

/**
 * Six stalks leave the edge of the eye and a white disc caps each tip. The discs have their own
 * list of points, each within 0.2 of its tip, so a change to the path needs the same change there.
 */
const stalks = (colour: string) =>
  limb('M9 8L5 3M13 5L12 1.8M19 5L20 1.8M23 8L27 3M6 13L2.4 10M26 13L29.6 10', colour, 1.2) +
  [
    [5, 3],
    [12, 2],
    [20, 2],
    [27, 3],
    [2.6, 10],
    [29.4, 10],
  ]
    .map(([x, y]) => disc(x, y, 1.4, '#ffffff'))
    .join('');
/**
 * The two lie at equal distances from x 16, since 10.9 + 21.1 is 32.
 */
const SCREWS = disc(10.9, 9.4, 1, '#c8d0d8') + disc(21.1, 9.4, 1, '#c8d0d8');

/** What is drawn over a row's shape. */
export const SLASHEM_DETAILS: Record<string, string> = {
  'static blob': limb('M6 12L9 14L7 16.4M25 11L23 14L26 16', '#ffe85a', 1),
  'rabid wolf': dot(4, 21, 1.3, '#ffffff') + dot(5.4, 23, 0.9, '#ffffff'),
  'blinking eye': path('M5.4 13Q8 3.4 16 3.4T26.6 13Q16 16 5.4 13Z', '#d8a078'),
  'glowing eye': dot(16, 16, 5, '#c08a20') + dot(16, 16, 2.4, INK),
  Beholder:
    stalks('#7a6c8c') +
    path('M9 20.6Q16 24.6 23 20.6Q16 27.6 9 20.6Z', '#4c0e20') +
    plain('M11 21.6l1 2 1-1.4zM15 22.4l1 2 1-2zM19 22.2l1 1.4 1-2z', '#ffffff'),
  kamadan: limb('M12 12Q13 5 18 5M15 13Q17 8 22 8', '#58a83c', 1.5),
  nupperibo: eyes(16, 17, 5, INK, 0.7) + oval(16, 22, 2, 1.4, INK),
  'giant badger':
    line('M6.6 12.4L6.2 19.4M12 12.4L11.6 19.4', '#2c2628', 2.3) +
    line('M9.2 11.6V17', '#f4f0e8', 2.2) +
    dot(6.6, 15.8, 0.7, '#ffffff') +
    dot(11.6, 15.8, 0.7, '#ffffff'),
  wyvern: path('M28 20.6L31.4 14L26.4 16.6Z', '#e8d8a0'),
  bull: limb('M6.4 22.4Q7.6 24.4 8.8 22.4', '#f0c040', 0.8),
  goat: path('M6.4 22.4L7.6 26.4L9.4 22.6Z', '#f8f4ec'),
  'Jumbo the Elephant': path('M7 6L6.4 2.4L9 4.4L11 1.8L12.6 4.4L15 2.6L14 6.4Z', '#ffd040'),
  Pegasus:
    path('M15 17Q16 4 29.6 3.4Q27.6 8 30 12Q24 13 20.6 19Z', '#ffffff') +
    line('M18 15Q21 8 27 6', '#a8b8d8', 0.9),
  Nightmare: path('M20 13Q19 7 22 4Q22.6 8 25 9Q28 13 25 17ZM27 19Q27.6 14 30 13Q29.6 17 31 20Z', '#ffa030'),
  'vorpal jabberwock':
    bar(3.4, 11, 1.6, 2.2, '#ffffff') + limb('M9 5Q5 3 6 1.8M12 5Q11.6 2 13.4 1.8', '#c83a90', 0.9),
  'disgusting mold':
    dot(10, 24, 2.4, '#c8e058') + dot(19, 21, 2, '#c8e058') + eyes(16, 25, 5, '#ff5040', 0.9),
  shoggoth: eyes(12, 19, 5, '#ffe050', 1.2) + eyes(21, 16, 4, '#ffe050', 1) + eyes(18, 25, 5, '#ffe050', 1.3),
  'giant shoggoth':
    eyes(11, 15, 5, '#ff5a4a', 1.3) +
    eyes(21, 11, 5, '#ff5a4a', 1.2) +
    eyes(16, 20, 5, '#ff5a4a', 1.5) +
    eyes(22, 25, 4, '#ff5a4a', 1.2),
  'wax golem': path('M16 0.8Q18.4 3.4 16 5Q13.6 3.4 16 0.8Z', '#ffb030'),
  'ruby golem': line('M12 13L16 19M18.6 12.6L20.4 16', '#ffb0c0', 0.9),
  'diamond golem': line('M12 13L16 19L20 13M13 20L16 14L19 20', '#8ac8e8', 0.8),
  'sapphire golem': line('M12 13L16 19M18.6 12.6L20.4 16', '#b8dcff', 0.9),
  'crystal golem': path('M9 12L6 3L12 9ZM23 12L26 3L20 9ZM13 10L16 1.4L19 10Z', '#d8e4ff'),
  "Frankenstein's Monster": SCREWS + line('M12.6 5.4L15 6.4M18 4.6L19.4 6', '#4c2c34', 0.8),
  weresnake: limb('M9 4.6L7 2M12.6 4.4L13.6 1.8', '#8a5c38', 1.2),
  'undead slayer': line('M13 17L19 21M19 17L13 21', '#c8c0b0', 0.9),
  'spined devil': path(
    'M8 16L4 12.6L9 13.4ZM24 16L28 12.6L23 13.4ZM9 21L5 20L8.6 18.4ZM23 21L27 20L23.4 18.4ZM13 15L12 11.6L15 14ZM19 15L20 11.6L17 14Z',
    '#fff0c0',
  ),
  'giant crab': eyes(16, 14, 6, '#ffffff', 1),
};
