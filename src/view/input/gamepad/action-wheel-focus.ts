import { getTopControllerOverlayElement, listFocusableElements } from '../dialogs/dialog-elements';
import { type ControllerActionSnapshot, readStick } from './controller-snapshot';
import { isDeflected } from './stick-directions';

/** Hysteresis: a stick that has come back this far, as a share of its way out, has been let go. */
const RETURNING_SHARE = 0.7;

/** The wheel of commands, when nothing lies over it. */
export function getControllerActionWheelOverlayElement(): HTMLElement | null {
  const overlay = getTopControllerOverlayElement();
  return overlay?.matches('.vrl-controller-action-wheel-dialog') ? overlay : null;
}

/** Focuses the wedge at which the sticks point. */
export class ActionWheelFocus {
  /** How far the stick has been pushed since it left its middle. */
  private furthest = 0;

  /** The stick further from its middle decides. Says whether any points somewhere. */
  highlightControllerActionWheelFromSticks(snapshot: ControllerActionSnapshot, wheel: HTMLElement): boolean {
    const left = readStick(snapshot, 'left_stick');
    const right = readStick(snapshot, 'right_stick');
    const stick = Math.hypot(right.x, right.y) > Math.hypot(left.x, left.y) ? right : left;
    if (!isDeflected(stick)) {
      this.reset();
      return false;
    }
    const { x, y } = stick;
    const distance = Math.hypot(x, y);
    this.furthest = Math.max(this.furthest, distance);
    // On its way back the stick points at other wedges.
    if (distance < RETURNING_SHARE * this.furthest) return true;
    const wedge = findWedgeAt(wheel, (Math.atan2(y, x) * 180) / Math.PI);
    if (wedge !== document.activeElement) wedge?.focus({ preventScroll: true });
    return wedge !== null;
  }

  reset(): void {
    this.furthest = 0;
  }
}

/** Angles are in degrees: 0 to the right, 90 downwards. */
function findWedgeAt(wheel: HTMLElement, angle: number): HTMLElement | null {
  const measure = ({ dataset }: HTMLElement) => {
    const turn = Math.abs(Number(dataset.vrlWheelAngle) - angle) % 360;
    return Math.min(turn, 360 - turn);
  };
  const wedges = listFocusableElements(wheel).filter(({ dataset }) => dataset.vrlWheelAngle);
  return wedges.sort((a, b) => measure(a) - measure(b))[0] ?? null;
}
