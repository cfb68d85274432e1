import { type CellFace, FLOOR_FACE } from '../scene/cell-faces';
import { WORLD_TILE_SIZE } from '../scene/world-units';
import { isOnMap, MAP_HEIGHT, MAP_WIDTH } from './map-size';
import { SeenDirections, type Span } from './seen-directions';

/** On the map, in cells; rows count downwards. */
interface Eye {
  x: number;
  y: number;
}

/** The upper faces of a block: together they are convex and cover the middle of the cell. */
export type BlockShape = readonly CellFace[];

/** Knows which cells an eye between the walls can't see, as blocks stand before them: nothing there has to be drawn. */
export class LineOfSight {
  private readonly blocks: (BlockShape | null)[] = new Array(MAP_WIDTH * MAP_HEIGHT).fill(null);
  private hiddenCells = new Uint8Array(MAP_WIDTH * MAP_HEIGHT);
  private lastHiddenCells = new Uint8Array(MAP_WIDTH * MAP_HEIGHT);
  /** Since the eye last looked. */
  private haveBlocksChanged = false;
  private eye: Eye | null = null;

  /** `shape` is null for a cell past which one sees. */
  setBlock(x: number, y: number, shape: BlockShape | null): void {
    const index = y * MAP_WIDTH + x;
    if (!isOnMap(x, y) || (shape === null && this.blocks[index] === null)) return;
    this.blocks[index] = shape;
    this.haveBlocksChanged = true;
  }

  clear(): void {
    this.blocks.fill(null);
    this.hiddenCells.fill(0);
    this.eye = null;
  }

  isHidden(x: number, y: number): boolean {
    return isOnMap(x, y) && this.hiddenCells[y * MAP_WIDTH + x] === 1;
  }

  /** Null is an eye above the walls, which sees all. Gives the cells that are hidden now and weren't, and the others. */
  lookFrom(eye: Eye | null): { x: number; y: number }[] {
    const isSameView = eye?.x === this.eye?.x && eye?.y === this.eye?.y;
    if (isSameView && (eye === null || !this.haveBlocksChanged)) return [];
    this.eye = eye;
    this.haveBlocksChanged = false;
    [this.hiddenCells, this.lastHiddenCells] = [this.lastHiddenCells, this.hiddenCells];
    if (eye) this.hideCells(eye);
    else this.hiddenCells.fill(0);
    const changes: { x: number; y: number }[] = [];
    for (let index = 0; index < this.hiddenCells.length; index += 1) {
      if (this.hiddenCells[index] === this.lastHiddenCells[index]) continue;
      changes.push({ x: index % MAP_WIDTH, y: Math.floor(index / MAP_WIDTH) });
    }
    return changes;
  }

  /** Goes round the eye in ever wider squares: only what stands on an inner one can hide a cell. */
  private hideCells(eye: Eye): void {
    const directions = new SeenDirections();
    const [middleX, middleY] = [Math.round(eye.x), Math.round(eye.y)];
    this.hiddenCells.fill(1);
    for (let radius = 0; radius < MAP_WIDTH && !directions.areAllBlocked; radius += 1) {
      const blocked: Span[] = [];
      const lastRow = Math.min(MAP_HEIGHT - 1, middleY + radius);
      for (let y = Math.max(0, middleY - radius); y <= lastRow; y += 1) {
        const step = Math.abs(y - middleY) === radius ? 1 : 2 * radius;
        for (let x = middleX - radius; x <= middleX + radius; x += step) {
          if (!isOnMap(x, y)) continue;
          const index = y * MAP_WIDTH + x;
          const span = measureSpan(eye, x, y, FLOOR_FACE);
          if (span && directions.areBlocked(span)) continue;
          this.hiddenCells[index] = 0;
          // The eye is inside the first.
          if (radius === 0) continue;
          for (const face of this.blocks[index] ?? []) {
            const hidden = measureSpan(eye, x, y, face);
            if (hidden) blocked.push(hidden);
          }
        }
      }
      for (const each of blocked) directions.block(each);
    }
  }
}

/** The directions in which a face on a cell is seen, and the middle of the cell; null for an eye that touches it. */
function measureSpan(eye: Eye, x: number, y: number, { corners }: CellFace): Span | null {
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

/** Grows from 0 to 4 on the way round, as an angle does; null for no way at all. */
function getDirection(x: number, y: number): number | null {
  const length = Math.abs(x) + Math.abs(y);
  if (length < 1e-6) return null;
  const rise = y / length;
  if (x < 0) return 2 - rise;
  return rise < 0 ? 4 + rise : rise;
}
