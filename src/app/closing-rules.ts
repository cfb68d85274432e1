/*
 * Three effects tie parts of the interface to what they belong to: command panels, the game-over
 * prompt that was put off, and the dialogs that would cover the map during a last look. The hook
 * subscribes to the stores and returns nothing, so a mounted component has to call it. Each effect
 * also runs once after mounting.
 */
import { useEffect } from 'react';
import { useStore } from 'zustand';
import { gameUiStore } from '../view/interface/game-ui-store';
import { closePauseMenu } from './app-handlers';
import { appStore } from './app-state';
import { dropCharacterSheetRequest } from './dialogs/character-sheet/character-sheet-request';
import { showControllerSupportPrompt } from './dialogs/controller-support-prompt';
import { reopenGameOverPrompt } from './dialogs/game-over-prompt';
import { closeCommandPanels } from './hud/action-wheel/command-panels';
import { isGameAsking, useScreenFlags } from './screen-flags';
import { closeOptionsDialog } from './settings/options-dialog/options-dialog-flow';

/** Closes parts of the interface when what they belong to is gone. */
export function useClosingRules(): void {
  const { touchHudActive, desktopHudActive, tombstoneVisible } = useScreenFlags();
  const isLastLook = useStore(appStore, (state) => state.gameOverPromptDeferred);
  const hasLog = useStore(appStore, (state) => state.appliedClientOptions.liveMessageLog);

  // Serves only as a dependency, so the panels close when it turns true as well as when it turns
  // false. A change from desktop to touch controls leaves it true, which is why touchHudActive is
  // listed beside it.
  const hasCommands = (touchHudActive || desktopHudActive) && !tombstoneVisible && !isLastLook;
  const isAsked = useStore(gameUiStore, isGameAsking);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another layout has other panels, and a question comes first
  useEffect(closeCommandPanels, [hasCommands, touchHudActive, isAsked, hasLog]);

  const game = useStore(appStore, (state) => state.characterCreationConfig);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a last look ends with its game
  useEffect(reopenGameOverPrompt, [game]);

  // Acts only when the last look begins. Nothing closed here is opened again when it ends.
  useEffect(() => {
    if (isLastLook) leaveOnlyMap();
  }, [isLastLook]);
}

function leaveOnlyMap(): void {
  closePauseMenu();
  closeOptionsDialog();
  showControllerSupportPrompt(false);
  dropCharacterSheetRequest();
  // Read at the moment of closing; without a controller both calls are skipped.
  const { engineController } = gameUiStore.getState();
  engineController?.closeInfoMenuDialog();
  engineController?.closeInventoryDialog();
}
