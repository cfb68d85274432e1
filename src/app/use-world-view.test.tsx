// @vitest-environment happy-dom
import { act, cleanup, render } from '@testing-library/react';
import { useRef } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { gameUiStore } from '../view/interface/game-ui-store';
import type { CharacterCreationConfig, WorldViewOptions } from '../view/view-core';
import { appStore, createAppState } from './app-state';
import { updateClientOptions } from './settings/stored-settings';
import { useWorldView } from './use-world-view';

/** What happens to the views, in order. */
const life = vi.hoisted(() => [] as string[]);

// Also covers the dynamic import in the hook. The factory is hoisted above the imports, which is
// why life has to be hoisted as well.
vi.mock('../view/world-view', () => ({
  WorldView: class {
    constructor(private readonly options: WorldViewOptions) {
      // Thrown before anything is logged, so a failed view leaves no trace in life.
      if (this.name === 'Unlucky') throw new Error('no GPU');
      life.push(`new ${this.name}`);
    }
    get name() {
      return this.options.characterCreationConfig?.name;
    }
    setClientOptions({ uiFontScale }: { uiFontScale: number }) {
      life.push(`font scale ${uiFontScale} for ${this.name}`);
    }
    dispose() {
      life.push(`dispose ${this.name}`);
    }
  },
}));

function Shell() {
  const canvasRoot = useRef(null);
  useWorldView(canvasRoot);
  return <div ref={canvasRoot} />;
}

beforeEach(() => {
  life.length = 0;
  vi.spyOn(console, 'log').mockImplementation(() => {});
  // The second argument replaces the whole state instead of merging, so nothing is carried over
  // from the test before.
  appStore.setState(createAppState(), true);
  render(<Shell />);
});
afterEach(() => {
  cleanup();
  vi.restoreAllMocks();
});

/**
 * Builds a new config object on each call, so running the same name twice counts as two games. The
 * async act gives the loaded module time to arrive and the view time to be made.
 */
const run = (name: string | null) => {
  const config: CharacterCreationConfig | null = name ? { mode: 'create', playMode: 'normal', name } : null;
  return act(async () => appStore.setState({ characterCreationConfig: config }));
};

test('each game has one view, which goes before the next one comes', async () => {
  await run('Tarn');
  await act(async () => updateClientOptions((options) => ({ ...options, uiFontScale: 1.5 })));
  await run('Tarn');
  await run(null);
  // The changed scale goes to the living view without making a new one. The second Tarn starts
  // only after the first is disposed, and gets 1.5 at once. Leaving disposes it and creates
  // nothing.
  expect(life).toEqual([
    'new Tarn',
    'font scale 1 for Tarn',
    'font scale 1.5 for Tarn',
    'dispose Tarn',
    'new Tarn',
    'font scale 1.5 for Tarn',
    'dispose Tarn',
  ]);
  expect(gameUiStore.getState().engineController).toBeNull();
});

test('a view that cannot be made tells why, and a game left at once gets none', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await run('Unlucky');
  expect(gameUiStore.getState()).toMatchObject({
    connectionState: 'error',
    loadingVisible: false,
    gameMessages: ['no GPU'],
  });

  await act(async () => {
    appStore.setState({ characterCreationConfig: { mode: 'create', playMode: 'normal', name: 'Hasty' } });
    // Leaves the game after one microtask, while the view may still be loading.
    await Promise.resolve();
    appStore.setState({ characterCreationConfig: null });
  });
  // Whether a view was made in that short time does not matter. Each one made must be disposed, so
  // 0 and 0 passes as well as 1 and 1.
  expect(life.filter((event) => event === 'new Hasty')).toHaveLength(
    life.filter((event) => event === 'dispose Hasty').length,
  );
});
