// @vitest-environment happy-dom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  CLOSE_CONTROLLER_ACTION_WHEEL_EVENT,
  TOGGLE_CONTROLLER_ACTION_WHEEL_EVENT,
} from '../../../config/window-events';
import { createEmptyGameOverState } from '../../../view/interface/game-ui-state';
import { gameUiStore } from '../../../view/interface/game-ui-store';
import type { WorldView } from '../../../view/world-view';
import { startFixtureGame } from '../../app-fixture';
import { closePauseMenu, openPauseMenu } from '../../app-handlers';
import { type AppState, appStore } from '../../app-state';
import { useClosingRules } from '../../closing-rules';
import { useInterfaceDialog, useOverlayFocus } from '../../dialogs/overlay-focus';
import { handleAppEscapeKey } from '../../escape-key';
import { CommandBars } from './command-bars';

/**
 * Holds the view's methods that these tests reach. Opening any panel also calls
 * dismissFpsCrosshairContextMenu, so without that mock every toggle would throw.
 */
const view = {
  runQuickAction: vi.fn(),
  runExtendedCommand: vi.fn(),
  toggleInventoryDialog: vi.fn(),
  repeatLastAction: vi.fn(),
  dismissFpsCrosshairContextMenu: vi.fn(),
};

/**
 * The bars only disable some of their buttons while the game asks something. The hooks beside them
 * are there for the rest of what the tests expect, such as an open sheet that closes then.
 */
function Hud() {
  useClosingRules();
  useOverlayFocus();
  useInterfaceDialog();
  return <CommandBars />;
}

const setApp = (state: Partial<AppState>) => act(() => appStore.setState(state));
/**
 * The store merges only the top level, so the other options have to be copied or they would be
 * lost.
 */
const setOptions = (options: Partial<AppState['appliedClientOptions']>) =>
  setApp({ appliedClientOptions: { ...appStore.getState().appliedClientOptions, ...options } });
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
/**
 * Gives the text, not the accessible name. On touch screens the line break adds no character, so
 * the list has 'Menu /Actions', while press finds the same button by its label 'Menu / Actions'.
 */
const listButtons = () => screen.queryAllByRole('button').map((button) => button.textContent);
const hasKeys = () => gameUiStore.getState().interfaceDialog !== null;

beforeEach(() => {
  startFixtureGame();
  gameUiStore.setState({ engineController: view as Partial<WorldView> as WorldView });
  render(<Hud />);
});
afterEach(() => {
  // The mocks are shared by all tests, so calls left over from one would break the exact counts of
  // the next.
  vi.clearAllMocks();
  cleanup();
});

test('a mouse alone reaches every command and the pause menu', () => {
  expect(listButtons()).toEqual(['Character', 'Inventory', 'Menu / Actions']);
  press('Menu / Actions');
  press('Extended');
  // The name may stand in both sections of the list, where getByRole would throw, so the first
  // match is taken.
  fireEvent.click(screen.getAllByRole('button', { name: 'pray' })[0]);
  expect(view.runExtendedCommand).toHaveBeenCalledExactlyOnceWith('pray');
  press('Menu / Actions');
  // Escape is used up by closing the sheet. Both values are false because it must not open the
  // pause menu as well.
  act(() => void handleAppEscapeKey());
  expect([hasKeys(), appStore.getState().pauseMenuOpen]).toEqual([false, false]);
  press('Menu / Actions');
  press('Menu');
  expect(appStore.getState()).toMatchObject({ mobileActionSheetOpen: false, pauseMenuOpen: true });
  act(closePauseMenu);
});

test('commands wait while the game asks something', () => {
  press('Menu / Actions');
  act(() => gameUiStore.getState().setDirectionQuestion('In what direction?'));
  expect([hasKeys(), listButtons()]).toEqual([false, ['Character', 'Inventory', 'Menu / Actions']]);
  // The button is disabled while the question stands, so this click changes nothing.
  press('Menu / Actions');
  expect(hasKeys()).toBe(false);
  act(() => gameUiStore.getState().setDirectionQuestion(null));
  press('Menu / Actions');
  expect(hasKeys()).toBe(true);
});

test('in debug mode a mouse has buttons for the commands of that, too', () => {
  setApp({
    characterCreationConfig: { mode: 'create', playMode: 'normal', initOptions: ['playmode:debug'] },
  });
  press('Wizard');
  expect(hasKeys()).toBe(true);
  press('Wish (#wizwish): Create an item, trap, or terrain.');
  expect(view.runExtendedCommand).toHaveBeenCalledWith('wizwish');
  expect(hasKeys()).toBe(false);
  press('Wizard');
  act(() => void handleAppEscapeKey());
  expect([hasKeys(), appStore.getState().pauseMenuOpen]).toEqual([false, false]);
  // With a controller the desktop bar goes away, and as sheet and wheel are closed, no button is
  // left.
  setOptions({ controllerEnabled: true });
  expect(listButtons()).toEqual([]);
});

