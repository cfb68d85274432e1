// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test } from 'vitest';
import {
  clampPopoverToMobileOverlay,
  clampPopoverToSafeArea,
  placeAnchoredPopover,
  placePopoverAboveAnchor,
  placeTileContextMenu,
} from './popover';

const { style } = document.documentElement;
// Insets that aren't set count as 8, plus a margin of 4, so the safe part runs from 12 to 988
// across and from 12 to 788 down.
beforeEach(() => Object.assign(window, { innerWidth: 1000, innerHeight: 800 }));
afterEach(() => style.removeProperty('--vrl-mobile-overlay-top-inset'));

test('a panel stays in the safe part of the window, or begins there when it is too large', () => {
  // The last places that fit are 988 - 220 = 768 and 788 - 260 = 528.
  expect(clampPopoverToSafeArea(950, 700, 220, 260)).toEqual({ x: 768, y: 528 });
  expect(clampPopoverToSafeArea(950, 700, 0, Number.NaN), 'not drawn yet').toEqual({ x: 768, y: 528 });
  // 988 - 1200 lies left of the window, so the left edge of 12 wins.
  expect(clampPopoverToSafeArea(950, 700, 1200, 260)).toEqual({ x: 12, y: 528 });
  expect(placePopoverAboveAnchor({ left: 400, top: 500, width: 100 }, 220, 300)).toEqual({ x: 340, y: 194 });
  style.setProperty('--vrl-mobile-overlay-top-inset', '60.5px');
  expect(clampPopoverToMobileOverlay(-5, -5, 260, 220)).toEqual({ x: 12, y: 64.5 });
});

test('a menu hangs below its line and inside the panel, where the panel has room', () => {
  const anchor = { x: 300, y: 200, anchorRightX: 500, anchorBottomY: 220 };
  // The middle is 500 - 110 = 390, and half the width again gives 280.
  expect(placeAnchoredPopover(anchor, 220, 260)).toEqual({ x: 280, y: 220 });
  expect(placeAnchoredPopover({ ...anchor, anchorCenterX: 300 }, 220, 260)).toEqual({ x: 190, y: 220 });
  const bounds = { left: 350, right: 700, top: 0, bottom: 400 };
  // The bounds allow 354 to 476 across and 12 to 136 down.
  expect(placeAnchoredPopover(anchor, 220, 260, bounds)).toEqual({ x: 354, y: 136 });
  // Now 400 - 220 - 4 = 176 lies before 354, so the bounds are dropped across but still hold down.
  expect(placeAnchoredPopover(anchor, 220, 260, { ...bounds, right: 400 })).toEqual({ x: 280, y: 136 });
});

test('the menu of a cell stands above it, and never on it', () => {
  expect(placeTileContextMenu({ x: 400, y: 300 }, 200, 120)).toEqual({ x: 300, y: 150 });
  // Above would be -50, which is pushed to 12 and onto the cell, so it goes to 100 + 30.
  expect(placeTileContextMenu({ x: 400, y: 100 }, 200, 120)).toEqual({ x: 300, y: 130 });
});
