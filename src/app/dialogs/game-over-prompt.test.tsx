// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createEmptyGameOverState } from '../../view/interface/game-ui-state';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { appStore, createAppState } from '../app-state';
import {
  closeGameOverPrompt,
  deferGameOverPrompt,
  handleGameOverEscape,
  handleNewGamePromptKeyDown,
  useGameOverPrompt,
} from './game-over-prompt';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
let root: Root;

/** The App's part and a dialog as plain as possible. */
function Prompt() {
  useGameOverPrompt();
  return (
    <div id="prompt" role="dialog" onKeyDown={handleNewGamePromptKeyDown}>
      <button type="button" className="vrl-mobile-dialog-close">
        close
      </button>
      <div className="vrl-menu-actions">
        <button type="button">yes</button>
        <button type="button">no</button>
      </div>
    </div>
  );
}

beforeEach(async () => {
  gameUiStore.setState(gameUiStore.getInitialState(), true);
  appStore.setState(
    {
      ...createAppState(),
      clientOptionsHydrated: true,
      characterPreferencesHydrated: true,
      startupInitOptionsHydrated: true,
      characterCreationConfig: { mode: 'create', playMode: 'normal' },
      activeTilesetAtlas: {
        state: { ...createAppState().activeTilesetAtlas.state, loaded: true },
        image: null,
      },
    },
    true,
  );
  gameUiStore.setState({ loadingVisible: false, connectionState: 'running' });
  const container = document.body.appendChild(document.createElement('div'));
  root = createRoot(container);
  await act(async () => root.render(<Prompt />));
});
afterEach(async () => {
  await act(async () => root.unmount());
  document.body.replaceChildren();
  vi.useRealTimers();
});

const prompt = () => gameUiStore.getState().newGamePrompt;

async function die(): Promise<void> {
  const gameOver = {
    active: true,
    promptReady: true,
    deathMessage: ' killed by a newt ',
    tombstoneLines: ['RIP'],
  };
  await act(async () => gameUiStore.setState({ gameOver: { ...createEmptyGameOverState(), ...gameOver } }));
}

async function touch(type: string, points: [number, number][], ended?: [number, number]): Promise<void> {
  const toTouch = ([clientX, clientY]: [number, number]) => ({ clientX, clientY });
  const event = Object.assign(new Event(type, { cancelable: true }), {
    touches: points.map(toTouch),
    changedTouches: ended ? [toTouch(ended)] : points.map(toTouch),
  });
  await act(async () => void window.dispatchEvent(event));
}

test('the prompt waits until everything is read, and Escape swaps it with the view of the map', async () => {
  await act(async () => gameUiStore.setState({ infoMenu: { title: 'Vanquished', lines: [] } }));
  await die();
  expect(prompt().visible).toBe(false);
  await act(async () => gameUiStore.setState({ infoMenu: null }));
  expect(prompt()).toEqual({ visible: true, reason: 'killed by a newt' });

  await act(async () => void expect(handleGameOverEscape()).toBe(true));
  expect(prompt().visible).toBe(false);
  await act(async () => void expect(handleGameOverEscape()).toBe(true));
  expect(prompt()).toEqual({ visible: true, reason: 'killed by a newt' });

  await act(async () => closeGameOverPrompt());
  expect(prompt().visible).toBe(true);
});

test('after a saved game Escape is not for the prompt, and closing it does not lose it', async () => {
  await act(async () => gameUiStore.getState().setNewGamePrompt({ visible: true, reason: 'Game ended' }));
  expect(handleGameOverEscape()).toBe(false);
  await act(async () => closeGameOverPrompt());
  expect(prompt().visible).toBe(false);
  await act(async () => void window.dispatchEvent(new MouseEvent('mousedown', { button: 2 })));
  expect(prompt().visible).toBe(false);
  await act(async () => void window.dispatchEvent(new MouseEvent('mousedown', { button: 0 })));
  expect(prompt()).toEqual({ visible: true, reason: 'Game ended' });
});

test('of all touches only a short tap with one finger brings the prompt back', async () => {
  vi.useFakeTimers();
  await die();
  await act(async () => deferGameOverPrompt());

  await touch('touchstart', [[50, 50]]);
  await touch('touchstart', [
    [50, 50],
    [90, 90],
  ]);
  await touch('touchend', [], [50, 50]);
  await touch('touchstart', [[50, 50]]);
  await touch('touchmove', [[50, 70]]);
  await touch('touchend', [], [50, 50]);
  await touch('touchstart', [[50, 50]]);
  vi.advanceTimersByTime(251);
  await touch('touchend', [], [50, 50]);
  expect(prompt().visible).toBe(false);

  await touch('touchstart', [[50, 50]]);
  vi.advanceTimersByTime(250);
  await touch('touchend', [], [58, 58]);
  expect(prompt().visible).toBe(true);
});

test('a tap or Escape shows the end that is held back, and the next one is for what it has shown', async () => {
  let isBlocked = true;
  const release = vi.fn(() => {
    isBlocked = false;
    gameUiStore.setState({ question: { text: 'Do you want your possessions identified?' } as never });
  });
  const gameOver = { isGameOverUiRevealBlocked: () => isBlocked, releaseDeferredGameOverUiReveal: release };
  gameUiStore.setState({ engineController: { gameOver } as never });
  await act(async () => gameUiStore.setState({ gameOver: { ...createEmptyGameOverState(), active: true } }));

  const tap = async () => {
    await touch('touchstart', [[50, 50]]);
    await touch('touchend', [], [50, 50]);
  };
  await tap();
  await tap();
  expect(release).toHaveBeenCalledTimes(1);

  isBlocked = true;
  await act(async () => gameUiStore.setState({ question: null }));
  await act(async () => void expect(handleGameOverEscape()).toBe(true));
  expect(handleGameOverEscape()).toBe(false);
  expect(release).toHaveBeenCalledTimes(2);
});

test('the prompt is answered with the keys', async () => {
  await die();
  const press = (key: string) =>
    act(async () => {
      const target =
        document.activeElement === document.body ? document.getElementById('prompt') : document.activeElement;
      target?.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));
    });

  const [close] = document.querySelectorAll('button');
  close?.focus();
  await press('Enter');
  expect(prompt().visible).toBe(true);
  close?.blur();

  await press('ArrowLeft');
  expect(document.activeElement?.textContent).toBe('no');
  await press('Enter');
  expect(appStore.getState().gameOverPromptDeferred).toBe(true);

  await act(async () => void handleGameOverEscape());
  await press('ArrowRight');
  expect(document.activeElement?.textContent).toBe('yes');
  await press(' ');
  expect(appStore.getState().characterCreationConfig).toBeNull();
});
