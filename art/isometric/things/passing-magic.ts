import { OBJECTS } from '../../../games/tables/objects';
import { createRandom } from '../../drawing/relief';
import { objectLook } from '../../objects/look';
import { noise, smoothstep } from '../painting/fields';
import { bareSurface, type Surface, stamp, tint } from '../painting/surface';
import { GROUND, MIDDLE, showFrom } from './ground';

// What magic shows on a cell for a moment, or for as long as a cloud hangs there: through it one sees the ground.

/** How far a pixel is from the middle of its cell, in pixels, and in which direction it lies. */
function toPolar(pixel: number): [reach: number, angle: number] {
  const [x, y] = [(pixel % GROUND.width) - MIDDLE + 0.5, Math.floor(pixel / GROUND.width) - MIDDLE + 0.5];
  return [Math.hypot(x, y), Math.atan2(y, x)];
}

function lightOnFloor(colour: string, shine: (pixel: number) => [light: number, heat: number]): Surface {
  const surface = bareSurface(GROUND, colour);
  for (let i = 0; i < surface.glow.length; i++) {
    const [light, heat] = shine(i);
    tint(surface, i, '#ffffff', Math.min(1, heat));
    surface.glow[i] = Math.min(1, light);
    surface.cover[i] = showFrom(surface.glow[i]);
  }
  return surface;
}

/** Rock that bursts into light and splinters. */
function diggingRay(): Surface {
  const grit = noise(GROUND, 16, 411, 3);
  const surface = lightOnFloor('#f0a03c', (i) => {
    const [reach, angle] = toPolar(i);
    const torn = reach * (1 + grit[i] * 0.5) + 5 * Math.sin(angle * 7 + reach / 9);
    return [Math.exp(-((torn / 40) ** 2)), Math.exp(-((torn / 19) ** 2))];
  });
  const random = createRandom(412);
  const splinters = Array.from({ length: 26 }, () => {
    const [angle, reach, size] = [random() * Math.PI * 2, 17 + random() * 32, 1.8 + random() * 3.4];
    const corners = [0, 2.2, 3.9].map((turn) => {
      const [x, y] = [Math.cos(angle + turn + reach), Math.sin(angle + turn + reach)];
      return `${MIDDLE + Math.cos(angle) * reach + x * size} ${MIDDLE + Math.sin(angle) * reach + y * size}`;
    });
    return `<path d="M${corners.join('L')}Z" fill="${random() < 0.5 ? '#8a7458' : '#5c4a38'}"/>`;
  });
  stamp(surface, splinters.join(''), { lift: 4, round: 1, glow: 0.15 });
  return surface;
}

/** The light of a camera. */
const flash = (): Surface =>
  lightOnFloor('#fff2b0', (i) => {
    const [reach, angle] = toPolar(i);
    const spike = 1 + 1.1 * Math.cos(angle * 4) ** 8 + 0.5 * Math.cos(angle * 4 + Math.PI / 2) ** 12;
    return [Math.exp(-reach / (17 * spike)), Math.exp(-((reach / (15 * spike)) ** 2))];
  });

/** A circle of sparks that widens and turns: the phases of a spell that breaks on somebody. */
const shield = (phase: number) => (): Surface => {
  const radius = 21 + phase * 9;
  return lightOnFloor(['#7ab0ff', '#a08cff', '#d08cf4', '#ffc070'][phase], (i) => {
    const [reach, angle] = toPolar(i);
    const ring = Math.exp(-(((reach - radius) / 2.4) ** 2)) + 0.5 * Math.exp(-Math.abs(reach - radius) / 8);
    const sparks = Math.cos(angle * 5 + phase * 1.3) ** 24 * Math.exp(-(((reach - radius) / 9) ** 2));
    const inner = 0.22 * Math.exp(-((reach / radius) ** 6));
    return [ring * 0.85 + sparks + inner, 0.5 * ring + sparks];
  });
};

const [BOOMERANG] = OBJECTS['3.6.7'].filter(({ tileName }) => tileName === 'BOOMERANG').map(objectLook);

/** It whirls above its shadow. */
const boomerang = (turn: number) => (): Surface => {
  const surface = bareSurface(GROUND, '#0a0608');
  const trail = noise(GROUND, 20, 413, 2);
  for (let i = 0; i < trail.length; i++) {
    const [reach, angle] = toPolar(i);
    const whirl = Math.max(0, Math.cos(angle * 2 - (turn * Math.PI) / 90)) ** 2;
    const streak = whirl * Math.exp(-(((reach - 36 + trail[i] * 4) / 4) ** 2));
    tint(surface, i, '#fff0d0', Math.min(1, streak * 3));
    surface.glow[i] = streak;
    surface.cover[i] = Math.max(streak * 0.6, 0.4 * Math.exp(-((reach / 34) ** 4)));
  }
  const thing = `<g transform="rotate(${turn} 56 56) translate(16 16) scale(2.5)">${BOOMERANG}</g>`;
  stamp(surface, thing, { lift: 6, round: 2, gloss: 0.3 });
  return surface;
};

/** Where the game would take the player's choice. */
const goodPlace = (): Surface =>
  lightOnFloor('#8cf0a0', (i) => {
    const [reach] = toPolar(i);
    return [0.8 * Math.exp(-(((reach - 34) / 3.4) ** 2)) + 0.3 * Math.exp(-((reach / 34) ** 6)), 0];
  });

/** From the middle of its picture down to that of the cloud, in pixels: the client cuts off what is above a cell. */
const GAS_DROP = 6;

/** A billow of heavy green gas, which stands on its cell. Those of many cells run into each other. */
export function poisonGas(): Surface {
  const surface = bareSurface(GROUND, '#5f9a2c');
  const billows = noise(GROUND, 50, 421, 4);
  const wisps = noise(GROUND, 22, 422, 3);
  for (let i = 0; i < billows.length; i++) {
    const [reach] = toPolar(i - GAS_DROP * GROUND.width);
    const thick = 1 - (reach / 49) ** 1.5 + (billows[i] * 0.7 + wisps[i] * 0.25) * Math.min(1, reach / 24);
    tint(surface, i, '#c4ee62', smoothstep(0.1, 1.1, thick + wisps[i] * 0.5));
    surface.relief[i] = billows[i] * 16 + wisps[i] * 5;
    surface.glow[i] = 0.5;
    surface.cover[i] = 0.62 * smoothstep(0, 0.85, thick) * (1 - smoothstep(40, 49, reach));
  }
  return surface;
}

/** By the names of their pictures. */
export const PASSING_MAGIC: Readonly<Record<string, () => Surface>> = {
  DIG_RAY: diggingRay,
  FLASH: flash,
  BOOMERANG_LEFT: boomerang(0),
  BOOMERANG_RIGHT: boomerang(180),
  SHIELD_1: shield(0),
  SHIELD_2: shield(1),
  SHIELD_3: shield(2),
  SHIELD_4: shield(3),
  GOOD_PLACE: goodPlace,
};
