import { findDirection, type NumberPadSetting } from '../../../config/directions';
import type { PositionInputOrigin } from '../../protocol';
import type { GameHost } from '../game/game-host';
import type { AwaitedCommand } from './awaited-input';
import {
  isTravelDestinationPrompt,
  isTravelPositionSelectionInput,
  normalizeInputKey,
  processKey,
} from './key-codes';

/** The keys that the game reads as directions, and the cursor with which the player chooses a place on the map. */
export class PositionInput {
  /** As last known. */
  numberPad: NumberPadSetting = 1;
  /** What the game takes in its last request for a key or a click. */
  awaited: AwaitedCommand = 'command';
  /** The game's cursor prompt is running. */
  positionInputActive = false;
  /** The cell that was last announced during position input. */
  private positionCursor: { x: number; y: number } | null = null;
  /** Where the game has put its cursor, which may be the hero's. */
  private gameCursor = { x: 0, y: 0 };
  private asksWhereToTravel = false;

  constructor(private readonly parts: { host: GameHost }) {}

  get numberPadModeEnabled(): boolean {
    return this.numberPad > 0;
  }

  processKey(key: string): number {
    return processKey(key, this.numberPad);
  }

  isDirectionalMovementInput(key: string): boolean {
    return findDirection(key, this.numberPad) !== undefined;
  }

  /** The game's variables only tell whether digits are directions. */
  setNumberPadMode(enabled: boolean): void {
    if (enabled !== this.numberPadModeEnabled) this.numberPad = enabled ? 1 : 0;
  }

  // --- what the game tells

  /** The travel prompt takes the first cell that is clicked. */
  noteMessage(text: string): void {
    if (isTravelDestinationPrompt(text)) this.asksWhereToTravel = true;
  }

  moveCursor(x: number, y: number): void {
    this.gameCursor = { x, y };
  }

  /** The game asks for a command or a place, and says for which. */
  beginRequest(awaited: AwaitedCommand): void {
    this.awaited = awaited;
    if (awaited === 'position') {
      const { x, y } = this.gameCursor;
      const isMoved = x !== this.positionCursor?.x || y !== this.positionCursor.y;
      if (isMoved) this.emitPositionCursor(x, y);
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

  private emitPositionCursor(x: number, y: number): void {
    this.positionCursor = { x, y };
    this.parts.host.emit({ type: 'position_cursor', x, y });
  }
}
