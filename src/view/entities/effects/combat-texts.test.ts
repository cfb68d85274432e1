import { expect, test } from 'vitest';
import {
  extractDamageAmountFromMessage,
  isAnyKillMessage,
  isMissileHitMessage,
  isMonsterDefeatMessage,
  isPlayerMeleeAttackMessage,
  isPlayerMissMonsterMessage,
} from './combat-texts';

const TESTS = {
  melee: isPlayerMeleeAttackMessage,
  missile: isMissileHitMessage,
  miss: isPlayerMissMonsterMessage,
  defeat: isMonsterDefeatMessage,
  kill: isAnyKillMessage,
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
  ['The 2nd dagger hits it.', 'missile'],
  ['The bolt of fire hits the troll!', 'missile'],
  ['The bolt of fire hits you!', ''],
  ['The sleep ray hits the troll!', ''],
  ['The troll hits!', ''],
  ['You kill the newt!', 'defeat kill'],
  ['You destroy the zombie.', 'defeat'],
  ['You smite the ghoul.', 'melee'],
  ['Your dog kills the newt.', 'kill'],
  ['The zombie is destroyed!', 'kill'],
  ['Killed by an orc.', ''],
  ['The killer bee stings!', ''],
  ['The jackal bites!', ''],
])('what a message tells of a blow: %s', (text, expected) => {
  const told = Object.entries(TESTS).filter(([, isTold]) => isTold(text));
  expect(told.map(([name]) => name).join(' ')).toBe(expected);
});

test.each([
  ['You hit it for 7 damage.', 7],
  ['It takes -5 damage.', 5],
  ['You hit it for 0 damage, and 3 points of damage more.', 3],
  ['You hit it.', null],
])('how hard a blow is: %s', (text, amount) => {
  expect(extractDamageAmountFromMessage(text)).toBe(amount);
});
