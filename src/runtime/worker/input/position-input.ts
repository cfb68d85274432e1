import type { PositionInputOrigin } from '../../protocol';
import { isCallRootQuestion, isNameRootQuestion } from '../../question-texts';
import type { GameHost } from '../game/game-host';
import type { AskedQuestion } from '../state/asked-question';
import type { CallbackReports } from '../state/callback-reports';
import type { ShownMenu } from '../state/shown-menu';
import {
  isDirectionalMovementInput,
  isFarLookExitInput,
  isPositionModeInitiatorInput,
  isTravelDestinationPrompt,
  isTravelPositionSelectionInput,
  normalizeInputKey,
  processKey,
} from './key-codes';
import type { InputRequestKind } from './runtime-input-broker';

/**
 * A far look asks what a cell shows: the player moves the game's cursor there. "armed": it begins with the next
 * request for a position. "active": it runs, or the cursor chooses where to travel.
 */
export type FarLookMode = 'none' | 'armed' | 'active';

export type PositionCursorSource = 'curs' | 'cliparound' | 'nh_poskey_start' | 'travel_position_start';

interface PositionParts {
  host: GameHost;
  callbacks: CallbackReports;
  question: AskedQuestion;
  menus: ShownMenu;
}

/** The game's number pad mode, and its cursor prompt when it runs as a far look or for travelling. */
export class PositionInput {
  /** The game's number_pad mode as last known. */
  numberPadModeEnabled = true;
  farLookMode: FarLookMode = 'none';
  /** What started the far look. */
  farLookOrigin: PositionInputOrigin | null = null;
  /** The game asks for cell after cell until the player leaves, rather than for one. */
  isFarLookRepeated = false;
  /** The next ";" comes from a look or naming menu. */
  pendingLookMenuFarLookArm = false;
  /** A SLASH'EM question about the cursor waits. */
  pendingLegacySlashEmCursorPromptFarLook = false;
  /** The travel prompt has appeared, so the next request for a position is for travelling. */
  pendingTravelPositionInputArm = false;
  /** The game's cursor prompt is running. */
  positionInputActive = false;
  /** The cell that was last announced during position input. */
  positionCursor: { x: number; y: number; window: number | null } | null = null;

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

  isFarLookPositionRequest(): boolean {
    return this.farLookMode !== 'none';
  }

  /** Whether direction keys move the game's cursor instead of the hero, now or at the next request. */
  isChoosingPosition(): boolean {
    return this.positionInputActive || this.isFarLookPositionRequest();
  }

  isTravelPositionOrigin(): boolean {
    return this.farLookOrigin === 'travel';
  }

  isTravelPositionRequestInput(key: string): boolean {
    const input = normalizeInputKey(key);
    if (input === '') return false;
    if (isFarLookExitInput(input) || this.isDirectionalMovementInput(input)) return true;
    return isTravelPositionSelectionInput(input) || (input.length === 1 && input.charCodeAt(0) >= 32);
  }

  isFarLookContinuationInput(key: string): boolean {
    const input = normalizeInputKey(key);
    if (input === '') return false;
    if (this.isTravelPositionOrigin() && this.isTravelPositionRequestInput(input)) {
      return !isTravelPositionSelectionInput(input);
    }
    return this.isDirectionalMovementInput(input) || [',', '.', '5', 'Numpad5'].includes(input);
  }

  /** A plain far look takes ";" where the player presses Enter. */
  normalizeFarLookPositionInput(key: string): string {
    if (this.farLookMode !== 'active' || normalizeInputKey(key) !== 'Enter') return key;
    const takesEnter =
      this.farLookOrigin === 'floor_target_menu' || this.farLookOrigin === 'legacy_cursor_prompt';
    return takesEnter ? key : ';';
  }

  // --- the keys that begin and end a far look

  /** Updates the far look for a key that the game is about to read. */
  followKey(key: string, kind: InputRequestKind): void {
    this.updateFarLookArming(key, kind);
    const isFarLook = kind === 'position' && this.farLookMode === 'active';
    if (isFarLook && this.endsFarLook(key)) this.endFarLook();
  }

