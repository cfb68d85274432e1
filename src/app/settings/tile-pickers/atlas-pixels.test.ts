/*
 * Checks with worked numbers how far an atlas is enlarged, which pixel lies under a point, and
 * where the magnifier and its section of the atlas are placed.
 */
import { expect, test } from 'vitest';
import { findAtlasPixel, findMagnifiedCorner, placeMagnifier, resolveAtlasZoom } from './atlas-pixels';

// The longest edge limits some rows: 3200 / 960 gives 3.33 although tiles of 24 pixels want 3.5.
// The last row would fall below 1 and is held there.
test.each([
  [16, 640, 592, 3.5],
  [24, 960, 720, 3.33],
  [16, 640, 1200, 2.67],
  [32, 1280, 1184, 2.5],
  [40, 1520, 1480, 2],
  [128, 5120, 4736, 1],
])('an atlas with tiles of %d pixels, %d x %d in all, is enlarged %d times', (tile, width, height, zoom) => {
  expect(resolveAtlasZoom(tile, { width, height })).toBe(zoom);
});

test('the pixel under the pointer is in the middle of the magnifier, except at the edges of the atlas', () => {
  const atlas = { width: 640, height: 592 };
  const shown = { left: 100, top: -50, width: 1280, height: 1184 } as DOMRect;
  // Across: (301 - 100) / 1280 * 640 = 100.5, rounded down to 100.
  expect(findAtlasPixel({ x: 301, y: 50 }, shown, atlas)).toEqual({ x: 100, y: 50 });
  expect(findAtlasPixel({ x: 1381, y: -51 }, shown, atlas)).toEqual({ x: 639, y: 0 });
  expect(findMagnifiedCorner({ x: 100, y: 50 }, atlas)).toEqual({ x: 93, y: 43 });
  expect(findMagnifiedCorner({ x: 639, y: 0 }, atlas)).toEqual({ x: 625, y: 0 });
  expect(placeMagnifier({ x: 20, y: 30 }, { width: 1280, height: 720 })).toEqual({ x: 38, y: 48 });
  // 380 + 18 exceeds the limit of 390 - 190 - 8 = 192.
  expect(placeMagnifier({ x: 380, y: 840 }, { width: 390, height: 844 })).toEqual({ x: 192, y: 676 });
});
