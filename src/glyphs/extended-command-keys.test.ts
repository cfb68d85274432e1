/*
 * Checks that a command's key is found whatever the case of its name and the blanks around it, and
 * that the offered list names each command once.
 */
import { expect, test } from 'vitest';
import {
  buildExtendedCommandList,
  EXTENDED_COMMAND_NAMES,
  getExtendedCommandKey,
} from './extended-command-keys';

// "constructor" is inherited by plain objects, so it gives null only because the lookup asks for
// own properties.
test.each([
  [' Pray ', { key: 'p', modifier: 'meta' }],
  ['Attributes', { key: 'x', modifier: 'ctrl' }],
  ['known', { key: '\\' }],
  ['constructor', null],
  ['', null],
  [undefined, null],
])('the key of the command %j', (name, key) => {
  expect(getExtendedCommandKey(name)).toEqual(key);
});

test('commands are listed once: as the game names them, or with all keyed ones in order', () => {
  const names = ['Pray', 'pray ', '#', '?', '', 'look'];
  expect(buildExtendedCommandList('5.0', names)).toEqual(['pray', 'look']);
  const all = buildExtendedCommandList('slashem', ['zap', 'annotate']);
  // One more than the keyed commands: of the two names given, one merges with its keyed duplicate.
  expect(all).toHaveLength(EXTENDED_COMMAND_NAMES.length + 1);
  expect(all.slice(0, 4)).toEqual(['adjust', 'annotate', 'apply', 'attributes']);
});
