import { createRandom, GRID_SIZE } from '../drawing/relief';
import { tone } from '../drawing/tone';

export function fill(colour: string): string {
  return `<rect width="${GRID_SIZE}" height="${GRID_SIZE}" fill="${colour}"/>`;
}

/** For seamless tiles: draws a shape, which reaches that far from its middle, again beyond every edge that it crosses. */
export function acrossEdges(shape: string, x: number, y: number, reach: number): string {
  const shifts = (at: number) => [
    0,
    ...(at < reach ? [GRID_SIZE] : []),
    ...(at > GRID_SIZE - reach ? [-GRID_SIZE] : []),
  ];
  return shifts(x)
    .flatMap((dx) =>
      shifts(y).map((dy) => (dx || dy ? `<g transform="translate(${dx} ${dy})">${shape}</g>` : shape)),
    )
    .join('');
}

/** One stone: x, y, width and height on the grid, joints included. */
export type Stone = readonly [number, number, number, number];

export interface Masonry {
  stones: readonly Stone[];
  colour: string;
  joint: string;
  /** How far single stones stray from the colour, 0 to 1. */
  variety: number;
  gap: number;
  seed: number;
}

export function masonry({ stones, colour, joint, variety, gap, seed }: Masonry): string {
  const random = createRandom(seed);
  const drawn = stones.map(([x, y, width, height]) => {
    const shade = tone(colour, (random() - 0.7) * 2 * variety);
    const corner = 1 + random() * 0.8;
    const stone = `<rect x="${x + gap / 2}" y="${y + gap / 2}" width="${width - gap}" height="${height - gap}" rx="${corner}" fill="${shade}"/>`;
    return acrossEdges(stone, x + width / 2, y + height / 2, Math.max(width, height) / 2);
  });
  return fill(joint) + drawn.join('');
}

/** Rough stones packed in earth: small ones first, so that they fill the gaps between the large. */
export function rubble(colour: string, joint: string, seed: number): string {
  const random = createRandom(seed);
  const rock = (across: number, y: number, r: number) => {
    const x = across % GRID_SIZE;
    const shade = tone(colour, (random() - 0.5) * 0.3);
    const corners = Array.from({ length: 7 }, (_, corner) => {
      const angle = (corner / 7) * Math.PI * 2 + random() * 0.6;
      const reach = r * (0.84 + random() * 0.32);
      return `${(x + Math.cos(angle) * reach * 1.2).toFixed(2)} ${(y + Math.sin(angle) * reach * 0.9).toFixed(2)}`;
    });
    const stone = `<path d="M${corners.join('L')}Z" fill="${shade}" stroke="${joint}" stroke-width="0.8" stroke-linejoin="round"/>`;
    return acrossEdges(stone, x, y, r * 1.6);
  };
  const scatter = (columns: number, size: number) =>
    Array.from({ length: columns * columns }, (_, i) => {
      const cell = GRID_SIZE / columns;
      const row = Math.floor(i / columns);
      return rock(
        ((i % columns) + (row % 2) * 0.5 + random() * 0.5) * cell,
        (row + random() * 0.5) * cell,
        size * (0.8 + random() * 0.4),
      );
    }).join('');
  return fill(tone(colour, -0.45)) + scatter(6, 3.2) + scatter(4, 4.3);
}

/** Flat spots of every size, strewn about. */
export function pebbles(colour: string, seed: number, count: number, size: number): string {
  const random = createRandom(seed);
  return Array.from({ length: count }, () => {
    const shade = tone(colour, (random() - 0.4) * 0.3);
    const x = random() * GRID_SIZE;
    const y = random() * GRID_SIZE;
    const pebble = `<ellipse cx="${x}" cy="${y}" rx="${size * (0.5 + random())}" ry="${size * (0.4 + random() * 0.6)}" fill="${shade}"/>`;
    return acrossEdges(pebble, x, y, size * 1.5);
  }).join('');
}
