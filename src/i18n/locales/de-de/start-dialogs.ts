/*
 * Supplies the German texts for the dialogs around a game: starting one, pausing or leaving it,
 * updating at startup, reading debug logs and returning to the main menu. Each dialog has its own
 * exported object, typed against the English object of the same name, so one can be changed
 * without touching the others. The few functions insert a version, a count or a game name into a
 * sentence. The rest are constant strings that need no state and no order of calls.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/start-dialogs';

/**
 * Three texts deal with leaving: a question whether to save first, the reason why saving is
 * impossible, and the warning that the character is then lost. The last two are separate full
 * sentences, so each also makes sense when shown alone.
 */
export const pauseMenuDialog: PartialTree<typeof english.pauseMenuDialog> = {
  saveBeforeQuit: 'Möchtest du vor dem Beenden speichern?',
  cannotSave: 'Dein Spiel lässt sich nicht speichern: Dieser Browser speichert nichts für diese Seite.',
  heroIsLost: 'Wenn du gehst, ist dein Charakter verloren.',
  title: 'Spiel pausiert',
  resume: 'Fortsetzen',
  options: 'Optionen',
  saveGame: 'Spiel speichern',
  exitToMainMenu: 'Zum Hauptmenü',
  quitGame: 'Spiel beenden',
};

/**
 * The hint explains why the list can be empty: nothing is recorded until the hidden switch is on.
 * Keep it in step with noneSaved, which just states that there are no logs yet.
 */
export const debugLogsDialog: PartialTree<typeof english.debugLogsDialog> = {
  closeLabel: 'Debug-Protokolle schließen',
  title: 'Gespeicherte Debug-Protokolle',
  hint: 'Protokolle werden erst aufgezeichnet, wenn der versteckte Schalter für das Debug-Protokoll aktiviert ist.',
  // The order of the arguments is count first, then start: 50 and 101 give "50 Einträge von 101
  // werden angezeigt.". The noun and verb are plural whatever the count is, so a count of 1 reads
  // "1 Einträge".
  showingEntries: (count, start) => `${count} Einträge von ${start} werden angezeigt.`,
  noneSaved: 'Noch keine Debug-Protokolle gespeichert.',
  refresh: 'Aktualisieren',
  clearLogs: 'Protokolle löschen',
};

/**
 * The texts cover the whole course of an update: the offer, the download with its details, and
 * canceling. disableAtStartup and disabledNotice belong together: the first offers to stop the
 * notices, and the second confirms it and says that the options can bring them back. If that
 * setting moves, disabledNotice has to change too.
 */
export const startupUpdateDialog: PartialTree<typeof english.startupUpdateDialog> = {
  maintenanceNotice: 'Speichere dein Spiel, bevor du aktualisierst.',
  summaryAvailable: 'Ein Spielupdate ist verfügbar.',
  summaryNone: 'Kein Spielupdate verfügbar.',
  // The version is inserted unchanged and no "v" is put before it, so "1.2.3" gives "Aktuelle
  // Version: 1.2.3".
  currentVersion: (version) => `Aktuelle Version: ${version}`,
  latestVersion: (version) => `Neueste GitHub-Veröffentlichung: ${version}`,
  disableAtStartup: 'Diese Hinweise beim Start nicht mehr anzeigen.',
  disabledNotice:
    'Hinweise auf neue Versionen beim Start sind jetzt ausgeschaltet. Du kannst sie in den Optionen wieder einschalten.',
  clientUpgradeRequired: 'Dieses Update benötigt eine neuere Version des Clients.',
  progressTitle: 'Update wird heruntergeladen',
  canceling: 'Wird abgebrochen...',
  noActiveTransfer: 'Derzeit läuft kein Download.',
  waitingForUpdater: 'Auf das Update-Programm wird gewartet...',
  pendingUpdates: 'Ausstehende Updates',
  payloadAvailable: 'Ein Update steht zum Download bereit.',
  downloadUpdates: 'Updates herunterladen',
  hideDetails: 'Details ausblenden',
  moreDetails: 'Mehr Details',
  cancelDownload: 'Download abbrechen',
};

/**
 * The texts follow the player from the choice of a variant to a random, a created or a loaded
 * character. falseColours tells how to let the page read its own images, and asks for a reload
 * because the permission alone does not redraw the map.
 */
export const startupDialog: PartialTree<typeof english.startupDialog> = {
  chooseVariant: 'Wähle deine NetHack-Variante:',
  // The name is inserted as it is, without an article or a case ending: "NetHack" gives "Statt
  // NetHack: ein kleiner Dungeon.".
  smallDungeon: (game) => `Statt ${game}: ein kleiner Dungeon.`,
  gameSaved: 'Dein Spiel ist gespeichert.',
  falseColours:
    'Dieser Browser lässt die Seite ihre eigenen Bilder nicht lesen, deshalb bestünde die Karte nur aus bunten Streifen. Erlaube es ihr über das Bildsymbol in der Adressleiste und lade die Seite neu.',
  options: 'Vorlith-Optionen',
  quitGame: 'Spiel beenden',
  chooseSetup: 'Wähle deinen Charakter:',
  randomCharacter: 'Zufälliger Charakter',
  createCharacter: 'Charakter erstellen',
  loadGame: 'Spiel laden',
  selectSavedGame: 'Wähle einen Spielstand:',
  enterRandomName: 'Gib deinem zufälligen Charakter einen Namen:',
  createCharacterPrompt: 'Erstelle deinen Charakter:',
  name: 'Name',
  role: 'Rolle',
  race: 'Volk',
  gender: 'Geschlecht',
  alignment: 'Gesinnung',
  startGame: 'Spiel starten',
};

/**
 * Both keys hold the same words, one as the label for closing and one for the button, because
 * closing this dialog leads to the main menu as well. Change them together.
 */
export const runtimeStartErrorDialog: PartialTree<typeof english.runtimeStartErrorDialog> = {
  closeLabel: 'Zurück zum Hauptmenü',
  returnToMainMenu: 'Zurück zum Hauptmenü',
};

/**
 * closeLabel speaks of closing the question, not of going to the menu, so that dismissing the
 * dialog is not mistaken for a yes. reasonFallback is a complete phrase that can stand where no
 * other reason is given.
 */
export const newGamePromptDialog: PartialTree<typeof english.newGamePromptDialog> = {
  closeLabel: 'Frage nach dem Hauptmenü schließen',
  title: 'Zum Hauptmenü zurückkehren?',
  reasonFallback: 'Spiel vorbei',
};
