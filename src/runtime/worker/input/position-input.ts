import type { PositionInputOrigin } from '../../protocol';
import type { LocalNetHackSession } from '../local-nethack-session';
import {
  isDirectionalMovementInput,
  isFarLookExitInput,
  isTravelDestinationPrompt,
  isTravelPositionSelectionInput,
  normalizeInputKey,
  processKey,
} from './key-codes';

/** "armed": the next position request is a far look. "active": it runs, as a far look or a travel cursor. */
export type FarLookMode = 'none' | 'armed' | 'active';

export type PositionCursorSource = 'curs' | 'cliparound' | 'nh_poskey_start' | 'travel_position_start';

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
  /** The travel prompt was seen. */
  pendingTravelPositionInputArm = false;
  /** The game's cursor prompt is running. */
  positionInputActive = false;
  /** The cell that was last announced during position input. */
  positionCursor: { x: number; y: number; window: number | null } | null = null;

  constructor(private readonly session: LocalNetHackSession) {}

  processKey(key: string): number {
    return processKey(key, this.numberPadModeEnabled);
  }

  isDirectionalMovementInput(key: unknown): boolean {
    return isDirectionalMovementInput(key, this.numberPadModeEnabled);
  }

  setNumberPadMode(enabled: boolean): void {
    this.numberPadModeEnabled = enabled;
  }

  /** Follows the answer to the game's own question about the mode, which it reports to nobody. */
  updateNumberPadModeFromInput(key: string): void {
    const question = this.session.prompts.lastQuestionText;
    if (!(question ?? '').trim().toLowerCase().startsWith('select number_pad mode')) return;
    const choice = key.replace(/^Numpad/, '');
    if (choice === '0') this.numberPadModeEnabled = false;
    if (choice === '1' || choice === '2') this.numberPadModeEnabled = true;
  }

  isFarLookPositionRequest(): boolean {
    return this.farLookMode !== 'none';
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

  /** These prompts ask again after a click. */
  shouldPreserveFarLookAfterMouseSelection(): boolean {
    return this.farLookOrigin === 'look_menu' || this.farLookOrigin === 'legacy_cursor_prompt';
  }

  /** A plain far look takes ";" where the player presses Enter. */
  normalizeFarLookPositionInput(key: string): string {
    if (this.farLookMode !== 'active' || normalizeInputKey(key) !== 'Enter') return key;
    const takesEnter =
      this.farLookOrigin === 'floor_target_menu' || this.farLookOrigin === 'legacy_cursor_prompt';
    return takesEnter ? key : ';';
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
    this.session.emit({ type: 'position_input_state', active, origin: active ? this.farLookOrigin : null });
  }

  emitPositionCursor(
    window: number | null,
    x: number,
    y: number,
    source: PositionCursorSource = 'curs',
  ): void {
    if (!Number.isFinite(x) || !Number.isFinite(y)) return;
    this.positionCursor = { x, y, window };
    this.session.emit({ type: 'position_cursor', x, y, window, source });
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
    const { x, y } = this.session.callbacks.playerPosition;
    this.emitPositionCursor(null, x, y, source);
  }
}
