/*
 * Draws the surfaces that fill a tile, such as water and planks, and the doors, closed or open.
 * Each function returns SVG for a tile of 32 units, painted from back to front, with its colours
 * taken from the caller. The closed door covers its whole tile, while an open one is just a leaf
 * and its shadow and needs a ground beneath it. Surfaces have to match at the edges, since the
 * same tile is laid side by side many times.
 */
import { createRandom, GRID_SIZE } from '../drawing/relief';
import { bar, dot, line, path, plain, turned } from '../drawing/strokes';
import { tone } from '../drawing/tone';
import { acrossEdges, fill, masonry, type Stone } from './stone';
import type { TerrainTheme } from './theme';

export const FLAGSTONES: readonly Stone[] = [
  [0, 0, 17, 14],
  [17, 0, 15, 10],
  [17, 10, 8, 12],
  [25, 10, 12, 11],
  [5, 14, 12, 18],
  [-7, 21, 12, 11],
  [5, 32, 0, 0],
  [17, 22, 8, 10],
];

export function waves(colour: string, seed: number): string {
  const random = createRandom(seed);
  const crests = [3, 8, 13, 19, 24, 29].map((y) => {
    // The crest is centred here. A double one reaches 16 units to either side, and the 17 given to
    // acrossEdges adds room for half the stroke.
    const x = random() * GRID_SIZE;
    const double = random() > 0.4;
    // A hump for 8 units and then its mirror image as a trough, so two waves set end to end join
    // smoothly.
    const wave = (from: number) => `M${from} ${y}Q${from + 4} ${y - 2.4} ${from + 8} ${y}T${from + 16} ${y}`;
    const crest = line(wave(x - 16) + (double ? wave(x) : ''), tone(colour, 0.16 + random() * 0.22), 1.2);
    return acrossEdges(crest, x, y, 17);
  });
  return fill(colour) + crests.join('');
}

export const planks = (colour: string, across: boolean) => {
  // Boards are 7.2 high in rows of 8, and the gap of 0.8 shows the dark fill beneath. The nails
  // sit at 4, 12, 20 and 28, the middle of each row.
  const boards = [0, 1, 2, 3].map(
    (board) =>
      `<rect x="0" y="${board * 8 + 0.4}" width="32" height="7.2" fill="${tone(colour, board % 2 ? -0.08 : 0.04)}"/>` +
      line(`M${3 + board * 5} ${board * 8 + 3}H${14 + board * 4}`, tone(colour, -0.25), 0.6),
  );
  const deck =
    fill(tone(colour, -0.65)) +
    boards.join('') +
    [2, 30].flatMap((x) => [4, 12, 20, 28].map((y) => dot(x, y, 0.8, '#2c241f'))).join('');
  return across ? turned(deck, 90) : deck;
};

const DOOR_IRON = '#4a4a54';
const RING = '#f0c858';

/** A door seen from the front, in its stone frame: doors stand upright in their wall. */
export function closedDoor(theme: TerrainTheme, ring: 'left' | 'right'): string {
  // The frame leaves an opening from 6 to 26 and from 5 down to the lower edge. Dark wood fills it
  // first and shows as joints between the boards.
  const stone = tone(theme.wall, 0.16);
  const boards = [6, 11, 16, 21]
    .map(
      (x, i) =>
        `<rect x="${x + 0.3}" y="5" width="4.4" height="27" fill="${tone(theme.wood, i % 2 ? -0.08 : 0.08)}"/>`,
    )
    .join('');
  const band = (y: number) =>
    bar(6, y, 20, 3, DOOR_IRON) +
    [8.4, 13.4, 18.6, 23.6].map((x) => dot(x, y + 1.5, 0.8, '#9a9ca8')).join('');
  // The two places mirror each other about the middle at 16, and the height of 17.4 keeps the ring
  // clear of both iron bands.
  const knob = ring === 'right' ? 22.6 : 9.4;
  return (
    masonry({
      stones: [
        [0, 0, 6, 11],
        [0, 11, 6, 10],
        [0, 21, 6, 11],
        [26, 0, 6, 11],
        [26, 11, 6, 10],
        [26, 21, 6, 11],
        [6, 0, 20, 5],
      ],
      colour: stone,
      joint: theme.wallJoint,
      variety: 0.08,
      gap: 1,
      seed: 8,
    }) +
    bar(6, 5, 20, 27, tone(theme.wood, -0.65)) +
    boards +
    band(8.4) +
    band(24) +
    dot(knob, 17.4, 2.5, '#241a14') +
    dot(knob, 17.4, 1.7, RING)
  );
}

/** A leaf that has swung out of a wall running up and down the map. It hangs in the upper jamb, half open. */
export function openDoorAcross(wood: string): string {
  // The shadow goes first, so that the leaf covers the part of it beneath the door.
  return (
    `<g opacity="0.4">${plain('M19 14L25 17V29L19 25Z', '#0c0810')}</g>` +
    path('M6.6 1.4L19.4 7V27L6.6 18.4Z', wood) +
    line('M10.6 3.6V20.6M15 5.6V23.4', tone(wood, -0.45), 0.9) +
    line('M7.6 6L18.6 11M7.6 14.4L18.6 21.6', DOOR_IRON, 2.1) +
    dot(17.2, 15.8, 1.5, RING)
  );
}

/** A leaf that has swung out of a wall running across the map: one sees it aslant. */
export function openDoorAlong(wood: string): string {
  return (
    `<g opacity="0.4">${plain('M11 8L17 12V31L11 30Z', '#0c0810')}</g>` +
    path('M3.4 1.6L12.4 6.4V31L3.4 23Z', wood) +
    line('M6.4 3.6V25.4M9.4 5V28', tone(wood, -0.45), 0.9) +
    line('M4.4 6.4L11.6 10.8M4.4 18.8L11.6 24.8', DOOR_IRON, 2.1) +
    dot(10.6, 18, 1.5, RING)
  );
}

/** Where a door that swings has scratched the floor. */
export const DOOR_SWING =
  '<path d="M28 7A24 24 0 0 1 6 29" fill="none" stroke="#fff4d8" stroke-width="1.2" opacity="0.2"/>';
