import { DIRECTIONS } from '../../../config/directions';

/** The space bar, in every browser. */
export const SPACE_KEYS = [' ', 'Spacebar', 'Space'];

/** They press the button that has the focus. */
export function isPressKey(key: string): boolean {
  return ['Enter', 'NumpadEnter', ...SPACE_KEYS].includes(key);
}

/** They rest, and pick the place where the cursor is. */
export const REST_KEYS = [...SPACE_KEYS, '.', 'Decimal', 'NumpadDecimal'];

/** Keys with a name that mean something to the game. All others with a name, such as "Dead", are no input. */
const NAMED_GAME_KEYS = [
  ...['Enter', 'Backspace', ...REST_KEYS],
  ...DIRECTIONS.map(({ keyName }) => keyName),
];

/** The game reads ASCII. */
export function isGameKey(key: string): boolean {
  return /^[ -~]$/.test(key) || NAMED_GAME_KEYS.includes(key);
}
