import { DIRECTIONS, type Direction, getDirectionKey } from '../../../config/directions';

export type MapStep = Pick<Direction, 'dx' | 'dy'>;

export type PressedKey = Pick<KeyboardEvent, 'key' | 'code'>;

/** The centre key of the number pad rests or begins a run. It has no direction of its own. */
const NUMPAD_CENTRE = 'Numpad5';

/** A way leads straight on while it deviates by no more than this share of its length. */
const STRAIGHT_RATIO = 0.55;

/** Whether the input makes the hero step or run while nothing is asked. */
export function isMovementInput(input: string, numberPadMode: boolean): boolean {
  return input === NUMPAD_CENTRE || getDirectionVectorFromInput(input, numberPadMode) !== null;
}

/** The direction of a key, whether it is a command or an answer; null for any other key. */
export function getDirectionVectorFromInput(input: string, numberPadMode: boolean): MapStep | null {
  const direction = DIRECTIONS.find(
    ({ viKey, digit, keyName, numpadCode }) =>
      input === keyName ||
      input === numpadCode ||
      (numberPadMode ? input === digit : input.toLowerCase() === viKey),
  );
  return direction ? { dx: direction.dx, dy: direction.dy } : null;
}

/** The key for the direction of a distance, however long; null for no distance. */
export function getDirectionInputFromMapDelta(dx: number, dy: number, numberPadMode: boolean): string | null {
  const direction = DIRECTIONS.find((each) => each.dx === Math.sign(dx) && each.dy === Math.sign(dy));
  return direction ? getDirectionKey(direction, numberPadMode) : null;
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

/** For the arrow keys, Home, End, PageUp and PageDown. */
export function mapDirectionalKeyFromNavigationInput(key: string, numberPadMode: boolean): string | null {
  const direction = DIRECTIONS.find(({ keyName }) => keyName === key);
  return direction ? getDirectionKey(direction, numberPadMode) : null;
}

export function mapNumpadDigitToDirectionKey(digit: string, numberPadMode: boolean): string | null {
  if (digit === '5') return numberPadMode ? digit : '.';
  const direction = DIRECTIONS.find((each) => each.digit === digit);
  return direction ? getDirectionKey(direction, numberPadMode) : null;
}

/**
 * The direction key that a key press stands for, in every layout of the keyboard; null for any other key. The
 * number pad's centre gives its own key, which has no direction.
 */
export function resolveDirectionKey({ key, code }: PressedKey, numberPadMode: boolean): string | null {
  const isDigit = numberPadMode ? /^[1-9]$/.test(key) : isNumpadDigit({ key, code });
  if (isDigit) return mapNumpadDigitToDirectionKey(key, numberPadMode);
  const step = getDirectionVectorFromInput(key, numberPadMode);
  return step && getDirectionInputFromMapDelta(step.dx, step.dy, numberPadMode);
}

export function isNumpadDigit({ key, code }: PressedKey): boolean {
  return code.startsWith('Numpad') && /^[1-9]$/.test(key);
}

export function isRunMovementInput(input: string, numberPadMode: boolean): boolean {
  return !numberPadMode && DIRECTIONS.some(({ viKey }) => viKey.toUpperCase() === input);
}

function isNumpadRunPrefixInput(input: string, numberPadMode: boolean): boolean {
  return numberPadMode && input === NUMPAD_CENTRE;
}

/** Whether the input makes the hero run in the direction that is typed next. */
export function isRunPrefixInput(input: string, numberPadMode: boolean): boolean {
  return input === '5' || input === 'G' || isNumpadRunPrefixInput(input, numberPadMode);
}
