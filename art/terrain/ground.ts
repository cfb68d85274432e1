import { GRID_SIZE, randomSource } from '../drawing/relief';
import { bar, dot, line, turned } from '../drawing/strokes';
import { tone } from '../drawing/tone';
import { acrossEdges, fill, masonry, pebbles, type Stone } from './stone';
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
  const random = randomSource(seed);
  const crests = [3, 8, 13, 19, 24, 29].map((y) => {
    const x = random() * GRID_SIZE;
    const double = random() > 0.4;
    const wave = (from: number) => `M${from} ${y}Q${from + 4} ${y - 2.4} ${from + 8} ${y}T${from + 16} ${y}`;
    const crest = line(wave(x - 16) + (double ? wave(x) : ''), tone(colour, 0.16 + random() * 0.22), 1.2);
    return acrossEdges(crest, x, y, 17);
  });
  return fill(colour) + pebbles(tone(colour, -0.18), seed, 7, 4) + crests.join('');
}

/** Floes of cooled stone on something hot. */
function crust(seed: number): string {
  const random = randomSource(seed);
  const floes = Array.from({ length: 7 }, (_, i) => {
    const x = (i % 3) * 11 + random() * 6;
    const y = Math.floor(i / 3) * 11 + random() * 6;
    const r = 2.4 + random() * 2.4;
    const corners = Array.from(
      { length: 6 },
      (_, corner) =>
        `${(x + Math.cos(corner + random() * 0.4) * r * 1.3).toFixed(2)} ${(y + Math.sin(corner + random() * 0.4) * r).toFixed(2)}`,
    );
    const floe = `<path d="M${corners.join('L')}Z" fill="#58201a" stroke="#a03014" stroke-width="0.9" stroke-linejoin="round"/>`;
    return acrossEdges(floe, x, y, r * 1.5);
  });
  return floes.join('');
}

export function lava(colour: string, seed: number): string {
  return (
    fill(colour) +
    line('M0 9Q8 3 16 9T32 9M0 25Q8 30 16 25T32 25M8 6Q4 16 10 28M23 11Q28 18 22 26', '#ffb838', 2.4) +
    line('M0 9Q8 3 16 9T32 9', '#fff0a0', 0.9) +
    crust(seed)
  );
}

export const planks = (colour: string, across: boolean) => {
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

/** A door seen from the front, in its stone frame: doors stand upright in their wall. */
export function closedDoor(theme: TerrainTheme, ring: 'left' | 'right'): string {
  const stone = tone(theme.wall, 0.02);
  const iron = '#4a4a54';
  const boards = [6, 11, 16, 21]
    .map(
      (x, i) =>
        `<rect x="${x + 0.3}" y="5" width="4.4" height="27" fill="${tone(theme.wood, i % 2 ? -0.08 : 0.08)}"/>`,
    )
    .join('');
  const band = (y: number) =>
    bar(6, y, 20, 3, iron) + [8.4, 13.4, 18.6, 23.6].map((x) => dot(x, y + 1.5, 0.8, '#9a9ca8')).join('');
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
    dot(knob, 17.4, 1.7, '#f0c858')
  );
}
