import { type KeyboardEvent, useEffect } from 'react';
import { useStore } from 'zustand';
import { isPressKey } from '../../view/input/devices/key-names';
import { findNextInOrder, focusIfAny } from '../../view/input/dialogs/dialog-focus';
import type { GameUiState } from '../../view/interface/game-ui-state';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { returnToStartScreens } from '../app-handlers';
import { appStore } from '../app-state';
import { listenForReopeningPress } from '../reopening-press';
import { hasMoreToShow, useScreenFlags } from '../screen-flags';
import { handleInfoDialogKeyDown } from './dialog-keyboard';

// After a game the player is asked to return to the start screens, and may look at the map before answering.

/** On a phone, only the log still tells what killed the hero. */
const LOG_BUTTON = '.vrl-mobile-log-button';

/** Leaves only the map on the screen. */
export function deferGameOverPrompt(): void {
  appStore.setState({ gameOverPromptDeferred: true });
}

export function reopenGameOverPrompt(): void {
  appStore.setState({ gameOverPromptDeferred: false });
}

/** For Escape: ends a last look at the map, or at the death itself. Returns whether there was one. */
export function endLastLook(): boolean {
  if (isEndHeldBack(gameUiStore.getState())) revealEnd();
  else if (appStore.getState().gameOverPromptDeferred) reopenGameOverPrompt();
  else return false;
  return true;
}

/** For the dialog with the two buttons: yes, then no. */
export function handleNewGamePromptKeyDown(event: KeyboardEvent<HTMLElement>): void {
  const buttons = [...event.currentTarget.querySelectorAll<HTMLElement>('.vrl-menu-actions button')];
  const focused = document.activeElement;

  if (event.key === 'ArrowLeft' || event.key === 'ArrowRight') {
    focusIfAny(findNextInOrder(buttons, focused, event.key === 'ArrowLeft' ? 'left' : 'right'));
  } else if (isPressKey(event.key) && !focused?.matches('.vrl-mobile-dialog-close')) {
    if (focused === buttons[1]) deferGameOverPrompt();
    else returnToStartScreens();
  } else {
    handleInfoDialogKeyDown(event);
    return;
  }
  event.preventDefault();
  event.stopPropagation();
}

/** Any press ends a last look at the map, or at the death itself. */
export function useGameOverPresses(): void {
  const { canReopen, isHeldBack } = useLastLook();
  useEffect(() => (canReopen ? listenForReopeningPress(reopenGameOverPrompt) : undefined), [canReopen]);
  const isReadingLog = useStore(appStore, (state) => state.mobileMessageLogOpen);
  useEffect(
    () => (isHeldBack && !isReadingLog ? listenForReopeningPress(revealEnd, LOG_BUTTON) : undefined),
    [isHeldBack, isReadingLog],
  );
}

export function useLastLook(): { canReopen: boolean; isHeldBack: boolean } {
  const { blockingOverlayVisible } = useScreenFlags();
  const isDeferred = useStore(appStore, (state) => state.gameOverPromptDeferred);
  const isHeldBack = useStore(gameUiStore, isEndHeldBack);
  return { canReopen: isDeferred && !blockingOverlayVisible, isHeldBack };
}

/** The hero's death can be seen until the player does something; the view itself only hears keys. */
function isEndHeldBack(game: GameUiState): boolean {
  if (!game.gameOver.active || hasMoreToShow(game)) return false;
  return game.engineController?.isEndHeldBack() ?? false;
}

function revealEnd(): void {
  gameUiStore.getState().engineController?.revealEnd();
}
