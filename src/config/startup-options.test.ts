/*
 * Follows option values from storage to the game: defaults or stored data are made into a complete
 * record, and that record is turned into entries for one build. The record itself knows no build;
 * options that a build lacks are left out only when entries are made. The definitions with their
 * labels are checked separately, by number and by non-blank texts.
 */
import { describe, expect, test } from 'vitest';
import type { RuntimeVersion } from './runtime-version';
import { getStartupInitOptionsForRuntime } from './startup-option-definitions';
import {
  buildStartupInitOptionEntries,
  createDefaultStartupInitOptionValues,
  normalizeStartupInitOptionValues,
} from './startup-options';

/**
 * Entries stand in the order of the rule table. Options whose default is empty, such as dogname
 * and pettype, give no entry and are absent here. Splitting on blanks works only while no default
 * value contains one.
 */
const DEFAULT_ENTRIES: Record<RuntimeVersion, string> = {
  '3.6.7':
    'playmode:normal number_pad:1 autopickup pickup_types:$ pickup_thrown pickup_burden:n pile_limit:5 !autoquiver autoopen !autodig cmdassist confirm safe_pet help legacy !rest_on_space !pushweapon !extmenu fixinv implicit_uncursed !mention_walls hilite_pet hilite_pile use_inverse symset:IBMgraphics sortloot:l sortpack msghistory:20 sparkle standout tombstone verbose',
  '5.0':
    'playmode:normal tutorial number_pad:1 autopickup pickup_types:$ pickup_thrown pickup_burden:n pile_limit:5 !autoquiver autoopen !autodig cmdassist confirm safe_pet help legacy !rest_on_space !pushweapon !extmenu fixinv implicit_uncursed !mention_walls hilite_pet hilite_pile use_inverse symset:IBMgraphics sortloot:l sortpack msghistory:20 sparkle standout tombstone verbose',
  slashem:
    'number_pad:1 autopickup pickup_types:$ pickup_thrown pickup_burden:n !autoquiver !autodig cmdassist confirm safe_pet help legacy !rest_on_space !pushweapon !extmenu fixinv hilite_pet use_inverse IBMgraphics sortpack msghistory:20 sparkle standout tombstone verbose',
};

test.each(Object.entries(DEFAULT_ENTRIES) as [RuntimeVersion, string][])(
  'a game of the %s build starts with its own options',
  (version, entries) => {
    const values = createDefaultStartupInitOptionValues();
    expect(buildStartupInitOptionEntries(values, version)).toEqual(entries.split(' '));
  },
);

// The table has 40 rules. "tutorial" is for 5.0 alone, which leaves 39 for 3.6.7; slashem lacks
// that one and eight more, which leaves 31. No version means no filter, hence 40 again.
test.each([
  ['3.6.7', 39],
  ['5.0', 40],
  ['slashem', 31],
  [undefined, 40],
] as const)('the %s build is offered %i options, each with its texts', (version, count) => {
  const definitions = getStartupInitOptionsForRuntime(version);
  expect(definitions).toHaveLength(count);
  for (const definition of definitions) {
    const choiceLabels = definition.control === 'select' ? definition.options.map(({ label }) => label) : [];
    const placeholder = definition.control === 'text' ? [definition.placeholder] : [];
    for (const text of [definition.label, definition.description, ...choiceLabels, ...placeholder]) {
      // The key is passed as the message, so a failure names the option whose text is blank.
      expect(text, definition.key).toMatch(/\S/);
    }
  }
});

test('choices whose value says little have texts of their own', () => {
  const labels = getStartupInitOptionsForRuntime().flatMap((definition) =>
    definition.control === 'select' ? [[definition.key, definition.options.map(({ label }) => label)]] : [],
  );
  // A partial match: the other select options are in the object too and may change freely.
  expect(Object.fromEntries(labels)).toMatchObject({
    number_pad: ['Numeric keypad', 'vi keys'],
    symset: ['Default (plain ASCII)', 'IBMgraphics', 'DECgraphics'],
  });
});

describe('a stored value', () => {
  // Types count as much as values: the string 'false' is no boolean and the number 0 is no choice,
  // so both give the default. Numeric strings are converted, so a blank one is 0, yet null is
  // refused and gives 5. Finite numbers are rounded, then clamped: 99 becomes 50.
  test.each([
    ['autopickup', 'false', true],
    ['autopickup', false, false],
    ['symset', ' ibmGRAPHICS ', 'IBMgraphics'],
    ['symset', '', ''],
    ['symset', 'curses', 'IBMgraphics'],
    ['number_pad', 0, '1'],
    ['dogname', 'Rex, the\n\u007f dog', 'Rex the dog'],
    ['dogname', 'x'.repeat(40), 'x'.repeat(30)],
    ['pickup_types', undefined, ''],
    ['pile_limit', 99, 50],
    ['pile_limit', -3, 0],
    ['pile_limit', '7.5', 8],
    ['pile_limit', '  ', 0],
    ['pile_limit', 'abc', 5],
    ['pile_limit', Number.POSITIVE_INFINITY, 5],
    ['pile_limit', null, 5],
    ['msghistory', 5, 20],
  ] as const)('of %s, %j, is read as %j', (key, stored, expected) => {
    expect(normalizeStartupInitOptionValues({ [key]: stored, unknown: 1 })[key]).toBe(expected);
  });

  test('is looked for in a record only, and every option gets one', () => {
    // "pickup_types" is the one text option with a default that is not empty, so it alone differs
    // from the defaults below.
    const fromNothing = normalizeStartupInitOptionValues(null);
    expect(normalizeStartupInitOptionValues(['normal'])).toEqual(fromNothing);
    // A missing text reads as cleared; who has no stored record at all starts from the defaults instead.
    expect(fromNothing).toEqual({ ...createDefaultStartupInitOptionValues(), pickup_types: '' });
  });
});

test('a text cut behind a word makes an entry without a trailing blank', () => {
  const stored = normalizeStartupInitOptionValues({ dogname: `${'x'.repeat(29)} the Great` });
  // Cleaning trims before the cut, so the 30 units kept are 29 letters and the blank after them.
  // Only the entry builder trims again.
  expect(stored.dogname).toBe(`${'x'.repeat(29)} `);
  expect(buildStartupInitOptionEntries(stored, '3.6.7')).toContain(`dogname:${'x'.repeat(29)}`);
});
