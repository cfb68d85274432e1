import type { QuestionActionButton } from '../../interface/game-ui-state';
import { isBackward, type NavigationDirection } from '../dialogs/navigation-keys';
import {
  applyPickupOperation,
  PICKUP_SHORTCUTS,
  type PickupChange,
  type PickupOperation,
  type PickupSelection,
} from './pickup-selection';
import {
  buildQuestionPage,
  findMenuLine,
  getMenuSelectionInput,
  isSelectableQuestionMenuItem,
  type QuestionLine,
  type QuestionPage,
  type SelectableQuestionLine,
} from './question-pages';

/** For a greater number than there are, the game takes all. */
const MORE_THAN_ANY_STACK = 999_999_999;

/** What is to be done with several lines together. */
export interface PickupRequest {
  operation: PickupOperation;
  lines: readonly QuestionLine[];
}

/** The lines of an open question: the page that is shown, what has the focus, and what is selected. */
export class QuestionMenu {
  page: QuestionPage;
  private readonly selectableLines: readonly QuestionLine[];
  /** Places on the page and among the buttons under it; the latter is -1 while a line has the focus. */
  private focus = { line: 0, button: -1 };
  private readonly selection: PickupSelection = { lines: new Set(), counts: new Map() };

  /** A plain question has no lines. With `takesSeveral` any number of them is chosen before the menu is confirmed. */
  constructor(
    readonly lines: readonly QuestionLine[],
    readonly takesSeveral = false,
  ) {
    this.selectableLines = lines.filter(isSelectableQuestionMenuItem);
    this.page = buildQuestionPage(lines, 0);
    this.takeGameSelection();
  }

  /** What the game has chosen beforehand stays chosen. Where one line is wanted, it is the one that Enter takes. */
  private takeGameSelection(): void {
    const chosen = this.selectableLines.filter(({ isSelected }) => isSelected);
    if (this.takesSeveral) for (const { menuIndex } of chosen) this.selection.lines.add(menuIndex);
    else if (chosen.length > 0) this.focusLineOf(getMenuSelectionInput(chosen[0]));
  }

  /** Returns whether the page has changed. The focus stays on the same line number if possible. */
  openPage(index: number): boolean {
    const previousIndex = this.page.index;
    this.page = buildQuestionPage(this.lines, index);
    const { line } = this.focus;
    this.focus = { line: line < this.page.selectableLines.length ? line : 0, button: -1 };
    return this.page.index !== previousIndex;
  }

  /** The input of the line that a key of the page chooses. Where one line is wanted, that may be a group's key. */
  findInputOfKey(key: string): string | null {
    const input = this.page.selectionInputsByKey.get(key);
    if (input || this.takesSeveral) return input ?? null;
    const group = this.selectableLines.filter(({ groupAccelerator }) => groupAccelerator === key);
    return group.length === 1 ? getMenuSelectionInput(group[0]) : null;
  }

  /** Finds a line by its letter on the page, the game's own letter for it, or its selection input. */
  findLine(choice: string): QuestionLine | undefined {
    return findMenuLine(this.lines, this.page.selectionInputsByKey.get(choice) ?? choice);
  }

  // --- focus

  /** The buttons under the lines. */
  get buttons(): readonly QuestionActionButton[] {
    const lineCount = this.page.selectableLines.length;
    if (lineCount === 0) return [];
    if (!this.takesSeveral) return ['cancel'];
    return lineCount === 1 ? ['confirm', 'cancel'] : ['confirm', 'select-all', 'cancel'];
  }

  get focusedButton(): QuestionActionButton | null {
    return this.buttons[this.focus.button] ?? null;
  }

  /** Null while a button has the focus. */
  get focusedLine(): SelectableQuestionLine | null {
    return this.focusedButton ? null : this.markedLine;
  }

  /** The line that has the focus, or had it before a button got it. */
  get markedLine(): SelectableQuestionLine | null {
    return this.page.selectableLines[this.focus.line] ?? null;
  }

