import { useEffect } from 'react';
import { useStore } from 'zustand';
import { resolveTilesetPathForRuntime } from '../config/tilesets';
import { getCurrentLocale, getLocaleStrings, switchLocale } from '../i18n/locale';
import { prefetchGame } from '../view/connection/game-prefetch';
import { waitForEndingWorkers } from '../view/connection/runtime-worker-bridge';
import { type AppState, appStore } from './app-state';
import { requestConfirmation } from './dialogs/confirmation-flow';
import { useScreenFlags } from './screen-flags';
import { repairTilesetPaths, storeClientOptions, updateClientOptions } from './settings/stored-settings';
import { reloadStartScreens } from './start-screens/start-steps';
import { useTilesetAtlas } from './tiles/use-tileset-atlas';

// Effects that run by themselves as soon as the App's state calls for them.

/** Remembers that the start screens have been shown; see `startScreensShownOnce`. */
export function useStartScreensLatch(): void {
  const { startScreensVisible } = useScreenFlags();
  useEffect(() => {
    if (startScreensVisible) appStore.setState({ startScreensShownOnce: true });
  }, [startScreensVisible]);
}

/** Once a build is chosen, replaces a tileset that the build can't draw. */
export function useTilesetRepair(): void {
  const isBuildChosen = useStore(
    appStore,
    (state) =>
      state.clientOptionsHydrated && (state.startupStep !== 'variant' || !!state.characterCreationConfig),
  );
  const runtimeVersion = useStore(appStore, (state) => state.selectedRuntimeVersion);
  const config = useStore(appStore, (state) => state.characterCreationConfig);
  const appliedPath = useStore(appStore, (state) => state.appliedClientOptions.tilesetPath);
  const draftPath = useStore(appStore, (state) => state.draftClientOptions.tilesetPath);
  const uploads = useStore(appStore, (state) => state.userTilesetRecords);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the repair reads them from the store
  useEffect(() => {
    if (isBuildChosen) repairTilesetPaths();
  }, [isBuildChosen, runtimeVersion, config, appliedPath, draftPath, uploads]);
}

/** Fetches the chosen build while the player is still in the menus. */
export function useGamePrefetch(): void {
  const isGameAhead = useStore(
    appStore,
    (state) =>
      state.clientOptionsHydrated && state.startupStep !== 'variant' && !state.characterCreationConfig,
  );
  const runtimeVersion = useStore(appStore, (state) => state.selectedRuntimeVersion);
  const tilesetPath = useStore(appStore, (state) =>
    resolveTilesetPathForRuntime(state.appliedClientOptions.tilesetPath, runtimeVersion),
  );
  useEffect(() => {
    if (isGameAhead) prefetchGame(runtimeVersion, tilesetPath);
  }, [isGameAhead, runtimeVersion, tilesetPath]);
}

/** Keeps the image from which the dialogs of a game and the options cut their tile pictures. */
export function useActiveTilesetAtlas(): void {
  const tilesetPath = useStore(
    appStore,
    ({ characterCreationConfig, optionsDialogOpen, draftClientOptions }) =>
      characterCreationConfig || optionsDialogOpen ? draftClientOptions.tilesetPath : '',
  );
  useTilesetAtlas('activeTilesetAtlas', tilesetPath);
}

/** A language takes effect with a reload of the page, which waits until no game can be lost by it. */
export function useLanguageSwitch(): void {
  const isSwitchDue = useStore(appStore, isLanguageSwitchDue);
  useEffect(() => {
    if (isSwitchDue) void reloadInChosenLanguage();
  }, [isSwitchDue]);
}

function isLanguageSwitchDue(state: AppState): boolean {
  const { clientOptionsHydrated, characterCreationConfig, appliedClientOptions } = state;
  return (
    clientOptionsHydrated && !characterCreationConfig && appliedClientOptions.locale !== getCurrentLocale()
  );
}

async function reloadInChosenLanguage(): Promise<void> {
  const { app, common } = getLocaleStrings();
  while (true) {
    const [areOptionsStored] = await Promise.all([storeClientOptions(), waitForEndingWorkers()]);
    // The player may have gone on meanwhile.
    if (!isLanguageSwitchDue(appStore.getState())) return;
    // With the page go all options that are not stored.
    if (areOptionsStored && switchLocale(appStore.getState().appliedClientOptions.locale)) {
      return reloadStartScreens();
    }
    const isToTryAgain = await requestConfirmation({
      ...app.dialogs.clientOptions.languageNotStored,
      confirmLabel: app.saves.tryAgain,
      cancelLabel: common.close,
    });
    if (!isToTryAgain) break;
  }
  updateClientOptions((options) => ({ ...options, locale: getCurrentLocale() }));
}
