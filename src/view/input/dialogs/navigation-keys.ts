import { DIRECTIONS, type Direction } from '../../../config/directions';

export type NavigationDirection = 'up' | 'down' | 'left' | 'right';

const NAVIGATION_KEYS: Readonly<Record<string, NavigationDirection>> = {
  ArrowUp: 'up',
  ArrowDown: 'down',
  ArrowLeft: 'left',
  ArrowRight: 'right',
};

const NAVIGATION_CODES: Readonly<Record<string, NavigationDirection>> = Object.fromEntries(
  DIRECTIONS.map((direction) => [direction.numpadCode, toNavigationDirection(direction)]),
);

/** The movement keys that the game taught the player. */
const DIRECTION_LETTERS: Readonly<Record<string, NavigationDirection>> = Object.fromEntries(
  DIRECTIONS.map((direction) => [direction.viKey, toNavigationDirection(direction)]),
);

/** In a list the diagonals go the way they point up or down. */
function toNavigationDirection({ dx, dy }: Direction): NavigationDirection {
  if (dy !== 0) return dy < 0 ? 'up' : 'down';
  return dx < 0 ? 'left' : 'right';
}

/** Where the game asks, letters are answers. */
export function getModalNavigationDirection({ key, code }: KeyboardEvent): NavigationDirection | null {
  return NAVIGATION_KEYS[key] ?? NAVIGATION_CODES[code] ?? null;
}

/** In the interface's own dialogs letters lead on as well. */
export function mapKeyToNavigationDirection(event: KeyboardEvent): NavigationDirection | null {
  if (event.ctrlKey || event.altKey || event.metaKey) return null;
  return getModalNavigationDirection(event) ?? DIRECTION_LETTERS[event.key.toLowerCase()] ?? null;
}

/** In the inventory and its menus a page is one line: they are too short to scroll by more. */
export function mapKeyToMenuDirection(event: KeyboardEvent): NavigationDirection | null {
  if (event.key === 'PageUp') return 'up';
  if (event.key === 'PageDown') return 'down';
  return mapKeyToNavigationDirection(event);
}

/** Up and left lead back through a list. */
export function isBackward(direction: NavigationDirection): boolean {
  return direction === 'up' || direction === 'left';
}
