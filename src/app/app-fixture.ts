/*
 * Replaces the contents of both stores, so that a test starts in a running game whatever ran
 * before it.
 */
import { gameUiStore } from '../view/interface/game-ui-store';
import { appStore, createAppState } from './app-state';

/** Both stores as they are in the middle of a game. */
export function startFixtureGame(): void {
  // The atlas is taken apart to mark it as loaded while its other fields keep their defaults.
  const { activeTilesetAtlas, ...state } = createAppState();
  appStore.setState(
    {
      ...state,
      clientOptionsHydrated: true,
      characterPreferencesHydrated: true,
      startupInitOptionsHydrated: true,
      activeTilesetAtlas: { state: { ...activeTilesetAtlas.state, loaded: true }, image: null },
      characterCreationConfig: { mode: 'random', playMode: 'normal' },
    },
    true,
  );
  // The initial state also brings the store's functions, which a full replacement would otherwise
  // remove.
  const game = gameUiStore.getInitialState();
  gameUiStore.setState({ ...game, loadingVisible: false, connectionState: 'running' }, true);
}
