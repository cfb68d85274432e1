/*
 * Runs typed option entries through the sanitizers one at a time, then as whole lists, and last
 * checks the entries that the client adds itself. The list functions read each item with the
 * single-entry function and then key the results by option name, so the first table also underlies
 * the list tests.
 */
import { describe, expect, test } from 'vitest';
import type { RuntimeVersion } from './runtime-version';
import {
  getBaseRuntimeOptionEntries,
  getForcedStartupOptionEntries,
  mergeForcedStartupOptionEntries,
  sanitizeStartupInitOptionEntry,
  sanitizeStartupOptionEntries,
} from './startup-option-entries';

describe('an entry', () => {
  // A bad value falls back to the option's default, and only an empty default loses the entry:
  // "number_pad:2" becomes "number_pad:1", but "pettype:unicorn" becomes null. "pile_limit:" gives
  // 0 because Number('') is 0. Without a version no option is refused for its build.
  test.each<[entry: unknown, version: RuntimeVersion | undefined, expected: string | null]>([
    ['AUTOPICKUP', '3.6.7', 'autopickup'],
    [' ! Autopickup ', '3.6.7', '!autopickup'],
    ['autopickup:true', '3.6.7', null],
    ['number_pad:2', '3.6.7', 'number_pad:1'],
    ['symset:decgraphics', '3.6.7', 'symset:DECgraphics'],
    ['pettype:unicorn', '3.6.7', null],
    ['pettype:horse', '3.6.7', 'pettype:horse'],
    ['pettype:horse', 'slashem', null],
    ['pettype', '3.6.7', null],
    ['!pettype', '3.6.7', null],
    ['!dogname:Rex', '3.6.7', null],
    ['dogname:Rex: the dog', '3.6.7', 'dogname:Rex: the dog'],
    ['dogname:Rex, the dog', '3.6.7', null],
    ['fruit:  ', '3.6.7', null],
    ['pile_limit:', '3.6.7', 'pile_limit:0'],
    ['pile_limit:7.5', '3.6.7', 'pile_limit:8'],
    ['tutorial', '3.6.7', null],
    ['tutorial', '5.0', 'tutorial'],
    ['tutorial', undefined, 'tutorial'],
    ['paranoid_confirmation:quit', 'slashem', null],
    ['getpos.autodescribe:Nothing', '5.0', 'getpos.autodescribe:nothing'],
    ['getpos.autodescribe:Nothing', 'slashem', null],
    ['getpos.autodescribe:all', '5.0', null],
    ['!getpos.autodescribe', '5.0', null],
    ['ibmgraphics', 'slashem', 'IBMgraphics'],
    ['!decgraphics', 'slashem', '!DECgraphics'],
    ['ibmgraphics', '3.6.7', null],
    ['!decgraphics', '3.6.7', null],
    ['constructor:x', '3.6.7', null],
    ['!', '3.6.7', null],
    ['', '3.6.7', null],
    [5, '3.6.7', null],
  ])('%j for the %s build becomes %j', (entry, version, expected) => {
    expect(sanitizeStartupInitOptionEntry(entry, version)).toBe(expected);
  });
});

test('a later entry takes the place of an earlier one of the same option', () => {
  const entries = ['extmenu', 'number_pad:0', 'nonsense', '!extmenu'];
  // Setting an existing Map key keeps its place, so "!extmenu" stands where "extmenu" stood.
  expect(sanitizeStartupOptionEntries(entries, '3.6.7')).toEqual(['!extmenu', 'number_pad:0']);
});

test("SLASH'EM's symbol sets replace each other however they are written", () => {
  const entries = ['symset:DECgraphics', 'help', 'IBMgraphics'];
  // The bare name is filed under "symset" too, so it overwrites the first entry and stays ahead of
  // "help".
  expect(sanitizeStartupOptionEntries(entries, 'slashem')).toEqual(['IBMgraphics', 'help']);
});

test('every game keeps checkpoints, whatever was typed', () => {
  // "checkpoint" has no rule, so the negated entry is dropped before the forced one is appended.
  expect(mergeForcedStartupOptionEntries(['!checkpoint', 'help'], '5.0')).toEqual(['help', 'checkpoint']);
  expect(mergeForcedStartupOptionEntries('help', 'slashem')).toEqual(['checkpoint']);
  expect(getForcedStartupOptionEntries()).toEqual(['checkpoint']);
});

test('a build that the client does not have gets no entries of ours', () => {
  // An inherited name: a plain lookup in the tables would find a function, so only own keys may
  // count.
  const unknown = 'toString' as RuntimeVersion;
  expect(getForcedStartupOptionEntries(unknown)).toEqual([]);
  expect(getBaseRuntimeOptionEntries(unknown)).toEqual([]);
});

test('the base entries handed out can be added to without changing the next game', () => {
  getBaseRuntimeOptionEntries('3.6.7').push('name:Ann');
  expect(getBaseRuntimeOptionEntries('3.6.7').at(-1)).toBe('clicklook');
});
