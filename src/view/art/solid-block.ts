import { createReadableSquare } from '../../tilesets/drawing-context';
import type { BlockPictures, Picture } from './cell-art';
import { formatRgbColor, parseRgbColor, scaleRgbColor } from './rgb-color';
import { RELIEF_SIZE, ROCK_RELIEF } from './rock-relief';

/** What a block of rock looks like that is all of one colour. */
export interface SolidLook {
  /** "#rrggbb". */
  color: string;
  /** Of the lines along the edges, from 0, which leaves them out, to 100, black. */
  gridDarknessPercent: number;
  /** From 0, black, to 1, as it is. */
  brightness: number;
}

const BLACK = '#000000';
/** How much of the light falls on the faces of the stones, and on their edges, which show also in the darkest rock. */
const LIGHT = { face: 0.06, edge: 0.2 };
const CRACK_DARKNESS = 0.6;

export function pictureSolidBlock(look: SolidLook): BlockPictures {
  const face: Picture = {
    key: `solid:${look.color}|${look.gridDarknessPercent}|${look.brightness}`,
    width: RELIEF_SIZE,
    height: RELIEF_SIZE,
    isPixelArt: true,
    paint: () => ({ canvas: paintFace(look) }),
  };
  return { north: face, east: face, south: face, west: face, top: face };
}

function paintFace({ color, gridDarknessPercent, brightness }: SolidLook): HTMLCanvasElement {
  const size = RELIEF_SIZE;
  const context = createReadableSquare('solid block', size);
  const stone = parseRgbColor(color);
  context.fillStyle = formatRgbColor(scaleRgbColor(stone, brightness));
  context.fillRect(0, 0, size, size);

  const light = formatRgbColor(scaleRgbColor(stone, 1 / (Math.max(stone.red, stone.green, stone.blue) || 1)));
  for (const [pixel, relief] of ROCK_RELIEF.entries()) {
    context.fillStyle = relief < 0 ? BLACK : light;
    context.globalAlpha =
      relief < 0 ? -relief * CRACK_DARKNESS : LIGHT.face + relief * (LIGHT.edge - LIGHT.face);
    context.fillRect(pixel % size, Math.floor(pixel / size), 1, 1);
  }

  context.fillStyle = BLACK;
  context.globalAlpha = gridDarknessPercent / 100;
  context.fillRect(0, 0, size, 1);
  context.fillRect(0, 1, 1, size - 1);
  return context.canvas;
}
