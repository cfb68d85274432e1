import { normalizeClientOptions } from '../../config/client-options-normaliser';
import type { RuntimeVersion } from '../../config/runtime-version';
import type { StartupOptionKey } from '../../config/startup-option-table';
import {
  createDefaultStartupInitOptionValues,
  type StartupInitOptionValue,
} from '../../config/startup-options';
import { resolveTilesetPathForRuntime } from '../../config/tilesets';
import { type AppState, appStore, getActiveRuntimeVersion } from '../app-state';
import type { StartupCharacterPreferenceEntry } from '../settings/character-preferences';
import { adjustClientOptions } from '../settings/stored-settings';
import { fillInNamesOf } from './character-rules';
import { showStartScreen } from './start-steps';

// What the player chooses for the next game.

export function selectRuntimeVersion(selectedRuntimeVersion: RuntimeVersion): void {
  appStore.setState(({ characterPreferencesByRuntime }) => ({
    selectedRuntimeVersion,
    characterPreferencesByRuntime: fillInNamesOf(selectedRuntimeVersion, characterPreferencesByRuntime),
  }));
  showStartScreen('choose');
}

export function getCharacterPreferences(state: AppState): StartupCharacterPreferenceEntry {
  return state.characterPreferencesByRuntime[state.selectedRuntimeVersion];
}

export function updateCharacterPreferences(changes: Partial<StartupCharacterPreferenceEntry>): void {
  appStore.setState((state) => {
    const { selectedRuntimeVersion, characterPreferencesByRuntime } = state;
    const entry = { ...getCharacterPreferences(state), ...changes };
    return {
      characterPreferencesByRuntime: { ...characterPreferencesByRuntime, [selectedRuntimeVersion]: entry },
    };
  });
}

export function updateStartupInitOptionValue(key: StartupOptionKey, value: StartupInitOptionValue): void {
  appStore.setState(({ startupInitOptionValues }) => ({
    startupInitOptionValues: { ...startupInitOptionValues, [key]: value },
  }));
}

export function resetStartupInitOptionValues(): void {
  appStore.setState({ startupInitOptionValues: createDefaultStartupInitOptionValues() });
}

/** A tileset that the build cannot draw gives way to the nearest one that it can. */
export function repairTilesetPaths(): void {
  const state = appStore.getState();
  const runtimeVersion = getActiveRuntimeVersion(state);
  const needsRepair = [state.appliedClientOptions, state.draftClientOptions].some(
    ({ tilesetPath }) => resolveTilesetPathForRuntime(tilesetPath, runtimeVersion) !== tilesetPath,
  );
  if (!needsRepair) return;
  adjustClientOptions((options) =>
    normalizeClientOptions({
      ...options,
      tilesetPath: resolveTilesetPathForRuntime(options.tilesetPath, runtimeVersion),
    }),
  );
}
