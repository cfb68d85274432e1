// @vitest-environment happy-dom
import 'fake-indexeddb/auto';
import { act, cleanup, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { RuntimeVersion } from '../config/runtime-version';
import { getCurrentLocale, setCurrentLocale } from '../i18n/locale';
import { useGamePrefetch, useLanguageSwitch, useTilesetRepair } from './app-effects';
import { appStore, createAppState } from './app-state';
import { resolveConfirmation } from './dialogs/confirmation-flow';
import { loadClientOptions } from './settings/client-settings-store';
import { updateClientOptions } from './settings/stored-settings';
import { returnFromReload, showStartScreen } from './start-screens/start-steps';

// Replaces the whole store, so that nothing leaks from one test into the next. The options count
// as read from the start, because both effects wait for that. The hooks stay mounted during the
// test and react to each change of the store.
beforeEach(() => {
  setCurrentLocale('en');
  appStore.setState({ ...createAppState(), clientOptionsHydrated: true }, true);
  renderHook(() => {
    useLanguageSwitch();
    useTilesetRepair();
  });
});
afterEach(() => {
  cleanup();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

test('a new language waits until the game is left, and is stored before the page reloads', async () => {
  const reload = vi.spyOn(window.location, 'reload').mockImplementation(() => {});
  // A config in the store stands for a game in progress, which holds the switch back.
  act(() => appStore.setState({ characterCreationConfig: { mode: 'random', playMode: 'normal' } }));
  act(() => updateClientOptions((options) => ({ ...options, locale: 'de' })));
  expect(getCurrentLocale()).toBe('en');

  // Without a game the switch is due, and the effect stores the options before it reloads.
  act(() => appStore.setState({ characterCreationConfig: null }));
  await vi.waitFor(() => expect(reload).toHaveBeenCalledOnce());
  expect(localStorage.getItem('vrl-locale')).toBe('de');
  expect((await loadClientOptions('')).options).toMatchObject({ locale: 'de' });
});

test('a language that cannot be stored is not taken, and the player hears of it', async () => {
  const reload = vi.spyOn(window.location, 'reload').mockImplementation(() => {});
  // The options themselves go to IndexedDB, but the locale is kept in localStorage, so the switch
  // can't be completed and the player is asked.
  vi.stubGlobal('localStorage', undefined);
  act(() => updateClientOptions((options) => ({ ...options, locale: 'de' })));
  await vi.waitFor(() => {
    expect(appStore.getState().confirmation?.title).toBe('The language stays as it is.');
  });
  // Declining ends the loop of attempts, which then sets the applied language back to the current
  // one. The switch is no longer due after that.
  act(() => resolveConfirmation('cancel'));
  await vi.waitFor(() => expect(appStore.getState().appliedClientOptions.locale).toBe('en'));
  expect(getCurrentLocale()).toBe('en');
  expect(reload).not.toHaveBeenCalled();
});

test('that a game is saved still shows in the new language, but not after one more reload', async () => {
  const reload = vi.spyOn(window.location, 'reload').mockImplementation(() => {});
  act(() => showStartScreen('variant', { hasSavedGame: true }));
  act(() => updateClientOptions((options) => ({ ...options, locale: 'de' })));
  await vi.waitFor(() => expect(reload).toHaveBeenCalledOnce());
  // Each pass puts a fresh state in the store, as a new page would have. The first return finds
  // the note of the saved game and uses it up, so the second finds none.
  for (const isShown of [true, false]) {
    appStore.setState(createAppState(), true);
    returnFromReload();
    expect(appStore.getState().hasSavedGame).toBe(isShown);
  }
});

test('the chosen build gets a tileset that it can draw', () => {
  // The applied options and the working copy of the options dialog each hold a path, and both must
  // be repaired.
  const paths = () => {
    const { appliedClientOptions, draftClientOptions } = appStore.getState();
    return [appliedClientOptions.tilesetPath, draftClientOptions.tilesetPath];
  };
  act(() => updateClientOptions((options) => ({ ...options, tilesetPath: 'assets/3.6/DawnHack.bmp' })));
  // The first screen is still open, so the build may yet change and the tileset is left alone.
  act(() => appStore.setState({ selectedRuntimeVersion: 'slashem' }));
  expect(paths()[0]).toBe('assets/3.6/DawnHack.bmp');

  // Going on to the next screen settles the build, which sets off the repair.
  act(() => appStore.setState({ startupStep: 'choose' }));
  expect(paths()[0]).toMatch(/^assets\/slashem\//);
  expect(paths()[1]).toBe(paths()[0]);
});

test('the chosen build is fetched while the player is in the menus, and what fails is tried again', async () => {
  const asked: string[] = [];
  let isOffline = true;
  vi.stubGlobal('fetch', async (url: string) => {
    asked.push(String(url).replace(/^https?:\/\/[^/]+\/|\?.*/g, ''));
    if (isOffline) throw new TypeError('Failed to fetch');
    return new Response('');
  });
  renderHook(useGamePrefetch);
  const choose = (selectedRuntimeVersion: RuntimeVersion) =>
    act(async () => appStore.setState({ selectedRuntimeVersion, startupStep: 'choose' }));
  const files = ['slashem.js', 'slashem.wasm', 'assets/slashem/Absurd.png'];
  const worker = expect.stringContaining('runtime-worker');
  // On the first screen no build is settled, so nothing has been fetched yet.
  expect(asked).toEqual([]);

  await choose('slashem');
  expect(asked).toEqual([worker, ...files]);

  isOffline = false;
  // This fetches the worker successfully, along with the files of the other build. The list is
  // then emptied to show only what comes later.
  await choose('5.0');
  asked.length = 0;
  await choose('slashem');
  // The files that failed offline are asked for again, but not the worker, which has arrived in
  // the meantime.
  expect(asked).toEqual(files);
  await choose('5.0');
  // The list has not grown, because everything for this build was fetched before.
  expect(asked).toEqual(files);
});
