import { createRandom } from '../../drawing/relief';
import { rgb } from './colour';
import { type Extent, noise, smoothstep } from './fields';
import type { Stones } from './stones';
import { bareSurface, type Surface } from './surface';

export interface Masonry {
  /** Each stone has one of them, or the one that `colourOf` picks. */
  colours: readonly string[];
  colourOf?: (id: number) => number;
  joint: string;
  /** Half the width of a joint. */
  gap: number;
  /** How high the stones stand above the joints, and over how many pixels their edges rise. */
  rise: number;
  bevel: number;
  /** How much higher a stone's middle is than its edges. */
  dome?: number;
  /** How far a stone leans, as the rise over its width. */
  tilt?: number;
  /** Height of bumps and chips. */
  rough?: number;
  /** How far the brightness of single stones strays, 0 to 1. */
  spread?: number;
  /** The same within a stone. */
  mottle?: number;
  gloss?: number;
}

/** Paints stones with their joints, dirty at the edges and worn in the middle. */
export function paintMasonry(extent: Extent, stones: Stones, look: Masonry, seed: number): Surface {
  const { colours, gap, rise, bevel, dome = 0, tilt = 0, rough = 0.5, spread = 0.15, mottle = 0.12 } = look;
  const surface = bareSurface(extent);
  const random = createRandom(seed);
  const kinds = Array.from({ length: Math.max(...stones.id) + 1 }, (_, id) => ({
    paint: rgb(colours[look.colourOf?.(id) ?? Math.floor(random() * colours.length)]),
    shade: 1 + (random() - 0.5) * 2 * spread,
    leanX: (random() - 0.5) * tilt,
    leanY: (random() - 0.5) * tilt,
  }));
  const joint = rgb(look.joint);
  const spots = noise(extent, 34, seed + 1);
  const grain = noise(extent, 5, seed + 2, 2);
  for (let i = 0; i < stones.id.length; i++) {
    const { paint, shade, leanX, leanY } = kinds[stones.id[i]];
    const inside = stones.edge[i] - gap + grain[i] * 0.5;
    const solid = smoothstep(-0.8, 0.8, inside);
    const worn = 0.82 + 0.18 * smoothstep(0, 7, inside);
    const light = shade * worn * (1 + mottle * (spots[i] * 1.1 + grain[i] * 0.8));
    const earth = 1 + grain[i] * 0.35;
    for (let channel = 0; channel < 3; channel++) {
      surface.colour[i * 3 + channel] = paint[channel] * light * solid + joint[channel] * earth * (1 - solid);
    }
    const shape =
      rise * smoothstep(0, 1, Math.max(0, inside) / bevel) +
      dome * (1 - Math.exp(-Math.max(0, inside) / 6)) +
      leanX * stones.across[i] +
      leanY * stones.down[i];
    surface.relief[i] = solid * (shape + rough * (grain[i] + spots[i])) + (1 - solid) * grain[i] * 0.8;
    surface.gloss[i] = solid * (look.gloss ?? 0);
  }
  return surface;
}
