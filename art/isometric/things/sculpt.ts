import { GRID_SIZE, MASTER_SIZE, type Master } from '../../drawing/relief';
import { blur, type Extent, noise } from '../painting/fields';
import { light } from '../painting/light';
import { bareSurface, shade } from '../painting/surface';

const EXTENT: Extent = { width: MASTER_SIZE, height: MASTER_SIZE, repeatsDown: false };
/** Pixels for one unit of the drawings. */
const UNIT = MASTER_SIZE / GRID_SIZE;

const WEAVE = noise(EXTENT, UNIT * 3, 401, 3);

/**
 * Puts a figure of the tilesets on the stage of the painted rooms: its body gets volume, its arms and weapons throw
 * shadows, its colours are as worn as those of the walls.
 */
export function sculpt({ pixels, distance }: Master): Master {
  const surface = bareSurface(EXTENT);
  const body = new Float32Array(distance.length);
  for (let i = 0; i < body.length; i++) {
    const p = i * 4;
    const [red, green, blue] = [pixels[p], pixels[p + 1], pixels[p + 2]];
    const grey = red * 0.3 + green * 0.55 + blue * 0.15;
    surface.colour[i * 3] = grey + (red - grey) * 0.86;
    surface.colour[i * 3 + 1] = grey + (green - grey) * 0.86;
    surface.colour[i * 3 + 2] = grey + (blue - grey) * 0.86;
    shade(surface, i, 1 + WEAVE[i] * 0.2);
    // Dark lines are the gaps between the parts of a body.
    body[i] = (pixels[p + 3] / 255) * (0.25 + 0.75 * Math.min(1, grey / 48));
  }
  const fine = blur(body, EXTENT, 2);
  const broad = blur(body, EXTENT, 7);
  for (let i = 0; i < body.length; i++) {
    surface.relief[i] = fine[i] * 4 + broad[i] * 13 + WEAVE[i] * 0.7;
    surface.cover[i] = pixels[i * 4 + 3] / 255;
  }
  return { pixels: light(surface, { strength: 0.95 }).pixels, distance };
}
