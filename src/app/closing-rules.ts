import { useEffect } from 'react';
import { useStore } from 'zustand';
import { gameUiStore } from '../view/interface/game-ui-store';
import { closePauseMenu } from './app-handlers';
import { appStore } from './app-state';
import { closeCommandPanels } from './hud/action-wheel/command-panels';
import { isGameAsking, useScreenFlags } from './screen-flags';
import { closeOptionsDialog } from './settings/options-dialog/options-dialog-flow';

/** Closes parts of the interface when what they belong to is gone. */
export function useClosingRules(): void {
  const { touchHudActive, desktopHudActive, tombstoneVisible } = useScreenFlags();
  const isLastLook = useStore(appStore, (state) => state.gameOverPromptDeferred);
  const hasLog = useStore(appStore, (state) => state.appliedClientOptions.liveMessageLog);

  const hasCommands = (touchHudActive || desktopHudActive) && !tombstoneVisible && !isLastLook;
  const isAsked = useStore(gameUiStore, isGameAsking);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another layout has other panels, and a question comes first
  useEffect(closeCommandPanels, [hasCommands, touchHudActive, isAsked]);

  useEffect(() => {
    if (!hasLog) appStore.setState({ mobileMessageLogOpen: false });
  }, [hasLog]);

  const areFilesUnwritten = useStore(gameUiStore, (state) => state.unwrittenFiles !== null);
  useEffect(() => {
    if (!areFilesUnwritten) appStore.setState({ playsOnUnwritten: false });
  }, [areFilesUnwritten]);

  useEffect(() => {
    if (isLastLook) leaveOnlyMap();
  }, [isLastLook]);
}

function leaveOnlyMap(): void {
  closePauseMenu();
  closeOptionsDialog();
  appStore.setState({
    controllerSupportPromptVisible: false,
    characterSheetRequested: false,
    characterSheetPending: false,
  });
  const { setPositionRequest, engineController } = gameUiStore.getState();
  setPositionRequest(null);
  engineController?.closeInfoMenuDialog();
  engineController?.closeInventoryDialog();
}
