/*
 * Paints a blast as one picture of three by three cells, turning distance from the middle and two
 * layers of noise into a heat that decides colour, height, glow and cover of each pixel.
 */
import { tone } from '../../drawing/tone';
import { BLAST_COLOURS } from '../../terrain/effects';
import { noise, smoothstep } from '../painting/fields';
import { bareSurface, type Surface, tint } from '../painting/surface';
import { showFrom } from './ground';

export const BLAST_STYLES = ['DARK', 'NOXIOUS', 'MUDDY', 'WET', 'MAGICAL', 'FIERY', 'FROSTY'];

/** Billows of fire or whatever it is, over three by three cells. */
export function blastOnFloor(style: number): Surface {
  const extent = { width: 336, height: 336, repeatsDown: true };
  const [outer, middle, core] = BLAST_COLOURS[style];
  const surface = bareSurface(extent, outer);
  const billows = noise(extent, 84, 380 + style, 5);
  const tongues = noise(extent, 30, 390 + style, 3);
  for (let i = 0; i < billows.length; i++) {
    const reach = Math.hypot((i % 336) - 167.5, Math.floor(i / 336) - 167.5) / 168;
    // Without noise the heat is 1.2 in the middle, 0.52 halfway out, where the outer colour is
    // full and the middle one not quite half mixed in, and -0.16 at reach 1, where no billow is
    // left.
    const heat = 1.2 - reach * 1.36 + billows[i] * 0.5 + tongues[i] * 0.12 * reach;
    const light = Math.exp(-((reach / 0.75) ** 4)) * 0.5;
    // Written before the cold pixels are skipped, so that a faint light still shows on the floor
    // around the billows.
    surface.glow[i] = light;
    surface.cover[i] = showFrom(light);
    const cover = smoothstep(0.1, 0.26, heat);
    if (cover === 0) continue;
    tint(surface, i, tone(outer, -0.5), cover);
    tint(surface, i, outer, smoothstep(0.2, 0.42, heat));
    tint(surface, i, middle, smoothstep(0.4, 0.66, heat));
    tint(surface, i, core, smoothstep(0.68, 0.9, heat));
    tint(surface, i, '#ffffff', smoothstep(0.95, 1.2, heat));
    const billow = 20 * Math.min(1, heat) + billows[i] * 22 + tongues[i] * 5;
    surface.relief[i] += (billow - surface.relief[i]) * cover;
    surface.glow[i] = Math.max(light, cover * smoothstep(0.1, 0.9, heat));
    surface.cover[i] = Math.max(surface.cover[i], cover);
  }
  return surface;
}
