import { computeTilesetTileSize, getTilesetTilesPerRow } from '../../config/tileset-defaults';
import { DEFAULT_TILE_SIZE, getTilesetAssetUrl, isVultureTilesetPath } from '../../config/tilesets';
import { loadTilesetImage } from '../../tilesets/atlas-image';

/** The atlas image from which the interface cuts its tile pictures. */
export interface TileAtlasState {
  tilesetPath: string;
  loaded: boolean;
  failed: boolean;
  /** Edge of a tile in the image, in pixels. */
  tileSourceSize: number;
  columns: number;
  rows: number;
  tileCount: number;
}

export interface LoadedTileAtlas {
  state: TileAtlasState;
  /** Null unless the atlas is loaded. */
  image: HTMLImageElement | null;
}

function createEmptyTileAtlasState(): TileAtlasState {
  return {
    tilesetPath: '',
    loaded: false,
    failed: false,
    tileSourceSize: DEFAULT_TILE_SIZE,
    columns: 0,
    rows: 0,
    tileCount: 0,
  };
}

export function createEmptyTileAtlas(): LoadedTileAtlas {
  return { state: createEmptyTileAtlasState(), image: null };
}

/** An image that cannot be read, or holds no whole tile, gives a failed atlas, and so does art that has none. */
export async function loadTileAtlas(tilesetPath: string): Promise<LoadedTileAtlas> {
  const failure = { state: { ...createEmptyTileAtlasState(), tilesetPath, failed: true }, image: null };
  if (isVultureTilesetPath(tilesetPath)) return failure;
  try {
    const image = await loadTilesetImage(getTilesetAssetUrl(tilesetPath) ?? tilesetPath);
    const state = measureTileAtlas(tilesetPath, image.naturalWidth, image.naturalHeight);
    return { state, image: state.loaded ? image : null };
  } catch {
    return failure;
  }
}

export function measureTileAtlas(tilesetPath: string, width: number, height: number): TileAtlasState {
  const tileSourceSize = computeTilesetTileSize(width, tilesetPath);
  const columns = getTilesetTilesPerRow(tilesetPath);
  const rows = Math.floor(Math.trunc(height) / tileSourceSize);
  const tileCount = columns * rows;
  return {
    tilesetPath,
    loaded: tileCount > 0,
    failed: tileCount === 0,
    tileSourceSize,
    columns,
    rows,
    tileCount,
  };
}
