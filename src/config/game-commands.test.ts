/*
 * Collects the keys of steps, runs and commands under four number_pad settings and fails if one
 * key occurs twice.
 */
import { expect, test } from 'vitest';
import { DIRECTIONS, getCommandKey, getDirectionKey } from './directions';
import { GAME_COMMANDS } from './game-commands';

test.each([-1, 0, 1, 4] as const)('no key has two meanings (number_pad: %s)', (numberPad) => {
  const steps = DIRECTIONS.map((direction) => getDirectionKey(direction, numberPad));
  // Upper-casing a digit leaves it unchanged, so with digits as directions each run would repeat
  // its step.
  const runs = numberPad > 0 ? [] : steps.map((key) => key.toUpperCase());
  const commands = Object.values(GAME_COMMANDS).map(
    ({ key, modifier = '', numberPadKey }) =>
      (numberPad > 0 && numberPadKey) || modifier + getCommandKey(key, numberPad),
  );
  const keys = [...steps, ...runs, ...commands];
  expect(keys.filter((key, index) => keys.indexOf(key) < index)).toEqual([]);
});
