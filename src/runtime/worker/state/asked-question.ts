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
 * Escape takes the default, else "n", else "q". It never says yes, and never picks an item: questions that
 * offer "?" or "*" ask for an inventory letter.
 */
export function resolveEscapeChoice({ choices, defaultChoice }: ActiveYnPrompt): string | null {
  const offered = choices.toLowerCase();
  if (/[?*]/.test(offered)) return null;
  const isCharacter = defaultChoice >= 1 && defaultChoice <= 255;
  const preferred = isCharacter ? String.fromCharCode(defaultChoice).toLowerCase() : '';
  const candidates = ['y', 'a', ''].includes(preferred) ? ['n', 'q'] : [preferred, 'n', 'q'];
  return candidates.find((choice) => offered.includes(choice)) ?? null;
}
