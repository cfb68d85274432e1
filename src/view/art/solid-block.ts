import { createDrawingContext } from '../../tilesets/drawing-context';
import type { BlockPictures, Picture } from './cell-art';
import { formatRgbColor, parseRgbColor, scaleRgbColor } from './rgb-color';

/** What a block looks like that is all of one colour. */
export interface SolidLook {
  /** "#rrggbb". */
  color: string;
  /** Of the lines along the edges, from 0, which leaves them out, to 100, black. */
  gridDarknessPercent: number;
  /** From 0, black, to 1, as it is. */
  brightness: number;
}

const PICTURE_SIZE = 64;
const LINE_WIDTH = 2;

export function pictureSolidBlock(look: SolidLook): BlockPictures {
  const face: Picture = {
    key: `solid:${look.color}|${look.gridDarknessPercent}|${look.brightness}`,
    width: PICTURE_SIZE,
    height: PICTURE_SIZE,
    isPixelArt: true,
    paint: () => ({ canvas: paintFace(look) }),
  };
  return { north: face, east: face, south: face, west: face, top: face, bottom: null };
}

function paintFace({ color, gridDarknessPercent, brightness }: SolidLook): HTMLCanvasElement {
  const context = createDrawingContext('solid block', {
    width: PICTURE_SIZE,
    height: PICTURE_SIZE,
    willReadFrequently: true,
  });
  const inside = PICTURE_SIZE - 2 * LINE_WIDTH;
  const insideColor = scaleRgbColor(parseRgbColor(color), brightness);
  context.fillStyle = formatRgbColor(scaleRgbColor(insideColor, 1 - gridDarknessPercent / 100));
  context.fillRect(0, 0, PICTURE_SIZE, PICTURE_SIZE);
  context.fillStyle = formatRgbColor(insideColor);
  context.fillRect(LINE_WIDTH, LINE_WIDTH, inside, inside);
  return context.canvas;
}
