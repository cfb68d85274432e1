/*
 * Sends a particle of radius 0.1 against a small hand-made tile map and compares its place and
 * speed after one call. The rows cover a miss, a bounce, a particle already leaving, one above the
 * wall, one inside it and one on the seam of two walls.
 */
import { Vector3 } from 'three';
import { expect, test } from 'vitest';
import type { WorldView } from '../../world-view';
import { resolveCollidableParticleWallCollision } from './particle-walls';

/** Two walls in a row from west to east. */
const view = {
  tileRenderer: {
    tileMap: new Map([
      ['5,3', { isWall: true }],
      ['6,3', { isWall: true }],
      ['5,4', { isWall: false }],
    ]),
  },
} as unknown as WorldView;

type Numbers = [x: number, y: number, z: number];

// For the second row, the particle is 0.05 too deep, so x goes from 4.45 to 4.4. Speed 1 towards
// the wall becomes 0.78 * (1 - 1.5) = -0.39, and 2 along it becomes 1.56.
test.each<[string, Numbers, Numbers, Numbers, Numbers]>([
  ['flies by', [4.3, -3, 0.5], [1, 2, 3], [4.3, -3, 0.5], [1, 2, 3]],
  ['is thrown back', [4.45, -3, 0.5], [1, 2, 3], [4.4, -3, 0.5], [-0.39, 1.56, 3]],
  ['comes away by itself', [4.45, -3, 0.5], [-1, 2, 3], [4.4, -3, 0.5], [-1, 2, 3]],
  ['passes above', [4.45, -3, 1.3], [1, 2, 3], [4.45, -3, 1.3], [1, 2, 3]],
  ['leaves by the nearest side', [5.2, -3.4, 0.5], [0, 1, 0], [5.2, -3.6, 0.5], [0, -0.39, 0]],
  ['slides along the row', [5.5, -3.55, 0.5], [2, 0, 0], [5.5, -3.6, 0.5], [2, 0, 0]],
])('what meets a wall %s', (_, place, speed, placeAfter, speedAfter) => {
  const position = new Vector3(...place);
  const velocity = new Vector3(...speed);
  resolveCollidableParticleWallCollision(view, position, velocity, 0.1, 0.5);
  // Adding 0 turns -0 into 0, which toEqual tells apart.
  const round = (vector: Vector3) => vector.toArray().map((value) => Math.round(value * 1000) / 1000 + 0);
  expect([round(position), round(velocity)]).toEqual([placeAfter, speedAfter]);
});
