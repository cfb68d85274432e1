// @vitest-environment happy-dom
import 'fake-indexeddb/auto';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clientOptionDefaults } from '../../config/client-options';
import { appStore, createAppState } from '../app-state';
import { selectRuntimeVersion, updateCharacterPreferences } from '../start-screens/start-choices';
import {
  loadClientOptions,
  loadStartupCharacterPreferences,
  saveClientOptions,
  saveStartupCharacterPreferences,
} from './client-settings-store';
import { keepSettingsStored, repairTilesetPaths, updateClientOptions } from './stored-settings';

/**
 * Does nothing until openApp puts the real unsubscribe function here, so afterEach can call it
 * even when a test fails before that.
 */
let stopStoring: () => void = () => {};

beforeEach(() => {
  // Nobody waits for the deletion: IndexedDB handles requests for one database in order, so a
  // later open comes after it.
  indexedDB.deleteDatabase('vrl-client-settings');
  // With true the state is replaced and not merged, so the hydrated flags of the test before are
  // gone.
  appStore.setState(createAppState(), true);
});
afterEach(() => {
  // Without this the old subscription would go on writing beside the one that the next test adds.
  stopStoring();
  vi.restoreAllMocks();
});

async function openApp(): Promise<void> {
  stopStoring = keepSettingsStored();
  // The three reads hand back no promise, so their flags are polled. A failed read sets its flag
  // too, because hydrate applies the fallback value.
  await vi.waitFor(() => {
    const state = appStore.getState();
    expect(state.clientOptionsHydrated).toBe(true);
    expect(state.characterPreferencesHydrated).toBe(true);
    expect(state.startupInitOptionsHydrated).toBe(true);
  });
}

async function readStoredOptions() {
  return (await loadClientOptions('')).options;
}

test('what was chosen comes back, each build with its own character', async () => {
  await saveClientOptions({ ...clientOptionDefaults, gamma: 1.5, controllerEnabled: true });
  await openApp();
  expect(appStore.getState().appliedClientOptions).toMatchObject({ gamma: 1.5, controllerEnabled: false });
  // No player change is needed for this write: the flag's turn from false to true makes the
  // subscriber store the options once.
  await vi.waitFor(async () => expect(await readStoredOptions()).toMatchObject({ controllerEnabled: false }));

  selectRuntimeVersion('slashem');
  updateCharacterPreferences({ createName: 'Tarn', createRole: 'Yeoman', createGender: 'female' });
  selectRuntimeVersion('5.0');
  updateCharacterPreferences({ createRole: 'Samurai' });
  await vi.waitFor(async () => {
    expect(await loadStartupCharacterPreferences()).toMatchObject({
      '3.6.7': { createRole: 'Archeologist' },
      '5.0': { createName: 'Web_user', createRole: 'Samurai' },
      slashem: { createName: 'Tarn', createRole: 'Yeoman', createGender: 'female' },
    });
  });
});

test('a failed read costs no stored setting, only the changes that follow are laid over it', async () => {
  await saveClientOptions({ ...clientOptionDefaults, gamma: 1.5, tilesetPath: 'assets/3.6/Nevanda.png' });
  const entry = createAppState().characterPreferencesByRuntime['3.6.7'];
  await saveStartupCharacterPreferences({ '3.6.7': { ...entry, createName: 'Tarn' } });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Every open throws from here until the mock is restored, so the state gets defaults and each
  // setting remembers them as its unread baseline.
  const failure = vi.spyOn(indexedDB, 'open').mockImplementation(() => {
    throw new Error('locked');
  });
  await openApp();
  failure.mockRestore();

  // The App's own repairs are no reason to write.
  selectRuntimeVersion('5.0');
  // The same repair is applied to the baseline and to the state, so write finds no difference and
  // saves nothing.
  repairTilesetPaths();
  // A write that must not happen gives no event to wait for, so it gets 30 ms to show itself.
  await new Promise((resolve) => setTimeout(resolve, 30));
  expect(await readStoredOptions()).toMatchObject({ gamma: 1.5 });

  // The first real difference makes joinWithStored read again. That read succeeds, so contrast 0.1
  // is laid over the stored gamma 1.5, and the result goes into both state and store.
  updateClientOptions((options) => ({ ...options, contrast: 0.1 }));
  selectRuntimeVersion('3.6.7');
  updateCharacterPreferences({ randomName: 'Hilda' });
  await vi.waitFor(async () => {
    expect(await readStoredOptions()).toMatchObject({ gamma: 1.5, contrast: 0.1 });
    // The merge goes down into the build's record: only randomName differs from the baseline, so
    // the stored createName stays.
    expect(await loadStartupCharacterPreferences()).toMatchObject({
      '3.6.7': { randomName: 'Hilda', createName: 'Tarn' },
    });
  });
  expect(appStore.getState().appliedClientOptions).toMatchObject({ gamma: 1.5, contrast: 0.1 });
});

test('what the store knows of uploads outlasts a visit in which they cannot be read', async () => {
  const upload = 'user:mine';
  await saveClientOptions({
    ...clientOptionDefaults,
    gamma: 1.5,
    tilesetPath: upload,
    tilesetBackgroundTileIdByTileset: { [upload]: 7 },
  });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Taken before the spy is set, because the mock calling indexedDB.open would call itself.
  const open = indexedDB.open.bind(indexedDB);
  vi.spyOn(indexedDB, 'open').mockImplementation((name, version) => {
    if (name === 'vrl-user-tilesets') throw new Error('locked');
    return open(name, version);
  });
  await openApp();
  expect(appStore.getState().appliedClientOptions.tilesetPath).not.toBe(upload);

  const kept = { tilesetPath: upload, tilesetBackgroundTileIdByTileset: { [upload]: 7 } };
  // The uploads still can't be read, so the change is laid over the raw stored options and goes to
  // the store alone.
  updateClientOptions((options) => ({ ...options, contrast: 0.1 }));
  await vi.waitFor(async () =>
    expect(await readStoredOptions()).toMatchObject({ ...kept, gamma: 1.5, contrast: 0.1 }),
  );
  // The write before moved the baseline to contrast 0.1. Measured against an older baseline that
  // already held 0, this step back would go unnoticed.
  updateClientOptions((options) => ({ ...options, contrast: 0 }));
  await vi.waitFor(async () => expect(await readStoredOptions()).toMatchObject({ ...kept, contrast: 0 }));
});
