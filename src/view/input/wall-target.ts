import { type Ray, Vector3 } from 'three';
import { DIRECTIONS } from '../../config/directions';
import { isBarrierGlyph } from '../../glyphs/cmap-terrain';
import { isIronBarsGlyph } from '../../glyphs/glyph-registry';
import { doBarsRunAcross } from '../art/vulture/wall-surroundings';
import { type CellOnRay, findCellOnRay } from '../map/cell-on-ray';
import { getTileKey, type TileKey } from '../map/tile-key';
import type { TileMeshRecord } from '../map/tile-mesh-record';
import { WORLD_TILE_SIZE, WORLD_WALL_HEIGHT } from '../scene/world-units';
import type { MapCell } from '../view-core';

type Cells = ReadonlyMap<TileKey, TileMeshRecord>;

/** From the edge of a block, as a share of its width. */
const CORNER_WIDTH = 0.14;
const HEIGHT_TOLERANCE = 1e-4;

const point = new Vector3();

/**
 * What the player means who points at a wall. Blocks hide the cells behind them, and rarely does anybody want a wall:
 * its top and its outside stand for what the ray meets behind, and the side towards a room for the floor before it.
 */
export function findMeantCell(
  ray: Ray,
  wall: CellOnRay,
  cells: Cells,
  isOpen: (block: TileMeshRecord) => boolean = () => false,
): MapCell {
  ray.at(wall.distance, point);
  const x = point.x / WORLD_TILE_SIZE;
  const y = -point.y / WORLD_TILE_SIZE;
  const fromMiddleX = x - wall.x;
  const fromMiddleY = y - wall.y;
  const isOnTop = point.z >= WORLD_WALL_HEIGHT - HEIGHT_TOLERANCE;
  const isAtCorner = Math.min(Math.abs(fromMiddleX), Math.abs(fromMiddleY)) >= 0.5 - CORNER_WIDTH;
  const isOnXSide = Math.abs(fromMiddleX) >= Math.abs(fromMiddleY);
  const faced = isOnXSide
    ? getTileKey(wall.x + Math.sign(fromMiddleX), wall.y)
    : getTileKey(wall.x, wall.y + Math.sign(fromMiddleY));
  const isInside = !isOnTop && cells.get(faced)?.isWall === false;
  const behind =
    isInside && !isAtCorner
      ? null
      : findCellOnRay(ray, cells, (block) => isPlainWall(block) || isOpen(block));
  return behind ?? (isInside ? findNearestAdjacentFloor(wall, { x, y }, cells) : null) ?? wall;
}

export function isPlainWall(record: TileMeshRecord | undefined): boolean {
  return record?.isWall === true && record.materialKind !== 'door' && !isBarrierGlyph(record.sourceGlyph);
}

/** In the isometric style, where bars are as thin as a door: one sees what is before and behind them. */
export function isPassedByRay({ origin, direction }: Ray, block: TileMeshRecord, cells: Cells): boolean {
  if (!isIronBarsGlyph(block.sourceGlyph)) return false;
  const { tileX: x, tileY: y } = block;
  const middle = point.set(x, -y, 0).multiplyScalar(WORLD_TILE_SIZE);
  const distances = [
    doBarsRunAcross(block, cells) ? (middle.y - origin.y) / direction.y : (middle.x - origin.x) / direction.x,
    -origin.z / direction.z,
  ];
  return !distances.some((distance) => {
    const fromMiddleX = origin.x + direction.x * distance - middle.x;
    const fromMiddleY = origin.y + direction.y * distance - middle.y;
    const height = origin.z + direction.z * distance;
    return (
      Math.max(Math.abs(fromMiddleX), Math.abs(fromMiddleY)) <= WORLD_TILE_SIZE / 2 &&
      height >= -HEIGHT_TOLERANCE &&
      height <= WORLD_WALL_HEIGHT
    );
  });
}

export function findNearestAdjacentFloor(wall: MapCell, place: MapCell, cells: Cells): MapCell | null {
  let nearest: MapCell | null = null;
  let shortest = Number.POSITIVE_INFINITY;
  for (const { dx, dy } of DIRECTIONS) {
    const cell = { x: wall.x + dx, y: wall.y + dy };
    const distance = Math.hypot(cell.x - place.x, cell.y - place.y);
    if (distance >= shortest || cells.get(getTileKey(cell.x, cell.y))?.isWall !== false) continue;
    nearest = cell;
    shortest = distance;
  }
  return nearest;
}