test('on touch screens everything has its button, and one list at a time is open', () => {
  setApp({ isCoarsePointer: true });
  act(() => gameUiStore.setState({ repeatActionVisible: true }));
  expect(listButtons()).toEqual([
    'Character',
    'Inventory',
    'Log',
    'Pick Up',
    'Search',
    'Menu /Actions',
    'Repeat',
  ]);
  press('Search');
  press('Repeat');
  expect(view.runQuickAction).toHaveBeenCalledExactlyOnceWith('search');
  expect(view.repeatLastAction).toHaveBeenCalledOnce();

  press('Menu / Actions');
  press('Kick');
  expect(view.runExtendedCommand).toHaveBeenCalledExactlyOnceWith('kick');
  press('Menu / Actions');
  press('Extended');
  press('Back');
  // Going back replaces the button that had the focus, so the sheet gives it to the entry that led
  // to the list.
  expect(document.activeElement?.textContent).toBe('Extended');
  press('Extended');
  fireEvent.click(screen.getAllByRole('button', { name: 'attributes' })[0]);
  // This command asks for the character sheet in the app's own state and closes the sheet of
  // actions on the way.
  expect(appStore.getState()).toMatchObject({ mobileActionSheetOpen: false, characterSheetRequested: true });

  press('Log');
  press('Menu / Actions');
  // Opening the sheet closes the log, and its mode is quick again although it was last left in the
  // extended list.
  expect(appStore.getState()).toMatchObject({ mobileMessageLogOpen: false, mobileActionSheetMode: 'quick' });
  act(openPauseMenu);
  expect(appStore.getState()).toMatchObject({ mobileActionSheetOpen: false, pauseMenuOpen: true });

  // Without the live log its button keeps its place in the bar but can't be pressed.
  setOptions({ liveMessageLog: false });
  expect(screen.getByRole('button', { name: 'Log' })).toHaveProperty('disabled', true);
  press('Menu / Actions');
  const gameOver = { ...createEmptyGameOverState(), tombstoneLines: ['RIP'] };
  act(() => gameUiStore.setState({ gameOver, newGamePrompt: { visible: true, reason: null } }));
  expect([listButtons(), appStore.getState().mobileActionSheetOpen]).toEqual([[], false]);
});

test('the controller opens the wheel, which shows what is chosen', () => {
  // The events must be cancelable, since the wheel answers with preventDefault, and dispatchEvent
  // returns false only if that took effect.
  const send = (type: string) => act(() => window.dispatchEvent(new Event(type, { cancelable: true })));
  const wheel = () => document.querySelector('.vrl-controller-action-wheel-dialog.is-visible');
  const chosen = () => document.querySelector('.is-chosen')?.textContent;
  act(() => {
    expect(window.dispatchEvent(new Event(TOGGLE_CONTROLLER_ACTION_WHEEL_EVENT, { cancelable: true }))).toBe(
      false,
    );
  });
  // The first wedge, index 0, is chosen on opening, and the attribute counts from 1.
  expect([chosen(), wheel()?.querySelector('[data-chosen]')?.getAttribute('data-chosen')]).toEqual([
    'Wait',
    '1',
  ]);
  // Loot has index 8 among 15 wedges of 24 degrees. Counted from -90, that is 8 * 24 - 90 = 102.
  act(() => document.querySelector<HTMLElement>('[data-vrl-wheel-angle="102.00"]')?.focus());
  expect(chosen()).toBe('Loot');
  press('Loot');
  expect(view.runQuickAction).toHaveBeenCalledExactlyOnceWith('loot');
  expect(wheel()).toBeNull();

  send(TOGGLE_CONTROLLER_ACTION_WHEEL_EVENT);
  // Loot was chosen before, but opening the wheel sets the index back to 0.
  expect(chosen()).toBe('Wait');
  press('Extended');
  expect(wheel()?.className).toContain('is-extended');
  act(() => expect(handleAppEscapeKey()).toBe(true));
  send(TOGGLE_CONTROLLER_ACTION_WHEEL_EVENT);
  expect(wheel()?.className).toContain('is-quick');
  send(CLOSE_CONTROLLER_ACTION_WHEEL_EVENT);
  expect(wheel()).toBeNull();

  // While the game loads, neither layout is active, so the request is answered but opens nothing.
  act(() => gameUiStore.setState({ loadingVisible: true }));
  send(TOGGLE_CONTROLLER_ACTION_WHEEL_EVENT);
  expect(wheel()).toBeNull();
});