  private updateFarLookArming(key: string, kind: InputRequestKind): void {
    if (this.farLookMode === 'none' && isPositionModeInitiatorInput(key)) {
      const question = this.parts.menus.currentMenuQuestionText;
      const isNaming = isNameRootQuestion(question) || isCallRootQuestion(question);
      const menuOrigin = isNaming ? 'floor_target_menu' : 'look_menu';
      const origin = this.pendingLookMenuFarLookArm ? menuOrigin : 'direct';
      // A ";" that answers an "event" comes from the look menu, whose look asks for cell after cell.
      this.armFarLook(origin, kind === 'event' && origin !== 'floor_target_menu');
      return;
    }
    const isArmed = this.farLookMode === 'armed' && this.farLookOrigin !== 'legacy_cursor_prompt';
    if (isArmed && kind === 'event') this.disarmFarLook();
    else this.setPendingLookMenuFarLookArm(false);
  }

  private endsFarLook(key: string): boolean {
    if (isFarLookExitInput(key) || !this.isFarLookContinuationInput(key)) return true;
    // These pick the cell under the cursor, and end a look at one cell: the next key moves the hero again.
    const isPick = ['.', ','].includes(String.fromCharCode(this.processKey(key)));
    return isPick && !this.isFarLookRepeated;
  }

  /** A click picks a cell. That ends a far look, except for the two kinds that then ask for another cell. */
  followClick(): void {
    const asksAgain = this.farLookOrigin === 'look_menu' || this.farLookOrigin === 'legacy_cursor_prompt';
    if (this.farLookMode === 'active' && !asksAgain) this.endFarLook();
  }

  armFarLook(origin: PositionInputOrigin, isRepeated = false): void {
    this.farLookMode = 'armed';
    this.farLookOrigin = origin;
    this.isFarLookRepeated = isRepeated;
    this.pendingLookMenuFarLookArm = false;
  }

  /** Says whether the next ";" comes from a look or naming menu. */
  setPendingLookMenuFarLookArm(pending: boolean): void {
    this.pendingLookMenuFarLookArm = pending;
  }

  setPendingLegacySlashEmCursorPromptFarLook(pending: boolean): void {
    this.pendingLegacySlashEmCursorPromptFarLook = pending;
  }

  disarmFarLook(): void {
    this.farLookMode = 'none';
    this.farLookOrigin = null;
    this.pendingLookMenuFarLookArm = false;
  }

  endFarLook(): void {
    this.farLookMode = 'none';
    this.farLookOrigin = null;
    this.setPositionInputActive(false);
  }

  /** Turns the armed far look into the running one, at the game's request for a position. */
  activateArmedFarLook(): void {
    this.farLookMode = 'active';
    this.setPositionInputActive(true);
    this.announceCursorAtPlayer('nh_poskey_start');
  }

  setPositionInputActive(active: boolean): void {
    if (active === this.positionInputActive) return;
    this.positionInputActive = active;
    if (!active) this.positionCursor = null;
    this.parts.host.emit({
      type: 'position_input_state',
      active,
      origin: active ? this.farLookOrigin : null,
    });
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

  activateTravelPositionInputMode(reason = 'unknown'): void {
    if (this.farLookMode === 'active' && this.isTravelPositionOrigin()) return;
    console.log(`Activating travel position input mode (${reason})`);
    this.farLookMode = 'active';
    this.farLookOrigin = 'travel';
    this.pendingTravelPositionInputArm = false;
    this.pendingLookMenuFarLookArm = false;
    this.setPositionInputActive(true);
    this.announceCursorAtPlayer('travel_position_start');
  }

  armPendingTravelPositionInput(message: string): void {
    if (!isTravelDestinationPrompt(message)) return;
    this.pendingTravelPositionInputArm = true;
    console.log('Arming travel position input mode from travel prompt');
    this.activateTravelPositionInputMode('travel prompt');
  }

  /** Everything back to the start, when the session closes. */
  reset(): void {
    this.farLookMode = 'none';
    this.farLookOrigin = null;
    this.pendingLookMenuFarLookArm = false;
    this.pendingLegacySlashEmCursorPromptFarLook = false;
    this.pendingTravelPositionInputArm = false;
    this.setPositionInputActive(false);
  }

  private announceCursorAtPlayer(source: PositionCursorSource): void {
    if (this.positionCursor) return;
    const { x, y } = this.parts.callbacks.playerPosition;
    this.emitPositionCursor(null, x, y, source);
  }
}
