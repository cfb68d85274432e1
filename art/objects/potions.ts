/*
 * Draws a potion as SVG markup from one row of a table: the colour of the liquid, the shape of the
 * bottle and, for some, what is in it. The bottle's function gets the colour and a lighter tone of
 * it for the surface. The contents, or a plain glint where a row names none, are painted on top. A
 * new bottle or content needs an entry in its record under the very word used in the row.
 */
import { box, disc, dot, limb, line, path, plain } from '../drawing/strokes';
import { tone } from '../drawing/tone';
import { describedByWord } from './by-word';

const GLASS = '#dce8ee';
const CORK = '#a8744a';

/** Looks: colour, bottle and what swims in it. */
const describe = describedByWord(`
ruby: #d81e3a drop
pink: #f890c0 round
orange: #f08a24 cone
yellow: #f4dc34 jar
emerald: #1eb86a drop
dark green: #1e6a34 jar
cyan: #34d0dc cone
sky blue: #78c0f8 round
brilliant blue: #2454f0 drop
magenta: #e034c8 cone
purple-red: #a01858 jar
puce: #b86a78 tall
milky: #f8f4e8 drop
swirly: #b888f0 round swirl
bubbly: #a8e4f4 cone bubbles
smoky: #88848e drop smoke
cloudy: #b8c0d0 jar smoke
effervescent: #98eca8 tall bubbles
black: #302a3c round
golden: #f0b41c tall
brown: #8e5a2c cone
fizzy: #e8b878 jar bubbles
dark: #4c2c60 tall
white: #fafafa flask
murky: #7a7a44 flask dregs
clear: #c4e4f4 round
luminescent: #b8ff58 drop sparks
muddy: #6c5030 jar dregs
icy: #a8e0ff flask ice
blood-red: #b0101c flask
sparkling: #f0e0a0 tall sparks
generic: #a8a4a8 round
`);

/**
 * The surface is handed in ready-made, so that the bottles agree on how much lighter it is than
 * the liquid.
 */
type Bottle = (colour: string, surface: string) => string;

/**
 * Tilted around its own centre at (12.4, 20), a spot that lies on the liquid in all six bottles.
 */
const shine = `<ellipse cx="12.4" cy="20" rx="1.2" ry="2.6" fill="#ffffff" transform="rotate(20 12.4 20)"/>`;

/**
 * Pieces run from back to front: glass, liquid, surface and last the cork, which hides the upper
 * end of the neck.
 */
