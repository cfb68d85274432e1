/*
 * Checks how written keys are parsed and how KeyQueue hands them out.
 */
import { expect, test } from 'vitest';
import { KeyQueue, parseKeys } from './key-queue';

test('reads keys as they are written', () => {
  // Both ^d and ^D give 68 - 64 = 4.
  expect(parseKeys('h\\n\\e^d^D\\^{12,7}{3,4,2}\\{')).toEqual([
    104,
    10,
    27,
    4,
    4,
    94,
    { x: 12, y: 7, modifier: 1 },
    { x: 3, y: 4, modifier: 2 },
    123,
  ]);
});

test('tells when more keys are wanted than were typed', async () => {
  const keys = new KeyQueue();
  keys.add('ab');
  expect([await keys.next(), await keys.next()]).toEqual([97, 98]);
  // Nothing is left, so this waits; 'c' later settles it and 'd' stays queued.
  const awaited = keys.next();
  await keys.whenWanted();
  keys.add('cd');
  expect([await awaited, keys.takeNow(), keys.takeNow()]).toEqual([99, 100, null]);
});
