/*
 * Draws beams, explosions, the inside of a gullet and numbered warnings as SVG text. Beams and
 * warnings fill one tile, while explosions and the gullet are drawn once on a square of 96 units
 * and shown through windows of one tile each. Kinds are picked by number, so the order of the
 * colour tables is part of their meaning. Neighbouring tiles are made by separate calls and must
 * still join, which is why a drawing has to come out the same each time.
 */
import { createRandom, GRID_SIZE, INK } from '../drawing/relief';
import { line, path } from '../drawing/strokes';
import { tone } from '../drawing/tone';
import type { Picture } from './picture';

/**
 * The index is the warning level, in step with the digits in warningPicture.
 */
const WARNING_COLOURS = ['#d8d8e0', '#78d858', '#f0d840', '#f09030', '#e84030', '#c040e0'];
export const BEAM_COLOURS: ReadonlyArray<readonly [edge: string, core: string]> = [
  ['#4a6cf0', '#d8e4ff'],
  ['#e8501c', '#ffe060'],
  ['#58b8f0', '#ffffff'],
  ['#8a58c8', '#e8d0ff'],
  ['#3c3448', '#a08cb8'],
  ['#e8d838', '#ffffff'],
  ['#58a838', '#d8f090'],
  ['#a8c820', '#f4ffa0'],
];
export const BLAST_COLOURS: ReadonlyArray<readonly [outer: string, middle: string, core: string]> = [
  ['#3a3046', '#6a5c7c', '#b0a0c4'],
  ['#3c7a2c', '#78c83c', '#e0f890'],
  ['#5c4024', '#946838', '#d8b078'],
  ['#2c5cb8', '#58a8f0', '#e0f8ff'],
  ['#7a2cb8', '#d060f0', '#ffe0ff'],
  ['#c8381c', '#ff9430', '#fff0a0'],
  ['#58a8d0', '#b0e8f8', '#ffffff'],
];

/** One picture of three by three tiles, seen through one of its nine windows. */
export const windowOf = (drawing: string, column: number, row: number) =>
  `<g transform="translate(${-column * GRID_SIZE} ${-row * GRID_SIZE})">${drawing}</g>`;

/**
 * The gradient is fixed to the middle of the 96-unit square, not to the shape it fills, so uneven
 * tongues do not shift the glow.
 */
const glowOf = (id: string, [outer, middle, core]: readonly [string, string, string]) =>
  `<radialGradient id="${id}" gradientUnits="userSpaceOnUse" cx="48" cy="48" r="46"><stop offset="0" stop-color="#ffffff"/><stop offset="0.22" stop-color="${core}"/><stop offset="0.5" stop-color="${middle}"/><stop offset="0.8" stop-color="${outer}"/><stop offset="1" stop-color="${outer}" stop-opacity="0.55"/></radialGradient>`;

/** Tongues of flame round a white middle, with a haze about them and sparks flying off. */
function blast(colours: readonly [string, string, string]): string {
  const [outer, middle, core] = colours;
  // The seed comes from the outer colour, so one kind gives the same flames at every call.
  // blastPicture draws the whole blast anew for each of its nine tiles, and with another seed per
  // call their edges would not meet.
  const random = createRandom(Number.parseInt(outer.slice(1), 16));
  const at = (angle: number, reach: number) =>
    `${(48 + Math.cos(angle) * reach).toFixed(1)} ${(48 + Math.sin(angle) * reach).toFixed(1)}`;
  // Each tongue is two curves, out to a tip and back to the circle of radius dip. Tips reach 72 to
  // 100 percent of reach: with 46 that is 33 to 46, so dip must stay below 33 or the flame turns
  // inwards. The last tongue ends where the first began.
  const tongues = (count: number, reach: number, dip: number) => {
    const step = (Math.PI * 2) / count;
    const edge = Array.from({ length: count }, (_, i) => {
      const tip = reach * (0.72 + random() * 0.28);
      const lean = (random() - 0.5) * step * 0.6;
      return `Q${at((i + 0.3) * step, dip * 1.05)} ${at((i + 0.5) * step + lean, tip)}Q${at((i + 0.75) * step, dip * 1.1)} ${at((i + 1) * step, dip)}`;
    });
    return `M${at(0, dip)}${edge.join('')}Z`;
  };
  const sparks = Array.from({ length: 16 }, () => {
    const angle = random() * Math.PI * 2;
    // At most 46 out and 1.8 in radius, a spark stays inside the square, whose edge is 48 from the
    // middle.
    const reach = 34 + random() * 12;
    const [x, y] = at(angle, reach).split(' ');
    return `<circle cx="${x}" cy="${y}" r="${0.7 + random() * 1.1}" fill="${core}"/>`;
  }).join('');
  // Painted from back to front. The order also settles which random numbers each ring of tongues
  // gets.
  return (
    glowOf('blast', colours) +
    `<radialGradient id="haze"><stop offset="0.6" stop-color="${outer}" stop-opacity="0.5"/><stop offset="1" stop-color="${outer}" stop-opacity="0"/></radialGradient><circle cx="48" cy="48" r="47" fill="url(#haze)"/>` +
    `<path d="${tongues(15, 46, 30)}" fill="${tone(outer, -0.45)}"/>` +
    `<path d="${tongues(15, 43, 29)}" fill="url(#blast)"/>` +
    `<path d="${tongues(11, 32, 19)}" fill="${middle}" opacity="0.7"/>` +
    `<path d="${tongues(9, 23, 12)}" fill="${core}"/><circle cx="48" cy="48" r="9" fill="#ffffff"/>${sparks}`
  );
}

