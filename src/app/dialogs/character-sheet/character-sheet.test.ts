/*
 * Checks the way from the raw text of a game window to the character sheet: which windows count as
 * one, how their lines are sorted, and how single stats and fields are split. The last test covers
 * which commands the sheet offers for a runtime version. Plain values go in and come out, so no
 * store or DOM has to be set up.
 */
import { expect, test } from 'vitest';
import { parseCharacterFieldLine, parseCharacterSheet, parseStatCurrentAndLimit } from './character-sheet';
import { selectCharacterSheetCommands } from './character-sheet-commands';

/**
 * The three stats that a page without known section headers must name to be taken for a sheet.
 */
const STATS = ['Your strength is 18/50.', 'Your dexterity is 9 (limit:18).', 'Your constitution is 12.'];

test("the game's page about the hero is sorted into panels", () => {
  // "Tarn the Valkyrie's attributes:" is no header because of its apostrophe, so it lands under
  // the overview title. The line that starts with "who" continues the one before it. "Current
  // Status:" comes twice, and "Luck:" is a header without a known place.
  const sheet = parseCharacterSheet({
    title: "Tarn's attributes:",
    lines: [
      "Tarn the Valkyrie's attributes:",
      'Background:',
      ' You are a Stripling,  a level 1 Valkyrie.',
      ' You are neutral, on a mission for Odin',
      ' who is opposed by Tyr (lawful) and Loki (chaotic).',
      ' You have 0 experience points.',
      'Basics:',
      ' You have 16 out of 16 hit points.',
      ' Autopickup is off.',
      'Final Characteristics:',
      ...STATS,
      'Current Status:',
      'You are burdened.',
      'Luck:',
      'You are lucky.',
      'Current Status:',
      'You are blind.',
      'Current Attributes:',
    ],
  });
  // Vitals follow a fixed order of patterns, not the page, so the experience points move in
  // between hit points and autopickup and leave the background.
  expect(sheet).toMatchObject({
    background: [
      'You are a Stripling, a level 1 Valkyrie.',
      'You are neutral, on a mission for Odin who is opposed by Tyr (lawful) and Loki (chaotic).',
    ],
    vitals: ['You have 16 out of 16 hit points.', 'You have 0 experience points.', 'Autopickup is off.'],
    status: ['You are burdened.', 'You are blind.'],
    attributes: [],
    extraSections: [
      { title: 'Overview', lines: ["Tarn the Valkyrie's attributes:"] },
      { title: 'Luck', lines: ['You are lucky.'] },
    ],
  });
  // Stats that the page doesn't name still get an entry, with null for both parts.
  expect(sheet?.variant === 'default' && sheet.stats.map(({ value, limit }) => [value, limit])).toEqual([
    ['18/50', null],
    ['9', '18'],
    ['12', null],
    [null, null],
    [null, null],
    [null, null],
  ]);
});

// Without a fitting title, the three stats need "You are" and a word such as "dungeon" beside
// them. The last title leads to the SLASH'EM parser, which gives null when its first three blocks
// are all empty.
test.each([
  ['sentences under a fitting title', 'Character', STATS, true],
  ['sentences with what else stands there', '', [...STATS, 'You are in the dungeon.'], true],
  ['sentences alone', 'News', STATS, false],
  ['a hero without characteristics', 'News', ['You are a Valkyrie.', 'Your armor class is 6.'], false],
  ['empty blocks', "Tarn's Base Attributes", ['Starting', 'Current', 'Deities'], false],
])('%s: a sheet or not', (_what, title, lines, isSheet) => {
  expect(parseCharacterSheet({ title, lines }) !== null).toBe(isSheet);
});

test("SLASH'EM's page has blocks of fields", () => {
  const lines = ['Starting', 'race : human', 'Current', 'Deities', 'Lawful : the Light (s,c)'];
  const more = ['', 'Current Attributes:', '', 'You are fast.'];
  expect(parseCharacterSheet({ title: "Tarn's Base Attributes", lines: [...lines, ...more] })).toEqual({
    variant: 'slashem_base_attributes',
    starting: ['race : human'],
    current: [],
    deities: ['Lawful : the Light (s,c)'],
    attributes: ['You are fast.'],
  });
  // Only a list of "s" and "c" in brackets counts as marks, in either case; "(fallen)" stays part
  // of the value.
  expect(
    ['race : human', 'Lawful : the Light (s, C)', 'Law : Light (fallen)'].map(parseCharacterFieldLine),
  ).toEqual([
    { label: 'Race', value: 'human', isCurrent: false },
    { label: 'Lawful', value: 'the Light', isCurrent: true },
    { label: 'Law', value: 'Light (fallen)', isCurrent: false },
  ]);
});

test.each([
  ['16 (limit: 18)', '16', '18'],
  ['16 (current; innate limit:18/100)', '16', '18/100'],
  ['16 (temporary)', '16', null],
  ['', null, null],
])('"%s"', (text, value, limit) => {
  expect(parseStatCurrentAndLimit(text)).toEqual({ value, limit });
});

test('the sheet offers the commands that the game has', () => {
  const names = ['pray', 'seespells', 'conduct', 'kick'];
  const offer = (build: '5.0' | 'slashem') => selectCharacterSheetCommands(names, build).map(({ id }) => id);
  expect(offer('5.0')).toEqual(['conduct', 'seespells', 'pray']);
  // SLASH'EM offers its commands even when they aren't among the names, except "overview", which
  // must be listed, and "seespells", which gives way to "spells".
  expect(offer('slashem')).toEqual(['enhance', 'technique', 'conduct', 'spells', 'known', 'pray']);
});
