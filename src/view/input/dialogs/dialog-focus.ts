import { getFocusedElementIn, listDialogActionButtons, listFocusableElements } from './dialog-elements';
import { findControllerScrollableElement, findScrollableAncestor, isScrolledToEnd } from './dialog-scrolling';
import { isBackward, type NavigationDirection } from './navigation-keys';
import { getFocusedSlider, stepSliderValue } from './slider-steps';

// Moves the focus through dialogs without a pointer. Positions and focusable elements are read from the page
// each time.

/** Pixels between the middles of controls that still stand on one line. */
const LINE_TOLERANCE = 12;
/** Lists in which each line has several controls. */
const TABLES = '.vrl-control-table';
const TILE_GRID = '.vrl-tile-grid';
/** Pixels. */
const MIN_SIDEWAYS_DISTANCE = 8;

/** Focuses the element, and scrolls the page only as far as needed to show it. */
export function focusControllerDialogElement(element: HTMLElement): void {
  element.focus({ preventScroll: true });
  element.scrollIntoView({ block: 'nearest', inline: 'nearest' });
}

export function focusIfAny(element: HTMLElement | undefined): boolean {
  if (element) focusControllerDialogElement(element);
  return element !== undefined;
}

// --- The next one, wrapping at both ends; from outside the list, the nearer end

export function findNextInOrder(
  elements: readonly HTMLElement[],
  from: Element | null,
  direction: NavigationDirection,
): HTMLElement | undefined {
  const index = elements.indexOf(from as HTMLElement);
  if (isBackward(direction)) return elements.at(index < 0 ? -1 : index - 1);
  return elements[(index + 1) % elements.length];
}

/** The next control in the given direction, by the lines in which the player sees them. */
export function findNextInLines(
  elements: readonly HTMLElement[],
  from: Element | null,
  direction: NavigationDirection,
): HTMLElement | undefined {
  const lines = arrangeInLines(elements);
  const line = lines.findIndex((each) => each.some(({ element }) => element === from));
  if (line < 0 || direction === 'left' || direction === 'right') {
    const order = lines.flat().map(({ element }) => element);
    return findNextInOrder(order, from, direction);
  }
  const nextLine = lines.at(direction === 'up' ? line - 1 : (line + 1) % lines.length) ?? [];
  return findNearestInLine(nextLine, from as Element);
}

function findNearestInLine(line: readonly PlacedElement[], from: Element): HTMLElement | undefined {
  const fromX = getCenter(from).x;
  return line.toSorted((a, b) => Math.abs(a.x - fromX) - Math.abs(b.x - fromX))[0]?.element;
}

interface PlacedElement {
  element: HTMLElement;
  x: number;
  y: number;
}

function arrangeInLines(elements: readonly HTMLElement[]): PlacedElement[][] {
  const lines: PlacedElement[][] = [];
  const placed = elements.map((element) => ({ element, ...getCenter(element) }));
  for (const each of placed.sort((a, b) => a.y - b.y)) {
    const line = lines.at(-1);
    if (line && each.y - line[0].y <= LINE_TOLERANCE) line.push(each);
    else lines.push([each]);
  }
  return lines.map((line) => line.sort((a, b) => a.x - b.x));
}

/** One on the same line counts as nearer than one that lies above or below. */
function findNearestControlInDirection(
  from: HTMLElement,
  candidates: readonly HTMLElement[],
  direction: 'left' | 'right',
): HTMLElement | undefined {
  const start = getCenter(from);
  const placed = candidates.map((element) => {
    const { x, y } = getCenter(element);
    const distance = direction === 'right' ? x - start.x : start.x - x;
    return { element, distance, score: distance + 2 * Math.abs(y - start.y) };
  });
  const beside = placed.filter(({ distance }) => distance > MIN_SIDEWAYS_DISTANCE);
  return beside.sort((a, b) => a.score - b.score)[0]?.element;
}

function getCenter(element: Element): { x: number; y: number } {
  const { left, top, width, height } = element.getBoundingClientRect();
  return { x: left + width / 2, y: top + height / 2 };
}

// --- Through a dialog

interface NavigationOptions {
  /** The slider that got the key, if it may not have the focus. */
  focusedSlider?: HTMLInputElement;
  stepFocusedSliderOnHorizontal?: boolean;
}

/** Moves the focus, or the focused slider. */
export function navigateDialogFocus(
  direction: NavigationDirection,
  container: HTMLElement,
  { focusedSlider, stepFocusedSliderOnHorizontal = true }: NavigationOptions = {},
): void {
  const slider = focusedSlider ?? getFocusedSlider(container);
  if (slider && stepFocusedSliderOnHorizontal && (direction === 'left' || direction === 'right')) {
    stepSliderValue(slider, direction === 'left' ? -1 : 1);
  } else navigateDialog(container, direction);
}

