/*
 * Draws a scroll by the place of its label in the object table of 3.6.7: the place decides both
 * the form in which the scroll is kept and its ink. The parts that forms have in common, such as
 * sheet and roll, are built once while the module loads. The blank scroll and labels that aren't
 * in that table are handled apart.
 */
import { OBJECTS } from '../../games/tables/objects';
import { box, disc, dot, limb, line, path, plain, turned } from '../drawing/strokes';
import { tone } from '../drawing/tone';

const PAPER = '#f0e4c0';
const SHADE = tone(PAPER, -0.1);
/**
 * Seven inks for six forms make room for 42 labels, at places 0 to 41.
 */
const INKS = ['#d8342c', '#2c58d8', '#2c9a48', '#8a34c0', '#e8902c', '#1c1828', '#e060a8'];

/**
 * Has to follow the sheet, so that the rolled ends and their knobs lie over its upper and lower
 * edge.
 */
const rods = (colour: string) =>
  path('M5.4 3.8H26.6V8H5.4ZM5.4 24H26.6V28.2H5.4Z', SHADE) +
  box(2.6, 4, 3.2, 3.8, colour, 0.8) +
  box(26.2, 4, 3.2, 3.8, colour, 0.8) +
  box(2.6, 24.2, 3.2, 3.8, colour, 0.8) +
  box(26.2, 24.2, 3.2, 3.8, colour, 0.8);
const sheet = path('M8 6H24V26H8Z', PAPER);
const roll =
  path('M10 3.6H22Q24 5 23 8V24Q24 27 22 28.4H10Q8 27 9 24V8Q8 5 10 3.6Z', PAPER) +
  line('M11.6 6.4V25.6', SHADE, 1.2);

/** The ways in which a scroll may be kept; each in all colours. */
const FORMS: readonly ((colour: string) => string)[] = [
  // Open, with a large rune.
  (colour) =>
    sheet +
    rods(colour) +
    plain('M8.4 9H23.6V11H8.4ZM8.4 21H23.6V23H8.4Z', colour) +
    line('M12.6 13.4H19.4L12.6 18.6H19.4', colour, 1.9),
  // Rolled up, with a ribbon and its bow.
  (colour) =>
    turned(
      roll + box(8.4, 13.4, 15.2, 4.6, colour, 0.3) + disc(12, 13, 2.4, colour) + disc(20, 13, 2.4, colour),
      45,
    ),
  // Open, with a seal.
  (colour) =>
    sheet +
    rods('#8a6a48') +
    line('M11.6 11.4H20.4M11.6 14H20.4', '#7a5a44', 1) +
    path('M13 19L10.6 26.6L14 25.4L16 28L18 25.4L21.4 26.6L19 19Z', tone(colour, -0.3)) +
    disc(16, 18.4, 4.8, colour) +
    dot(14.8, 17.2, 1.4, tone(colour, 0.5)),
  // A narrow strip that hangs down.
  (colour) =>
    path('M11 6H21V24Q21 29.4 16 27Q11 29.4 11 24Z', PAPER) +
    box(7, 2.8, 18, 4.6, colour, 1.6) +
    plain('M16 10L19 14L16 18L13 14Z', colour) +
    line('M13 21H19M13 23.6H17', '#7a5a44', 1),
  // Two rolls on coloured rods that lie side by side.
  (colour) =>
    path('M6 6.4Q16 9.4 26 6.4V25.6Q16 22.6 6 25.6Z', PAPER) +
    limb('M6.4 3.6V28.4M25.6 3.6V28.4', colour, 3) +
    disc(16, 15.6, 3.6, colour) +
    disc(16, 15.6, 1.4, PAPER),
  // Folded like a letter.
  (colour) =>
    path('M3.4 8.6H28.6V25H3.4Z', PAPER) +
    path('M3.4 8.6L16 18.4L28.6 8.6Z', SHADE) +
    line('M4.6 24L12 16.6M27.4 24L20 16.6', tone(PAPER, -0.35), 0.8) +
    plain('M3.8 21.4H28.2V24.6H3.8Z', colour) +
    disc(16, 17.6, 3.2, colour),
];

/**
 * The order of the table matters: a scroll put in before others moves them on to another form or
 * ink.
 */
const LABELS = OBJECTS['3.6.7']
  .filter((object) => object.class === 'SCROLL')
  .map(({ appearance }) => appearance);

export function scroll(looks: string): string {
  const label = LABELS.indexOf(looks);
  if (looks === 'unlabeled scroll') return sheet + rods('#8a6a48');
  // Neighbours in the table differ in form, and the ink changes after every six. Place 8 gives 8 %
  // 6 = 2, the one with a seal, and floor(8 / 6) = 1, the blue. An unknown label has place -1 and
  // becomes the first form in grey.
  return FORMS[label < 0 ? 0 : label % FORMS.length](
    label < 0 ? '#8a8490' : INKS[Math.floor(label / FORMS.length)],
  );
}
