/*
 * Feeds made-up snapshots to the reader and checks which place decides, how values are understood,
 * and that null comes back when none of them is clear.
 */
import { expect, test } from 'vitest';
import { readNumberPadFromRuntimeGlobals } from './number-pad-mode';

function snapshotOf(globals: unknown) {
  return { nethackGlobal: { globals } };
}

// In the second row 'yes' reads as null, so the search goes on to flags.number_pad, where '-1'
// means off. In the fifth, 0.9 is cut to 0, which isn't above 0.
test.each([
  ['the first place that says something', { iflags: { num_pad: 1 }, g: { iflags: { num_pad: 0 } } }, true],
  [
    'a later place where earlier ones are unclear',
    { iflags: { num_pad: 'yes' }, flags: { number_pad: '-1' } },
    false,
  ],
  ['the nested flags of the newer build', { g: { flags: { number_pad: ' On ' } } }, true],
  ['a count above one', { flags: { num_pad: 2 } }, true],
  ['a fraction as its whole part', { flags: { num_pad: 0.9 } }, false],
  ['nothing without a known place', { iflags: 7, other: { num_pad: 1 } }, null],
])('the number pad follows %s', (_rule, globals, expected) => {
  expect(readNumberPadFromRuntimeGlobals(snapshotOf(globals))).toBe(expected);
});

test('no snapshot says nothing', () => {
  expect([null, 'text', {}, { nethackGlobal: null }].map(readNumberPadFromRuntimeGlobals)).toEqual([
    null,
    null,
    null,
    null,
  ]);
});
