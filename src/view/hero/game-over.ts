import type { QuestionEvent } from '../../runtime/protocol';
import { isMovementInput } from '../input/commands/movement-keys';
import { isPromptOpen } from '../input/prompts/open-prompts';
import {
  createEmptyGameOverState,
  type GameOverPostmortemReportKind,
  type GameOverState,
} from '../interface/game-ui-state';
import { isNetHackMessageInfoMenuTitle } from '../interface/info-menu-lines';
import type { WorldView } from '../world-view';

const REVEALING_KEYS = ['Escape', 'Enter', 'NumpadEnter', ' ', 'Space', 'Spacebar'];

interface GameOverOptions {
  promptReady?: boolean;
  /** Absent leaves those of an active game over. */
  tombstoneLines?: string[];
}

type GameOverParts = Pick<
  WorldView,
  'core' | 'gameKeys' | 'question' | 'directionQuestion' | 'infoWindow' | 'inventory'
>;

/**
 * The end of the game. Its dialogs are held back until the player does something, so that the hero's death can be
 * seen, and the game's reports on the life go into the record.
 */
export class GameOver {
  /** Replaced as a whole. */
  gameOverState: GameOverState = createEmptyGameOverState();
  /** The player declined this report. It is fetched for the record all the same, and not shown. */
  pendingSuppressedGameOverReportKind: GameOverPostmortemReportKind | null = null;
  /** A new game is offered as soon as the game's last window is closed. */
  private pendingGameOverPromptReady = false;
  private gameOverUiRevealBlocked = false;

  // What came while the dialogs were held back.
  private isCompletionDeferred = false;
  private deferredQuestion: QuestionEvent | null = null;
  private isInventoryDeferred = false;

  constructor(private readonly view: GameOverParts) {}

  setGameOverState(active: boolean, deathMessage: string | null, options: GameOverOptions = {}): void {
    const { promptReady = false, tombstoneLines } = options;
    const previous = active ? this.gameOverState : createEmptyGameOverState();
    if (promptReady || !active) this.pendingGameOverPromptReady = false;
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
    this.gameOverState = state;
    this.view.core.uiAdapter.setGameOver({ ...state });
    // What the inventory offers depends on it.
    if (this.view.inventory.isInventoryDialogVisible) this.view.inventory.publish();
  }

  completeGameOver(deathMessage: string, tombstoneLines: string[]): void {
    this.setGameOverState(true, deathMessage, { tombstoneLines });
    if (this.gameOverUiRevealBlocked) this.isCompletionDeferred = true;
    else this.offerNewGame();
  }

  private offerNewGame(): void {
    if (this.view.infoWindow.infoMenuBlockingActive) this.pendingGameOverPromptReady = true;
    else this.setGameOverState(true, this.gameOverState.deathMessage, { promptReady: true });
  }

  /** Call it whenever a window of the game closes. */
  fulfillDeferredGameOverPromptReadyIfPossible(): void {
    if (!this.pendingGameOverPromptReady || this.view.infoWindow.isInfoDialogVisible) return;
    this.setGameOverState(true, this.gameOverState.deathMessage, { promptReady: true });
  }

  // --- held back until the player does something

  armGameOverUiRevealDelay(): void {
    this.clearGameOverUiRevealDelayState();
    this.gameOverUiRevealBlocked = true;
  }

  clearGameOverUiRevealDelayState(): void {
    this.gameOverUiRevealBlocked = false;
    this.isCompletionDeferred = false;
    this.deferredQuestion = null;
    this.isInventoryDeferred = false;
  }

  isGameOverUiRevealBlocked(): boolean {
    return this.gameOverUiRevealBlocked;
  }

  deferQuestion(question: QuestionEvent): void {
    this.deferredQuestion = question;
  }

  isQuestionHeldBack(): boolean {
    return this.deferredQuestion !== null;
  }

