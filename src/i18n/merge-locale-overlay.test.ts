/*
 * Checks how mergeLocaleOverlay lays a partial translation over a base table: first on a small
 * table with a text, a formatter and a nested group, then on one rule per row.
 */
import { expect, test } from 'vitest';
import { mergeLocaleOverlay } from './merge-locale-overlay';

const english = {
  title: 'Saves',
  count: (count: number) => `${count} saves`,
  buttons: { 0: 'A', 1: 'B', open: 'Open' },
};

test('an overlay replaces the leaves it has and leaves English in place of the others', () => {
  // The undefined count and the null label are skipped. The buttons have number keys but are an
  // object, so they merge key by key, unlike a list.
  const merged = mergeLocaleOverlay(english, {
    title: 'Spielstände',
    count: undefined,
    buttons: { 1: 'Kreis', open: null },
  }) as typeof english;

  expect(merged).toEqual({
    title: 'Spielstände',
    count: english.count,
    buttons: { 0: 'A', 1: 'Kreis', open: 'Open' },
  });
  expect(merged.count(2)).toBe('2 saves');
  // The merge copies each group before writing to it, so the shared base must still have its own
  // label.
  expect(english.buttons[1]).toBe('B');
});

test.each([
  ['a text replaces a whole group', { a: { b: 'x' } }, { a: 'text' }, { a: 'text' }],
  ['a group replaces a text', { a: 'text' }, { a: { b: 'x' } }, { a: { b: 'x' } }],
  ['a list replaces a list whole', { a: [1, 2, 3] }, { a: [4] }, { a: [4] }],
  ['a key of the overlay alone is added', { a: 'x' }, { b: 'y' }, { a: 'x', b: 'y' }],
  ['an unset key of the overlay alone is not', { a: 'x' }, { b: undefined }, { a: 'x' }],
  ['an absent overlay yields the base', { a: 'x' }, undefined, { a: 'x' }],
  ['an absent base yields the overlay', undefined, { a: 'x' }, { a: 'x' }],
])('%s', (_rule, base, overlay, expected) => {
  // Strict equality matters for the unset key: toEqual would accept a result with b set to
  // undefined.
  expect(mergeLocaleOverlay(base, overlay)).toStrictEqual(expected);
});
