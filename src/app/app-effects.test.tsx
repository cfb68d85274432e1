// @vitest-environment happy-dom
import 'fake-indexeddb/auto';
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { getCurrentLocale, setCurrentLocale } from '../i18n/locale';
import { useLanguageSwitch, useTilesetRepair } from './app-effects';
import { appStore, createAppState } from './app-state';
import { loadClientOptions } from './settings/client-settings-store';
import { updateClientOptions } from './settings/stored-settings';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

function Effects() {
  useLanguageSwitch();
  useTilesetRepair();
  return null;
}

let root: Root;
beforeEach(async () => {
  setCurrentLocale('en');
  appStore.setState({ ...createAppState(), clientOptionsHydrated: true }, true);
  root = createRoot(document.createElement('div'));
  await act(async () => root.render(<Effects />));
});
afterEach(async () => {
  await act(async () => root.unmount());
  vi.restoreAllMocks();
});

test('a new language waits until the game is left, and is stored before the page reloads', async () => {
  const reload = vi.spyOn(window.location, 'reload').mockImplementation(() => {});
  await act(async () =>
    appStore.setState({ characterCreationConfig: { mode: 'random', playMode: 'normal' } }),
  );
  await act(async () => updateClientOptions((options) => ({ ...options, locale: 'de' })));
  expect(getCurrentLocale()).toBe('en');

  await act(async () => appStore.setState({ characterCreationConfig: null }));
  await vi.waitFor(() => expect(reload).toHaveBeenCalledOnce());
  expect(localStorage.getItem('vrl-locale')).toBe('de');
  expect((await loadClientOptions('')).options).toMatchObject({ locale: 'de' });
});

test('the chosen build gets a tileset that it can draw', async () => {
  const paths = () => {
    const { appliedClientOptions, draftClientOptions } = appStore.getState();
    return [appliedClientOptions.tilesetPath, draftClientOptions.tilesetPath];
  };
  await act(async () =>
    updateClientOptions((options) => ({ ...options, tilesetPath: 'assets/3.6/DawnHack.bmp' })),
  );
  await act(async () => appStore.setState({ selectedRuntimeVersion: 'slashem' }));
  expect(paths()[0]).toBe('assets/3.6/DawnHack.bmp');

  await act(async () => appStore.setState({ startupStep: 'choose' }));
  expect(paths()[0]).toMatch(/^assets\/slashem\//);
  expect(paths()[1]).toBe(paths()[0]);
});
