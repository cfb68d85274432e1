/*
 * Lays small patterns against the right edge of an empty map and checks that `joinCells` covers
 * them exactly, with the expected number of boxes.
 */
import { expect, test } from 'vitest';
import { joinCells } from './cell-boxes';
import { MAP_HEIGHT, MAP_WIDTH } from './map-size';

const CLOUD = ['..1..', '.111.', '11111', '.111.', '..1..'];

// The cloud gives a box of 3 by 3 and four single tips, the hall of 10 cells one of 9 and one of
// 1.
test.each([
  ['a room', ['1111', '1111'], 9, 1],
  ['a cloud', CLOUD, 9, 5],
  ['two kinds side by side', ['1122', '1122'], 9, 2],
  ['a hall longer than a box may be', ['1111111111'], 9, 2],
])('each cell of %s is in one box of its own kind, and these are few', (_name, rows, longestSide, count) => {
  const kinds = new Uint8Array(MAP_WIDTH * MAP_HEIGHT);
  for (const [y, row] of rows.entries()) {
    // Up to the edge of the map, where the next row begins.
    for (const [x, kind] of [...row].entries())
      kinds[y * MAP_WIDTH + MAP_WIDTH - row.length + x] = Number(kind) || 0;
  }
  const boxes = joinCells(kinds, longestSide);
  expect(boxes).toHaveLength(count);
  const joined = new Uint8Array(kinds.length);
  for (const { x, y, width, height } of boxes) {
    const kind = kinds[y * MAP_WIDTH + x];
    for (let row = y; row < y + height; row += 1) {
      // Added, not set: overlapping boxes would double a number, and a gap would leave 0.
      for (let column = x; column < x + width; column += 1) joined[row * MAP_WIDTH + column] += kind;
    }
  }
  expect(joined).toEqual(kinds);
});
