import { isDoorGlyph, isVerticalDoorGlyph } from '../../glyphs/glyph-registry';
import { BLOCK_CORNER, type BlockInsets, CORNER_CUT_LENGTH } from '../scene/block-shapes';
import { CORNERS, type OccludingWall } from './floor-occlusion-masks';
import { getTileKey, type TileKey } from './tile-key';
import type { TileMeshRecord } from './tile-mesh-record';

// In first person one looks past the corners of walls: where a diagonal step leads around one, it is cut.

type Cells = Pick<ReadonlyMap<TileKey, TileMeshRecord>, 'get'>;

function isDoor({ materialKind, tileTextureSourceGlyph, sourceGlyph }: TileMeshRecord): boolean {
  return materialKind === 'door' || isDoorGlyph(tileTextureSourceGlyph) || isDoorGlyph(sourceGlyph);
}

/** Closed doors count, for they open. What was never seen doesn't. */
function isPassable(cells: Cells, x: number, y: number): boolean {
  const cell = cells.get(getTileKey(x, y));
  return cell !== undefined && (!cell.isWall || isDoor(cell));
}

/** Whether the blocks around a cell are cut in the same way, whichever of the two stands on it. */
export function cutsAlike(one: TileMeshRecord, other: TileMeshRecord): boolean {
  if (one.isWall !== other.isWall || isDoor(one) !== isDoor(other)) return false;
  return !isDoor(one) || one.tileTextureSourceGlyph === other.tileTextureSourceGlyph;
}

/** Walls are cut at their corners, and doors at their sides. */
export function findBlockCuts(cells: Cells, block: TileMeshRecord): OccludingWall {
  if (isDoor(block)) return { cutCorners: 0, insets: findDoorInsets(cells, block) };
  return { cutCorners: findCutCorners(cells, block), insets: null };
}

/** The mask of the corners of a wall that are cut: both cells beside such a corner are passable. */
function findCutCorners(cells: Cells, { tileX, tileY, floorUnderlay }: TileMeshRecord): number {
  // One sees through iron bars anyway.
  if (floorUnderlay) return 0;
  let corners = 0;
  for (const [corner, { x, y }] of CORNERS.entries()) {
    if (isPassable(cells, tileX + x, tileY) && isPassable(cells, tileX, tileY + y)) corners |= 1 << corner;
  }
  return corners;
}

/** A closed door must not stick out past the cut walls beside it. Null when it fills its cell. */
function findDoorInsets(cells: Cells, door: TileMeshRecord): BlockInsets | null {
  const { northWest, northEast, southEast, southWest } = BLOCK_CORNER;
  const findCutBeside = (dx: number, dy: number) => {
    const cell = cells.get(getTileKey(door.tileX + dx, door.tileY + dy));
    return cell?.isWall && !isDoor(cell) ? findCutCorners(cells, cell) : 0;
  };
  const [north, east, south, west] = [
    findCutBeside(0, -1),
    findCutBeside(1, 0),
    findCutBeside(0, 1),
    findCutBeside(-1, 0),
  ];
  const inset = (cut: number) => (cut === 0 ? 0 : CORNER_CUT_LENGTH);
  const across = {
    north: 0,
    east: inset((north & southEast) | (south & northEast)),
    south: 0,
    west: inset((north & southWest) | (south & northWest)),
  };
  const along = {
    north: inset((east & northWest) | (west & northEast)),
    east: 0,
    south: inset((east & southWest) | (west & southEast)),
    west: 0,
  };
  const difference = across.west + across.east - along.south - along.north;
  if (difference === 0 && across.west + across.east === 0) return null;
  const isNarrowedAcross =
    difference > 0 || (difference === 0 && isVerticalDoorGlyph(door.tileTextureSourceGlyph));
  return isNarrowedAcross ? across : along;
}
