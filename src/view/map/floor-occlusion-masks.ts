import type { BlockInsets } from '../scene/block-shapes';
import type { MapCell } from '../view-core';

// Edges and corners of a cell are counted clockwise, the edges from the north and the corners from the north-west. So
// edge 0 runs from corner 0 to corner 1, and the mask of either has the bits 1, 2, 4 and 8.

/** A block, as the floor beside it needs to know it. */
export interface OccludingWall {
  /** The corners that are cut off. */
  cutCorners: number;
  /** Of a narrowed door. */
  insets: BlockInsets | null;
}

/** From the floor's cell to another; null where no block stands. */
export type FindWall = (columns: number, rows: number) => OccludingWall | null;

/** Where a floor is dark. Of an edge's two ends, each has its own bit, clockwise from the north edge's west end. */
export interface OcclusionMasks {
  edgeMask: number;
  cornerMask: number;
  /** Ends beside a corner that is cut off the wall. */
  edgeCutMask: number;
  /** Ends where the wall ends, too. */
  edgeTerminalMask: number;
}

export const EDGES: readonly MapCell[] = [
  { x: 0, y: -1 },
  { x: 1, y: 0 },
  { x: 0, y: 1 },
  { x: -1, y: 0 },
];
export const CORNERS: readonly MapCell[] = [
  { x: -1, y: -1 },
  { x: 1, y: -1 },
  { x: 1, y: 1 },
  { x: -1, y: 1 },
];
const TOLERANCE = 0.005;

/**
 * For each edge, how far a place of the cell is along it from its first end, and how far from it. `x` and `y` go from the
 * north-west corner to the south-east one.
 */
export function measureFromEdges(x: number, y: number): [along: number, depth: number][] {
  return [
    [x, y],
    [y, 1 - x],
    [1 - x, 1 - y],
    [1 - y, x],
  ];
}

export function getEdgeEndBits(edge: number): { first: number; last: number } {
  return { first: 1 << (2 * edge), last: 2 << (2 * edge) };
}

export function computeFloorBlockAmbientOcclusionMasks(findWall: FindWall): OcclusionMasks {
  const masks = { edgeMask: 0, cornerMask: 0, edgeCutMask: 0, edgeTerminalMask: 0 };
  const walls = EDGES.map(({ x, y }, edge) => {
    const wall = findWall(x, y);
    return wall && isTrimmedDoorTransformBlockingFloorAmbientOcclusionEdge(wall.insets, edge) ? wall : null;
  });
  for (const [edge, wall] of walls.entries()) {
    if (!wall) continue;
    masks.edgeMask |= 1 << edge;
    const [previous, next, opposite] = [(edge + 3) % 4, (edge + 1) % 4, (edge + 2) % 4];
    const { first, last } = getEdgeEndBits(edge);
    const ends = [
      { bit: first, corner: edge, besideEdge: previous, wallCorner: previous },
      { bit: last, corner: next, besideEdge: next, wallCorner: opposite },
    ];
    for (const { bit, corner, besideEdge, wallCorner } of ends) {
      const { x, y } = CORNERS[corner];
      if (wall.cutCorners & (1 << wallCorner)) masks.edgeCutMask |= bit;
      else if (!walls[besideEdge] && !findWall(x, y)) masks.edgeTerminalMask |= bit;
    }
  }
  for (const corner of CORNERS.keys()) {
    const previous = (corner + 3) % 4;
    const ends = getEdgeEndBits(corner).first | getEdgeEndBits(previous).last;
    if (walls[corner] && walls[previous] && !(masks.edgeCutMask & ends)) masks.cornerMask |= 1 << corner;
  }
  return masks;
}

/** Whether a door still reaches the floor on whose given edge it stands. */
function isTrimmedDoorTransformBlockingFloorAmbientOcclusionEdge(
  insets: BlockInsets | null,
  edge: number,
): boolean {
  if (!insets) return true;
  const { north, east, south, west } = insets;
  return [south, west, north, east][edge] <= TOLERANCE;
}
