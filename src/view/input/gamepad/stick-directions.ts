import type { WorldView } from '../../world-view';
import { getDirectionInputFromMapDelta, getStepTowards, type MapStep } from '../commands/movement-keys';
import { turnStepWithCamera } from '../devices/camera-relative-direction';
import type { StickPosition } from './controller-snapshot';
import { AXIS_DEAD_ZONE } from './gamepad-bindings';

// Where a stick or the d-pad points. Steps are as the player sees them: up leads up the screen, or ahead.

export function isDeflected({ x, y }: StickPosition): boolean {
  return Math.hypot(x, y) > AXIS_DEAD_ZONE;
}

export function getStickStep({ x, y }: StickPosition): MapStep | null {
  return getStepTowards(x, y, AXIS_DEAD_ZONE);
}

/** The game's key for a step on the map seen from above. */
export function resolveOverheadDirection(
  { keyboard, numberPad }: Pick<WorldView, 'keyboard' | 'numberPad'>,
  step: MapStep | null,
): string | null {
  const input = step && getDirectionInputFromMapDelta(step.dx, step.dy, numberPad.numberPadModeEnabled);
  return input && keyboard.resolveDirectionQuestionInputForCurrentCamera(input);
}

/** The same in first person, where even a small deflection to the side leads slantwise. */
export function resolveFirstPersonDirection(
  { cameras, numberPad }: Pick<WorldView, 'cameras' | 'numberPad'>,
  { x, y }: StickPosition,
): string | null {
  if (x === 0 && y === 0) return null;
  const step = { dx: Math.sign(x), dy: Math.sign(y) };
  return turnStepWithCamera(step, cameras.getActiveFpsAimYaw(), numberPad.numberPadModeEnabled);
}
