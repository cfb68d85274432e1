import { WORLD_TILE_SIZE, WORLD_WALL_HEIGHT } from './world-units';

/** On the ground in the world, from the cell's middle. */
export type CellPoint = readonly [x: number, y: number];

/** One side of a cell as a quad. Its four corners go counter-clockwise from the picture's lower left. */
export interface CellFace {
  /** From the cell's middle on the ground, in the world. */
  corners: readonly number[];
  /** Where it looks, once for each corner. */
  normals: readonly number[];
  /** The place of each corner in the picture. */
  pictureCorners: readonly number[];
  /** On the map, the way to the cell whose block would cover it; null for a face that none covers. */
  towards: { x: number; y: number } | null;
}

/** Of a face that shows its whole picture. */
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

/** A low block's share of the height of a whole one. */
const LOW_BLOCK_HEIGHT = 0.25;

export const LOW_BLOCK_TOP_FACE = createLevelFace(LOW_BLOCK_HEIGHT * WORLD_WALL_HEIGHT);
export const LOW_BLOCK_SIDE_FACES = {
  north: cutToLowBlock(BLOCK_SIDE_FACES.north),
  east: cutToLowBlock(BLOCK_SIDE_FACES.east),
  south: cutToLowBlock(BLOCK_SIDE_FACES.south),
  west: cutToLowBlock(BLOCK_SIDE_FACES.west),
};

/** The lower part of the face and of its picture. */
function cutToLowBlock(face: CellFace): CellFace {
  return {
    ...face,
    corners: face.corners.map((place, index) => (index % 3 === 2 ? place * LOW_BLOCK_HEIGHT : place)),
    pictureCorners: face.pictureCorners.map((place, index) =>
      index % 2 === 1 ? place * LOW_BLOCK_HEIGHT : place,
    ),
  };
}

function createLevelFace(z: number): CellFace {
  const half = WORLD_TILE_SIZE / 2;
  return {
    corners: [-half, -half, z, half, -half, z, half, half, z, -half, half, z],
    normals: repeatForCorners(0, 0, 1),
    pictureCorners: PICTURE_CORNERS,
    towards: null,
  };
}

/**
 * Any convex outline, counter-clockwise from above, as quads that show its part of the cell's picture. A triangle is
 * a quad whose last two corners are one.
 */
export function createLevelFaces(outline: readonly CellPoint[], z: number): CellFace[] {
  const faces: CellFace[] = [];
  for (let index = 1; index < outline.length - 1; index += 2) {
    const last = outline[Math.min(index + 2, outline.length - 1)];
    const points = [outline[0], outline[index], outline[index + 1], last];
    faces.push({
      corners: points.flatMap(([x, y]) => [x, y, z]),
      normals: repeatForCorners(0, 0, 1),
      pictureCorners: points.flat().map((place) => place / WORLD_TILE_SIZE + 0.5),
      towards: null,
    });
  }
  return faces;
}

/** Carries its picture upright. Rows of the map run towards negative y in the world. */
function createSideFace(x: number, y: number, distance = WORLD_TILE_SIZE / 2): CellFace {
  const half = WORLD_TILE_SIZE / 2;
  const [middleX, middleY] = [x * distance, -y * distance];
  // From the middle to the right of who looks at the face.
  const [rightX, rightY] = [y * half, x * half];
  const left: CellPoint = [middleX - rightX, middleY - rightY];
  const right: CellPoint = [middleX + rightX, middleY + rightY];
  return createUprightFace(left, right, { x, y });
}

/** Between two points, as who looks at the face sees them. */
export function createUprightFace(left: CellPoint, right: CellPoint, towards: CellFace['towards']): CellFace {
  const [alongX, alongY] = [right[0] - left[0], right[1] - left[1]];
  const length = Math.hypot(alongX, alongY);
  return {
    corners: [...left, 0, ...right, 0, ...right, WORLD_WALL_HEIGHT, ...left, WORLD_WALL_HEIGHT],
    normals: repeatForCorners(alongY / length, -alongX / length, 0),
    pictureCorners: PICTURE_CORNERS,
    towards,
  };
}

function repeatForCorners(...values: number[]): number[] {
  return [...values, ...values, ...values, ...values];
}

/** From the middle of the cell to either side of a door. */
const HALF_DOOR_THICKNESS = 0.003 * WORLD_TILE_SIZE;

/**
 * The two sides of a door, by where one passes through it: east and west, or south and north. Pictures of the side that
 * looks north are upside down.
 */
export const DOOR_FACES = {
  ew: { front: createDoorFace(1, 0), back: createDoorFace(-1, 0) },
  sn: { front: turnPicture(createDoorFace(0, -1)), back: createDoorFace(0, 1) },
};

/** Beside who passes through an open door, from the middle of the cell. */
const OPEN_LEAF_DISTANCE = 0.47 * WORLD_TILE_SIZE;

/** The leaf of an open door, against the wall beside it, by where one passes through. */
export const OPEN_LEAF_FACES = {
  ew: { ...createSideFace(0, 1, -OPEN_LEAF_DISTANCE), towards: null },
  sn: { ...createSideFace(1, 0, -OPEN_LEAF_DISTANCE), towards: null },
};

function createDoorFace(x: number, y: number): CellFace {
  return { ...createSideFace(x, y, HALF_DOOR_THICKNESS), towards: null };
}

function turnPicture(face: CellFace): CellFace {
  return { ...face, pictureCorners: face.pictureCorners.map((place) => 1 - place) };
}
