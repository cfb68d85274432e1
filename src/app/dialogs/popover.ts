// Where small panels go: beside what they belong to, and fully inside the part of the window that is safe to
// draw in. Positions are pixels of the window and mean a panel's upper left corner.

export interface Point {
  x: number;
  y: number;
}

/** What a panel belongs to: a point and, when known, the box around it. */
export interface PopoverAnchor extends Point {
  anchorRightX?: number;
  anchorCenterX?: number;
  anchorBottomY?: number;
}

export type PopoverBounds = Pick<DOMRect, 'left' | 'right' | 'top' | 'bottom'>;

/** Kept between an inventory line and its menu. */
export const POPOVER_ANCHOR_GAP_X = 8;
export const POPOVER_ANCHOR_GAP_Y = 6;
/** Between a cell's middle and its menu. */
const FPS_CONTEXT_MENU_ANCHOR_GAP = 30;
/** Taken for the menu of drop kinds until it can be measured. */
const DROP_TYPE_MENU_DEFAULT_WIDTH = 220;
const DROP_TYPE_MENU_DEFAULT_HEIGHT = 300;

const POPOVER_ABOVE_GAP = 6;
const POPOVER_BOUNDS_INSET = 4;
const SAFE_INSET_MARGIN = 4;
const DEFAULT_SAFE_INSET = 8;

/** The number that the text begins with. */
function parseCssNumber(text: string, fallback = 0): number {
  const value = Number.parseFloat(text.trim());
  return Number.isFinite(value) ? value : fallback;
}

export function clampPopoverToSafeArea(x: number, y: number, width: number, height: number): Point {
  return fitIntoWindow({ x, y }, measure(width, 220), measure(height, 260), '--vrl-modal-safe');
}

/** For panels over the map, which has bars above and below it. */
export function clampPopoverToMobileOverlay(x: number, y: number, width: number, height: number): Point {
  return fitIntoWindow({ x, y }, measure(width, 260), measure(height, 220), '--vrl-mobile-overlay');
}

/** Below the anchor, centred on it or flush with its right edge, and inside the bounds where they have room. */
export function placeAnchoredPopover(
  anchor: PopoverAnchor,
  givenWidth: number,
  givenHeight: number,
  bounds?: PopoverBounds,
): Point {
  const width = measure(givenWidth, 220);
  const center = anchor.anchorCenterX ?? (anchor.anchorRightX ?? anchor.x) - width / 2;
  const corner = { x: center - width / 2, y: anchor.anchorBottomY ?? anchor.y };
  return fitIntoWindow(corner, width, measure(givenHeight, 260), '--vrl-modal-safe', bounds);
}

export function placePopoverAboveAnchor(
  anchor: Pick<DOMRect, 'left' | 'top' | 'width'>,
  givenWidth: number,
  givenHeight: number,
): Point {
  const width = measure(givenWidth, DROP_TYPE_MENU_DEFAULT_WIDTH);
  const height = measure(givenHeight, DROP_TYPE_MENU_DEFAULT_HEIGHT);
  const x = anchor.left + anchor.width / 2 - width / 2;
  return clampPopoverToSafeArea(x, anchor.top - POPOVER_ABOVE_GAP - height, width, height);
}

/** Above a cell of the map, or below it where the menu would lie on the cell. */
export function placeTileContextMenu(cell: Point, givenWidth: number, givenHeight: number): Point {
  const width = measure(givenWidth, 260);
  const height = measure(givenHeight, 220);
  const x = cell.x - width / 2;
  const above = cell.y - FPS_CONTEXT_MENU_ANCHOR_GAP - height;
  const corner = clampPopoverToMobileOverlay(x, above, width, height);
  const isOnCell = corner.y > above + FPS_CONTEXT_MENU_ANCHOR_GAP / 2;
  if (!isOnCell) return corner;
  return clampPopoverToMobileOverlay(x, cell.y + FPS_CONTEXT_MENU_ANCHOR_GAP, width, height);
}

/** A panel that is not drawn yet has no size. */
function measure(size: number, fallback: number): number {
  return Number.isFinite(size) && size > 0 ? size : fallback;
}

function fitIntoWindow(
  { x, y }: Point,
  width: number,
  height: number,
  verticalInsets: '--vrl-modal-safe' | '--vrl-mobile-overlay',
  bounds?: PopoverBounds,
): Point {
  const style = getComputedStyle(document.documentElement);
  const getInset = (name: string) =>
    parseCssNumber(style.getPropertyValue(name), DEFAULT_SAFE_INSET) + SAFE_INSET_MARGIN;
  const left = getInset('--vrl-modal-safe-left-inset');
  const right = window.innerWidth - getInset('--vrl-action-context-safe-right-inset');
  const top = getInset(`${verticalInsets}-top-inset`);
  const bottom = window.innerHeight - getInset(`${verticalInsets}-bottom-inset`);
  return {
    x: fitBetween(x, left, right - width, bounds && [bounds.left, bounds.right - width]),
    y: fitBetween(y, top, bottom - height, bounds && [bounds.top, bounds.bottom - height]),
  };
}

/** What is larger than the room keeps its beginning in sight. */
function fitBetween(
  place: number,
  first: number,
  last: number,
  bounds?: [first: number, last: number],
): number {
  if (bounds) {
    const firstInside = Math.max(first, bounds[0] + POPOVER_BOUNDS_INSET);
    const lastInside = Math.min(Math.max(first, last), bounds[1] - POPOVER_BOUNDS_INSET);
    if (firstInside <= lastInside) return fitBetween(place, firstInside, lastInside);
  }
  return Math.max(first, Math.min(place, last));
}
