import { MAP_HEIGHT, MAP_WIDTH } from '../../map/map-size';

/** Each side of a cell has so many squares. */
const SQUARES_PER_CELL = 8;
const COLUMNS = MAP_WIDTH * SQUARES_PER_CELL;
const ROWS = MAP_HEIGHT * SQUARES_PER_CELL;

/** Bloody squares in a row. Places and lengths are in cells, from the level's south-west. */
export interface BloodStrip {
  left: number;
  bottom: number;
  length: number;
}

export const STRIP_HEIGHT = 1 / SQUARES_PER_CELL;

/** Which parts of a level's ground have blood on them: most of a bloody cell is clean, and drawing it costs the same. */
export class BloodSquares {
  private readonly bloodySquares = new Uint8Array(COLUMNS * ROWS);
  /** They have more bloody squares than `takeStrips` gave. */
  readonly changedCells = new Set<number>();

  constructor(private readonly pixelsPerCell: number) {}

  /** Takes the first and last column and row of pixels on the level. */
  add(left: number, bottom: number, right: number, top: number): void {
    const size = this.pixelsPerCell / SQUARES_PER_CELL;
    // Smoothed, pixels run over into their neighbours.
    const lastRow = Math.min(ROWS - 1, Math.floor((top + 1) / size));
    const lastColumn = Math.min(COLUMNS - 1, Math.floor((right + 1) / size));
    for (let row = Math.max(0, Math.floor((bottom - 1) / size)); row <= lastRow; row += 1) {
      for (let column = Math.max(0, Math.floor((left - 1) / size)); column <= lastColumn; column += 1) {
        if (this.bloodySquares[row * COLUMNS + column] === 1) continue;
        this.bloodySquares[row * COLUMNS + column] = 1;
        const cellRow = Math.floor(row / SQUARES_PER_CELL);
        this.changedCells.add(cellRow * MAP_WIDTH + Math.floor(column / SQUARES_PER_CELL));
      }
    }
  }

  takeStrips(cell: number): BloodStrip[] {
    this.changedCells.delete(cell);
    const strips: BloodStrip[] = [];
    const firstColumn = (cell % MAP_WIDTH) * SQUARES_PER_CELL;
    const firstRow = Math.floor(cell / MAP_WIDTH) * SQUARES_PER_CELL;
    for (let row = firstRow; row < firstRow + SQUARES_PER_CELL; row += 1) {
      let strip: BloodStrip | null = null;
      for (let column = firstColumn; column < firstColumn + SQUARES_PER_CELL; column += 1) {
        if (this.bloodySquares[row * COLUMNS + column] === 0) {
          strip = null;
          continue;
        }
        if (!strip) {
          strip = { left: column / SQUARES_PER_CELL, bottom: row / SQUARES_PER_CELL, length: 0 };
          strips.push(strip);
        }
        strip.length += 1 / SQUARES_PER_CELL;
      }
    }
    return strips;
  }
}
