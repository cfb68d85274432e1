import { useEffect, useLayoutEffect } from 'react';
import { useStore } from 'zustand';
import { useShallow } from 'zustand/react/shallow';
import { COARSE_POINTER_QUERY, matchesMediaQuery } from '../../config/device';
import {
  findTopmostElement,
  isTextEntry,
  listFocusableElements,
} from '../../view/input/dialogs/dialog-elements';
import { focusControllerDialogElement } from '../../view/input/dialogs/dialog-focus';
import type { GameUiState, QuestionDialogState } from '../../view/interface/game-ui-state';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { type AppState, appStore } from '../app-state';
import { useScreenFlags } from '../screen-flags';

// Moves the focus into each dialog that opens, so that the next key goes to the dialog.

const OVERLAYS = [
  '.vrl-context-menu.is-visible',
  '.vrl-dialog.is-visible',
  '#position-dialog.is-visible',
  '.vrl-wizard-commands-sheet.is-visible',
  '#loading:not(.is-hidden)',
].join();

/** The line or button that the view's key handling has selected. */
const ACTIVE_ITEM = ':is(.vrl-menu-button-active, .vrl-pickup-item-active, .vrl-action-button-active)';

/** What comes before the first control of an overlay. */
const FIRST_CONTROLS = [
  '[data-vrl-first-focus]',
  '[data-vrl-wheel-angle]:not(:disabled)',
  '.vrl-controller-action-wheel-extended .vrl-mobile-actions-button:not(:disabled)',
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
  const overlay = findTopmostElement(OVERLAYS);
  // The text dialog places the focus itself, after it has emptied its field.
  if (!overlay || overlay.id === 'text-input-dialog') return;

  const activeItem = overlay.querySelector<HTMLElement>(ACTIVE_ITEM);
  if (activeItem) {
    focusUnlessTyping(activeItem);
    return;
  }
  const controls = listFocusableElements(overlay).filter(
    (control) => !control.matches('.vrl-mobile-dialog-close'),
  );
  if (controls.some((control) => control === document.activeElement)) return;
  // In the field of the amount, letters would be lost.
  const firstControl = controls.find((control) => !control.closest('.vrl-question-amount-controls'));
  const target = overlay.id === 'loading' ? overlay : findByPreference(overlay, FIRST_CONTROLS);
  (target ?? firstControl)?.focus({ preventScroll: true });
}

/** The browser takes the focus from a dialog when the player clicks beside it; the next key would reach nothing. */
function returnFocusAfterClick(): void {
  // On a touch screen a focused field would call up the keyboard again.
  if (matchesMediaQuery(COARSE_POINTER_QUERY)) return;
  const focused = document.activeElement;
  setTimeout(() => {
    if (document.activeElement !== document.body) return;
    if (focused instanceof HTMLElement && focused.closest('.vrl-dialog.is-visible')) {
      focused.focus({ preventScroll: true });
    } else {
      focusTopmostOverlay();
    }
  });
}

function focusUnlessTyping(element: HTMLElement): void {
  const focused = document.activeElement;
  // Each digit typed into the amount field publishes the menu anew; the field must keep the focus.
  if (focused === element || (isTextEntry(focused) && focused?.closest('.vrl-dialog.is-visible'))) return;
  focusControllerDialogElement(element);
}

/** Puts the focus into the uppermost overlay whenever one opened, closed or changed. */
export function useOverlayFocus(): void {
  const { blockingOverlayVisible } = useScreenFlags();
  const game = useStore(gameUiStore, useShallow(listGameOverlays));
  const app = useStore(appStore, useShallow(listAppOverlays));
  // biome-ignore lint/correctness/useExhaustiveDependencies: it has to run again when these change
  useLayoutEffect(focusTopmostOverlay, [game, app, blockingOverlayVisible]);

  useEffect(() => {
    window.addEventListener('mousedown', returnFocusAfterClick, { capture: true });
    return () => window.removeEventListener('mousedown', returnFocusAfterClick, { capture: true });
  }, []);

  const question = useStore(gameUiStore, (state) => describeQuestion(state.question));
  // A layout effect: any later, a key pressed in the meantime could have moved the focus already.
  useLayoutEffect(() => {
    if (question !== null) focusQuestion();
  }, [question]);
}

function listGameOverlays(state: GameUiState) {
  return [
    state.question,
    state.directionQuestion,
    state.infoMenu,
    state.textInput,
    state.inventory,
    state.fpsCrosshairContext,
    state.newGamePrompt,
    state.gameOver.promptReady,
    state.gameFailure,
    state.unwrittenFiles,
  ];
}

function listAppOverlays(state: AppState) {
  return [
    state.characterCreationConfig,
    state.confirmation,
    state.optionsDialogOpen,
    state.resetOptionsConfirmationOpen,
    state.controllerRemapDialogOpen,
    state.debugLogsDialogOpen,
    state.pauseMenuOpen,
    state.pauseExitConfirmationOpen,
    state.controllerSupportPromptVisible,
    state.inventoryContextMenu,
    state.dropCountDialog,
    state.actionWheelOpen,
    state.actionWheelMode,
    state.wizardCommandSheetOpen,
    state.gameOverPromptDeferred,
    state.topScores,
    state.tilesetManager?.isBusy,
    state.openTilePicker,
    state.textKeyboardField,
  ];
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
  const dialog = findTopmostElement(OVERLAYS);
  if (dialog?.id !== 'question-dialog') return;
  const target = findByPreference(dialog, [ACTIVE_ITEM, ...FIRST_CONTROLS, FIRST_ANSWER]);
  if (target) focusUnlessTyping(target);
}
