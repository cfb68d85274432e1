import type { RuntimeVersion } from '../../../config/runtime-version';
import type { QuestionDialogState } from '../../../view/interface/game-ui-state';
import {
  isAdjustLetterQuestion,
  isItemLetterQuestion,
  isLookForTextQuestion,
  isPlainYesNo,
  isYesNoChoiceSet,
  listChoiceKeys,
} from './choice-keys';

/** In which way a question is shown and answered. */
export type QuestionForm =
  | { kind: 'pickup' }
  | { kind: 'menu' }
  /** A field for one character. */
  | { kind: 'letter' }
  | ChoiceForm;

/** A button for each answer. */
export interface ChoiceForm {
  kind: 'choices';
  keys: string[];
  isYesNo: boolean;
  /** The buttons show keys alone, or few of them: they stand side by side. */
  isCompact: boolean;
  /** The keys are items of the pack, so the buttons can name them. */
  namesItems: boolean;
  /** SLASH'EM's item question, whose buttons stand for the lines of a menu. */
  isLegacyShortcuts: boolean;
  hasCancelButton: boolean;
}

const MAX_COMPACT_KEYS = 4;

export function resolveQuestionForm(question: QuestionDialogState, build: RuntimeVersion): QuestionForm {
  const { text, choices, menuItems } = question;
  const hasMenu = menuItems.length > 0;
  if (hasMenu && question.isPickupDialog) return { kind: 'pickup' };

  const keys = listChoiceKeys(text, choices, build);
  const asksForItem = isItemLetterQuestion(text, keys, build);
  const isLegacyShortcuts = build === 'slashem' && asksForItem;
  if (hasMenu && !isLegacyShortcuts) return { kind: 'menu' };
  if (keys.length === 0 && isLookForTextQuestion(text, choices)) return { kind: 'letter' };

  const isYesNo = isYesNoChoiceSet(keys);
  const hasBareKeys = isYesNo || isAdjustLetterQuestion(text);
  return {
    kind: 'choices',
    keys,
    isYesNo,
    isCompact: hasBareKeys || (!asksForItem && keys.length <= MAX_COMPACT_KEYS),
    namesItems: !hasBareKeys,
    isLegacyShortcuts,
    hasCancelButton: !isPlainYesNo(keys),
  };
}
