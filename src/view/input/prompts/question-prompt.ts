import type { QuestionEvent } from '../../../runtime/protocol';
import { isMenu } from '../../../runtime/question';
import type { QuestionActionButton, QuestionDialogState } from '../../interface/game-ui-state';
import type { WorldView } from '../../world-view';
import type { NavigationDirection } from '../dialogs/navigation-keys';
import { type PickupRequest, QuestionMenu } from './question-menu';
import { getMenuSelectionInput, type QuestionLine } from './question-pages';

const MAX_COUNT = 999_999;
const MAX_COUNT_DIGITS = 6;

type QuestionParts = Pick<WorldView, 'core' | 'inputState' | 'sender' | 'tileRenderer' | 'menuTilePreviews'>;

/**
 * The game's open question or menu. Its dialog shows what is published here and answers through these operations,
 * as the keys do. Every answer closes the question at once; if the game isn't content, it asks again.
 */
export class QuestionPrompt {
  private menu = new QuestionMenu([]);
  /** The digits typed before an answer. */
  private typedCount = '';

  constructor(private readonly view: QuestionParts) {}

  private get question(): QuestionEvent | null {
    return this.view.inputState.question;
  }

  /** Every line of the menu, headers included; empty for a plain question. */
  get activeQuestionMenuItems(): readonly QuestionLine[] {
    return this.menu.lines;
  }

  /** What the answers stand for: the lines of the menu, or the things that the keys name. */
  get answerLines(): readonly QuestionLine[] {
    return this.question?.lines ?? [];
  }

  /** Of these, the ones on the open page. */
  get shownAnswerLines(): readonly QuestionLine[] {
    return this.question && isMenu(this.question) ? this.menu.page.lines : this.answerLines;
  }

  get activeQuestionMenuPageCount(): number {
    return this.menu.page.count;
  }

  /** Several lines can be chosen before the menu is confirmed. */
  get activeQuestionIsPickupDialog(): boolean {
    return this.menu.takesSeveral;
  }

  // --- opening and closing

  showQuestion(question: QuestionEvent): void {
    this.open(question);
    this.syncQuestionDialogState();
  }

  hideQuestion(): void {
    this.open(null);
    this.syncQuestionDialogState();
    this.view.inputState.onClosed();
  }

  private open(question: QuestionEvent | null): void {
    this.view.inputState.question = question;
    const lines = question && isMenu(question) ? question.lines : [];
    this.menu = new QuestionMenu(lines, question?.asks === 'lines');
    this.typedCount = '';
  }

  // --- publishing

  syncQuestionDialogState(): void {
    const { core } = this.view;
    core.uiAdapter.setQuestion(this.question && this.buildQuestionDialogState(this.question));
  }

