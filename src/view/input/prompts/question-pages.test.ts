/*
 * Checks how a flat menu is cut into pages of at most 52 lines that can be chosen, and how an
 * input leads back to its line. Small menus are made from plain texts and go straight into
 * `buildQuestionPage` or `findMenuLine`, whose results are compared. Nothing is shared between the
 * tests.
 */
import { expect, it } from 'vitest';
import { buildQuestionPage, findMenuLine, type QuestionLine } from './question-pages';

/** A menu in which a text in capitals is a header, and "a text" is chosen with "a". */
function createMenu(texts: string[]): QuestionLine[] {
  // The index counts headers too, so the number in a selection input is the place in the whole
  // menu, not among the choices.
  return texts.map((text, menuIndex) => {
    const isCategory = text === text.toUpperCase();
    return {
      text,
      menuIndex,
      isCategory,
      isSelectable: !isCategory,
      accelerator: /^(.) /.exec(text)?.[1] ?? '',
    };
  });
}

it('repeats the header of lines that go on from the page before, and numbers each page anew', () => {
  const coins = Array.from({ length: 60 }, (_, index) => `coin${index}`);
  const gems = Array.from({ length: 60 }, (_, index) => `gem${index}`);
  // The 120 choices make pages of 52, 52 and 16. With two headers before the coins and `GEMS` at
  // 62, gem43 gets index 63 + 43 = 106.
  const menu = createMenu(['PILE', 'COINS', ...coins, 'GEMS', ...gems, 'END']);
  const pages = [0, 1, 2].map((index) => buildQuestionPage(menu, index));
  expect(pages.map(({ count, selectableLines }) => [count, selectableLines.length])).toEqual([
    [3, 52],
    [3, 52],
    [3, 16],
  ]);
  const headers = pages.map(({ lines }) =>
    lines.filter(({ isCategory }) => isCategory).map(({ text }) => text),
  );
  // The third page starts within the gems, so only the nearest run of headers is repeated. `END`
  // has no line after it and is not shown.
  expect(headers).toEqual([['PILE', 'COINS'], ['PILE', 'COINS', 'GEMS'], ['GEMS']]);
  expect(pages.map(({ lines }) => lines[lines.length - 1])).toMatchObject([
    { text: 'coin51', accelerator: 'Z' },
    { text: 'gem43', accelerator: 'Z', selectionInput: '__MENU_SELECT__:106' },
    { text: 'gem59', accelerator: 'p' },
  ]);
  expect(buildQuestionPage(menu, 99).index).toBe(2);
});

it('shows the letters of the game, and letters of the page where it gives none', () => {
  const menu = createMenu(['x sword', '? what', 'potion']);
  const { lines, selectionInputsByKey } = buildQuestionPage(menu, 0);
  // The letter goes by the place on the page: potion is third and gets "c", though "a" and "b" are
  // free.
  expect(lines.map(({ accelerator }) => accelerator)).toEqual(['x', '?', 'c']);
  expect(Object.fromEntries(selectionInputsByKey)).toEqual({
    x: '__MENU_SELECT__:0',
    '?': '__MENU_SELECT__:1',
    c: '__MENU_SELECT__:2',
  });
});

it('means the first of two lines with the same letter', () => {
  const { selectionInputsByKey } = buildQuestionPage(
    createMenu(['i list', 'd dip', 'i invoke', 'd drop']),
    0,
  );
  expect(selectionInputsByKey.get('i')).toBe('__MENU_SELECT__:0');
  expect(selectionInputsByKey.get('d')).toBe('__MENU_SELECT__:1');
});

it('shows a menu of texts on one page', () => {
  const page = buildQuestionPage(createMenu(Array(60).fill('TEXT')), 1);
  expect(page).toMatchObject({ index: 0, count: 1, selectableLines: [] });
  expect(page.lines).toHaveLength(60);
});

// Parsing stops at the second colon, so a count doesn't disturb the index. A header is not found
// even by its own index, and letters are matched by case.
it.each([
  ['__MENU_SELECT__:2', 'b book'],
  ['__MENU_SELECT__:2:5', 'b book'],
  ['__MENU_SELECT__:0', undefined],
  ['B', 'B bow'],
  ['A', undefined],
  ['z', undefined],
])('finds the line of %s', (input, text) => {
  const menu = createMenu(['HEADER', 'a axe', 'b book', 'B bow']).map((line) => ({
    ...line,
    isCategory: line.text === 'HEADER',
  }));
  expect(findMenuLine(menu, input)?.text).toBe(text);
});
