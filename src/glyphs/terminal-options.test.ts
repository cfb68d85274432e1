/*
 * Checks that option entries, in the spellings the game accepts, turn into display states, with
 * later entries and later lists winning.
 */
import { expect, test } from 'vitest';
import {
  DEFAULT_TERMINAL_OPTION_STATES,
  parseTerminalOptionStates,
  splitRuntimeOptionList,
} from './terminal-options';

// In the last case none of the entries after the first counts: "symset" needs a colon, the other
// names are unknown, and what is not a string is skipped.
test.each([
  [['hilite_pet', 'HILITE_PILE', 'nouse_inverse'], { hilitePet: true, hilitePile: true, useInverse: false }],
  [['hilite_pet', '!hilite_pet'], { hilitePet: false }],
  [['Symset : my DECgraphics '], { symsetHint: 'dec' }],
  [['IBMgraphics', 'symset:DECgraphics'], { symsetHint: 'dec' }],
  [['DECgraphics', '!DECgraphics'], { symsetHint: null }],
  [['IBMgraphics', 'symset:'], { symsetHint: null }],
  [['IBMgraphics', 'symset=DECgraphics', ':DECgraphics', 'symset', 7, null], { symsetHint: 'ibm' }],
])('the options %j', (entries, expected) => {
  expect(parseTerminalOptionStates([entries])).toEqual({ ...DEFAULT_TERMINAL_OPTION_STATES, ...expected });
});

test('what the running game was told wins over what it was started with', () => {
  const configured = splitRuntimeOptionList(' symset:DECgraphics ,, nohilite_pet');
  expect(configured).toEqual(['symset:DECgraphics', 'nohilite_pet']);
  // The second list undoes both settings of the first, and the null list between them is passed
  // over.
  expect(parseTerminalOptionStates([['hilite_pet', 'IBMgraphics'], null, configured])).toEqual({
    ...DEFAULT_TERMINAL_OPTION_STATES,
    symsetHint: 'dec',
  });
  expect(splitRuntimeOptionList(undefined)).toEqual([]);
});
