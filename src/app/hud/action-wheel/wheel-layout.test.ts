/*
 * Lays out the whole list of mobile actions once and checks the result, first by exact angles and
 * corners, then by whether each label's line fits.
 */
import { expect, test } from 'vitest';
import { MOBILE_ACTIONS } from './mobile-actions';
import { layoutActionWheelWedges } from './wheel-layout';

const WEDGES = layoutActionWheelWedges(MOBILE_ACTIONS);

test('the wedges go round the wheel clockwise from the top, with a gap between them', () => {
  expect(WEDGES).toHaveLength(15);
  expect(WEDGES[0]).toMatchObject({
    angleDeg: -90,
    clipPath: 'polygon(50% 50%, 40.03% 1.00%, 59.97% 1.00%)',
    labelYPercent: 21,
  });
  expect(WEDGES[8]).toMatchObject({ id: 'loot', index: 8, angleDeg: 102 });
  expect(layoutActionWheelWedges([])).toEqual([]);
});

test('the longest line of a label stays within its wedge of the ring', () => {
  for (const { id, angleDeg, labelXPercent, labelYPercent, labelWidthPercent } of WEDGES) {
    for (const side of [-1, 1]) {
      const [x, y] = [labelXPercent - 50 + (side * labelWidthPercent) / 2, labelYPercent - 50];
      const radius = Math.hypot(x, y);
      // The modulo folds the difference into -180 to 180 degrees. The last wedge lies at 246 while
      // atan2 gives about -114 there: -360 + 540 is 180, and less 180 that is 0.
      const offset = Math.abs((((Math.atan2(y, x) * 180) / Math.PI - angleDeg + 540) % 360) - 180);
      expect([radius > 16.75, radius < 42, offset < 12], id).toEqual([true, true, true]);
    }
  }
});
