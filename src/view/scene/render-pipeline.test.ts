/*
 * Checks the pure functions that size the drawing area, limit the pixel ratio and time a frame,
 * with plain numbers and no renderer.
 */
import { expect, test } from 'vitest';
import { resolveFrameStep } from './frame-clock';
import { resolveRendererPixelRatio, resolveViewportSize } from './render-pipeline';

// A side of 0 falls back to the window's, each side by itself, whereas 0.2 counts as laid out,
// rounds to 0 and is raised to 1.
test.each([
  [null, { width: 1280, height: 720 }],
  [[0, 0], { width: 1280, height: 720 }],
  [[800.4, 0], { width: 800, height: 720 }],
  [[0.2, 300], { width: 1, height: 300 }],
])('a mount element of %j in a window of 1280 x 720 is drawn at %j', (element, expected) => {
  const mountElement = element && { clientWidth: element[0], clientHeight: element[1] };
  expect(resolveViewportSize(mountElement, { innerWidth: 1280, innerHeight: 720 })).toEqual(expected);
});

// 0 and NaN are both falsy and so become 1 before the ratio is held between 1 and 2.
test.each([
  [3, 2],
  [0.75, 1],
  [0, 1],
  [Number.NaN, 1],
  [1.5, 1.5],
])('a device pixel ratio of %d draws at %d', (device, expected) => {
  expect(resolveRendererPixelRatio(device)).toBe(expected);
});

// The pause of 2000 ms is cut to 250, and a time stamp that runs backwards gives no step.
test.each([
  [5000, null, 1 / 60],
  [5020, 5000, 0.02],
  [7000, 5000, 0.25],
  [4990, 5000, 0],
])('a frame at %d ms after one at %d ms steps by %d s', (time, last, expected) => {
  expect(resolveFrameStep(time, last)).toBeCloseTo(expected, 6);
});
