import { type ChangeEvent, type FocusEvent, type KeyboardEvent, type PointerEvent, useMemo } from 'react';
import { isPressKey, SPACE_KEYS } from '../../view/input/devices/key-names';
import { isTextEntry, listFocusableElements } from '../../view/input/dialogs/dialog-elements';
import {
  focusControllerDialogElement,
  focusIfAny,
  navigateDialogFocus,
} from '../../view/input/dialogs/dialog-focus';
import { scrollDialogByKey } from '../../view/input/dialogs/dialog-scrolling';
import { mapKeyToNavigationDirection } from '../../view/input/dialogs/navigation-keys';
import { isSlider } from '../../view/input/dialogs/slider-steps';

/** Event handlers to put on a dialog, so that it can be worked with the keys alone. */
export interface DialogKeyboard {
  onKeyDown(event: KeyboardEvent<HTMLElement>): void;
  onPointerDownCapture(event: PointerEvent<HTMLElement>): void;
  onBlurCapture(event: FocusEvent<HTMLElement>): void;
  onChangeCapture(event: ChangeEvent<HTMLElement>): void;
}

/** For dialogs with fields. What the player did in it is forgotten when it closes. */
export function useDialogKeyboard(isOpen: boolean): DialogKeyboard | undefined {
  return useMemo(() => (isOpen ? createDialogKeyboard() : undefined), [isOpen]);
}

function createDialogKeyboard(): DialogKeyboard {
  // The page does not tell whether a drop-down list is open, and the keys mean something else while it is.
  let openSelect: HTMLSelectElement | null = null;
  let valueBefore = '';
  let hasFocusMoved = false;
  const markOpen = (select: HTMLSelectElement) => {
    openSelect = select;
    valueBefore = select.value;
  };
  const forgetOpen = ({ target }: { target: EventTarget }) => {
    if (target === openSelect) openSelect = null;
  };

  const handleSelectKey = (select: HTMLSelectElement, event: KeyboardEvent) => {
    const { key, altKey } = event;
    if (select !== openSelect) {
      const opens = isPressKey(key) || key === 'F4' || (altKey && (key === 'ArrowDown' || key === 'ArrowUp'));
      if (opens) markOpen(select);
    } else if (isPressKey(key)) {
      if (SPACE_KEYS.includes(key)) stop(event);
      openSelect = null;
      commitSelect(select, valueBefore);
    } else if (key === 'Escape') {
      openSelect = null;
    }
  };

  return {
    onKeyDown(event) {
      const { target, currentTarget: dialog } = event;
      // Its arrow keys change the choice, also while it is closed.
      if (target instanceof HTMLSelectElement) handleSelectKey(target, event);
      else if (isSlider(target)) {
        const direction = mapKeyToNavigationDirection(event.nativeEvent);
        if (direction) navigateDialogFocus(direction, dialog, { focusedSlider: target });
        if (direction || navigateByKey(event.nativeEvent, dialog)) stop(event);
      } else if (!isTextEntry(target) && (hasFocusMoved || !leadToTypingField(event))) {
        handleInfoDialogKeyDown(event);
      }
    },
    onPointerDownCapture({ target }) {
      openSelect = null;
      if (target instanceof HTMLSelectElement) markOpen(target);
    },
    onBlurCapture(event) {
      hasFocusMoved = true;
      forgetOpen(event);
    },
    onChangeCapture: forgetOpen,
  };
}

/** For dialogs without fields. */
export function handleInfoDialogKeyDown(event: KeyboardEvent<HTMLElement>): void {
  if (navigateByKey(event.nativeEvent, event.currentTarget)) stop(event);
}

/** For a text that lies over a question: what doesn't scroll it is an answer. */
export function scrollByKeyDown(event: KeyboardEvent<HTMLElement>): void {
  if (scrollDialogByKey(event.currentTarget, event.key)) stop(event);
}

/** The browser then types the key there, behind what the player has written before. */
function leadToTypingField({ key, ctrlKey, altKey, metaKey, currentTarget }: KeyboardEvent): boolean {
  if (key.length > 1 || key === ' ' || ctrlKey || altKey || metaKey) return false;
  const field = currentTarget.querySelector<HTMLInputElement>('[data-vrl-takes-typing]');
  if (!field) return false;
  focusControllerDialogElement(field);
  const { value, placeholder } = field;
  if (value !== placeholder) field.setSelectionRange(value.length, value.length);
  return true;
}

function navigateByKey(event: globalThis.KeyboardEvent, dialog: HTMLElement): boolean {
  const { key } = event;
  if (scrollDialogByKey(dialog, key)) return true;
  if (key === 'Home' || key === 'End') {
    return focusIfAny(listFocusableElements(dialog).at(key === 'Home' ? 0 : -1));
  }
  const direction = mapKeyToNavigationDirection(event);
  if (direction) navigateDialogFocus(direction, dialog, { stepFocusedSliderOnHorizontal: false });
  return direction !== null;
}

function stop(event: KeyboardEvent): void {
  event.preventDefault();
  event.stopPropagation();
}

/** The browser has applied the choice by the next frame, but not every browser sends an event for it. */
function commitSelect(select: HTMLSelectElement, valueBefore: string): void {
  requestAnimationFrame(() => {
    if (!select.isConnected || select.value === valueBefore) return;
    select.dispatchEvent(new Event('input', { bubbles: true }));
    select.dispatchEvent(new Event('change', { bubbles: true }));
  });
}
