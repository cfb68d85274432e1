// @vitest-environment happy-dom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createEmptyGameOverState } from '../../view/interface/game-ui-state';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { startFixtureGame } from '../app-fixture';
import { appStore } from '../app-state';
import { handleAppEscapeKey } from '../escape-key';
import { CommandBars } from '../hud/action-wheel/command-bars';
import { LastLookHint } from '../hud/last-look-hint';
import { deriveScreenFlags } from '../screen-flags';
import { deferGameOverPrompt, useGameOverPresses } from './game-over-prompt';
import { NewGameDialog } from './new-game-dialog';

/**
 * Hooks run only inside a component, so this one joins the presses to the dialog they bring back.
 */
function Prompt() {
  useGameOverPresses();
  return <NewGameDialog />;
}

beforeEach(() => {
  startFixtureGame();
  render(<Prompt />);
});
// Real timers are restored after each test, since the one about taps replaces them and may fail
// before its end.
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

/**
 * Calls the handler directly, without a key event, so focus plays no part.
 */
const pressEscape = () => act(() => void handleAppEscapeKey());
/**
 * Asks the stores instead of the page, so the answer doesn't depend on whether a dialog is still
 * closing on the screen.
 */
const isPromptOpen = () =>
  deriveScreenFlags(appStore.getState(), gameUiStore.getState()).newGamePromptVisible;

function die(): void {
  const gameOver = {
    active: true,
    promptReady: true,
    deathMessage: ' killed by a newt ',
    tombstoneLines: ['RIP'],
  };
  act(() => gameUiStore.setState({ gameOver: { ...createEmptyGameOverState(), ...gameOver } }));
}

/**
 * Builds the touch from a plain event with the two lists added. For touchend the fingers still
 * down are none, so the lifted one is given apart as ended and goes into changedTouches.
 */
function touch(type: string, points: [number, number][], ended?: [number, number]): void {
  const toTouch = ([clientX, clientY]: [number, number]) => ({ clientX, clientY });
  const event = Object.assign(new Event(type, { cancelable: true }), {
    touches: points.map(toTouch),
    changedTouches: ended ? [toTouch(ended)] : points.map(toTouch),
  });
  fireEvent(window, event);
}

// The death is ready to be asked about, but an open text goes first; the prompt comes as soon as
// that is gone. After that each Escape turns between prompt and map.
test('the prompt waits until everything is read, and Escape swaps it with the view of the map', () => {
  act(() => gameUiStore.setState({ infoMenu: { title: 'Vanquished', lines: [] } }));
  die();
  expect(isPromptOpen()).toBe(false);
  act(() => gameUiStore.setState({ infoMenu: null }));
  expect(isPromptOpen()).toBe(true);

  pressEscape();
  expect(isPromptOpen()).toBe(false);
  pressEscape();
  expect(isPromptOpen()).toBe(true);
});

// No hero has died here, so the prompt rests on setNewGamePrompt alone, and Escape must put it off
// rather than clear it. The right button leaves the map in view, the left one brings the prompt
// back.
test('closing the prompt of a game that ended without a death does not lose it', () => {
  act(() => gameUiStore.getState().setNewGamePrompt({ visible: true, reason: 'Game ended' }));
  pressEscape();
  expect(isPromptOpen()).toBe(false);
  fireEvent.mouseDown(window, { button: 2 });
  expect(isPromptOpen()).toBe(false);
  fireEvent.mouseDown(window, { button: 0 });
  expect(isPromptOpen()).toBe(true);
});

test('a player with a pad is told which button ends the last look', () => {
  render(<LastLookHint />);
  const { appliedClientOptions } = appStore.getState();
  act(() =>
    appStore.setState({ appliedClientOptions: { ...appliedClientOptions, controllerEnabled: true } }),
  );
  die();
  expect(screen.queryByText('Continue')).toBeNull();
  // While the prompt itself is open there is nothing to continue to; the hint appears only once it
  // has been put off.
  act(() => deferGameOverPrompt());
  expect(screen.getByText('Continue').textContent).toBe('A Continue');
});

