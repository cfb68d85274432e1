import type { IndexedImage } from '../../atlas/image-files';
import type { Painting } from '../painting/light';

const EDGE_COLOUR = [20, 12, 22] as const;
const EDGE_STEPS = 6;

/** A picture of few colours as the file formats want it. Half-transparent pixels all become a dark line. */
export function indexPainting({ width, height, pixels }: Painting): IndexedImage {
  const palette: IndexedImage['palette'] = [];
  const known = new Map<number, number>();
  const indices = new Uint8Array(width * height);
  for (let i = 0; i < indices.length; i++) {
    let alpha = pixels[i * 4 + 3];
    if (alpha < 255) alpha = Math.round((Math.round((alpha / 255) * EDGE_STEPS) / EDGE_STEPS) * 255);
    const red = alpha < 255 ? EDGE_COLOUR[0] : pixels[i * 4];
    const green = alpha < 255 ? EDGE_COLOUR[1] : pixels[i * 4 + 1];
    const blue = alpha < 255 ? EDGE_COLOUR[2] : pixels[i * 4 + 2];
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
