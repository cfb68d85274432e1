/*
 * Checks two helpers for drawing characters: one darkens a background until text on it can be
 * read, the other draws wall lines as bars.
 */
import { Color } from 'three';
import { expect, test } from 'vitest';
import { contrastRatio, drawConnectedBoxDrawingGlyph, ensureTextContrast } from './glyph-picture';

// Each step multiplies the colour by 0.85. Undoing one step must fall below 4.5 again, which shows
// that it stopped at the first readable shade; black text never gets there and ends after six
// steps.
test('backgrounds darken until the text on them reads well, and only then', () => {
  expect(contrastRatio(new Color(0x000000), new Color(0xffffff))).toBeCloseTo(21);
  const white = new Color(0xffffff);
  const dark = new Color(0.1, 0.1, 0.2);
  expect(ensureTextContrast(dark, white)).toEqual(dark);
  const readable = ensureTextContrast(new Color(0.6, 0.6, 0.6), white);
  expect(contrastRatio(readable, white)).toBeGreaterThanOrEqual(4.5);
  expect(contrastRatio(readable.clone().multiplyScalar(1 / 0.85), white)).toBeLessThan(4.5);
  const hopeless = ensureTextContrast(new Color(0.3, 0.3, 0.3), new Color(0x000000));
  expect(hopeless.r, 'gives up before it is black').toBeCloseTo(0.3 * 0.85 ** 6);
});

// Bars are 24 thick and centred, from 116 to 140 of 256. A line that goes on to only one side
// still covers the middle, hence the length of 140. An unsupported character returns false and
// adds no bar.
test('the lines of walls reach the edges at which they go on', () => {
  const bars: number[][] = [];
  const context = { fillRect: (...bar: number[]) => bars.push(bar) } as unknown as CanvasRenderingContext2D;
  const draw = (character: string) => drawConnectedBoxDrawingGlyph(context, 256, 256, character, '#ffffff');
  expect(['┌', '┴', '+'].map(draw)).toEqual([true, true, false]);
  expect(bars).toEqual([
    [116, 116, 140, 24],
    [116, 116, 24, 140],
    [0, 116, 256, 24],
    [116, 0, 24, 140],
  ]);
});
