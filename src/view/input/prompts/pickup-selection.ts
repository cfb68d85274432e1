import type { QuestionMenuItem } from '../../interface/game-ui-state';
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

/** The symbols under which the game sorts objects. */
export const OBJECT_CLASS_SYMBOLS = ')[="(%!?+/$*`0_.';

export interface PickupChange {
  line: QuestionLine;
  /** Tells the game, which keeps a selection of its own. */
  input: string;
}

/** Changes the selection and returns the lines that changed. A count goes with everything that gets selected. */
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
    const canSelect = operation !== 'deselect' && (!isSelected || count !== null);
    const canDeselect = operation !== 'select' && isSelected;
    if (canSelect) selection.set(line.menuIndex, count);
    else if (canDeselect) selection.delete(line.menuIndex);
    else continue;
    changes.push({ line, input: getMenuSelectionInput(line, canSelect ? count : null) });
  }
  return changes;
}

export function resolvePickupMenuItemObjectSymbol({ glyphChar = '', text }: QuestionMenuItem): string | null {
  const symbols = [glyphChar.trim().charAt(0), text.trimStart().charAt(0)];
  return symbols.find((symbol) => symbol !== '' && OBJECT_CLASS_SYMBOLS.includes(symbol)) ?? null;
}
