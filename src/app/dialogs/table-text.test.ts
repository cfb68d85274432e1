/*
 * Checks how lines from the game are told apart as flowing sentences or fixed columns, and how
 * each sort is laid out. Where the breaks or gaps carry meaning, joinWrappedLines must give the
 * lines back unchanged.
 */
import { expect, test } from 'vitest';
import { alignTabbedColumns, isTableText, joinWrappedLines, splitParagraphs } from './table-text';

test('sentences flow over the breaks of wrapped lines; paragraphs, lists and columns stay', () => {
  const story = [
    'What the friends of the Balance tell:',
    '',
    '    Before the first lamp was lit, the Amulet of Yendor was carried',
    '    down into the deep, level below level, and nobody came up again.',
    '    Since then the deep has been restless.',
    '',
    'You are the friend of the Balance.  You have one thing to do:  Go and',
    'find the Amulet.',
  ];
  // The double blanks after "Balance." and "do:" follow punctuation, so they don't count as gaps
  // between columns.
  expect(isTableText(story)).toBe(false);
  expect(joinWrappedLines(story)).toEqual([
    'What the friends of the Balance tell:',
    '',
    '    Before the first lamp was lit, the Amulet of Yendor was carried down into the deep, level below level, and nobody came up again.',
    '    Since then the deep has been restless.',
    '',
    'You are the friend of the Balance.  You have one thing to do:  Go and find the Amulet.',
  ]);

  const list = ['There are several objects here.', 'a long sword', 'an uncursed scroll'];
  // Each line is shorter than 45 characters, so none passes for wrapped.
  expect(joinWrappedLines(list)).toEqual(list);
  const table = [
    '   fixinv        an item keeps its letter        [on]',
    '   verbose       say more         [on]',
  ];
  expect(isTableText(table)).toBe(true);
  expect(joinWrappedLines(table)).toEqual(table);
});

test('the rows of a map stay under each other', () => {
  // Both rows are 79 characters without a blank, past the 60 that make a map row. The rows of
  // sight match by their digits instead.
  const walls = ['x'.repeat(79), `xxxx11111${'x'.repeat(70)}`];
  const sight = ['   101020', '   08@@80'];
  for (const map of [walls, sight]) {
    expect(isTableText(map)).toBe(true);
    expect(joinWrappedLines(map)).toEqual(map);
  }
});

test('a paragraph ends with its empty lines', () => {
  expect(splitParagraphs(['', 'One', 'two', '', '', 'Three'])).toEqual([
    [''],
    ['One', 'two', '', ''],
    ['Three'],
  ]);
});

test('columns parted by tabs stand under each other', () => {
  // The widest cells have 10 and 5 characters, and two blanks are added: "Name" is filled up to
  // 12. A row's last cell is neither measured nor filled.
  expect(alignTabbedColumns(['Name\tLevel\tFail', 'force bolt\t1\t0%', 'Choose one'])).toEqual([
    'Name        Level  Fail',
    'force bolt  1      0%',
    'Choose one',
  ]);
});
