import { VULTURE_TILE_SIZE } from '../../config/tilesets';
import { dilateTransparentPixels, solidifyOpaqueTileToBorders } from './pixel-passes';
import type { VulturePicture } from './vulture-assets';

// Draws pictures of the tileset into the square canvases of which the view makes its textures. `size` is a canvas's
// side in pixels.

type Context = CanvasRenderingContext2D;

/** How far down its picture a creature stands, as a share of the height. */
const BILLBOARD_GROUND = 0.9;

/** A billboard keeps its size in proportion to a cell; anything else is fitted into the canvas. */
export function drawSpriteWithHotspot(
  context: Context,
  size: number,
  { image, hsX, hsY }: VulturePicture,
  forBillboard: boolean,
): void {
  const scale = forBillboard ? size / VULTURE_TILE_SIZE : getFittingScale(size, image);
  const x = size / 2 + hsX * scale;
  const y = size * (forBillboard ? BILLBOARD_GROUND : 0.5) + hsY * scale;
  context.imageSmoothingEnabled = false;
  context.drawImage(image, x, y, image.width * scale, image.height * scale);
}

/** Turns the diamond that a floor is seen as from the side into the square that it is seen as from above. */
export function drawIsoFloorToTopDownTexture(
  context: Context,
  size: number,
  { image, hsX, hsY }: VulturePicture,
  fillToBorders: boolean,
): void {
  const p = size / image.width;
  const q = size / image.height;
  context.save();
  context.imageSmoothingEnabled = false;
  context.setTransform(p, -p, q, q, size / 2 + p * hsX + q * hsY, size / 2 - p * hsX + q * hsY);
  context.drawImage(image, 0, 0);
  context.restore();
  const pixels = context.getImageData(0, 0, size, size);
  dilateTransparentPixels(pixels.data, size, 2);
  if (fillToBorders) solidifyOpaqueTileToBorders(pixels.data, size);
  context.putImageData(pixels, 0, 0);
}

/** The whole picture as it was painted, in the middle of an empty canvas. */
export function drawSourcePicture(context: Context, size: number, { image }: VulturePicture): void {
  const scale = getFittingScale(size, image);
  const width = Math.max(1, Math.round(image.width * scale));
  const height = Math.max(1, Math.round(image.height * scale));
  context.clearRect(0, 0, size, size);
  context.drawImage(image, Math.floor((size - width) / 2), Math.floor((size - height) / 2), width, height);
}

function getFittingScale(size: number, { width, height }: HTMLImageElement): number {
  return Math.min(size / width, size / height);
}
