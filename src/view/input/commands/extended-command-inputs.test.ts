/*
 * Checks which keys stand for a command's name under three settings, where null means that the
 * name must be typed. The row "constructor" makes sure that a property which plain objects inherit
 * isn't taken for a command.
 */
import { expect, it } from 'vitest';
import { resolvePreferredKeyboardInputForExtendedCommand } from './extended-command-inputs';

it.each([
  // name, then in 3.6.7 with the number pad mode off and on, and in SLASH'EM
  ['loot', ['__META__:l'], ['l'], ['__META__:l']],
  ['untrap', ['__META__:u'], ['u'], ['__META__:u']],
  ['kick', ['__CTRL__:d'], ['__CTRL__:d'], ['__CTRL__:d']],
  ['wear', ['W'], ['W'], ['W']],
  ['attributes', null, null, ['__CTRL__:x']],
  ['droptype', null, null, ['D']],
  ['known', null, null, ['\\']],
  ['pray', null, null, ['__META__:p']],
  ['seespells', null, null, ['I', '+']],
  ['overview', null, null, null],
  ['constructor', null, null, null],
])('%s', (name, off, on, slashEm) => {
  expect(resolvePreferredKeyboardInputForExtendedCommand(name, '3.6.7', 0)).toEqual(off);
  expect(resolvePreferredKeyboardInputForExtendedCommand(name, '5.0', 1)).toEqual(on);
  // SLASH'EM passes over the number pad keys, so "loot" keeps its meta key here although the mode
  // is on.
  expect(resolvePreferredKeyboardInputForExtendedCommand(name, 'slashem', 1)).toEqual(slashEm);
});
