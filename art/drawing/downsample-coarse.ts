import type { OutlineStyle } from './downsample';
import { MASTER_SIZE, type Master } from './relief';

/** Darker pixels of a master belong to its lines. */
const LINE_LIGHT = 52;
/** A pixel is painted when the thing covers so much of it. */
const PAINTED_SHARE = 0.38;
/** Paint wins over lines also where there is a little less of it. */
const PAINT_ADVANTAGE = 1.25;

/**
 * Pixel art, for a size that has no room for shades between two colours: each pixel shows either paint or a line, and
 * one line runs around the whole.
 */
export function downsampleCoarse(master: Master, size: number, style: OutlineStyle): Uint8ClampedArray {
  const out = new Uint8ClampedArray(size * size * 4);
  const step = MASTER_SIZE / size;
  for (let pixel = 0; pixel < size * size; pixel++) {
    const { colour, edge } = sample(master, (pixel % size) * step, Math.floor(pixel / size) * step, step);
    if (colour) out.set([...colour, 255], pixel * 4);
    else if (edge < style.outline * step) out.set([...style.outlineColour, 255], pixel * 4);
  }
  return out;
}

/** What a square of the master shows, or, where nothing is painted, how far the nearest paint is. */
function sample(
  { pixels, distance }: Master,
  left: number,
  top: number,
  edge: number,
): { colour?: number[]; edge: number } {
  // Red, green, blue and how much of each: of the paint, and of its lines.
  const paint = [0, 0, 0, 0];
  const lines = [0, 0, 0, 0];
  let away = 0;
  for (let y = top; y < top + edge; y++) {
    for (let x = left; x < left + edge; x++) {
      const i = y * MASTER_SIZE + x;
      const red = pixels[i * 4];
      const green = pixels[i * 4 + 1];
      const blue = pixels[i * 4 + 2];
      const alpha = pixels[i * 4 + 3];
      away += distance[i];
      if (alpha === 0) continue;
      const sum = red * 0.3 + green * 0.59 + blue * 0.11 < LINE_LIGHT ? lines : paint;
      sum[0] += red * alpha;
      sum[1] += green * alpha;
      sum[2] += blue * alpha;
      sum[3] += alpha;
    }
  }
  const area = edge * edge;
  if (paint[3] + lines[3] < PAINTED_SHARE * 255 * area) return { edge: away / area };
  const [red, green, blue, amount] = paint[3] * PAINT_ADVANTAGE > lines[3] ? paint : lines;
  return { colour: [red / amount, green / amount, blue / amount], edge: 0 };
}
