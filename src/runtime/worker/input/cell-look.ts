import type { QuestionEvent, RuntimeMenuItem } from '../../protocol';
import type { GameHost } from '../game/game-host';

/** How far the question about a map cell has been carried through the game's prompts. */
export type ContextualLookInfoStage =
  'none' | 'await_cursor_confirm' | 'await_mouse_target' | 'await_more_info' | 'await_exit';

/** How long to wait for each expected step, in ms. */
const GLANCE_CLICK_MS = 1200;
const GLANCE_SECOND_REQUEST_MS = 450;
const QUESTION_CLICK_MS = 5000;
const QUESTION_FIRST_STAGE_MS = 15_000;
const QUESTION_LATER_STAGE_MS = 30_000;
const CLICK_MENU_MS = 2000;

/** What the game calls the line for the map in its menu of what can be looked at. */
const MAP_LINE = '/'.charCodeAt(0);

/**
 * The page asks the game about a map cell: with a glance, or with a question that opens a page of text. It
 * sends a command and then a click, but the game shows more prompts than a player should see. This class
 * knows which of them the host answers by itself, and until when.
 */
export class CellLook {
  stage: ContextualLookInfoStage = 'none';
  /** The game's look menu is to be answered with its line for the map. */
  private wantsMapLine = false;
  // All times are milliseconds since 1970; 0 is unset.
  private stageUntilMs = 0;
  private questionClickUntilMs = 0;
  private glanceClickUntilMs = 0;
  /** After a glance the game asks for a second position, which is cancelled if it comes before this time. */
  private glanceCancelUntilMs = 0;
  /** "5.0" only: until this time, a menu that a click opens is answered by the host. */
  clickMenuUntilMs = 0;

  constructor(private readonly parts: { host: GameHost }) {}

  /** The page is about to send a glance command, and then a click on the cell. */
  beginGlance(): void {
    this.glanceClickUntilMs = Date.now() + GLANCE_CLICK_MS;
    this.glanceCancelUntilMs = 0;
  }

  /** The page is about to send a look command, and then a click on the cell. */
  beginQuestion(): void {
    const now = Date.now();
    const confirmsCursor = this.parts.host.runtimeVersion === 'slashem';
    this.stage = confirmsCursor ? 'await_cursor_confirm' : 'await_mouse_target';
    this.stageUntilMs = now + QUESTION_FIRST_STAGE_MS;
    this.questionClickUntilMs = now + QUESTION_CLICK_MS;
    this.wantsMapLine = true;
  }

  /** The game has got a click. Gives the keys that answer the requests for a position which follow it. */
  followClick(): string[] {
    const now = Date.now();
    if (this.parts.host.runtimeVersion === '5.0') this.clickMenuUntilMs = now + CLICK_MENU_MS;
    if (this.glanceClickUntilMs > 0 && now <= this.glanceClickUntilMs) {
      this.glanceCancelUntilMs = now + GLANCE_SECOND_REQUEST_MS;
    }
    this.glanceClickUntilMs = 0;
    return this.questionClickUntilMs > 0 ? this.leadQuestionPastClick() : [];
  }

  private leadQuestionPastClick(): string[] {
    if (!this.isQuestionClickInTime()) {
      this.endQuestion('mouse target expired');
      return [];
    }
    const offersMore = this.parts.host.runtimeVersion === 'slashem';
    this.advanceQuestion(offersMore ? 'await_more_info' : 'await_exit');
    this.questionClickUntilMs = 0;
    this.wantsMapLine = false;
    return offersMore ? ['Escape'] : [':', 'Escape'];
  }

  /** Answers what the game asks during the look; null while no cell is asked about. */
  answerQuestion({ keys, defaultKey }: QuestionEvent): string | null {
    if (!this.isQuestionActive()) return null;
    const offers = (choices: string, preset: string) => keys.join('') === choices && defaultKey === preset;
    if (this.stage === 'await_cursor_confirm' && offers('ynq', 'q')) {
      this.advanceQuestion('await_mouse_target');
      return 'y';
    }
    // Whether to tell more. Some creatures have two names, and two questions.
    if (this.stage === 'await_more_info' && offers('yn', 'n')) {
      this.advanceQuestion('await_exit');
      return 'y';
    }
    // The pages come by the keys that follow the click.
    if (this.stage === 'await_exit' && offers('yn', 'n')) return 'n';
    this.endQuestion('unexpected prompt');
    return 'Escape';
  }

  answerMenu(lines: readonly RuntimeMenuItem[]): { identifier: number } | null {
    if (!this.wantsMapLine) return null;
    const hasLine = lines.some(({ identifier }) => identifier === MAP_LINE);
    if (hasLine && this.isQuestionClickInTime()) return { identifier: MAP_LINE };
    this.endQuestion('the map can not be chosen');
    return null;
  }

  /** True once, shortly after the click of a glance. */
  takeGlanceCancel(): boolean {
    const until = this.glanceCancelUntilMs;
    this.glanceCancelUntilMs = 0;
    return until > 0 && Date.now() <= until;
  }

  private isQuestionClickInTime(): boolean {
    return Date.now() <= this.questionClickUntilMs;
  }

  isClickMenuInTime(): boolean {
    return Date.now() <= this.clickMenuUntilMs;
  }

  forgetClickMenu(): void {
    this.clickMenuUntilMs = 0;
  }

  private advanceQuestion(stage: ContextualLookInfoStage): void {
    this.stage = stage;
    if (stage !== 'await_mouse_target') this.stageUntilMs = Date.now() + QUESTION_LATER_STAGE_MS;
  }

  /** Whether a cell is being asked about. A question that has taken too long is ended here. */
  isQuestionActive(): boolean {
    if (this.stage === 'none') return false;
    if (Date.now() <= this.stageUntilMs) return true;
    this.endQuestion('expired');
    return false;
  }

  endQuestion(reason: string): void {
    console.log(`Clearing contextual tile info auto-flow: ${reason}`);
    this.forgetQuestion();
  }

  private forgetQuestion(): void {
    this.stage = 'none';
    this.stageUntilMs = 0;
    this.questionClickUntilMs = 0;
    this.wantsMapLine = false;
  }

  /** When the session closes. */
  reset(): void {
    this.glanceClickUntilMs = 0;
    this.glanceCancelUntilMs = 0;
    this.forgetQuestion();
  }
}
