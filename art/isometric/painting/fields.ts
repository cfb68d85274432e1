import { createRandom } from '../../drawing/relief';

/** The size of a surface in pixels. Every surface goes on at its right edge as at its left one. */
export interface Extent {
  width: number;
  height: number;
  /** It goes on at its lower edge as at its upper one: a floor, not a wall. */
  repeatsDown: boolean;
}

/** One value for every pixel. */
export type Field = Float32Array;

const smooth = (t: number) => t * t * (3 - 2 * t);

/** 0 below `from`, 1 above `to`, and a soft step between. */
export function smoothstep(from: number, to: number, value: number): number {
  return smooth(Math.max(0, Math.min(1, (value - from) / (to - from))));
}

export const wrap = (at: number, length: number) => ((at % length) + length) % length;

/** Value noise from -1 to 1 whose largest spots are `grain` pixels wide. It repeats at all edges. */
export function noise({ width, height }: Extent, grain: number, seed: number, octaves = 3): Field {
  const field = new Float32Array(width * height);
  const random = createRandom(seed);
  const total = 2 - 2 ** (1 - octaves);
  for (let octave = 0; octave < octaves; octave++) {
    const columns = Math.max(1, Math.round((width / grain) * 2 ** octave));
    const rows = Math.max(1, Math.round((height / grain) * 2 ** octave));
    const strength = 1 / (2 ** octave * total);
    const knots = Float32Array.from({ length: columns * rows }, () => (random() * 2 - 1) * strength);
    for (let y = 0; y < height; y++) {
      const v = (y / height) * rows;
      const row = Math.floor(v);
      const above = row * columns;
      const below = ((row + 1) % rows) * columns;
      const down = smooth(v - row);
      for (let x = 0; x < width; x++) {
        const u = (x / width) * columns;
        const column = Math.floor(u);
        const next = (column + 1) % columns;
        const across = smooth(u - column);
        const top = knots[above + column] + (knots[above + next] - knots[above + column]) * across;
        const bottom = knots[below + column] + (knots[below + next] - knots[below + column]) * across;
        field[y * width + x] += top + (bottom - top) * down;
      }
    }
  }
  return field;
}

/** The pixel that stands for each place along an axis, from `reach` before its start to `reach` behind its end. */
export function placesAlong(length: number, reach: number, repeats: boolean): Int32Array {
  return Int32Array.from({ length: length + 2 * reach }, (_, i) =>
    repeats ? wrap(i - reach, length) : Math.max(0, Math.min(length - 1, i - reach)),
  );
}

function blurLines(
  source: Field,
  to: Field,
  places: Int32Array,
  reach: number,
  along: number,
  across: number,
) {
  const length = places.length - 2 * reach;
  const share = 1 / (2 * reach + 1);
  for (let start = 0; start < source.length / length; start++) {
    const base = start * across;
    let sum = 0;
    for (let i = 0; i <= 2 * reach; i++) sum += source[base + places[i] * along];
    for (let i = 0; i < length; i++) {
      to[base + i * along] = sum * share;
      if (i + 1 < length) {
        sum += source[base + places[i + 2 * reach + 1] * along] - source[base + places[i] * along];
      }
    }
  }
}

/** A box blur, twice: nearly a Gaussian one. */
export function blur(field: Field, { width, height, repeatsDown }: Extent, reach: number): Field {
  const across = placesAlong(width, reach, true);
  const down = placesAlong(height, reach, repeatsDown);
  const blurred = field.slice();
  const spare = new Float32Array(field.length);
  for (let pass = 0; pass < 2; pass++) {
    blurLines(blurred, spare, across, reach, 1, width);
    blurLines(spare, blurred, down, reach, width, 1);
  }
  return blurred;
}
