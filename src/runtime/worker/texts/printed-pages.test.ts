/*
 * Checks on two small printed pages that divided lines are joined again, page edges vanish and a
 * table keeps its gaps.
 */
import { expect, it } from 'vitest';
import { readPrintedPages } from './printed-pages';

/**
 * The blanks count: a full line is exactly 75 characters wide, and five empty lines part the
 * footer from the next header.
 */
const PAGE = [
  '               The   first   line  is  set  in,  and  a  word  may  be  di-',
  '          vided  at  the  end  of  it. The dai-sho keeps the hyphen of dai-',
  '          sho on every page.',
  '',
  '          10.  Keys',
  '',
  '          a    Apply  a  tool,  which  may  take  time  when  the  page  is',
  '',
  '',
  '          A game 1.0                                              May 2003',
  '',
  '',
  '',
  '',
  '',
  '          The Guidebook                                                  2',
  '',
  '',
  '',
  '               over.',
  '',
  '          Daggers         4',
  '          Short swords    6',
  '',
  '',
  '          A game 1.0                                              May 2003',
  '',
  '',
];

it('makes running text of printed pages and leaves tables as they are', () => {
  // The two empty texts at the end come from the last footer: its page mark trims to nothing, and
  // nothing follows it.
  expect(readPrintedPages(PAGE.join('\n')).split('\n')).toEqual([
    'The first line is set in, and a word may be divided at the end of it. The dai-sho keeps the hyphen of dai-sho on every page.',
    '',
    '10.  Keys',
    '',
    'a',
    '     Apply a tool, which may take time when the page is over.',
    '',
    'Daggers         4',
    'Short swords    6',
    '',
    '',
  ]);
});
