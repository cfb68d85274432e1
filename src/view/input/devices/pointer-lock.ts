import { COARSE_POINTER_QUERY, matchesMediaQuery } from '../../../config/device';
import type { WorldView } from '../../world-view';
import { getInputOwner, type InputOwner } from '../input-owner';
import type { InputState } from '../input-state';

/** Under these the mouse belongs to the view. */
const LOOKING_OWNERS: readonly InputOwner[] = ['game', 'direction', 'position'];
/** After these the player goes on looking around, even if the mouse was free before. */
const PROMPTS: readonly InputOwner[] = ['question', 'text', 'window', 'inventory', 'tile-menu'];

/** Whether the mouse may turn the view in first person. */
export function isFreeToLook(state: Readonly<InputState>): boolean {
  return LOOKING_OWNERS.includes(getInputOwner(state));
}

/** In first person the view keeps the mouse, and sets it free for dialogs. */
export class PointerLock {
  /** The mouse was set free for a dialog and is to be taken again. */
  private fpsPointerLockRestorePending = false;
  /** A button of the interface is being pressed. It would never hear that the mouse is released. */
  private isInterfacePressed = false;
  /** The game has asked for a direction, for which the mouse has been taken if the browser let the view have it. */
  private hasTakenForDirection = false;

  constructor(
    private readonly view: Pick<
      WorldView,
      'core' | 'stage' | 'frameRateOverlay' | 'inputState' | 'positionInput'
    >,
  ) {}

  get isActive(): boolean {
    return document.pointerLockElement === this.view.stage.renderer.domElement;
  }

  /** Null when the mouse is released. */
  notePress(target: EventTarget | null): void {
    this.isInterfacePressed = target !== null && target !== this.view.stage.renderer.domElement;
  }

  /** The browser may refuse. Then the next click asks again. */
  request(): void {
    this.fpsPointerLockRestorePending = false;
    const { core, stage } = this.view;
    // Fingers have nothing to lock.
    if (core.disposed || matchesMediaQuery(COARSE_POINTER_QUERY)) return;
    // Not every browser has it, and not every one answers.
    const canvas: Partial<HTMLCanvasElement> = stage.renderer.domElement;
    canvas.requestPointerLock?.()?.catch(() => {});
  }

  /** Each frame. */
  syncFpsPointerLockForUiState(): void {
    const { core, frameRateOverlay, inputState } = this.view;
    const isFirstPerson = core.isFpsMode();
    const isTypingElsewhere = frameRateOverlay.isFpsDebugDisplayInputFocused();
    // A command chosen with the free mouse is aimed by looking around, as every other.
    const isAiming = isFirstPerson && getInputOwner(inputState) === 'direction';
    if (isAiming && !this.hasTakenForDirection) this.fpsPointerLockRestorePending = true;
    this.hasTakenForDirection = isAiming;
    if (isFirstPerson && isFreeToLook(inputState) && !isTypingElsewhere) {
      const isWanted = this.fpsPointerLockRestorePending && !this.isInterfacePressed;
      if (isWanted && !this.isActive) this.request();
      return;
    }
    const isPrompt = isFirstPerson && (isTypingElsewhere || PROMPTS.includes(getInputOwner(inputState)));
    if (isPrompt || this.isActive) this.fpsPointerLockRestorePending = isFirstPerson;
    if (this.isActive) document.exitPointerLock();
  }

  /** The browser took or freed the mouse, perhaps because the player pressed Escape. */
  handlePointerLockChange(): void {
    const { core, inputState, positionInput } = this.view;
    const isLost = core.isFpsMode() && !this.isActive;
    if (isLost && getInputOwner(inputState) === 'position') {
      positionInput.cancelPositionInputMode('pointer lock lost during active look mode');
    }
    this.syncFpsPointerLockForUiState();
  }
}
