import { BoxGeometry } from 'three';
import { WORLD_TILE_SIZE, WORLD_WALL_HEIGHT } from './world-units';

/** A block's materials: one for all four sides, one for the top. Each slot costs a draw call a block. */
export const BLOCK_MATERIAL_SLOTS = { sides: 0, top: 1 } as const;

const INDICES_PER_FACE = 6;

/**
 * A block around its own centre. The box's own texture coordinates assume that y is up; here the sides carry
 * their picture upright in a world where z is. It has no bottom, for nobody ever sees one.
 */
export function createUprightWallBlockGeometry(): BoxGeometry {
  const geometry = new BoxGeometry(WORLD_TILE_SIZE, WORLD_TILE_SIZE, WORLD_WALL_HEIGHT);
  const { position, normal, uv } = geometry.attributes;
  for (let vertex = 0; vertex < position.count; vertex += 1) {
    const x = position.getX(vertex) / WORLD_TILE_SIZE;
    const y = position.getY(vertex) / WORLD_TILE_SIZE;
    const height = position.getZ(vertex) / WORLD_WALL_HEIGHT + 0.5;
    if (normal.getZ(vertex) !== 0) {
      uv.setXY(vertex, x + 0.5, y + 0.5);
    } else {
      // To the right of who looks at the face from outside.
      const right = normal.getX(vertex) * y - normal.getY(vertex) * x;
      uv.setXY(vertex, right + 0.5, height);
    }
  }
  geometry.clearGroups();
  geometry.addGroup(0, 4 * INDICES_PER_FACE, BLOCK_MATERIAL_SLOTS.sides);
  geometry.addGroup(4 * INDICES_PER_FACE, INDICES_PER_FACE, BLOCK_MATERIAL_SLOTS.top);
  return geometry;
}
