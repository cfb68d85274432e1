import {
  remapLegacyTileIndexSigned,
  TILE_LAYOUT_50_COLUMNS,
  TILE_LAYOUT_50_ROWS,
  TILE_LAYOUT_50_TILE_COUNT,
} from '../glyphs/legacy-tile-remap';
import { createDrawingContext } from './drawing-context';
import { createTileGrid, drawTileOfGrid, hasTile, type TileGrid } from './tile-grid';

/**
 * The "5.0" build counts its tiles in a layout of its own; an atlas made for the older one is put together anew.
 * Tiles that no atlas has stay transparent.
 */
export function compileLegacyTilesetAtlasToNh5(legacy: TileGrid, fuseBase: TileGrid | null): TileGrid {
  const size = legacy.tileSize;
  const context = createDrawingContext('compiled tileset atlas canvas', {
    width: TILE_LAYOUT_50_COLUMNS * size,
    height: TILE_LAYOUT_50_ROWS * size,
  });
  context.imageSmoothingEnabled = false;
  for (let tileIndex = 0; tileIndex < TILE_LAYOUT_50_TILE_COUNT; tileIndex += 1) {
    const origin = resolveTileOrigin(tileIndex, legacy, fuseBase);
    const x = (tileIndex % TILE_LAYOUT_50_COLUMNS) * size;
    const y = Math.floor(tileIndex / TILE_LAYOUT_50_COLUMNS) * size;
    drawTileOfGrid(context, origin.atlas, origin.tileIndex, { x, y, size });
  }
  return createTileGrid(context.canvas, size);
}

/**
 * Things that the older layout has no tile for come from the same art drawn for the "5.0" layout, the fuse base.
 * Without one they look like what they resemble most.
 */
function resolveTileOrigin(
  tileIndex: number,
  legacy: TileGrid,
  fuseBase: TileGrid | null,
): { atlas: TileGrid; tileIndex: number } {
  const legacyTileIndex = remapLegacyTileIndexSigned(tileIndex);
  if (legacyTileIndex < 0 && fuseBase && hasTile(fuseBase, tileIndex)) return { atlas: fuseBase, tileIndex };
  return { atlas: legacy, tileIndex: Math.abs(legacyTileIndex) };
}
