import { noise, smoothstep } from './fields';
import type { Stones } from './stones';
import { type Surface, tint } from './surface';

export interface Growth {
  /** How much of the stones it covers besides the joints; 0 is next to nothing, 1 nearly all. */
  spread: number;
  dark: string;
  pale: string;
  seed: number;
}

/** Lets moss grow out of the joints. */
export function growMoss(surface: Surface, stones: Stones, { spread, dark, pale, seed }: Growth): void {
  const patches = noise(surface, 70, seed);
  const tufts = noise(surface, 5, seed + 1, 2);
  for (let i = 0; i < stones.edge.length; i++) {
    const nearJoint = 0.75 * Math.exp(-Math.max(0, stones.edge[i]) / 4);
    const cover = smoothstep(0.5, 0.75, nearJoint + patches[i] * 0.9 + tufts[i] * 0.35 + spread * 0.8);
    if (cover === 0) continue;
    tint(surface, i, dark, cover * 0.92);
    tint(surface, i, pale, cover * smoothstep(-0.1, 0.7, tufts[i] + patches[i] * 0.3) * 0.8);
    surface.relief[i] += cover * (1.6 + tufts[i] * 2.4);
    surface.gloss[i] *= 1 - cover;
  }
}
