import {
  type AdjustableControl,
  adjustControl,
  isAdjustable,
  stepControlValue,
} from '../dialogs/adjustable-controls';
import { clickFocusedOrFirstControl } from '../dialogs/click-control';
import {
  getFocusedElementIn,
  getTopControllerOverlayElement,
  isTextField,
  listDialogActionButtons,
} from '../dialogs/dialog-elements';
import { focusIfAny } from '../dialogs/dialog-focus';
import { findScrollerInUse, keepFocusInScrolledView } from '../dialogs/dialog-scrolling';
import type { NavigationDirection } from '../dialogs/navigation-keys';
import { requestTextKeyboard } from './controller-events';
import { type ControllerActionSnapshot, readStick, type StickPosition } from './controller-snapshot';
import { HeldRepeat } from './held-repeat';
import { VirtualCursor } from './virtual-cursor';

// With a stick at its end, per second.
const CURSOR_PIXELS = 820;
const CONTROL_STEPS = 13;

const ADJUSTED_CLASS = 'vrl-controller-slider-active';

const DPAD_DIRECTIONS: readonly NavigationDirection[] = ['up', 'down', 'left', 'right'];

/** Side by side stand the answers that the player must not run past. */
const FINAL_BUTTONS = '.vrl-menu-actions, .vrl-choice-list.is-yes-no';

interface DialogPadFeel {
  /** Smaller deflections of a stick do nothing. */
  cursorDeadZone: number;
  scrollDeadZone: number;
  controlDeadZone: number;
  /** Per second. */
  scrollPixels: number;
}

/** What a pad does in every dialog, before a game and during it. */
export class DialogPad {
  readonly cursor = new VirtualCursor();
  /** Left and right change its value. */
  private adjustedControl: AdjustableControl | null = null;
  /** The part of a step that the stick has gone already. */
  private stepCarry = 0;
  private heldDirection: NavigationDirection | null = null;
  private readonly dpadRepeat = new HeldRepeat<NavigationDirection>();
  /** What the player sees on top. */
  private shown: unknown = null;
  /** The stick that has just chosen something still points at it, and must not choose again. */
  private hasStickRested = false;

  constructor(private readonly feel: DialogPadFeel) {}

  /** To be told first in each frame. With something new to see, what is marked there counts, and no pointer. */
  show(shown: unknown): void {
    if (shown === this.shown) return;
    this.shown = shown;
    this.cursor.hide();
    this.hasStickRested = false;
    this.heldDirection = null;
  }

  // --- the d-pad

  /** Where the d-pad leads now. While it is held, it leads on through a list. */
  readDirection({ active, pressed }: ControllerActionSnapshot): NavigationDirection | null {
    const pressedDirection = DPAD_DIRECTIONS.find((direction) => pressed[`dpad_${direction}`]);
    const isStillHeld = this.heldDirection !== null && active[`dpad_${this.heldDirection}`];
    this.heldDirection = pressedDirection ?? (isStillHeld ? this.heldDirection : null);
    const repeated = this.dpadRepeat.update(this.heldDirection);
    if (pressedDirection) return pressedDirection;
    return document.activeElement?.closest(FINAL_BUTTONS) ? null : repeated;
  }

  // --- sliders, lists and numbers

  /** Says whether the pad is changing the focused control, and so does nothing else. */
  adjustControl(snapshot: ControllerActionSnapshot, stepSeconds: number): boolean {
    const control = findFocusedControl();
    if (!control) {
      this.stopAdjusting();
      return false;
    }
    const { pressed } = snapshot;
    if (!this.adjustedControl) {
      const pointedAt = this.cursor.findTarget();
      if (!pressed.confirm || (pointedAt && pointedAt !== control)) return false;
      this.startAdjusting(control);
      return true;
    }
    if (control !== this.adjustedControl) this.startAdjusting(control);
    if (pressed.search) {
      this.stopAdjusting();
      return false;
    }
    if (pressed.cancel_or_context || pressed.confirm) {
      this.stopAdjusting();
      return true;
    }
    const direction = this.readDirection(snapshot);
    if (direction) adjustControl(control, direction);
    const { x } = this.readPointingStick(snapshot, this.feel.controlDeadZone);
    this.stepCarry =
      Math.abs(x) > this.feel.controlDeadZone ? this.stepCarry + x * CONTROL_STEPS * stepSeconds : 0;
    const steps = Math.trunc(this.stepCarry);
    this.stepCarry -= steps;
    stepControlValue(control, steps);
    return true;
  }

  private startAdjusting(control: AdjustableControl): void {
    this.stopAdjusting();
    this.cursor.hide();
    this.adjustedControl = control;
    this.hasStickRested = false;
    control.classList.add(ADJUSTED_CLASS);
  }

  stopAdjusting(): void {
    this.adjustedControl?.classList.remove(ADJUSTED_CLASS);
    this.adjustedControl = null;
    this.stepCarry = 0;
  }

  // --- the sticks

  scrollAndPoint(snapshot: ControllerActionSnapshot, stepSeconds: number): void {
    const { cursorDeadZone, scrollDeadZone, scrollPixels } = this.feel;
    const { y: scroll } = readStick(snapshot, 'right_stick');
    if (Math.abs(scroll) > scrollDeadZone) scrollTopmostOverlay(scroll * scrollPixels * stepSeconds);
    const { x, y } = this.readPointingStick(snapshot, cursorDeadZone);
    const pixels = CURSOR_PIXELS * stepSeconds;
    if (x !== 0 || y !== 0) this.cursor.moveBy(x * pixels, y * pixels);
  }

  private readPointingStick(snapshot: ControllerActionSnapshot, deadZone: number): StickPosition {
    const stick = readStick(snapshot, 'left_stick');
    const isPushed = Math.hypot(stick.x, stick.y) > deadZone;
    this.hasStickRested ||= !isPushed || snapshot.isFirst;
    return isPushed && this.hasStickRested ? stick : { x: 0, y: 0 };
  }

  // --- clicks

  /** Presses what lies under the cursor, or has the focus while the cursor is hidden. Says whether there is anything. */
  click(): boolean {
    const target = this.cursor.click() ?? clickFocusedOrFirstControl();
    if (isAdjustable(target)) this.startAdjusting(target);
    else if (isTextField(target)) requestTextKeyboard(target);
    return target !== null;
  }

  /** From the middle of a long list to the buttons that end the dialog. */
  focusConfirmButton(): void {
    const overlay = getTopControllerOverlayElement();
    const buttons = overlay ? listDialogActionButtons(overlay) : [];
    this.cursor.hide();
    focusIfAny(buttons.find((button) => button.matches('.vrl-menu-action-confirm')) ?? buttons[0]);
  }

  rest(): void {
    this.stopAdjusting();
    this.show(null);
  }
}

function findFocusedControl(): AdjustableControl | null {
  const overlay = getTopControllerOverlayElement();
  const focused = overlay && getFocusedElementIn(overlay);
  return isAdjustable(focused) ? focused : null;
}

function scrollTopmostOverlay(pixels: number): void {
  const overlay = getTopControllerOverlayElement();
  const scroller = overlay && findScrollerInUse(overlay);
  if (!scroller) return;
  scroller.scrollTop += pixels;
  keepFocusInScrolledView(scroller, pixels > 0 ? 'down' : 'up');
}
