import { MathUtils, type Vector3 } from 'three';
import { getTileKey } from '../../map/tile-key';
import { WORLD_TILE_SIZE, WORLD_WALL_HEIGHT } from '../../scene/world-units';
import type { WorldView } from '../../world-view';

/** What flies higher passes over walls. */
const HIGHEST_CONTACT_Z = WORLD_WALL_HEIGHT + 0.22;
/** Of the speed along the ground, what is left after a contact. */
const FRICTION = 0.78;
const HALF_CELL = WORLD_TILE_SIZE / 2;

/** Pushes what flies out of the walls around it and throws it back. Changes `position` and `velocity`. */
export function resolveCollidableParticleWallCollision(
  { tileRenderer: { tileMap } }: Pick<WorldView, 'tileRenderer'>,
  position: Vector3,
  velocity: Vector3,
  radius: number,
  restitution: number,
): void {
  if (position.z > HIGHEST_CONTACT_Z) return;
  const column = Math.round(position.x / WORLD_TILE_SIZE);
  const row = Math.round(-position.y / WORLD_TILE_SIZE);
  for (let x = column - 1; x <= column + 1; x += 1) {
    for (let y = row - 1; y <= row + 1; y += 1) {
      // First, as most cells are out of reach.
      const isInReach =
        Math.abs(position.x - x * WORLD_TILE_SIZE) < HALF_CELL + radius &&
        Math.abs(position.y + y * WORLD_TILE_SIZE) < HALF_CELL + radius;
      if (isInReach && tileMap.get(getTileKey(x, y))?.isWall)
        resolveCollidableParticleAgainstWallTile(position, velocity, radius, x, y, restitution);
    }
  }
}

/** Of one wall, seen from above. */
function resolveCollidableParticleAgainstWallTile(
  position: Vector3,
  velocity: Vector3,
  radius: number,
  column: number,
  row: number,
  restitution: number,
): void {
  // From the middle of the wall.
  const x = position.x - column * WORLD_TILE_SIZE;
  const y = position.y + row * WORLD_TILE_SIZE;
  let normalX = x - MathUtils.clamp(x, -HALF_CELL, HALF_CELL);
  let normalY = y - MathUtils.clamp(y, -HALF_CELL, HALF_CELL);
  let depth = radius;
  const distance = Math.hypot(normalX, normalY);
  if (distance >= radius) return;
  if (distance > 1e-4) {
    normalX /= distance;
    normalY /= distance;
    depth -= distance;
  } else if (Math.abs(x) >= Math.abs(y)) {
    // Within the wall: out by the nearest side.
    normalX = x > 0 ? 1 : -1;
    normalY = 0;
    depth += HALF_CELL - Math.abs(x);
  } else {
    normalX = 0;
    normalY = y > 0 ? 1 : -1;
    depth += HALF_CELL - Math.abs(y);
  }
  position.x += normalX * depth;
  position.y += normalY * depth;
  const speedOut = velocity.x * normalX + velocity.y * normalY;
  if (speedOut >= 0) return;
  velocity.x = FRICTION * (velocity.x - (1 + restitution) * speedOut * normalX);
  velocity.y = FRICTION * (velocity.y - (1 + restitution) * speedOut * normalY);
}
