import { readGlobalValue } from '../game/game-globals';

/**
 * What the game's port says that it waits for, by its numbers. "counted-item": a number may come before the thing's
 * letter. "report": whether or what to tell of a life that is over.
 */
export const AWAITED_ANSWERS = [
  'command',
  'position',
  'direction',
  'count',
  'choice',
  'item',
  'counted-item',
  'letter',
  'key',
  'report',
] as const;

export type AwaitedAnswer = (typeof AWAITED_ANSWERS)[number];

export function readAwaitedAnswer(): AwaitedAnswer {
  return AWAITED_ANSWERS[Number(readGlobalValue('awaited_input'))] ?? 'command';
}

/** In a request for a key or a click. */
export type AwaitedCommand = Extract<AwaitedAnswer, 'command' | 'count' | 'position' | 'direction'>;

export function readAwaitedCommand(): AwaitedCommand {
  const awaited = readAwaitedAnswer();
  return awaited === 'count' || awaited === 'position' || awaited === 'direction' ? awaited : 'command';
}

export function isAboutItem(awaited: AwaitedAnswer): boolean {
  return awaited === 'item' || awaited === 'counted-item';
}
