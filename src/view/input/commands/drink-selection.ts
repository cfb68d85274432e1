import { isInventoryDrinkQuestion } from '../../../runtime/question-texts';
import type { QuestionMenuItem } from '../../interface/game-ui-state';

/** Whether the chosen line is drunk: the lines under "Special" are other answers to the question. */
export function shouldPlayDrinkSoundForInventorySelection(
  questionText: string,
  items: readonly QuestionMenuItem[],
  item: QuestionMenuItem | undefined,
): boolean {
  if (!item || !isInventoryDrinkQuestion(questionText)) return false;
  return findMenuCategoryLabelForItem(items, item)?.toLowerCase() !== 'special';
}

function findMenuCategoryLabelForItem(
  items: readonly QuestionMenuItem[],
  item: QuestionMenuItem,
): string | undefined {
  const linesUpToItem = items.slice(0, items.indexOf(item) + 1);
  return linesUpToItem.findLast(({ isCategory }) => isCategory)?.text.trim();
}
