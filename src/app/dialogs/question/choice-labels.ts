import { getLocaleStrings } from '../../../i18n/locale';
import { isAbout } from '../../../runtime/question-texts';
import type { QuestionDialogState, QuestionMenuItem } from '../../../view/interface/game-ui-state';

/** What stands on the button of a key. */
export function nameKey(key: string): string {
  return key === ' ' ? getLocaleStrings().app.dialogs.textInput.space : key;
}

/** What a key stands for, where that can be said. */
export function describeChoice(
  { asks, text, keys }: QuestionDialogState,
  key: string,
  item: QuestionMenuItem | undefined,
): string | null {
  const texts = getLocaleStrings().app.dialogs.question.choices;
  // The one question with these answers is which hand the ring is for.
  if (keys.join('') === 'rl') return key === 'l' ? texts.leftRingFinger : texts.rightRingFinger;
  if (asks !== 'item') return null;
  if (item) return item.text.trim();
  if (key === '.') return texts.here;
  if (key === ',') return texts.onGround;
  if (key === '*') return texts.allInventory;
  if (key === '$') return texts.gold;
  if (key === '-') return isAbout('quiver', text) ? texts.nothing : texts.bareHands;
  return null;
}
