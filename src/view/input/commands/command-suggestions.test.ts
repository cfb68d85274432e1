/*
 * Checks how suggested command names are ranked, with each list written as one string that is
 * split at spaces, and then the edit distance by itself.
 */
import { expect, it } from 'vitest';
import { computeLevenshteinDistance, getRankedMetaCommandSuggestions } from './command-suggestions';

it.each([
  ['wip', 'wipe whip wield swipe', 'wipe swipe whip'],
  ['pary', 'pray party pay apply', 'party pay'],
  ['e', 'eat engrave enhance wear seeall', 'eat engrave enhance wear seeall'],
  [' WI!', 'wield Wield #wield ? wipe', 'wipe wield'],
  ['a', 'a1 a2 a3 a4 a5 a6 a7', 'a1 a2 a3 a4 a5 a6'],
  ['', 'eat', ''],
  ['eat', '', ''],
])('suggests for %j of "%s"', (typed, commands, suggestions) => {
  // Swapped letters cost two edits, so "pary" with its limit of one misses "pray"; "party" and
  // "pay" tie at one edit and follow the alphabet.
  expect(getRankedMetaCommandSuggestions(typed, commands.split(' ')).join(' ')).toBe(suggestions);
});

it('counts the letters in which two texts differ', () => {
  expect(computeLevenshteinDistance('kitten', 'sitting')).toBe(3);
  expect(computeLevenshteinDistance('', 'abc')).toBe(3);
  expect(computeLevenshteinDistance('abc', 'abc')).toBe(0);
});
