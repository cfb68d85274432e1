import type { IndexedImage } from '../../atlas/image-files';
import type { Painting } from '../painting/light';

const EDGE_COLOUR = [20, 12, 22] as const;
const EDGE_STEPS = 6;

/** A picture of few colours as the file formats want it. Half-transparent pixels all become a dark line. */
export function indexPainting({ width, height, pixels }: Painting): IndexedImage {
  const drawn = pixels.slice();
  for (let i = 0; i < drawn.length; i += 4) {
    drawn[i + 3] = Math.round((Math.round((drawn[i + 3] / 255) * EDGE_STEPS) / EDGE_STEPS) * 255);
    if (drawn[i + 3] < 255) drawn.set(EDGE_COLOUR, i);
  }
  return indexColours({ width, height, pixels: drawn });
}

/** For light, which fades out in its own colours. */
export function indexColours({ width, height, pixels }: Painting): IndexedImage {
  const palette: IndexedImage['palette'] = [];
  const known = new Map<number, number>();
  const indices = new Uint8Array(width * height);
  for (let i = 0; i < indices.length; i++) {
    const [red, green, blue, alpha] = pixels.subarray(i * 4, i * 4 + 4);
    const colour = ((red * 256 + green) * 256 + blue) * 256 + alpha;
    let index = known.get(colour);
    if (index === undefined) {
      index = palette.length;
      known.set(colour, index);
      palette.push([red, green, blue, alpha]);
    }
    indices[i] = index;
  }
  if (palette.length > 256) throw new Error(`A picture has ${palette.length} colours.`);
  return { width, height, indices, palette };
}
