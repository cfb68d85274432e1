import { Resvg } from '@resvg/resvg-js';
import { INK } from '../../drawing/relief';
import { rgb } from './colour';
import { blur, type Extent, type Field } from './fields';

/** A painted surface before any light falls on it. */
export interface Surface extends Extent {
  /** Red, green and blue of every pixel, 0 to 255. */
  colour: Field;
  /** A height map: how far each pixel stands out, in pixels. */
  relief: Field;
  /** 0 is dull, 1 shines like a wet tile. */
  gloss: Field;
  /** 0 is lit like everything, 1 shines by itself. */
  glow: Field;
  /** 0 is a hole, 1 is solid. */
  cover: Field;
}

export function bareSurface(extent: Extent, colour = '#000000'): Surface {
  const length = extent.width * extent.height;
  const paint = new Float32Array(length * 3);
  const channels = rgb(colour);
  for (let i = 0; i < paint.length; i++) paint[i] = channels[i % 3];
  return {
    ...extent,
    colour: paint,
    relief: new Float32Array(length),
    gloss: new Float32Array(length),
    glow: new Float32Array(length),
    cover: new Float32Array(length).fill(1),
  };
}

/** Mixes a colour into a pixel. */
export function tint(surface: Surface, pixel: number, colour: string, amount: number): void {
  const paint = rgb(colour);
  for (let channel = 0; channel < 3; channel++) {
    const at = pixel * 3 + channel;
    surface.colour[at] += (paint[channel] - surface.colour[at]) * amount;
  }
}

export function shade(surface: Surface, pixel: number, factor: number): void {
  for (let channel = 0; channel < 3; channel++) surface.colour[pixel * 3 + channel] *= factor;
}

/** Draws shapes in pixels of the surface; red, green, blue and alpha, premultiplied. */
export function rasterise({ width, height }: Extent, shapes: string): Uint8Array {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${shapes}</svg>`;
  return new Resvg(svg, { font: { loadSystemFonts: false } }).render().pixels;
}

export interface Stamp {
  /** How far the shapes stand out of what is beneath them. */
  lift: number;
  /** They have a height of their own, whatever is beneath. */
  level?: boolean;
  /** How far their edges are rounded, in pixels. */
  round?: number;
  gloss?: number;
  glow?: number;
}

const INK_RGB = rgb(INK);

/** Puts shapes on a surface; their lines in ink become grooves. */
export function stamp(surface: Surface, shapes: string, look: Stamp): void {
  const { lift, level = false, round = 2, gloss = 0, glow = 0 } = look;
  const drawn = rasterise(surface, shapes);
  const height = new Float32Array(surface.relief.length);
  for (let i = 0; i < height.length; i++) {
    const alpha = drawn[i * 4 + 3] / 255;
    if (alpha === 0) continue;
    const apart = INK_RGB.map((ink, channel) => Math.abs(drawn[i * 4 + channel] / alpha - ink));
    height[i] = alpha * (0.5 + 0.5 * Math.min(1, Math.max(...apart) / 40));
  }
  const rounded = round > 0 ? blur(height, surface, round) : height;
  for (let i = 0; i < height.length; i++) {
    const alpha = drawn[i * 4 + 3] / 255;
    if (alpha === 0) continue;
    for (let channel = 0; channel < 3; channel++) {
      const at = i * 3 + channel;
      surface.colour[at] = surface.colour[at] * (1 - alpha) + drawn[i * 4 + channel];
    }
    const ground = level ? 0 : surface.relief[i];
    const top = ground + lift * (0.4 * height[i] + 0.6 * rounded[i]);
    surface.relief[i] += (top - surface.relief[i]) * alpha;
    surface.gloss[i] += (gloss - surface.gloss[i]) * alpha;
    surface.glow[i] += (glow - surface.glow[i]) * alpha;
    surface.cover[i] = Math.max(surface.cover[i], alpha);
  }
}

/** Cuts shapes into a surface: cracks, letters, the lines of a pattern. Their colour counts for nothing. */
export function engrave(surface: Surface, shapes: string, depth: number, darkness = 0.4): void {
  const drawn = rasterise(surface, shapes);
  for (let i = 0; i < surface.relief.length; i++) {
    const alpha = drawn[i * 4 + 3] / 255;
    if (alpha === 0) continue;
    surface.relief[i] -= depth * alpha;
    shade(surface, i, 1 - darkness * alpha);
  }
}
