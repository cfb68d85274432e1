import { isDoorGlyph, isVerticalDoorGlyph } from '../../glyphs/glyph-registry';
import { BLOCK_CORNER, type BlockInsets, CORNER_CUT_LENGTH } from '../scene/block-shapes';
import { getTileKey, type TileKey } from './tile-key';
import type { TileMeshRecord } from './tile-mesh-record';

// In first person one looks past the corners of walls: where a diagonal step leads around one, it is cut.

type Cells = ReadonlyMap<TileKey, TileMeshRecord>;

/** On the map, the way from a cell to the corner. */
const CORNERS = [
  [BLOCK_CORNER.northWest, -1, -1],
  [BLOCK_CORNER.northEast, 1, -1],
  [BLOCK_CORNER.southEast, 1, 1],
  [BLOCK_CORNER.southWest, -1, 1],
] as const;

export function isDoor({ materialKind, tileTextureSourceGlyph, sourceGlyph }: TileMeshRecord): boolean {
  return materialKind === 'door' || isDoorGlyph(tileTextureSourceGlyph) || isDoorGlyph(sourceGlyph);
}

/** Closed doors count, for they open. What was never seen doesn't. */
function isPassable(cells: Cells, x: number, y: number): boolean {
  const cell = cells.get(getTileKey(x, y));
  return cell !== undefined && (!cell.isWall || isDoor(cell));
}

/** The mask of the corners of a wall that are cut: both cells beside such a corner are passable. */
export function findCutCorners(cells: Cells, x: number, y: number): number {
  let corners = 0;
  for (const [corner, dx, dy] of CORNERS) {
    if (isPassable(cells, x + dx, y) && isPassable(cells, x, y + dy)) corners |= corner;
  }
  return corners;
}

/** A closed door must not stick out past the cut walls beside it. Null when it fills its cell. */
export function findDoorInsets(cells: Cells, door: TileMeshRecord): BlockInsets | null {
  const { northWest, northEast, southEast, southWest } = BLOCK_CORNER;
  const findCutBeside = (dx: number, dy: number) => {
    const [x, y] = [door.tileX + dx, door.tileY + dy];
    const cell = cells.get(getTileKey(x, y));
    return cell?.isWall && !isDoor(cell) ? findCutCorners(cells, x, y) : 0;
  };
  const [north, east, south, west] = [
    findCutBeside(0, -1),
    findCutBeside(1, 0),
    findCutBeside(0, 1),
    findCutBeside(-1, 0),
  ];
  const inset = (cut: number) => (cut === 0 ? 0 : CORNER_CUT_LENGTH);
  const across = {
    west: inset((north & southWest) | (south & northWest)),
    east: inset((north & southEast) | (south & northEast)),
  };
  const along = {
    south: inset((east & southWest) | (west & southEast)),
    north: inset((east & northWest) | (west & northEast)),
  };
  const difference = across.west + across.east - along.south - along.north;
  if (difference === 0 && across.west + across.east === 0) return null;
  const isNarrowedAcross =
    difference > 0 || (difference === 0 && isVerticalDoorGlyph(door.tileTextureSourceGlyph));
  return isNarrowedAcross ? { ...across, south: 0, north: 0 } : { ...along, west: 0, east: 0 };
}
