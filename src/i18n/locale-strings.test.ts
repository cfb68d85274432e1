/*
 * Checks the finished texts of each supported language against the English tree, and a few English
 * formatters by their output. Each language is first loaded through `loadLocale` and then read
 * back through `getLocaleStrings`, so the tests see what a page would see, with the translation
 * already merged. The trees are compared as flat lists of paths and kinds, which leaves the
 * wording free but fixes the structure. The texts have to be read inside the tests, because the
 * loading step runs after the suites have been collected.
 */
import { beforeAll, describe, expect, test } from 'vitest';
import { getLocaleStrings, loadLocale, SUPPORTED_LOCALES } from './locale';
import { listLeaves } from './locale-leaves-fixture';
import { EN_US_STRINGS } from './locales/en-us';

/** Every leaf as "path: kind", a formatter with the number of its arguments. */
function describeLeaves(texts: object): string[] {
  // A text gives "app.unknownTime: string", a formatter of one argument "app.unknownCommand:
  // formatter of 1". The type lets a translation declare fewer parameters than the English
  // formatter, so the count catches an argument that a translation dropped. `length` stops
  // counting at the first parameter with a default value.
  return listLeaves(texts).map(([path, leaf]) => {
    const kind = typeof leaf === 'function' ? `formatter of ${leaf.length}` : typeof leaf;
    return `${path}: ${kind}`;
  });
}

// English is in the list too: `loadLocale` returns at once for it, and its tree is compared with
// itself.
describe.each(SUPPORTED_LOCALES)('the texts of %s', (code) => {
  // Returns the promise, so the tests wait for the texts.
  beforeAll(() => loadLocale(code));

  test('have the shape of the English ones', () => {
    // Compares lists, so the order of the leaves counts as well as their paths and kinds.
    expect(describeLeaves(getLocaleStrings(code))).toEqual(describeLeaves(EN_US_STRINGS));
  });

  // Also notices a translation that failed to load. `loadLocale` swallows the error and the
  // English texts would pass the test of the shape, but their tag gives "en" where, say, "de" is
  // expected.
  test('carry the tag of their language', () => {
    const { language } = new Intl.Locale(getLocaleStrings(code).meta.locale);
    // Only the language part is compared: the code "pt-br" gives "pt", as does the tag "pt-BR".
    expect(language).toBe(code.split('-')[0]);
  });
});

// Zero takes the plural, like two. `slotLabel` gets an index that starts at 0 and shows it plus
// one.
test('English counts one thing in the singular, and slots from 1', () => {
  const { castMenu, controller, enhanceMenu } = EN_US_STRINGS;
  // `map` also passes the index and the list to the formatter. In this list each index equals its
  // value.
  expect([0, 1, 2].map(controller.controllerDetected)).toEqual([
    '0 controllers detected.',
    '1 controller detected.',
    '2 controllers detected.',
  ]);
  expect([0, 1, 2].map(castMenu.summary.schoolCount)).toEqual(['0 schools', '1 school', '2 schools']);
  expect([0, 1, 2].map(enhanceMenu.slotCount)).toEqual(['0 slots', '1 slot', '2 slots']);
  expect(controller.slotLabel(0)).toBe('Slot 1');
});
