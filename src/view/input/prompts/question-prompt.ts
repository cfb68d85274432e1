import { getItemQuestion } from '../../../runtime/choice-letters';
import type { RuntimeCommandMenuItem, RuntimeMenuItem } from '../../../runtime/protocol';
import { isCountableInventorySelectionQuestion } from '../../../runtime/question-texts';
import type { QuestionActionButton, QuestionDialogState } from '../../interface/game-ui-state';
import type { WorldView } from '../../world-view';
import type { NavigationDirection } from '../dialogs/navigation-keys';
import { type PickupRequest, QuestionMenu } from './question-menu';
import { getMenuSelectionInput, type QuestionLine } from './question-pages';

const MAX_COUNT = 999_999;
const MAX_COUNT_DIGITS = 6;

type QuestionParts = Pick<
  WorldView,
  'core' | 'inputState' | 'sender' | 'numberPad' | 'tileRenderer' | 'menuTilePreviews'
>;

/**
 * The game's open question or menu. Its dialog shows what is published here and answers through these operations,
 * as the keys do. Every answer closes the question at once; if the game isn't content, it asks again.
 */
export class QuestionPrompt {
  /** The answer keys as the game gave them. */
  activeQuestionChoices = '';
  activeQuestionDefaultChoice = '';
  private menu = new QuestionMenu('', []);
  /** What the letters of an item question stand for, where the game has listed it. */
  private namedItems: readonly QuestionLine[] = [];
  /** The digits typed before an answer. */
  private activeQuestionPendingCountInput = '';

  constructor(private readonly view: QuestionParts) {}

  /** Every line of the menu, headers included; empty for a plain question. */
  get activeQuestionMenuItems(): readonly QuestionLine[] {
    return this.menu.lines;
  }

  /** What the answers stand for: the lines of the menu, or the items that are known to an item question. */
  get answerLines(): readonly QuestionLine[] {
    return [...this.menu.lines, ...this.namedItems];
  }

  /** It offers nothing, not even in words: the game asks for a key. */
  get asksForKey(): boolean {
    const hasWords = /\[.*\]/.test(this.view.inputState.activeQuestionText);
    return !this.activeQuestionChoices && !hasWords && this.answerLines.length === 0;
  }

  get activeQuestionMenuPageCount(): number {
    return this.menu.page.count;
  }

  /** Several lines can be chosen before the menu is confirmed. */
  get activeQuestionIsPickupDialog(): boolean {
    return this.menu.isPickupDialog;
  }

  // --- opening and closing

  /** The game may name the default choice by its character code. */
  showQuestion(
    text: string,
    choices: string,
    defaultChoice: unknown,
    menuItems: readonly (RuntimeMenuItem | RuntimeCommandMenuItem)[],
    takesSeveral = false,
  ): void {
    this.setActiveQuestionState(text, choices, defaultChoice, menuItems, takesSeveral);
    this.view.inputState.isInQuestion = true;
    this.syncQuestionDialogState();
  }

  hideQuestion(): void {
    this.setActiveQuestionState('', '', '', []);
    const { inputState } = this.view;
    inputState.isInQuestion = false;
    this.syncQuestionDialogState();
    inputState.onClosed();
  }

  private setActiveQuestionState(
    text: string,
    choices: string,
    defaultChoice: unknown,
    menuItems: readonly QuestionLine[],
    takesSeveral = false,
  ): void {
    this.view.inputState.activeQuestionText = text;
    this.activeQuestionChoices = choices;
    this.activeQuestionDefaultChoice = getDefaultChoiceText(defaultChoice);
    const lines = menuItems.map((item) => ({ ...item }));
    // The question takes the letter of anything in the pack, not only of the listed items.
    const isItemQuestion = getItemQuestion(text) !== '';
    this.namedItems = isItemQuestion ? lines : [];
    this.menu = new QuestionMenu(text, isItemQuestion ? [] : lines, takesSeveral);
    this.activeQuestionPendingCountInput = '';
  }

  // --- publishing

  syncQuestionDialogState(): void {
    const { core, inputState } = this.view;
    core.uiAdapter.setQuestion(inputState.isInQuestion ? this.buildQuestionDialogState() : null);
  }

