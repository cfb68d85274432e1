import {
  BLOCK_SIDE_FACES,
  BLOCK_TOP_FACE,
  type CellFace,
  type CellPoint,
  createLevelFaces,
  createUprightFace,
  FLOOR_FACE,
} from './cell-faces';
import { WORLD_TILE_SIZE, WORLD_WALL_HEIGHT } from './world-units';

// Blocks that don't fill their cell, and the ground that is seen beside them.

type BlockSide = keyof typeof BLOCK_SIDE_FACES;

/** A face, and which picture it shows. */
export interface CutBlockFace {
  surface: BlockSide | 'top' | 'bevel' | 'ground';
  shape: CellFace;
}

/** The upright edges of a block, as the bits of a mask. */
export const BLOCK_CORNER = { northWest: 1, northEast: 2, southEast: 4, southWest: 8 } as const;

/** How much of each side a cut corner takes. */
export const CORNER_CUT_LENGTH = 0.25 * WORLD_TILE_SIZE;

/** Counter-clockwise from above, each with the signs of its place in the world. */
const CORNERS = [
  [BLOCK_CORNER.southWest, -1, -1],
  [BLOCK_CORNER.southEast, 1, -1],
  [BLOCK_CORNER.northEast, 1, 1],
  [BLOCK_CORNER.northWest, -1, 1],
] as const;

/** By the mask of the corners that are cut. */
const BEVELLED_BLOCKS = Array.from({ length: 16 }, (_, corners) => createBevelledBlock(corners));

export function getBevelledBlock(corners: number): readonly CutBlockFace[] {
  return BEVELLED_BLOCKS[corners];
}

function createBevelledBlock(cutCorners: number): CutBlockFace[] {
  const outline: CellPoint[] = [];
  const ground: CellFace[] = [];
  for (const [corner, x, y] of CORNERS) {
    const tip: CellPoint = [(x * WORLD_TILE_SIZE) / 2, (y * WORLD_TILE_SIZE) / 2];
    if ((cutCorners & corner) === 0) {
      outline.push(tip);
      continue;
    }
    const besideX: CellPoint = [tip[0] - x * CORNER_CUT_LENGTH, tip[1]];
    const besideY: CellPoint = [tip[0], tip[1] - y * CORNER_CUT_LENGTH];
    const [first, second] = x === y ? [besideY, besideX] : [besideX, besideY];
    outline.push(first, second);
    ground.push(...createLevelFaces([tip, second, first], 0));
  }
  return [
    ...createLevelFaces(outline, WORLD_WALL_HEIGHT).map((shape) => ({ surface: 'top', shape }) as const),
    ...outline.map((left, index) => createSide(left, outline[(index + 1) % outline.length])),
    ...ground.map((shape) => ({ surface: 'ground', shape }) as const),
  ];
}

function createSide(left: CellPoint, right: CellPoint): CutBlockFace {
  if (left[0] !== right[0] && left[1] !== right[1]) {
    return { surface: 'bevel', shape: createUprightFace(left, right, null) };
  }
  const surface = left[0] === right[0] ? (left[0] > 0 ? 'east' : 'west') : left[1] > 0 ? 'north' : 'south';
  return { surface, shape: createUprightFace(left, right, BLOCK_SIDE_FACES[surface].towards) };
}

/** How far each side of a block stands back from the edge of its cell. */
export type BlockInsets = Record<BlockSide, number>;

/** Each face keeps its whole picture. */
export function createNarrowedBlock(insets: BlockInsets): CutBlockFace[] {
  const narrow = (shape: CellFace): CellFace => ({
    ...shape,
    corners: shape.corners.map((place, index) => {
      if (index % 3 === 0) return place < 0 ? place + insets.west : place - insets.east;
      if (index % 3 === 1) return place < 0 ? place + insets.south : place - insets.north;
      return place;
    }),
  });
  const sides = (['north', 'east', 'south', 'west'] as const).map((surface) => {
    const shape = narrow(BLOCK_SIDE_FACES[surface]);
    return { surface, shape: insets[surface] > 0 ? { ...shape, towards: null } : shape };
  });
  return [
    { surface: 'top', shape: narrow(BLOCK_TOP_FACE) },
    ...sides,
    { surface: 'ground', shape: FLOOR_FACE },
  ];
}
