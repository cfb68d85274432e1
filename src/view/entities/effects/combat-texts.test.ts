import { expect, test } from 'vitest';
import {
  extractDamageAmountFromMessage,
  isAnyKillMessage,
  isMonsterDefeatMessage,
  isPlayerAttackMessage,
  isPlayerHitMonsterMessage,
  isPlayerMeleeAttackMessage,
  isPlayerMissMonsterMessage,
} from './combat-texts';

const TESTS = {
  hit: isPlayerHitMonsterMessage,
  attack: isPlayerAttackMessage,
  melee: isPlayerMeleeAttackMessage,
  miss: isPlayerMissMonsterMessage,
  defeat: isMonsterDefeatMessage,
  kill: isAnyKillMessage,
};

test.each([
  ['You hit the jackal!', 'hit attack melee'],
  ['You zap the wand.', 'attack'],
  ['You just miss it.', 'miss'],
  ['You miss the jackal. You hit the newt.', 'hit miss'],
  ['You missed the stairs.', ''],
  ['You kill the newt!', 'defeat kill'],
  ['You destroy the zombie.', 'defeat'],
  ['You smite the ghoul.', 'attack melee'],
  ['Your dog kills the newt.', 'kill'],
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
