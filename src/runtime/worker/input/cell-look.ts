import type { QuestionEvent, RuntimeMenuItem } from '../../protocol';
import type { GameHost } from '../game/game-host';

/** How far the question about a map cell has been carried through the game's prompts. */
export type ContextualLookInfoStage =
  'none' | 'await_cursor_confirm' | 'await_mouse_target' | 'await_more_info' | 'await_exit';

/** What the game calls the line for the map in its menu of what can be looked at. */
const MAP_LINE = '/'.charCodeAt(0);

/**
 * The page asks the game about a map cell, which opens a page of text. It sends a command and then a click, but the game
 * shows more prompts than a player should see. This class knows which of them the host answers by itself.
 */
export class CellLook {
  stage: ContextualLookInfoStage = 'none';
  /** "5.0" only: the menu that a click may open is answered by the host. */
  isClickMenuExpected = false;

  constructor(private readonly parts: { host: GameHost }) {}

  /** The page is about to send a look command, and then a click on the cell. */
  beginQuestion(): void {
    const confirmsCursor = this.parts.host.runtimeVersion === 'slashem';
    this.stage = confirmsCursor ? 'await_cursor_confirm' : 'await_mouse_target';
  }

  /** The game awaits a command, so the one before has come to its end. */
  beginCommand(): void {
    this.endQuestion();
    this.forgetClickMenu();
  }

  endQuestion(): void {
    this.stage = 'none';
  }

  forgetClickMenu(): void {
    this.isClickMenuExpected = false;
  }

  /** Whether a cell is being asked about. */
  isQuestionActive(): boolean {
    return this.stage !== 'none';
  }

  private isClickAwaited(): boolean {
    return this.stage === 'await_cursor_confirm' || this.stage === 'await_mouse_target';
  }

  /** The game has got a click. Gives the keys that answer the requests for a position which follow it. */
  followClick(): string[] {
    const { runtimeVersion } = this.parts.host;
    this.isClickMenuExpected = runtimeVersion === '5.0';
    if (!this.isClickAwaited()) return [];
    const offersMore = runtimeVersion === 'slashem';
    this.stage = offersMore ? 'await_more_info' : 'await_exit';
    return offersMore ? ['Escape'] : [':', 'Escape'];
  }

  /** Answers what the game asks during the look; null while no cell is asked about. */
  answerQuestion({ keys, defaultKey }: QuestionEvent): string | null {
    if (!this.isQuestionActive()) return null;
    const offers = (choices: string, preset: string) => keys.join('') === choices && defaultKey === preset;
    if (this.stage === 'await_cursor_confirm' && offers('ynq', 'q')) {
      this.stage = 'await_mouse_target';
      return 'y';
    }
    // Whether to tell more. Some creatures have two names, and two questions.
    if (this.stage === 'await_more_info' && offers('yn', 'n')) {
      this.stage = 'await_exit';
      return 'y';
    }
    // The pages come by the keys that follow the click.
    if (this.stage === 'await_exit' && offers('yn', 'n')) return 'n';
    this.endQuestion();
    return 'Escape';
  }

  answerMenu(lines: readonly RuntimeMenuItem[]): { identifier: number } | null {
    if (!this.isClickAwaited()) return null;
    if (lines.some(({ identifier }) => identifier === MAP_LINE)) return { identifier: MAP_LINE };
    this.endQuestion();
    return null;
  }
}
