import type { WorldView } from '../../world-view';
import { getInputOwner } from '../input-owner';
import { isFreeToLook } from './pointer-lock';

const LOCKED_RADIANS_PER_PIXEL = 0.0026;
const DRAGGED_RADIANS_PER_PIXEL = 0.01;
const PRIMARY_BUTTON = 0;
const SECONDARY_BUTTON = 2;
/** The secondary and the middle one, as flags of `MouseEvent.buttons`. */
const DRAG_BUTTONS = 2 | 4;

type MouseParts = Pick<
  WorldView,
  | 'core'
  | 'stage'
  | 'frameClock'
  | 'inputState'
  | 'typeAhead'
  | 'sender'
  | 'fpsAim'
  | 'pointerLock'
  | 'positionInput'
  | 'directionQuestion'
  | 'commands'
  | 'gameOver'
>;

/** The mouse in first person: it looks around, and its buttons act where the player looks. */
export class FirstPersonMouse {
  constructor(private readonly view: MouseParts) {}

  addListeners(): void {
    const { core, frameClock, pointerLock } = this.view;
    const { signal } = core.domEventAbortController;
    window.addEventListener('mousedown', (event) => this.press(event), { signal });
    window.addEventListener('mousemove', (event) => this.look(event), { signal });
    // It may close the dialog for which the mouse was set free.
    window.addEventListener('click', () => frameClock.requestFrame(), { signal });
    document.addEventListener('pointerlockchange', () => pointerLock.handlePointerLockChange(), { signal });
  }

  private look({ buttons, movementX, movementY, target }: MouseEvent): void {
    const { fpsAim, pointerLock } = this.view;
    if (!this.isForView(target)) return;
    if (pointerLock.isActive) fpsAim.applyFpsLookDelta(movementX, movementY, LOCKED_RADIANS_PER_PIXEL);
    else if (buttons & DRAG_BUTTONS)
      fpsAim.applyFpsLookDelta(movementX, movementY, DRAGGED_RADIANS_PER_PIXEL);
  }

  private press(event: MouseEvent): void {
    const { gameOver, pointerLock, typeAhead } = this.view;
    if (!this.isForView(event.target) || event.altKey || event.ctrlKey || event.metaKey) return;
    const { button } = event;
    if (button === PRIMARY_BUTTON) {
      if (gameOver.releaseDeferredGameOverUiReveal()) return;
      if (!pointerLock.isActive) {
        pointerLock.request();
        return;
      }
      typeAhead.run(() => this.act());
    } else if (button === SECONDARY_BUTTON) {
      typeAhead.run(() => this.view.directionQuestion.cancelDirectionQuestion());
    } else {
      // The browser would scroll the page.
      event.preventDefault();
    }
  }

  private isForView(target: EventTarget | null): boolean {
    const { core, stage, inputState } = this.view;
    return core.isFpsMode() && target === stage.renderer.domElement && isFreeToLook(inputState);
  }

  /** What the game waits for may be another thing than when the button was pressed. */
  private act(): void {
    const { commands, directionQuestion, fpsAim, inputState, positionInput, sender } = this.view;
    const owner = getInputOwner(inputState);
    if (owner === 'direction') {
      directionQuestion.submitDirectionAnswer(fpsAim.getFpsDirectionQuestionInputFromAim());
    } else if (owner === 'position') {
      const { x, y } = positionInput.positionCursor;
      sender.sendMouseInput(x, y, PRIMARY_BUTTON);
    } else if (owner === 'game' && !fpsAim.isFpsFireSuppressed()) {
      if (fpsAim.isAimedAtClosedDoor()) commands.runQuickAction('open', { autoDirectionFromFpsAim: true });
      else fpsAim.fireInCurrentAimDirection();
    }
  }
}
