/*
 * Loads tileset atlas images by URL, either decoded in full, ready to be cut into a tile grid, or
 * just far enough to tell their size.
 */
import { computeTilesetTileSize } from '../config/tileset-defaults';
import type { TilesetEntry } from '../config/tilesets';
import { createTileGrid, type TileGrid } from './tile-grid';

export async function loadTileGrid({ path, assetUrl }: TilesetEntry): Promise<TileGrid> {
  const image = await loadTilesetImage(assetUrl || path);
  // The tile size depends on the picture's width, so the grid has to wait for the loaded image.
  return createTileGrid(image, computeTilesetTileSize(image.width, path));
}

export async function loadTilesetImage(url: string): Promise<HTMLImageElement> {
  const image = new Image();
  image.src = url;
  try {
    await image.decode();
  } catch (error) {
    throw new Error(`Failed to load tileset atlas image: ${url}`, { cause: error });
  }
  return image;
}

/** In points. It is known before the picture is unpacked, which may need more memory than there is. */
export async function measureImage(url: string): Promise<number> {
  const image = new Image();
  await new Promise((resolve, reject) => {
    // Both handlers are set before the source, so neither event can be missed.
    image.onload = resolve;
    image.onerror = reject;
    image.src = url;
  });
  return image.naturalWidth * image.naturalHeight;
}
