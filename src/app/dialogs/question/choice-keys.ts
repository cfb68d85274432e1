import type { RuntimeVersion } from '../../../config/runtime-version';
import {
  expandLegacyQuestionChoiceSpec,
  getQuestionBracketChoiceSpec,
} from '../../../runtime/choice-letters';

// Which answers a question without a menu has.

/** In item questions of the older builds: what lies here, on the ground, what fits, and everything. */
const ITEM_QUESTION_KEYS = ['.', ',', '?', '*'];

/** A "-" that stands first in the question means the bare hands; anywhere else it is only a dash. */
export function collectQuestionChoiceKeys(question: string, choices: string): string[] {
  const bracket = getQuestionBracketChoiceSpec(question);
  const keys = [
    ...expandLegacyQuestionChoiceSpec(choices),
    ...(bracket.startsWith('-') ? ['-'] : []),
    ...expandLegacyQuestionChoiceSpec(bracket),
  ];
  return [...new Set(keys)];
}

/** The keys in the order of the buttons. */
export function listChoiceKeys(question: string, choices: string, build: RuntimeVersion): string[] {
  const keys = collectQuestionChoiceKeys(question, choices);
  if (build === '5.0') return keys;
  const letters = keys.filter((key) => key !== '?');
  // On SLASH'EM the buttons are the list of items that "?" calls for.
  const offered = build === 'slashem' && keys.includes('*') && letters.length > 1 ? letters : keys;
  return [...offered.filter((key) => key === '.'), ...offered.filter((key) => key !== '.')];
}

export function isYesNoChoiceSet(keys: readonly string[]): boolean {
  return keys.includes('y') && keys.includes('n') && keys.every((key) => 'ynaq#?'.includes(key));
}

/** Questions that can be declined with one of their answers, so they need no cancel button. */
export function isPlainYesNo(keys: readonly string[]): boolean {
  return ['yn', 'ynq', 'ynaq'].includes(keys.join(''));
}

/** Asks for an item by its letter. The newest build has menus for that. */
export function isItemLetterQuestion(
  question: string,
  keys: readonly string[],
  build: RuntimeVersion,
): boolean {
  if (build === '5.0' || isYesNoChoiceSet(keys)) return false;
  const bracket = getQuestionBracketChoiceSpec(question);
  return ITEM_QUESTION_KEYS.some((key) => keys.includes(key) || bracket.includes(key));
}

export function isAdjustLetterQuestion(question: string): boolean {
  return /^\s*adjust letter to what\b/i.test(question);
}

/** Any character answers it, and the question names none. */
export function isLookForTextQuestion(question: string, choices: string): boolean {
  return choices.trim() === '' && /^\s*what do you look for\??\s*$/i.test(question);
}
