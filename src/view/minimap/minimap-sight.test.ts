import { expect, test } from 'vitest';
import { computeMinimapViewportRect } from './minimap-sight';

test('the frame is as large as what the overhead camera shows, and never larger than the map', () => {
  const sight = {
    isFirstPerson: false,
    heroX: 10,
    heroY: 5,
    focusX: 40,
    focusY: 10,
    distance: 5,
    pitch: Math.PI / 2,
    yaw: Math.PI,
    fieldOfView: 90,
    aspect: 2,
  };
  const measure = (change = {}) =>
    Object.values(computeMinimapViewportRect({ ...sight, ...change })).map((length) =>
      Number(length.toFixed(3)),
    );
  expect(measure()).toEqual([30.5, 5.5, 20, 10]);
  expect(measure({ aspect: 0.5 }), 'a phone').toEqual([38, 5.5, 5, 10]);
  expect(measure({ distance: 100 })).toEqual([1, 0, 79, 21]);
});
