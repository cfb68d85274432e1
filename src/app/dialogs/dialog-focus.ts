import { DIRECTIONS } from '../../config/directions';
import {
  findControllerScrollableElement,
  findTopmostElement,
  focusControllerDialogElement,
  isVisibleInRegion,
  scrollsVertically,
} from '../../view/input/dialogs/dialog-elements';
import {
  getModalNavigationDirection,
  getNavigationDirection,
  type NavigationDirection,
} from '../../view/input/dialogs/dialog-keyboard';
import { getFocusedSlider, stepSliderValue } from './slider-steps';

// Leads the focus through dialogs without a pointer. The page itself is the model: what lies on top, what can
// take the focus and what is in sight is read from its elements each time.

/** A selector. */
export const FOCUSABLE_CONTROLS = [
  'button:not(:disabled)',
  'summary',
  'a[href]',
  'input:not(:disabled):not([tabindex="-1"])',
  'select:not(:disabled)',
  'textarea:not(:disabled)',
  '[tabindex]:not([tabindex="-1"])',
].join();

const ACTION_BUTTONS = ['.vrl-menu-actions', '.vrl-pickup-actions']
  .flatMap((row) => [`${row} button:not(:disabled)`, `${row} [role="button"]:not([tabindex="-1"])`])
  .join();

/** Pixels. */
const SCROLL_END_TOLERANCE = 2;
const MIN_PAGE_SCROLL = 96;
const MIN_SIDEWAYS_DISTANCE = 8;

/** The movement keys that the game taught the player. */
const DIRECTION_LETTERS: Readonly<Record<string, NavigationDirection>> = Object.fromEntries(
  DIRECTIONS.map((direction) => [direction.viKey, getNavigationDirection(direction)]),
);

export function mapKeyToNavigationDirection(event: KeyboardEvent): NavigationDirection | null {
  if (event.ctrlKey || event.altKey || event.metaKey) return null;
  return getModalNavigationDirection(event) ?? DIRECTION_LETTERS[event.key.toLowerCase()] ?? null;
}

// --- What is there

export function findTopmostVisibleDialog(): HTMLElement | null {
  return findTopmostElement(
    document.querySelectorAll<HTMLElement>('.vrl-dialog.is-visible, #position-dialog.is-visible'),
  );
}

/** Whether the player can see the element, as far as its own box is concerned. */
export function isDisplayed(element: HTMLElement): boolean {
  return element.getClientRects().length > 0 && getComputedStyle(element).visibility !== 'hidden';
}

/** In document order. */
export function listFocusableElements(container: Element): HTMLElement[] {
  return [...container.querySelectorAll<HTMLElement>(FOCUSABLE_CONTROLS)].filter(
    (element) => isDisplayed(element) && !isFoldedAway(element),
  );
}

/** A closed disclosure may still have boxes for its content; only its own summary can be reached. */
function isFoldedAway(element: Element): boolean {
  const closed = element.parentElement?.closest('details:not([open])');
  if (!closed) return false;
  const summary = element.closest('summary');
  return summary?.parentElement !== closed || isFoldedAway(closed);
}

export function listDialogActionButtons(dialog: Element): HTMLElement[] {
  return [...dialog.querySelectorAll<HTMLElement>(ACTION_BUTTONS)].filter(isDisplayed);
}

function getFocusedElementIn(container: Element): HTMLElement | null {
  const focused = document.activeElement;
  return focused instanceof HTMLElement && focused !== container && container.contains(focused)
    ? focused
    : null;
}

/** The nearest one from the element up to the dialog, the dialog included. */
function findScrollableAncestor(element: HTMLElement, dialog: HTMLElement): HTMLElement | null {
  let candidate: HTMLElement | null = element;
  while (candidate && candidate !== dialog) {
    if (scrollsVertically(candidate)) return candidate;
    candidate = candidate.parentElement;
  }
  return scrollsVertically(dialog) ? dialog : null;
}

// --- Moving

interface NavigationOptions {
  /** Where the key came from, when it need not have the focus. */
  focusedSlider?: HTMLInputElement;
  stepFocusedSliderOnHorizontal?: boolean;
}

/** Returns whether anything happened. */
export function navigateDialogFocus(
  direction: NavigationDirection,
  container: HTMLElement,
  { focusedSlider, stepFocusedSliderOnHorizontal = true }: NavigationOptions = {},
): boolean {
  const slider = focusedSlider ?? getFocusedSlider(container);
  if (slider && stepFocusedSliderOnHorizontal && (direction === 'left' || direction === 'right')) {
    return stepSliderValue(slider, direction === 'left' ? -1 : 1);
  }
  if (navigateTopmostDialog(direction)) return true;
  return focusIfAny(listFocusableElements(container).at(isBackward(direction) ? -1 : 0));
}

export function navigateTopmostDialog(direction: NavigationDirection): boolean {
  const dialog = findTopmostVisibleDialog();
  if (!dialog) return false;
  const controls = listFocusableElements(dialog);
  if (controls.length === 0) return false;
  const focused = getFocusedElementIn(dialog);
  if (focused && navigateOptionsDialogColumns(dialog, focused, direction)) return true;
  return focusIfAny(chooseNextControl(dialog, controls, focused, direction));
}

