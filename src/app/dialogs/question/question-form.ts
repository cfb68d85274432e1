import type { RuntimeVersion } from '../../../config/runtime-version';
import type { QuestionDialogState } from '../../../view/interface/game-ui-state';
import { type CastMenuData, parseCastMenu } from '../menu-tables/cast-menu';
import { type EnhanceMenuData, parseEnhanceMenu } from '../menu-tables/enhance-menu';
import { parseTechniqueMenu, type TechniqueMenuData } from '../menu-tables/technique-menu';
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
  | TableForm
  /** A field for one character. */
  | { kind: 'letter' }
  | ChoiceForm;

/** A menu whose lines the interface understands. */
export type TableForm =
  | { kind: 'enhance'; menuData: EnhanceMenuData }
  | { kind: 'cast'; menuData: CastMenuData }
  | { kind: 'technique'; menuData: TechniqueMenuData };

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
  if (hasMenu && !isLegacyShortcuts) return resolveTableForm(question) ?? { kind: 'menu' };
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

function resolveTableForm({ text, menuItems }: QuestionDialogState): TableForm | null {
  const skills = parseEnhanceMenu(text, menuItems);
  if (skills) return { kind: 'enhance', menuData: skills };
  const spells = parseCastMenu(text, menuItems);
  if (spells) return { kind: 'cast', menuData: spells };
  const techniques = parseTechniqueMenu(text, menuItems);
  return techniques && { kind: 'technique', menuData: techniques };
}
