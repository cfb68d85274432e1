import {
  DIRECTIONS,
  type DirectionId,
  getDirectionKey,
  type NumberPadSetting,
} from '../../../config/directions';
import { getDirectionVectorFromInput, type MapStep } from '../commands/movement-keys';

// The buttons that the view shows around the hero while the game asks for a direction.

/** The buttons on the floor, each on the cell that it stands for. */
export const DIRECTION_PROMPT_GROUND_BUTTONS = [...DIRECTIONS, { id: 'self', dx: 0, dy: 0 }] as const;

export type DirectionPromptButtonId = DirectionId | 'self' | 'up' | 'down';

const OTHER_INPUTS = new Map<DirectionPromptButtonId, string>([
  ['self', 's'],
  ['up', '<'],
  ['down', '>'],
]);

export function resolveDirectionPromptInputFromOverlayButton(
  id: DirectionPromptButtonId,
  numberPad: NumberPadSetting,
): string {
  const direction = DIRECTIONS.find((each) => each.id === id);
  return direction ? getDirectionKey(direction, numberPad) : (OTHER_INPUTS.get(id) ?? '');
}

export function resolveDirectionPromptOverlayButtonFromInput(
  input: string,
  numberPad: NumberPadSetting,
): DirectionPromptButtonId | null {
  const answer = input.trim();
  if (answer === 's' || answer === 'S') return 'self';
  if (answer === '<' || answer === ',') return 'up';
  if (answer === '>') return 'down';
  const step = getDirectionVectorFromInput(answer, numberPad);
  return step && getDirectionPromptOverlayButtonFromTileDelta(step);
}

/** The button of a cell, seen from the hero's; null for cells farther away. */
export function getDirectionPromptOverlayButtonFromTileDelta({
  dx,
  dy,
}: MapStep): DirectionPromptButtonId | null {
  return DIRECTION_PROMPT_GROUND_BUTTONS.find((each) => each.dx === dx && each.dy === dy)?.id ?? null;
}
