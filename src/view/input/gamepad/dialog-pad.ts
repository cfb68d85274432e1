import { type AdjustableControl, isAdjustable, stepControlValue } from '../dialogs/adjustable-controls';
import { clickFocusedOrFirstControl } from '../dialogs/click-control';
import { getFocusedElementIn, getTopControllerOverlayElement } from '../dialogs/dialog-elements';
import { findScrollerInUse, keepFocusInScrolledView } from '../dialogs/dialog-scrolling';
import type { NavigationDirection } from '../dialogs/navigation-keys';
import { type ControllerActionSnapshot, readStick } from './controller-snapshot';
import { VirtualCursor } from './virtual-cursor';

// With a stick at its end, per second.
const CURSOR_PIXELS = 820;
const CONTROL_STEPS = 13;

const ADJUSTED_CLASS = 'vrl-controller-slider-active';

const DPAD_DIRECTIONS: readonly NavigationDirection[] = ['up', 'down', 'left', 'right'];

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

  constructor(private readonly feel: DialogPadFeel) {}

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
    // Its choices stand one below the other when it is open, and one of them is confirmed.
    const isList = control instanceof HTMLSelectElement;
    if (pressed.cancel_or_context || (isList && pressed.confirm)) {
      this.stopAdjusting();
      return true;
    }
    if (pressed.dpad_right || (isList && pressed.dpad_down)) stepControlValue(control, 1);
    else if (pressed.dpad_left || (isList && pressed.dpad_up)) stepControlValue(control, -1);
    const { x } = readStick(snapshot, 'left_stick');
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
    const { x, y } = readStick(snapshot, 'left_stick');
    const pixels = CURSOR_PIXELS * stepSeconds;
    if (Math.hypot(x, y) > cursorDeadZone) this.cursor.moveBy(x * pixels, y * pixels);
  }

  // --- clicks

  /** Presses what lies under the cursor, or has the focus while the cursor is hidden. Says whether there is anything. */
  click(): boolean {
    const target = this.cursor.click() ?? clickFocusedOrFirstControl();
    if (isAdjustable(target)) this.startAdjusting(target);
    return target !== null;
  }

  rest(): void {
    this.stopAdjusting();
    this.cursor.hide();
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

/** The direction of the d-pad that has just been pressed. */
export function getPressedControllerDpadDirection({
  pressed,
}: ControllerActionSnapshot): NavigationDirection | null {
  return DPAD_DIRECTIONS.find((direction) => pressed[`dpad_${direction}`]) ?? null;
}

export function getActiveControllerDpadDirection({
  active,
}: ControllerActionSnapshot): NavigationDirection | null {
  return DPAD_DIRECTIONS.find((direction) => active[`dpad_${direction}`]) ?? null;
}
