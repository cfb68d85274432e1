/*
 * Paints water, lava, ice, air and flesh, each from a bare surface of one colour in a single pass
 * over its pixels. Except in air, strewn stones serve as a net here: nothing but the distance to
 * their edges is read, and a curve over it draws soft lines or swellings. Noise varies the
 * strength from place to place. Each tint goes over the ones before it, so their order decides
 * what shows.
 */
import { type Extent, noise, smoothstep } from '../painting/fields';
import { strewStones } from '../painting/stones';
import { bareSurface, type Surface, tint } from '../painting/surface';

/** Deep water with a net of light on it. */
export function water(extent: Extent): Surface {
  const surface = bareSurface(extent, '#17384e');
  const wide = strewStones(extent, { size: 52, seed: 71, disorder: 0.9, stretch: 1.3, waver: 16 });
  const fine = strewStones(extent, { size: 30, seed: 72, disorder: 0.9, stretch: 1.4, waver: 12 });
  const depth = noise(extent, 110, 73);
  const swell = noise(extent, 40, 74);
  for (let i = 0; i < depth.length; i++) {
    tint(surface, i, '#2f6a7c', smoothstep(-0.5, 0.7, depth[i] + swell[i] * 0.4) * 0.8);
    // Each term is strongest on the border between two cells and fades inwards: with 1.7 as the
    // divisor it is down to about 0.37 after 1.7 pixels and 0.05 after 5. The coarse net counts
    // for more than the fine one.
    const net = Math.exp(-wide.edge[i] / 1.7) * 0.55 + Math.exp(-fine.edge[i] / 1.2) * 0.3;
    tint(surface, i, '#9fd6d2', Math.min(0.8, net * (0.75 + depth[i])));
    surface.relief[i] = swell[i] * 5 - Math.exp(-wide.edge[i] / 7) * 1.6;
    surface.gloss[i] = 0.55;
    surface.glow[i] = 0.25;
  }
  return surface;
}

/** A crust that floats on fire and breaks. */
export function lava(extent: Extent): Surface {
  const surface = bareSurface(extent, '#33201d');
  const plates = strewStones(extent, { size: 46, seed: 81, disorder: 0.95, stretch: 1.2, waver: 9 });
  const scars = strewStones(extent, { size: 20, seed: 82, disorder: 0.9, waver: 6 });
  const heat = noise(extent, 90, 83);
  const slag = noise(extent, 8, 84, 3);
  for (let i = 0; i < heat.length; i++) {
    // The width of a crack grows with the heat: 0.2 gives 3.9 pixels. The lower limit of 1 keeps
    // cracks from closing in cold places and keeps the later division by wide away from zero.
    const wide = Math.max(1, 3 + heat[i] * 4.5);
    // Fully open up to half the width and closed from the full width on. The slag shifts the
    // distance, which makes the rim ragged.
    const open = 1 - smoothstep(wide * 0.5, wide, plates.edge[i] + slag[i]);
    const scar = Math.max(0, heat[i] + 0.35) * Math.exp(-scars.edge[i] / 1.1) * 0.8;
    const embers = Math.exp(-Math.max(0, plates.edge[i] - wide * 0.5) / 5) * 0.75;
    // Open fire lies flat at 0, and the crust rises from it towards the middle of its plate.
    surface.relief[i] = (1 - open) * (3 + slag[i] * 2.4 + smoothstep(0, 12, plates.edge[i]) * 1.5);
    // Red, orange and yellow go on in the order of their heat. Yellow has to be last, as it lies
    // within the orange, where the crack is deepest.
    tint(surface, i, '#b92c12', Math.min(1, embers + scar));
    tint(surface, i, '#f2791e', open);
    tint(surface, i, '#ffd25e', open * smoothstep(0.1, 1, 1 - plates.edge[i] / wide + slag[i] * 0.5));
    surface.glow[i] = Math.min(1, open + embers * 0.8 + scar);
  }
  return surface;
}

/** A frozen pool, swept by the wind. */
export function ice(extent: Extent): Surface {
  const surface = bareSurface(extent, '#6f9db4');
  const cracks = strewStones(extent, { size: 84, seed: 91, disorder: 1, waver: 18 });
  const splits = strewStones(extent, { size: 38, seed: 92, disorder: 1, waver: 10 });
  const depth = noise(extent, 100, 93);
  const snow = noise(extent, 60, 94, 4);
  for (let i = 0; i < depth.length; i++) {
    tint(surface, i, '#a7cbd6', smoothstep(-0.5, 0.6, depth[i]));
    // The fine splits show where depth is high and vanish where it is below -0.1.
    const split = Math.exp(-splits.edge[i] / 0.8) * smoothstep(-0.1, 0.5, depth[i]) * 0.5;
    tint(surface, i, '#e6f6fa', Math.min(0.9, Math.exp(-cracks.edge[i] / 1.1) * 0.9 + split));
    // Light that is caught in a crack shows beside it.
    tint(surface, i, '#4c7f9c', Math.exp(-Math.abs(cracks.edge[i] - 4) / 1.6) * 0.35);
    // Snow is laid after the cracks and so hides them. It also takes the gloss away, from 0.6 on
    // bare ice to 0 under a full drift.
    const drift = smoothstep(0.16, 0.42, snow[i]);
    tint(surface, i, '#dfe9ee', drift * 0.85);
    surface.relief[i] = drift * 2.2 + snow[i] * 0.8 - Math.exp(-cracks.edge[i]) * 0.8;
    surface.gloss[i] = 0.6 * (1 - drift);
  }
  return surface;
}

/** Haze, seen by somebody who stands on nothing. */
export function air(extent: Extent): Surface {
  const surface = bareSurface(extent, '#4f8cc0');
  const haze = noise(extent, 170, 101, 3);
  const wisps = noise(extent, 110, 102, 5);
  for (let i = 0; i < haze.length; i++) {
    tint(surface, i, '#86b9dc', smoothstep(-0.5, 0.6, haze[i]));
    tint(surface, i, '#dfe8f0', smoothstep(-0.12, 0.5, wisps[i]) * 0.3);
    // The glow is the same everywhere, and the relief stays as bareSurface made it.
    surface.glow[i] = 0.45;
  }
  return surface;
}

/** Wet folds: the hero has been swallowed. */
export function flesh(extent: Extent): Surface {
  const surface = bareSurface(extent, '#5f1b28');
  const folds = strewStones(extent, { size: 46, seed: 111, disorder: 0.9, stretch: 1.6, waver: 14 });
  const blood = noise(extent, 60, 112);
  for (let i = 0; i < blood.length; i++) {
    // One height, 0 in a crease and 1 from 14 pixels inwards, drives both tints and the relief, so
    // colour and form agree. At 7 pixels it is 0.5 and the relief 3.5.
    const height = smoothstep(0, 14, folds.edge[i]);
    tint(surface, i, '#a8485a', height * 0.85);
    tint(surface, i, '#c9737c', smoothstep(0.1, 0.7, blood[i]) * height * 0.5);
    surface.relief[i] = height * 7;
    surface.gloss[i] = 0.5;
  }
  return surface;
}