test('of all touches only a short tap with one finger brings the prompt back', () => {
  // Fake timers must be in place before the first touch, so that the length of a tap is measured
  // by the time moved on below.
  vi.useFakeTimers();
  die();
  act(() => deferGameOverPrompt());

  // Three presses that don't count: a second finger joins, a finger moves 20 pixels away though it
  // is lifted where it began, and one is held for 251 milliseconds.
  touch('touchstart', [[50, 50]]);
  touch('touchstart', [
    [50, 50],
    [90, 90],
  ]);
  touch('touchend', [], [50, 50]);
  touch('touchstart', [[50, 50]]);
  touch('touchmove', [[50, 70]]);
  touch('touchend', [], [50, 50]);
  touch('touchstart', [[50, 50]]);
  vi.advanceTimersByTime(251);
  touch('touchend', [], [50, 50]);
  expect(isPromptOpen()).toBe(false);

  // The longest tap that still counts: 250 milliseconds, lifted 8 pixels away in both directions.
  touch('touchstart', [[50, 50]]);
  vi.advanceTimersByTime(250);
  touch('touchend', [], [58, 58]);
  expect(isPromptOpen()).toBe(true);
});

test('a tap or Escape shows the end that is held back, and the next one is for what it has shown', () => {
  let isBlocked = true;
  // Lets go of the end and puts a question in its place, as the game may do. The flag changes
  // before the store does, because a change of the plain variable tells nobody, and it is read
  // again only when the store changes.
  const release = vi.fn(() => {
    isBlocked = false;
    gameUiStore.setState({ question: { text: 'Do you want your possessions identified?' } as never });
  });
  const view = { isEndHeldBack: () => isBlocked, revealEnd: release };
  gameUiStore.setState({ engineController: view as never });
  act(() => gameUiStore.setState({ gameOver: { ...createEmptyGameOverState(), active: true } }));

  const tap = () => {
    touch('touchstart', [[50, 50]]);
    touch('touchend', [], [50, 50]);
  };
  // The first tap reveals the end. The second comes when the question is open and nothing is held
  // back, so it must not release again.
  tap();
  tap();
  expect(release).toHaveBeenCalledTimes(1);

  // Holds the end back once more, again before the store changes, to try the same with Escape: the
  // first press brings the count to two, the second leaves it there.
  isBlocked = true;
  act(() => gameUiStore.setState({ question: null }));
  pressEscape();
  pressEscape();
  expect(release).toHaveBeenCalledTimes(2);
});

test('on a phone the log can be read before the end is shown', () => {
  const view = { isEndHeldBack: () => true, revealEnd: vi.fn(), dismissFpsCrosshairContextMenu: vi.fn() };
  gameUiStore.setState({ engineController: view as never });
  appStore.setState({ isCoarsePointer: true });
  render(<CommandBars />);
  act(() => gameUiStore.setState({ gameOver: { ...createEmptyGameOverState(), active: true } }));

  // A press on the log button is exempt from ending the last look, and while the log is open
  // presses elsewhere don't end it either. Only after the second click has closed the log does the
  // same press reveal the end.
  const logButton = screen.getByRole('button', { name: 'Log' });
  fireEvent.mouseDown(logButton);
  fireEvent.click(logButton);
  fireEvent.mouseDown(window);
  expect(view.revealEnd).not.toHaveBeenCalled();
  fireEvent.click(logButton);
  fireEvent.mouseDown(window);
  expect(view.revealEnd).toHaveBeenCalledOnce();
});

test('the prompt is answered with the keys', () => {
  appStore.setState({ isCoarsePointer: true });
  die();
  // Without focus the active element is the body, which lies outside the dialog, so the key is
  // sent to the dialog itself; otherwise it goes to the focused button.
  const press = (key: string) => {
    const { activeElement, body } = document;
    const target = activeElement === body ? screen.getByRole('dialog') : activeElement;
    fireEvent.keyDown(target as Element, { key });
  };
  const close = document.querySelector('.vrl-mobile-dialog-close') as HTMLElement;
  close.focus();
  // Enter on the cross is left to the cross and must not be taken for Yes, which it would mean
  // with no button focused.
  press('Enter');
  expect(isPromptOpen()).toBe(true);
  close.blur();

  // With nothing focused, left begins at the last button, which is No, and Enter there puts the
  // prompt off.
  press('ArrowLeft');
  expect(document.activeElement?.textContent).toBe('No');
  press('Enter');
  expect(appStore.getState().gameOverPromptDeferred).toBe(true);

  pressEscape();
  press('ArrowRight');
  expect(document.activeElement?.textContent).toBe('Yes');
  // End goes to the last button, and k goes back like an arrow. Space on Yes then leaves the game,
  // which clears its configuration.
  press('End');
  expect(document.activeElement?.textContent).toBe('No');
  press('k');
  expect(document.activeElement?.textContent).toBe('Yes');
  press(' ');
  expect(appStore.getState().characterCreationConfig).toBeNull();
});
