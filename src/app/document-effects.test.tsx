// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { beforeEach, expect, test } from 'vitest';
import { createEmptyGameOverState } from '../view/interface/game-ui-state';
import { gameUiStore } from '../view/interface/game-ui-store';
import { type AppState, appStore, createAppState } from './app-state';
import { useClosingRules } from './closing-rules';
import { useDocumentEffects } from './document-effects';
import { FloatingMessages } from './hud/floating-messages';
import { GameLogPanel, TerminalLogGutter } from './hud/game-log';
import { deriveScreenFlags } from './screen-flags';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

function Hud() {
  useDocumentEffects();
  useClosingRules();
  return (
    <>
      <TerminalLogGutter />
      <GameLogPanel />
      <FloatingMessages />
    </>
  );
}

const setApp = (state: Partial<AppState>) => act(async () => appStore.setState(state));
const setOptions = (options: Partial<AppState['appliedClientOptions']>) =>
  setApp({ appliedClientOptions: { ...appStore.getState().appliedClientOptions, ...options } });

beforeEach(() => {
  const { activeTilesetAtlas, ...state } = createAppState();
  appStore.setState(
    {
      ...state,
      activeTilesetAtlas: { state: { ...activeTilesetAtlas.state, loaded: true }, image: null },
      characterCreationConfig: { mode: 'random', playMode: 'normal' },
    },
    true,
  );
  gameUiStore.setState(gameUiStore.getInitialState(), true);
  gameUiStore.setState({
    loadingVisible: false,
    connectionState: 'running',
    gameMessages: ['It hits!', 'Hello'],
  });
});

test('the page follows the options and what covers it, and is left as it was found', async () => {
  document.body.innerHTML = '<div id="root"></div>';
  const page = document.documentElement;
  const before = page.outerHTML;
  const container = document.getElementById('root') as HTMLElement;
  const root = createRoot(container);
  await act(async () => root.render(<Hud />));
  await setOptions({
    uiFontScale: 1.25,
    disableAnimatedTransitions: true,
    desktopTouchInterfaceMode: 'portrait',
  });
  expect(page.style.getPropertyValue('--vrl-ui-font-scale')).toBe('1.25');
  expect([...page.classList].sort()).toEqual([
    'vrl-disable-animated-transitions',
    'vrl-force-touch-layout',
    'vrl-force-touch-layout-portrait',
  ]);

  await act(async () => gameUiStore.setState({ loadingVisible: true }));
  expect(container.hasAttribute('inert')).toBe(true);
  expect(gameUiStore.getState().uiBlockingVisible).toBe(true);
  await act(async () => gameUiStore.setState({ loadingVisible: false }));
  expect(container.hasAttribute('inert')).toBe(false);

  await act(async () => gameUiStore.setState({ loadingVisible: true }));
  await act(async () => root.unmount());
  expect(gameUiStore.getState().uiBlockingVisible).toBe(false);
  expect(page.outerHTML.replace(' class=""', '').replace(' style=""', '')).toBe(before);
});

test('the message log has its place in every layout', async () => {
  const root = createRoot(document.body.appendChild(document.createElement('div')));
  await act(async () => root.render(<Hud />));
  const place = () =>
    document.getElementById('game-log')?.parentElement?.parentElement?.className.trim() ?? null;
  const sheet = () => document.querySelector('.vrl-mobile-log');

  await setOptions({ liveMessageLog: true });
  expect(place()).toBe('top-left-ui with-stats');
  expect(document.getElementById('game-log')?.firstElementChild?.textContent).toBe('It hits!');
  await setOptions({ liveMessageLog: false });
  expect(place()).toBeNull();
  await setOptions({ tilesetMode: 'terminal' });
  expect(place()).toBe('top-left-ui with-stats vrl-terminal-log-gutter-panel');

  await setApp({ isCoarsePointer: true });
  await setOptions({ tilesetMode: 'tiles', liveMessageLog: true, showPersistentMobileMessageLog: true });
  expect(sheet()?.className).toContain('vrl-mobile-log-collapsed');
  await setOptions({ showPersistentMobileMessageLog: false });
  expect(sheet()).toBeNull();
  await setApp({ mobileMessageLogOpen: true });
  expect(sheet()?.className).not.toContain('collapsed');
  await act(async () => document.querySelector<HTMLElement>('.vrl-mobile-dialog-close')?.click());
  expect(sheet()).toBeNull();

  await setApp({ mobileMessageLogOpen: true });
  await setOptions({ liveMessageLog: false });
  expect(appStore.getState().mobileMessageLogOpen).toBe(false);
  await act(async () => root.unmount());
});

test('a game that has ended is not shown as one that did not start', () => {
  const flags = (app: Partial<AppState>, newGamePromptVisible: boolean) =>
    deriveScreenFlags(
      {
        ...appStore.getState(),
        clientOptionsHydrated: true,
        characterPreferencesHydrated: true,
        startupInitOptionsHydrated: true,
        ...app,
      },
      {
        ...gameUiStore.getState(),
        connectionState: 'error',
        newGamePrompt: { visible: newGamePromptVisible, reason: null },
        gameOver: { ...createEmptyGameOverState(), tombstoneLines: ['RIP'] },
      },
    );
  expect(flags({}, false).runtimeStartErrorVisible).toBe(true);
  expect(flags({}, true)).toMatchObject({
    runtimeStartErrorVisible: false,
    tombstoneVisible: true,
    logoVisible: true,
  });
  expect(flags({ gameOverPromptDeferred: true }, false)).toMatchObject({
    runtimeStartErrorVisible: false,
    gameOverDisplayDeferred: true,
    logoVisible: false,
  });
});
