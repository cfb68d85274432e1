// Which cells the hero sees: a clear line from his own cell, and light there or an arm's length.
import { CELLS, COLUMNS, cellAt, isInside, isLit, Level } from './level';
import { blocksSight, CellFlag } from './terrain';

/** 1 where nothing stands between the hero and the cell, lit or not. */
const inLine: StaticArray<u8> = new StaticArray<u8>(CELLS);
/** 1 where the hero sees what is there. */
export const inSight: StaticArray<u8> = new StaticArray<u8>(CELLS);

const MAX_DISTANCE: i32 = COLUMNS;

function isOpaqueAt(level: Level, cell: i32): bool {
  return blocksSight(level.terrain[cell]) || (level.flags[cell] & CellFlag.Boulder) != 0;
}

function markLine(x: i32, y: i32): void {
  if (isInside(x, y)) inLine[cellAt(x, y)] = 1;
}

/**
 * Recursive shadowcasting in one octant, row by row away from the eye; `start` and `end` are the slopes still open.
 * `xx` to `yy` turn the octant to its place.
 */
function castLight(
  level: Level,
  eyeX: i32,
  eyeY: i32,
  row: i32,
  start: f32,
  end: f32,
  xx: i32,
  xy: i32,
  yx: i32,
  yy: i32,
): void {
  if (start < end) return;
  let open = start;
  let nextStart = start;
  let isBlocked = false;
  for (let distance = row; distance <= MAX_DISTANCE && !isBlocked; distance++) {
    const deltaY = -distance;
    let isAnyInside = false;
    for (let deltaX = -distance; deltaX <= 0; deltaX++) {
      const leftSlope = (<f32>deltaX - 0.5) / (<f32>deltaY + 0.5);
      const rightSlope = (<f32>deltaX + 0.5) / (<f32>deltaY - 0.5);
      if (open < rightSlope) continue;
      if (end > leftSlope) break;
      const x = eyeX + deltaX * xx + deltaY * xy;
      const y = eyeY + deltaX * yx + deltaY * yy;
      if (!isInside(x, y)) continue;
      isAnyInside = true;
      inLine[cellAt(x, y)] = 1;
      const isOpaque = isOpaqueAt(level, cellAt(x, y));
      if (isBlocked) {
        if (isOpaque) {
          nextStart = rightSlope;
        } else {
          isBlocked = false;
          open = nextStart;
        }
      } else if (isOpaque) {
        isBlocked = true;
        castLight(level, eyeX, eyeY, distance + 1, open, leftSlope, xx, xy, yx, yy);
        nextStart = rightSlope;
      }
    }
    if (!isAnyInside) return;
  }
}

/** `lightRadius` is 1 for an arm's length; a lamp reaches further. */
export function look(level: Level, x: i32, y: i32, lightRadius: i32, isBlind: bool): void {
  inLine.fill(0);
  inSight.fill(0);
  markLine(x, y);
  inSight[cellAt(x, y)] = 1;
  if (isBlind) return;
  castLight(level, x, y, 1, 1, 0, 1, 0, 0, 1);
  castLight(level, x, y, 1, 1, 0, 0, 1, 1, 0);
  castLight(level, x, y, 1, 1, 0, 0, -1, 1, 0);
  castLight(level, x, y, 1, 1, 0, -1, 0, 0, 1);
  castLight(level, x, y, 1, 1, 0, -1, 0, 0, -1);
  castLight(level, x, y, 1, 1, 0, 0, -1, -1, 0);
  castLight(level, x, y, 1, 1, 0, 0, 1, -1, 0);
  castLight(level, x, y, 1, 1, 0, 1, 0, 0, -1);
  for (let cell = 0; cell < CELLS; cell++) {
    if (inLine[cell] == 0) continue;
    const cellX = cell % COLUMNS;
    const cellY = cell / COLUMNS;
    const isNear = max(abs(cellX - x), abs(cellY - y)) <= lightRadius;
    if (isNear || isLit(level, cellX, cellY)) inSight[cell] = 1;
  }
}

export function sees(x: i32, y: i32): bool {
  return isInside(x, y) && inSight[cellAt(x, y)] != 0;
}

/** For monsters that look at each other or throw: every cell between the two lets sight through. */
export function isClearPath(level: Level, fromX: i32, fromY: i32, toX: i32, toY: i32): bool {
  const steps = max(abs(toX - fromX), abs(toY - fromY));
  for (let i = 1; i < steps; i++) {
    const x = fromX + <i32>Math.round(<f64>((toX - fromX) * i) / <f64>steps);
    const y = fromY + <i32>Math.round(<f64>((toY - fromY) * i) / <f64>steps);
    if (isOpaqueAt(level, cellAt(x, y))) return false;
  }
  return true;
}
