import { getLocaleStrings } from '../i18n/locale';
import { gameUiStore } from '../view/interface/game-ui-store';
import type { CharacterCreationConfig } from '../view/view-core';
import { appStore } from './app-state';
import { dropCharacterSheetRequest } from './dialogs/character-sheet/character-sheet-request';
import { requestConfirmation } from './dialogs/confirmation-flow';
import { closeCommandPanels } from './hud/action-wheel/command-panels';
import { deriveScreenFlags } from './screen-flags';
import { closeOptionsDialog } from './settings/options-dialog/options-dialog-flow';
import { showStartScreen, switchGame } from './start-screens/start-steps';

// What several dialogs do to the interface as a whole.

/** Only a game that runs can be paused. */
export function openPauseMenu(): void {
  const { touchHudActive, desktopHudActive } = deriveScreenFlags(appStore.getState(), gameUiStore.getState());
  if (!touchHudActive && !desktopHudActive) return;
  closeCommandPanels();
  appStore.setState({ pauseMenuOpen: true, pauseExitConfirmationOpen: false });
}

export function closePauseMenu(): void {
  appStore.setState({ pauseMenuOpen: false, pauseExitConfirmationOpen: false });
}

/** In the pause menu. */
export function askToSaveBeforeExit(pauseExitConfirmationOpen: boolean): void {
  appStore.setState({ pauseExitConfirmationOpen });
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
  switchGame(null);
}

/** The game has ended by saving, and has nothing left to show. Returns what ends the watch. */
export function leaveSavedGames(): () => void {
  return gameUiStore.subscribe(({ newGamePrompt }, before) => {
    if (!newGamePrompt.isHeroSaved || newGamePrompt === before.newGamePrompt) return;
    returnToStartScreens();
    showStartScreen('variant', { hasSavedGame: true });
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
  const { characterCreationConfig: config } = appStore.getState();
  if (config) switchGame({ ...config, ...changes });
}

function forgetGame(): void {
  gameUiStore.getState().clearGame();
  closePauseMenu();
  closeCommandPanels();
  dropCharacterSheetRequest();
  closeOptionsDialog();
}
