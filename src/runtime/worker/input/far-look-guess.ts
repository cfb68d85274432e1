import type { PositionInputOrigin } from '../../protocol';
import { isCallRootQuestion, isNameRootQuestion } from '../../question-texts';
import type { CallbackReports } from '../state/callback-reports';
import type { ShownMenu } from '../state/shown-menu';
import { readAwaitedChoice } from './awaited-input';
import {
  isFarLookExitInput,
  isPositionModeInitiatorInput,
  isTravelDestinationPrompt,
  isTravelPositionSelectionInput,
  normalizeInputKey,
} from './key-codes';
import type { PositionCursorSource, PositionInput } from './position-input';
import type { InputRequestKind } from './runtime-input-broker';

/**
 * A far look asks what a cell shows: the player moves the game's cursor there. "armed": it begins with the next
 * request for a position. "active": it runs, or the cursor chooses where to travel.
 */
export type FarLookMode = 'none' | 'armed' | 'active';

interface GuessParts {
  callbacks: Pick<CallbackReports, 'playerPosition'>;
  menus: Pick<ShownMenu, 'currentMenuQuestionText'>;
  position: PositionInput;
}

/**
 * Finds out from the player's keys and the game's texts when its cursor looks at cells or chooses where to travel.
 * Only for older builds: on those that tell it, this guesses nothing.
 */
export class FarLookGuess {
  farLookMode: FarLookMode = 'none';
  /** What started the far look. */
  farLookOrigin: PositionInputOrigin | null = null;
  /** The game asks for cell after cell until the player leaves, rather than for one. */
  private isFarLookRepeated = false;
  /** The next ";" comes from a look or naming menu. */
  private pendingLookMenuFarLookArm = false;
  /** A SLASH'EM question about the cursor waits. */
  pendingLegacySlashEmCursorPromptFarLook = false;
  /** The travel prompt has appeared, so the next request for a position is for travelling. */
  pendingTravelPositionInputArm = false;

  constructor(private readonly parts: GuessParts) {}

  /** The game asks for a command or a place. */
  beginRequest(): void {
    if (this.farLookMode === 'none' && this.pendingTravelPositionInputArm) {
      this.activateTravelPositionInputMode('nh_poskey fallback');
    }
    if (this.farLookMode === 'armed') this.activateArmedFarLook();
    else this.parts.position.setPositionInputActive(this.farLookMode === 'active', this.farLookOrigin);
  }

  private isTravelPositionOrigin(): boolean {
    return this.farLookOrigin === 'travel';
  }

  /** Every character moves the game's cursor or jumps with it, except for those that pick its cell. */
  isFarLookContinuationInput(key: string): boolean {
    const input = normalizeInputKey(key);
    const mayPickAgain = !this.isTravelPositionOrigin() && [',', '.'].includes(input);
    if (isTravelPositionSelectionInput(input)) return mayPickAgain;
    const isCharacter = input.length === 1 && input >= ' ';
    return isCharacter || input === 'Numpad5' || this.parts.position.isDirectionalMovementInput(input);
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
    const isPick = ['.', ','].includes(String.fromCharCode(this.parts.position.processKey(key)));
    return isPick && !this.isFarLookRepeated;
  }

  /** A click picks a cell. That ends a far look, except for the two kinds that then ask for another cell. */
  followClick(): void {
    const asksAgain = this.farLookOrigin === 'look_menu' || this.farLookOrigin === 'legacy_cursor_prompt';
    if (this.farLookMode === 'active' && !asksAgain) this.endFarLook();
  }

  armFarLook(origin: PositionInputOrigin, isRepeated = false): void {
    if (readAwaitedChoice() !== null) return;
    this.farLookMode = 'armed';
    this.parts.position.isPlaceExpected = true;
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

  private disarmFarLook(): void {
    this.farLookMode = 'none';
    this.farLookOrigin = null;
    this.parts.position.isPlaceExpected = false;
    this.pendingLookMenuFarLookArm = false;
  }

  endFarLook(): void {
    this.farLookMode = 'none';
    this.farLookOrigin = null;
    this.parts.position.setPositionInputActive(false);
  }

  /** Turns the armed far look into the running one, at the game's request for a position. */
  activateArmedFarLook(): void {
    this.farLookMode = 'active';
    this.showCursorAtHero('nh_poskey_start');
  }

  activateTravelPositionInputMode(reason = 'unknown'): void {
    if (this.farLookMode === 'active' && this.isTravelPositionOrigin()) return;
    console.log(`Activating travel position input mode (${reason})`);
    this.farLookMode = 'active';
    this.farLookOrigin = 'travel';
    this.pendingTravelPositionInputArm = false;
    this.pendingLookMenuFarLookArm = false;
    this.showCursorAtHero('travel_position_start');
  }

  /** The game's own cursor may come only with its first move. */
  private showCursorAtHero(source: PositionCursorSource): void {
    const { callbacks, position } = this.parts;
    position.isPlaceExpected = false;
    position.setPositionInputActive(true, this.farLookOrigin);
    const { x, y } = callbacks.playerPosition;
    if (!position.positionCursor) position.emitPositionCursor(null, x, y, source);
  }

  armPendingTravelPositionInput(message: string): void {
    if (!isTravelDestinationPrompt(message) || readAwaitedChoice() !== null) return;
    this.pendingTravelPositionInputArm = true;
    console.log('Arming travel position input mode from travel prompt');
    this.activateTravelPositionInputMode('travel prompt');
  }

  /** When the session closes. */
  reset(): void {
    this.disarmFarLook();
    this.pendingLegacySlashEmCursorPromptFarLook = false;
    this.pendingTravelPositionInputArm = false;
  }
}
