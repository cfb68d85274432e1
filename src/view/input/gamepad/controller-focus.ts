import {
  getFocusedElementIn,
  getTopControllerOverlayElement,
  listFocusableElements,
} from '../dialogs/dialog-elements';
import { findNextInLines, focusIfAny, navigateDialogFocus } from '../dialogs/dialog-focus';
import { scrollDialogByKey } from '../dialogs/dialog-scrolling';
import type { NavigationDirection } from '../dialogs/navigation-keys';
import { dispatchControllerKeyDown } from './controller-events';

// Leads a pad through whatever lies on top, menus and sheets included.

/** In these the focus goes round by lines. */
const GRIDS = [
  '.vrl-context-menu-actions',
  '.vrl-controller-action-wheel-extended',
  '#vrl-text-keyboard',
].join();

const IN_USE_CLASS = 'vrl-controller-in-use';

export const ARROW_KEYS: Readonly<Record<NavigationDirection, string>> = {
  up: 'ArrowUp',
  down: 'ArrowDown',
  left: 'ArrowLeft',
  right: 'ArrowRight',
};

export function moveControllerDialogFocus(direction: NavigationDirection): void {
  const overlay = getTopControllerOverlayElement();
  if (!overlay) return;
  const focused = getFocusedElementIn(overlay);
  // Of a list of tabs only the selected one can be focused from outside. The arrow keys know the others.
  if (focused?.matches('[role="tab"]') && dispatchControllerKeyDown(ARROW_KEYS[direction], focused)) return;
  const grid = focused?.closest(GRIDS) ?? overlay.querySelector(GRIDS);
  const buttons = grid && overlay.contains(grid) ? listFocusableElements(grid) : [];
  if (buttons.length > 1) focusIfAny(findNextInLines(buttons, focused, direction));
  else navigateDialogFocus(direction, overlay);
  const isAcross = direction === 'left' || direction === 'right';
  // A text has one button alone.
  if (isAcross || getFocusedElementIn(overlay) !== focused) return;
  scrollDialogByKey(overlay, direction === 'up' ? 'PageUp' : 'PageDown');
}

/** The browser marks the focus only for players who use the keys, so the style sheet does it for those with a pad. */
export function showFocusForController(): void {
  const { classList } = document.documentElement;
  if (classList.contains(IN_USE_CLASS)) return;
  classList.add(IN_USE_CLASS);
  window.addEventListener('pointerdown', () => classList.remove(IN_USE_CLASS), { capture: true, once: true });
}
