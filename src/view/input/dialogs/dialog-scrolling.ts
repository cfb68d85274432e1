import { getFocusedElementIn, listFocusableElements } from './dialog-elements';

/** The page reports sizes in whole pixels and positions in fractions; less than this is no difference. */
const PIXEL_TOLERANCE = 2;
/** Pixels. */
const MIN_PAGE_SCROLL = 96;

// --- What scrolls

function scrollsVertically(element: Element): boolean {
  if (element.scrollHeight <= element.clientHeight + PIXEL_TOLERANCE) return false;
  return ['auto', 'scroll', 'overlay'].includes(getComputedStyle(element).overflowY);
}

/** The one around the focus, else the first one in the dialog. */
export function findScrollerInUse(dialog: HTMLElement): HTMLElement | null {
  const focused = getFocusedElementIn(dialog);
  return (focused && findScrollableAncestor(focused, dialog)) ?? findControllerScrollableElement(dialog);
}

/** The element itself or the first one in it that scrolls up and down. */
export function findControllerScrollableElement(root: HTMLElement): HTMLElement | null {
  return [root, ...root.querySelectorAll<HTMLElement>('*')].find(scrollsVertically) ?? null;
}

/** The nearest one from the element up to the dialog, the dialog included. */
export function findScrollableAncestor(element: HTMLElement, dialog: HTMLElement): HTMLElement | null {
  let candidate: HTMLElement | null = element;
  while (candidate && candidate !== dialog) {
    if (scrollsVertically(candidate)) return candidate;
    candidate = candidate.parentElement;
  }
  return scrollsVertically(dialog) ? dialog : null;
}

export function isScrolledToEnd({ scrollTop, clientHeight, scrollHeight }: Element): boolean {
  return scrollTop + clientHeight >= scrollHeight - PIXEL_TOLERANCE;
}

// --- Scrolling takes the focus along

/** Home, End, PageUp and PageDown; returns whether there was something to scroll, even if it was at its end. */
export function scrollDialogByKey(dialog: HTMLElement, key: string): boolean {
  if (!['Home', 'End', 'PageUp', 'PageDown'].includes(key)) return false;
  const scroller = findScrollerInUse(dialog);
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
  const visible = listFocusableElements(scroller).filter(
    (control) => isVisibleInRegion(control, scroller) && !control.matches('.vrl-option-info'),
  );
  // The browser would otherwise scroll back to show a control that is only half in sight.
  visible.at(direction === 'down' ? 0 : -1)?.focus({ preventScroll: true });
}

/** At least half of the element can be seen. */
function isVisibleInRegion(element: Element, region: Element): boolean {
  const { top, bottom } = element.getBoundingClientRect();
  const area = region.getBoundingClientRect();
  const middle = (top + bottom) / 2;
  return middle > area.top && middle < area.bottom;
}
