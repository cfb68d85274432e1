/*
 * Checks that a long complaint of npm is cut down to one helpful sentence.
 */
import { expect, test } from 'vitest';
import { nameShortage } from './shortages.mjs';

test('what npm says of a cache that belongs to root becomes one sentence with its cure', () => {
  const complaint = `npm error code EACCES
npm error path /home/ann/.npm/_cacache/tmp/1f
npm error
npm error Your cache folder contains root-owned files, due to a bug in previous versions of npm.
npm error
npm error To permanently fix this problem, please run:
npm error   sudo chown -R 1001:1001 "/home/ann/.npm"
npm notice New minor version of npm available!`;
  // Neither `.*` nor the closing `$` lets a line break through, so the notice after the command
  // must be gone.
  expect(nameShortage(complaint)).toMatch(
    /^npm once ran as root.*: sudo chown -R 1001:1001 "\/home\/ann\/.npm"$/,
  );
});
