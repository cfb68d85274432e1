/*
 * Builds the English update texts by merging a shared group of strings with the ones written here,
 * so readers see one flat table in which fixed sentences sit beside functions that fill in a count
 * or a reason.
 */
import { unshownTexts } from './unshown-texts';

/**
 * The spread comes first, so a key written below it would win over the same key in the shared
 * group. The merge is shallow: a nested group such as loading would be replaced whole, not
 * combined.
 */
export const update = {
  ...unshownTexts.update,
  loading: {
    startupData: 'Loading startup data...',
    tileset: 'Loading tileset...',
    runtime: 'Starting local runtime...',
  },
  runtimeStoppedBeforeStartup: 'The local NetHack runtime stopped before startup finished.',
  checkingForUpdates: 'Checking GitHub releases...',
  latestAlreadyInstalledOptions: 'You already have the newest game version.',
  oneUpdateAvailable: 'A newer game version is available. Would you like to update?',
  // Plural wording for two or more: 3 gives "3 newer game versions are available." The singular
  // sentence is oneUpdateAvailable, which takes no number.
  manyUpdatesAvailable: (count: number) =>
    `${count} newer game versions are available. Would you like to update?`,
  // The reason is appended untranslated and without a closing period, so it should read as the end
  // of the sentence.
  updateCheckFailed: (reason: string) => `GitHub release check failed: ${reason}`,
};
