/*
 * Pins the generated columns to exact values, so a change in what generateGlyphRainColumns returns
 * for them shows here.
 */
import { expect, test } from 'vitest';
import { generateGlyphRainColumns } from './glyph-rain-columns';

test('the rain falls alike at every start', () => {
  const columns = generateGlyphRainColumns();
  // The four glyphs share one cycle of 25836 ms and start a quarter of it apart: -22784 + 6459 =
  // -16325.
  const frame = (char: string, delayMs: number) => ({ char, delayMs, durationMs: 25836 });
  expect(columns[0]).toEqual({
    blurPx: 0,
    delayMs: -8569,
    durationMs: 24061,
    fontSizePx: 37.5,
    glyphFrames: [frame('H', -22784), frame('!', -16325), frame('L', -9866), frame('|', -3407)],
    leftPercent: 50.401,
    opacity: 0.231,
  });
  expect(columns.slice(0, 4).map(({ blurPx }) => blurPx)).toEqual([0, 0, 0, 1.27]);
  expect(columns).toHaveLength(72);
});
