import { type Extent, noise, smoothstep } from '../painting/fields';
import { paintMasonry } from '../painting/masonry';
import { layBlocks } from '../painting/stones';
import { type Stamp, type Surface, stamp, tint } from '../painting/surface';

/** What lies in the ground of its cell brings its own piece of floor. */
export const GROUND: Extent = { width: 112, height: 112, repeatsDown: true };
export const MIDDLE = GROUND.width / 2;

/** Where nothing shines, one sees on which ground the light falls. */
export const showFrom = (glow: number) => Math.min(1, glow * 1.5);

/** One worn slab, unlike the floors around it: something is here. */
export function slab(colour = '#6d655a'): Surface {
  const stones = layBlocks(GROUND, { blocks: [[0, 0, 112, 112]], seed: 311, corner: 7, waver: 2 });
  return paintMasonry(
    GROUND,
    stones,
    {
      colours: [colour],
      joint: '#25201c',
      gap: 1.6,
      rise: 2.4,
      bevel: 4,
      rough: 0.7,
      spread: 0,
      mottle: 0.2,
    },
    312,
  );
}

/** A drawing of the tilesets in the size of a cell. */
const grown = (drawing: string) => `<g transform="scale(3.5)">${drawing}</g>`;

export const onSlab = (drawing: string, look: Stamp) => (): Surface => {
  const surface = slab();
  stamp(surface, grown(drawing), look);
  return surface;
};

export interface Pit {
  radius: number;
  depth: number;
  /** The colour at its bottom. */
  floor: string;
  /** How much wider than long it is. */
  squash?: number;
}

/** Sinks everything within a ragged rim. */
export function dig(surface: Surface, { radius, depth, floor, squash = 1 }: Pit): void {
  const ragged = noise(surface, 24, 321);
  for (let i = 0; i < ragged.length; i++) {
    const [x, y] = [(i % GROUND.width) - MIDDLE, Math.floor(i / GROUND.width) - MIDDLE];
    const fromMiddle = Math.hypot(x, y * squash) + ragged[i] * 7;
    const inside = 1 - smoothstep(radius - 2, radius + 2, fromMiddle);
    const crumbled = 1 - smoothstep(radius, radius + 11, fromMiddle);
    tint(surface, i, '#5b4836', crumbled * 0.75);
    surface.relief[i] -= crumbled * 2.4;
    if (inside === 0) continue;
    tint(surface, i, floor, inside * (0.8 + 0.2 * smoothstep(0, 20, radius - fromMiddle)));
    surface.relief[i] = surface.relief[i] * (1 - inside) + inside * (ragged[i] * 2 - depth);
  }
}

/** A square of iron bars over the dark, `glow` shining up from below. */
export function addGrate(surface: Surface, size: number, glow?: string): void {
  const [from, to] = [MIDDLE - size / 2, MIDDLE + size / 2];
  const square = (inset: number, colour: string) =>
    `<rect x="${from - inset}" y="${from - inset}" width="${size + 2 * inset}" height="${size + 2 * inset}" rx="2" fill="${colour}"/>`;
  stamp(surface, square(6, '#4d4d57'), { lift: 2.4, round: 1, gloss: 0.3 });
  stamp(surface, square(0, glow ?? '#0a080c'), { lift: -9, level: true, round: 0, glow: glow ? 0.9 : 0 });
  const bars = Array.from({ length: 4 }, (_, i) => from + ((i + 0.5) * size) / 4);
  const iron = `<path d="${bars.map((at) => `M${at} ${from}V${to}`).join('')}" stroke="#5d5d68" stroke-width="5"/>`;
  stamp(surface, iron, { lift: 3, level: true, round: 1, gloss: 0.35 });
}
