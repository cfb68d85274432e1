/*
 * Checks which pattern a room gets for its floor and where the pieces of it lie. Sixty rooms come
 * from a fixed formula, and `drawDecor` turns a room and the ring of cells around it into digits
 * and dots, so a piece lying on a wall would show. The second test keeps only the top left corners
 * of those rooms and gives them smaller sizes.
 */
import { expect, test } from 'vitest';
import type { LevelRoom } from '../../runtime/protocol';
import { findDecorPiece, selectRoomStyle } from './room-decor';

/** The styles of the pieces on each cell, row by row, and around the room. */
function drawDecor(room: LevelRoom): string[] {
  const rows: string[] = [];
  for (let y = room.top - 1; y <= room.bottom + 1; y += 1) {
    let row = '';
    for (let x = room.left - 1; x <= room.right + 1; x += 1) {
      const piece = findDecorPiece(room, x, y);
      row += piece ? piece.row * 3 + piece.column : '.';
    }
    rows.push(row);
  }
  return rows;
}

const rooms = Array.from({ length: 60 }, (_, i) => {
  const [left, top] = [3 + ((i * 7) % 60), 2 + ((i * 5) % 12)];
  return { left, top, right: left + 6, bottom: top + 3 };
});

test('rooms differ in their style, and most have something in their middle', () => {
  expect([...new Set(rooms.map(selectRoomStyle))].sort()).toEqual([0, 1, 2, 3]);
  // For a room with left 3 and top 2 this is cell (6, 3). The pattern, three by two, starts at (5,
  // 3), so the cell holds its piece 1.
  const styles = rooms.map((room) => findDecorPiece(room, room.left + 3, room.top + 1)?.style);
  expect(new Set(styles)).toEqual(new Set(['CARPET', 'MURAL', 'MURAL2', undefined]));
  const furnished = rooms.filter((_, i) => styles[i]);
  expect(furnished.length).toBeGreaterThan(rooms.length / 2);
  for (const room of furnished) {
    expect(drawDecor(room)).toEqual([
      '.........',
      '.........',
      '...012...',
      '...345...',
      '.........',
      '.........',
    ]);
  }
});

test('a pattern fills a room of its size, and none lies in a smaller one', () => {
  const drawSmall = (width: number, height: number) =>
    rooms.map(({ left, top }) =>
      drawDecor({ left, top, right: left + width - 1, bottom: top + height - 1 }).join(' '),
    );
  expect(new Set(drawSmall(3, 2))).toEqual(new Set(['..... .012. .345. .....', '..... ..... ..... .....']));
  expect(new Set(drawSmall(2, 4).join('').replaceAll(' ', ''))).toEqual(new Set(['.']));
  // Nine cells are wide enough, but one row is too low.
  expect(new Set(drawSmall(9, 1).join('').replaceAll(' ', ''))).toEqual(new Set(['.']));
});
