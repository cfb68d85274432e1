import { expect, test } from 'vitest';
import { MOBILE_ACTIONS } from './mobile-actions';
import { layoutActionWheelWedges } from './wheel-layout';

test('the wedges go round the wheel clockwise from the top, with a gap between them', () => {
  const wedges = layoutActionWheelWedges(MOBILE_ACTIONS);
  expect(wedges).toHaveLength(15);
  expect(wedges[0]).toMatchObject({
    angleDeg: -90,
    clipPath: 'polygon(50% 50%, 40.03% 1.00%, 59.97% 1.00%)',
    labelYPercent: 21,
  });
  expect(wedges[8]).toMatchObject({ id: 'loot', index: 8, angleDeg: 102 });
  expect(layoutActionWheelWedges([])).toEqual([]);
});
