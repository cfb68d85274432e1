/*
 * Runs a camera distance through measureVisibleMap and on into computeMinimapViewportRect, and
 * checks the size and place of the resulting frame.
 */
import { expect, test } from 'vitest';
import { computeMinimapViewportRect, measureVisibleMap } from './minimap-sight';

test('the frame is as large as what the overhead camera shows, and never larger than the map', () => {
  const place = { isFirstPerson: false, heroX: 10, heroY: 5, focusX: 40, focusY: 10, yaw: Math.PI };
  const measure = (distance: number, aspect: number) => {
    const lens = { fieldOfView: 90, aspect };
    const frame = computeMinimapViewportRect({
      ...place,
      ...lens,
      ...measureVisibleMap(distance, Math.PI / 2, lens),
    });
    return Object.values(frame).map((length) => Number(length.toFixed(3)));
  };
  expect(measure(5, 2)).toEqual([30.5, 5.5, 20, 10]);
  expect(measure(5, 0.5), 'a phone').toEqual([38, 5.5, 5, 10]);
  // A seen width of 400 and height of 200 are clamped to 79 and 21, so minX is 40.5 - 39.5 = 1.
  expect(measure(100, 2)).toEqual([1, 0, 79, 21]);
});
