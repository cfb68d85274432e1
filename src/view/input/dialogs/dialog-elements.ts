// Finds what the interface has put over the map. Its class names are the contract with it.

const BLOCKING_ELEMENTS = [
  '.vrl-meta-command.is-visible',
  '.vrl-dialog.is-visible',
  '.vrl-mobile-actions-sheet',
  '.vrl-wizard-commands-sheet.is-visible',
  '.vrl-mobile-log:not(.vrl-mobile-log-collapsed)',
].join();

const OVERLAYS = [
  '.vrl-dialog.is-visible',
  '#position-dialog.is-visible',
  '.vrl-context-menu.is-visible',
  '.vrl-fps-crosshair-context.is-visible',
  '.vrl-mobile-actions-sheet',
].join();

const FOCUSABLE_ELEMENTS = [
  ...['button', 'input', 'select', 'textarea'].map((name) => `${name}:not(:disabled)`),
  ...['summary', 'a[href]', '[tabindex]:not([tabindex="-1"])'],
].join();

/** The page reports sizes in whole pixels and positions in fractions; less than this is no difference. */
const PIXEL_TOLERANCE = 2;

/** Something lies over the map that must be closed or answered first. */
export function isAnyModalVisible(): boolean {
  return document.querySelector(BLOCKING_ELEMENTS) !== null;
}

/** The overlay that the player sees on top, and therefore means. */
export function getTopControllerOverlayElement(): HTMLElement | null {
  return findTopmostElement(document.querySelectorAll<HTMLElement>(OVERLAYS));
}

/** By stacking order; of two on the same layer the later one in the page covers the other. */
export function findTopmostElement(elements: Iterable<HTMLElement>): HTMLElement | null {
  let top: HTMLElement | null = null;
  let topLevel = Number.NEGATIVE_INFINITY;
  for (const element of elements) {
    const level = Number.parseInt(getComputedStyle(element).zIndex, 10) || 0;
    if (level < topLevel) continue;
    top = element;
    topLevel = level;
  }
  return top;
}

/** In document order, without what isn't shown. */
export function getControllerFocusableElements(root: Element): HTMLElement[] {
  return [...root.querySelectorAll<HTMLElement>(FOCUSABLE_ELEMENTS)].filter(
    (element) => element.getClientRects().length > 0 && getComputedStyle(element).visibility !== 'hidden',
  );
}

export function focusControllerDialogElement(element: HTMLElement): void {
  element.focus();
  element.scrollIntoView({ block: 'nearest', inline: 'nearest' });
}

/** The element itself or the first one in it that scrolls up and down. */
export function findControllerScrollableElement(root: HTMLElement): HTMLElement | null {
  return [root, ...root.querySelectorAll<HTMLElement>('*')].find(scrollsVertically) ?? null;
}

export function scrollsVertically(element: Element): boolean {
  if (element.scrollHeight <= element.clientHeight + PIXEL_TOLERANCE) return false;
  return ['auto', 'scroll', 'overlay'].includes(getComputedStyle(element).overflowY);
}

export function isVisibleInRegion(element: Element, region: Element): boolean {
  const { top, bottom } = element.getBoundingClientRect();
  const area = region.getBoundingClientRect();
  return bottom > area.top + PIXEL_TOLERANCE && top < area.bottom - PIXEL_TOLERANCE;
}
