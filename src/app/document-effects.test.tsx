// @vitest-environment happy-dom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { createEmptyGameOverState } from '../view/interface/game-ui-state';
import { gameUiStore } from '../view/interface/game-ui-store';
import { startFixtureGame } from './app-fixture';
import { type AppState, appStore } from './app-state';
import { useClosingRules } from './closing-rules';
import { useDocumentEffects } from './document-effects';
import { FloatingMessages } from './hud/floating-messages';
import { GameLogPanel, TerminalLogGutter } from './hud/game-log';
import { LoadingOverlay } from './hud/loading-overlay';
import { deriveScreenFlags } from './screen-flags';

/**
 * Mounts the document effects and the closing rules beside the parts of the HUD that the tests
 * look for, all of it driven through the two stores.
 */
function Hud() {
  useDocumentEffects();
  useClosingRules();
  return (
    <>
      <TerminalLogGutter />
      <GameLogPanel />
      <FloatingMessages />
      <LoadingOverlay />
    </>
  );
}

const setApp = (state: Partial<AppState>) => act(() => appStore.setState(state));
/**
 * The options are replaced as a whole, so the current ones are spread in first. The new object is
 * also what makes the option effects run again.
 */
const setOptions = (options: Partial<AppState['appliedClientOptions']>) =>
  setApp({ appliedClientOptions: { ...appStore.getState().appliedClientOptions, ...options } });

beforeEach(() => {
  startFixtureGame();
  gameUiStore.setState({ gameMessages: ['It hits!', 'Hello'] });
});
afterEach(cleanup);

test('the page follows the options and what covers it, and is left as it was found', () => {
  // Rendering goes into this element and not into a container of the library's own, because inert
  // is looked for on it.
  document.body.innerHTML = '<div id="root"></div>';
  const page = document.documentElement;
  // Taken before the first render, since the effects start writing to the html element as soon as
  // they are mounted.
  const before = page.outerHTML;
  const container = document.getElementById('root') as HTMLElement;
  const { unmount } = render(<Hud />, { container });
  setOptions({
    uiFontScale: 1.25,
    disableAnimatedTransitions: true,
    desktopTouchInterfaceMode: 'portrait',
  });
  expect(page.style.getPropertyValue('--vrl-ui-font-scale')).toBe('1.25');
  // Portrait adds the general touch class as well as its own. Sorting keeps the check independent
  // of the order in which the effects ran.
  expect([...page.classList].sort()).toEqual([
    'vrl-disable-animated-transitions',
    'vrl-force-touch-layout',
    'vrl-force-touch-layout-portrait',
  ]);

  act(() => gameUiStore.setState({ loadingVisible: true }));
  expect(container.hasAttribute('inert')).toBe(true);
  expect(gameUiStore.getState().uiBlockingVisible).toBe(true);
  act(() => gameUiStore.setState({ loadingVisible: false }));
  expect(container.hasAttribute('inert')).toBe(false);

  // The interface goes while it still blocks, so the release has to come from the cleanup and not
  // from a change of the flag.
  act(() => gameUiStore.setState({ loadingVisible: true }));
  unmount();
  expect(gameUiStore.getState().uiBlockingVisible).toBe(false);
  // Removing the last class or variable can leave an empty attribute behind, which is no
  // difference that matters here.
  expect(page.outerHTML.replace(' class=""', '').replace(' style=""', '')).toBe(before);
});

test('the message log has its place in every layout', () => {
  render(<Hud />);
  // Tells the layout by the class of the log's grandparent, and gives null when the page has no
  // log.
  const place = () =>
    document.getElementById('game-log')?.parentElement?.parentElement?.className.trim() ?? null;
  const sheet = () => document.querySelector('.vrl-mobile-log');

  setOptions({ liveMessageLog: true });
  expect(place()).toBe('top-left-ui with-stats');
  expect(document.getElementById('game-log')?.firstElementChild?.textContent).toBe('It hits!');
  setOptions({ liveMessageLog: false });
  expect(place()).toBeNull();
  // The live log is still off here: in terminal mode the log has its place in the gutter all the
  // same.
  setOptions({ tilesetMode: 'terminal' });
  expect(place()).toBe('top-left-ui with-stats vrl-terminal-log-gutter-panel');

  setApp({ isCoarsePointer: true });
  setOptions({ tilesetMode: 'tiles', liveMessageLog: true, showPersistentMobileMessageLog: true });
  expect(sheet()?.className).toContain('vrl-mobile-log-collapsed');
  // Without the persistent log the sheet is gone until it is opened on purpose, and then it is not
  // collapsed.
  setOptions({ showPersistentMobileMessageLog: false });
  expect(sheet()).toBeNull();
  setApp({ mobileMessageLogOpen: true });
  expect(sheet()?.className).not.toContain('collapsed');
  fireEvent.click(screen.getByRole('button', { name: 'Close message log' }));
  expect(sheet()).toBeNull();

  // The open flag itself has to be cleared, not just the sheet hidden.
  setApp({ mobileMessageLogOpen: true });
  setOptions({ liveMessageLog: false });
  expect(appStore.getState().mobileMessageLogOpen).toBe(false);
});

test('a game that has ended is not shown as one that did not start', () => {
  // Starts from what both stores hold now. The failed connection and the tombstone are the same in
  // every case, so only the app's state and the new game prompt make the difference.
  const flags = (app: Partial<AppState>, newGamePromptVisible: boolean) =>
    deriveScreenFlags(
      { ...appStore.getState(), ...app },
      {
        ...gameUiStore.getState(),
        connectionState: 'error',
        newGamePrompt: { visible: newGamePromptVisible, reason: null },
        gameOver: { ...createEmptyGameOverState(), tombstoneLines: ['RIP'] },
      },
    );
  // With neither a prompt for a new game nor a deferred one, the error still counts as a failed
  // start, tombstone or not.
  expect(flags({}, false).runtimeStartErrorVisible).toBe(true);
  expect(flags({}, true)).toMatchObject({
    runtimeStartErrorVisible: false,
    tombstoneVisible: true,
    logoVisible: true,
  });
  // A deferred prompt is enough to tell that the game has ended, even while the prompt itself is
  // not visible.
  expect(flags({ gameOverPromptDeferred: true }, false)).toMatchObject({
    runtimeStartErrorVisible: false,
    logoVisible: false,
  });
});

test('a key that opens the browser’s search does so only in a text', () => {
  render(<Hud />);
  render(<input aria-label="Name" />);
  // fireEvent returns false once a handler has called preventDefault, so true means that the
  // browser may act on the key.
  const reachesBrowser = (target: Element, init: KeyboardEventInit) => fireEvent.keyDown(target, init);
  expect(['/', "'"].map((key) => reachesBrowser(document.body, { key }))).toEqual([false, false]);
  expect(reachesBrowser(document.body, { key: '/', ctrlKey: true })).toBe(true);
  expect(reachesBrowser(screen.getByLabelText('Name'), { key: '/' })).toBe(true);
});
