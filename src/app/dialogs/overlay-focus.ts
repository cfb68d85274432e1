import { useEffect, useLayoutEffect } from 'react';
import { useStore } from 'zustand';
import { COARSE_POINTER_QUERY, matchesMediaQuery } from '../../config/device';
import { isTextEntry, listFocusableElements } from '../../view/input/dialogs/dialog-elements';
import { focusControllerDialogElement, focusIfAny } from '../../view/input/dialogs/dialog-focus';
import { getTopmostDialog, type OpenDialog, openDialogs } from '../../view/input/dialogs/dialog-order';
import type { QuestionDialogState } from '../../view/interface/game-ui-state';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { appStore } from '../app-state';
import { isGameAsking } from '../screen-flags';

// Keeps the focus in the topmost dialog, so that the next key goes there.

/** The line or button that the view's key handling has selected. */
const ACTIVE_ITEM = ':is(.vrl-menu-button-active, .vrl-pickup-item-active, .vrl-action-button-active)';

/** What comes before the first control of a dialog. */
const FIRST_CONTROLS = [
  '[data-vrl-first-focus]',
  '[data-vrl-wheel-angle]:not(:disabled)',
  '.vrl-mobile-actions-button:not(:disabled)',
  // Enter answers what has the focus, and that must be the answer that the game proposes.
  '.vrl-choice-button.vrl-choice-button-default:not(:disabled)',
  // Where an item is asked for, that is a thing, and not the bare hands or the gold that stand before them.
  '.vrl-choice-button-with-tile',
  // Enter closes a text of the game or the inventory, until the player has moved to something else.
  ':is(.vrl-dialog-info, .vrl-dialog-character, .vrl-dialog-inventory) .vrl-menu-action-cancel',
];

const FIRST_ANSWER = ':is(.vrl-menu-button, .vrl-choice-button, .vrl-menu-action-button):not(:disabled)';

/** The first element that the first selector with any match finds. */
function findByPreference(root: Element, selectors: readonly string[]): HTMLElement | null {
  for (const selector of selectors) {
    const element = root.querySelector<HTMLElement>(selector);
    if (element) return element;
  }
  return null;
}

export function focusTopmostOverlay(): void {
  const dialog = getTopmostDialog();
  if (!dialog || isLeftAlone(dialog)) return;
  const { element } = dialog;
  const activeItem = element.querySelector<HTMLElement>(ACTIVE_ITEM);
  if (activeItem) {
    focusUnlessTyping(activeItem);
    return;
  }
  const controls = listControls(element);
  if (controls.some((control) => control === document.activeElement)) return;
  // In the field of the amount, letters would be lost.
  const firstControl = controls.find((control) => !control.closest('.vrl-question-amount-controls'));
  const target = findByPreference(element, FIRST_CONTROLS) ?? firstControl ?? element;
  target.focus({ preventScroll: true });
}

/** On a touch screen a field of a start screen would call up the keyboard. */
function isLeftAlone({ isModal }: OpenDialog): boolean {
  const isOverGame = gameUiStore.getState().engineController !== null;
  return !isModal && !isOverGame && matchesMediaQuery(COARSE_POINTER_QUERY);
}

function listControls(dialog: Element): HTMLElement[] {
  return listFocusableElements(dialog).filter((control) => !control.matches('.vrl-mobile-dialog-close'));
}

/** The browser takes the focus from a dialog when the player clicks beside it; the next key would reach nothing. */
function returnFocusAfterClick(): void {
  // On a touch screen a focused field would call up the keyboard again.
  if (matchesMediaQuery(COARSE_POINTER_QUERY)) return;
  const focused = document.activeElement;
  setTimeout(() => {
    if (document.activeElement !== document.body) return;
    if (focused instanceof HTMLElement && getTopmostDialog()?.element.contains(focused)) {
      focused.focus({ preventScroll: true });
    } else {
      focusTopmostOverlay();
    }
  });
}

function focusUnlessTyping(element: HTMLElement): void {
  const focused = document.activeElement;
  // Each digit typed into the amount field publishes the menu anew; the field must keep the focus.
  const isTyping = isTextEntry(focused) && getTopmostDialog()?.element.contains(focused);
  if (focused !== element && !isTyping) focusControllerDialogElement(element);
}

