/*
 * Checks that deriveScreenFlags, called as a plain function on store snapshots, reports a missing
 * tileset only once the connection runs.
 */
import { beforeEach, expect, test } from 'vitest';
import type { GameUiState } from '../view/interface/game-ui-state';
import { gameUiStore } from '../view/interface/game-ui-store';
import { appStore, createAppState } from './app-state';
import { deriveScreenFlags } from './screen-flags';

beforeEach(() => {
  appStore.setState({ ...createAppState(), characterCreationConfig: { mode: 'random', playMode: 'normal' } });
  gameUiStore.setState(gameUiStore.getInitialState(), true);
});

test('a game that runs waits for a tileset, not for itself', () => {
  const app = { ...appStore.getState(), optionsDialogOpen: true };
  const waitsForTileset = (connectionState: GameUiState['connectionState']) =>
    deriveScreenFlags(app, { ...gameUiStore.getState(), loadingVisible: true, connectionState })
      .tilesetLoading;
  // With the options dialog open the atlas isn't looked at, so the connection state decides alone:
  // "starting" gives false, "running" gives true.
  expect([waitsForTileset('starting'), waitsForTileset('running')]).toEqual([false, true]);
});
