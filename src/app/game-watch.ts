import { useEffect } from 'react';
import { useStore } from 'zustand';
import { waitForEndingWorkers } from '../view/connection/runtime-worker-bridge';
import { gameUiStore } from '../view/interface/game-ui-store';
import { appStore } from './app-state';
import { unlockBuild } from './saves/build-lock';

/** After so long the player is offered a way back. The game still begins if it gets ready after all. */
const LONG_LOADING_MS = 30_000;

/** Watches over a game from outside: how long it takes to load, and when its files are free for others again. */
export function useGameWatch(): void {
  const game = useStore(appStore, (state) => state.characterCreationConfig);
  const isLoading = useStore(gameUiStore, (state) => state.loadingVisible);

  useEffect(() => {
    if (!game || !isLoading) return;
    const { setGameFailure } = gameUiStore.getState();
    const timer = setTimeout(() => setGameFailure({ kind: 'not_answering', reason: '' }), LONG_LOADING_MS);
    return () => {
      clearTimeout(timer);
      if (gameUiStore.getState().gameFailure?.kind === 'not_answering') setGameFailure(null);
    };
  }, [game, isLoading]);

  const hasGame = game !== null;
  useEffect(() => {
    if (hasGame) return () => void waitForEndingWorkers().then(unlockBuild);
  }, [hasGame]);
}
