import { type RefObject, useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { blameUpdate, describeFailedStart } from '../view/connection/failed-start';
import type { UiAdapter } from '../view/interface/game-ui-state';
import { gameUiStore } from '../view/interface/game-ui-store';
import { createUiAdapter } from '../view/interface/ui-adapter';
import type { CharacterCreationConfig } from '../view/view-core';
import type { WorldView } from '../view/world-view';
import { appStore } from './app-state';
import { installDebugConsoleHelpers } from './debug-console';

/** The 3D view is most of the program, so it loads while the player already sees the first screen. */
let loadingView = loadView();

/** A failure is reported when a game is started. */
function loadView() {
  const loading = import('../view/world-view');
  loading.catch(() => {});
  return loading;
}

/** Keeps one view for the game to run, from the start of the game until the player leaves it. */
export function useWorldView(mountElement: RefObject<HTMLElement | null>): void {
  const config = useStore(appStore, (state) => state.characterCreationConfig);
  const clientOptions = useStore(appStore, (state) => state.appliedClientOptions);
  const view = useStore(gameUiStore, (state) => state.engineController);
  const [uiAdapter] = useState(createUiAdapter);

  useEffect(
    () => (config ? runView(config, uiAdapter, mountElement.current) : undefined),
    [config, uiAdapter, mountElement],
  );

  // While the player is asked whether a controller may be used, the controller can already answer.
  const isControllerInQuestion = useStore(appStore, (state) => state.controllerSupportPromptVisible);
  useEffect(() => {
    const controllerEnabled = clientOptions.controllerEnabled || isControllerInQuestion;
    view?.setClientOptions({ ...clientOptions, controllerEnabled });
  }, [view, clientOptions, isControllerInQuestion]);
}

/** Returns what ends the game. */
function runView(
  characterCreationConfig: CharacterCreationConfig,
  uiAdapter: UiAdapter,
  mountElement: HTMLElement | null,
): () => void {
  let isLeft = false;
  let view: WorldView | null = null;

  const start = async () => {
    try {
      // It may have failed for a moment only.
      loadingView = loadingView.catch(loadView);
      const { WorldView } = await loadingView.catch(blameUpdate);
      if (isLeft) return;
      const clientOptions = appStore.getState().appliedClientOptions;
      view = new WorldView({ mountElement, uiAdapter, characterCreationConfig, clientOptions });
      gameUiStore.getState().setEngineController(view);
      installDebugConsoleHelpers(view);
    } catch (error) {
      if (!isLeft) showFailedStart(uiAdapter, error);
    }
  };
  uiAdapter.setLoadingVisible(true);
  void start();

  return () => {
    isLeft = true;
    view?.dispose();
    gameUiStore.getState().setEngineController(null);
  };
}

function showFailedStart(uiAdapter: UiAdapter, error: unknown): void {
  console.error('Failed to create the 3D view:', error);
  const failure = describeFailedStart(error);
  uiAdapter.setGameMessages([failure.reason]);
  uiAdapter.setGameFailure(failure);
  uiAdapter.setConnectionStatus('Error', 'error');
  uiAdapter.setLoadingVisible(false);
}
