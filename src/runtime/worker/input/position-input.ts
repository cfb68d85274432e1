import type { PositionInputOrigin } from '../../protocol';
import type { GameHost } from '../game/game-host';
import type { AskedQuestion } from '../state/asked-question';
import type { CallbackReports } from '../state/callback-reports';
import { type AwaitedChoice, readAwaitedChoice } from './awaited-input';
import {
  isDirectionalMovementInput,
  isTravelDestinationPrompt,
  isTravelPositionSelectionInput,
  normalizeInputKey,
  processKey,
} from './key-codes';

export type PositionCursorSource = 'curs' | 'cliparound' | 'nh_poskey_start' | 'travel_position_start';

interface PositionParts {
  host: GameHost;
  callbacks: CallbackReports;
  question: AskedQuestion;
}

/** The game's number pad mode, and the cursor with which the player chooses a place on the map. */
export class PositionInput {
  /** The game's number_pad mode as last known. */
  numberPadModeEnabled = true;
  /** What the game takes in its last request for a command. Older builds don't tell when that is a place. */
  awaited: AwaitedChoice = 'command';
  /** On an older build, the next request seems to be for a place. `FarLookGuess` */
  isPlaceExpected = false;
  /** The game's cursor prompt is running. */
  positionInputActive = false;
  /** The cell that was last announced during position input. */
  positionCursor: { x: number; y: number; window: number | null } | null = null;
  /** Where the game has put its cursor, which may be the hero's. */
  private gameCursor = { x: 0, y: 0, window: 0 };
  private asksWhereToTravel = false;

  constructor(private readonly parts: PositionParts) {}

  processKey(key: string): number {
    return processKey(key, this.numberPadModeEnabled);
  }

  isDirectionalMovementInput(key: unknown): boolean {
    return isDirectionalMovementInput(key, this.numberPadModeEnabled);
  }

  setNumberPadMode(enabled: boolean): void {
    this.numberPadModeEnabled = enabled;
  }

  /** Reads the new mode from the player's answer, since the game doesn't report it. */
  updateNumberPadModeFromInput(key: string): void {
    const question = this.parts.question.lastQuestionText;
    if (!(question ?? '').trim().toLowerCase().startsWith('select number_pad mode')) return;
    const choice = key.replace(/^Numpad/, '');
    if (choice === '0') this.numberPadModeEnabled = false;
    if (choice === '1' || choice === '2') this.numberPadModeEnabled = true;
  }

  /** Whether direction keys move the game's cursor instead of the hero, now or at the next request. */
  isChoosingPosition(): boolean {
    return this.positionInputActive || this.isPlaceExpected;
  }

  /** Whether an older build seems to let the player choose a place. All that it then moves is its cursor. */
  isPlaceGuessed(): boolean {
    return readAwaitedChoice() === null && this.isChoosingPosition();
  }

  // --- what the game tells

  /** The travel prompt takes the first cell that is clicked. */
  noteMessage(text: string): void {
    if (isTravelDestinationPrompt(text)) this.asksWhereToTravel = true;
  }

  moveCursor(window: number, x: number, y: number): void {
    this.gameCursor = { x, y, window };
  }

  /** The game asks for a command or a place, and says for which. */
  beginRequest(awaited: AwaitedChoice): void {
    this.awaited = awaited;
    if (awaited === 'position') {
      const { x, y, window } = this.gameCursor;
      const isMoved = x !== this.positionCursor?.x || y !== this.positionCursor.y;
      if (isMoved) this.emitPositionCursor(window, x, y);
      this.setPositionInputActive(true, this.asksWhereToTravel ? 'travel' : 'direct');
    } else {
      this.asksWhereToTravel = false;
      this.setPositionInputActive(false);
    }
  }

  /** The key that the game gets: Enter, which would leave its prompt, picks the cursor's cell. */
  translateKey(key: string): string {
    return this.awaited === 'position' && normalizeInputKey(key) === 'Enter' ? ';' : key;
  }

  /** These keys end the choice. If the game wants another place, it asks again. */
  followKey(key: string): void {
    const endsChoice =
      key === 'Escape' || isTravelPositionSelectionInput(String.fromCharCode(this.processKey(key)));
    if (this.awaited === 'position' && endsChoice) this.setPositionInputActive(false);
  }

  followClick(): void {
    if (this.awaited === 'position') this.setPositionInputActive(false);
  }

  // --- what the page hears

  setPositionInputActive(active: boolean, origin: PositionInputOrigin | null = null): void {
    if (active === this.positionInputActive) return;
    this.positionInputActive = active;
    if (!active) this.positionCursor = null;
    this.parts.host.emit({ type: 'position_input_state', active, origin: active ? origin : null });
  }

  emitPositionCursor(
    window: number | null,
    x: number,
    y: number,
    source: PositionCursorSource = 'curs',
  ): void {
    if (!Number.isFinite(x) || !Number.isFinite(y)) return;
    this.positionCursor = { x, y, window };
    this.parts.host.emit({ type: 'position_cursor', x, y, window, source });
  }

  /** Everything back to the start, when the session closes. */
  reset(): void {
    this.isPlaceExpected = false;
    this.setPositionInputActive(false);
  }
}
