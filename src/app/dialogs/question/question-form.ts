import { isMenu, takesAnyKey } from '../../../runtime/question';
import type { QuestionDialogState } from '../../../view/interface/game-ui-state';
import { KEYBOARD, LETTERS } from '../keyboard-characters';
import { type CastMenuData, parseCastMenu } from '../menu-tables/cast-menu';
import { type EnhanceMenuData, parseEnhanceMenu } from '../menu-tables/enhance-menu';
import { parseTechniqueMenu, type TechniqueMenuData } from '../menu-tables/technique-menu';

/** In which way a question is shown and answered. */
export type QuestionForm = { kind: 'pickup' } | { kind: 'menu' } | TableForm | ChoiceForm;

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
  /** There are as many as on a keyboard. */
  isKeyboard: boolean;
  hasCancelButton: boolean;
}

const MAX_COMPACT_KEYS = 4;

export function resolveQuestionForm(question: QuestionDialogState): QuestionForm {
  if (question.asks === 'lines') return { kind: 'pickup' };
  if (isMenu(question)) return resolveTableForm(question) ?? { kind: 'menu' };

  const keys = listOfferedKeys(question);
  const isYesNo = isYesNoChoiceSet(keys);
  const isForItem = question.asks === 'item';
  return {
    kind: 'choices',
    keys,
    isYesNo,
    isCompact: !isForItem && (question.asks !== 'choice' || isYesNo || keys.length <= MAX_COMPACT_KEYS),
    isKeyboard: takesAnyKey(question),
    // One of the answers declines.
    hasCancelButton: !['yn', 'ynq', 'ynaq'].includes(keys.join('')),
  };
}

function listOfferedKeys({ asks, keys }: QuestionDialogState): string[] {
  // The buttons are the list that "?" calls for.
  if (asks === 'item') return keys.filter((key) => key !== '?');
  // Things can change places, so letters in use are offered, too.
  if (asks === 'letter') return [...new Set([...LETTERS, ...keys])].filter((key) => key !== '?');
  return asks === 'key' && keys.length === 0 ? [...KEYBOARD, ' '] : keys;
}

function isYesNoChoiceSet(keys: readonly string[]): boolean {
  return keys.includes('y') && keys.includes('n') && keys.every((key) => 'ynaq'.includes(key));
}

function resolveTableForm({ text, menuItems }: QuestionDialogState): TableForm | null {
  const skills = parseEnhanceMenu(text, menuItems);
  if (skills) return { kind: 'enhance', menuData: skills };
  const spells = parseCastMenu(text, menuItems);
  if (spells) return { kind: 'cast', menuData: spells };
  const techniques = parseTechniqueMenu(text, menuItems);
  return techniques && { kind: 'technique', menuData: techniques };
}