/** What has the focus may be disabled or go, such as a deleted line. Returns what ends the watch. */
function passOnLostFocus(dialog: HTMLElement): () => void {
  let lastFocused: Element | null = dialog.contains(document.activeElement) ? document.activeElement : null;
  const handleFocus = ({ target }: FocusEvent) => {
    lastFocused = target as Element;
  };
  const observer = new MutationObserver((changes) => {
    const focused = document.activeElement;
    const isLost = focused === document.body || focused?.matches(':disabled');
    if (!isLost || !lastFocused || (lastFocused.isConnected && !lastFocused.matches(':disabled'))) return;
    const next = findNextControl(dialog, lastFocused, changes);
    lastFocused = null;
    if (!focusIfAny(next)) focusTopmostOverlay();
  });
  dialog.addEventListener('focusin', handleFocus);
  observer.observe(dialog, { subtree: true, childList: true, attributeFilter: ['disabled'] });
  return () => {
    dialog.removeEventListener('focusin', handleFocus);
    observer.disconnect();
  };
}

/** What stands after the lost control, or where it stood. Only from one of the buttons that end a dialog to another. */
function findNextControl(
  dialog: HTMLElement,
  lost: Element,
  changes: readonly MutationRecord[],
): HTMLElement | undefined {
  const removal = changes.find(({ removedNodes }) => [...removedNodes].some((node) => node.contains(lost)));
  const place = removal ? removal.previousSibling : lost;
  const isNext = (control: Element) =>
    place?.isConnected
      ? !place.contains(control) && place.compareDocumentPosition(control) & Node.DOCUMENT_POSITION_FOLLOWING
      : removal?.target.contains(control);
  const isFinal = (control: Element) => control.closest('.vrl-menu-actions') !== null;
  // On a touch screen a field would call up the keyboard.
  const isTouch = matchesMediaQuery(COARSE_POINTER_QUERY);
  const controls = listControls(dialog).filter(
    (control) => isFinal(control) === isFinal(lost) && !(isTouch && isTextEntry(control)),
  );
  return controls.find(isNext) ?? controls.at(-1);
}

/** Over a game Tab doesn't leave the dialog, nor a question on the map: the bars beneath are for the mouse. */
function keepTabInDialog(event: KeyboardEvent): void {
  const game = gameUiStore.getState();
  const { element: dialog, isModal } = getTopmostDialog() ?? {};
  const isKept = isModal || (game.engineController !== null && (dialog || isGameAsking(game)));
  if (event.key !== 'Tab' || event.defaultPrevented || !isKept) return;
  const controls = dialog ? listFocusableElements(dialog) : [];
  const end = controls.at(event.shiftKey ? 0 : -1);
  const isInside = dialog?.contains(document.activeElement);
  if (isInside && document.activeElement !== end) return;
  event.preventDefault();
  focusIfAny(controls.at(event.shiftKey ? -1 : 0));
}

/** Puts the focus into the topmost dialog whenever one opened or closed, and keeps it there. */
export function useOverlayFocus(): void {
  const dialogs = useStore(openDialogs);
  useLayoutEffect(() => {
    focusTopmostOverlay();
    const dialog = dialogs.at(-1);
    return dialog && passOnLostFocus(dialog.element);
  }, [dialogs]);

  useEffect(() => {
    window.addEventListener('mousedown', returnFocusAfterClick, { capture: true });
    window.addEventListener('keydown', keepTabInDialog);
    return () => {
      window.removeEventListener('mousedown', returnFocusAfterClick, { capture: true });
      window.removeEventListener('keydown', keepTabInDialog);
    };
  }, []);

  const question = useStore(gameUiStore, (state) => describeQuestion(state.question));
  // A layout effect: any later, a key pressed in the meantime could have moved the focus already.
  useLayoutEffect(() => {
    if (question !== null) focusQuestion();
  }, [question]);
}

/** Tells the view whether the keys are the interface's. */
export function useInterfaceDialog(): void {
  const isCapturing = useStore(appStore, (state) => state.controllerBindingCapture !== null);
  const hasKeys = useStore(openDialogs, (dialogs) => dialogs.at(-1)?.isOfGame === false);
  useLayoutEffect(() => {
    const { setInterfaceDialog } = gameUiStore.getState();
    setInterfaceDialog(isCapturing ? 'controller-binding' : hasKeys ? 'other' : null);
    return () => setInterfaceDialog(null);
  }, [isCapturing, hasKeys]);
}

/** Differs whenever the question or menu shows something new. */
function describeQuestion(question: QuestionDialogState | null): string | null {
  if (!question) return null;
  const { text, menuPageIndex, activeMenuSelectionInput, activeActionButton, menuItems, asks } = question;
  const lines = menuItems.map((item) => item.selectionInput ?? item.text);
  return JSON.stringify([text, menuPageIndex, activeMenuSelectionInput, activeActionButton, asks, lines]);
}

/** Not while it lies under another dialog, which gets the keys. */
function focusQuestion(): void {
  const dialog = getTopmostDialog()?.element;
  if (dialog?.id !== 'question-dialog') return;
  const target = findByPreference(dialog, [ACTIVE_ITEM, ...FIRST_CONTROLS, FIRST_ANSWER]);
  if (target) focusUnlessTyping(target);
}
