// @vitest-environment happy-dom
import { act, cleanup, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { startFixtureGame } from '../app-fixture';
import { appStore } from '../app-state';
import { FirstPersonHint } from './first-person-hint';

// Fake timers would otherwise stay in place for whatever runs next.
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

test('in the first minute of first person, touch players are told how to walk', () => {
  vi.useFakeTimers();
  startFixtureGame();
  // Setting the state inside act lets React render and run its effects before the next check. The
  // other client options are kept.
  const play = (fpsMode: boolean, isCoarsePointer: boolean) =>
    act(() => {
      const { appliedClientOptions } = appStore.getState();
      appStore.setState({ isCoarsePointer, appliedClientOptions: { ...appliedClientOptions, fpsMode } });
    });
  gameUiStore.setState({ connectionState: 'running', loadingVisible: false });
  render(<FirstPersonHint />);
  // Either condition alone is not enough: touch without first person, then first person without
  // touch.
  for (const [fpsMode, isCoarsePointer] of [
    [false, true],
    [true, false],
  ]) {
    play(fpsMode, isCoarsePointer);
    expect(screen.queryByRole('status')).toBeNull();
  }
  // The hint's timer starts only when it appears, so the minute counts from here and not from the
  // first render.
  play(true, true);
  expect(screen.getByRole('status').textContent).toMatch(/Swipe on the left to walk/);
  act(() => vi.advanceTimersByTime(60_000));
  expect(screen.queryByRole('status')).toBeNull();
});
