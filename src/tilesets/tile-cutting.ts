import type { ClientOptions } from '../config/client-options';
import { isPixelHackTileset } from '../config/tileset-defaults';
import { applySolidColorChromaKey, applyTilesetBackgroundRemoval } from './background-removal';
import { createReadableSquare } from './drawing-context';
import { drawTileOfGrid, hasTile, type TileGrid } from './tile-grid';

/** The tile that shows nothing but background. */
export interface BackgroundTile {
  /** In the image as loaded. */
  tileIndex: number;
  canvas: HTMLCanvasElement;
  /** Red, green, blue and alpha, row by row. */
  pixels: Uint8ClampedArray;
}

/** What tiles are cut from. */
export interface TileSource {
  path: string;
  atlas: TileGrid;
  /** Null where the atlas has no such tile. */
  backgroundTile: BackgroundTile | null;
}

/** How the player wants backgrounds cut away. */
export type BackgroundRemovalOptions = Pick<
  ClientOptions,
  'tilesetBackgroundRemovalMode' | 'tilesetSolidChromaKeyColorHex'
>;

/** The player counts tiles as they see them, in the image as loaded. */
export function captureBackgroundTile(atlas: TileGrid, tileIndex: number): BackgroundTile | null {
  if (!hasTile(atlas, tileIndex)) return null;
  const context = cutTile(atlas, tileIndex);
  // A monster in every layout: nobody chose a background. What shows in its corner is the background.
  if (tileIndex === 0) fillWithCorner(context, atlas.tileSize);
  return { tileIndex, canvas: context.canvas, pixels: readTile(context, atlas).data };
}

/** The tile on a canvas of its own; a tile that the atlas lacks leaves that transparent. */
export function cutTile(atlas: TileGrid, tileIndex: number): CanvasRenderingContext2D {
  const { tileSize } = atlas;
  const context = createReadableSquare('tile canvas', tileSize);
  drawTileOfGrid(context, atlas, tileIndex);
  return context;
}

/** The tile without the background that it was drawn on, as far as the player's settings want that. */
export function cutOutTile(
  { path, atlas, backgroundTile }: TileSource,
  tileIndex: number,
  options: BackgroundRemovalOptions,
  /** It was drawn on the ground that this tile shows. */
  groundTileIndex: number | null = null,
): CanvasRenderingContext2D {
  const { tilesetBackgroundRemovalMode: mode, tilesetSolidChromaKeyColorHex } = options;
  const context = cutTile(atlas, tileIndex);
  if (mode === 'none') return context;
  const tile = readTile(context, atlas);
  // It was drawn on two backgrounds.
  const isPixelHack = isPixelHackTileset(path);
  if (mode === 'tile' && backgroundTile) {
    applyTilesetBackgroundRemoval(tile.data, backgroundTile.pixels, isPixelHack);
  }
  if (groundTileIndex !== null && hasTile(atlas, groundTileIndex)) {
    const ground = readTile(cutTile(atlas, groundTileIndex), atlas);
    applyTilesetBackgroundRemoval(tile.data, ground.data, isPixelHack);
  }
  if (mode === 'solid' || isPixelHack) applySolidColorChromaKey(tile.data, tilesetSolidChromaKeyColorHex);
  context.putImageData(tile, 0, 0);
  return context;
}

function readTile(context: CanvasRenderingContext2D, { tileSize }: TileGrid): ImageData {
  return context.getImageData(0, 0, tileSize, tileSize);
}

function fillWithCorner(context: CanvasRenderingContext2D, size: number): void {
  context.globalCompositeOperation = 'copy';
  context.drawImage(context.canvas, 0, 0, 1, 1, 0, 0, size, size);
}
