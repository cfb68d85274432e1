import { type CellFace, FLOOR_FACE } from '../scene/cell-faces';
import { WORLD_TILE_SIZE } from '../scene/world-units';
import type { MapCell } from '../view-core';
import { BlockedDirections, type Span } from './blocked-directions';
import { isOnMap, MAP_HEIGHT, MAP_WIDTH } from './map-size';

/** The upper faces of a block: together they are convex and cover the middle of the cell. */
export type BlockShape = readonly CellFace[];

/**
 * Marks the cells that an eye between the walls can't see, as blocks stand before them. All cells are listed row by row;
 * `eye` is a place on the map.
 */
export function hideBehindBlocks(
  hiddenCells: Uint8Array,
  blocks: readonly (BlockShape | null)[],
  eye: MapCell,
): void {
  const directions = new BlockedDirections();
  const [middleX, middleY] = [Math.round(eye.x), Math.round(eye.y)];
  // From inside, blocks are transparent.
  const isInside = isOnMap(middleX, middleY) && blocks[middleY * MAP_WIDTH + middleX] !== null;
  hiddenCells.fill(isInside ? 0 : 1);
  if (isInside) return;
  // In ever wider squares round the eye: only what stands on an inner one can hide a cell.
  for (let radius = 0; radius < MAP_WIDTH && !directions.areAll; radius += 1) {
    const blockedSpans: Span[] = [];
    const lastRow = Math.min(MAP_HEIGHT - 1, middleY + radius);
    for (let y = Math.max(0, middleY - radius); y <= lastRow; y += 1) {
      const step = Math.abs(y - middleY) === radius ? 1 : 2 * radius;
      for (let x = middleX - radius; x <= middleX + radius; x += step) {
        if (!isOnMap(x, y)) continue;
        const span = measureSpan(eye, x, y, FLOOR_FACE);
        if (span && directions.include(span)) continue;
        hiddenCells[y * MAP_WIDTH + x] = 0;
        blockedSpans.push(...measureBlock(eye, x, y, blocks[y * MAP_WIDTH + x]));
      }
    }
    for (const span of blockedSpans) directions.add(span);
  }
}

function measureBlock(eye: MapCell, x: number, y: number, shape: BlockShape | null): Span[] {
  return (shape ?? []).flatMap((face) => measureSpan(eye, x, y, face) ?? []);
}

/** The directions in which a face on a cell is seen, and the middle of the cell; null for an eye that touches it. */
function measureSpan(eye: MapCell, x: number, y: number, { corners }: CellFace): Span | null {
  const middle = getDirection(x - eye.x, y - eye.y);
  if (middle === null) return null;
  const span = { from: middle, to: middle };
  for (let corner = 0; corner < corners.length; corner += 3) {
    const cornerX = x + corners[corner] / WORLD_TILE_SIZE;
    const cornerY = y - corners[corner + 1] / WORLD_TILE_SIZE;
    let direction = getDirection(cornerX - eye.x, cornerY - eye.y);
    if (direction === null) return null;
    if (direction - middle > 2) direction -= 4;
    else if (direction - middle < -2) direction += 4;
    span.from = Math.min(span.from, direction);
    span.to = Math.max(span.to, direction);
  }
  return span;
}

/** A pseudo-angle, which grows from 0 to 4 on the way round; null for no way at all. */
function getDirection(x: number, y: number): number | null {
  const length = Math.abs(x) + Math.abs(y);
  if (length < 1e-6) return null;
  const rise = y / length;
  if (x < 0) return 2 - rise;
  return rise < 0 ? 4 + rise : rise;
}
