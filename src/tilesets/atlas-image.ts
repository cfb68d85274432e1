import { computeTilesetTileSize } from '../config/tileset-defaults';
import type { TilesetEntry } from '../config/tilesets';
import { createTileGrid, type TileGrid } from './tile-grid';

export async function loadTileGrid({ path, assetUrl }: TilesetEntry): Promise<TileGrid> {
  const image = await loadTilesetImage(assetUrl || path);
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