function navigateDialog(dialog: HTMLElement, direction: NavigationDirection): void {
  const focused = getFocusedElementIn(dialog);
  if (focused && navigateOptionsDialogColumns(dialog, focused, direction)) return;
  focusIfAny(chooseNext(dialog, focused, direction));
}

function chooseNext(
  dialog: HTMLElement,
  focused: HTMLElement | null,
  direction: NavigationDirection,
): HTMLElement | undefined {
  const isAcross = direction === 'left' || direction === 'right';
  if (focused?.closest(TILE_GRID)) return chooseInGrid(dialog, focused, direction);
  if (focused?.closest(TABLES) && !isAcross) return chooseInTable(dialog, focused, direction);
  return chooseNextControl(dialog, focused, direction);
}

/** Lines with several controls each: up and down lead to the next line, and out at the ends. */
function chooseInTable(
  dialog: HTMLElement,
  focused: HTMLElement,
  direction: 'up' | 'down',
): HTMLElement | undefined {
  const controls = listFocusableElements(focused.closest(TABLES) ?? dialog);
  const lines = arrangeInLines(controls);
  const line = lines.findIndex((each) => each.some(({ element }) => element === focused));
  const nextLine = lines[direction === 'up' ? line - 1 : line + 1];
  if (nextLine) return findNearestInLine(nextLine, focused);
  return chooseNextControl(dialog, controls.at(direction === 'up' ? 0 : -1) ?? focused, direction);
}

/** Among thousands of tiles, up and down lead to the next line as well, and out at the ends. */
function chooseInGrid(
  dialog: HTMLElement,
  focused: HTMLElement,
  direction: NavigationDirection,
): HTMLElement | undefined {
  const tiles = [...(focused.closest(TILE_GRID)?.querySelectorAll<HTMLElement>('.vrl-tile-cell') ?? [])];
  const { gridTemplateColumns } = getComputedStyle(focused.parentElement ?? focused);
  const columns = gridTemplateColumns.split(' ').length;
  const step = direction === 'up' || direction === 'down' ? columns : 1;
  const next = tiles[tiles.indexOf(focused) + (isBackward(direction) ? -step : step)];
  return next ?? chooseNextControl(dialog, tiles.at(isBackward(direction) ? 0 : -1) ?? focused, direction);
}

/** The buttons that end a dialog are a row of their own, below what may be a long list. */
function chooseNextControl(
  dialog: HTMLElement,
  focused: HTMLElement | null,
  direction: NavigationDirection,
): HTMLElement | undefined {
  // What explains the options is a column of its own, reached sideways. Some of them have no other control in use.
  const isAcross = direction === 'left' || direction === 'right';
  const isExplanation = focused?.matches('.vrl-option-info') === true && !isAcross;
  const controls = listFocusableElements(dialog).filter(
    (control) => control === focused || control.matches('.vrl-option-info') === isExplanation,
  );
  const actions = listDialogActionButtons(dialog);
  const findListEnd = (list: Element) =>
    listFocusableElements(list).findLast((control) => !actions.includes(control));

  if (focused && actions.includes(focused)) {
    if (isAcross) return findNextInOrder(actions, focused, direction);
    const list = direction === 'up' ? findControllerScrollableElement(dialog) : null;
    if (list) return findListEnd(list) ?? controls.at(-1);
  } else if (focused && actions.length > 0 && !isBackward(direction)) {
    const list = findScrollableAncestor(focused, dialog);
    if (list && isScrolledToEnd(list) && findListEnd(list) === focused) return actions[0];
  }
  return findNextInOrder(controls, focused, direction);
}

/** The options dialog has its tabs beside its panel. */
function navigateOptionsDialogColumns(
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

  const selectedTab = tabs.find((tab) => tab.matches('.is-selected')) ?? tabs[0];
  if (direction === 'right' && tabColumn.contains(focused)) {
    const values = controls.filter((control) => !control.matches('.vrl-option-info'));
    return focusIfAny(findNearestControlInDirection(focused, values, 'right') ?? controls[0]);
  }
  if (direction === 'left' && panel.contains(focused)) {
    const row = focused.closest('.vrl-option-row');
    if (!row) return focusIfAny(findNearestControlInDirection(focused, controls, 'left') ?? selectedTab);
    const controlsOfRow = listFocusableElements(row);
    return focusIfAny(controlsOfRow[controlsOfRow.indexOf(focused) - 1] ?? selectedTab);
  }
  return false;
}
