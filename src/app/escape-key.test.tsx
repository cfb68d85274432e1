// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { gameUiStore } from '../view/interface/game-ui-store';
import type { WorldView } from '../view/world-view';
import { openOptionsDialog } from './app-handlers';
import { type AppState, appStore, createAppState } from './app-state';
import { type Confirmation, useConfirmationDialog } from './dialogs/confirmation-dialog';
import { PauseMenu } from './dialogs/pause-menu';
import { useAppEscapeKey } from './escape-key';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
let root: Root;
let confirmation: Confirmation;
const sendInput = vi.fn();
const onKeyPastApp = vi.fn();

function Game() {
  confirmation = useConfirmationDialog();
  useAppEscapeKey(confirmation);
  return (
    <>
      <PauseMenu />
      <input />
    </>
  );
}

beforeEach(async () => {
  const { activeTilesetAtlas, ...state } = createAppState();
  const loadedAtlas = { state: { ...activeTilesetAtlas.state, loaded: true }, image: null };
  appStore.setState(
    {
      ...state,
      activeTilesetAtlas: loadedAtlas,
      characterCreationConfig: { mode: 'random', playMode: 'normal' },
    },
    true,
  );
  gameUiStore.setState(gameUiStore.getInitialState(), true);
  gameUiStore.setState({
    loadingVisible: false,
    connectionState: 'running',
    engineController: { sendInput } as Partial<WorldView> as WorldView,
  });
  root = createRoot(document.body.appendChild(document.createElement('div')));
  await act(async () => root.render(<Game />));
  window.addEventListener('keydown', onKeyPastApp);
});
afterEach(async () => {
  window.removeEventListener('keydown', onKeyPastApp);
  vi.clearAllMocks();
  await act(async () => root.unmount());
  document.body.replaceChildren();
});

const pressEscape = (target: EventTarget = document.body) =>
  act(async () => void target.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true })));
const menuText = () => document.getElementById('pause-menu-dialog')?.textContent;
const press = (label: string) =>
  act(async () =>
    [...document.querySelectorAll('button')].find((each) => each.textContent === label)?.click(),
  );

test('Escape pauses the game, goes back from the question to the menu, and resumes', async () => {
  await pressEscape();
  expect(menuText()).toMatch(/^NetHack 3.6.7—Game PausedResume/);
  await press('Exit to main menu');
  expect(menuText()).toMatch(/^Do you want to save/);
  await pressEscape();
  expect(menuText()).toMatch(/Resume/);
  await pressEscape();
  expect(menuText()).toBeUndefined();
  expect(onKeyPastApp).not.toHaveBeenCalled();
});

test('the player leaves the game with or without saving it', async () => {
  await pressEscape();
  await press('Exit to main menu');
  await press('Yes');
  expect(sendInput).toHaveBeenCalledExactlyOnceWith('S');
  expect(menuText()).toBeUndefined();
  expect(appStore.getState().characterCreationConfig).not.toBeNull();

  await pressEscape();
  await press('Exit to main menu');
  await press('No');
  expect(appStore.getState()).toMatchObject({ characterCreationConfig: null, startupStep: 'variant' });
  expect(sendInput).toHaveBeenCalledTimes(1);
});

test.each<[string, () => void]>([
  ['a question', () => gameUiStore.setState({ question: {} as never })],
  [
    'the inventory',
    () => gameUiStore.setState(({ inventory }) => ({ inventory: { ...inventory, visible: true } })),
  ],
  ['the choice of a place', () => gameUiStore.setState({ positionInputActive: true })],
  [
    'the "#" prompt',
    () => document.body.insertAdjacentHTML('beforeend', '<p class="vrl-meta-command is-visible">'),
  ],
  ['a game that has ended', () => gameUiStore.setState({ connectionState: 'error' })],
])('Escape is left to %s', async (_owner, open) => {
  await act(async () => open());
  await pressEscape();
  expect(menuText()).toBeUndefined();
  expect(onKeyPastApp).toHaveBeenCalledTimes(1);
});

test('Escape answers one thing at a time, a confirmation first', async () => {
  const getOpen = () => {
    const { pauseMenuOpen, optionsDialogOpen, controllerSupportPromptVisible }: AppState =
      appStore.getState();
    return { pauseMenuOpen, optionsDialogOpen, controllerSupportPromptVisible };
  };
  await pressEscape(document.querySelector('input') as Element);
  expect(menuText(), 'a field keeps the key').toBeUndefined();

  await pressEscape();
  await act(async () => openOptionsDialog());
  appStore.setState({ controllerSupportPromptVisible: true });
  let answer: Promise<boolean> | undefined;
  await act(async () => {
    answer = confirmation.requestConfirmation({ message: 'Sure?' });
  });
  await pressEscape();
  expect(await answer).toBe(false);
  expect(getOpen()).toEqual({
    pauseMenuOpen: true,
    optionsDialogOpen: true,
    controllerSupportPromptVisible: true,
  });
  await pressEscape();
  expect(getOpen().controllerSupportPromptVisible).toBe(false);
  expect(appStore.getState()).toMatchObject({ controllerSupportPromptAnswered: true });
  await pressEscape();
  expect(getOpen()).toMatchObject({ pauseMenuOpen: false, optionsDialogOpen: true });
  await pressEscape();
  expect(getOpen().optionsDialogOpen).toBe(false);
});