  private buildQuestionDialogState(): QuestionDialogState {
    const { menu } = this;
    const counts = menu.selectedLines.map(
      (line) => [line.selectionInput, menu.getSelectedCount(line)] as const,
    );
    return {
      text: this.view.inputState.activeQuestionText,
      choices: this.activeQuestionChoices,
      defaultChoice: this.activeQuestionDefaultChoice,
      menuItems: this.view.menuTilePreviews.normalizeMenuItemsForUi([...menu.page.lines, ...this.namedItems]),
      isPickupDialog: menu.isPickupDialog,
      selectedAccelerators: menu.selectedLines.map(({ accelerator }) => accelerator),
      selectedCounts: Object.fromEntries(counts.flatMap(([input, count]) => (count ? [[input, count]] : []))),
      supportsSelectionCount: this.isCountable(),
      pendingSelectionCount: this.getActiveQuestionPendingCount(),
      allPickupSelected: menu.isPickupDialog && menu.areAllSelected(),
      activeMenuSelectionInput: menu.focusedLine?.selectionInput ?? null,
      activeActionButton: menu.focusedButton,
      menuPageIndex: menu.page.index,
      menuPageCount: menu.page.count,
    };
  }

  // --- pages

  goToNextQuestionMenuPage(): void {
    this.syncIf(this.menu.openPage(this.menu.page.index + 1));
  }

  goToPreviousQuestionMenuPage(): void {
    this.syncIf(this.menu.openPage(this.menu.page.index - 1));
  }

  goToFirstQuestionMenuPage(): void {
    this.syncIf(this.menu.openPage(0));
  }

  goToLastQuestionMenuPage(): void {
    this.syncIf(this.menu.openPage(this.menu.page.count - 1));
  }

  private syncIf(hasChanged: boolean): boolean {
    if (hasChanged) this.syncQuestionDialogState();
    return hasChanged;
  }

  // --- answering

  /** What a key of the current page chooses; a plain question takes the key itself. */
  resolveQuestionSelectionInputForKeyPress(key: string): string | null {
    if (this.menu.lines.length === 0) return key || null;
    return this.menu.page.selectionInputsByKey.get(key) ?? null;
  }

  /** The choice is an answer key, a letter of the page or the input of a line. */
  chooseQuestionChoice(choice: string): void {
    const { inputState, numberPad } = this.view;
    if (!inputState.isInQuestion || !choice) return;
    const input = this.menu.page.selectionInputsByKey.get(choice) ?? choice;
    numberPad.updateNumberPadModeFromChoice(inputState.activeQuestionText, input);
    if (this.menu.isPickupDialog) this.togglePickupChoice(input);
    else if (this.menu.lines.length === 0) this.answerPlainQuestion(input);
    else this.answerMenu(input);
  }

  confirmQuestionMenuChoice(): void {
    const line = this.menu.focusedLine;
    if (line && !this.menu.isPickupDialog) this.chooseQuestionChoice(line.selectionInput);
  }

  /** A menu that has no such line stays open. */
  private answerMenu(input: string): void {
    const line = this.menu.findLine(input);
    if (!line) return;
    this.view.sender.sendInput(getMenuSelectionInput(line, this.consumeActiveQuestionPendingCount()));
    this.hideQuestion();
  }

  /** The game reads the count digit by digit. */
  private answerPlainQuestion(input: string): void {
    const { sender } = this.view;
    const digits = this.activeQuestionPendingCountInput;
    if (digits) sender.sendInputSequence([...digits, input]);
    else sender.sendInput(input);
    this.hideQuestion();
  }

  cancelQuestion(): void {
    this.view.sender.sendInput('Escape');
    this.hideQuestion();
  }

  // --- how many of an item

  handleQuestionMenuCountKeyDown(event: KeyboardEvent): boolean {
    if (event.altKey || event.ctrlKey || event.metaKey) return false;
    if (!this.isCountable()) return false;
    const digits = this.activeQuestionPendingCountInput;
    const isDigit = /^\d$/.test(event.key);
    if (!isDigit && (event.key !== 'Backspace' || digits === '')) return false;
    event.preventDefault();
    this.activeQuestionPendingCountInput = isDigit ? appendDigit(digits, event.key) : digits.slice(0, -1);
    this.syncQuestionDialogState();
    return true;
  }

  stepQuestionSelectionCount(step: number): void {
    this.setQuestionSelectionCount((this.getActiveQuestionPendingCount() ?? 1) + step);
  }

  /** A count of 1 is dropped, since that is what an answer without a count means. */
  setQuestionSelectionCount(count: number | null): void {
    if (!this.isCountable()) return;
    const wholeCount = Math.min(MAX_COUNT, Math.trunc(count ?? 0));
    this.activeQuestionPendingCountInput = wholeCount > 1 ? String(wholeCount) : '';
    this.syncQuestionDialogState();
  }

