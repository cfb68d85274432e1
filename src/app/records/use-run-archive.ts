import { useEffect } from 'react';
import { useStore } from 'zustand';
import type { RuntimeVersion } from '../../config/runtime-version';
import type { GameUiState } from '../../view/interface/game-ui-state';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { appStore, getActiveRuntimeVersion } from '../app-state';
import { saveRunSnapshot } from './run-archive';

/** Each run is stored as soon as its game is over, and again with all that is then told of it. Draws no component again. */
export function useRunArchive(): void {
  const game = useStore(appStore, (state) => state.characterCreationConfig);
  useEffect(
    () => (game ? archiveRun(getActiveRuntimeVersion(appStore.getState()), game.name ?? '') : undefined),
    [game],
  );
}

/** Returns what ends it. What the last game has left in the store is not looked at. */
function archiveRun(runtimeVersion: RuntimeVersion, heroName: string): () => void {
  let lastSignature = '';
  /** With the id of the stored run: saves follow each other, so that one run keeps one record. */
  let saving = Promise.resolve('');

  const storeRun = ({ playerStats, inventory, gameOver }: GameUiState) => {
    const { deathMessage, tombstoneLines, testingMode, run, postmortemReports } = gameOver;
    const finishedRun = {
      ...run,
      runtimeVersion,
      heroName,
      testingMode,
      playerStats,
      inventoryItems: inventory.items,
      deathMessage,
      tombstoneLines,
      postmortemReports,
    };
    const signature = JSON.stringify(finishedRun);
    if (signature === lastSignature) return;
    lastSignature = signature;
    saving = saving.then((id) =>
      saveRunSnapshot({ ...finishedRun, id }).catch((error) => {
        console.warn('Failed to save top score detail snapshot:', error);
        return id;
      }),
    );
  };

  return gameUiStore.subscribe((state, before) => {
    const isNews = state.gameOver !== before.gameOver || state.playerStats !== before.playerStats;
    if (state.gameOver.active && isNews) storeRun(state);
  });
}
