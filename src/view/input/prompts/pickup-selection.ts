import { getMenuSelectionInput, type QuestionLine } from './question-pages';

/** What is chosen in a menu, by menu index. */
export interface PickupSelection {
  lines: Set<number>;
  /** How many of a line are meant; without a number, all of them. It may be said before the line is chosen. */
  counts: Map<number, number>;
}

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
    const { menuIndex } = line;
    const isSelected = selection.lines.has(menuIndex);
    // With a new count, a selected line is selected anew.
    const canSelect = operation !== 'deselect' && count !== 0 && (!isSelected || count !== null);
    const canDeselect = isSelected && (operation !== 'select' || count === 0);
    if (canSelect) {
      selection.lines.add(menuIndex);
      if (count !== null) selection.counts.set(menuIndex, count);
    } else if (canDeselect) {
      selection.lines.delete(menuIndex);
      selection.counts.delete(menuIndex);
    } else continue;
    changes.push({ line, input: getMenuSelectionInput(line, selection.counts.get(menuIndex)) });
  }
  return changes;
}
