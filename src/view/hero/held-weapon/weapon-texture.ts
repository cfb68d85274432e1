import { CanvasTexture, LinearFilter } from 'three';
import { createReadableSquare } from '../../../tilesets/drawing-context';
import type { FpsHeldWeaponTileFlipState } from './built-in-tile-flips';

/** The tile's pixels are enlarged to about this edge, so that their borders are smooth at every angle. */
const TEXTURE_EDGE = 512;

export function createFpsHeldWeaponFlippedTexture(
  tile: HTMLCanvasElement,
  { flipX, flipY, flipDiagonal }: FpsHeldWeaponTileFlipState,
): CanvasTexture {
  const size = tile.width * Math.max(1, Math.floor(TEXTURE_EDGE / tile.width));
  const context = createReadableSquare('held weapon', size);
  context.imageSmoothingEnabled = false;
  // The last transformation is done first.
  context.translate(flipX ? size : 0, flipY ? size : 0);
  context.scale(flipX ? -1 : 1, flipY ? -1 : 1);
  if (flipDiagonal) context.transform(0, 1, 1, 0, 0, 0);
  context.drawImage(tile, 0, 0, size, size);
  const texture = new CanvasTexture(context.canvas);
  // It is never seen so small that smaller copies would help, and to choose among them takes time.
  texture.generateMipmaps = false;
  texture.minFilter = LinearFilter;
  return texture;
}
