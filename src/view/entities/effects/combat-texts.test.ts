/*
 * Runs each sample text through all three message tests and compares the names of those that
 * answer yes, so a row also proves which tests keep silent.
 */
import { expect, test } from 'vitest';
import {
  isMonsterDefeatMessage,
  isPlayerMeleeAttackMessage,
  isPlayerMissMonsterMessage,
} from './combat-texts';

const TESTS = {
  melee: isPlayerMeleeAttackMessage,
  miss: isPlayerMissMonsterMessage,
  defeat: isMonsterDefeatMessage,
};

test.each([
  ['You hit the jackal!', 'melee'],
  ['You throw 2 daggers.', ''],
  ['You shoot an arrow.', ''],
  ['You kick the door.', ''],
  ['You strike the ogre from behind!', ''],
  ['The ogre staggers from your powerful strike!', 'melee'],
  ['You just miss it.', 'miss'],
  ['You miss the jackal. You hit the newt.', 'melee miss'],
  ['You missed the stairs.', ''],
  ['The troll hits!', ''],
  ['You kill the newt!', 'defeat'],
  ['You destroy the zombie.', 'defeat'],
  ['You smite the ghoul.', 'melee'],
  ['The jackal bites!', ''],
])('what a message tells of a blow: %s', (text, expected) => {
  // The names come in the order of TESTS, not of the text: 'You miss the jackal. You hit the
  // newt.' gives 'melee miss'.
  const told = Object.entries(TESTS).filter(([, isTold]) => isTold(text));
  expect(told.map(([name]) => name).join(' ')).toBe(expected);
});
