import type { ClientOptions } from '../../config/client-options';
import { normalizeClientOptions } from '../../config/client-options-normaliser';
import {
  createDefaultStartupInitOptionValues,
  forgetTestingMode,
  type StartupInitOptionValues,
} from '../../config/startup-options';
import { registerUserTilesets, resolveTilesetPathForRuntime } from '../../config/tilesets';
import { getCurrentLocale, getLocaleStrings } from '../../i18n/locale';
import { appStore, getActiveRuntimeVersion } from '../app-state';
import {
  type CharacterPreferencesByRuntime,
  createDefaultCharacterPreferencesByRuntime,
} from '../start-screens/character-rules';
import { setCharacterPreferences, setStartupInitOptionValues } from '../start-screens/start-choices';
import {
  LEGACY_CLIENT_OPTIONS_STORAGE_KEY,
  loadClientOptions,
  loadStartupCharacterPreferences,
  loadStartupInitOptions,
  saveClientOptions,
  saveStartupCharacterPreferences,
  saveStartupInitOptions,
} from './client-settings-store';
import { changeDraft } from './draft-client-options';
import { mergeStoredClientOptions } from './startup-client-options';
import { type LoadedSetting, layChangesOver, StoredSetting } from './stored-setting';
import { loadUserTilesets } from './user-tileset-store';
import { refreshUserTilesetTileSizes, toUserTilesetRegistryEntries } from './user-tilesets';

// What of the App's state lasts longer than the page: read once when the page opens, written after each change.

const characterPreferences = new StoredSetting<CharacterPreferencesByRuntime>({
  async load() {
    const defaults = createDefaultCharacterPreferencesByRuntime();
    try {
      return { value: { ...defaults, ...(await loadStartupCharacterPreferences()) } };
    } catch (error) {
      console.warn('Failed to hydrate startup character preferences from IndexedDB:', error);
      return { value: defaults, isIncomplete: true };
    }
  },
  save: saveStartupCharacterPreferences,
  read: () => appStore.getState().characterPreferencesByRuntime,
  apply: (preferences) => {
    setCharacterPreferences(preferences);
    appStore.setState({ characterPreferencesHydrated: true });
  },
  saveFailureText: 'Failed to persist startup character preferences to IndexedDB:',
});

const startupInitOptions = new StoredSetting<StartupInitOptionValues>({
  async load() {
    try {
      const stored = await loadStartupInitOptions();
      return { value: stored ? forgetTestingMode(stored) : createDefaultStartupInitOptionValues() };
    } catch (error) {
      console.warn('Failed to hydrate startup init options from IndexedDB:', error);
      return { value: createDefaultStartupInitOptionValues(), isIncomplete: true };
    }
  },
  save: saveStartupInitOptions,
  read: () => appStore.getState().startupInitOptionValues,
  apply: (values) => {
    setStartupInitOptionValues(values);
    appStore.setState({ startupInitOptionsHydrated: true });
  },
  saveFailureText: 'Failed to persist startup init options to IndexedDB:',
});

const clientOptions = new StoredSetting<ClientOptions>({
  load: readClientOptions,
  save: saveClientOptions,
  read: () => appStore.getState().appliedClientOptions,
  apply: (options) => {
    const { appliedClientOptions } = appStore.getState();
    // What is being edited stays.
    changeDraft((draft) => layChangesOver(options, appliedClientOptions, draft));
    appStore.setState({ appliedClientOptions: options, clientOptionsHydrated: true });
  },
  saveFailureText: 'Failed to persist client options to IndexedDB:',
});

/** The uploads come first: what the options say of a tileset that nobody knows is dropped. */
async function readClientOptions(): Promise<LoadedSetting<ClientOptions>> {
  let areTilesetsMissing = false;
  try {
    await registerStoredTilesets();
  } catch (error) {
    console.warn(getLocaleStrings().app.tilesets.failedToLoadUploaded, error);
    areTilesetsMissing = true;
  }
  const { options, readFailed } = await loadClientOptions(LEGACY_CLIENT_OPTIONS_STORAGE_KEY);
  // The language has a place of its own, so it may be known when the options are not.
  const stored = options ?? { locale: getCurrentLocale() };
  return {
    value: mergeStoredClientOptions(stored),
    isIncomplete: readFailed || areTilesetsMissing,
    // Neither complete nor checked, but it still knows the uploads.
    stored: readFailed ? undefined : (stored as Partial<ClientOptions> as ClientOptions),
  };
}

async function registerStoredTilesets(): Promise<void> {
  const userTilesetRecords = await refreshUserTilesetTileSizes(await loadUserTilesets());
  registerUserTilesets(toUserTilesetRegistryEntries(userTilesetRecords));
  appStore.setState({ userTilesetRecords });
}

/** After the player added, changed or deleted an upload. */
export async function reloadUserTilesets(): Promise<void> {
  await registerStoredTilesets();
  updateClientOptions(normalizeClientOptions);
}

/** Starts the three reads and keeps the store up to date from then on, until the returned function is called. */
export function keepSettingsStored(): () => void {
  const unsubscribe = appStore.subscribe((state, previous) => {
    const isNew = (slot: keyof typeof state, hydratedSlot: keyof typeof state) =>
      state[hydratedSlot] && (state[slot] !== previous[slot] || !previous[hydratedSlot]);
    if (isNew('characterPreferencesByRuntime', 'characterPreferencesHydrated'))
      void characterPreferences.store();
    if (isNew('startupInitOptionValues', 'startupInitOptionsHydrated')) void startupInitOptions.store();
    if (isNew('appliedClientOptions', 'clientOptionsHydrated')) void clientOptions.store();
  });
  void characterPreferences.hydrate();
  void startupInitOptions.hydrate();
  void clientOptions.hydrate();
  return unsubscribe;
}

/** Done when the options in force are written, or can't be; they are written after each change anyway. */
export function storeClientOptions(): Promise<boolean> {
  return clientOptions.store();
}

/** Changes the options in force and the working copy alike. */
export function updateClientOptions(change: (options: ClientOptions) => ClientOptions): void {
  changeDraft(change);
  appStore.setState(({ appliedClientOptions }) => ({ appliedClientOptions: change(appliedClientOptions) }));
}

/** A tileset that the build cannot draw gives way to the nearest one that it can. */
export function repairTilesetPaths(): void {
  const state = appStore.getState();
  const runtimeVersion = getActiveRuntimeVersion(state);
  const needsRepair = [state.appliedClientOptions, state.draftClientOptions].some(
    ({ tilesetPath }) => resolveTilesetPathForRuntime(tilesetPath, runtimeVersion) !== tilesetPath,
  );
  if (!needsRepair) return;
  const repair = (options: ClientOptions) =>
    normalizeClientOptions({
      ...options,
      tilesetPath: resolveTilesetPathForRuntime(options.tilesetPath, runtimeVersion),
    });
  clientOptions.adjustBaseline(repair);
  updateClientOptions(repair);
}
