import { blur, placesAlong } from './fields';
import type { Surface } from './surface';

/** A finished picture: red, green, blue, alpha; straight alpha. */
export interface Painting {
  width: number;
  height: number;
  pixels: Uint8ClampedArray;
}

/** Towards the light: up to the left, and out of the picture. */
const LIGHT = [-0.48, -0.6, 0.64] as const;
const ACROSS = Math.hypot(LIGHT[0], LIGHT[1]);
/** Half-way between the light and the eye, which looks straight at the surface. */
const HALF_VECTOR = [LIGHT[0], LIGHT[1], LIGHT[2] + 1].map((part) => part / Math.hypot(ACROSS, LIGHT[2] + 1));

/** Cold ambient light and warm light from the torches. */
const AMBIENT = [0.4, 0.41, 0.5] as const;
const TORCH = [0.68, 0.62, 0.52] as const;

/** How far shadows can fall, in pixels. */
const SHADOW_REACH = 16;
const SHADOW_DEPTH = 0.62;

export interface Mood {
  /** Of all light. */
  strength?: number;
  /** Multiplies the channels, for a face that is turned away from the torches. */
  hue?: readonly [number, number, number];
}

/** Lights a surface: slopes, cast shadows, ambient occlusion in corners, specular highlights and glow. */
export function light(surface: Surface, { strength = 1, hue = [1, 1, 1] }: Mood = {}): Painting {
  const { width, height, repeatsDown, relief, colour, gloss, glow, cover } = surface;
  const near = blur(relief, surface, 2);
  const far = blur(relief, surface, 7);
  const columns = placesAlong(width, SHADOW_REACH, true);
  const rows = placesAlong(height, SHADOW_REACH, repeatsDown);
  const at = (x: number, y: number) => rows[y + SHADOW_REACH] * width + columns[x + SHADOW_REACH];
  const pixels = new Uint8ClampedArray(width * height * 4);
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      const i = y * width + x;
      if (cover[i] === 0) continue;
      const slopeX = (relief[at(x + 1, y)] - relief[at(x - 1, y)]) / 2;
      const slopeY = (relief[at(x, y + 1)] - relief[at(x, y - 1)]) / 2;
      const length = Math.sqrt(slopeX * slopeX + slopeY * slopeY + 1);
      const facing = Math.max(0, (LIGHT[2] - slopeX * LIGHT[0] - slopeY * LIGHT[1]) / length);
      let shadow = 0;
      for (let reach = 1; reach <= SHADOW_REACH; reach += reach < 6 ? 1 : 2) {
        const towards = at(
          Math.round(x + (LIGHT[0] / ACROSS) * reach),
          Math.round(y + (LIGHT[1] / ACROSS) * reach),
        );
        const above = relief[towards] - relief[i] - (reach * LIGHT[2]) / ACROSS;
        if (above > shadow) shadow = above;
      }
      const lit = Math.min(1.5, facing / LIGHT[2]) * (1 - SHADOW_DEPTH * Math.min(1, shadow / 1.5));
      const sunken = Math.max(0, near[i] - relief[i]) * 0.22 + Math.max(0, far[i] - relief[i]) * 0.1;
      const open = 1 / (1 + sunken);
      const shine =
        gloss[i] > 0
          ? gloss[i] *
            150 *
            Math.max(0, (HALF_VECTOR[2] - slopeX * HALF_VECTOR[0] - slopeY * HALF_VECTOR[1]) / length) ** 30 *
            (1 - Math.min(1, shadow))
          : 0;
      for (let channel = 0; channel < 3; channel++) {
        const arriving = (AMBIENT[channel] * open + TORCH[channel] * lit * (0.5 + 0.5 * open)) * strength;
        const seen = colour[i * 3 + channel] * (arriving + (1.15 - arriving) * glow[i]) + shine;
        pixels[i * 4 + channel] = seen * hue[channel];
      }
      pixels[i * 4 + 3] = cover[i] * 255;
    }
  }
  return { width, height, pixels };
}
