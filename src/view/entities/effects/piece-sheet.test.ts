/*
 * Packs five pieces of different shapes and looks up every pixel of each, margin included, at the
 * place the sheet reports. A margin pixel must equal the nearest pixel of its own piece, which
 * also shows that no neighbour was written over it.
 */
import { expect, test } from 'vitest';
import { layOutPieces } from './piece-sheet';

test.each([0, 1, 3])('pieces lie side by side, each within a margin of %i pixels like its edge', (margin) => {
  const pieces = [
    [7, 5],
    [3, 9],
    [12, 2],
    [1, 1],
    [6, 6],
  ].map(([width, height], piece) => {
    // Each pixel gets a number of its own: the largest piece has 36 pixels, so steps of 1000 keep
    // the pieces apart.
    const pixels = Uint32Array.from({ length: width * height }, (_, pixel) => 1000 * (piece + 1) + pixel);
    return { data: new Uint8ClampedArray(pixels.buffer), width, height };
  });
  const sheet = layOutPieces(pieces, margin);
  const pixels = new Uint32Array(sheet.data.buffer);
  for (const [index, { width, height }] of pieces.entries()) {
    const { left, top, right, bottom } = sheet.places[index];
    const [x, y] = [Math.round(left * sheet.width), Math.round(top * sheet.height)];
    expect([right * sheet.width - x, bottom * sheet.height - y]).toEqual([
      expect.closeTo(width),
      expect.closeTo(height),
    ]);
    for (let row = -margin; row < height + margin; row += 1) {
      for (let column = -margin; column < width + margin; column += 1) {
        // Clamping finds the nearest pixel within the piece; for one inside, that is the pixel
        // itself.
        const [nearestX, nearestY] = [
          Math.min(Math.max(column, 0), width - 1),
          Math.min(Math.max(row, 0), height - 1),
        ];
        const expected = 1000 * (index + 1) + nearestY * width + nearestX;
        expect(pixels[(y + row) * sheet.width + x + column]).toBe(expected);
      }
    }
  }
});
