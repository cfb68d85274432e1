/*
 * Runs the drawing functions on a plain object in place of a canvas context and checks the numbers
 * that they pass to it. `createContext` keeps the arguments of the calls and one array of pixels;
 * the passes over the pixels change that array in place, and the tests read it back by channel.
 * Nothing is really painted, so the pixels of a floor come from rows of digits that a test hands
 * in.
 */
import { expect, test } from 'vitest';
import { drawIsoFloorToTopDownTexture, drawSourcePicture, drawSpriteWithHotspot } from './tile-drawing';
import type { VulturePicture } from './vulture-assets';

function createPicture(width: number, height: number, hsX: number, hsY: number): VulturePicture {
  return { path: '', hsX, hsY, image: { width, height } as HTMLImageElement };
}

/** Notes what is drawn. `pixels` is what the drawing of a floor leaves on the canvas. */
function createContext(pixels: string[] = []) {
  const side = pixels.length;
  // A digit is the strength of a pixel that is drawn; its red says where it was.
  const data = Uint8ClampedArray.from(
    [...pixels.join('')].flatMap((digit, place) =>
      digit === '.' ? [0, 0, 0, 0] : [place, 0, 0, 25 * Number(digit)],
    ),
  );
  const calls: Record<string, number[]> = {};
  const note =
    (name: string) =>
    (...args: unknown[]) => {
      // Only the numbers of the latest call under a name are kept, so the picture itself drops out
      // of `drawImage`.
      calls[name] = args.filter((arg) => typeof arg === 'number');
    };
  const context = {
    lineWidth: 0,
    save: note('save'),
    restore: note('restore'),
    setTransform: note('setTransform'),
    drawImage: note('drawImage'),
    clearRect: note('clearRect'),
    fillRect: note('fillRect'),
    strokeRect: note('strokeRect'),
    getImageData: () => ({ data }),
    putImageData: note('putImageData'),
  };
  const readChannel = (channel: number) =>
    Array.from({ length: side }, (_, y) =>
      Array.from({ length: side }, (_, x) => data[4 * (y * side + x) + channel]),
    );
  return { context: context as unknown as CanvasRenderingContext2D, calls, readChannel };
}

test('the corners of a floor seen from the side become the corners of its square', () => {
  const { context, calls } = createContext();
  drawIsoFloorToTopDownTexture(context, 100, createPicture(112, 42, -56, -21), false);
  const [a, b, c, d, e, f] = calls.setTransform;
  // With p = 100/112 and q = 100/42 the shift is (-50, 50), so the top corner (56, 0) lands on (50
  // - 50, -50 + 50). Adding 0 turns a rounded -0 into 0, as `toEqual` tells the two apart.
  const corners = [
    [56, 0],
    [112, 21],
    [56, 42],
    [0, 21],
  ].map(([x, y]) => [a * x + c * y + e, b * x + d * y + f].map((value) => Math.round(value) + 0));
  expect(corners).toEqual([
    [0, 0],
    [100, 0],
    [100, 100],
    [0, 100],
  ]);
});

test('a floor grows softly at its edges, and reaches the borders solid', () => {
  const floor = ['.......', '.......', '.......', '..48...', '.......', '.......', '.......'];
  // The digits 4 and 8 give alphas of 100 and 200, which spread two steps up, down and sideways.
  const soft = createContext(floor);
  drawIsoFloorToTopDownTexture(soft.context, 7, createPicture(7, 7, 0, 0), false);
  const [, secondRow, thirdRow, middleRow] = soft.readChannel(3);
  expect(secondRow).toEqual([0, 0, 100, 200, 0, 0, 0]);
  expect(thirdRow).toEqual([0, 100, 100, 200, 200, 0, 0]);
  expect(middleRow).toEqual([100, 100, 100, 200, 200, 200, 0]);

  const solid = createContext(floor);
  drawIsoFloorToTopDownTexture(solid.context, 7, createPicture(7, 7, 0, 0), true);
  expect(new Set(solid.readChannel(3).flat())).toEqual(new Set([255]));
  // The strongest pixel beside an empty one is copied.
  expect(solid.readChannel(0)[6]).toEqual([23, 23, 23, 24, 24, 24, 24]);

  // With no pixel to copy from, even filling to the borders leaves the canvas empty.
  const empty = createContext(['..', '..']);
  drawIsoFloorToTopDownTexture(empty.context, 2, createPicture(2, 2, 0, 0), true);
  expect(empty.readChannel(3).flat()).toEqual([0, 0, 0, 0]);
});

test('a figure stands near the lower edge in its own size; a thing fills the square', () => {
  const { context, calls } = createContext();
  const figure = createPicture(60, 50, -30, -41);
  drawSpriteWithHotspot(context, 112, figure, true);
  // At a scale of 1, x is 112 / 2 - 30 and y is 0.9 * 112 - 41.
  expect(calls.drawImage.map((value) => Number(value.toFixed(3)))).toEqual([26, 59.8, 60, 50]);
  drawSpriteWithHotspot(context, 120, figure, false);
  // The smaller of 120/60 and 120/50 gives a scale of 2, so y is 60 - 82.
  expect(calls.drawImage).toEqual([0, -22, 120, 100]);
  drawSourcePicture(context, 120, figure);
  expect(calls).toMatchObject({ clearRect: [0, 0, 120, 120], drawImage: [0, 10, 120, 100] });
});
