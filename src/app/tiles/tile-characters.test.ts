/*
 * Checks how a tile gets the character that names it, how a build's tile number becomes a place in
 * the atlas, and how colour channels are brought into range for a hex colour.
 */
import { expect, test } from 'vitest';
import { rgbToHexColor } from '../../config/hex-color';
import { remapLegacyTileIndex } from '../../glyphs/legacy-tile-remap';
import { buildTileCharacterMap, describeGlyphCharacter, remapTileIndexForRuntime } from './tile-characters';

test('a tile is named by the first character that shows something', () => {
  // The space that tile 5 gets first gives way to "@" (64), and 100 then comes too late. A code of
  // 0 falls through to ttychar, and 0x110000 is one past the last code point, so tile 8 gets no
  // entry.
  const characters = buildTileCharacterMap([
    { tileIndex: 5, ch: 32 },
    { tileIndex: 5, ch: 64 },
    { tileIndex: 5, ch: 100 },
    { tileIndex: -1, ch: 64 },
    null,
    { tileIndex: 7, ch: 0, ttychar: 35 },
    { tileIndex: 8, ch: 0x110000 },
  ]);
  expect([...characters]).toEqual([
    [5, '@'],
    [7, '#'],
  ]);
  expect(['@', ' ', '\x1b', '\x7f'].map(describeGlyphCharacter)).toEqual([
    "'@'",
    'space',
    'U+001B',
    'U+007F',
  ]);
});

test('only the 5.0 build counts tiles otherwise than an atlas of the 3.6 layout', () => {
  // The fraction is cut off before the remap, so 900.5 counts as tile 900.
  expect(remapTileIndexForRuntime('5.0', 900.5, 1280)).toBe(remapLegacyTileIndex(900));
  expect(remapTileIndexForRuntime('5.0', 900, 2320)).toBe(900);
  expect(remapTileIndexForRuntime('3.6.7', 900, 1280)).toBe(900);
  expect(remapTileIndexForRuntime('5.0', -3, 1280)).toBe(-3);
});

test('a colour out of range is the nearest one', () => {
  expect(rgbToHexColor(300, 15.9, -4)).toBe('#ff0f00');
});
