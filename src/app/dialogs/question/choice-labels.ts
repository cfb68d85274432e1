import type { RuntimeVersion } from '../../../config/runtime-version';
import { getLocaleStrings } from '../../../i18n/locale';
import type { QuestionMenuItem } from '../../../view/interface/game-ui-state';

/** What a key stands for, where that can be said. */
export function describeChoice(
  question: string,
  key: string,
  item: QuestionMenuItem | undefined,
  build: RuntimeVersion,
): string | null {
  const texts = getLocaleStrings().app.dialogs.question.choices;
  if (question.includes('Which ring-finger')) {
    if (key === 'l') return texts.leftRingFinger;
    if (key === 'r') return texts.rightRingFinger;
  }
  if (build !== '5.0') {
    if (key === '.') return texts.here;
    if (key === ',') return texts.onGround;
    if (key === '?') return texts.eligibleItems;
    if (key === '*') return texts.allInventory;
    if (key === '$') return texts.gold;
    // A quiver can be emptied; everything else is done with the hands.
    if (key === '-') return /\bready\b/.test(question) ? texts.nothing : texts.bareHands;
  }
  return item?.text.trim() || null;
}

/** Letters of either case can stand side by side in the pack. */
export function findItemByLetter(
  letter: string,
  items: readonly QuestionMenuItem[],
): QuestionMenuItem | undefined {
  const choices = items.filter(({ isCategory }) => !isCategory);
  return (
    choices.find(({ accelerator }) => accelerator === letter) ??
    choices.find(({ accelerator }) => accelerator.toLowerCase() === letter.toLowerCase())
  );
}
