/*
 * Supplies the German status and error texts for loading the game and for finding, downloading and
 * installing updates. Most are constant strings, one for each stage or outcome. Progress, the
 * number of newer versions and the cause of a failed check are filled in by functions. The object
 * takes its shape from the English table, which is imported as a type alone and so adds no import
 * at run time.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/updates';

/**
 * Canceling has texts for separate moments: requested, download being stopped, and canceled. Keep
 * the first two in the present, since the update has not ended yet when they apply.
 * latestAlreadyInstalled and latestAlreadyInstalledOptions say nearly the same under two keys, so
 * a new wording usually concerns both.
 */
export const update: PartialTree<typeof english.update> = {
  loading: {
    startupData: 'Startdaten werden geladen...',
    tileset: 'Tileset wird geladen...',
    runtime: 'Lokale Runtime wird gestartet...',
  },
  runtimeStoppedBeforeStartup: 'Die lokale NetHack-Runtime wurde beendet, bevor das Spiel gestartet war.',
  preparingDownload: 'Download wird vorbereitet...',
  idleStatus: 'Derzeit läuft kein Update.',
  // Nothing is added to the number, so the caller has to count from 1: 2 and 5 give "Datei 2 von
  // 5", while an index starting at 0 would begin with "Datei 0".
  fileProgress: (number, count) => `Datei ${number} von ${count}`,
  unexpectedCheckFailure: 'Unerwarteter Fehler bei der Suche nach Updates.',
  cancelRequested: 'Update wird abgebrochen...',
  stoppingActiveDownloadTask: 'Download wird angehalten...',
  unableToCancelDownload: 'Der Download konnte nicht abgebrochen werden.',
  noActiveDownloadToCancel: 'Es gibt keinen Download zum Abbrechen.',
  startingDownload: 'Download wird gestartet...',
  canceled: 'Update abgebrochen.',
  unableToDownloadAndApply: 'Das Update konnte nicht heruntergeladen und installiert werden.',
  failed: 'Update fehlgeschlagen.',
  latestAlreadyInstalled: 'Das neueste Update ist bereits installiert.',
  downloadComplete: 'Download abgeschlossen.',
  nothingAppliedTryAgain: 'Es wurde nichts aktualisiert. Bitte versuche es erneut.',
  noFilesApplied: 'Es wurden keine Dateien aktualisiert.',
  unexpectedFailure: 'Unerwarteter Fehler beim Update.',
  checkingForUpdates: 'GitHub-Veröffentlichungen werden geprüft...',
  unsupportedPlatform: 'Updates sind auf dieser Plattform nicht verfügbar.',
  latestAlreadyInstalledOptions: 'Du hast bereits die neueste Spielversion.',
  oneUpdateAvailable: 'Eine neuere Spielversion ist verfügbar. Möchtest du aktualisieren?',
  // Worded for the plural alone: 3 gives "3 neuere Spielversionen sind verfügbar.". For exactly
  // one version oneUpdateAvailable has to be used, because a 1 here would read "1 neuere
  // Spielversionen sind".
  manyUpdatesAvailable: (count) =>
    `${count} neuere Spielversionen sind verfügbar. Möchtest du aktualisieren?`,
  // The reason follows the colon unchanged, so it can appear in another language than the text
  // before it.
  updateCheckFailed: (reason) => `Prüfung der GitHub-Veröffentlichungen fehlgeschlagen: ${reason}`,
};
