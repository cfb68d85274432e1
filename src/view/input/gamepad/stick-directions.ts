import type { WorldView } from '../../world-view';
import { getStepTowards, type MapStep } from '../commands/movement-keys';
import { turnStepWithCamera } from '../devices/camera-relative-direction';
import type { StickPosition } from './controller-snapshot';
import { AXIS_DEAD_ZONE } from './gamepad-bindings';

// Where a stick or the d-pad points. Steps are as the player sees them: up leads up the screen, or ahead.

/** Gives each of the eight directions the same share of the circle. */
const STRAIGHT_RATIO = Math.tan(Math.PI / 8);

export function isDeflected({ x, y }: StickPosition): boolean {
  return Math.hypot(x, y) > AXIS_DEAD_ZONE;
}

export function getStickStep(stick: StickPosition): MapStep | null {
  return isDeflected(stick) ? getStepTowards(stick.x, stick.y, 0, STRAIGHT_RATIO) : null;
}

/** The game's key in first person, where the smallest deflection counts. */
export function resolveFirstPersonDirection(
  { cameras, numberPad }: Pick<WorldView, 'cameras' | 'numberPad'>,
  { x, y }: StickPosition,
): string | null {
  const step = x === 0 && y === 0 ? null : getStepTowards(x, y, 0, STRAIGHT_RATIO);
  return step && turnStepWithCamera(step, cameras.getActiveFpsAimYaw(), numberPad.setting);
}
