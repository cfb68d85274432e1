import { useEffect } from 'react';
import { useStore } from 'zustand';
import type { RuntimeVersion } from '../../config/runtime-version';
import type { GameUiState } from '../../view/interface/game-ui-state';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { appStore, getActiveRuntimeVersion } from '../app-state';
import { saveRunSnapshot } from './run-archive';
import { RunJournal } from './run-journal';

/** Every game has its own journal, which is stored when the game is over. No component is drawn again for it. */
export function useRunJournal(): void {
  const game = useStore(appStore, (state) => state.characterCreationConfig);
  useEffect(() => (game ? keepRunJournal(getActiveRuntimeVersion(appStore.getState())) : undefined), [game]);
}

/** Returns what ends it. What the last game has left in the store is not looked at. */
function keepRunJournal(runtimeVersion: RuntimeVersion): () => void {
  const journal = new RunJournal(runtimeVersion);
  let lastSignature = '';
  /** With the id of the stored run: saves follow each other, so that one run keeps one record. */
  let saving = Promise.resolve('');

  const storeRun = ({ playerStats, inventory, gameOver }: GameUiState) => {
    const { deathMessage, tombstoneLines, telemetry, postmortemReports } = gameOver;
    const { name, score, time } = playerStats;
    const signature = JSON.stringify([name, score, time, deathMessage, telemetry, postmortemReports]);
    if (signature === lastSignature) return;
    lastSignature = signature;
    journal.noteEnd(deathMessage, playerStats);
    const run = {
      runtimeVersion,
      playerStats,
      hero: journal.hero,
      inventoryItems: inventory.items,
      timeline: journal.timeline,
      deathMessage,
      tombstoneLines,
      telemetry,
      postmortemReports,
    };
    saving = saving.then((id) =>
      saveRunSnapshot({ ...run, id }).catch((error) => {
        console.warn('Failed to save top score detail snapshot:', error);
        return id;
      }),
    );
  };

  return gameUiStore.subscribe((state, before) => {
    if (state.playerStats !== before.playerStats) journal.noteStatus(state.playerStats);
    if (state.gameMessages !== before.gameMessages) {
      journal.noteMessages(state.gameMessages, state.playerStats);
    }
    const { active, promptReady } = state.gameOver;
    const isNews = state.gameOver !== before.gameOver || state.playerStats !== before.playerStats;
    if (active && promptReady && isNews) storeRun(state);
  });
}
