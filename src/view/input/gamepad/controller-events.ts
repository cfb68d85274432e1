import {
  CLOSE_CONTROLLER_ACTION_WHEEL_EVENT,
  CLOSE_INVENTORY_CONTEXT_MENU_EVENT,
  OPEN_TEXT_KEYBOARD_EVENT,
  TOGGLE_CONTROLLER_ACTION_WHEEL_EVENT,
} from '../../../config/window-events';

// How a pad speaks to the interface and to the view's key handling. Both have acted when these return.

/**
 * Presses a key, as a rule for those who listen on the window alone. Says whether somebody used it. An event sent to the
 * window itself would reach them in the wrong order: Chromium then doesn't begin with those who capture it.
 */
export function dispatchControllerKeyDown(key: string, target: EventTarget = document): boolean {
  const event = new KeyboardEvent('keydown', { key, code: key, bubbles: true, cancelable: true });
  controllerKeys.add(event);
  return !target.dispatchEvent(event);
}

const controllerKeys = new WeakSet<Event>();

export function isControllerKey(event: Event): boolean {
  return controllerKeys.has(event);
}

export function dispatchControllerActionWheelToggleRequest(): void {
  dispatchRequest(TOGGLE_CONTROLLER_ACTION_WHEEL_EVENT);
}

export function dispatchControllerActionWheelCloseRequest(): void {
  dispatchRequest(CLOSE_CONTROLLER_ACTION_WHEEL_EVENT);
}

export function requestCloseInventoryContextMenu(): void {
  dispatchRequest(CLOSE_INVENTORY_CONTEXT_MENU_EVENT);
}

export function requestTextKeyboard(field: HTMLInputElement): void {
  dispatchRequest(OPEN_TEXT_KEYBOARD_EVENT, field);
}

function dispatchRequest(name: string, target: EventTarget = window): void {
  target.dispatchEvent(new CustomEvent(name, { bubbles: true, cancelable: true }));
}
