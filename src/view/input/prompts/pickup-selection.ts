import { getMenuSelectionInput, type QuestionLine } from './question-pages';

/** The chosen lines of a menu, by menu index, each with how many of the item are meant; null for all of them. */
export type PickupSelection = Map<number, number | null>;

export type PickupOperation = 'select' | 'deselect' | 'invert';

export interface PickupShortcut {
  operation: PickupOperation;
  lines: 'page' | 'menu';
}

export const PICKUP_SHORTCUTS = new Map<string, PickupShortcut>([
  ['.', { operation: 'select', lines: 'menu' }],
  [',', { operation: 'select', lines: 'page' }],
  ['-', { operation: 'deselect', lines: 'menu' }],
  ['\\', { operation: 'deselect', lines: 'page' }],
  ['@', { operation: 'invert', lines: 'menu' }],
  ['~', { operation: 'invert', lines: 'page' }],
]);

export interface PickupChange {
  line: QuestionLine;
  /** Tells the game, which keeps a selection of its own. */
  input: string;
}

/** Changes the selection and returns the lines that changed. A count goes with all that gets selected; 0 selects none. */
export function applyPickupOperation(
  selection: PickupSelection,
  lines: readonly QuestionLine[],
  operation: PickupOperation,
  count: number | null,
): PickupChange[] {
  const changes: PickupChange[] = [];
  for (const line of lines) {
    const isSelected = selection.has(line.menuIndex);
    // With a new count, a selected line is selected anew.
    const canSelect = operation !== 'deselect' && count !== 0 && (!isSelected || count !== null);
    const canDeselect = isSelected && (operation !== 'select' || count === 0);
    if (canSelect) selection.set(line.menuIndex, count);
    else if (canDeselect) selection.delete(line.menuIndex);
    else continue;
    changes.push({ line, input: getMenuSelectionInput(line, canSelect ? count : null) });
  }
  return changes;
}
