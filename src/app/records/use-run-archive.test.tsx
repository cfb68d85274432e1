// @vitest-environment happy-dom
import { act, cleanup, render } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DEFAULT_PLAYER_STATS } from '../../view/hero/player-stats';
import { createEmptyGameOverState, type GameOverState } from '../../view/interface/game-ui-state';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { startFixtureGame } from '../app-fixture';
import { appStore } from '../app-state';
import { type FinishedRun, saveRunSnapshot } from './run-archive';
import { useRunArchive } from './use-run-archive';

vi.mock('./run-archive', () => ({ saveRunSnapshot: vi.fn() }));

const save = vi.mocked(saveRunSnapshot);
const game = gameUiStore.getState();
/**
 * Spread into a new object for each step of a test, since the hook compares `gameOver` by
 * identity.
 */
const ENDED: GameOverState = { ...createEmptyGameOverState(), active: true, promptReady: true };
const HERO = { ...DEFAULT_PLAYER_STATS, name: 'Tarn the Digger', time: 9 };

function Archive() {
  useRunArchive();
  return null;
}

beforeEach(() => {
  // The reset also drops results queued by an earlier test. After it a save succeeds and gives the
  // id 'run-1'.
  save.mockReset().mockResolvedValue('run-1');
  startFixtureGame();
  render(<Archive />);
});
afterEach(cleanup);

const savedRuns = (): FinishedRun[] => save.mock.calls.map(([run]) => run);
/**
 * A timer fires after the waiting promise callbacks, so the chained saves have all been made by
 * then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));

test('a run is stored before the player is asked about it, and again under its id when more is known', async () => {
  game.setPlayerStats(HERO);
  // The stats have changed, but the game is not over yet, so nothing is stored.
  expect(save).not.toHaveBeenCalled();
  game.setGameOver({ ...ENDED, promptReady: false, deathMessage: 'killed by a newt' });
  // Only `promptReady` differs from the step before, and it is not part of what is stored. So the
  // four steps make three saves.
  game.setGameOver({ ...ENDED, deathMessage: 'killed by a newt' });
  game.setGameOver({ ...ENDED, deathMessage: 'killed by a newt', tombstoneLines: ['Tarn'] });
  game.setGameOver({
    ...ENDED,
    deathMessage: 'killed by a newt',
    postmortemReports: { ...ENDED.postmortemReports, conduct: ['You ate.'] },
  });
  await settle();
  // The first save has no id yet. The later ones carry the id it returned, and so go to the same
  // record.
  expect(savedRuns()).toMatchObject([
    {
      id: '',
      runtimeVersion: '3.6.7',
      playerStats: HERO,
      deathMessage: 'killed by a newt',
    },
    { id: 'run-1', tombstoneLines: ['Tarn'] },
    { id: 'run-1', postmortemReports: { conduct: ['You ate.'] } },
  ]);
});

test('a failed save is told in the console, and the next one tries again', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const error = new Error('full');
  // Only the first save fails; the second falls back to the result set in `beforeEach`.
  save.mockRejectedValueOnce(error);
  game.setGameOver({ ...ENDED, deathMessage: 'a' });
  game.setGameOver({ ...ENDED, deathMessage: 'b' });
  await settle();
  expect(warn.mock.calls).toEqual([['Failed to save top score detail snapshot:', error]]);
  // A failed save hands on the id it was given, here the empty one, so the next save is again the
  // first of its run.
  expect(savedRuns().map(({ id }) => id)).toEqual(['', '']);
  warn.mockRestore();
});

test('each game is a run of its own, and none is kept without a game', async () => {
  game.setGameOver({ ...ENDED, deathMessage: 'a' });
  // `act` lets the effect clean up before the next step. With the subscription ended, the game
  // over that follows is not stored.
  act(() => appStore.setState({ characterCreationConfig: null }));
  game.setGameOver(ENDED);
  // A new config object starts the archive afresh, so 'b' is saved with an empty id and not under
  // the 'run-1' of the first game.
  act(() => appStore.setState({ characterCreationConfig: { mode: 'random', playMode: 'normal' } }));
  game.setGameOver({ ...ENDED, deathMessage: 'b' });
  await settle();
  expect(savedRuns().map(({ id, deathMessage }) => [id, deathMessage])).toEqual([
    ['', 'a'],
    ['', 'b'],
  ]);
});
