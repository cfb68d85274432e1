import type { MonsterSize } from '../../../games/tables/monsters';
import { downsample } from '../../drawing/downsample';
import { posterise } from '../../drawing/palette';
import { petrify } from '../../drawing/petrify';
import { carveThing, GRID_SIZE } from '../../drawing/relief';
import type { Finish } from '../../terrain/picture';
import type { Painting } from '../painting/light';
import { sculpt } from './sculpt';

const OUTLINE = {
  outline: 1.5,
  outlineColour: [20, 12, 22],
  hardEdge: false,
} as const;
/** Where the ground is in a drawing of the tilesets. */
const GROUND_LINE = 30.4 / GRID_SIZE;

/** How high the drawings of creatures of each size are, in pixels of a cell of 112. */
export const CREATURE_HEIGHTS: Readonly<Record<MonsterSize, number>> = {
  T: 66,
  S: 74,
  M: 84,
  L: 94,
  H: 100,
  G: 100,
};

export const STATUE_HEIGHT = 96;

interface Look {
  finish?: Finish;
  colours?: number;
  /** It lies on the floor, wherever it is in its drawing. */
  isLying?: boolean;
}

/** A drawing that stands on the lower edge of its picture, which is no larger than it has to be. */
export function standing(drawing: string, height: number, look: Look = {}): Painting {
  const { finish = 'solid', colours = 30, isLying = false } = look;
  const carved = carveThing(drawing, { isOpen: finish === 'open' });
  if (finish === 'stone') petrify(carved);
  const master = sculpt(carved);
  const pixels = downsample(master, height, OUTLINE);
  posterise(pixels, colours, 7);
  let [left, right, top, bottom] = [height, 0, height, isLying ? 0 : Math.ceil(height * GROUND_LINE)];
  for (let i = 0; i < height * height; i++) {
    if (pixels[i * 4 + 3] === 0) continue;
    const [x, y] = [i % height, Math.floor(i / height)];
    left = Math.min(left, x);
    right = Math.max(right, x);
    top = Math.min(top, y);
    bottom = Math.max(bottom, y);
  }
  // The middle of the drawing stays the middle of the picture.
  left = Math.min(left, height - 1 - right);
  const width = height - 2 * left;
  const cropped = new Uint8ClampedArray(width * (bottom + 1 - top) * 4);
  for (let y = top; y <= bottom; y++) {
    const from = (y * height + left) * 4;
    cropped.set(pixels.subarray(from, from + width * 4), (y - top) * width * 4);
  }
  return { width, height: bottom + 1 - top, pixels: cropped };
}

export const statue = (drawing: string) => standing(drawing, STATUE_HEIGHT, { finish: 'stone', colours: 14 });
