// @vitest-environment happy-dom
import 'fake-indexeddb/auto';
import { act, cleanup, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { getCurrentLocale, setCurrentLocale } from '../i18n/locale';
import { useLanguageSwitch, useTilesetRepair } from './app-effects';
import { appStore, createAppState } from './app-state';
import { loadClientOptions } from './settings/client-settings-store';
import { updateClientOptions } from './settings/stored-settings';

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
});

test('a new language waits until the game is left, and is stored before the page reloads', async () => {
  const reload = vi.spyOn(window.location, 'reload').mockImplementation(() => {});
  act(() => appStore.setState({ characterCreationConfig: { mode: 'random', playMode: 'normal' } }));
  act(() => updateClientOptions((options) => ({ ...options, locale: 'de' })));
  expect(getCurrentLocale()).toBe('en');

  act(() => appStore.setState({ characterCreationConfig: null }));
  await vi.waitFor(() => expect(reload).toHaveBeenCalledOnce());
  expect(localStorage.getItem('vrl-locale')).toBe('de');
  expect((await loadClientOptions('')).options).toMatchObject({ locale: 'de' });
});

test('the chosen build gets a tileset that it can draw', () => {
  const paths = () => {
    const { appliedClientOptions, draftClientOptions } = appStore.getState();
    return [appliedClientOptions.tilesetPath, draftClientOptions.tilesetPath];
  };
  act(() => updateClientOptions((options) => ({ ...options, tilesetPath: 'assets/3.6/DawnHack.bmp' })));
  act(() => appStore.setState({ selectedRuntimeVersion: 'slashem' }));
  expect(paths()[0]).toBe('assets/3.6/DawnHack.bmp');

  act(() => appStore.setState({ startupStep: 'choose' }));
  expect(paths()[0]).toMatch(/^assets\/slashem\//);
  expect(paths()[1]).toBe(paths()[0]);
});
