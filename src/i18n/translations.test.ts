import { readdirSync, readFileSync } from 'node:fs';
import { describe, expect, test } from 'vitest';
import type { LeftInEnglish } from './left-in-english-fixture';
import { listLeaves } from './locale-leaves-fixture';
import { OVERLAY_LOADERS } from './locale-overlays';
import { EN_US_STRINGS } from './locales/en-us';

const TRANSLATIONS = Object.values(
  import.meta.glob<LeftInEnglish>('./locales/*/left-in-english-fixture.ts', {
    eager: true,
    import: 'LEFT_IN_ENGLISH',
  }),
);

/** Formatters are compared by what they say. */
const read = (leaf: unknown) => (typeof leaf === 'function' ? leaf(2, 3, 4) : leaf);

const ENGLISH = new Map(listLeaves(EN_US_STRINGS));

describe.each(TRANSLATIONS)('the translation $code', ({ code, absent, same }) => {
  test('has all texts but those known to be English, and no others', async () => {
    const leaves = new Map(listLeaves(await OVERLAY_LOADERS[code]()));
    expect([...leaves.keys()].filter((path) => !ENGLISH.has(path))).toEqual([]);
    expect([...ENGLISH.keys()].filter((path) => !leaves.has(path)).toSorted()).toEqual(absent.toSorted());
    const untranslated = [...leaves].filter(([path, leaf]) => read(leaf) === read(ENGLISH.get(path)));
    expect(untranslated.map(([path]) => path).toSorted()).toEqual(same.toSorted());
  });

  test('has plain texts without stray blanks', async () => {
    for (const [path, leaf] of listLeaves(await OVERLAY_LOADERS[code]())) {
      const text = String(read(leaf));
      expect(text, path).not.toMatch(/\n|\s{2}|\s$|^$|undefined|NaN/);
    }
  });
});

test('no style sheet writes words, which nobody could translate', () => {
  const sheets = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((file) =>
    file.endsWith('.css'),
  );
  expect(sheets).not.toEqual([]);
  const withWords = sheets.filter((file) =>
    /content:\s*"[^"]*[a-z]{2}/i.test(readFileSync(`src/${file}`, 'utf8')),
  );
  expect(withWords).toEqual([]);
});