  private buildQuestionDialogState(question: QuestionEvent): QuestionDialogState {
    const { menu } = this;
    const { asks, text, keys, defaultKey, takesCount } = question;
    const counts = menu.page.selectableLines.map((line) => {
      const count = line === this.selectedMark ? this.getActiveQuestionPendingCount() : null;
      return [line.selectionInput, count ?? menu.getCount(line)] as const;
    });
    return {
      asks,
      text,
      keys,
      defaultKey,
      takesCount,
      menuItems: this.view.menuTilePreviews.normalizeMenuItemsForUi(this.shownAnswerLines),
      selectedAccelerators: menu.selectedLines.map(({ accelerator }) => accelerator),
      selectedCounts: Object.fromEntries(
        counts.flatMap(([input, count]) => (count === null ? [] : [[input, count]])),
      ),
      pendingSelectionCount: this.shownCount,
      allPickupSelected: menu.takesSeveral && menu.areAllSelected(),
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

  /** What a key answers, or null: a line of the current page, or one of the question's own keys. */
  resolveKey(key: string): string | null {
    const { question } = this;
    const line = this.menu.findInputOfKey(key);
    if (line || !question) return line;
    // A list may hold only what is usual. Who knows the letter of another thing needn't ask for everything first.
    if (isMenu(question)) return question.asks === 'item' && /^[a-z$]$/i.test(key) ? key : null;
    if (question.asks !== 'choice') return key.length === 1 ? key : null;
    // The game would take any other key for a no, or even for a yes.
    const keys = [...question.keys, ...question.quietKeys];
    return [key, key.toLowerCase(), key.toUpperCase()].find((each) => keys.includes(each)) ?? null;
  }

  /** The choice is an answer key, a letter of the page or the input of a line. */
  chooseQuestionChoice(choice: string): void {
    if (!this.question || !choice) return;
    const line = this.menu.findLine(choice);
    if (this.menu.takesSeveral) this.togglePickupChoice(choice);
    else if (line) this.answerWithLine(line);
    else if (this.menu.lines.length === 0 || this.resolveKey(choice) === choice) this.answerWithKey(choice);
  }

  confirmQuestionMenuChoice(): void {
    const line = this.menu.focusedLine;
    if (line && !this.menu.takesSeveral) this.chooseQuestionChoice(line.selectionInput);
  }

  private answerWithLine(line: QuestionLine): void {
    const count = this.getActiveQuestionPendingCount() ?? this.menu.getCount(line);
    // None of it is chosen.
    this.view.sender.sendInput(count === 0 ? 'Escape' : getMenuSelectionInput(line, count));
    this.hideQuestion();
  }

  /** The game reads the count digit by digit. */
  private answerWithKey(key: string): void {
    const { sender } = this.view;
    if (this.typedCount) sender.sendInputSequence([...this.typedCount, key]);
    else sender.sendInput(key);
    this.hideQuestion();
  }

  cancelQuestion(): void {
    this.view.sender.sendInput('Escape');
    this.hideQuestion();
  }

  // --- how many are meant

  /** A digit may also be the key of a line. */
  typeCount(key: string): boolean {
    const isDigit = /^\d$/.test(key) && !this.menu.page.selectionInputsByKey.has(key);
    if (!this.question?.takesCount || (!isDigit && (key !== 'Backspace' || this.typedCount === '')))
      return false;
    this.typedCount = isDigit ? appendDigit(this.typedCount, key) : this.typedCount.slice(0, -1);
    this.syncQuestionDialogState();
    return true;
  }

  stepQuestionSelectionCount(step: number): void {
    this.setQuestionSelectionCount((this.shownCount ?? 0) + step);
  }

  /** Of the marked line if it is selected, else of the answer that is chosen next. */
  setQuestionSelectionCount(count: number | null): void {
    this.setCount(this.selectedMark, count);
  }

  /** For who leads the mark to a line before he says how many of it he means. */
  stepMarkedCount(step: number): void {
    this.setCount(this.menu.markedLine, (this.shownCount ?? 0) + step);
  }

  /** Below 1 it is dropped, and all are meant. */
  private setCount(line: QuestionLine | null, count: number | null): void {
    if (!this.question?.takesCount) return;
    const wholeCount = Math.min(MAX_COUNT, Math.trunc(count ?? 0));
    this.typedCount = !line && wholeCount > 0 ? String(wholeCount) : '';
    const input = line && this.menu.setCount(line, wholeCount > 0 ? wholeCount : null);
    this.syncQuestionDialogState();
    if (input) this.view.sender.sendInput(input);
  }

  private get selectedMark(): QuestionLine | null {
    const { markedLine } = this.menu;
    return markedLine && this.menu.isSelected(markedLine) ? markedLine : null;
  }

  private get shownCount(): number | null {
    const { markedLine } = this.menu;
    return this.getActiveQuestionPendingCount() ?? (markedLine && this.menu.getCount(markedLine));
  }

  getActiveQuestionPendingCount(): number | null {
    return this.typedCount === '' ? null : Number(this.typedCount);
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
    if (!this.menu.takesSeveral) return;
    const line = this.selectedMark;
    if (line && this.typedCount) this.applyPickupSelectionOperation({ operation: 'select', lines: [line] });
    this.view.sender.sendInput('Enter');
    this.hideQuestion();
  }

  private applyPickupSelectionOperation(request: PickupRequest): void {
    const inputs = this.changePickupSelection(request);
    if (inputs.length > 0) this.view.sender.sendInputSequence(inputs);
  }

  /** Returns the inputs that tell the game. */
  private changePickupSelection(request: PickupRequest): string[] {
    if (!this.menu.takesSeveral || request.lines.length === 0) return [];
    const changes = this.menu.changeSelection(request, this.getActiveQuestionPendingCount());
    this.typedCount = '';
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
