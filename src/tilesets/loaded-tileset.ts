import type { TileLayoutVersion } from '../config/tileset-table';
import { findTilesetByPath, findTilesetPathFor50Layout, type TilesetEntry } from '../config/tilesets';
import {
  needsLegacyTileRemap,
  remapLegacyTileIndex,
  unmapLegacyTileIndex,
} from '../glyphs/legacy-tile-remap';
import { loadTileGrid } from './atlas-image';
import { compileLegacyTilesetAtlasToNh5 } from './legacy-atlas';
import type { BackgroundRemovalOptions, TileSource } from './tile-cutting';
import { hasTile, type TileGrid } from './tile-grid';

/** A tileset that is ready for a game build: tiles are cut from its `atlas` in the numbering of the build. */
export interface LoadedTileset extends TileSource {
  /** Of `atlas`. */
  layoutVersion: TileLayoutVersion;
  /** As loaded; another one than `atlas` where that was put together for the build. */
  source: TileGrid;
  /** Where the image came from. An upload with a new image has the path of the old one, but another address. */
  assetUrl: string;
  /** The player's settings for this tileset: those of another one would cut holes into it. */
  backgroundRemoval: BackgroundRemovalOptions;
}

export type PreparedTileset = Omit<LoadedTileset, 'backgroundTile' | 'backgroundRemoval'>;

export async function prepareTileset(
  { path, assetUrl, tileLayoutVersion }: TilesetEntry,
  source: TileGrid,
  runtimeVersion: string,
): Promise<PreparedTileset> {
  const tileset = { path, assetUrl, source };
  if (!needsLegacyTileRemap(runtimeVersion, source.tileCount, tileLayoutVersion)) {
    return { ...tileset, atlas: source, layoutVersion: tileLayoutVersion };
  }
  const atlas = compileLegacyTilesetAtlasToNh5(source, await loadFuseBase(path));
  return { ...tileset, atlas, layoutVersion: '5.0' };
}

/** The same art drawn for the "5.0" layout. It only adds to an atlas that can do without. */
async function loadFuseBase(path: string): Promise<TileGrid | null> {
  const entry = findTilesetByPath(findTilesetPathFor50Layout(path));
  if (!entry) return null;
  try {
    return await loadTileGrid(entry);
  } catch (error) {
    console.warn(`Failed to load fuse base tileset atlas: ${entry.path}`, error);
    return null;
  }
}

/** Turns a tile that the player chose in the image as loaded into the numbering of the build. */
export function resolveOverrideTileIndexForRuntime(tileset: LoadedTileset | null, tileIndex: number): number {
  return isRearrangedTileset(tileset) ? unmapLegacyTileIndex(tileIndex) : tileIndex;
}

/** An atlas that was put together for the build has an empty tile where its source has none. */
export function lacksTile(tileset: LoadedTileset | null, tileIndex: number): boolean {
  return isRearrangedTileset(tileset) && !hasTile(tileset.source, remapLegacyTileIndex(tileIndex));
}

/** Its tiles were drawn for an older build. */
function isRearrangedTileset(tileset: LoadedTileset | null): tileset is LoadedTileset {
  return tileset !== null && tileset.atlas !== tileset.source;
}