  /** Focuses the button at this index, or the nearest one; returns false without buttons. */
  focusButton(index: number): boolean {
    const last = this.buttons.length - 1;
    if (last >= 0) this.focus = { ...this.focus, button: Math.min(Math.max(0, index), last) };
    return last >= 0;
  }

  /** Focuses the line at this index of the page, or the nearest one; returns false without lines. */
  focusLine(index: number): boolean {
    const last = this.page.selectableLines.length - 1;
    if (last >= 0) this.focus = { line: Math.min(Math.max(0, index), last), button: -1 };
    return last >= 0;
  }

  /** Says whether the line is on the page. */
  focusLineOf(selectionInput: string): boolean {
    const index = this.page.selectableLines.findIndex((line) => line.selectionInput === selectionInput);
    return index >= 0 && this.focusLine(index);
  }

  /** Up and Left lead from the first line to the last; only the way down enters the buttons. */
  moveFocusByArrow(direction: NavigationDirection): boolean {
    const { line, button } = this.focus;
    const lineCount = this.page.selectableLines.length;
    const step = isBackward(direction) ? -1 : 1;
    if (button >= 0) {
      const leavesButtons = direction === 'up' || button + step < 0;
      return leavesButtons ? this.focusLine(lineCount - 1) : this.focusButton(button + step);
    }
    const next = line + step;
    return next === lineCount ? this.focusButton(0) : this.focusLine((next + lineCount) % lineCount);
  }

  /** Tab goes through the lines, then the buttons, and round again. */
  moveFocusByTab(isBackwards: boolean): boolean {
    const { line, button } = this.focus;
    const lineCount = this.page.selectableLines.length;
    const count = lineCount + this.buttons.length;
    const next = (button < 0 ? line : lineCount + button) + (isBackwards ? -1 : 1);
    const place = (next + count) % count;
    return place < lineCount ? this.focusLine(place) : this.focusButton(place - lineCount);
  }

  // --- selection

  /** The selected lines of the shown page. */
  get selectedLines(): SelectableQuestionLine[] {
    return this.page.selectableLines.filter((line) => this.isSelected(line));
  }

  isSelected({ menuIndex }: QuestionLine): boolean {
    return this.selection.lines.has(menuIndex);
  }

  /** How many of the line are meant; null for all of them. */
  getCount({ menuIndex }: QuestionLine): number | null {
    return this.selection.counts.get(menuIndex) ?? null;
  }

  /** Returns the input that tells the game, or null when the game needn't know. */
  setCount(line: QuestionLine, count: number | null): string | null {
    const hasChanged = count !== this.getCount(line);
    if (count === null) this.selection.counts.delete(line.menuIndex);
    else this.selection.counts.set(line.menuIndex, count);
    // Without any count the game would unselect the line.
    return hasChanged && this.isSelected(line)
      ? getMenuSelectionInput(line, count ?? MORE_THAN_ANY_STACK)
      : null;
  }

  /** Whether all these lines are selected; by default, the lines of every page. */
  areAllSelected(lines = this.selectableLines): boolean {
    return lines.length > 0 && lines.every((line) => this.isSelected(line));
  }

  /** Returns what has changed, and focuses the first changed line. */
  changeSelection({ operation, lines }: PickupRequest, count: number | null): PickupChange[] {
    const changes = applyPickupOperation(this.selection, lines, operation, count);
    if (changes.length > 0) this.focusLineOf(getMenuSelectionInput(changes[0].line));
    return changes;
  }

  /** Selects all these lines, or unselects them if all are selected already. */
  toggleTogether(lines = this.selectableLines): PickupRequest {
    return { operation: this.areAllSelected(lines) ? 'deselect' : 'select', lines };
  }

  /** What a key does to several lines; null for a key without such a meaning. The game's own keys go first. */
  resolveShortcut(key: string): PickupRequest | null {
    const group = this.selectableLines.filter(({ groupAccelerator }) => groupAccelerator === key);
    if (group.length > 0) return this.toggleTogether(group);
    const shortcut = PICKUP_SHORTCUTS.get(key);
    if (!shortcut) return null;
    const lines = shortcut.lines === 'page' ? this.page.selectableLines : this.selectableLines;
    return { operation: shortcut.operation, lines };
  }
}
