/*
 * Guards the translations as a whole. Each overlay is loaded and compared, unmerged, with the
 * English table by the paths of its leaves, and its texts are checked for blanks and gaps. A last
 * test searches the style sheets for words.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { describe, expect, test } from 'vitest';
import { ENGLISH_EVERYWHERE, ENGLISH_IN } from './left-in-english-fixture';
import { listLeaves } from './locale-leaves-fixture';
import { OVERLAY_LOADERS } from './locale-overlays';
import { EN_US_STRINGS } from './locales/en-us';

/** Formatters are compared by what they say. */
const read = (leaf: unknown) => (typeof leaf === 'function' ? leaf(2, 3, 4) : leaf);

const ENGLISH = new Map(listLeaves(EN_US_STRINGS));

describe.each(Object.entries(OVERLAY_LOADERS))('the translation %s', (code, load) => {
  test('leaves nothing in English but what is known to read the same, and has no texts of its own', async () => {
    const leaves = new Map(listLeaves(await load()));
    expect([...leaves.keys()].filter((path) => !ENGLISH.has(path))).toEqual([]);
    // A path that the overlay lacks falls back to the English leaf, so a forgotten translation
    // counts as English too.
    const english = [...ENGLISH].filter(([path, leaf]) => read(leaves.get(path) ?? leaf) === read(leaf));
    const unexpected = english.map(([path]) => path).filter((path) => !ENGLISH_EVERYWHERE.includes(path));
    // The lists have to match exactly, so a text that gets translated later must also leave the
    // fixture.
    expect(unexpected.toSorted()).toEqual(ENGLISH_IN[code as keyof typeof ENGLISH_IN].toSorted());
  });

  test('has plain texts without stray blanks', async () => {
    for (const [path, leaf] of listLeaves(await load())) {
      const text = String(read(leaf));
      // Also catches a formatter that prints a parameter it did not get: read passes three
      // arguments, so a fourth would show up as undefined.
      expect(text, path).not.toMatch(/\n|\s{2}|\s$|^$|undefined|NaN/);
    }
  });
});

test('no style sheet writes words, which nobody could translate', () => {
  const sheets = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((file) =>
    file.endsWith('.css'),
  );
  // Without this, a search that finds no sheets would let the test pass without checking anything.
  expect(sheets).not.toEqual([]);
  const withWords = sheets.filter((file) =>
    /content:\s*"[^"]*[a-z]{2}/i.test(readFileSync(`src/${file}`, 'utf8')),
  );
  expect(withWords).toEqual([]);
});
