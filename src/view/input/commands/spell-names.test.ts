/*
 * Checks that a spell's name is cut from its menu line, with columns parted by tabs or spaces, and
 * other text only trimmed.
 */
import { expect, it } from 'vitest';
import { extractSpellNameFromMenuItemText } from './spell-names';

it.each([
  ['force bolt            1    attack        5%', 'force bolt'],
  ['force bolt            1*   attack        5%   95%', 'force bolt'],
  ['magic missile\t2\tattack\t10%', 'magic missile'],
  ['\t sleep \r', 'sleep'],
  ['[sort spells]', '[sort spells]'],
  ['', ''],
])('%j', (line, name) => {
  expect(extractSpellNameFromMenuItemText(line)).toBe(name);
});