const BOTTLES: Record<string, Bottle> = {
  // The liquid fills the whole belly here and has no glass around it, unlike in the cone or the
  // jar.
  round: (colour, surface) =>
    box(13.2, 5.6, 5.6, 9, GLASS, 0.8) +
    disc(16, 20.6, 8.6, colour) +
    `<ellipse cx="16" cy="16.4" rx="6" ry="1.5" fill="${surface}"/>` +
    box(13.4, 3, 5.2, 3.6, CORK, 0.8),
  cone: (colour, surface) =>
    path('M13.4 6H18.6V13L25.4 27Q25.6 29.4 23 29.4H9Q6.4 29.4 6.6 27L13.4 13Z', GLASS) +
    plain('M11.6 18H20.4L24.6 27Q24.6 28.6 23 28.6H9Q7.4 28.6 7.4 27Z', colour) +
    plain('M11.6 17.6H20.4L21 19H11Z', surface) +
    box(13.2, 3.2, 5.6, 3.4, CORK, 0.8),
  jar: (colour, surface) =>
    box(13.6, 4.8, 4.8, 8, GLASS, 0.8) +
    path('M9 12.6Q16 9.6 23 12.6V27Q23 29.4 20.6 29.4H11.4Q9 29.4 9 27Z', GLASS) +
    plain('M10 16H22V26.8Q22 28.4 20.4 28.4H11.6Q10 28.4 10 26.8Z', colour) +
    plain('M10 15.4H22V17H10Z', surface) +
    box(13.2, 2.6, 5.6, 3.4, CORK, 0.8),
  drop: (colour, surface) =>
    box(14, 4.6, 4, 9, GLASS, 0.8) +
    path('M16 11.6Q26.4 17 24 24Q21.6 29.6 16 29.6T8 24Q5.6 17 16 11.6Z', colour) +
    plain('M11.4 17Q16 18.8 20.6 17L19 14.6H13Z', surface) +
    box(13.4, 2.6, 5.2, 3.2, CORK, 0.8),
  tall: (colour, surface) =>
    path(
      'M14 6H18V10Q21.4 12 21.4 16V27.4Q21.4 29.4 19.4 29.4H12.6Q10.6 29.4 10.6 27.4V16Q10.6 12 14 10Z',
      GLASS,
    ) +
    plain('M11.6 14.6H20.4V27Q20.4 28.4 19 28.4H13Q11.6 28.4 11.6 27Z', colour) +
    plain('M11.6 14H20.4V15.6H11.6Z', surface) +
    path('M13 1.8H19L18.4 6.4H13.6Z', CORK),
  // The glass reaches from x = 6 to 26 and the liquid from 7 to 25, so a rim of 1 stays visible on
  // both sides. The surface runs from y = 17.2 to 18.8 and so covers the liquid's upper edge at
  // 18.
  flask: (colour, surface) =>
    limb('M8.4 13Q3.4 14 5.4 20', GLASS, 1.3) +
    path('M13 5H19V11L26 14.6V27.4Q26 29.4 24 29.4H8Q6 29.4 6 27.4V14.6L13 11Z', GLASS) +
    plain('M7 18H25V27.2Q25 28.4 23.8 28.4H8.2Q7 28.4 7 27.2Z', colour) +
    plain('M7 17.2H25V18.8H7Z', surface) +
    box(12.6, 2.4, 6.8, 3.4, CORK, 0.8),
};

/**
 * These stand at fixed coordinates and know nothing of the bottle, so look at the result when a
 * row pairs a content with another shape.
 */
const CONTENTS: Record<string, (colour: string) => string> = {
  swirl: (colour) =>
    line('M11.6 23Q11 17.6 16 17.8T20.4 22Q19.6 25.6 16.4 24.8T15.6 21.4', tone(colour, -0.4), 1.5),
  // Bubbles, ice and sparks are white on any liquid and so ignore the colour that they are called
  // with.
  bubbles: () =>
    dot(13.4, 25.6, 1.4, '#ffffff') +
    dot(18.4, 23, 1.6, '#ffffff') +
    dot(15.4, 20.4, 1, '#ffffff') +
    dot(18.6, 18.6, 0.8, '#ffffff'),
  smoke: (colour) =>
    dot(13, 22.6, 2.6, tone(colour, 0.5)) +
    dot(18.8, 21.4, 2.9, tone(colour, 0.35)) +
    dot(16.6, 25.6, 2.4, tone(colour, 0.6)),
  dregs: (colour) =>
    plain('M8 28.2Q9 23.6 13 25T19 23.8T24 28.2Z', tone(colour, -0.5)) +
    dot(13, 21.4, 0.9, tone(colour, -0.45)) +
    dot(18.8, 20.6, 1, tone(colour, -0.45)),
  ice: () => path('M9 20.4L13 18.8L14.6 22.8L10.6 24.4ZM17 22L21.4 20.4L23 24.6L18.6 26Z', '#ffffff'),
  sparks: () =>
    plain(
      'M13.4 21l0.8 2.2 2.2 0.8-2.2 0.8-0.8 2.2-0.8-2.2-2.2-0.8 2.2-0.8zM18.6 16.4l0.6 1.8 1.8 0.6-1.8 0.6-0.6 1.8-0.6-1.8-1.8-0.6 1.8-0.6z',
      '#ffffff',
    ),
};

/**
 * "ruby" gives #d81e3a and a drop; with no third word it gets the glint. "swirly" gives #b888f0, a
 * round bottle and a swirl, and the swirl takes the place of the glint.
 */
export function potion(looks: string): string {
  const [colour, bottle, contents] = describe(looks);
  return BOTTLES[bottle](colour, tone(colour, 0.45)) + (contents ? CONTENTS[contents](colour) : shine);
}
