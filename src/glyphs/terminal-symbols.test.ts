/*
 * Checks the translation of old terminal codes into characters, for single map cells and for the
 * symbol that opens a line of text, and also the line connections and outline widths used for
 * drawing.
 */
import { expect, test } from 'vitest';
import type { SymsetHint } from './terminal-options';
import {
  CP437_HIGH_CHARS,
  computeGlyphOutlineWidth,
  cp437ToChar,
  DEC_SPECIAL_GRAPHICS,
  getBoxDrawingConnections,
  mapLeadingSymbol,
  mapSlashemCmapChar,
  mapTerminalChar,
  replaceGlanceLeadingSymbol,
} from './terminal-symbols';

test('the tables have a character for every code', () => {
  // Characters are found by position, so one lost or added would shift those after it.
  expect([...CP437_HIGH_CHARS]).toHaveLength(128);
  expect([...DEC_SPECIAL_GRAPHICS]).toHaveLength(126 - 95 + 1);
});

// In the DEC set the high bit is dropped and the table starts at 95: 0xf8 is 248, then 120, then
// entry 25, the upright line. Codes below 128 ignore the set, so 31 gives its PC character even
// there.
test.each<[code: number, hint: SymsetHint | null, expected: string]>([
  [0, null, '\0'],
  [1, null, '☺'],
  [31, 'dec', '▼'],
  [126, 'dec', '~'],
  [127, 'dec', '⌂'],
  [0xb3, null, '│'],
  [0xc4, 'ibm', '─'],
  [0xb0, 'ibm', '░'],
  [0xf4, 'ibm', '⌠'],
  [0xfa, 'ibm', '·'],
  [0xfe, 'ibm', '■'],
  [0xf8, 'dec', '│'],
  [0xf1, 'dec', '─'],
  [0xee, 'dec', '┼'],
  [0xe0, 'dec', '◆'],
  [0xfe, 'dec', '·'],
])('code %i with the set %s', (code, hint, expected) => {
  expect(mapTerminalChar(`${String.fromCharCode(code)}x`, hint)).toBe(expected);
});

test('what is no character shows as a space', () => {
  expect([mapTerminalChar('', null), mapTerminalChar(null, 'dec'), cp437ToChar(Number.NaN)]).toEqual([
    ' ',
    ' ',
    ' ',
  ]);
});

test("SLASH'EM's map symbols take the characters of the set, where it has one", () => {
  // Both steps run as in a real cell: the map symbol picks a code, then the code picks a
  // character. A symbol without a code for the set keeps the character that was sent.
  const show = (char: string, index: number | null, hint: SymsetHint | null) =>
    mapTerminalChar(mapSlashemCmapChar(char, index, hint), hint);
  const corridor = 20;
  const stairsUp = 24;
  expect([show('#', corridor, 'ibm'), show('#', corridor, 'dec'), show('#', corridor, null)]).toEqual([
    '░',
    '#',
    '#',
  ]);
  expect([show('<', stairsUp, 'dec'), show('<', stairsUp, 'ibm'), show('d', null, 'ibm')]).toEqual([
    '≤',
    '<',
    'd',
  ]);
});

test('lines know where they go on', () => {
  expect(getBoxDrawingConnections('├ ')).toEqual({ left: false, right: true, up: true, down: true });
  expect(getBoxDrawingConnections('═')).toBeNull();
  expect(getBoxDrawingConnections('')).toBeNull();
  // The width is 3/32 of the size, rounded, and at least 1: 48 gives 4.5 and so 5, while 10 gives
  // 0.94 and so 1.
  expect([256, 48, 16, 10, 0].map(computeGlyphOutlineWidth)).toEqual([24, 5, 2, 1, 1]);
});

// The symbol is replaced only if at least four blanks follow it, which keeps ordinary sentences
// whole; a blank or absent replacement changes nothing.
test.each([
  ['  Ä      wall', '─', '  ─      wall'],
  ['Ä   wall', '─', 'Ä   wall'],
  ['a newt', '─', 'a newt'],
  ['Ä      wall', ' ', 'Ä      wall'],
  ['Ä      wall', null, 'Ä      wall'],
  [null, '─', ''],
])('the look at %j with the symbol %j', (text, displayChar, expected) => {
  expect(replaceGlanceLeadingSymbol(text, displayChar)).toBe(expected);
});

// Only codes from 0x80 to 0xff are translated, so "|" stays, and so does a word that merely begins
// with such a letter.
test.each([
  ['\u00c4        a wall', 'ibm', '─        a wall'],
  ['\u00f1        a wall', 'dec', '─        a wall'],
  ['|        an open door', 'ibm', '|        an open door'],
  ['Ähnlich ist das nicht.', 'ibm', 'Ähnlich ist das nicht.'],
] as const)('the symbol at the start of %j in the set %s', (text, symset, expected) => {
  expect(mapLeadingSymbol(text, symset)).toBe(expected);
});
