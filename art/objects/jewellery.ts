/*
 * Draws rings and amulets as strings of SVG markup, picked by the word for their appearance. A
 * ring's table row is split into metal, band, cut and stone colour; the band's function is run
 * with the metal and, where there is a cut, its function with the stone colour. An amulet takes an
 * outline and two colours from its own table and hangs on a fixed cord. Later pieces of a string
 * paint over earlier ones, so the order in which they are joined decides what lies in front.
 */
import { INK } from '../drawing/relief';
import { box, disc, dot, limb, line, path, plain } from '../drawing/strokes';
import { tone } from '../drawing/tone';
import { describedByWord } from './by-word';

/**
 * Both colours are written into the table below while the module loads, so they have to be
 * declared before it.
 */
const GOLD = '#f0bc40';
const SILVER = '#c8d4e4';

/** Looks: band, how it is made, and its stone with the cut of that. */
const describeRing = describedByWord(`
wooden: #a8743c wide
granite: ${SILVER} round flat #8a8884
opal: ${GOLD} round oval #c8f0e8
clay: #c0643c signet
coral: ${SILVER} round drop #f87860
black onyx: ${SILVER} round square #2c2438
moonstone: ${SILVER} round moon #d8e0f8
tiger eye: ${GOLD} round oval #a86420
jade: ${GOLD} round flat #38a870
bronze: #b07830 beads
agate: ${GOLD} round square #c84028
topaz: ${SILVER} round square #f8c83c
sapphire: ${SILVER} round cut #2454e8
ruby: ${GOLD} round cut #e0203c
diamond: ${SILVER} round cut #f0fcff
pearl: ${GOLD} round pearl #fcf4f0
iron: #5c626c wide
brass: #d8a030 signet
copper: #e0703c ridges
twisted: #a8acb8 twist
steel: #98a8c0 ridges
silver: #dce8f4 wide
gold: #f8c428 wide
ivory: #f8f0dc beads
emerald: ${GOLD} round drop #18b860
wire: #c0c8d0 wire
engagement: ${GOLD} round heart #f0fcff
shiny: #f4fcff star
generic: #a8a4a8 round
ridged: #5c6474 ridges
wedding: ${GOLD} double
obsidian: ${GOLD} round drop #28202c
plain: #a8aab0 round
glass: #a8e4f0 signet
`);

/**
 * The top of this circle is at y = 19.4 - 8.4 = 11, and the stones are drawn around y = 8 so that
 * they sit on it.
 */
const circle = (colour: string, width: number, more = '') =>
  `<circle cx="16" cy="19.4" r="8.4" fill="none" stroke="${colour}" stroke-width="${width}" ${more}/>`;
/**
 * The ink lies beneath and is 1.7 wider, so 0.85 of it shows along either edge: the default width
 * of 3.7 gets ink of 5.4.
 */
const band = (colour: string, width = 3.7) => circle(INK, width + 1.7) + circle(colour, width);
/**
 * Spreads copies of a piece evenly over the circle, from the top and clockwise, since y grows
 * downwards. With ten of them the first is at (16, 11) and the second, 36 degrees on, near (20.9,
 * 12.6).
 */
const around = (count: number, draw: (x: number, y: number) => string) =>
  Array.from({ length: count }, (_, i) => {
    const turn = (i * 2 * Math.PI) / count;
    return draw(16 + Math.sin(turn) * 8.4, 19.4 - Math.cos(turn) * 8.4);
  }).join('');

const BANDS: Record<string, (colour: string) => string> = {
  round: (colour) => band(colour),
  wide: (colour) => band(colour, 5.4) + circle(tone(colour, 0.4), 1, 'stroke-dasharray="3 2"'),
  beads: (colour) => band(tone(colour, -0.3), 1.6) + around(10, (x, y) => disc(x, y, 2.3, colour)),
  // The dashes are as wide as the band and so run right across it. Dash and gap take 4.4 of a
  // circumference of about 52.8, which makes twelve ridges that meet evenly where the circle
  // closes.
  ridges: (colour) => band(colour, 4.6) + circle(tone(colour, -0.5), 4.6, 'stroke-dasharray="1.1 3.3"'),
  twist: (colour) =>
    band(colour, 4) +
    around(9, (x, y) => line(`M${x - 1.8} ${y + 1.2}L${x + 1.8} ${y - 1.2}`, tone(colour, -0.55), 1.1)),
  wire: (colour) => band(colour, 1.3) + limb('M10 11.6Q16 5 22 11.6M11.4 9.4Q16 14 20.6 9.4', colour, 1.1),
  signet: (colour) =>
    band(colour, 3.2) + disc(16, 9, 5.6, colour) + line('M13.4 9H18.6M16 6.4V11.6', tone(colour, -0.5), 1.3),
  // The second band is silver whatever the row says, and overlaps the first because it is painted
  // later.
  double: (colour) =>
    `<g transform="translate(-3.6 2)">${band(colour, 2.4)}</g><g transform="translate(3.6 -3)">${band(SILVER, 2.4)}</g>`,
  star: (colour) =>
    band(colour) + path('M16 1L17.8 6L23 7.8L17.8 9.6L16 14.6L14.2 9.6L9 7.8L14.2 6Z', '#fff4a0'),
};

