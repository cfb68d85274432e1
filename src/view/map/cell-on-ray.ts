import type { Ray } from 'three';
import { WORLD_TILE_SIZE, WORLD_WALL_HEIGHT } from '../scene/world-units';
import type { MapCell } from '../view-core';
import { getTileKey, type TileKey } from './tile-key';
import type { TileMeshRecord } from './tile-mesh-record';

/** Beyond the width of a map. */
const MOST_DISTANCE = 100 * WORLD_TILE_SIZE;
/** From the border of a cell, a little into it. */
const INTO_CELL = 1e-6;

export interface CellOnRay extends MapCell {
  /** From the origin of the ray. */
  distance: number;
}

/**
 * Ray casting: the first cell whose floor or block a ray meets. It goes from cell to cell along the ray, as a DDA does:
 * thousands of faces need not be tried.
 */
export function findCellOnRay(
  { origin, direction }: Ray,
  cells: ReadonlyMap<TileKey, TileMeshRecord>,
  isSeenThrough: (block: TileMeshRecord) => boolean = () => false,
): CellOnRay | null {
  const isFalling = direction.z < 0;
  const findHeight = (z: number) => (z - origin.z) / direction.z;
  let distance = isFalling ? Math.max(0, findHeight(WORLD_WALL_HEIGHT)) : 0;
  const end = Math.min(distance + MOST_DISTANCE, findHeight(isFalling ? 0 : WORLD_WALL_HEIGHT));
  while (distance < end) {
    const x = Math.round((origin.x + direction.x * (distance + INTO_CELL)) / WORLD_TILE_SIZE);
    const y = Math.round(-(origin.y + direction.y * (distance + INTO_CELL)) / WORLD_TILE_SIZE);
    const record = cells.get(getTileKey(x, y));
    const entry = distance;
    distance = Math.min(
      findBorder(origin.x, direction.x, x * WORLD_TILE_SIZE),
      findBorder(origin.y, direction.y, -y * WORLD_TILE_SIZE),
    );
    if (!record) continue;
    if (record.isWall) {
      if (!isSeenThrough(record)) return { x, y, distance: entry };
    } else if (isFalling && distance >= end) return { x, y, distance: end };
  }
  return null;
}

/** How far along the ray a cell ends, on one axis of the world. */
function findBorder(origin: number, direction: number, middle: number): number {
  if (direction === 0) return Number.POSITIVE_INFINITY;
  return (middle + (Math.sign(direction) * WORLD_TILE_SIZE) / 2 - origin) / direction;
}
