/*
 * Aims rays at a row of five floor cells and a wall, and checks which cell each ray meets first. A
 * case gives two points that make the ray, and the cell expected, or null for a miss.
 */
import { Ray, Vector3 } from 'three';
import { expect, test } from 'vitest';
import { findCellOnRay } from './cell-on-ray';
import type { TileKey } from './tile-key';
import type { TileMeshRecord } from './tile-mesh-record';

// A row of floor from 1 to 5 that ends at a wall.
const cells = new Map<TileKey, TileMeshRecord>(
  [1, 2, 3, 4, 5, 6].map((x) => [`${x},7`, { isWall: x === 6 } as TileMeshRecord]),
);

/**
 * In the world, whose y runs against the map's: the cell at y 7 lies at -7.
 */
type Place = [x: number, y: number, z: number];
test.each<[string, from: Place, to: Place, { x: number; y: number } | null]>([
  ['straight down on a floor', [3.2, -7.3, 9], [3.2, -7.3, 0], { x: 3, y: 7 }],
  ['slantwise over other cells on a floor', [1, -7, 3], [4.4, -7, 0], { x: 4, y: 7 }],
  ['on top of a wall', [2, -7, 9], [6.2, -7, 1], { x: 6, y: 7 }],
  ['on the side of a wall, before the floor behind it', [1, -7, 2], [9, -7, -1], { x: 6, y: 7 }],
  ['level with the eye on a wall', [2, -7, 0.6], [3, -7, 0.6], { x: 6, y: 7 }],
  ['over the wall', [2, -7, 0.6], [3, -7, 1.2], null],
  ['on nothing known', [3, -12, 9], [3, -12, 0], null],
  ['into empty distance', [2, -7, 0.6], [1, -7, 0.6], null],
])('a ray %s', (_name, from, to, cell) => {
  const origin = new Vector3(...from);
  // `to` gives only the direction, and the ray runs on past it: from x 2 towards 3 it still meets
  // the wall at 6.
  const direction = new Vector3(...to).sub(origin).normalize();
  const found = findCellOnRay(new Ray(origin, direction), cells);
  expect(found && { x: found.x, y: found.y }).toEqual(cell);
});
