/*
 * Feeds messages to a MessageLog whose neighbours are bare objects that collect what they are
 * told. Comparing an early list with a late one shows that each was published as its own copy.
 */
import { expect, it } from 'vitest';
import type { WorldView } from '../world-view';
import { MessageLog } from './message-log';

it('publishes a fresh list for each message, the newest first, and forgets after a hundred', () => {
  const published: string[][] = [];
  const floating: string[] = [];
  const log = new MessageLog({
    core: { uiAdapter: { setGameMessages: (messages: string[]) => published.push(messages) } },
    publisher: { showFloatingGameMessage: (text: string) => floating.push(text) },
    messageSoundHooks: { playMessageLogSoundEffects: () => {} },
  } as unknown as WorldView);
  log.addGameMessage('  ');
  log.addGameMessage(' You hear a door open. ');
  expect(published).toEqual([[' You hear a door open. ']]);
  // With the first message that makes 101, one more than is kept, so the oldest falls out.
  for (let turn = 0; turn < 100; turn += 1) log.addGameMessage(`turn ${turn}`);
  expect(published[0]).toHaveLength(1);
  expect(published.at(-1)).toHaveLength(100);
  expect(published.at(-1)?.[0]).toBe('turn 99');
  // All 101 floated; the blank one never got that far.
  expect(floating).toHaveLength(101);
});
