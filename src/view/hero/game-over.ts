import type { QuestionEvent, TestingMode } from '../../runtime/protocol';
import { isMovementInput } from '../input/commands/movement-keys';
import { getAwaitedInput } from '../input/input-owner';
import {
  createEmptyGameOverState,
  type GameOverPostmortemReportKind,
  type GameOverState,
} from '../interface/game-ui-state';
import type { WorldView } from '../world-view';
import { buildPostmortemReport } from './postmortem-reports';
import { writeRunRecord } from './run-record';

const REVEALING_KEYS = ['Escape', 'Enter', 'NumpadEnter', ' ', 'Space', 'Spacebar'];

interface GameOverOptions {
  promptReady?: boolean;
  /** When absent, an active game over keeps its lines. */
  tombstoneLines?: string[];
}

type GameOverParts = Pick<
  WorldView,
  | 'core'
  | 'inputState'
  | 'numberPad'
  | 'fpsAim'
  | 'question'
  | 'inventory'
  | 'declinedReport'
  | 'playerStatus'
  | 'runJournal'
  | 'runTelemetry'
>;

/**
 * The end of the game. Its dialogs are held back until the player does something, so that the hero's death can be
 * seen, and the game's reports on the life go into the record.
 */
export class GameOver {
  /** Replaced as a whole. */
  gameOverState: GameOverState = createEmptyGameOverState();
  private gameOverUiRevealBlocked = false;

  // What came while the dialogs were held back.
  /** A new game is to be offered, as soon as the game's last window is closed, too. */
  private pendingGameOverPromptReady = false;
  private deferredQuestion: QuestionEvent | null = null;
  private isInventoryDeferred = false;

  constructor(private readonly view: GameOverParts) {}

  setGameOverState(active: boolean, deathMessage: string | null, options: GameOverOptions = {}): void {
    const { promptReady = false, tombstoneLines } = options;
    const previous = active ? this.gameOverState : createEmptyGameOverState();
    if (!active) this.clearGameOverUiRevealDelayState();
    this.publish({
      ...previous,
      active,
      deathMessage: deathMessage?.trim() ? deathMessage : null,
      promptReady,
      tombstoneLines: tombstoneLines ? emptyToNull(tombstoneLines) : previous.tombstoneLines,
    });
  }

  private publish(state: GameOverState): void {
    const { core, inputState, inventory, playerStatus, runJournal } = this.view;
    if (state.promptReady || state.deathMessage !== null)
      runJournal.noteEnd(state.deathMessage, playerStatus.playerStats);
    this.gameOverState = { ...state, run: state.active ? writeRunRecord(this.view) : state.run };
    inputState.isGameOver = state.active;
    core.uiAdapter.setGameOver(this.gameOverState);
    // What the inventory offers depends on it.
    if (inputState.isInventoryDialogVisible) inventory.publish();
  }

  beginGameOver(deathMessage = '', testingMode: TestingMode | null = null): void {
    this.gameOverState = { ...this.gameOverState, testingMode };
    this.setGameOverState(true, deathMessage);
  }

  completeGameOver(
    deathMessage: string,
    tombstoneLines: string[],
    testingMode: TestingMode | null = null,
  ): void {
    this.gameOverState = { ...this.gameOverState, testingMode };
    this.setGameOverState(true, deathMessage, { tombstoneLines });
    this.pendingGameOverPromptReady = true;
    this.fulfillDeferredGameOverPromptReadyIfPossible();
  }

  private fulfillDeferredGameOverPromptReadyIfPossible(): void {
    if (!this.pendingGameOverPromptReady || this.gameOverUiRevealBlocked) return;
    if (this.view.inputState.isInfoDialogVisible) return;
    this.pendingGameOverPromptReady = false;
    this.setGameOverState(true, this.gameOverState.deathMessage, { promptReady: true });
  }

  // --- held back until the player does something

  armGameOverUiRevealDelay(): void {
    this.clearGameOverUiRevealDelayState();
    this.gameOverUiRevealBlocked = true;
  }

  clearGameOverUiRevealDelayState(): void {
    this.gameOverUiRevealBlocked = false;
    this.pendingGameOverPromptReady = false;
    this.deferQuestion(null);
    this.isInventoryDeferred = false;
  }

  isGameOverUiRevealBlocked(): boolean {
    return this.gameOverUiRevealBlocked;
  }

  deferQuestion(question: QuestionEvent | null): void {
    this.deferredQuestion = question;
    this.view.inputState.isQuestionHeldBack = question !== null;
  }

  /** The game has listed what the hero had. */
  revealInventory(): void {
    const { declinedReport, inputState, inventory } = this.view;
    if (!inputState.isGameOver || inputState.isInventoryDialogVisible) return;
    if (declinedReport.hidesPossessions) return;
    if (this.gameOverUiRevealBlocked) this.isInventoryDeferred = true;
    else inventory.showInventoryDialog();
  }

  shouldReleaseDeferredGameOverUiFromKeyDown({ key, code }: KeyboardEvent): boolean {
    if (!this.gameOverUiRevealBlocked) return false;
    // The game would take any character for the answer to a question that the player hasn't seen.
    if (this.deferredQuestion && key.length === 1) return true;
    const { setting } = this.view.numberPad;
    const isMovementKey =
      [key, code].some((input) => isMovementInput(input, setting)) ||
      this.view.fpsAim.tryResolveFpsMovementInput({ key, code }) !== null;
    return isMovementKey || REVEALING_KEYS.includes(key) || code === 'Space';
  }

  /** Says whether something was held back; the input that revealed it must do nothing else. */
  releaseDeferredGameOverUiReveal(): boolean {
    if (!this.gameOverUiRevealBlocked) return false;
    this.gameOverUiRevealBlocked = false;
    this.flushDeferredGameOverUiReveal();
    return true;
  }

  /** Shows what waited for the player, or for a question or text to be closed. */
  flushDeferredGameOverUiReveal(): void {
    if (this.gameOverUiRevealBlocked) return;
    // Whoever has answered the next question has read the list beside it.
    const { inputState, inventory } = this.view;
    if (inputState.isGameOver && inputState.isInventoryDialogVisible) inventory.hideInventoryDialog();
    this.fulfillDeferredGameOverPromptReadyIfPossible();
    const question = this.deferredQuestion;
    if (question) {
      this.deferQuestion(null);
      this.view.question.showQuestion(question);
    }
    if (this.isInventoryDeferred && getAwaitedInput(this.view.inputState) === 'game') {
      this.isInventoryDeferred = false;
      this.revealInventory();
    }
  }

  // --- reports

  /** The player declined this report. It is fetched for the record all the same, and not shown. */
  get pendingSuppressedGameOverReportKind(): GameOverPostmortemReportKind | null {
    return this.view.declinedReport.kind;
  }

  captureGameOverPostmortemReport(kind: GameOverPostmortemReportKind, title: string, lines: string[]): void {
    this.view.declinedReport.forget();
    const report = emptyToNull(buildPostmortemReport(title, lines));
    const postmortemReports = { ...this.gameOverState.postmortemReports, [kind]: report };
    this.publish({ ...this.gameOverState, postmortemReports });
  }
}

function emptyToNull(lines: string[]): string[] | null {
  return lines.length > 0 ? lines : null;
}
