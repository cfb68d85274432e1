import type { RuntimeVersion } from '../../config/runtime-version';
import { mergeForcedStartupOptionEntries } from '../../config/startup-option-entries';
import { forgetTestingMode } from '../../config/startup-options';
import { getLocaleStrings } from '../../i18n/locale';
import { describeStorageFault, explainFailedLoad } from '../../runtime/worker/files/storage-faults';
import { waitForEndingWorkers } from '../../view/connection/runtime-worker-bridge';
import type { CharacterCreationConfig } from '../../view/view-core';
import { appStore, getStartupInitOptionEntries } from '../app-state';
import { type ConfirmationRequest, requestConfirmationChoice } from '../dialogs/confirmation-flow';
import { lockBuildOrExplain, nameOpenHero, unlockBuild } from '../saves/build-lock';
import { askToKeepHeroes } from '../saves/lasting-storage';
import { listResumableSaves, type SaveEntry, toSavePresentation } from '../saves/save-catalogue';
import { readSaveList } from '../saves/save-list';
import { recordSavePresentation } from '../saves/save-presentation';
import { repairTilesetPaths } from '../settings/stored-settings';
import { getCreateSelection, resolveCharacterSelection, rollRandomCharacter } from './character-rules';
import { isSameHero, resolveEffectivePlayerName, sanitizePlayerName } from './player-name';
import { getCharacterPreferences, setStartupInitOptionValues } from './start-choices';
import { switchGame } from './start-steps';

type StartableGame = Omit<CharacterCreationConfig, 'playMode'>;

/** What becomes of the saves that already bear the new hero's name. */
type ExistingSaveDecision =
  { action: 'start'; replaced?: SaveEntry } | { action: 'stop' } | { action: 'resume'; save: SaveEntry };

export function startRandomGame(): Promise<void> {
  const state = appStore.getState();
  return startGame({
    mode: 'random',
    name: getCharacterPreferences(state).randomName,
    ...rollRandomCharacter(state.selectedRuntimeVersion),
  });
}

export function startCreatedGame(): Promise<void> {
  const state = appStore.getState();
  const preferences = getCharacterPreferences(state);
  return startGame({
    mode: 'create',
    name: preferences.createName,
    ...resolveCharacterSelection(getCreateSelection(preferences), state.selectedRuntimeVersion),
  });
}

/** Ends with a game to run, or with nothing changed when the player thinks better of it. */
function startGame(character: StartableGame): Promise<void> {
  const state = appStore.getState();
  const { selectedRuntimeVersion: runtimeVersion } = state;
  return startInLockedBuild(runtimeVersion, async () => {
    const typedName = sanitizePlayerName(character.name);
    const initOptions = mergeForcedStartupOptionEntries(getStartupInitOptionEntries(state), runtimeVersion);
    const name = resolveEffectivePlayerName({ name: typedName, runtimeVersion, initOptions });

    const decision = await decideAboutExistingSaves(name, runtimeVersion);
    if (decision.action === 'stop') return;
    if (decision.action === 'resume') return runSave(decision.save);
    recordSavePresentation(
      name,
      typedName,
      runtimeVersion,
      initOptions,
      decision.replaced && toSavePresentation(decision.replaced),
    );
    runGame({ ...character, runtimeVersion, name, initOptions }, typedName);
  });
}

export function resumeSave(save: SaveEntry): Promise<void> {
  return startInLockedBuild(save.runtimeVersion, async () => {
    await waitForEndingWorkers();
    const saves = (await readSavesOrExplain(save.runtimeVersion))?.filter((entry) => entry.isResumable);
    if (!saves) return;
    // Another tab may have played the hero since the list was read, and saved him otherwise, or lost him.
    const present =
      saves.find((entry) => entry.key === save.key) ??
      saves.find((entry) => isSameHero(entry.name, save.name));
    if (present) runSave(present);
    else await readSaveList();
  });
}

function runSave(save: SaveEntry): void {
  runGame(createResumeConfig(save), save.displayName);
}

/** Presses while a game is being started are ignored. The build stays locked for a game that runs. */
async function startInLockedBuild(runtimeVersion: RuntimeVersion, start: () => Promise<void>): Promise<void> {
  const { gameStartPending, characterCreationConfig } = appStore.getState();
  if (gameStartPending || characterCreationConfig) return;
  appStore.setState({ gameStartPending: true });
  try {
    if (!(await lockBuildOrExplain(runtimeVersion))) return;
    await askToKeepHeroes();
    await start();
  } finally {
    if (!appStore.getState().characterCreationConfig) unlockBuild();
    appStore.setState({ gameStartPending: false });
  }
}

async function decideAboutExistingSaves(
  name: string,
  runtimeVersion: RuntimeVersion,
): Promise<ExistingSaveDecision> {
  await waitForEndingWorkers();
  const existing = await readSavesOrExplain(runtimeVersion);
  if (!existing) return { action: 'stop' };
  // A game that never got as far as its first checkpoint leaves files from which nobody can be loaded.
  const save = existing.find((entry) => entry.isResumable && isSameHero(entry.name, name));
  if (!save) return { action: 'start' };

  const choice = await requestConfirmationChoice(buildOverwriteQuestion(save.displayName));
  if (choice === 'cancel') return { action: 'stop' };
  if (choice === 'extra') return { action: 'resume', save };
  // The old hero goes only when the new game's first checkpoint is stored.
  return { action: 'start', replaced: save };
}

/** Null when the player gives up: a new hero could take the place of one who could not be read. */
async function readSavesOrExplain(runtimeVersion: RuntimeVersion): Promise<SaveEntry[] | null> {
  const { saves } = getLocaleStrings().app;
  while (true) {
    try {
      return await listResumableSaves(runtimeVersion, (error) => {
        throw error;
      });
    } catch (error) {
      // There are no saves then, and the game itself tells the player.
      if (explainFailedLoad(error).fault === 'storage_refused') return [];
      const choice = await requestConfirmationChoice({
        title: saves.unreadable.title,
        message: saves.unreadable.message(describeStorageFault(error)),
        confirmLabel: saves.tryAgain,
      });
      if (choice !== 'confirm') return null;
    }
  }
}

function buildOverwriteQuestion(name: string): ConfirmationRequest {
  const { app, common } = getLocaleStrings();
  return {
    title: app.saves.overwriteTitle,
    message: app.saves.overwriteMessage(name),
    confirmLabel: 'Overwrite',
    isDestructive: true,
    cancelLabel: common.cancel,
    extraLabel: app.saves.loadExisting,
  };
}

/** The game is told the hero's own name, and finds his files by it. In debug mode he has another one. */
function createResumeConfig(save: SaveEntry): StartableGame {
  return {
    mode: 'resume',
    runtimeVersion: save.runtimeVersion,
    name: isSameHero(save.displayName, save.name) ? save.displayName : save.name,
    initOptions: save.initOptions,
    resumeCategory: save.category,
  };
}

function runGame(game: StartableGame, heroName: string): void {
  if (game.runtimeVersion) nameOpenHero(game.runtimeVersion, heroName);
  repairTilesetPaths();
  const { appliedClientOptions, startupInitOptionValues } = appStore.getState();
  setStartupInitOptionValues(forgetTestingMode(startupInitOptionValues));
  switchGame({ ...game, playMode: appliedClientOptions.fpsMode ? 'fps' : 'normal' });
}
