/*
 * Holds the actions that write the player's choices to the app store: the build, the hero's
 * details for that build, and the game's options. Hero preferences are kept apart for the builds,
 * while the option values are one set that all builds share. Updates put new objects in place of
 * the old ones, so that subscribers notice them.
 */
import type { RuntimeVersion } from '../../config/runtime-version';
import type { StartupOptionKey } from '../../config/startup-option-table';
import {
  createDefaultStartupInitOptionValues,
  type StartupInitOptionValue,
  type StartupInitOptionValues,
} from '../../config/startup-options';
import { type AppState, appStore } from '../app-state';
import type { StartupCharacterPreferenceEntry } from '../settings/character-preferences';
import { type CharacterPreferencesByRuntime, fillInNamesOf } from './character-rules';
import { showStartScreen } from './start-steps';

// What the player chooses for the next game.

export function selectRuntimeVersion(selectedRuntimeVersion: RuntimeVersion): void {
  appStore.setState({ selectedRuntimeVersion });
  // The build must be in the store by now, since the names are filled in for the one that is
  // selected there.
  setCharacterPreferences(appStore.getState().characterPreferencesByRuntime);
  showStartScreen('choose');
}

/** The chosen build's hero gets a name, if he has none. */
export function setCharacterPreferences(preferences: CharacterPreferencesByRuntime): void {
  appStore.setState(({ selectedRuntimeVersion }) => ({
    characterPreferencesByRuntime: fillInNamesOf(selectedRuntimeVersion, preferences),
  }));
}

/**
 * Returns the stored object itself, so a component that selects with it renders again only when
 * that entry is replaced.
 */
export function getCharacterPreferences(state: AppState): StartupCharacterPreferenceEntry {
  return state.characterPreferencesByRuntime[state.selectedRuntimeVersion];
}

export function updateCharacterPreferences(changes: Partial<StartupCharacterPreferenceEntry>): void {
  appStore.setState((state) => {
    const { selectedRuntimeVersion, characterPreferencesByRuntime } = state;
    // Fields that the changes leave out keep their values, and the entries of the other builds are
    // carried over untouched.
    const entry = { ...getCharacterPreferences(state), ...changes };
    return {
      characterPreferencesByRuntime: { ...characterPreferencesByRuntime, [selectedRuntimeVersion]: entry },
    };
  });
}

export function updateStartupInitOptionValue(key: StartupOptionKey, value: StartupInitOptionValue): void {
  setStartupInitOptionValues({ ...appStore.getState().startupInitOptionValues, [key]: value });
}

export function resetStartupInitOptionValues(): void {
  setStartupInitOptionValues(createDefaultStartupInitOptionValues());
}

export function setStartupInitOptionValues(startupInitOptionValues: StartupInitOptionValues): void {
  appStore.setState({ startupInitOptionValues });
}
