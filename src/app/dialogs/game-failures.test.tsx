// @vitest-environment happy-dom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { GameFailure, UnwrittenFiles } from '../../view/interface/game-ui-state';
import { gameUiStore } from '../../view/interface/game-ui-store';
import type { WorldView } from '../../view/world-view';
import { startFixtureGame } from '../app-fixture';
import { appStore } from '../app-state';
import { handleAppEscapeKey } from '../escape-key';
import { RuntimeStartErrorDialog } from './runtime-start-error-dialog';
import { UnwrittenFilesDialog } from './unwritten-files-dialog';

/**
 * Made once for all the tests and reset by nothing here, so the count of one below also needs the
 * failures in the table to leave it uncalled.
 */
const retryFileWrite = vi.fn();

beforeEach(() => {
  startFixtureGame();
  const engineController = { retryFileWrite } as Partial<WorldView> as WorldView;
  gameUiStore.setState({ engineController });
  render(
    <>
      <UnwrittenFilesDialog />
      <RuntimeStartErrorDialog />
    </>,
  );
});
afterEach(cleanup);

const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
/**
 * Gives the stored object itself, so that a new game can be told from the failed one by identity.
 */
const game = () => appStore.getState().characterCreationConfig;

// Each row holds a failure, the button to press and the part of the next game's configuration that
// must follow. Null means back to the start screens: a crash without a hero's name has no
// checkpoint to look up by name.
test.each<[GameFailure, string, object | null]>([
  [{ kind: 'not_started', reason: '' }, 'Try again', { mode: 'random' }],
  [{ kind: 'files_unreadable', reason: 'Internal error' }, 'Try again', { mode: 'random' }],
  [{ kind: 'storage_refused', reason: '' }, 'Play without saving', { playsWithoutStorage: true }],
  [
    { kind: 'crashed', reason: '', heroName: 'Tarn' },
    'Continue from the last checkpoint',
    { mode: 'resume', resumeCategory: 'autosave', name: 'Tarn' },
  ],
  [{ kind: 'crashed', reason: 'unreachable', heroName: null }, 'Return to main menu', null],
])('%o has a way on or back', (failure, answer, nextGame) => {
  const failedGame = game();
  act(() => gameUiStore.getState().setGameFailure(failure));
  expect(screen.getByRole('alertdialog').textContent).toContain(failure.reason);
  press(answer);
  if (nextGame) expect(game()).toMatchObject(nextGame);
  else expect(game()).toBeNull();
  // A retry may be configured just like the game that failed, so matching fields alone wouldn't
  // prove that a new one was begun.
  expect(game()).not.toBe(failedGame);
  expect(gameUiStore.getState().gameFailure).toBeNull();
});

test('unwritten files are told until they stand, and the player can play on meanwhile', () => {
  // Each call reports a fresh failure, as after another attempt to write.
  const fail = (changes: Partial<UnwrittenFiles> = {}) =>
    act(() => {
      const files = { reason: '', isStorageFull: true, hasGameEnded: false, ...changes };
      gameUiStore.getState().setUnwrittenFiles(files);
    });
  fail();
  press('Try again');
  expect(retryFileWrite).toHaveBeenCalledOnce();
  // While an attempt runs the button stays but does nothing, so the count remains one. The next
  // failure ends the wait.
  press('Trying...');
  expect(retryFileWrite).toHaveBeenCalledOnce();
  fail();
  press('Play on');
  // After "Play on" a further failure doesn't bring the dialog back; it leaves only the small "Not
  // saved" button, which opens it again.
  fail();
  press('Not saved');
  // Escape folds the dialog up again and is used up by that, so the pause menu stays closed.
  act(() => void handleAppEscapeKey());
  expect(appStore.getState().pauseMenuOpen).toBe(false);
  expect(screen.queryByRole('button', { name: 'Not saved' })).not.toBeNull();

  fail({ hasGameEnded: true });
  expect(screen.queryByRole('button', { name: 'Play on' })).toBeNull();
  // It has to be cancelable, or preventDefault would have no effect and defaultPrevented would
  // stay false.
  const closing = new Event('beforeunload', { cancelable: true });
  window.dispatchEvent(closing);
  expect(closing.defaultPrevented).toBe(true);

  act(() => gameUiStore.getState().setUnwrittenFiles(null));
  expect(screen.queryAllByRole('button')).toEqual([]);
});
