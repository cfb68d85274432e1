import type { RuntimeVersion } from '../../config/runtime-version';
import { formatHeroFileName } from '../../config/save-names';
import { mergeForcedStartupOptionEntries } from '../../config/startup-option-entries';
import { getLocaleStrings } from '../../i18n/locale';
import { waitForEndingWorkers } from '../../view/connection/runtime-worker-bridge';
import type { CharacterCreationConfig } from '../../view/view-core';
import { appStore, getStartupInitOptionEntries } from '../app-state';
import type { ConfirmationChoice, ConfirmationRequest } from '../dialogs/confirmation-dialog';
import { deleteSaveFiles, listResumableSaves, type SaveEntry } from '../saves/save-catalogue';
import { recordSavePresentation } from '../saves/save-presentation';
import { getCreateSelection, resolveCharacterSelection, rollRandomCharacter } from './character-rules';
import { resolveEffectivePlayerName, sanitizePlayerName } from './player-name';
import { getCharacterPreferences, repairTilesetPaths } from './start-choices';

export type RequestConfirmationChoice = (request: ConfirmationRequest) => Promise<ConfirmationChoice>;

type StartableGame = Omit<CharacterCreationConfig, 'playMode'>;

/** What becomes of the saves that already bear the new hero's name. */
type ExistingSaveDecision = { action: 'start' } | { action: 'stop' } | { action: 'resume'; save: SaveEntry };

export function startRandomGame(ask: RequestConfirmationChoice): Promise<void> {
  const state = appStore.getState();
  return startGame(
    {
      mode: 'random',
      name: getCharacterPreferences(state).randomName,
      ...rollRandomCharacter(state.selectedRuntimeVersion),
    },
    ask,
  );
}

export function startCreatedGame(ask: RequestConfirmationChoice): Promise<void> {
  const state = appStore.getState();
  const preferences = getCharacterPreferences(state);
  return startGame(
    {
      mode: 'create',
      name: preferences.createName,
      ...resolveCharacterSelection(getCreateSelection(preferences), state.selectedRuntimeVersion),
    },
    ask,
  );
}

/** Ends with a game to run, or with nothing changed when the player thinks better of it. */
async function startGame(character: StartableGame, ask: RequestConfirmationChoice): Promise<void> {
  const state = appStore.getState();
  if (state.gameStartPending || state.characterCreationConfig) return;
  appStore.setState({ gameStartPending: true });
  try {
    const { selectedRuntimeVersion: runtimeVersion } = state;
    const typedName = sanitizePlayerName(character.name);
    const initOptions = mergeForcedStartupOptionEntries(getStartupInitOptionEntries(state), runtimeVersion);
    const name = resolveEffectivePlayerName({ name: typedName, runtimeVersion, initOptions });

    const decision = await decideAboutExistingSaves(name, runtimeVersion, ask);
    if (decision.action === 'stop') return;
    if (decision.action === 'resume') return runGame(createResumeConfig(decision.save));
    recordSavePresentation(name, typedName, runtimeVersion, initOptions);
    runGame({ ...character, runtimeVersion, name, initOptions });
  } finally {
    appStore.setState({ gameStartPending: false });
  }
}

async function decideAboutExistingSaves(
  name: string,
  runtimeVersion: RuntimeVersion,
  ask: RequestConfirmationChoice,
): Promise<ExistingSaveDecision> {
  try {
    await waitForEndingWorkers();
    const saves = (await listResumableSaves(runtimeVersion)).filter(
      (save) => formatHeroFileName(save.name) === formatHeroFileName(name),
    );
    if (saves.length === 0) return { action: 'start' };

    const [newest] = saves.filter((save) => save.isResumable);
    const choice = await ask(buildOverwriteQuestion(name, newest !== undefined));
    if (choice === 'cancel') return { action: 'stop' };
    if (choice === 'extra' && newest) return { action: 'resume', save: newest };
    await Promise.all(saves.map(deleteSaveFiles));
  } catch (error) {
    console.warn('Failed to check for existing saves:', error);
  }
  return { action: 'start' };
}

function buildOverwriteQuestion(name: string, canResume: boolean): ConfirmationRequest {
  const { app, common } = getLocaleStrings();
  return {
    title: app.saves.overwriteTitle,
    message: app.saves.overwriteMessage(name),
    confirmLabel: 'Overwrite',
    confirmClassName: 'vrl-menu-action-cancel',
    cancelLabel: common.cancel,
    extraLabel: canResume ? app.saves.loadExisting : undefined,
  };
}

export function resumeSave(save: SaveEntry): void {
  const { gameStartPending, characterCreationConfig } = appStore.getState();
  if (!gameStartPending && !characterCreationConfig) runGame(createResumeConfig(save));
}

function createResumeConfig(save: SaveEntry): StartableGame {
  return {
    mode: 'resume',
    runtimeVersion: appStore.getState().selectedRuntimeVersion,
    name: save.name,
    initOptions: save.initOptions,
    resumeCategory: save.category,
  };
}

function runGame(game: StartableGame): void {
  repairTilesetPaths();
  appStore.setState(({ appliedClientOptions }) => ({
    characterCreationConfig: { ...game, playMode: appliedClientOptions.fpsMode ? 'fps' : 'normal' },
  }));
}
