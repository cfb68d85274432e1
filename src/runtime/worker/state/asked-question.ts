import type { QuestionEvent } from '../../protocol';

/** What the game asks without a menu. */
export class AskedQuestion {
  /** Null unless it waits for its answer. */
  waiting: QuestionEvent | null = null;
  /** The question of the present command for a thing. "?" or "*" then lead to a list without a question. */
  itemQuestion = '';

  /** What Escape stands for in the waiting question, or null when the game takes Escape itself. */
  resolveEscape(): string | null {
    return this.waiting && resolveEscapeChoice(this.waiting);
  }
}

/** As the game's own ports have it: "q", else "n", else the default, be it none. */
export function resolveEscapeChoice({ asks, keys, quietKeys, defaultKey }: QuestionEvent): string | null {
  if (asks !== 'choice') return null;
  return ['q', 'n'].find((key) => keys.includes(key) || quietKeys.includes(key)) ?? (defaultKey || '\0');
}
