import type { MapCell } from '../view-core';
import { isOnMap, MAP_WIDTH } from './map-size';

/** Of cells, from its upper left corner on the map. */
export interface CellBox extends MapCell {
  width: number;
  height: number;
}

/**
 * Greedy meshing: parts the cells of a map into few boxes, the largest first. `kinds` has a number for each cell: 0 for
 * those that are in none. A box holds only cells of one kind.
 */
export function joinCells(kinds: Uint8Array, longestSide: number): CellBox[] {
  const left = kinds.slice();
  const boxes: CellBox[] = [];
  let candidates = findCandidates(left, longestSide);
  while (candidates.length > 0) {
    for (const box of candidates) {
      const indexes = listIndexes(box);
      if (indexes.some((index) => left[index] === 0)) continue;
      for (const index of indexes) left[index] = 0;
      boxes.push(box);
    }
    candidates = findCandidates(left, longestSide);
  }
  return boxes;
}

function findCandidates(kinds: Uint8Array, longestSide: number): CellBox[] {
  const boxes: CellBox[] = [];
  for (const [index, kind] of kinds.entries()) {
    const [x, y] = [index % MAP_WIDTH, Math.floor(index / MAP_WIDTH)];
    if (kind !== 0) boxes.push(findLargestBox(kinds, { x, y }, longestSide));
  }
  return boxes.sort((one, other) => other.width * other.height - one.width * one.height);
}

/** Of those that begin at the cell. */
function findLargestBox(kinds: Uint8Array, { x, y }: MapCell, longestSide: number): CellBox {
  const kind = kinds[y * MAP_WIDTH + x];
  let largest = { x, y, width: 0, height: 0 };
  let width = longestSide;
  for (let height = 1; width > 0 && height <= longestSide; height += 1) {
    const row = y + height - 1;
    let reach = 0;
    while (reach < width && isOnMap(x + reach, row) && kinds[row * MAP_WIDTH + x + reach] === kind)
      reach += 1;
    width = reach;
    if (width * height > largest.width * largest.height) largest = { x, y, width, height };
  }
  return largest;
}

function listIndexes({ x, y, width, height }: CellBox): number[] {
  return Array.from(
    { length: width * height },
    (_, index) => (y + Math.floor(index / width)) * MAP_WIDTH + x + (index % width),
  );
}
