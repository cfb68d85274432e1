import { deflateSync, inflateSync, strFromU8, strToU8 } from 'fflate';
import type { MapCell } from '../view-core';
import type { RememberedTerrain } from './terrain-memory';

/** All that the view remembers of the cells of a level. */
export interface RememberedLevel extends RememberedTerrain {
  /** Which they are depends on the way that the hero has taken. */
  inferredWalls: readonly MapCell[];
}

/** A game has dozens of levels, whose cells are much alike: packed, a level takes a few kilobytes. */
export type PackedLevel = Uint8Array;

export function packLevel(
  terrain: RememberedTerrain,
  inferredWalls: RememberedLevel['inferredWalls'],
): PackedLevel {
  const lists = [
    [...terrain.lastKnownTerrain],
    [...terrain.flatFeatureUnderPlayerCache],
    [...terrain.suppressedLootLikeUnderPlayerCacheKeys],
    [...terrain.litFloors],
    inferredWalls,
  ];
  return deflateSync(strToU8(JSON.stringify(lists)), { level: 1 });
}

export function unpackLevel(packed: PackedLevel): RememberedLevel {
  const [terrain, features, suppressed, litFloors, inferredWalls] = JSON.parse(
    strFromU8(inflateSync(packed)),
  );
  return {
    lastKnownTerrain: new Map(terrain),
    flatFeatureUnderPlayerCache: new Map(features),
    suppressedLootLikeUnderPlayerCacheKeys: new Set(suppressed),
    litFloors: new Set(litFloors),
    inferredWalls,
  };
}
