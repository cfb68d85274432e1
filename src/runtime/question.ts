import type { AskedFor, QuestionEvent } from './protocol';

export function createQuestion(
  asks: AskedFor,
  text: string,
  more: Partial<QuestionEvent> = {},
): QuestionEvent {
  const plain = { keys: [], quietKeys: [], defaultKey: '', lines: [], takesCount: false };
  return { type: 'question', asks, text, ...plain, ...more };
}

/** Its lines are answers, and not only what the keys stand for. */
export function isMenu({ asks, keys }: Pick<QuestionEvent, 'asks' | 'keys'>): boolean {
  return asks === 'line' || asks === 'lines' || (asks === 'item' && keys.length === 0);
}

/** The player chooses things, and not only what the game can tell of them or do. */
export function isAboutThings(
  { asks }: Pick<QuestionEvent, 'asks'>,
  lines: readonly { isTileApplicable?: boolean }[],
): boolean {
  return (asks === 'item' || asks === 'lines') && lines.some(({ isTileApplicable }) => isTileApplicable);
}
