import { MAP_HEIGHT, MAP_WIDTH } from '../../map/map-size';
import { WORLD_TILE_SIZE } from '../../scene/world-units';
import type { MapCell } from '../../view-core';
import { BloodSquares } from './blood-squares';

export const MAX_BLOOD_DENSITY = 2048;

/** Rows of the grid count from the south, those of the map from the north. */
export function getMapCell(cell: number): MapCell {
  return { x: cell % MAP_WIDTH, y: MAP_HEIGHT - 1 - Math.floor(cell / MAP_WIDTH) };
}

/** How much blood lies on each pixel of a level's ground. Its rows run north, as y does in the world. */
export class BloodGrid {
  readonly width: number;
  readonly height: number;
  readonly pixelsPerWorldUnit: number;
  /** From 0 to `MAX_BLOOD_DENSITY`. The system gives it memory only where there is blood. */
  readonly density: Uint16Array;
  /** The cells with blood on them, by their place in the grid: row by row, from the south. */
  readonly bloodyCells = new Set<number>();
  /** Those that look different from what is on screen. */
  readonly changedCells = new Set<number>();
  /** The parts of cells that have to be drawn. */
  readonly squares: BloodSquares;

  constructor(readonly pixelsPerCell: number) {
    this.squares = new BloodSquares(pixelsPerCell);
    this.width = MAP_WIDTH * pixelsPerCell;
    this.height = MAP_HEIGHT * pixelsPerCell;
    this.pixelsPerWorldUnit = pixelsPerCell / WORLD_TILE_SIZE;
    this.density = new Uint16Array(this.width * this.height);
  }

  /** The map reaches from the middle of the first pixel to that of the last. */
  findPixelX(worldX: number): number {
    return ((worldX / WORLD_TILE_SIZE + 0.5) * (this.width - 1)) / MAP_WIDTH;
  }

  findPixelY(worldY: number): number {
    return this.height - 1 - ((0.5 - worldY / WORLD_TILE_SIZE) * (this.height - 1)) / MAP_HEIGHT;
  }

  /** Takes the first and last column and row of pixels that have more blood now. */
  markBloodGroundDirtyRect(left: number, bottom: number, right: number, top: number): void {
    this.squares.add(left, bottom, right, top);
    const size = this.pixelsPerCell;
    for (let row = Math.floor(bottom / size); row <= Math.floor(top / size); row += 1) {
      for (let column = Math.floor(left / size); column <= Math.floor(right / size); column += 1) {
        this.bloodyCells.add(row * MAP_WIDTH + column);
        this.changedCells.add(row * MAP_WIDTH + column);
      }
    }
  }

  markAllChanged(): void {
    for (const cell of this.bloodyCells) this.changedCells.add(cell);
  }

  /** Copies what lies on a cell, row by row. */
  readCell(cell: number, square: Uint16Array): void {
    const size = this.pixelsPerCell;
    for (let row = 0; row < size; row += 1) {
      const start = this.findFirstPixel(cell) + row * this.width;
      square.set(this.density.subarray(start, start + size), row * size);
    }
  }

  /** Adds what once lay on a cell; where there is more now, that stays. */
  mergeCell(cell: number, square: Uint16Array): void {
    const size = this.pixelsPerCell;
    for (let row = 0; row < size; row += 1) {
      const start = this.findFirstPixel(cell) + row * this.width;
      for (let column = 0; column < size; column += 1) {
        const known = square[row * size + column];
        if (known > this.density[start + column]) this.density[start + column] = known;
      }
    }
    const left = (cell % MAP_WIDTH) * size;
    const bottom = Math.floor(cell / MAP_WIDTH) * size;
    this.squares.add(left, bottom, left + size - 1, bottom + size - 1);
    this.bloodyCells.add(cell);
    this.changedCells.add(cell);
  }

  /** Of a cell's pixel in the south-west. */
  private findFirstPixel(cell: number): number {
    const row = Math.floor(cell / MAP_WIDTH);
    return (row * this.width + (cell % MAP_WIDTH)) * this.pixelsPerCell;
  }
}
