// @vitest-environment happy-dom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { gameUiStore } from '../view/interface/game-ui-store';
import type { WorldView } from '../view/world-view';
import { startFixtureGame } from './app-fixture';
import { type AppState, appStore } from './app-state';
import { GlobalConfirmationDialog } from './dialogs/confirmation-dialog';
import { requestConfirmation } from './dialogs/confirmation-flow';
import { ControllerSupportPrompt } from './dialogs/controller-support-prompt';
import { InventoryDialog } from './dialogs/inventory/inventory-dialog';
import { PauseMenu } from './dialogs/pause-menu';
import { useAppEscapeKey } from './escape-key';
import { OptionsDialog } from './settings/options-dialog/options-dialog';
import { openOptionsDialog } from './settings/options-dialog/options-dialog-flow';

const saveGame = vi.fn();
/**
 * Hears Escape only if the app has let it pass, since the hook stops the events it handles.
 */
const onKeyPastApp = vi.fn();

function Game() {
  useAppEscapeKey();
  return (
    <>
      <InventoryDialog />
      <PauseMenu />
      <OptionsDialog />
      <ControllerSupportPrompt />
      <GlobalConfirmationDialog />
      <input />
    </>
  );
}

/**
 * Puts a changed copy into the store. The copy keeps what earlier calls have set, so a test can
 * change one method and leave the others.
 */
function changeView(view: Partial<WorldView>): void {
  const engineController = { ...gameUiStore.getState().engineController, ...view } as WorldView;
  gameUiStore.setState({ engineController });
}

beforeEach(() => {
  startFixtureGame();
  // Neither busy nor typing: in this state Escape may pause the game. Single cases below override
  // one of the two.
  changeView({ saveGame, isGameBusy: () => false, isTyping: () => false });
  render(<Game />);
  // Registered without capture, so it comes after the hook's capturing listener on the same
  // window.
  window.addEventListener('keydown', onKeyPastApp);
});
afterEach(() => {
  window.removeEventListener('keydown', onKeyPastApp);
  vi.clearAllMocks();
  cleanup();
  document.body.replaceChildren();
});

const pressEscape = (target: Element = document.body) => fireEvent.keyDown(target, { key: 'Escape' });
/**
 * Asks for the visible menu, so the result is undefined also when a closed one is still in the
 * page.
 */
const menuText = () => document.querySelector('#pause-menu-dialog.is-visible')?.textContent;
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

test('Escape pauses the game, goes back from the question to the menu, and resumes', () => {
  pressEscape();
  expect(menuText()).toMatch(/^NetHack 3.6.7—Game PausedResume/);
  press('Exit to main menu');
  expect(menuText()).toMatch(/^Do you want to save/);
  pressEscape();
  expect(menuText()).toMatch(/Resume/);
  pressEscape();
  expect(menuText()).toBeUndefined();
  // All three presses meant something to the app, so none of them got further.
  expect(onKeyPastApp).not.toHaveBeenCalled();
});

test('the player leaves the game with or without saving it', () => {
  pressEscape();
  press('Exit to main menu');
  press('Yes');
  expect(saveGame, 'the game need not ask again').toHaveBeenCalledExactlyOnceWith(true);
  expect(menuText()).toBeUndefined();
  // A requested save leaves the configuration in place, whereas leaving without saving, below,
  // clears it at once.
  expect(appStore.getState().characterCreationConfig).not.toBeNull();

  // The stubbed save does nothing, so the game still runs and can be paused again.
  pressEscape();
  press('Exit to main menu');
  press('No');
  expect(appStore.getState()).toMatchObject({ characterCreationConfig: null, startupStep: 'variant' });
  expect(saveGame).toHaveBeenCalledTimes(1);
});

// Each row brings about one state in which the key belongs to the game. The press must then open
// no menu and must reach the listener behind the app.
test.each<[string, () => void]>([
  ['a question', () => gameUiStore.setState({ question: {} as never })],
  [
    'the inventory',
    () => gameUiStore.setState(({ inventory }) => ({ inventory: { ...inventory, visible: true } })),
  ],
  ['the choice of a place', () => gameUiStore.setState({ positionInputActive: true })],
  ['the "#" prompt', () => changeView({ isTyping: () => true })],
  ['a game that is still busy, and may ask something next', () => changeView({ isGameBusy: () => true })],
  ['a game that has ended', () => gameUiStore.setState({ connectionState: 'error' })],
])('Escape is left to %s', (_owner, open) => {
  act(open);
  pressEscape();
  expect(menuText()).toBeUndefined();
  expect(onKeyPastApp).toHaveBeenCalledTimes(1);
});

test('a second press right after one for the game means no more than the first', () => {
  // With a question open the press is left to the game, and the hook remembers when that was.
  act(() => gameUiStore.setState({ question: {} as never }));
  pressEscape();
  act(() => gameUiStore.setState({ question: null }));
  // The question is gone, but far less than 400 ms have passed since the last press, so this one
  // does not pause.
  pressEscape();
  expect(menuText()).toBeUndefined();

  // From here on events claim to be 500 ms later, which is past the 400 ms in which a second press
  // is ignored.
  vi.spyOn(Event.prototype, 'timeStamp', 'get').mockReturnValue(performance.now() + 500);
  // A repeated event counts as 0 ms after the last press whatever its time says, so even 500 ms do
  // not help it.
  fireEvent.keyDown(document.body, { key: 'Escape', repeat: true });
  expect(menuText(), 'nor does the same press, held for long').toBeUndefined();
  // A fresh press at the same pretended time is judged by its 500 ms and opens the menu.
  pressEscape();
  expect(menuText()).toMatch(/Resume/);
  vi.restoreAllMocks();
});

test('Escape answers one thing at a time, a confirmation first', async () => {
  const getOpen = () => {
    const { pauseMenuOpen, optionsDialogOpen, controllerSupportPromptVisible }: AppState =
      appStore.getState();
    return { pauseMenuOpen, optionsDialogOpen, controllerSupportPromptVisible };
  };
  // No dialog is open, so the text field keeps the key however often it is pressed.
  pressEscape(screen.getByRole('textbox'));
  expect(menuText(), 'a field keeps the key').toBeUndefined();

  // The press in the field was not one for the game and started no waiting time, so this one
  // pauses at once.
  pressEscape();
  act(openOptionsDialog);
  appStore.setState({ controllerSupportPromptVisible: true });
  // Kept outside act because the promise stays open until Escape answers it further down.
  let answer: Promise<boolean> | undefined;
  act(() => {
    answer = requestConfirmation({ message: 'Sure?' });
  });
  pressEscape();
  expect(await answer).toBe(false);
  // The confirmation took the key for itself, and the three things below it are still open.
  expect(getOpen()).toEqual({
    pauseMenuOpen: true,
    optionsDialogOpen: true,
    controllerSupportPromptVisible: true,
  });
  pressEscape();
  expect(getOpen().controllerSupportPromptVisible).toBe(false);
  // Dismissing the prompt by key counts as an answer to it.
  expect(appStore.getState()).toMatchObject({ controllerSupportPromptAnswered: true });
  // An awaited act also lets pending promises settle, so the flags are read after the dialog has
  // finished closing.
  await act(async () => pressEscape());
  expect(getOpen(), 'what lies on top goes first').toMatchObject({
    pauseMenuOpen: true,
    optionsDialogOpen: false,
  });
  pressEscape();
  expect(getOpen().pauseMenuOpen).toBe(false);
});