  private isCountable(): boolean {
    return isCountableInventorySelectionQuestion(this.view.inputState.activeQuestionText);
  }

  getActiveQuestionPendingCount(): number | null {
    return Number(this.activeQuestionPendingCountInput) || null;
  }

  private consumeActiveQuestionPendingCount(): number | null {
    const count = this.getActiveQuestionPendingCount();
    this.activeQuestionPendingCountInput = '';
    return count;
  }

  // --- menus with several choices; the game hears of every change at once

  togglePickupChoice(choice: string): void {
    const line = this.menu.findLine(choice);
    if (!line) return;
    const [input] = this.changePickupSelection({ operation: 'invert', lines: [line] });
    if (input) this.view.sender.sendInput(input);
  }

  toggleActivePickupFocusSelection(): void {
    const line = this.menu.focusedLine;
    if (line) this.togglePickupChoice(line.selectionInput);
  }

  toggleAllPickupChoices(): void {
    this.applyPickupSelectionOperation(this.menu.toggleTogether());
  }

  /** Says whether the key has a meaning, even if no line is of its kind. */
  handlePickupDialogShortcutKey(key: string): boolean {
    const request = this.menu.resolveShortcut(key);
    if (request) this.applyPickupSelectionOperation(request);
    return request !== null;
  }

  confirmPickupChoices(): void {
    if (!this.menu.isPickupDialog) return;
    this.view.sender.sendInput('Enter');
    this.hideQuestion();
  }

  private applyPickupSelectionOperation(request: PickupRequest): void {
    const inputs = this.changePickupSelection(request);
    if (inputs.length > 0) this.view.sender.sendInputSequence(inputs);
  }

  /** Returns the inputs that tell the game. */
  private changePickupSelection(request: PickupRequest): string[] {
    if (!this.menu.isPickupDialog || request.lines.length === 0) return [];
    const changes = this.menu.changeSelection(request, this.consumeActiveQuestionPendingCount());
    this.syncQuestionDialogState();
    return changes.map(({ input }) => input);
  }

  // --- focus

  getActiveQuestionActionButtons(): readonly QuestionActionButton[] {
    return this.menu.buttons;
  }

  isQuestionActionFocused(): boolean {
    return this.menu.focusedButton !== null;
  }

  setQuestionActionFocusIndex(index: number): void {
    this.syncIf(this.menu.focusButton(index));
  }

  setQuestionSelectableFocusIndex(index: number): boolean {
    return this.syncIf(this.menu.focusLine(index));
  }

  moveQuestionDialogMenuLikeFocus(direction: NavigationDirection): boolean {
    return this.syncIf(this.menu.moveFocusByArrow(direction));
  }

  moveQuestionDialogTabFocus(isBackwards: boolean): boolean {
    return this.syncIf(this.menu.moveFocusByTab(isBackwards));
  }

  activateFocusedQuestionAction(): boolean {
    const button = this.menu.focusedButton;
    if (button === 'confirm') this.confirmPickupChoices();
    else if (button === 'select-all') this.toggleAllPickupChoices();
    else if (button === 'cancel') this.cancelQuestion();
    return button !== null;
  }

  /** Called when a line gets the browser's focus. Publishes only real changes, or the dialog would loop. */
  syncQuestionSelectionFocus(choice: string): void {
    const input = this.menu.page.selectionInputsByKey.get(choice) ?? choice;
    if (this.menu.focusedLine?.selectionInput !== input) this.syncIf(this.menu.focusLineOf(input));
  }

  syncQuestionActionFocus(button: QuestionActionButton): void {
    const index = this.menu.buttons.indexOf(button);
    if (index >= 0 && button !== this.menu.focusedButton) this.setQuestionActionFocusIndex(index);
  }

  // --- for the dialog

  /** SLASH'EM offers what lies under the hero as the item ".". */
  resolveLegacyQuestionChoicePreviewTileIndex(choice: string): number | null {
    return choice.trim() === '.' ? this.view.tileRenderer.resolveLegacyHereChoicePreviewTileIndex() : null;
  }
}

function appendDigit(digits: string, digit: string): string {
  return (digits + digit).replace(/^0+(?=\d)/, '').slice(0, MAX_COUNT_DIGITS);
}

function getDefaultChoiceText(choice: unknown): string {
  const text = String(choice ?? '');
  const isCode = typeof choice === 'number' || /^\d{2,}$/.test(text);
  if (!isCode) return text;
  return Number(text) > 0 ? String.fromCharCode(Number(text)) : '';
}
