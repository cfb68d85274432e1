/*
 * Puts a fake canvas behind readsTruePixels that remembers the fill colour and hands it back
 * distorted, to check which distortions pass.
 */
import { expect, test, vi } from 'vitest';
import { readsTruePixels } from './drawing-context';

test('tells noise from what was drawn, and from a shade that nobody sees', () => {
  const readWith = (distort: (value: number, index: number) => number) => {
    let colour: number[] = [];
    const context = {
      set fillStyle(style: string) {
        // The style names three numbers, so the opaque alpha is added here.
        colour = [...(style.match(/\d+/g) ?? []).map(Number), 255];
      },
      fillRect() {},
      getImageData: (_x: number, _y: number, width: number, height: number) => ({
        data: Uint8ClampedArray.from({ length: 4 * width * height }, (_, index) =>
          distort(colour[index % 4], index),
        ),
      }),
    };
    vi.stubGlobal('document', { createElement: () => ({ getContext: () => context }) });
    return readsTruePixels();
  };
  expect(readWith((value) => value)).toBe(true);
  // Off by one at most, well within the 8 allowed.
  expect(readWith((value, index) => value + (index % 3) - 1)).toBe(true);
  expect(readWith((_value, index) => (index * 97) % 256)).toBe(false);
  // Red reads 255 instead of 36, off by 219.
  expect(readWith(() => 255)).toBe(false);
  vi.unstubAllGlobals();
});
