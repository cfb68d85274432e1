import { focusable, getTabIndex } from 'tabbable';
import { getTopmostDialog } from './dialog-order';

const ACTION_BUTTONS = ':is(.vrl-menu-actions, .vrl-pickup-actions) :is(button, [role="button"])';

/** Types of inputs whose value can't be changed by typing. */
const PLAIN_INPUT_TYPES = ['checkbox', 'radio', 'button', 'submit', 'reset', 'file', 'image'];

/** What lies on top, and gets the player's keys. */
export function getTopControllerOverlayElement(): HTMLElement | null {
  return getTopmostDialog()?.element ?? null;
}

// --- What can take the focus

/** In document order. All radio buttons of a group are listed, though Tab stops at only one of them. */
export function listFocusableElements(container: Element): HTMLElement[] {
  return focusable(container).filter((element) => getTabIndex(element) >= 0) as HTMLElement[];
}

/** The buttons that end a dialog. */
export function listDialogActionButtons(dialog: Element): HTMLElement[] {
  return listFocusableElements(dialog).filter((control) => control.matches(ACTION_BUTTONS));
}

export function getFocusedElementIn(container: Element): HTMLElement | null {
  const focused = document.activeElement;
  const isInside = focused !== container && container.contains(focused);
  return isInside && focused instanceof HTMLElement ? focused : null;
}

// --- What keeps keys for itself

/** Whether keys change what the element holds. */
export function isEditableModalKeyboardTarget(target: EventTarget | null): boolean {
  if (!(target instanceof HTMLElement)) return false;
  if (target instanceof HTMLInputElement) return !PLAIN_INPUT_TYPES.includes(target.type);
  return target.isContentEditable || target.matches('textarea, select');
}

/** Whether keys write into the element. */
export function isTextEntry(target: EventTarget | null): boolean {
  return (
    isEditableModalKeyboardTarget(target) &&
    !(target as HTMLElement).matches('select, [type="range"], [type="color"]')
  );
}

/** A line of free text or a number that can be changed. */
export function isTextField(element: EventTarget | null): element is HTMLInputElement {
  const isField = element instanceof HTMLInputElement && ['text', 'number'].includes(element.type);
  return isField && !element.readOnly && !element.disabled;
}
