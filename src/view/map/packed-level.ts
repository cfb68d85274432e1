import { deflateSync, inflateSync, strFromU8, strToU8 } from 'fflate';
import type { MapCell } from '../view-core';
import type { RememberedTerrain } from './terrain-memory';
import type { TileKey } from './tile-key';
import type { TileStateSignature } from './tile-state-signature';

/** All that the view remembers of the cells of a level. */
export interface RememberedLevel extends RememberedTerrain {
  tileStateCache: ReadonlyMap<TileKey, TileStateSignature>;
  /** Which they are depends on the way that the hero has taken. */
  inferredWalls: readonly MapCell[];
}

/** A game has dozens of levels, whose cells are much alike: packed, a level takes a few kilobytes. */
export type PackedLevel = Uint8Array;

export function packLevel(
  tileStateCache: RememberedLevel['tileStateCache'],
  terrain: RememberedTerrain,
  inferredWalls: RememberedLevel['inferredWalls'],
): PackedLevel {
  const lists = [
    [...tileStateCache],
    [...terrain.lastKnownTerrain],
    [...terrain.flatFeatureUnderPlayerCache],
    [...terrain.suppressedLootLikeUnderPlayerCacheKeys],
    inferredWalls,
  ];
  return deflateSync(strToU8(JSON.stringify(lists)), { level: 1 });
}

export function unpackLevel(packed: PackedLevel): RememberedLevel {
  const [states, terrain, features, suppressed, inferredWalls] = JSON.parse(strFromU8(inflateSync(packed)));
  return {
    tileStateCache: new Map(states),
    lastKnownTerrain: new Map(terrain),
    flatFeatureUnderPlayerCache: new Map(features),
    suppressedLootLikeUnderPlayerCacheKeys: new Set(suppressed),
    inferredWalls,
  };
}
