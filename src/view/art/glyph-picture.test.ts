/*
 * Pins how far a background darkens for its text, and where the bars of box-drawing characters
 * lie, using a stub context that only records rectangles.
 */
import { expect, test } from 'vitest';
import { drawConnectedBoxDrawingGlyph, ensureTextContrast } from './glyph-picture';
import { contrastRatio, formatRgbColor, parseRgbColor, scaleRgbColor } from './rgb-color';

test('backgrounds darken until the text on them reads well, and only then', () => {
  const white = parseRgbColor('#ffffff');
  const black = parseRgbColor('#000000');
  expect(contrastRatio(black, white)).toBeCloseTo(21);
  const dark = parseRgbColor('#1a1a33');
  expect(ensureTextContrast(dark, white)).toEqual(dark);
  const readable = ensureTextContrast(parseRgbColor('#999999'), white);
  expect(contrastRatio(readable, white)).toBeGreaterThanOrEqual(4.5);
  // Undoing the last step falls short again, so darkening stopped as early as it could; #999999
  // takes two steps.
  expect(contrastRatio(scaleRgbColor(readable, 1 / 0.85), white)).toBeLessThan(4.5);
  // Against black text each step loses contrast, so all six are spent: 77 × 0.85^6 ≈ 29, or 1d.
  const hopeless = ensureTextContrast(parseRgbColor('#4d4d4d'), black);
  expect(formatRgbColor(hopeless), 'gives up before it is black').toBe('#1d1d1d');
});

test('the lines of walls reach the edges at which they go on', () => {
  const bars: number[][] = [];
  const context = { fillRect: (...bar: number[]) => bars.push(bar) } as unknown as CanvasRenderingContext2D;
  const draw = (character: string) => drawConnectedBoxDrawingGlyph(context, 256, 256, character, '#ffffff');
  expect(['┌', '┴', '+'].map(draw)).toEqual([true, true, false]);
  // Centred at (256 - 24) / 2 = 116; an arm to the far edge is 256 - 116 = 140 long.
  expect(bars).toEqual([
    [116, 116, 140, 24],
    [116, 116, 24, 140],
    [0, 116, 256, 24],
    [116, 0, 24, 140],
  ]);
});
