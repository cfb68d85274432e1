import { useEffect } from 'react';
import { isTextEntry } from '../view/input/dialogs/dialog-elements';
import { gameUiStore } from '../view/interface/game-ui-store';
import { closePauseMenu, openPauseMenu, setControllerSupportEnabled } from './app-handlers';
import { appStore } from './app-state';
import type { Confirmation } from './dialogs/confirmation-dialog';
import { handleGameOverEscape } from './dialogs/game-over-prompt';
import { closeInnermostInventoryMenu } from './dialogs/inventory/inventory-menus';
import { handleUnwrittenFilesEscape } from './dialogs/unwritten-files-dialog';
import { closePanelByEscape } from './hud/action-wheel/command-panels';
import { closeInnermostTopScoresDialog } from './records/top-scores/top-scores-flow';
import { isAnyInGameDialogOpen, useScreenFlags } from './screen-flags';
import {
  cancelOptionsDialog,
  closeInnermostOptionsLayer,
} from './settings/options-dialog/options-dialog-flow';

/** Decides what Escape means, before anybody else hears of it. */
export function useAppEscapeKey({ dialog, resolveConfirmation }: Confirmation): void {
  const { blockingOverlayVisible } = useScreenFlags();
  const isConfirmationOpen = dialog !== null;

  useEffect(() => {
    if (blockingOverlayVisible) return;
    const handleKeyDown = (event: KeyboardEvent) => {
      if (event.key !== 'Escape') return;
      if (isConfirmationOpen) resolveConfirmation('cancel');
      else if (belongsToField(event.target) || !handleAppEscapeKey()) return;
      event.preventDefault();
      event.stopImmediatePropagation();
    };
    window.addEventListener('keydown', handleKeyDown, { capture: true });
    return () => window.removeEventListener('keydown', handleKeyDown, { capture: true });
  }, [blockingOverlayVisible, isConfirmationOpen, resolveConfirmation]);
}

function belongsToField(target: EventTarget | null): boolean {
  return isTextEntry(target) || target instanceof HTMLSelectElement;
}

/** Closes the innermost of the App's dialogs or pauses the game; returns whether the key meant either. */
export function handleAppEscapeKey(): boolean {
  const app = appStore.getState();
  if (handleUnwrittenFilesEscape() || handleGameOverEscape() || closeInnermostInventoryMenu()) return true;
  if (app.controllerSupportPromptVisible) setControllerSupportEnabled(false);
  else if (closeInnermostOptionsLayer() || closeInnermostTopScoresDialog()) return true;
  // They may lie over the pause menu.
  else if (app.optionsDialogOpen) void cancelOptionsDialog();
  else if (app.pauseExitConfirmationOpen) appStore.setState({ pauseExitConfirmationOpen: false });
  else if (app.pauseMenuOpen) closePauseMenu();
  else if (app.debugLogsDialogOpen) appStore.setState({ debugLogsDialogOpen: false });
  else return closePanelByEscape() || pauseGame();
  return true;
}

function pauseGame(): boolean {
  const game = gameUiStore.getState();
  if (game.positionInputActive || isAnyInGameDialogOpen(appStore.getState(), game) || isLeftToView()) {
    return false;
  }
  openPauseMenu();
  return appStore.getState().pauseMenuOpen;
}

/** The view closes its "#" prompt by the same key. While the game is busy, it keeps the key until that has its turn. */
function isLeftToView(): boolean {
  const inputState = gameUiStore.getState().engineController?.inputState;
  return inputState !== undefined && (inputState.metaCommandModeActive || inputState.isGameBusy());
}
