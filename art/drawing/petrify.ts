import type { Master } from './relief';

const STONE_LIGHT = [214, 208, 196] as const;

/** Takes the colour out of a figure and leaves its light and shade. */
export function petrify({ pixels }: Master): void {
  for (let p = 0; p < pixels.length; p += 4) {
    const light = (pixels[p] * 0.36 + pixels[p + 1] * 0.48 + pixels[p + 2] * 0.16) / 255;
    const shade = 0.1 + 0.82 * light ** 0.8;
    for (let channel = 0; channel < 3; channel++) pixels[p + channel] = STONE_LIGHT[channel] * shade;
  }
}
