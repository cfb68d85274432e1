import { WORLD_TILE_SIZE, WORLD_WALL_HEIGHT } from './world-units';

/** One side of a cell as a quad. Its four corners go counter-clockwise from the picture's lower left. */
export interface CellFace {
  /** From the cell's middle on the ground, in the world. */
  corners: readonly number[];
  /** Where it looks, once for each corner. */
  normals: readonly number[];
  /** On the map, the way to the cell that it faces; null for a face that looks up. */
  towards: { x: number; y: number } | null;
}

/** The place of each corner in the face's picture. */
export const PICTURE_CORNERS = [0, 0, 1, 0, 1, 1, 0, 1] as const;

export const FLOOR_FACE = createLevelFace(0);
export const BLOCK_TOP_FACE = createLevelFace(WORLD_WALL_HEIGHT);
/** By the directions of the map. A block has no bottom, for nobody ever sees one. */
export const BLOCK_SIDE_FACES = {
  north: createSideFace(0, -1),
  east: createSideFace(1, 0),
  south: createSideFace(0, 1),
  west: createSideFace(-1, 0),
};

function createLevelFace(z: number): CellFace {
  const half = WORLD_TILE_SIZE / 2;
  return {
    corners: [-half, -half, z, half, -half, z, half, half, z, -half, half, z],
    normals: repeatForCorners(0, 0, 1),
    towards: null,
  };
}

/** Carries its picture upright. Rows of the map run towards negative y in the world. */
function createSideFace(x: number, y: number): CellFace {
  const half = WORLD_TILE_SIZE / 2;
  const [middleX, middleY] = [x * half, -y * half];
  // From the middle to the right of who looks at the face.
  const [rightX, rightY] = [y * half, x * half];
  const left = [middleX - rightX, middleY - rightY];
  const right = [middleX + rightX, middleY + rightY];
  return {
    corners: [...left, 0, ...right, 0, ...right, WORLD_WALL_HEIGHT, ...left, WORLD_WALL_HEIGHT],
    normals: repeatForCorners(x, -y, 0),
    towards: { x, y },
  };
}

function repeatForCorners(...values: number[]): number[] {
  return [...values, ...values, ...values, ...values];
}
