/*
 * Checks how a game colour number, a character and glyph flags become the colours of a terminal
 * cell, and how the 3D view adapts that cell to its colour mode. Expected colours are written out,
 * so a change to the colour table or to the swapping of letter and ground shows here.
 */
import { expect, test } from 'vitest';
import {
  GLYPH_FLAG_BITS,
  type GlyphDisplayInput,
  getTerminalColorHex,
  renderTerminalGlyph,
  resolveGlyphDisplayColors,
} from './terminal-colors';
import { DEFAULT_TERMINAL_OPTION_STATES } from './terminal-options';

const RED = 1;
const ALL_HIGHLIGHTS = { ...DEFAULT_TERMINAL_OPTION_STATES, hilitePet: true, hilitePile: true };

test('colours that the game does not have show as no colour', () => {
  expect([0, 1, 15].map(getTerminalColorHex)).toEqual(['#555555', '#aa0000', '#ffffff']);
  // 8 is the table's own "no colour" entry and null is turned into it; 16, -1 and NaN find no
  // entry and fall back to the same grey.
  expect([8, 16, -1, Number.NaN, null].map(getTerminalColorHex)).toEqual(Array(5).fill('#aaaaaa'));
});

test.each([
  ['pet', ALL_HIGHLIGHTS, true],
  ['pet', DEFAULT_TERMINAL_OPTION_STATES, false],
  ['objpile', ALL_HIGHLIGHTS, true],
  ['objpile', DEFAULT_TERMINAL_OPTION_STATES, false],
  ['detected', DEFAULT_TERMINAL_OPTION_STATES, true],
  ['bwIce', DEFAULT_TERMINAL_OPTION_STATES, true],
  ['detected', { ...ALL_HIGHLIGHTS, useInverse: false }, false],
] as const)('a glyph flagged %s under %j is inverse: %s', (flag, optionStates, inverse) => {
  const cell = renderTerminalGlyph({
    char: 'd',
    color: RED,
    glyphFlags: GLYPH_FLAG_BITS[flag],
    optionStates,
  });
  // Inverse swaps the pair: the glyph's colour moves to the ground and the letter turns black.
  const [letterColor, groundColor] = inverse ? ['#000000', '#aa0000'] : ['#aa0000', '#000000'];
  expect(cell).toEqual({ displayChar: 'd', fgHex: letterColor, bgHex: groundColor });
});

test('the 3D view shows the characters of the set in the colours of the chosen mode', () => {
  // The set is null here, so code 0xb3 is looked up as a PC character and gives the joined line.
  const wall: GlyphDisplayInput = {
    mode: 'vorlith',
    glyphChar: '|',
    baseTextColor: '#f4f4f4',
    runtimeChar: '\xb3',
    runtimeColor: RED,
    runtimeGlyphFlags: GLYPH_FLAG_BITS.pet,
    terminalOptionStates: ALL_HIGHLIGHTS,
  };
  const show = (change: Partial<GlyphDisplayInput>) => resolveGlyphDisplayColors({ ...wall, ...change });
  expect(show({})).toEqual({ glyphChar: '│', textColor: '#f4f4f4', backgroundColorHex: null });
  // The pet flag and its option are both on, yet nothing is swapped, because the 3D view turns pet
  // highlighting off before it renders the cell.
  expect(show({ mode: 'terminal' })).toEqual({
    glyphChar: '│',
    textColor: '#aa0000',
    backgroundColorHex: '#000000',
  });
  expect(show({ mode: 'classic' }).backgroundColorHex).toBe('#1f1f1f');
  expect(show({ mode: 'classic', runtimeGlyphFlags: GLYPH_FLAG_BITS.detected })).toMatchObject({
    textColor: '#1f1f1f',
    backgroundColorHex: '#aa0000',
  });
  expect(show({ runtimeChar: null }).glyphChar).toBe('|');
});
