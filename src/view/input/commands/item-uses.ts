import { RUNTIME_INPUT_TOKENS } from '../../../runtime/protocol';
import { normalizeQuestionText } from '../../../runtime/question-texts';
import type { QuestionMenuItem } from '../../interface/game-ui-state';

/** What the hero does with things while the game's messages say nothing of it, or something else each time. */
export type SilentUse = 'drink' | 'eat' | 'zap';

interface UsePhrases {
  /** The game asks which item. */
  question: string;
  /** It asks whether to use what is there. */
  offer: RegExp | null;
  /** The name of the item's action. */
  action: string;
}

const USE_PHRASES: Readonly<Record<SilentUse, UsePhrases>> = {
  drink: { question: 'what do you want to drink', offer: /\bdrink (?:from )?the\b/, action: 'quaff' },
  eat: { question: 'what do you want to eat', offer: /\beat (?:it|one)(?: anyway)?\?/, action: 'eat' },
  zap: { question: 'what do you want to zap', offer: null, action: 'zap' },
};

/** For an answer to a question; null when nothing is used. */
export function findUseInAnswer(
  question: string,
  answer: string,
  items: readonly QuestionMenuItem[],
  item: QuestionMenuItem | undefined,
): SilentUse | null {
  const text = normalizeQuestionText(question);
  const isYes = answer.trim().toLowerCase() === 'y';
  return findUse(
    (phrases) =>
      (isYes && phrases.offer?.test(text)) || (text.includes(phrases.question) && isUsable(items, item)),
  );
}

/** Whether the game asks if what is there, or already chosen, shall be used. */
export function isUseOffered(question: string): boolean {
  const text = normalizeQuestionText(question);
  return findUse(({ offer }) => offer?.test(text)) !== null;
}

/** For an item's own action. */
export function findUseInItemAction(input: string, inventory: readonly QuestionMenuItem[]): SilentUse | null {
  const prefix = RUNTIME_INPUT_TOKENS.inventoryContextSelectionPrefix;
  if (!input.startsWith(prefix)) return null;
  const [letter, action] = input.slice(prefix.length).split(':');
  const item = inventory.find(({ accelerator, isCategory }) => !isCategory && accelerator === letter);
  return isUsable(inventory, item) ? findUse((phrases) => phrases.action === action) : null;
}

function findUse(isMeant: (phrases: UsePhrases) => boolean | undefined): SilentUse | null {
  const uses = Object.keys(USE_PHRASES) as SilentUse[];
  return uses.find((use) => isMeant(USE_PHRASES[use])) ?? null;
}

/** The lines under "Special" are other answers to the question. */
function isUsable(items: readonly QuestionMenuItem[], item: QuestionMenuItem | undefined): boolean {
  if (!item) return false;
  const linesUpToItem = items.slice(0, items.indexOf(item) + 1);
  const category = linesUpToItem.findLast(({ isCategory }) => isCategory)?.text.trim();
  return category?.toLowerCase() !== 'special';
}
