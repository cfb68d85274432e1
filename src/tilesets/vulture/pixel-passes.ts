// Fills what a slanted picture leaves empty at the edges of a square. Pixels are red, green, blue and alpha bytes, row
// by row; a pixel is named by its first byte.

type Pixels = Uint8ClampedArray;

const CHANNELS = [0, 1, 2, 3];
const ALPHA = 3;

/** Lets what is drawn grow by `passes` pixels; a new pixel is the mean of those beside it. */
export function dilateTransparentPixels(pixels: Pixels, side: number, passes: number): void {
  growDrawnArea(pixels, side, passes, (before, neighbors, pixel) => {
    for (const channel of CHANNELS) {
      const sum = neighbors.reduce((total, neighbor) => total + before[neighbor + channel], 0);
      // Halves go up; the array itself would round them to even numbers.
      pixels[pixel + channel] = Math.floor(sum / neighbors.length + 0.5);
    }
  });
}

/** Leaves nothing half drawn, and carries the edge of what is drawn on to the edges of the square. */
export function solidifyOpaqueTileToBorders(pixels: Pixels, side: number): void {
  dilateOpaquePixels(pixels, side, 3);
  extendOpaqueRunsToBorders(pixels, side);
  for (let alpha = ALPHA; alpha < pixels.length; alpha += 4) if (pixels[alpha] > 0) pixels[alpha] = 255;
}

/** Lets what is drawn grow by `passes` pixels; a new pixel is a copy of the most solid one beside it. */
function dilateOpaquePixels(pixels: Pixels, side: number, passes: number): void {
  growDrawnArea(pixels, side, passes, (before, neighbors, pixel) => {
    const strongest = neighbors.reduce((best, neighbor) =>
      before[neighbor + ALPHA] > before[best + ALPHA] ? neighbor : best,
    );
    for (const channel of CHANNELS) pixels[pixel + channel] = before[strongest + channel];
  });
}

function growDrawnArea(
  pixels: Pixels,
  side: number,
  passes: number,
  fill: (before: Pixels, neighbors: number[], pixel: number) => void,
): void {
  const row = 4 * side;
  for (let pass = 0; pass < passes; pass += 1) {
    const before = pixels.slice();
    for (let pixel = 0; pixel < before.length; pixel += 4) {
      if (before[pixel + ALPHA] > 0) continue;
      const neighbors: number[] = [];
      const addIfDrawn = (neighbor: number) => {
        if (before[neighbor + ALPHA] > 0) neighbors.push(neighbor);
      };
      if (pixel % row > 0) addIfDrawn(pixel - 4);
      if (pixel % row < row - 4) addIfDrawn(pixel + 4);
      // Beyond the first and the last row there is no byte, which counts as not drawn.
      addIfDrawn(pixel - row);
      addIfDrawn(pixel + row);
      if (neighbors.length > 0) fill(before, neighbors, pixel);
    }
  }
}

function extendOpaqueRunsToBorders(pixels: Pixels, side: number): void {
  const rowLength = 4 * side;
  const rows = Array.from({ length: side }, (_, y) => pixels.subarray(y * rowLength, (y + 1) * rowLength));
  const filled = rows.filter(extendRowToBorders);
  if (filled.length === 0) return;
  let nearest = filled[0];
  for (const row of rows) {
    if (filled.includes(row)) nearest = row;
    else row.set(nearest);
  }
}

/** False for a row on which nothing is drawn. */
function extendRowToBorders(row: Pixels): boolean {
  const isDrawn = (pixel: number) => row[pixel + ALPHA] > 0;
  let first = 0;
  while (first < row.length && !isDrawn(first)) first += 4;
  if (first === row.length) return false;
  let last = row.length - 4;
  while (!isDrawn(last)) last -= 4;
  for (let pixel = 0; pixel < first; pixel += 4) row.copyWithin(pixel, first, first + 4);
  for (let pixel = last + 4; pixel < row.length; pixel += 4) row.copyWithin(pixel, last, last + 4);
  return true;
}
