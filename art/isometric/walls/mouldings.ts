import { noise, smoothstep, wrap } from '../painting/fields';
import { type Surface, shade, tint } from '../painting/surface';

export const WALL = { width: 112, height: 112, repeatsDown: false } as const;

export interface Moulding {
  /** First row of the wall and the row behind the last. */
  top: number;
  bottom: number;
  colour: string;
  /** How far each row stands out, from the moulding's upper edge (0) to its lower one (1). */
  profile: (at: number) => number;
  /** Every so many pixels two of its stones meet. */
  stone?: number;
}

/** Lays a band of dressed stone along a wall. */
export function addMoulding(surface: Surface, { top, bottom, colour, profile, stone = 56 }: Moulding): void {
  const grain = noise(surface, 12, top + 5);
  for (let y = top; y < bottom; y++) {
    for (let x = 0; x < surface.width; x++) {
      const i = y * surface.width + x;
      const toJoint = Math.abs(wrap(x - stone / 4, stone) - stone / 2);
      const solid = smoothstep(0.2, 1.4, toJoint);
      tint(surface, i, colour, 0.94);
      shade(surface, i, (1 + grain[i] * 0.16) * (0.45 + 0.55 * solid));
      surface.relief[i] = profile((y - top) / (bottom - top)) * (0.7 + 0.3 * solid) + grain[i] * 0.3;
      surface.gloss[i] = 0.05;
    }
  }
}

/** The top of a wall catches the light and throws a shadow on what is beneath. */
export const cornice = (colour: string): Moulding => ({
  top: 0,
  bottom: 11,
  colour,
  profile: (at) => (at < 0.42 ? 8 : at < 0.55 ? 5.4 : 5.4 - (at - 0.55) * 6),
});

export const plinth = (colour: string, height = 17): Moulding => ({
  top: WALL.height - height,
  bottom: WALL.height,
  colour,
  profile: (at) => (at < 0.2 ? 2 + at * 14 : at < 0.34 ? 3.4 : 5.4),
  stone: 37.4,
});

/** Where wall and floor meet, little light arrives, and the damp rises. */
export function darkenFoot(surface: Surface, reach = 9): void {
  const damp = noise(surface, 26, 202);
  for (let i = 0; i < damp.length; i++) {
    const fromFloor = surface.height - 1 - Math.floor(i / surface.width);
    shade(surface, i, 1 - 0.45 * Math.exp(-fromFloor / (reach * (1.2 + damp[i]))));
  }
}
