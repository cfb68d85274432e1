/*
 * Packs pictures into one sheet in two passes: the first gives each a corner and so settles the
 * height, the second copies the pixels. The places returned leave out the margins, which repeat
 * the edge pixels around each piece.
 */
import type { PicturePixels } from './picture-cracks';

/** From 0 to 1, from the left and from the first row. */
export interface PlaceOnSheet {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

export interface PieceSheet extends PicturePixels {
  /** Of each piece, in their order. */
  places: PlaceOnSheet[];
}

/** A texture atlas: copies pictures into one, row by row. Each has a margin of so many pixels, in which its edges go on. */
export function layOutPieces(pieces: readonly PicturePixels[], margin: number): PieceSheet {
  const widths = pieces.map(({ width }) => width + 2 * margin);
  const area = pieces.reduce((sum, { height }, index) => sum + widths[index] * (height + 2 * margin), 0);
  // Roughly square, but never narrower than the widest piece, so each fits into a row of its own.
  // Areas adding up to 123 give 12, as the root is 11.09.
  const width = Math.max(...widths, Math.ceil(Math.sqrt(area)));
  const corners: { x: number; y: number }[] = [];
  let [x, y, rowHeight] = [0, 0, 0];
  for (const [index, { height }] of pieces.entries()) {
    // The right side is read before anything is assigned, so y still grows by the height of the
    // row just finished.
    if (x + widths[index] > width) [x, y, rowHeight] = [0, y + rowHeight, 0];
    corners.push({ x: x + margin, y: y + margin });
    x += widths[index];
    rowHeight = Math.max(rowHeight, height + 2 * margin);
  }
  const height = y + rowHeight;
  const data = new Uint8ClampedArray(4 * width * height);
  // A view on the same bytes: one element is one pixel of four channels.
  const pixels = new Uint32Array(data.buffer);
  for (const [index, piece] of pieces.entries()) copyPiece(pixels, width, corners[index], piece, margin);
  const places = pieces.map((piece, index) => ({
    left: corners[index].x / width,
    top: corners[index].y / height,
    right: (corners[index].x + piece.width) / width,
    bottom: (corners[index].y + piece.height) / height,
  }));
  return { data, width, height, places };
}

function copyPiece(
  pixels: Uint32Array,
  rowLength: number,
  corner: { x: number; y: number },
  { data, width, height }: PicturePixels,
  margin: number,
): void {
  // The offset matters where the data is part of a larger buffer; it must be a multiple of 4.
  const source = new Uint32Array(data.buffer, data.byteOffset, width * height);
  for (let y = -margin; y < height + margin; y += 1) {
    // Rows above and below the piece repeat its first and last row, which fills the corners of the
    // margin too.
    const row = width * Math.min(Math.max(y, 0), height - 1);
    const start = (corner.y + y) * rowLength + corner.x;
    pixels.set(source.subarray(row, row + width), start);
    pixels.fill(source[row], start - margin, start);
    pixels.fill(source[row + width - 1], start + width, start + width + margin);
  }
}
