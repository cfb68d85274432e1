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

/** The game's movement letters also move the focus in dialogs. */
const DIRECTION_LETTERS: Readonly<Record<string, NavigationDirection>> = Object.fromEntries(
  DIRECTIONS.map((direction) => [direction.viKey, toNavigationDirection(direction)]),
);

/** In a list, diagonal keys count as up or down. */
function toNavigationDirection({ dx, dy }: Direction): NavigationDirection {
  if (dy !== 0) return dy < 0 ? 'up' : 'down';
  return dx < 0 ? 'left' : 'right';
}

/** For the game's questions, where letters are answers and don't move the focus. */
export function getModalNavigationDirection({ key, code }: KeyboardEvent): NavigationDirection | null {
  return NAVIGATION_KEYS[key] ?? NAVIGATION_CODES[code] ?? null;
}

/** For the interface's own dialogs, where the movement letters move the focus as well. */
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
