import { DIRECTIONS, type NumberPadSetting } from '../../../config/directions';
import { isVultureTilesActive } from '../../../config/tilesets';
import { wrapAngle } from '../../scene/view-cameras';
import type { WorldView } from '../../world-view';
import {
  getDirectionInputFromMapDelta,
  getDirectionVectorFromInput,
  getPressedInput,
  type MapStep,
  type PressedKey,
} from '../commands/movement-keys';

type SeenParts = Pick<WorldView, 'core' | 'cameras' | 'numberPad'>;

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

/** How the player types directions, and how he sees them. */
export interface Bearings {
  numberPad: NumberPadSetting;
  /** Where up leads, in radians. */
  yaw: number;
  /** Only the arrows lead along corridors, for there the map's axes lie slantwise. */
  isIsometric: boolean;
}

const MAP_YAW = Math.PI;
const UP_AND_RIGHT: MapStep = { dx: 1, dy: -1 };

export function getBearings({ core, cameras, numberPad }: SeenParts): Bearings {
  const isFirstPerson = core.isFpsMode();
  const isTurned = core.clientOptions.cameraRelativeMovement && !core.isTerminalDisplayMode();
  return {
    numberPad: numberPad.setting,
    yaw: isFirstPerson || isTurned ? cameras.getActiveFpsAimYaw() : MAP_YAW,
    isIsometric: !isFirstPerson && isVultureTilesActive(core.clientOptions),
  };
}

/** The game's key for a step as the player sees it: up leads away from him, right to his right. */
export function getSeenDirection(view: SeenParts, step: MapStep | null): string | null {
  const { yaw, numberPad } = getBearings(view);
  return step && turnStepWithCamera(step, yaw, numberPad);
}

/** The game's key for the direction that a key press means, whatever it is for; null for any other key. */
export function getPressedDirection(press: PressedKey, bearings: Bearings): string | null {
  const { numberPad, yaw, isIsometric } = bearings;
  const step = getDirectionVectorFromInput(getPressedInput(press), numberPad);
  if (!step) return null;
  const isArrow = press.key.length > 1 && !press.code.startsWith('Numpad');
  const facing = getMapDirectionOfYaw(yaw);
  const isSlantwise = facing.dx !== 0 && facing.dy !== 0;
  const up = isArrow && isIsometric && isSlantwise ? turnStep(UP_AND_RIGHT, facing) : facing;
  const { dx, dy } = turnStep(step, up);
  return getDirectionInputFromMapDelta(dx, dy, numberPad);
}

/** The same for the hero or a cursor: capital letters stay capital, since they go further. */
export function getPressedMove(press: PressedKey, bearings: Bearings): string | null {
  const direction = getPressedDirection(press, bearings);
  return direction && /^[A-Z]$/.test(press.key) ? direction.toUpperCase() : direction;
}

/** The same for a camera with this yaw. */
export function turnStepWithCamera(step: MapStep, yaw: number, numberPad: NumberPadSetting): string | null {
  const { dx, dy } = turnStep(step, getMapDirectionOfYaw(yaw));
  return getDirectionInputFromMapDelta(dx, dy, numberPad);
}

/** Where a step leads on the map if up leads there. */
function turnStep({ dx, dy }: MapStep, up: MapStep): MapStep {
  return { dx: Math.sign(-up.dx * dy - up.dy * dx), dy: Math.sign(-up.dy * dy + up.dx * dx) };
}
