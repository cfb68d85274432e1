import { isWieldedLauncherText } from '../../hero/wielded-weapon';
import type { MapCell } from '../../view-core';
import type { WorldView } from '../../world-view';
import { getInputOwner } from '../input-owner';
import { isFreeToLook } from './pointer-lock';

export const LOCKED_RADIANS_PER_PIXEL = 0.0026;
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
  | 'inventory'
  | 'commands'
  | 'gameOver'
  | 'cellPicker'
  | 'tileContextMenu'
>;

/** The mouse in first person: it looks around, and its buttons act where the player looks. */
export class FirstPersonMouse {
  constructor(private readonly view: MouseParts) {}

  addListeners(): void {
    const { core, frameClock, pointerLock } = this.view;
    const { signal } = core.domEventAbortController;
    window.addEventListener('mousedown', (event) => this.press(event), { signal });
    window.addEventListener('mousemove', (event) => this.look(event), { signal });
    window.addEventListener('wheel', (event) => this.turnWheel(event), { signal });
    const notePress = ({ target }: Event) => pointerLock.notePress(target);
    window.addEventListener('pointerdown', notePress, { capture: true, signal });
    window.addEventListener('pointerup', () => pointerLock.notePress(null), { capture: true, signal });
    // It may close the dialog for which the mouse was set free.
    window.addEventListener('click', () => frameClock.requestFrame(), { signal });
    document.addEventListener('pointerlockchange', () => pointerLock.handlePointerLockChange(), { signal });
  }

  private look({ buttons, movementX, movementY, target }: MouseEvent): void {
    const { core, fpsAim, pointerLock } = this.view;
    const isDrag = !pointerLock.isActive;
    if (!this.isForView(target) || (isDrag && !(buttons & DRAG_BUTTONS))) return;
    // Around the cursor the eye has a longer way.
    const isFast = isDrag || core.positionCursor !== null;
    const speed = isFast ? DRAGGED_RADIANS_PER_PIXEL : LOCKED_RADIANS_PER_PIXEL;
    fpsAim.applyFpsLookDelta(movementX, movementY, speed);
  }

  /** The cursor of a place that the game asks for goes away from the eye, or comes back. */
  private turnWheel({ deltaY, target }: WheelEvent): void {
    const { directionQuestion, fpsAim, inputState, sender, typeAhead } = this.view;
    if (deltaY === 0 || !this.isForView(target)) return;
    typeAhead.run(() => {
      const owner = getInputOwner(inputState);
      if (owner === 'direction') directionQuestion.turnWheel(deltaY < 0);
      if (owner !== 'position') return;
      const key = deltaY < 0 ? 'ArrowUp' : 'ArrowDown';
      const input = fpsAim.tryResolveFpsPositionLookInput({ key, code: key });
      if (input) sender.sendInput(input);
    });
  }

  private press(event: MouseEvent): void {
    const { gameOver, inputState, pointerLock, tileContextMenu, cellPicker, typeAhead } = this.view;
    if (!this.isForView(event.target) || event.altKey || event.ctrlKey || event.metaKey) return;
    const { button, clientX, clientY, detail } = event;
    if (tileContextMenu.shouldConsumeSuppressedMapPrimaryPointerEvent()) return;
    if (button === PRIMARY_BUTTON) {
      if (gameOver.releaseDeferredGameOverUiReveal()) return;
      // A question for a direction takes the click even from a free mouse.
      if (pointerLock.isActive || getInputOwner(inputState) === 'direction') {
        typeAhead.runClick(() => this.act());
      } else if (getInputOwner(inputState) === 'position') {
        const cell = cellPicker.getTilePositionFromClientCoordinates(clientX, clientY);
        if (cell) typeAhead.runClick(() => this.pickPosition(cell, detail > 1));
      } else pointerLock.request();
    } else if (button === SECONDARY_BUTTON) {
      typeAhead.run(() => this.actBeside());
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
    const { directionQuestion, inputState, positionInput } = this.view;
    const owner = getInputOwner(inputState);
    if (owner === 'direction') {
      directionQuestion.submitDirectionAnswer(directionQuestion.getAimedAnswer());
    } else if (owner === 'position') {
      this.pickPosition(positionInput.cursorCell, false);
    } else if (owner === 'game') this.actAhead();
  }

  private actAhead(): void {
    const { commands, fpsAim, tileContextMenu } = this.view;
    const cell = fpsAim.getAimedCell();
    if (fpsAim.isFoeAt(cell) && !this.isHoldingLauncher()) {
      commands.runContextualAction('approach', cell);
      // The last click of a fight often comes after the death of the foe. It must not throw anything away.
      fpsAim.armFpsFireSuppression();
      return;
    }
    if (fpsAim.isFpsFireSuppressed()) return;
    const isAtFeet = fpsAim.shouldUseFpsSelfTileDirectionTarget();
    const actionAtFeet = isAtFeet ? tileContextMenu.findOwnCellAction() : null;
    // Such as the stairs by which the hero came: the game knows what a click there means.
    if (isAtFeet && !tileContextMenu.knowsOwnGround()) commands.runContextualAction('approach', cell);
    else if (actionAtFeet) commands.runQuickAction(actionAtFeet);
    else if (fpsAim.isAimedAtClosedDoor()) commands.runQuickAction('open', { autoDirectionFromFpsAim: true });
    else fpsAim.fireInCurrentAimDirection();
  }

  private isHoldingLauncher(): boolean {
    return this.view.inventory.currentInventory.some(({ text }) => isWieldedLauncherText(text));
  }

  private pickPosition(cell: MapCell, isDoubleClick: boolean): void {
    const { inputState, positionInput } = this.view;
    if (getInputOwner(inputState) !== 'position') return;
    positionInput.handlePositionPointerSelection(cell, isDoubleClick);
  }

  /** The other button gives up what is asked, or shows what can be done. */
  private actBeside(): void {
    const { directionQuestion, inputState, pointerLock, positionInput, tileContextMenu } = this.view;
    const owner = getInputOwner(inputState);
    if (owner === 'direction') directionQuestion.cancelDirectionQuestion();
    // A free mouse drags the view with it.
    if (owner === 'position' && pointerLock.isActive) positionInput.cancelPositionInputMode();
    if (owner === 'game') tileContextMenu.openFpsCrosshairContextMenu();
  }
}
