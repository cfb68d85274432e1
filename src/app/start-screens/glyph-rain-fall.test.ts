/*
 * Pins down the place and the strength of a single column's glyphs at chosen times, and in the
 * picture that doesn't move.
 */
import { expect, test } from 'vitest';
import { findFallingGlyphs } from './glyph-rain-fall';

const glyph = (char: string, delayMs: number) => ({ char, delayMs, durationMs: 4000 });
const column = {
  blurPx: 0,
  delayMs: -5000,
  durationMs: 10_000,
  fontSizePx: 40,
  glyphFrames: [glyph('a', -400), glyph('b', 600), glyph('c', 1600), glyph('d', 2600)],
  leftPercent: 25,
  opacity: 0.5,
};

// At 0 ms the fall is 5000 of 10000 ms old, so y is (-0.18 + 1.36 × 0.5) × 1000 + 20 = 520.
test.each([
  ['half-way down', 0, { frame: 0, y: 520, opacity: 0.5 }],
  ['while its character goes', 440, { frame: 0, y: 579.84, opacity: 0.25 }],
  ['with its next character', 1000, { frame: 1, y: 656, opacity: 0.5 }],
  ['again above the top', 5100, { frame: 1, y: -146.4, opacity: 0.5 }],
  ['standing still', null, { frame: 0, y: 520, opacity: 0.36 }],
])('a column of the rain %s', (_name, timeMs, { frame, y, opacity }) => {
  expect(findFallingGlyphs(column, timeMs, { width: 800, height: 1000 })).toEqual([
    { frame, x: 200, y: expect.closeTo(y), opacity: expect.closeTo(opacity) },
  ]);
});
