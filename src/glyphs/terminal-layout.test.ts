/*
 * Checks the width of a terminal cell, when the map can be panned, and how the camera's centre is
 * shifted onto the pixel grid.
 */
import { expect, test } from 'vitest';
import {
  computeTerminalCellPixelSize,
  needsCameraPan,
  snapCameraCenterToPixel,
  type TerminalCellSizing,
} from './terminal-layout';

const SIZING: TerminalCellSizing = {
  drawingBufferWidth: 1600,
  drawingBufferHeight: 900,
  mapWorldWidth: 80,
  mapWorldHeight: 21,
  cellAspect: 2,
  zoomFactor: 1,
  pixelRatio: 1,
  minCellCssPx: 14,
  zoomOutMinCellCssPx: 2,
  maxCellCssPx: 96,
  containWholeLevel: true,
};

// By default 1600 / 80 = 20 is tighter than 900 / (21 * 2), about 21.4. A buffer of 1000 gives
// 12.5, which the minimum lifts to 14, or to 28 at a pixel ratio of 2. Zoom 1.03 gives 20.6,
// rounded up only because the level need not be contained. The extreme zooms end at the limits 2
// and 96.
test.each<[Partial<TerminalCellSizing>, number]>([
  [{}, 20],
  [{ drawingBufferWidth: 1000 }, 14],
  [{ zoomFactor: 1.03, containWholeLevel: false }, 21],
  [{ zoomFactor: 0.01 }, 2],
  [{ zoomFactor: 50 }, 96],
  [{ drawingBufferWidth: 1000, pixelRatio: 2 }, 28],
])('the width of a cell with %j', (change, expected) => {
  expect(computeTerminalCellPixelSize({ ...SIZING, ...change })).toBe(expected);
});

test('the map can be moved when a part of it is out of sight', () => {
  const whole = {
    mapWorldWidth: 80,
    mapWorldHeight: 21,
    viewWorldWidth: 80,
    viewWorldHeight: 30,
    zoomFactor: 1,
  };
  expect(needsCameraPan(whole)).toBe(false);
  expect(needsCameraPan({ ...whole, viewWorldWidth: 79 })).toBe(true);
  expect(needsCameraPan({ ...whole, viewWorldHeight: 20 })).toBe(true);
  expect(needsCameraPan({ ...whole, zoomFactor: 1.1 })).toBe(true);
  expect(needsCameraPan({ ...whole, zoomFactor: Number.NaN })).toBe(false);
});

test('the edge of the map comes to lie on a whole pixel', () => {
  const snapping = { referenceBoundaryWorld: -0.5, drawingBufferPixels: 1001, pixelsPerWorldUnit: 20 };
  // The edge falls on pixel 500.5 - 10.513 * 20 = 290.24; moving the centre to 10.025 brings it to
  // 290.
  const center = snapCameraCenterToPixel({ ...snapping, centerWorld: 10.013 });
  expect(center).toBeCloseTo(10.013, 1);
  expect((1001 / 2 + (-0.5 - center) * 20) % 1).toBeCloseTo(0);
  // Without a scale there is nothing to divide by, so the centre comes back unchanged.
  expect(snapCameraCenterToPixel({ ...snapping, centerWorld: 10.013, pixelsPerWorldUnit: 0 })).toBe(10.013);
});
