import { normalizeClientOptions } from '../config/client-options-normaliser';
import { getLocaleStrings } from '../i18n/locale';
import { createEmptyGameOverState } from '../view/interface/game-ui-state';
import { gameUiStore } from '../view/interface/game-ui-store';
import type { CharacterCreationConfig } from '../view/view-core';
import { type AppState, appStore } from './app-state';
import { requestConfirmation } from './dialogs/confirmation-flow';
import { CLOSED_COMMAND_PANELS } from './hud/action-wheel/command-panel-state';
import { deriveScreenFlags } from './screen-flags';
import { closeOptionsDialog } from './settings/options-dialog/options-dialog-flow';
import { updateClientOptions } from './settings/stored-settings';
import { showStartScreen } from './start-screens/start-steps';

// What several dialogs do to the interface as a whole. New options reach the view and the settings store by
// themselves.

/** The answer to the controller prompt. */
export function setControllerSupportEnabled(controllerEnabled: boolean): void {
  updateClientOptions((options) => normalizeClientOptions({ ...options, controllerEnabled }));
  appStore.setState({ controllerSupportPromptVisible: false, controllerSupportPromptAnswered: true });
}

const CLOSED_PAUSE_MENU: Partial<AppState> = { pauseMenuOpen: false, pauseExitConfirmationOpen: false };

/** Only a game that runs can be paused. */
export function openPauseMenu(): void {
  const { touchHudActive, desktopHudActive } = deriveScreenFlags(appStore.getState(), gameUiStore.getState());
  if (!touchHudActive && !desktopHudActive) return;
  appStore.setState({ ...CLOSED_PAUSE_MENU, ...CLOSED_COMMAND_PANELS, pauseMenuOpen: true });
}

export function closePauseMenu(): void {
  appStore.setState(CLOSED_PAUSE_MENU);
}

/** The menu closes, because the game may ask its own questions before it saves. */
export function saveGame({ isConfirmed = false } = {}): void {
  closePauseMenu();
  gameUiStore.getState().engineController?.saveGame(isConfirmed);
}

/** Leaves the game, if there is one; its view goes with it. */
export function returnToStartScreens(): void {
  forgetGame();
  showStartScreen('variant');
  appStore.setState({ characterCreationConfig: null });
}

/** The game has ended by saving, and has nothing left to show. Returns what ends the watch. */
export function leaveSavedGames(): () => void {
  return gameUiStore.subscribe(({ newGamePrompt }, before) => {
    if (!newGamePrompt.isHeroSaved || newGamePrompt === before.newGamePrompt) return;
    returnToStartScreens();
    appStore.setState({ hasSavedGame: true });
  });
}

/** Leaves a game that nothing can store, if the player agrees to lose his hero. */
export async function giveUpHero(): Promise<boolean> {
  const { pauseMenu, unwrittenFiles } = getLocaleStrings().app.dialogs;
  const isAgreed = await requestConfirmation({
    message: `${pauseMenu.cannotSave} ${pauseMenu.heroIsLost}`,
    confirmLabel: unwrittenFiles.leaveWithoutSaving,
    isDestructive: true,
  });
  if (isAgreed) returnToStartScreens();
  return isAgreed;
}

/** The same game once more, in a new worker. */
export function startGameAgain(changes: Partial<CharacterCreationConfig> = {}): void {
  forgetGame();
  appStore.setState(({ characterCreationConfig: config }) => ({
    characterCreationConfig: config && { ...config, ...changes },
  }));
}

/** Nothing that was shown of a game may still stand when the next one begins. */
function forgetGame(): void {
  const game = gameUiStore.getState();
  game.setNewGamePrompt({ visible: false, reason: null });
  game.setGameOver(createEmptyGameOverState());
  game.setPositionRequest(null);
  game.setGameFailure(null);
  game.setUnwrittenFiles(null);
  appStore.setState({
    ...CLOSED_PAUSE_MENU,
    gameOverPromptDeferred: false,
    ...CLOSED_COMMAND_PANELS,
    characterSheetRequested: false,
    characterSheetPending: false,
    playsOnUnwritten: false,
  });
  closeOptionsDialog();
}
