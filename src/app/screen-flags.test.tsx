// @vitest-environment happy-dom
import { act, render } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import type { GameUiState } from '../view/interface/game-ui-state';
import { gameUiStore } from '../view/interface/game-ui-store';
import { type AppState, appStore, createAppState } from './app-state';
import { deriveScreenFlags, useInterfaceDialog } from './screen-flags';

/**
 * Hooks run only inside a component, so this one exists to mount the hook and draws nothing.
 */
function Interface() {
  useInterfaceDialog();
  return null;
}

// Both stores are module singletons that outlive a test. The second argument true replaces the
// whole interface state, so that no key set by an earlier row stays behind.
beforeEach(() => {
  appStore.setState({ ...createAppState(), characterCreationConfig: { mode: 'random', playMode: 'normal' } });
  gameUiStore.setState(gameUiStore.getInitialState(), true);
});

const item = { accelerator: 'a', itemText: '3 apples' };
/**
 * For deriveScreenFlags this flag alone means a finished game, so the rows need no gameOver
 * fields.
 */
const ended: Partial<GameUiState> = { newGamePrompt: { visible: true, reason: null } };

// Each row gives the changes to both stores and the dialog expected from them. An item's menu
// counts as none, and so does the prompt for a new game while a text still covers it.
test.each<[string, Partial<AppState>, Partial<GameUiState>, GameUiState['interfaceDialog']]>([
  ['no dialog', {}, {}, null],
  ['a confirmation', { confirmation: {} as never }, {}, 'other'],
  ['the pause menu', { pauseMenuOpen: true }, {}, 'other'],
  ['the options over it', { pauseMenuOpen: true, optionsDialogOpen: true }, {}, 'options'],
  [
    'a pad that is bound there',
    { optionsDialogOpen: true, controllerBindingCapture: {} as never },
    {},
    'controller-binding',
  ],
  ["an item's menu", { inventoryContextMenu: { ...item, pressX: 0 } }, {}, null],
  ['how many to drop', { dropCountDialog: { ...item, maxCount: 3 } }, {}, 'other'],
  ['the prompt for a new game', {}, ended, 'other'],
  ['that prompt behind a text', {}, { ...ended, infoMenu: { title: '', lines: [] } }, null],
])('the view hears of %s', (_name, app, game, dialog) => {
  const { unmount } = render(<Interface />);
  // act runs the effects that the store changes cause before the expectation reads the result.
  act(() => {
    appStore.setState(app);
    gameUiStore.setState(game);
  });
  expect(gameUiStore.getState().interfaceDialog).toBe(dialog);
  unmount();
  // Unmounting must take the value back, or the view would go on believing that a dialog is open.
  expect(gameUiStore.getState().interfaceDialog).toBeNull();
});

test('a game that runs waits for a tileset, not for itself', () => {
  const app = { ...appStore.getState(), optionsDialogOpen: true };
  const waitsForTileset = (connectionState: GameUiState['connectionState']) =>
    deriveScreenFlags(app, { ...gameUiStore.getState(), loadingVisible: true, connectionState })
      .tilesetLoading;
  expect([waitsForTileset('starting'), waitsForTileset('running')]).toEqual([false, true]);
});
