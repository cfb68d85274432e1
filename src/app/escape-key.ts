import { useEffect, useRef } from 'react';
import { isTextEntry } from '../view/input/dialogs/dialog-elements';
import { isControllerKey } from '../view/input/gamepad/controller-events';
import { gameUiStore } from '../view/interface/game-ui-store';
import { askToSaveBeforeExit, closePauseMenu, openPauseMenu } from './app-handlers';
import { appStore } from './app-state';
import { showDebugLogs } from './debug-logs/debug-logs-dialog';
import { resolveConfirmation } from './dialogs/confirmation-flow';
import { setControllerSupportEnabled } from './dialogs/controller-support-prompt';
import { handleGameOverEscape } from './dialogs/game-over-prompt';
import { closeInnermostInventoryMenu } from './dialogs/inventory/inventory-menus';
import { closeTextKeyboard } from './dialogs/text-keyboard-flow';
import { handleUnwrittenFilesEscape } from './dialogs/unwritten-files-dialog';
import { closePanelByEscape } from './hud/action-wheel/command-panels';
import { closeInnermostTopScoresDialog } from './records/top-scores/top-scores-flow';
import { isAnyInGameDialogOpen, useScreenFlags } from './screen-flags';
import {
  cancelOptionsDialog,
  closeInnermostOptionsLayer,
} from './settings/options-dialog/options-dialog-flow';

/** Many press Escape twice to be out of every question for sure. The second press doesn't pause the game. */
const SECOND_PRESS_MS = 400;

/** Decides what Escape means, before anybody else hears of it. */
export function useAppEscapeKey(): void {
  const { blockingOverlayVisible } = useScreenFlags();
  /** When the key was last left to the game. */
  const leftAtMs = useRef(Number.NEGATIVE_INFINITY);

  useEffect(() => {
    if (blockingOverlayVisible) return;
    const handleKeyDown = (event: KeyboardEvent) => {
      if (event.key !== 'Escape') return;
      const isForGame = isAnythingOpenInGame();
      const isConfirming = appStore.getState().confirmation !== null;
      const isForField = !isConfirming && belongsToField(event.target);
      if (isForField || !handleAppEscapeKey(event.timeStamp - leftAtMs.current)) {
        // A pad has one button to go back and another for the pause.
        if (isForGame && !isControllerKey(event)) leftAtMs.current = event.timeStamp;
        return;
      }
      event.preventDefault();
      event.stopImmediatePropagation();
    };
    window.addEventListener('keydown', handleKeyDown, { capture: true });
    return () => window.removeEventListener('keydown', handleKeyDown, { capture: true });
  }, [blockingOverlayVisible]);
}

function belongsToField(target: EventTarget | null): boolean {
  return isTextEntry(target) || target instanceof HTMLSelectElement;
}

/** Closes the innermost of the App's dialogs or pauses the game; returns whether the key meant either. */
export function handleAppEscapeKey(sinceLeftMs = Number.POSITIVE_INFINITY): boolean {
  const app = appStore.getState();
  if (app.confirmation) {
    resolveConfirmation('cancel');
    return true;
  }
  if (app.textKeyboardField) {
    closeTextKeyboard();
    return true;
  }
  if (handleUnwrittenFilesEscape() || handleGameOverEscape() || closeInnermostInventoryMenu()) return true;
  if (app.controllerSupportPromptVisible) setControllerSupportEnabled(false);
  else if (closeInnermostOptionsLayer() || closeInnermostTopScoresDialog()) return true;
  // They may lie over the pause menu.
  else if (app.optionsDialogOpen) void cancelOptionsDialog();
  else if (app.pauseExitConfirmationOpen) askToSaveBeforeExit(false);
  else if (app.pauseMenuOpen) closePauseMenu();
  else if (app.debugLogsDialogOpen) showDebugLogs(false);
  else return closePanelByEscape() || (sinceLeftMs > SECOND_PRESS_MS && pauseGame());
  return true;
}

function pauseGame(): boolean {
  // While the game is busy, the view keeps the key until that has its turn.
  if (isAnythingOpenInGame() || getView()?.isGameBusy()) return false;
  openPauseMenu();
  return appStore.getState().pauseMenuOpen;
}

/** The view closes all of these by the same key, its "#" prompt and the beginning of a count too. */
function isAnythingOpenInGame(): boolean {
  const isDialogOpen = isAnyInGameDialogOpen(appStore.getState(), gameUiStore.getState());
  return isDialogOpen || getView()?.isTyping() === true;
}

function getView() {
  return gameUiStore.getState().engineController;
}
