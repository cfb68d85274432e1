import type { CSSProperties } from 'react';
import type { LoadedTileAtlas } from './tileset-atlas';
import './atlas-tile.css';

/** Pixels. Tiles are shown about this large, in whole multiples or parts of their own size. */
const SHOWN_SIZE = 56;

function resolveShownTileSize(tileSize: number): number {
  return tileSize <= SHOWN_SIZE
    ? tileSize * Math.round(SHOWN_SIZE / tileSize)
    : tileSize / Math.round(tileSize / SHOWN_SIZE);
}

/** For the element around `AtlasTile`s: the image that they show parts of. */
export function getAtlasStyle({ image, state }: LoadedTileAtlas): CSSProperties {
  const tileSize = resolveShownTileSize(state.tileSourceSize);
  return {
    '--vrl-atlas-image': image ? `url("${image.src}")` : 'none',
    '--vrl-atlas-width': `${((image?.naturalWidth ?? 0) * tileSize) / state.tileSourceSize}px`,
    '--vrl-atlas-tile-size': `${tileSize}px`,
  } as CSSProperties;
}

interface AtlasTileProps {
  tileId: number;
  /** Of the atlas. */
  columns: number;
}

/**
 * For an element of the class "vrl-atlas-tile": it begins with a window onto the atlas image, so that thousands of
 * tiles cost no pictures of their own.
 */
export function getAtlasTileStyle({ tileId, columns }: AtlasTileProps): CSSProperties {
  const row = Math.floor(tileId / columns);
  return { '--vrl-atlas-column': tileId % columns, '--vrl-atlas-row': row } as CSSProperties;
}

export function AtlasTile(props: AtlasTileProps) {
  return <span className="vrl-atlas-tile" style={getAtlasTileStyle(props)} />;
}
