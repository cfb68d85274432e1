import { type Ray, Vector3 } from 'three';
import { DIRECTIONS } from '../../config/directions';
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
export function findMeantCell(ray: Ray, wall: CellOnRay, cells: Cells): MapCell {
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
  const behind = isInside && !isAtCorner ? null : findCellOnRay(ray, cells, isPlainWall);
  return behind ?? (isInside ? findNearestAdjacentFloor(wall, { x, y }, cells) : null) ?? wall;
}

export function isPlainWall(record: TileMeshRecord | undefined): boolean {
  return record?.isWall === true && record.materialKind !== 'door';
}

function findNearestAdjacentFloor(wall: MapCell, place: MapCell, cells: Cells): MapCell | null {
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
