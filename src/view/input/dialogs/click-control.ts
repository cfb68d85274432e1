import { getTopControllerOverlayElement, listFocusableElements } from './dialog-elements';
import { focusControllerDialogElement } from './dialog-focus';

// Clicks for input devices that have no clicks of their own, such as a game controller.

const CLICKABLE = [
  'button',
  'summary',
  '[role="button"]',
  'a',
  'input:not([tabindex="-1"])',
  'select',
  'textarea',
  'label',
  '[tabindex]',
].join();

/** What a click at that place of the window would press. */
export function findClickTargetAtPoint(x: number, y: number): HTMLElement | null {
  const element = document.elementFromPoint(x, y);
  const target = element?.closest<HTMLElement>(CLICKABLE) ?? element;
  return target instanceof HTMLElement ? target : null;
}

/** Returns what was pressed at that place of the window. */
export function clickElementAtPoint(x: number, y: number): HTMLElement | null {
  const element = document.elementFromPoint(x, y);
  const target = findClickTargetAtPoint(x, y);
  if (!element || !target) return null;
  focusControllerDialogElement(target);
  // A picture wants to know where it was clicked.
  element.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true, clientX: x, clientY: y }));
  return target;
}

export function clickFocusedOrFirstControl(): HTMLElement | null {
  const focused = document.activeElement;
  if (focused instanceof HTMLElement) {
    focused.click();
    return focused;
  }
  const dialog = getTopControllerOverlayElement();
  const [control] = dialog ? listFocusableElements(dialog) : [];
  if (!control) return null;
  focusControllerDialogElement(control);
  control.click();
  return control;
}
