import { createRandom, GRID_SIZE } from '../drawing/relief';
import { line, plain } from '../drawing/strokes';
import { tone } from '../drawing/tone';
import { acrossEdges, fill } from './stone';

type Point = readonly [x: number, y: number];

/** The plates of a cooling crust are the cells of a Voronoi diagram about these points. */
const PLATES: readonly Point[] = [
  [5, 4],
  [16, 7],
  [27, 3],
  [24, 14],
  [8, 14],
  [15, 20],
  [29, 23],
  [4, 24],
  [20, 29],
];

/** Clips an outline to the half-plane that is nearer to the one middle than to the other. */
function clip(outline: readonly Point[], [x, y]: Point, [otherX, otherY]: Point): Point[] {
  const beyond = ([px, py]: Point) =>
    (px - (x + otherX) / 2) * (otherX - x) + (py - (y + otherY) / 2) * (otherY - y);
  return outline.flatMap((corner, i) => {
    const next = outline[(i + 1) % outline.length];
    const [from, to] = [beyond(corner), beyond(next)];
    const kept = from <= 0 ? [corner] : [];
    if (from <= 0 === to <= 0) return kept;
    const share = from / (from - to);
    const crossing: Point = [
      corner[0] + (next[0] - corner[0]) * share,
      corner[1] + (next[1] - corner[1]) * share,
    ];
    return [...kept, crossing];
  });
}

/** A dark crust that has torn; the cracks between its plates glow. */
export function lava(colour: string, seed: number): string {
  const random = createRandom(seed);
  const shifts = [-GRID_SIZE, 0, GRID_SIZE];
  const middles = PLATES.flatMap(([x, y]) =>
    shifts.flatMap((dx) => shifts.map((dy): Point => [x + dx, y + dy])),
  );
  const plates = PLATES.map((middle) => {
    const [x, y] = middle;
    const square: Point[] = [
      [x - GRID_SIZE, y - GRID_SIZE],
      [x + GRID_SIZE, y - GRID_SIZE],
      [x + GRID_SIZE, y + GRID_SIZE],
      [x - GRID_SIZE, y + GRID_SIZE],
    ];
    const others = middles.filter((other) => other[0] !== x || other[1] !== y);
    const outline = others.reduce<readonly Point[]>((left, other) => clip(left, middle, other), square);
    const edge = `M${outline.map(([px, py]) => `${px.toFixed(2)} ${py.toFixed(2)}`).join('L')}Z`;
    const crust = tone(colour, -0.3 - random() * 0.25);
    return acrossEdges(plain(edge, crust) + line(edge, colour, 3.6) + line(edge, '#ffc040', 1.2), x, y, 12);
  });
  return fill(colour) + plates.join('');
}
