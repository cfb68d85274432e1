import { BEAM_COLOURS } from '../../terrain/effects';
import { noise } from '../painting/fields';
import { bareSurface, type Surface, tint } from '../painting/surface';
import { GROUND, MIDDLE, showFrom } from './ground';

/** The directions in which rays run, by the ends of their pictures' names. */
const DIRECTIONS: Readonly<Record<string, readonly [x: number, y: number]>> = {
  VERTICAL: [0, 1],
  HORIZONTAL: [1, 0],
  SLANT_LEFT: [Math.SQRT1_2, Math.SQRT1_2],
  SLANT_RIGHT: [Math.SQRT1_2, -Math.SQRT1_2],
};

interface RayLook {
  /** How far its strands lie beside the middle, from -1 to 1, where it enters and leaves the cell. */
  strands: readonly ((at: number) => number)[];
  /** How far chance bends it, in pixels. */
  sway: number;
  /** Of the bright part, in pixels. */
  width: number;
  /** How far its light reaches, in pixels. */
  halo: number;
  /** From 0, smooth, to 1, torn. */
  ragged: number;
  /** The colour in its very middle; white when left out. */
  heart?: string;
}

const straight = () => 0;
const wave = (height: number) => (at: number) => height * Math.sin(at * Math.PI);

/** From corner to corner, as lightning runs. */
const bolt =
  (...corners: readonly (readonly [at: number, beside: number])[]) =>
  (at: number) => {
    const next = Math.max(
      1,
      corners.findIndex(([corner]) => corner >= at),
    );
    const [[from, start], [to, end]] = [corners[next - 1], corners[next]];
    return start + ((end - start) * (at - from)) / (to - from);
  };

/** In the order in which the game counts them, as their colours. */
const RAYS: Readonly<Record<string, RayLook>> = {
  MAGIC_MISSILE: { strands: [straight], sway: 7, width: 6, halo: 13, ragged: 0 },
  FIRE: { strands: [straight], sway: 9, width: 11, halo: 17, ragged: 0.9, heart: '#fff2b4' },
  COLD: { strands: [straight, wave(5)], sway: 2, width: 5, halo: 15, ragged: 0.5 },
  SLEEP: { strands: [wave(11), wave(-11)], sway: 2, width: 5, halo: 13, ragged: 0 },
  DEATH: { strands: [straight], sway: 10, width: 12, halo: 20, ragged: 0.5, heart: '#08040e' },
  LIGHTNING: {
    strands: [
      bolt([-1, 0], [-0.7, 9], [-0.52, -6], [0.06, 8], [0.2, -11], [0.74, 5], [1, 0]),
      bolt([-1, 0], [-0.52, -6], [-0.1, -17], [0.02, -7], [0.2, -11], [0.5, -20], [0.62, -9], [1, 0]),
    ],
    sway: 5,
    width: 4,
    halo: 11,
    ragged: 0,
  },
  POISON_GAS: { strands: [wave(6), wave(-6)], sway: 12, width: 9, halo: 16, ragged: 1 },
  ACID: { strands: [straight], sway: 12, width: 9, halo: 13, ragged: 1, heart: '#dcfa5c' },
};

/** A ray that lights up the floor beneath. It meets that of the next cell in the middle of the edge. */
function rayOnFloor(kind: number, [directionX, directionY]: readonly [number, number]): Surface {
  const { strands, sway, width, halo, ragged, heart = '#ffffff' } = Object.values(RAYS)[kind];
  const [edge, core] = BEAM_COLOURS[kind];
  const surface = bareSurface(GROUND, edge);
  const bends = noise(GROUND, 28, 371, 3);
  const tears = noise(GROUND, 13, 372 + kind, 2);
  const length = MIDDLE / Math.max(Math.abs(directionX), Math.abs(directionY));
  for (let i = 0; i < bends.length; i++) {
    const [x, y] = [(i % GROUND.width) + 0.5 - MIDDLE, Math.floor(i / GROUND.width) + 0.5 - MIDDLE];
    const along = Math.max(-1, Math.min(1, (x * directionX + y * directionY) / length));
    const loose = Math.cos((along * Math.PI) / 2);
    const beside = x * directionY - y * directionX + bends[i] * sway * loose;
    const nearest = Math.min(...strands.map((strand) => Math.abs(beside - strand(along))));
    const away = nearest * (1 + tears[i] * ragged * loose * Math.exp(-((nearest / 26) ** 2)));
    const threads = Math.exp(-Math.abs(away - 9 - bends[i] * 9) / 1.3) * 0.6 * loose;
    const light = Math.exp(-away / halo);
    tint(surface, i, core, Math.min(1, Math.exp(-((away / width) ** 2)) + threads));
    tint(surface, i, heart, Math.exp(-((away / (width * 0.57)) ** 2)));
    surface.glow[i] = light;
    surface.cover[i] = showFrom(light);
  }
  return surface;
}

/** Pictures by the names of kind and direction. */
export const RAYS_ON_FLOOR: Readonly<Record<string, () => Surface>> = Object.fromEntries(
  Object.keys(RAYS).flatMap((name, kind) =>
    Object.entries(DIRECTIONS).map(([end, direction]) => [
      `ZAP_${name}_${end}`,
      () => rayOnFloor(kind, direction),
    ]),
  ),
);
