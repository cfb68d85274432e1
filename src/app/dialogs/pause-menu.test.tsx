// @vitest-environment happy-dom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { startFixtureGame } from '../app-fixture';
import { leaveSavedGames, openPauseMenu } from '../app-handlers';
import { appStore } from '../app-state';
import { quitApplication } from '../host-application';
import { selectRuntimeVersion } from '../start-screens/start-choices';
import { VariantScreen } from '../start-screens/variant-screen';
import { GlobalConfirmationDialog } from './confirmation-dialog';
import { NewGameDialog } from './new-game-dialog';
import { PauseMenu } from './pause-menu';

// Without a factory, Vitest replaces each function of the module with a spy that does nothing, so
// a test can count the calls of quitApplication without ending anything.
vi.mock('../host-application');

let stopLeaving: () => void = () => {};

function Page() {
  return (
    <>
      <VariantScreen />
      <PauseMenu />
      <NewGameDialog />
      <GlobalConfirmationDialog />
    </>
  );
}

// The game has to be in the store before the page is drawn, and leaveSavedGames must be at work
// before a test sets the prompt.
beforeEach(() => {
  startFixtureGame();
  stopLeaving = leaveSavedGames();
  render(<Page />);
});
afterEach(() => {
  stopLeaving();
  cleanup();
});

const game = () => appStore.getState().characterCreationConfig;
/**
 * The async act lets promises settle and React draw again before the next step, which matters
 * where a click opens a confirmation that is awaited.
 */
const press = (name: string) => act(async () => fireEvent.click(screen.getByRole('button', { name })));

test('a saved game gives way to the first screen, which tells of it until the player goes on', () => {
  // No button is pressed here: the prompt with isHeroSaved set is enough to end the game and bring
  // back the first screen.
  act(() => gameUiStore.getState().setNewGamePrompt({ visible: true, reason: null, isHeroSaved: true }));
  expect(game()).toBeNull();
  expect(screen.getByRole('status').textContent).toBe('Your game is saved.');
  expect(screen.queryByText('Return to main menu?')).toBeNull();
  act(() => selectRuntimeVersion('3.6.7'));
  expect(appStore.getState().hasSavedGame).toBe(false);
});

test('a hero who cannot be stored is only given up knowingly', async () => {
  // With playsWithoutStorage set, the menu drops its save entry and sends both ways out through
  // giveUpHero.
  act(() =>
    appStore.setState({
      characterCreationConfig: { mode: 'random', playMode: 'normal', playsWithoutStorage: true },
    }),
  );
  act(openPauseMenu);
  expect(screen.queryByRole('button', { name: 'Save game' })).toBeNull();
  await press('Exit to main menu');
  expect(screen.getByRole('alertdialog').textContent).toContain('If you leave, your hero is lost.');
  await press('Cancel');
  expect(game()).not.toBeNull();

  // Quitting waits for the same answer. The spy must stay uncalled while the question is open, and
  // is called once the loss is accepted.
  await press('Quit Game');
  expect(quitApplication).not.toHaveBeenCalled();
  await press('Leave without saving');
  expect(quitApplication).toHaveBeenCalledOnce();
  expect(game()).toBeNull();
});
