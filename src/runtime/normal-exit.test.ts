/*
 * Runs failure texts and exit statuses through the check that separates the game's normal end from
 * a breakdown.
 */
import { expect, it } from 'vitest';
import { isNormalRuntimeExit } from './normal-exit';

// "[object Object]" leaves letters after the phrase, which alone would mean a failure; status 0
// decides first and makes it an end.
it.each([
  ['ExitStatus: exit(0)', null, true],
  ['Uncaught Program terminated with exit(0)', null, true],
  ['Program terminated with exit(1)', 1, false],
  ['Asyncify wakeUp failed:', null, true],
  ['Uncaught Error: Asyncify wakeUp failed', null, true],
  ['Asyncify wakeUp failed: ExitStatus: Program terminated with exit(0)', null, true],
  ['Asyncify wakeUp failed: [object Object]', 0, true],
  ['Asyncify wakeUp failed: RuntimeError: unreachable executed', null, false],
  ['unreachable executed', null, false],
  ['', null, false],
])('tells an end from a fault: %j with status %j', (text, status, isEnd) => {
  expect(isNormalRuntimeExit(text, status)).toBe(isEnd);
});
