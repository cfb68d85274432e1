import { MASTER_SIZE, type Master } from './relief';

export interface OutlineStyle {
  /** Width of the dark line around a thing, in pixels of the tile. */
  outline: number;
  outlineColour: readonly [number, number, number];
  /** Whole pixels only: no half-transparent edge may mix with a keyed background. */
  hardEdge: boolean;
}

/** For every pixel of a tile the master pixels that it covers along one axis, and how much of each. */
function coverage(size: number): { first: number; weights: number[] }[] {
  const step = MASTER_SIZE / size;
  return Array.from({ length: size }, (_, i) => {
    const start = i * step;
    const end = start + step;
    const first = Math.floor(start);
    const last = Math.min(MASTER_SIZE, Math.ceil(end - 1e-9));
    const weights = Array.from(
      { length: last - first },
      (_, at) => Math.min(end, first + at + 1) - Math.max(start, first + at),
    );
    return { first, weights };
  });
}

const COVERAGES = new Map<number, ReturnType<typeof coverage>>();

const clamp = (value: number) => Math.max(0, Math.min(1, value));

/** A box filter that averages the master picture to a square of straight-alpha pixels. */
export function downsample(master: Master, size: number, style: OutlineStyle): Uint8ClampedArray {
  const out = new Uint8ClampedArray(size * size * 4);
  const step = MASTER_SIZE / size;
  const reach = style.outline * step + 0.5;
  const axis = COVERAGES.get(size) ?? coverage(size);
  COVERAGES.set(size, axis);
  const { pixels, distance } = master;
  const [lineRed, lineGreen, lineBlue] = style.outlineColour;
  for (let ty = 0; ty < size; ty++) {
    const rows = axis[ty];
    for (let tx = 0; tx < size; tx++) {
      const columns = axis[tx];
      let red = 0;
      let green = 0;
      let blue = 0;
      let alpha = 0;
      for (let row = 0; row < rows.weights.length; row++) {
        const rowStart = (rows.first + row) * MASTER_SIZE + columns.first;
        for (let column = 0; column < columns.weights.length; column++) {
          const i = rowStart + column;
          const weight = rows.weights[row] * columns.weights[column];
          const cover = pixels[i * 4 + 3] / 255;
          const painted = cover * weight;
          red += pixels[i * 4] * painted;
          green += pixels[i * 4 + 1] * painted;
          blue += pixels[i * 4 + 2] * painted;
          alpha += painted;
          const line = (1 - cover) * clamp(reach - distance[i]) * weight;
          if (line <= 0) continue;
          red += lineRed * line;
          green += lineGreen * line;
          blue += lineBlue * line;
          alpha += line;
        }
      }
      const share = alpha / (step * step);
      if (share < (style.hardEdge ? 0.5 : 0.002)) continue;
      const o = (ty * size + tx) * 4;
      out[o] = red / alpha;
      out[o + 1] = green / alpha;
      out[o + 2] = blue / alpha;
      out[o + 3] = style.hardEdge ? 255 : share * 255;
    }
  }
  return out;
}
