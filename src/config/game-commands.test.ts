import { expect, test } from 'vitest';
import { DIRECTIONS, getDirectionKey } from './directions';
import { GAME_COMMANDS } from './game-commands';

test.each([false, true])('no key has two meanings (number pad mode: %s)', (numberPadMode) => {
  const steps = DIRECTIONS.map((direction) => getDirectionKey(direction, numberPadMode));
  const runs = numberPadMode ? [] : steps.map((key) => key.toUpperCase());
  const commands = Object.values(GAME_COMMANDS).map(
    ({ key, modifier = '', numberPadKey }) => (numberPadMode && numberPadKey) || modifier + key,
  );
  const keys = [...steps, ...runs, ...commands];
  expect(keys.filter((key, index) => keys.indexOf(key) < index)).toEqual([]);
});
