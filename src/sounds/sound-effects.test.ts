/*
 * Runs message lines through matchMessageLogSoundKeys and compares the whole list of keys, so a
 * sound too many fails as well as a missing one.
 */
import { expect, test } from 'vitest';
import { matchMessageLogSoundKeys } from './sound-effects';

// Near misses stand beside the hits: "dismissed" holds "miss", but not as a word, and "throws" is
// heard while the hero's own "throw" isn't. A hidden door triggers two keys, which must come in
// the order of the catalogue.
test.each([
  ['You  miss the newt.', ['missed-attack']],
  ['You feel dismissed.', []],
  ['THE DOOR   OPENS.', ['door-opens']],
  ['You find a hidden door.', ['find-hidden', 'searching']],
  ['$ - 12 gold pieces.', ['pickup-gold']],
  ['k - a blessed scroll.', ['pickup-item']],
  ['You have a little trouble lifting j - a boulder.', ['pickup-item']],
  ['h - a silver saber (weapon in hand).', []],
  ['o - an opal ring (on left hand).', []],
  ['You throw 2 daggers.', []],
  ['The orc throws a dagger!', ['thrown-weapon']],
  ['This door is locked.', ['door-resists']],
  ['You hear a door crash open.', ['door-distant']],
  ['You see a door crash open.', ['door-smash']],
  ['You succeed in picking the lock.', ['unlock']],
  ['The door unlocks!', ['unlock']],
  ['You must put it down to unlock.', []],
  ['You give up your attempt at picking the lock.', []],
  ['This tastes like water.', []],
  ['As you read the scroll, it disappears.', ['magic-cast']],
  ['The forest centaur zaps a wand of fire!', ['magic-cast']],
  ['You feel much better.', ['magic-heal']],
  ['You feel more agile!', ['magic-buff']],
  ['You feel strong!', ['magic-buff']],
  ['You are suddenly moving much faster.', ['magic-buff']],
  [' ', []],
  [null, []],
])('the line %j triggers %j', (line, keys) => {
  expect(matchMessageLogSoundKeys(line)).toEqual(keys);
});
