import {
  getDirectionVectorFromInput,
  isMovementInput,
  isNumpadDigit,
  resolveDirectionKey,
} from '../commands/movement-keys';
import { listInputOwners } from '../input-owner';
import { turnInputWithCamera } from './camera-relative-direction';
import { KEY_RULES, type KeyboardParts } from './keyboard-rules';

/** Receives every key press while a game runs. */
export class KeyboardInput {
  /** Alt or Meta is down, whatever the following events say. */
  altOrMetaHeld = false;

  constructor(private readonly view: KeyboardParts) {}

  handleKeyDown(event: KeyboardEvent): void {
    const owners = listInputOwners(this.view.inputState);
    owners.some((owner) => KEY_RULES[owner].some((takeKey) => takeKey(this.view, event)));
  }

  handleKeyUp(event: KeyboardEvent): void {
    const { key } = event;
    if (key === 'Alt' || key === 'Meta') this.altOrMetaHeld = false;
    // It would open the menu bar of one browser, and the next key would go there.
    if (key === 'Alt') event.preventDefault();
    this.view.typeAhead.forgetRepeats(key);
  }

  /** Forgets held keys and half-finished input, since the page won't be told when the keys are released. */
  handleWindowBlur(): void {
    this.altOrMetaHeld = false;
    this.view.directionQuestion.clearDirectionPromptOverlayInteraction();
    this.view.commandPrompt.exitMetaCommandMode();
  }

  // --- directions as the player sees them

  isCameraRelativeMovementEnabled(): boolean {
    const { core } = this.view;
    return core.clientOptions.cameraRelativeMovement && !core.isFpsMode() && !core.isTerminalDisplayMode();
  }

  /** The movement input, turned with the camera; null when the key doesn't move or needs no turning. */
  tryResolveCameraRelativeGameplayMovementInput(event: KeyboardEvent): string | null {
    if (!this.isCameraRelativeMovementEnabled()) return null;
    const { numberPadModeEnabled } = this.view.numberPad;
    const input = getMovementInput(event, numberPadModeEnabled);
    if (input === null || !getDirectionVectorFromInput(input, numberPadModeEnabled)) return null;
    return this.turnWithCamera(input);
  }

  resolveDirectionQuestionInputForCurrentCamera(input: string): string | null {
    const answer = input.trim();
    if (!answer) return null;
    return this.isCameraRelativeMovementEnabled() ? this.turnWithCamera(answer) : answer;
  }

  private turnWithCamera(input: string): string {
    return turnInputWithCamera(input, this.view.cameras.cameraYaw, this.view.numberPad.numberPadModeEnabled);
  }
}

/** The number pad's keys keep their names, and letters their case: a capital runs. */
function getMovementInput(event: KeyboardEvent, numberPadMode: boolean): string | null {
  if (numberPadMode && isNumpadDigit(event)) return event.code;
  const isLetter = event.key.length === 1 && isMovementInput(event.key, numberPadMode);
  return isLetter ? event.key : resolveDirectionKey(event, numberPadMode);
}
