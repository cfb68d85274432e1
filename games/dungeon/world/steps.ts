// Ways over the ground: where a step may lead, and how far it is to the hero.

import { hasBoulder } from './ground';
import { CELLS, COLUMNS, cellAt, isInside, Level, terrainAt } from './level';
import { blocksSteps, hasDoorFrame, isClosedDoor, isDeep, Terrain } from './terrain';

export const FAR: u16 = 0xffff;

/** Steps from each cell to the hero; doors count as passable. */
const distances: StaticArray<u16> = new StaticArray<u16>(CELLS);
const edge: StaticArray<u16> = new StaticArray<u16>(CELLS);

/** Nobody passes a door frame diagonally. */
export function isDoorInTheWay(level: Level, x: i32, y: i32, dx: i32, dy: i32): bool {
  if (dx == 0 || dy == 0) return false;
  return hasDoorFrame(terrainAt(level, x, y)) || hasDoorFrame(terrainAt(level, x + dx, y + dy));
}

export function canStep(level: Level, x: i32, y: i32, dx: i32, dy: i32): bool {
  if (!isInside(x + dx, y + dy)) return false;
  const terrain = terrainAt(level, x + dx, y + dy);
  return !blocksSteps(terrain) && !hasBoulder(level, x + dx, y + dy) && !isDoorInTheWay(level, x, y, dx, dy);
}

/**
 * A breadth-first search from a cell over everything that can be walked; water, lava and boulders are walked around.
 * `isKnownOnly` keeps to what the hero has seen, so that his way gives no secrets away.
 */
export function measureDistances(level: Level, toX: i32, toY: i32, isKnownOnly: bool = false): void {
  distances.fill(FAR);
  const start = cellAt(toX, toY);
  distances[start] = 0;
  edge[0] = <u16>start;
  let first = 0;
  let last = 1;
  while (first < last) {
    const cell = <i32>edge[first++];
    const x = cell % COLUMNS;
    const y = cell / COLUMNS;
    for (let dy = -1; dy <= 1; dy++) {
      for (let dx = -1; dx <= 1; dx++) {
        if (!isInside(x + dx, y + dy)) continue;
        const next = cellAt(x + dx, y + dy);
        if (distances[next] != FAR || (isKnownOnly && level.remembered[next] == 0)) continue;
        const terrain = <i32>level.terrain[next];
        if (blocksSteps(terrain) && !isClosedDoor(terrain)) continue;
        // A way through a lock would end there, though another one may lead around it.
        if (isKnownOnly && terrain == Terrain.LockedDoor) continue;
        if (isDeep(terrain) || hasBoulder(level, x + dx, y + dy)) continue;
        if (isDoorInTheWay(level, x, y, dx, dy)) continue;
        distances[next] = distances[cell] + 1;
        edge[last++] = <u16>next;
      }
    }
  }
}

/** A very large number where no way leads. */
export function distanceAt(x: i32, y: i32): i32 {
  return isInside(x, y) ? distances[cellAt(x, y)] : FAR;
}
