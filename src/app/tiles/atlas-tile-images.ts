import type { ClientOptions } from '../../config/client-options';
import { captureBackgroundTile, cutOutTile, cutTile } from '../../tilesets/tile-cutting';
import { hasTile, type TileGrid } from '../../tilesets/tile-grid';
import type { LoadedTileAtlas } from './tileset-atlas';

/** Which background of a tile is to be cut away, as the player has set it for the map. */
export type TileBackgroundRemovalOptions = Pick<
  ClientOptions,
  'tilesetPath' | 'tilesetBackgroundRemovalMode' | 'tilesetBackgroundTileId' | 'tilesetSolidChromaKeyColorHex'
>;

/** The image of one tile as a data address; null when the atlas has none. */
export function renderAtlasTileDataUrl(
  loaded: LoadedTileAtlas,
  tileIndex: number,
  removal?: TileBackgroundRemovalOptions,
): string | null {
  const atlas = getTileGrid(loaded);
  if (!atlas || !hasTile(atlas, tileIndex)) return null;
  if (!removal) return cutTile(atlas, tileIndex).canvas.toDataURL();
  const backgroundTile = captureBackgroundTile(atlas, removal.tilesetBackgroundTileId);
  const source = { path: removal.tilesetPath, atlas, backgroundTile };
  return cutOutTile(source, tileIndex, removal).canvas.toDataURL();
}

function getTileGrid({ image, state }: LoadedTileAtlas): TileGrid | null {
  const { tileSourceSize: tileSize, columns, tileCount } = state;
  return image && { image, tileSize, columns, tileCount };
}
