/*
 * Two tables pin down how a hero's status becomes badges and how a line of text is rated against
 * that status. The first flattens the badges to strings, so that order, wording and severity are
 * compared at once. The second keeps one hero and varies the line alone.
 */
import { expect, test } from 'vitest';
import type { RuntimeVersion } from '../../config/runtime-version';
import { buildStatusBadges, getStatusLineSeverity } from './status-badges';

const describeBadges = (hunger: string, encumbrance: string, conditionMask: number, build: RuntimeVersion) =>
  buildStatusBadges({ hunger, encumbrance, conditionMask }, build).map(
    ({ label, severity }) => `${label} ${severity}`,
  );

// Mask 33 is 1 + 32, so two conditions show. Bit 32 by itself reads as Blind, Iron or Stunned,
// depending on the build.
test.each<[string, string, number, RuntimeVersion, string[]]>([
  ['Not Hungry', '', 0, '3.6.7', []],
  [' Satiated ', 'Unencumbered', 0, '3.6.7', ['Satiated good', 'Unencumbered good']],
  ['Weak', 'Burdened', 0, '3.6.7', ['Weak danger', 'Burdened warning']],
  ['Peckish', 'Strained', 0, '3.6.7', ['Peckish warning', 'Strained danger']],
  ['Hungry', '', 33, '3.6.7', ['Hungry warning', 'Turning to Stone danger', 'Blind warning']],
  ['', '', 32, '5.0', ['Iron warning']],
  ['', '', 32, 'slashem', ['Stunned warning']],
  ['', '', 1 << 29, '5.0', ['Holding warning']],
  ['', 'BLIND', 32, '3.6.7', ['BLIND warning']],
  ['', '', Number.NaN, '3.6.7', []],
])('hunger "%s", burden "%s" and conditions %i of %s', (hunger, encumbrance, mask, build, badges) => {
  expect(describeBadges(hunger, encumbrance, mask, build)).toEqual(badges);
});

test.each([
  ['You are hungry.', 'warning'],
  ['You are hungrylooking.', null],
  ['You  are stressed by your load.', 'warning'],
  ['You are burdened.', null],
  ['You are turning to stone!', 'danger'],
  ['You are stunned.', null],
])('the line "%s" is rated by what the hero suffers from', (line, severity) => {
  // Burdened and stunned lines get null because this hero is Stressed and has only the lowest
  // condition bit set.
  const hero = { hunger: 'Hungry', encumbrance: 'Stressed', conditionMask: 1 };
  expect(getStatusLineSeverity(line, hero, '3.6.7')).toBe(severity);
});