  /** The game lists what the hero had. */
  revealInventory(): void {
    const { inventory } = this.view;
    if (this.gameOverUiRevealBlocked) this.isInventoryDeferred = true;
    else if (!inventory.isInventoryDialogVisible) inventory.showInventoryDialog();
  }

  shouldReleaseDeferredGameOverUiFromKeyDown({ key, code }: KeyboardEvent): boolean {
    if (!this.gameOverUiRevealBlocked) return false;
    // The game would take any character for the answer to a question that the player hasn't seen.
    if (this.isQuestionHeldBack() && key.length === 1) return true;
    const { numberPadModeEnabled } = this.view.gameKeys;
    const isMovementKey = [key, code].some((input) => isMovementInput(input, numberPadModeEnabled));
    return isMovementKey || REVEALING_KEYS.includes(key) || code === 'Space';
  }

  /** Says whether something was held back; the input that revealed it must do nothing else. */
  releaseDeferredGameOverUiReveal(): boolean {
    if (!this.gameOverUiRevealBlocked) return false;
    this.gameOverUiRevealBlocked = false;
    this.flushDeferredGameOverUiReveal();
    return true;
  }

  flushDeferredGameOverUiReveal(): void {
    if (this.gameOverUiRevealBlocked) return;
    if (this.isCompletionDeferred) {
      this.isCompletionDeferred = false;
      this.offerNewGame();
    }
    const question = this.deferredQuestion;
    if (question) {
      this.deferredQuestion = null;
      this.view.question.showQuestion(question.text, question.choices, question.default, question.menuItems);
    }
    if (this.isInventoryDeferred && !isPromptOpen(this.view)) {
      this.isInventoryDeferred = false;
      this.revealInventory();
    }
  }

  // --- reports

  suppressNextReport(kind: GameOverPostmortemReportKind): void {
    this.pendingSuppressedGameOverReportKind = kind;
  }

  captureGameOverPostmortemReport(kind: GameOverPostmortemReportKind, title: string, lines: string[]): void {
    this.pendingSuppressedGameOverReportKind = null;
    const report = emptyToNull(buildReport(title.trim(), lines));
    const postmortemReports = { ...this.gameOverState.postmortemReports, [kind]: report };
    this.publish({ ...this.gameOverState, postmortemReports });
  }
}

/** Without empty lines, under the title unless the first line says the same. */
function buildReport(title: string, allLines: readonly string[]): string[] {
  const lines = allLines.filter((line) => line.trim() !== '' && !isNetHackMessageInfoMenuTitle(line));
  if (lines.length === 0 || title === '' || isNetHackMessageInfoMenuTitle(title)) return lines;
  return title.toLowerCase() === lines[0].trim().toLowerCase() ? lines : [title, ...lines];
}

function emptyToNull(lines: string[]): string[] | null {
  return lines.length > 0 ? lines : null;
}

/** Which report a question after the hero's death offers. */
export function resolveGameOverPostmortemReportKindFromQuestion(
  question: string,
): GameOverPostmortemReportKind | null {
  const text = question.toLowerCase();
  const isOffer = text.includes('show') || text.includes('see');
  if (text.includes('vanquished')) return 'vanquished';
  if (/voluntary challenges|conduct/.test(text)) return 'conduct';
  if (text.includes('final attributes') || (text.includes('attributes') && isOffer)) return 'attributes';
  if (text.includes('dungeon overview') || (text.includes('overview') && isOffer)) return 'dungeonOverview';
  return null;
}

/** Which report a window of the game holds, by its title and first line. */
export function resolveGameOverPostmortemReportKindFromInfoMenu(
  title: string,
  lines: readonly string[],
): GameOverPostmortemReportKind | null {
  const text = `${title}\n${lines[0] ?? ''}`.toLowerCase();
  if (text.includes('vanquished')) return 'vanquished';
  if (/voluntary challenges|conduct/.test(text)) return 'conduct';
  if (text.includes('attribute')) return 'attributes';
  return text.includes('overview') && text.includes('dungeon') ? 'dungeonOverview' : null;
}
