// @vitest-environment happy-dom
import { act, cleanup, render } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { gameUiStore } from '../view/interface/game-ui-store';
import { startFixtureGame } from './app-fixture';
import { appStore } from './app-state';
import { useGameWatch } from './game-watch';
import { deriveScreenFlags } from './screen-flags';

/**
 * Gives the hook a component to run in. It draws nothing, as the result is read from the stores.
 */
function Watch() {
  useGameWatch();
  return null;
}

afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

test('a game that does not get ready offers a way back, and begins all the same when it does', () => {
  // Comes before the render, so that the timer of the hook is already a fake one.
  vi.useFakeTimers();
  startFixtureGame();
  gameUiStore.setState({ loadingVisible: true, connectionState: 'starting' });
  render(<Watch />);
  const flags = () => deriveScreenFlags(appStore.getState(), gameUiStore.getState());
  // One millisecond short of 30 seconds the overlay still blocks; the next one puts the error in
  // its place.
  act(() => vi.advanceTimersByTime(29_999));
  expect(flags()).toMatchObject({ blockingOverlayVisible: true, runtimeStartErrorVisible: false });
  act(() => vi.advanceTimersByTime(1));
  expect(flags()).toMatchObject({ blockingOverlayVisible: false, runtimeStartErrorVisible: true });
  // Nothing resets the error by hand: the late start alone has to make it go.
  act(() => gameUiStore.setState({ loadingVisible: false, connectionState: 'running' }));
  expect(flags()).toMatchObject({ desktopHudActive: true, runtimeStartErrorVisible: false });
});
