/*
 * Runs check-node.cjs in a process of its own under pretended versions on both sides of each
 * limit, and expects either a silent start or the message and status 1.
 */
import { spawnSync } from 'node:child_process';
import { expect, test } from 'vitest';

test.each([
  ['10.24.1', false],
  ['20.18.3', false],
  ['20.19.0', true],
  ['21.7.3', false],
  ['22.11.0', false],
  ['22.12.0', true],
  ['24.1.0', true],
])('a script starts under Node.js %s: %s', (node, isNewEnough) => {
  // Must come before require, as the check reads the version while it loads.
  const pretend = `Object.defineProperty(process, 'versions', { value: { node: '${node}' } });`;
  const script = `${pretend} require('./scripts/check-node.cjs'); console.log('started');`;
  const { status, stdout, stderr } = spawnSync(process.execPath, ['-e', script], { encoding: 'utf8' });
  expect([status, stdout, stderr]).toEqual(
    isNewEnough ? [0, 'started\n', ''] : [1, '', `Node.js 22.12 or newer is needed; this is ${node}.\n`],
  );
});
