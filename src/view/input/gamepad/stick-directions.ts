import { getStepTowards, type MapStep } from '../commands/movement-keys';
import type { StickPosition } from './controller-snapshot';
import { AXIS_DEAD_ZONE } from './gamepad-bindings';

// Where a stick or the d-pad points. Steps are as the player sees them: up leads up the screen, or ahead.

/** Gives each of the eight directions the same share of the circle. */
const STRAIGHT_RATIO = Math.tan(Math.PI / 8);

export function isDeflected({ x, y }: StickPosition): boolean {
  return Math.hypot(x, y) > AXIS_DEAD_ZONE;
}

/** Null for a stick in its middle. */
export function getStickStep(stick: StickPosition, deadZone = AXIS_DEAD_ZONE): MapStep | null {
  const isPushed = Math.hypot(stick.x, stick.y) > deadZone;
  return isPushed ? getStepTowards(stick.x, stick.y, 0, STRAIGHT_RATIO) : null;
}
