import { expect, test } from 'vitest';
import { matchMessageLogSoundKeys } from './sound-effects';

test.each([
  ['You  miss the newt.', ['missed-attack']],
  ['You feel dismissed.', []],
  ['THE DOOR   OPENS.', ['door-opens']],
  ['You find a hidden door.', ['find-hidden', 'searching']],
  ['$ - 12 gold pieces.', ['pickup-gold']],
  ['k - a blessed scroll.', ['pickup-item']],
  ['You feel more agile!', ['magic-buff']],
  [' ', []],
  [null, []],
])('the line %j triggers %j', (line, keys) => {
  expect(matchMessageLogSoundKeys(line)).toEqual(keys);
});
