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

/** The number that a line begins with, when it is more than one. */
export function parseStackCount(itemText: string): number | null {
  const count = Number(/^\s*(\d+)\b/.exec(itemText)?.[1]);
  return count > 1 ? count : null;
}

/** The player may want only some of a thing, and not of what the game can tell or do. */
export function isAboutStacks(
  { asks }: Pick<QuestionEvent, 'asks'>,
  lines: readonly { text: string; isTileApplicable?: boolean }[],
): boolean {
  const isStack = ({ text, isTileApplicable }: (typeof lines)[number]) =>
    isTileApplicable && parseStackCount(text) !== null;
  return (asks === 'item' || asks === 'lines') && lines.some(isStack);
}

/** None of its answers is more likely than another, and a space is one of them. */
export function takesAnyKey({ asks, keys }: Pick<QuestionEvent, 'asks' | 'keys'>): boolean {
  return asks === 'letter' || (asks === 'key' && keys.length === 0);
}
