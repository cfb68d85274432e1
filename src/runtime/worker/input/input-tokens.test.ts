/*
 * Checks how input strings are told apart and decoded: inventory and menu tokens, typed text,
 * unusable keys and control codes. The tables pair a string with its decoded value, where null
 * stands for a part or a token that can't be used. The other tests run lists through one function
 * and compare what comes out.
 */
import { describe, expect, it } from 'vitest';
import {
  decodeMenuSelectionCount,
  decodeMenuSelectionIndex,
  getControlCode,
  isLiteralTextInput,
  isUnusedKey,
  parseInventoryContextToken,
} from './input-tokens';

describe('input tokens', () => {
  it.each([
    ['__INVCTX_SELECT__:f', { accelerator: 'f', actionId: null }],
    ['__INVCTX_SELECT__: f : Take-Off ', { accelerator: 'f', actionId: 'take-off' }],
    ['__INVCTX_SELECT__:f:no such action', { accelerator: 'f', actionId: null }],
    ['__INVCTX_SELECT__:ff:drop', null],
    ['__INVCTX_SELECT__:', null],
    ['__INVCTX_SELECT_COUNT__:f:3:drop', { accelerator: 'f', count: 3, actionId: 'drop' }],
    ['__INVCTX_SELECT_COUNT__:f:12', { accelerator: 'f', count: 12, actionId: null }],
    ['__INVCTX_SELECT_COUNT__:f:0:drop', null],
    ['__INVCTX_SELECT_COUNT__:f', null],
    ['f', null],
  ])('reads the item of %s', (input, expected) => {
    // An unusable action only loses its actionId, whereas a bad letter or count, such as a count
    // of 0, rejects the whole token.
    expect(parseInventoryContextToken(input)).toEqual(expected);
  });

  it.each([
    ['__MENU_SELECT__:3', 3, undefined],
    ['__MENU_SELECT__: 3:12', 3, 12],
    ['__MENU_SELECT__:3:0', 3, 0],
    ['__MENU_SELECT__:x', null, undefined],
    ['3', null, undefined],
  ])('reads the line of %s', (input, index, count) => {
    expect(decodeMenuSelectionIndex(input)).toBe(index);
    expect(decodeMenuSelectionCount(input)).toBe(count);
  });

  it('tells typed text from keys and tokens', () => {
    // F13 counts as text because only F1 to F12 are known as unused key names.
    expect(['Excalibur', 'F13', 'Enter key'].filter(isLiteralTextInput)).toHaveLength(3);
    const others = [
      'x',
      'Enter',
      'Numpad5',
      'F12',
      '__MENU_SELECT__:x',
      '__META__:',
      '__CTX_GLANCE_PROBE__ ',
    ];
    expect(others.filter(isLiteralTextInput)).toEqual([]);
  });

  it('knows the keys that the game can not read', () => {
    expect(['é', 'ö', 'Insert', 'F1', 'F12'].filter(isUnusedKey)).toHaveLength(5);
    // 'Éowyn' isn't an unused key, since only single characters are tested for ASCII.
    expect(['~', '\u0004', 'Delete', 'Éowyn'].filter(isUnusedKey)).toEqual([]);
  });

  it('gives the codes of control keys', () => {
    // 'x' is 120, and 120 & 31 gives 24.
    expect(['d', 'x', '[', ' ', 'é'].map(getControlCode)).toEqual([4, 24, 27, 0, 0]);
  });
});
