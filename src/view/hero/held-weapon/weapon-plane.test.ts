/*
 * Fits a plane to a picture with two opaque pixels, then looks at the corners of the triangles
 * left in its index.
 */
import { expect, test } from 'vitest';
import { createWeaponPlane, fitWeaponPlane } from './weapon-plane';

const SIZE = 64;

test('only where the picture shows something it is drawn, as brightly as the whole would be', () => {
  const plane = createWeaponPlane(1);
  const data = new Uint8ClampedArray(4 * SIZE ** 2);
  // In the lower right, and two thirds of the way down at the left edge.
  for (const [x, y] of [
    [SIZE - 1, SIZE - 1],
    [0, 42],
  ])
    data[4 * (y * SIZE + x) + 3] = 255;
  fitWeaponPlane(plane, { data, width: SIZE, height: SIZE } as ImageData);
  const { uv, color } = plane.attributes;
  const corners = [...(plane.index?.array ?? [])];
  const covers = (right: number, up: number) =>
    corners.some((corner) => Math.hypot(uv.getX(corner) - right, uv.getY(corner) - up) < 0.08);
  // Pixel 42 lies in row 10 of the squares, whose corners are at heights 0.375 and 0.3125: near
  // enough to its middle at 0.336.
  expect([covers(1, 0), covers(0, 1 - 42.5 / SIZE)]).toEqual([true, true]);
  expect([covers(0.5, 0.5), covers(1, 1), covers(0, 1)]).toEqual([false, false, false]);
  const lightAt = (right: number, up: number) =>
    color.getX(corners.find((corner) => uv.getX(corner) === right && uv.getY(corner) === up) ?? -1);
  expect(lightAt(1, 0)).toBeCloseTo(0.5);
  // One square to the left of the corner, the light has gone a sixteenth of the way from 0.5 to
  // 0.86.
  expect(lightAt(0.9375, 0)).toBeCloseTo(0.5 + 0.36 / 16);
});
