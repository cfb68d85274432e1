/** A yes/no question while it waits. */
export interface ActiveYnPrompt {
  choices: string;
  /** The code of the default answer, or 0. */
  defaultChoice: number;
}

/** The game's last yes/no question. It tells which question an answer belongs to. */
export class AskedQuestion {
  /** Kept after the answer, until a menu opens. */
  lastQuestionText: string | null = null;
  /** What the present command has asked for, if it was an item. "?" or "*" then lead to a list without a question. */
  itemQuestion = '';
  /** Null unless the question waits for its answer. */
  activeYnPrompt: ActiveYnPrompt | null = null;

  /** The choice that Escape stands for in the waiting question, or null when the game takes Escape itself. */
  resolveEscape(): string | null {
    if (!this.activeYnPrompt) return null;
    const answer = resolveEscapeChoice(this.activeYnPrompt);
    if (answer !== null) console.log('Mapping Escape to', answer, this.activeYnPrompt);
    return answer;
  }
}

/**
 * As the game's own ports have it: "q", else "n", else the default, be it none. Where "?" or "*" is offered, the
 * letters are items of the pack.
 */
export function resolveEscapeChoice({ choices, defaultChoice }: ActiveYnPrompt): string | null {
  if (choices === '' || /[?*]/.test(choices)) return null;
  return ['q', 'n'].find((choice) => choices.includes(choice)) ?? String.fromCharCode(defaultChoice & 255);
}
