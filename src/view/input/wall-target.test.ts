import { Ray, Vector3 } from 'three';
import { expect, test } from 'vitest';
import { findCellOnRay } from '../map/cell-on-ray';
import type { TileKey } from '../map/tile-key';
import type { TileMeshRecord } from '../map/tile-mesh-record';
import { findMeantCell } from './wall-target';

/** Two rooms with a wall between them, in which there is a closed door. */
const MAP = ['.....', '.....', '##+##', '.....', '.....'];
const cells = new Map<TileKey, TileMeshRecord>(
  MAP.flatMap((row, y) =>
    [...row].map((character, x): [TileKey, TileMeshRecord] => {
      const materialKind = character === '+' ? 'door' : 'wall';
      return [`${x},${y}`, { isWall: character !== '.', materialKind } as TileMeshRecord];
    }),
  ),
);

type Place = [x: number, y: number, z: number];
test.each<[string, from: Place, to: Place, meant: string]>([
  ['the top of a wall, for the floor behind', [1, -6, 4], [1, -1.6, 1], '1,0'],
  ['the top of a wall with nothing behind', [1, -2, 9], [1, -2, 1], '1,2'],
  ['the side towards a room, for the floor before it', [1, -6, 2], [1.1, -2.5, 0.5], '1,3'],
  ['the edge of a wall, for what is behind', [0.6, -6, 2], [0.6, -2.5, 0.9], '1,0'],
])('%s', (_name, from, to, meant) => {
  const origin = new Vector3(...from);
  const ray = new Ray(origin, new Vector3(...to).sub(origin).normalize());
  const hit = findCellOnRay(ray, cells);
  expect(hit).toMatchObject({ y: 2 });
  const { x, y } = findMeantCell(ray, hit ?? { x: 0, y: 0, distance: 0 }, cells);
  expect(`${x},${y}`).toBe(meant);
});