const STONES: Record<string, (colour: string) => string> = {
  cut: (colour) =>
    path('M10.4 7.6L13 3H19L21.6 7.6L16 14.4Z', colour) +
    plain('M12 7.4L13.8 4H18.2L20 7.4Z', tone(colour, 0.5)),
  // Transforms work from right to left: the centre goes to the origin, x is stretched, the centre
  // goes back. Scaling alone would also push the stone aside, from x = 16 to 23.2.
  oval: (colour) =>
    `<g transform="translate(16 8) scale(1.45 1) translate(-16 -8)">${disc(16, 8, 3.9, colour)}</g>` +
    line('M16 4.8V11.2', tone(colour, 0.6), 1.2),
  flat: (colour) => box(10, 5, 12, 6.4, colour, 2.4),
  square: (colour) =>
    box(11.8, 3.4, 8.4, 8.4, colour, 0.6) + plain('M13 4.6H19L17 7H15Z', tone(colour, 0.45)),
  drop: (colour) => path('M16 1.6Q21.8 8 20 11.2Q16 15 12 11.2Q10.2 8 16 1.6Z', colour),
  moon: (colour) =>
    disc(16, 8, 4.8, tone(colour, -0.5)) +
    plain('M18.4 4Q12 4.4 13 9.4T19 12Q12 14.4 11.6 8T18.4 4Z', colour),
  pearl: (colour) =>
    disc(16, 7.6, 4.6, colour) + dot(14.4, 6, 1.4, '#ffffff') + dot(17.4, 9.4, 1.2, '#e8c8d8'),
  heart: (colour) =>
    path('M16 13.6L10 7.4Q9 2.6 12.8 2.6Q15.2 2.6 16 5Q16.8 2.6 19.2 2.6Q23 2.6 22 7.4Z', colour),
};

/**
 * A row without a stone leaves the cut undefined, and then the highlight is left out too. "opal"
 * gives gold, round, oval and #c8f0e8. A band or cut named in the table needs an entry of that
 * name above, or the call throws.
 */
export function ring(looks: string): string {
  const [metal, kind, cut, stone] = describeRing(looks);
  return BANDS[kind](metal) + (cut ? STONES[cut](stone) + dot(14.6, 6.6, 0.8, '#ffffff') : '');
}

/**
 * The round outlines end 0.1 beside their start, because SVG draws nothing for an arc whose two
 * ends coincide.
 */
const AMULETS: Record<string, readonly [shape: string, metal: string, gem: string]> = {
  circular: ['M16 13.4A7.6 7.6 0 1 1 15.9 13.4Z', '#e0b848', '#d81e3a'],
  spherical: ['M16 12.4A8.6 8.6 0 1 1 15.9 12.4Z', '#8ab8e8', '#ffffff'],
  oval: ['M16 11.6A5.4 9 0 1 1 15.9 11.6Z', '#dce0e8', '#1eb86a'],
  triangular: ['M16 12L25.6 29H6.4Z', '#d08a60', '#f0c850'],
  pyramidal: ['M16 11L26 24L16 29.6L6 24Z', '#f0d890', '#8c5cd8'],
  square: ['M8 13H24V29H8Z', '#8ab8a0', '#2c5ce8'],
  concave: ['M7 12.4Q16 18 25 12.4Q20 21 25 29.6Q16 24 7 29.6Q12 21 7 12.4Z', '#c8a0d8', '#f0c850'],
  hexagonal: ['M16 12.6L23.6 17V25L16 29.4L8.4 25V17Z', '#b8c4d0', '#f08a24'],
  octagonal: ['M12.6 13H19.4L24 17.6V24.4L19.4 29H12.6L8 24.4V17.6Z', '#c8843c', '#38d0c8'],
  perforated: [
    'M16 12.6L18.6 16L23.4 15.4L22.6 20.4L25.6 24L21.4 26L19.6 30L16 27L12.4 30L10.6 26L6.4 24L9.4 20.4L8.6 15.4L13.4 16Z',
    '#a8c0d8',
    '#2c2438',
  ],
  cubical: ['M8 16L16 12.6L24 16V25.6L16 29.6L8 25.6Z', '#e07860', '#fff0a0'],
  warped: ['M9 14Q17 8 23 15T22 27Q14 32 10 25T9 14Z', '#78a850', '#e060c0'],
  convex: ['M10 13Q16 10 22 13Q27 21 22 29Q16 32 10 29Q5 21 10 13Z', '#e8e0c8', '#c83a34'],
  lunate: ['M21 12.4Q27 17 25 23.6T15 30.4T6.4 22Q10 27 15.4 24.8T21 12.4Z', '#e4ecf8', '#5878e0'],
  generic: ['M16 14L22 21L16 28L10 21Z', '#a8a090', '#d8d0c0'],
  'Amulet of Yendor': [
    'M16 11L19 16L25 17L21 21.6L22 28L16 25.4L10 28L11 21.6L7 17L13 16Z',
    '#f0c040',
    '#e02c5a',
  ],
};

export function amulet(looks: string): string {
  const [shape, metal, gem] = AMULETS[looks];
  const cord = 'M8 2.6Q7 12 13 17M24 2.6Q25 12 19 17';
  // The cord goes first so that the pendant covers it where they meet. The gem is at (16, 21.6)
  // for any outline, so a new one has to be drawn around that point.
  return (
    line(cord, INK, 2.4) +
    line(cord, '#d8c890', 1.2) +
    path(shape, metal) +
    disc(16, 21.6, 2.7, gem) +
    dot(15.2, 20.7, 0.8, '#ffffff')
  );
}
