import {
  DIRECTIONS,
  type Direction,
  findDirection,
  getDirectionKey,
  type NumberPadSetting,
} from '../../../config/directions';

export type MapStep = Pick<Direction, 'dx' | 'dy'>;

export type PressedKey = Pick<KeyboardEvent, 'key' | 'code'>;

/** The centre key of the number pad rests or begins a run. It has no direction of its own. */
const NUMPAD_CENTRE = 'Numpad5';

/** A way leads straight on while it deviates by no more than this share of its length. */
const STRAIGHT_RATIO = 0.55;

/** Whether the input makes the hero step or run while nothing is asked. */
export function isMovementInput(input: string, numberPad: NumberPadSetting): boolean {
  return input === NUMPAD_CENTRE || getDirectionVectorFromInput(input, numberPad) !== null;
}

/** The direction of a key, whether it is a command or an answer; null for any other key. */
export function getDirectionVectorFromInput(input: string, numberPad: NumberPadSetting): MapStep | null {
  const direction = findDirection(input, numberPad);
  return direction ? { dx: direction.dx, dy: direction.dy } : null;
}

/** The key for the direction of a distance, however long; null for no distance. */
export function getDirectionInputFromMapDelta(
  dx: number,
  dy: number,
  numberPad: NumberPadSetting,
): string | null {
  const direction = DIRECTIONS.find((each) => each.dx === Math.sign(dx) && each.dy === Math.sign(dy));
  return direction ? getDirectionKey(direction, numberPad) : null;
}

/** The one of eight directions that leads nearest to a distance; null for one below the threshold. */
export function getStepTowards(
  dx: number,
  dy: number,
  threshold: number,
  straightRatio = STRAIGHT_RATIO,
): MapStep | null {
  const width = Math.abs(dx);
  const height = Math.abs(dy);
  if (width < threshold && height < threshold) return null;
  return {
    dx: width <= straightRatio * height ? 0 : Math.sign(dx),
    dy: height <= straightRatio * width ? 0 : Math.sign(dy),
  };
}

/** The first step of a way that leads straight on in one of eight directions; null for any other. */
export function getStepInLine({ dx, dy }: MapStep): MapStep | null {
  const isInLine = dx === 0 || dy === 0 || Math.abs(dx) === Math.abs(dy);
  return isInLine ? { dx: Math.sign(dx), dy: Math.sign(dy) } : null;
}

/** The game's input for a key press. The number pad's digits are told from the others, which may begin a number. */
export function getPressedInput(press: PressedKey): string {
  return isNumpadDigit(press) ? press.code : press.key;
}

export function isNumpadDigit({ key, code }: PressedKey): boolean {
  return code.startsWith('Numpad') && /^[1-9]$/.test(key);
}

export function isRunMovementInput(input: string, numberPad: NumberPadSetting): boolean {
  return /^[A-Z]$/.test(input) && getDirectionVectorFromInput(input, numberPad) !== null;
}

/** Whether the input makes the hero run in the direction that is typed next. */
export function isRunPrefixInput(input: string, numberPad: NumberPadSetting): boolean {
  return input === '5' || input === 'G' || (numberPad > 0 && input === NUMPAD_CENTRE);
}
