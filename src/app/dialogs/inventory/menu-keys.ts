import type { NavigationDirection } from '../../../view/input/dialogs/dialog-keyboard';
import { mapKeyToNavigationDirection } from '../dialog-focus';

/** Pixels between the middles of buttons that still stand on one line. */
const LINE_TOLERANCE = 12;

interface PlacedButton {
  button: HTMLElement;
  x: number;
  y: number;
}

/** In the inventory and its menus a page is one line: they are too short to scroll by more. */
export function mapKeyToMenuDirection(event: KeyboardEvent): NavigationDirection | null {
  if (event.key === 'PageUp') return 'up';
  if (event.key === 'PageDown') return 'down';
  return mapKeyToNavigationDirection(event);
}

export function isActivationKey({ key }: KeyboardEvent): boolean {
  return ['Enter', 'NumpadEnter', ' ', 'Space', 'Spacebar'].includes(key);
}

/** The next button as the player sees them: in lines, round and round. */
export function findNextMenuButton(
  buttons: readonly HTMLElement[],
  focused: Element | null,
  direction: NavigationDirection,
): HTMLElement | undefined {
  const lines = arrangeInLines(buttons);
  const order = lines.flat();
  const from = order.find(({ button }) => button === focused);
  if (!from) return order.at(direction === 'up' || direction === 'left' ? -1 : 0)?.button;

  if (direction === 'left') return order.at(order.indexOf(from) - 1)?.button;
  if (direction === 'right') return order[(order.indexOf(from) + 1) % order.length].button;
  const line = lines.findIndex((each) => each.includes(from));
  const nextLine = lines.at(direction === 'up' ? line - 1 : (line + 1) % lines.length) ?? [];
  return nextLine.toSorted((a, b) => Math.abs(a.x - from.x) - Math.abs(b.x - from.x))[0]?.button;
}

function arrangeInLines(buttons: readonly HTMLElement[]): PlacedButton[][] {
  const lines: PlacedButton[][] = [];
  const placed = buttons.map((button) => {
    const { left, top, width, height } = button.getBoundingClientRect();
    return { button, x: left + width / 2, y: top + height / 2 };
  });
  for (const each of placed.sort((a, b) => a.y - b.y)) {
    const line = lines.at(-1);
    if (line && each.y - line[0].y <= LINE_TOLERANCE) line.push(each);
    else lines.push([each]);
  }
  return lines.map((line) => line.sort((a, b) => a.x - b.x));
}
