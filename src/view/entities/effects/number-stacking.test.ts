/*
 * Crowds six boxes around one spot in 200 fixed ways and checks each pair after stacking. The
 * largest of the sideways and vertical gaps counts, since boxes clear along one axis don't
 * overlap.
 */
import { expect, test } from 'vitest';
import { stackNumbers } from './number-stacking';

test('numbers are lifted clear of the newer ones, however crowded it is, and no further than needed', () => {
  for (let crowd = 0; crowd < 200; crowd += 1) {
    const boxes = Array.from({ length: 6 }, (_, index) => ({
      x: 195 + ((crowd * (index + 3)) % 70) / 0.7,
      y: 400 - ((crowd * index) % 11) / 0.3,
      width: 40 + ((crowd * index) % 170) * 0.82,
      height: 22.88 + (index % 3) * 5.72,
    }));
    const [newest] = structuredClone(boxes);
    stackNumbers(boxes, 12);
    expect(boxes[0]).toEqual(newest);
    for (const one of boxes) {
      const others = boxes.filter((other) => other !== one);
      const gaps = others.map((other) =>
        Math.max(
          Math.abs(one.x - other.x) - (one.width + other.width) / 2,
          Math.abs(one.y - other.y) - (one.height + other.height) / 2,
        ),
      );
      // The stacking tolerates 0.001 of the gap, so 11.988 can pass for 12.
      expect(Math.min(...gaps)).toBeGreaterThan(11.9);
    }
  }
  // Here 40 + 12 = 52 is enough, so 60 must stay.
  const apart = [0, 60].map((y) => ({ x: 0, y, width: 50, height: 40 }));
  stackNumbers(apart, 12);
  expect(apart[1].y).toBe(60);
});
