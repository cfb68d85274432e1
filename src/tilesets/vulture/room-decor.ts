import type { LevelRoom } from '../../runtime/protocol';
import { DECOR_PATTERN, type FloorStyle } from './tile-names';

// How a room is furnished follows from its place alone, so it looks the same whenever the hero sees it.

const SELECTOR_COUNT = 4;
const DECOR_STYLES: readonly (FloorStyle | null)[] = ['CARPET', 'MURAL', 'MURAL2', null];

/** Which style its floor and its walls have: 0 to 3. */
export function selectRoomStyle({ left, top }: LevelRoom): number {
  return hashPair(left, top) % SELECTOR_COUNT;
}

/** The piece of the carpet or mural in the middle of the room that lies on the cell. */
export function findDecorPiece(
  room: LevelRoom,
  x: number,
  y: number,
): { style: FloorStyle; column: number; row: number } | null {
  const { left, top, right, bottom } = room;
  const style = DECOR_STYLES[hashPair(top, left) % DECOR_STYLES.length];
  const { width, height } = DECOR_PATTERN;
  const column = x - Math.ceil((left + right + 1 - width) / 2);
  const row = y - Math.ceil((top + bottom + 1 - height) / 2);
  const isOnPattern = column >= 0 && column < width && row >= 0 && row < height;
  const hasSpace = right - left + 1 >= width && bottom - top + 1 >= height;
  return style && isOnPattern && hasSpace ? { style, column, row } : null;
}

/** A hash of two numbers. */
function hashPair(one: number, other: number): number {
  const mixed = Math.imul(one + 17, 73856093) ^ Math.imul(other + 31, 19349663);
  return Math.imul(mixed ^ (mixed >>> 15), 0x2c1b3c6d) >>> 16;
}
