/*
 * Sends one or two pixels at a time through the removal functions and checks what is left of them.
 */
import { expect, test } from 'vitest';
import { applySolidColorChromaKey, applyTilesetBackgroundRemoval } from './background-removal';

test('what looks like the background tile vanishes, what is near it fades, the rest stays', () => {
  const remove = (pixel: number[], isExact: boolean, background = [100, 100, 100, 255]) => {
    const pixels = new Uint8ClampedArray(pixel);
    applyTilesetBackgroundRemoval(pixels, new Uint8ClampedArray(background), isExact);
    return [...pixels];
  };
  // The largest channel difference is 12, which still counts as background.
  expect(remove([112, 88, 100, 255], false)).toEqual([0, 0, 0, 0]);
  // A difference of 26 gives (26 - 12) / (40 - 12) = 0.5, so alpha 200 becomes 100.
  expect(remove([100, 126, 100, 200], false)).toEqual([100, 126, 100, 100]);
  expect(remove([60, 100, 100, 255], false)).toEqual([60, 100, 100, 255]);
  expect(remove([101, 100, 100, 255], true)).toEqual([101, 100, 100, 255]);
  expect(remove([100, 100, 100, 255], true)).toEqual([0, 0, 0, 0]);
  const blackOutline = [0, 0, 0, 255];
  expect(remove(blackOutline, false, [0, 0, 0, 0])).toEqual(blackOutline);
});

test('the chroma key takes its very colour only', () => {
  // The pixels differ only in blue, 162 against 163; a2 is 162.
  const pixels = new Uint8ClampedArray([131, 171, 162, 255, 131, 171, 163, 255]);
  applySolidColorChromaKey(pixels, '#83aba2');
  expect([pixels[3], pixels[7]]).toEqual([0, 255]);
});
