import { DIRECTIONS } from '../../../config/directions';

/** The names that browsers give to the space bar. */
export const SPACE_KEYS = [' ', 'Spacebar', 'Space'];

/** Whether the key presses the focused button. */
export function isPressKey(key: string): boolean {
  return ['Enter', 'NumpadEnter', ...SPACE_KEYS].includes(key);
}

/** Keys that make the hero rest, or that pick the cursor's cell while the game asks for a place. */
export const REST_KEYS = [...SPACE_KEYS, '.', 'Decimal', 'NumpadDecimal'];

/** Keys with a name that mean something to the game. All others with a name, such as "Dead", are no input. */
const NAMED_GAME_KEYS = ['Enter', 'Backspace', ...REST_KEYS, ...DIRECTIONS.map(({ keyName }) => keyName)];

/** Whether the key means something to the game: ASCII characters and some named keys do. */
export function isGameKey(key: string): boolean {
  return /^[ -~]$/.test(key) || NAMED_GAME_KEYS.includes(key);
}
