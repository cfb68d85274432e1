// @vitest-environment happy-dom
import { act, render } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import type { GameUiState } from '../view/interface/game-ui-state';
import { gameUiStore } from '../view/interface/game-ui-store';
import { type AppState, appStore, createAppState } from './app-state';
import { useInterfaceDialog } from './screen-flags';

function Interface({ isConfirmationOpen }: { isConfirmationOpen: boolean }) {
  useInterfaceDialog(isConfirmationOpen);
  return null;
}

beforeEach(() => {
  appStore.setState({ ...createAppState(), characterCreationConfig: { mode: 'random', playMode: 'normal' } });
  gameUiStore.setState(gameUiStore.getInitialState(), true);
});

const item = { accelerator: 'a', itemText: '3 apples' };
const ended: Partial<GameUiState> = { newGamePrompt: { visible: true, reason: null } };

test.each<[string, Partial<AppState>, Partial<GameUiState>, boolean, GameUiState['interfaceDialog']]>([
  ['no dialog', {}, {}, false, null],
  ['a confirmation', {}, {}, true, 'other'],
  ['the pause menu', { pauseMenuOpen: true }, {}, false, 'other'],
  ['the options over it', { pauseMenuOpen: true, optionsDialogOpen: true }, {}, false, 'options'],
  ["an item's menu", { inventoryContextMenu: { ...item, pressX: 0 } }, {}, false, null],
  ['how many to drop', { dropCountDialog: { ...item, maxCount: 3 } }, {}, false, 'other'],
  ['the prompt for a new game', {}, ended, false, 'other'],
  ['that prompt behind a text', {}, { ...ended, infoMenu: { title: '', lines: [] } }, false, null],
])('the view hears of %s', (_name, app, game, isConfirmationOpen, dialog) => {
  const { unmount } = render(<Interface isConfirmationOpen={isConfirmationOpen} />);
  act(() => {
    appStore.setState(app);
    gameUiStore.setState(game);
  });
  expect(gameUiStore.getState().interfaceDialog).toBe(dialog);
  unmount();
  expect(gameUiStore.getState().interfaceDialog).toBeNull();
});
