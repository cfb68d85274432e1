import { type KeyboardEvent, useEffect } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import { isPressKey } from '../../view/input/devices/key-names';
import { findNextInOrder, focusIfAny } from '../../view/input/dialogs/dialog-focus';
import type { GameUiState } from '../../view/interface/game-ui-state';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { returnToStartScreens } from '../app-handlers';
import { appStore } from '../app-state';
import { listenForReopeningPress } from '../reopening-press';
import { deriveScreenFlags, useScreenFlags } from '../screen-flags';

// After a game the player is asked to return to the start screens, and may look at the map before answering.

/** Leaves only the map on the screen. */
export function deferGameOverPrompt(): void {
  const { newGamePrompt, setNewGamePrompt } = gameUiStore.getState();
  appStore.setState(({ gameOverPromptReason }) => ({
    gameOverPromptReason: newGamePrompt.reason?.trim() || gameOverPromptReason,
    gameOverPromptDeferred: true,
  }));
  setNewGamePrompt({ visible: false, reason: null });
}

export function reopenGameOverPrompt(): void {
  const { gameOverPromptReason } = appStore.getState();
  appStore.setState({ gameOverPromptDeferred: false });
  gameUiStore.getState().setNewGamePrompt({ visible: true, reason: gameOverPromptReason });
}

/** For the prompt's close button. After a death, `useGameOverPrompt` raises the prompt again at once. */
export function closeGameOverPrompt(): void {
  const { gameOver, setNewGamePrompt } = gameUiStore.getState();
  if (gameOver.active) setNewGamePrompt({ visible: false, reason: null });
  // After any other end nothing raises it again, so it is only put aside, or the player would be stuck.
  else deferGameOverPrompt();
}

/** Whether the key was meant for the prompt. */
export function handleGameOverEscape(): boolean {
  const game = gameUiStore.getState();
  const flags = deriveScreenFlags(appStore.getState(), game);
  if (isEndHeldBack(game)) revealEnd();
  else if (flags.tombstoneVisible) deferGameOverPrompt();
  else if (flags.gameOverDisplayDeferred) reopenGameOverPrompt();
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
    return;
  }
  event.preventDefault();
  event.stopPropagation();
}

/** Raises the prompt when the game is over and nothing is left to read, and brings it back from the map. */
export function useGameOverPrompt(): void {
  const { blockingOverlayVisible, gameOverDisplayDeferred } = useScreenFlags();
  const isDeferred = useStore(appStore, (state) => state.gameOverPromptDeferred);
  const isGameOver = useStore(gameUiStore, isReadyForPrompt);
  const prompt = useStore(gameUiStore, (state) => state.newGamePrompt);

  useEffect(() => {
    if (!prompt.visible) return;
    appStore.setState(({ gameOverPromptReason }) => ({
      gameOverPromptDeferred: false,
      gameOverPromptReason: prompt.reason?.trim() || gameOverPromptReason,
    }));
  }, [prompt]);

  const isPromptDue = isGameOver && !prompt.visible && !isDeferred && !blockingOverlayVisible;
  useEffect(() => {
    if (!isPromptDue) return;
    const { gameOver, setNewGamePrompt } = gameUiStore.getState();
    const { reasonFallback } = getLocaleStrings().app.dialogs.newGamePrompt;
    setNewGamePrompt({ visible: true, reason: gameOver.deathMessage?.trim() || reasonFallback });
  }, [isPromptDue]);

  const canReopen = gameOverDisplayDeferred && !blockingOverlayVisible;
  useEffect(() => (canReopen ? listenForReopeningPress(reopenGameOverPrompt) : undefined), [canReopen]);

  const isHeldBack = useStore(gameUiStore, isEndHeldBack);
  useEffect(() => (isHeldBack ? listenForReopeningPress(revealEnd) : undefined), [isHeldBack]);
}

function isReadyForPrompt(game: GameUiState): boolean {
  return game.gameOver.active && game.gameOver.promptReady && !hasMoreToShow(game);
}

/** The hero's death can be seen until the player does something; the view itself only hears keys. */
function isEndHeldBack(game: GameUiState): boolean {
  if (!game.gameOver.active || hasMoreToShow(game)) return false;
  return game.engineController?.gameOver.isGameOverUiRevealBlocked() ?? false;
}

function revealEnd(): void {
  gameUiStore.getState().engineController?.gameOver.releaseDeferredGameOverUiReveal();
}

function hasMoreToShow({
  question,
  infoMenu,
  textInput,
  directionQuestion,
  inventory,
}: GameUiState): boolean {
  return Boolean(question || infoMenu || textInput || directionQuestion || inventory.visible);
}