function chooseNextControl(
  dialog: HTMLElement,
  controls: HTMLElement[],
  focused: HTMLElement | null,
  direction: NavigationDirection,
): HTMLElement | undefined {
  if (!focused) return controls.at(isBackward(direction) ? -1 : 0);
  const actions = listDialogActionButtons(dialog);
  if (!actions.includes(focused)) {
    const [firstAction] = actions;
    const leavesList =
      (direction === 'down' || direction === 'right') && firstAction && isAtListEnd(focused, dialog);
    return leavesList ? firstAction : step(controls, focused, direction);
  }
  if (direction === 'left' || direction === 'right') return step(actions, focused, direction);
  const list = direction === 'up' ? findControllerScrollableElement(dialog) : null;
  if (!list) return step(controls, focused, direction);
  return listFocusableElements(list).findLast((control) => !actions.includes(control)) ?? controls.at(-1);
}

/** Round and round. */
function step(
  controls: HTMLElement[],
  from: HTMLElement,
  direction: NavigationDirection,
): HTMLElement | undefined {
  const index = controls.indexOf(from);
  if (isBackward(direction)) return controls.at(index < 0 ? -1 : index - 1);
  return controls[(index + 1) % controls.length];
}

function isBackward(direction: NavigationDirection): boolean {
  return direction === 'up' || direction === 'left';
}

/** Whether the element is the last one of a list that is scrolled to its end. */
function isAtListEnd(focused: HTMLElement, dialog: HTMLElement): boolean {
  const list = findScrollableAncestor(focused, dialog);
  if (!list || list.scrollTop + list.clientHeight < list.scrollHeight - SCROLL_END_TOLERANCE) return false;
  const actions = listDialogActionButtons(dialog);
  return listFocusableElements(list).findLast((control) => !actions.includes(control)) === focused;
}

export function focusIfAny(element: HTMLElement | undefined): boolean {
  if (element) focusControllerDialogElement(element);
  return element !== undefined;
}

// --- The options dialog has its tabs beside its panel

export function navigateOptionsDialogColumns(
  dialog: HTMLElement,
  focused: HTMLElement,
  direction: NavigationDirection,
): boolean {
  if (dialog.id !== 'vrl-client-options-dialog' || direction === 'up' || direction === 'down') return false;
  const tabColumn = dialog.querySelector('.vrl-options-nav');
  const panel = dialog.querySelector('.vrl-options-panel');
  if (!tabColumn || !panel) return false;
  const tabs = listFocusableElements(tabColumn).filter((tab) => tab.matches('.vrl-options-tab'));
  const controls = listFocusableElements(panel).filter(
    (control) => !control.matches('.vrl-mobile-dialog-close, .vrl-options-panel-heading *'),
  );
  if (tabs.length === 0 || controls.length === 0) return false;

  if (direction === 'right' && tabColumn.contains(focused)) {
    return focusIfAny(findNearestControlInDirection(focused, controls, 'right') ?? controls[0]);
  }
  if (direction === 'left' && panel.contains(focused)) {
    const selectedTab = tabs.find((tab) => tab.matches('.is-selected')) ?? tabs[0];
    return focusIfAny(findNearestControlInDirection(focused, controls, 'left') ?? selectedTab);
  }
  return false;
}

/** One on the same line counts as nearer than one that lies above or below. */
export function findNearestControlInDirection(
  from: HTMLElement,
  candidates: readonly HTMLElement[],
  direction: 'left' | 'right',
): HTMLElement | undefined {
  const start = getCenter(from);
  let nearest: HTMLElement | undefined;
  let nearestScore = Number.POSITIVE_INFINITY;
  for (const candidate of candidates) {
    if (candidate === from) continue;
    const { x, y } = getCenter(candidate);
    const distance = direction === 'right' ? x - start.x : start.x - x;
    const score = distance + 2 * Math.abs(y - start.y);
    if (distance <= MIN_SIDEWAYS_DISTANCE || score >= nearestScore) continue;
    nearest = candidate;
    nearestScore = score;
  }
  return nearest;
}

function getCenter(element: Element): { x: number; y: number } {
  const { left, top, width, height } = element.getBoundingClientRect();
  return { x: left + width / 2, y: top + height / 2 };
}

// --- Scrolling

/** Home, End, PageUp and PageDown; returns whether there was something to scroll. */
export function scrollDialogByKey(dialog: HTMLElement, key: string): boolean {
  if (!['Home', 'End', 'PageUp', 'PageDown'].includes(key)) return false;
  const focused = getFocusedElementIn(dialog);
  const scroller =
    (focused && findScrollableAncestor(focused, dialog)) ?? findControllerScrollableElement(dialog);
  if (!scroller) return false;
  const page = Math.max(MIN_PAGE_SCROLL, Math.round(0.9 * scroller.clientHeight));
  if (key === 'Home') scroller.scrollTop = 0;
  else if (key === 'End') scroller.scrollTop = scroller.scrollHeight;
  else scroller.scrollTop += key === 'PageDown' ? page : -page;
  keepFocusInScrolledView(scroller, key === 'Home' || key === 'PageUp' ? 'up' : 'down');
  return true;
}

/** A focus that was scrolled out of sight goes to the nearest control that can be seen. */
export function keepFocusInScrolledView(scroller: HTMLElement, direction: 'up' | 'down'): void {
  const focused = getFocusedElementIn(scroller);
  if (!focused || isVisibleInRegion(focused, scroller)) return;
  const visible = listFocusableElements(scroller).filter((control) => isVisibleInRegion(control, scroller));
  // One that is half in sight would otherwise scroll the list back.
  visible.at(direction === 'down' ? 0 : -1)?.focus({ preventScroll: true });
}
