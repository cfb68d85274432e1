import type { QuestionMenuItem } from '../../../view/interface/game-ui-state';
import { normalizeMenuText } from '../menu-text';

/**
 * The rows of a menu that the game has laid out in columns. Null for any other menu, and also when a line that can be
 * chosen isn't understood: a table must not hide a choice.
 */
export function readMenuTable<Row extends object>(
  menuItems: readonly QuestionMenuItem[],
  headings: readonly string[],
  parseLine: (text: string) => Row | null,
): (Row & { menuItem: QuestionMenuItem })[] | null {
  let hasHeader = false;
  const rows: (Row & { menuItem: QuestionMenuItem })[] = [];
  for (const menuItem of menuItems) {
    const text = normalizeMenuText(menuItem.text).toLowerCase();
    if (headings.every((heading) => text.includes(heading))) {
      hasHeader = true;
      continue;
    }
    const row = parseLine(menuItem.text);
    if (row) rows.push({ ...row, menuItem });
    else if (canBeChosen(menuItem)) return null;
  }
  const isTable = rows.length > 0 && (hasHeader || rows.some(({ menuItem }) => canBeChosen(menuItem)));
  return isTable ? rows : null;
}

export function canBeChosen({ selectionInput }: QuestionMenuItem): boolean {
  return selectionInput !== undefined;
}
