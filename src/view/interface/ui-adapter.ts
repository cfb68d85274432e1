import type { UiAdapter } from './game-ui-state';
import { gameUiStore } from './game-ui-store';

/** The adapter that publishes into the page's store. One serves every view. */
export function createUiAdapter(): UiAdapter {
  const store = gameUiStore.getState();
  return { ...store, setStatus: store.setStatusText };
}