export function gullet(): string {
  // Folds are 70 long because the corners lie about 68 from the middle. The dark disc drawn last
  // hides where they meet.
  const folds = Array.from(
    { length: 16 },
    (_, i) =>
      `<path d="M48 48L${48 + Math.cos((i / 8) * Math.PI) * 70} ${48 + Math.sin((i / 8) * Math.PI) * 70}" stroke="#7a2434" stroke-width="2.4"/>`,
  ).join('');
  return `<rect width="96" height="96" fill="#a83c4c"/>${folds}<circle cx="48" cy="48" r="37" fill="none" stroke="#c85c68" stroke-width="4"/><circle cx="48" cy="48" r="30" fill="none" stroke="#5c1424" stroke-width="5"/><circle cx="48" cy="48" r="27" fill="#3c0c18"/>`;
}

/**
 * Both ends lie 4 units outside the tile, so that a beam runs on into the next one without a gap.
 */
const BEAM_PATHS = ['M16 -4V36', 'M-4 16H36', 'M-4 -4L36 36', 'M36 -4L-4 36'];
export const beam = (d: string, [edge, core]: readonly [string, string]) =>
  `<g opacity="0.35">${line(d, edge, 15)}</g>` +
  line(d, tone(edge, -0.3), 9.6) +
  line(d, edge, 7.6) +
  line(d, core, 3.6);

/** Beams: eight kinds, each in the four directions. */
export function beamPicture({ ground }: Picture, offset: number): Picture {
  // Offsets run from 0 to 31. Offset 13 gives direction 1, across, and the colours at index 3.
  return {
    ground,
    finish: 'glow',
    thing: beam(BEAM_PATHS[offset % 4], BEAM_COLOURS[Math.floor(offset / 4)]),
  };
}

/** Explosions: seven kinds, each of nine tiles, row by row. */
export function blastPicture({ ground }: Picture, offset: number): Picture {
  // Offsets run from 0 to 62. Offset 23 is kind 2 at place 5, which is column 2 of row 1.
  const place = offset % 9;
  return {
    ground,
    finish: 'glow',
    thing: windowOf(blast(BLAST_COLOURS[Math.floor(offset / 9)]), place % 3, Math.floor(place / 3)),
  };
}

/** It stands there in place of somebody. */
export function warningPicture(level: number): Picture {
  const colour = WARNING_COLOURS[level];
  // Through the middle of the pixels that the smallest tiles have.
  const digits = [
    'M15 11H17L19 13V19L17 21H15L13 19V13Z',
    'M15 13L17 11V21M15 21H19',
    'M13 11H17L19 13V15L13 21H19',
    'M13 11H17L19 13L17 15H15M17 15L19 17V19L17 21H13',
    'M13 11V17H19M17 13V21',
    'M19 11H13V15H17L19 17V19L17 21H13',
  ];
  return {
    isFigure: true,
    thing:
      path('M16 2.4L29.6 16L16 29.6L2.4 16Z', tone(colour, -0.25)) +
      path('M16 5.6L26.4 16L16 26.4L5.6 16Z', colour) +
      line(digits[level], INK, 2.1),
  };
}
