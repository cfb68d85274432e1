import type { ClientOptions } from '../../config/client-options';
import { isPixelHackTileset } from '../../config/tileset-defaults';
import { applySolidColorChromaKey, applyTilesetBackgroundRemoval } from '../../view/map/background-removal';
import { createDrawingContext } from '../../view/map/drawing-context';
import { drawTileOfGrid, hasTile, type TileGrid } from '../../view/map/tile-grid';
import type { LoadedTileAtlas } from './tileset-atlas';

/** Which background of a tile is to be cut away, as the player has set it for the map. */
export type TileBackgroundRemovalOptions = Pick<
  ClientOptions,
  'tilesetPath' | 'tilesetBackgroundRemovalMode' | 'tilesetBackgroundTileId' | 'tilesetSolidChromaKeyColorHex'
>;

/** The image of one tile as a data address; null when the atlas has none. */
export function renderAtlasTileDataUrl(
  atlas: LoadedTileAtlas,
  tileIndex: number,
  removal?: TileBackgroundRemovalOptions,
): string | null {
  const grid = getTileGrid(atlas);
  if (!grid || !hasTile(grid, tileIndex)) return null;
  const context = drawTile(grid, tileIndex);
  if (removal && removal.tilesetBackgroundRemovalMode !== 'none') removeBackground(context, grid, removal);
  return context.canvas.toDataURL();
}

function getTileGrid({ image, state }: LoadedTileAtlas): TileGrid | null {
  const { tileSourceSize: tileSize, columns, tileCount } = state;
  return image && { image, tileSize, columns, tileCount };
}

function drawTile(grid: TileGrid, tileIndex: number): CanvasRenderingContext2D {
  const { tileSize } = grid;
  const context = createDrawingContext('tile image', {
    width: tileSize,
    height: tileSize,
    willReadFrequently: true,
  });
  drawTileOfGrid(context, grid, tileIndex);
  return context;
}

function removeBackground(
  context: CanvasRenderingContext2D,
  grid: TileGrid,
  removal: TileBackgroundRemovalOptions,
): void {
  const readPixels = (from: CanvasRenderingContext2D) =>
    from.getImageData(0, 0, grid.tileSize, grid.tileSize);
  const tile = readPixels(context);
  const isPixelHack = isPixelHackTileset(removal.tilesetPath);
  if (removal.tilesetBackgroundRemovalMode === 'tile') {
    const background = readPixels(drawTile(grid, removal.tilesetBackgroundTileId));
    applyTilesetBackgroundRemoval(tile.data, background.data, isPixelHack);
  }
  if (removal.tilesetBackgroundRemovalMode === 'solid' || isPixelHack) {
    applySolidColorChromaKey(tile.data, removal.tilesetSolidChromaKeyColorHex);
  }
  context.putImageData(tile, 0, 0);
}
