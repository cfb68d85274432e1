/*
 * Runs the check for newer releases, once at launch or when the player asks, and keeps its outcome
 * in the App's state, where the dialogs read it. Both ways end in the same announcement, which
 * stores the result and decides whether the start dialog opens. The small functions at the end are
 * the dialog's actions.
 */
import { useEffect, useRef } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import { appStore } from '../app-state';
import {
  checkForNewerReleases,
  getReleasesPageUrl,
  KNOWS_RELEASES,
  type ReleaseCheckResult,
} from './release-feed';

/** Looks for newer releases once, when the client has started; what the options say later changes nothing. */
export function useLaunchReleaseCheck(): void {
  // The stored settings must have been read first, or the choice about launch checks would be
  // taken from values not yet loaded.
  const isReady = useStore(
    appStore,
    (state) =>
      state.clientOptionsHydrated &&
      state.characterPreferencesHydrated &&
      state.startupInitOptionsHydrated &&
      !state.characterCreationConfig,
  );
  const isWanted = useStore(appStore, (state) => state.appliedClientOptions.showVersionNotificationsOnLaunch);
  const isDecided = useRef(false);

  useEffect(() => {
    if (!isReady || isDecided.current) return;
    // Set before the option is looked at, so a launch with the check switched off is decided too,
    // and switching it on later starts none.
    isDecided.current = true;
    if (!isWanted || !KNOWS_RELEASES) return;
    let isCurrent = true;
    void checkForNewerReleases().then((result) => {
      if (!isCurrent) return;
      if (result.error) console.warn('Failed to check GitHub releases:', result.error);
      else announceReleases(result);
    });
    return () => {
      isCurrent = false;
    };
  }, [isReady, isWanted]);
}

/** The player asks in the options dialog. */
export async function runManualReleaseCheck(): Promise<void> {
  // The flag is tested and set with no wait between, so a second click during a check does
  // nothing.
  if (appStore.getState().manualUpdateCheckRunning) return;
  const texts = getLocaleStrings().app.update;
  appStore.setState({ manualUpdateCheckRunning: true, manualUpdateStatusText: texts.checkingForUpdates });

  const result = await checkForNewerReleases();
  // This is reached after a failure too, since the check reports errors in its result instead of
  // throwing; otherwise the flag would stay set and block later checks.
  appStore.setState({ manualUpdateCheckRunning: false, manualReleaseCheckResult: result });
  if (result.error) {
    appStore.setState({ manualUpdateStatusText: texts.updateCheckFailed(result.error) });
    return;
  }
  appStore.setState({ manualUpdateStatusText: describeNewerReleases(result.newerTags.length) });
  announceReleases(result);
}

/** During a game only the options dialog tells of them. */
function announceReleases(result: ReleaseCheckResult): void {
  appStore.setState({ launchReleaseCheckResult: result });
  // Read after the check has ended, so a game begun in the meantime also keeps the dialog shut.
  if (appStore.getState().characterCreationConfig) return;
  appStore.setState({ startupUpdateDialogVisible: result.hasUpdate, startupUpdateDetailsExpanded: false });
}

export function describeNewerReleases(count: number): string {
  const texts = getLocaleStrings().app.update;
  if (count === 0) return texts.latestAlreadyInstalledOptions;
  return count === 1 ? texts.oneUpdateAvailable : texts.manyUpdatesAvailable(count);
}

export function openReleasesPage(): void {
  window.open(getReleasesPageUrl(), '_blank', 'noopener,noreferrer');
}

export function closeStartupUpdateDialog(): void {
  appStore.setState({ startupUpdateDialogVisible: false, startupUpdateDetailsExpanded: false });
}

export function toggleStartupUpdateDetails(): void {
  appStore.setState((state) => ({ startupUpdateDetailsExpanded: !state.startupUpdateDetailsExpanded }));
}
