import { Vector3 } from 'three';
import { expect, test } from 'vitest';
import { TerminalCamera } from './terminal-camera';

interface Screen {
  width: number;
  height: number;
  pixelRatio?: number;
}

/** Says where on the screen, in pixels, the upper left corner of a cell is. */
function lookAt(hero: { x: number; y: number }, cameraDistance: number, screen: Screen) {
  const { width, height, pixelRatio = 1 } = screen;
  const renderer = {
    getPixelRatio: () => pixelRatio,
    getDrawingBufferSize: (size: { set(x: number, y: number): unknown }) => size.set(width, height),
  };
  const terminal = new TerminalCamera({ stage: { renderer } } as never);
  terminal.updateTerminalCamera(new Vector3(hero.x, -hero.y, 0), cameraDistance);
  // Projection uses the inverse world matrix, which no renderer refreshes here; without this call
  // the camera's new position would not count.
  terminal.camera.updateMatrixWorld();
  const findCorner = (x: number, y: number) => {
    // Cells are centred on whole coordinates, so their upper left corner lies half a unit to the
    // left and above.
    const corner = new Vector3(x - 0.5, 0.5 - y, 0).project(terminal.camera);
    return { left: ((corner.x + 1) / 2) * width, top: ((1 - corner.y) / 2) * height };
  };
  return { findCorner, cellWidth: terminal.cellWidthPx };
}

test('the whole level lies in the middle of the screen, wherever the hero is', () => {
  // 80 columns of 20 pixels take 1600 of 1610, which leaves 5 on each side; 21 rows of 40 take 840
  // of 900, which leaves 30.
  const { findCorner, cellWidth } = lookAt({ x: 70, y: 3 }, 20, { width: 1610, height: 900 });
  expect(cellWidth).toBe(20);
  expect(findCorner(0, 0).left).toBeCloseTo(5);
  expect(findCorner(0, 0).top).toBeCloseTo(30);
  expect(findCorner(80, 21).left).toBeCloseTo(1605);
  expect(findCorner(80, 21).top).toBeCloseTo(870);
});

test('a screen that is too small for the level shows the hero and nothing beyond the edges', () => {
  const phone = { width: 800, height: 401, pixelRatio: 2 };
  const corner = lookAt({ x: 78, y: 0 }, 20, phone).findCorner(80, 0);
  // Zero digits allow an error below half a pixel, since the centre is snapped to the pixel grid.
  expect(corner.left).toBeCloseTo(800, 0);
  expect(corner.top).toBeCloseTo(0, 0);
  const { left, top } = lookAt({ x: 40, y: 10 }, 20, phone).findCorner(40, 10);
  expect([left > 300, left < 500, top > 100, top < 300]).toEqual([true, true, true, true]);
});

test.each([
  [20, { width: 1601, height: 899 }],
  [7, { width: 1365, height: 767 }],
  [33, { width: 1365, height: 767 }],
  [12, { width: 1023, height: 501, pixelRatio: 1.5 }],
])('at distance %d on a screen of %j all cells cover whole pixels', (distance, screen) => {
  const { findCorner, cellWidth } = lookAt({ x: 31.37, y: 8.61 }, distance, screen);
  const first = findCorner(30, 8);
  const next = findCorner(31, 9);
  expect(first.left).toBeCloseTo(Math.round(first.left), 6);
  expect(first.top).toBeCloseTo(Math.round(first.top), 6);
  expect(next.left - first.left).toBeCloseTo(cellWidth, 6);
  expect(next.top - first.top).toBeCloseTo(2 * cellWidth, 6);
});
