/*
 * Holds the English wording from the start screen to leaving a game: choosing a variant and a
 * character, the release notice, debug logs, the pause menu and the return to the main menu. The
 * release notice and the new game prompt begin with entries from unshownTexts and add their own
 * after them. Version numbers, counts and game names are inserted by functions; the other texts
 * are constant.
 */
import { unshownTexts } from './unshown-texts';

/**
 * The texts cover two situations: saveBeforeQuit asks a question when saving is possible, while
 * cannotSave and heroIsLost warn that leaving costs the hero because the browser stores nothing.
 */
export const pauseMenuDialog = {
  saveBeforeQuit: 'Do you want to save before quitting?',
  cannotSave: "Your game can't be saved: this browser keeps nothing for this site.",
  heroIsLost: 'If you leave, your hero is lost.',
  title: 'Game Paused',
  resume: 'Resume',
  options: 'Options',
  saveGame: 'Save game',
  exitToMainMenu: 'Exit to main menu',
  quitGame: 'Quit Game',
};

export const debugLogsDialog = {
  closeLabel: 'Close debug logs',
  title: 'Saved Debug Logs',
  hint: 'Logs are only captured after the hidden debug log toggle is enabled.',
  // The start arrives as finished text and is inserted unchanged, so any formatting is up to the
  // caller.
  showingEntries: (count: number, start: string) => `Showing ${count} entries from ${start}.`,
  noneSaved: 'No saved debug logs yet.',
  refresh: 'Refresh',
  clearLogs: 'Clear Logs',
};

/**
 * The notice in disabledNotice refers to Options, where checkOnLaunchLabel in clientOptionsDialog
 * names the matching setting; renaming that place means editing this sentence too.
 */
export const startupUpdateDialog = {
  ...unshownTexts.startupUpdate,
  // Pairs with latestVersion so that the player can compare both versions; each takes the version
  // text as it is and adds no prefix such as v.
  currentVersion: (version: string) => `Current version: ${version}`,
  latestVersion: (version: string) => `Latest GitHub release: ${version}`,
  disableAtStartup: "Don't show these notifications again at startup.",
  disabledNotice: 'Startup release notifications are now off. You can re-enable them again in Options.',
  pendingUpdates: 'Pending Updates',
  hideDetails: 'Hide Details',
  moreDetails: 'More Details',
};

export const startupDialog = {
  chooseVariant: 'Choose your NetHack variant:',
  // Tells the player that a small replacement dungeon is shown instead of the named game, so the
  // argument is the game's display name.
  smallDungeon: (game: string) => `A small dungeon stands in for ${game}.`,
  gameSaved: 'Your game is saved.',
  falseColours:
    "This browser won't let the page read its own pictures, so the map would be only colored stripes. Click the picture icon in the address bar, allow it, then reload the page.",
  options: 'Vorlith Options',
  quitGame: 'Quit Game',
  chooseSetup: 'Choose your character setup:',
  randomCharacter: 'Random character',
  createCharacter: 'Create character',
  loadGame: 'Load game',
  selectSavedGame: 'Select a saved game:',
  enterRandomName: 'Enter a name for your random character:',
  createCharacterPrompt: 'Create your character:',
  name: 'Name',
  role: 'Role',
  race: 'Race',
  gender: 'Gender',
  alignment: 'Alignment',
  startGame: 'Start game',
};

export const runtimeStartErrorDialog = {
  closeLabel: 'Return to main menu',
  returnToMainMenu: 'Return to main menu',
};

/**
 * The spread stands first, so closeLabel and title below override entries of the same name in
 * unshownTexts.newGamePrompt.
 */
export const newGamePromptDialog = {
  ...unshownTexts.newGamePrompt,
  closeLabel: 'Close new game prompt',
  title: 'Return to main menu?',
};
