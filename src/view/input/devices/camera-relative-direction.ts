import { DIRECTIONS } from '../../../config/directions';
import { wrapAngle } from '../../scene/view-cameras';
import {
  getDirectionInputFromMapDelta,
  getDirectionVectorFromInput,
  type MapStep,
} from '../commands/movement-keys';

/** A diagonal wins a little before the camera points halfway to it, since it is harder to hit. */
const DIAGONAL_AIM_BIAS = 0.035;

/** The map direction in which a camera with this yaw (radians) looks. */
export function getMapDirectionOfYaw(yaw: number): MapStep {
  const lookX = -Math.sin(yaw);
  const lookY = Math.cos(yaw);
  const score = ({ dx, dy }: MapStep) => {
    const along = dx * lookX + dy * lookY;
    return dx !== 0 && dy !== 0 ? along * Math.SQRT1_2 + DIAGONAL_AIM_BIAS : along;
  };
  const { dx, dy } = DIRECTIONS.reduce((best, each) => (score(each) > score(best) ? each : best));
  return { dx, dy };
}

/** The yaw (radians) with which a camera looks where a step leads. */
export function getYawOfMapStep({ dx, dy }: MapStep): number {
  return wrapAngle(Math.atan2(-dx, dy));
}

/** The key for a step as the player sees it: up leads away from the camera, right to its right. */
export function turnStepWithCamera(step: MapStep, yaw: number, numberPadMode: boolean): string | null {
  const facing = getMapDirectionOfYaw(yaw);
  const forward = -Math.sign(step.dy);
  const right = Math.sign(step.dx);
  return getDirectionInputFromMapDelta(
    facing.dx * forward - facing.dy * right,
    facing.dy * forward + facing.dx * right,
    numberPadMode,
  );
}

/** Turns a direction input with the camera. Capitals, which run, and number pad keys stay what they are. */
export function turnInputWithCamera(input: string, yaw: number, numberPadMode: boolean): string {
  const step = getDirectionVectorFromInput(input, numberPadMode);
  const turned = step && turnStepWithCamera(step, yaw, numberPadMode);
  if (!turned) return input;
  if (numberPadMode && input.startsWith('Numpad')) return `Numpad${turned}`;
  return /^[A-Z]$/.test(input) ? turned.toUpperCase() : turned;
}
