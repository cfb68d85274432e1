import type { BloodGrid } from './blood-grid';

/** The blood of a level that the hero has left. */
export interface BloodGroundCacheSnapshot {
  pixelsPerCell: number;
  /** By their place in the grid. */
  cells: readonly number[];
  /** Run-length encoded, cell by cell: how many clean pixels follow, how many bloody ones, and the densities of these. */
  packedDensity: Uint16Array;
}

/** Most of a bloody cell is clean, so this takes a tenth of the memory, and far less time than real compression. */
export function packBlood(grid: BloodGrid): BloodGroundCacheSnapshot {
  const cells = [...grid.bloodyCells];
  const square = new Uint16Array(grid.pixelsPerCell ** 2);
  // Enough even if every other pixel is clean.
  const packed = new Uint16Array(2 * (square.length + 1) * cells.length);
  let length = 0;
  for (const cell of cells) {
    grid.readCell(cell, square);
    let index = 0;
    while (index < square.length) {
      const clean = index;
      while (index < square.length && square[index] === 0) index += 1;
      const bloody = index;
      while (index < square.length && square[index] > 0) index += 1;
      packed[length] = bloody - clean;
      packed[length + 1] = index - bloody;
      packed.set(square.subarray(bloody, index), length + 2);
      length += 2 + index - bloody;
    }
  }
  return { pixelsPerCell: grid.pixelsPerCell, cells, packedDensity: packed.slice(0, length) };
}

/** Adds the blood to what lies there already. */
export function unpackBlood({ cells, packedDensity }: BloodGroundCacheSnapshot, grid: BloodGrid): void {
  const square = new Uint16Array(grid.pixelsPerCell ** 2);
  let next = 0;
  for (const cell of cells) {
    square.fill(0);
    let index = 0;
    while (index < square.length) {
      const bloody = index + packedDensity[next];
      const end = next + 2 + packedDensity[next + 1];
      square.set(packedDensity.subarray(next + 2, end), bloody);
      index = bloody + end - next - 2;
      next = end;
    }
    grid.mergeCell(cell, square);
  }
}
