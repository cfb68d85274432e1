/*
 * Explains in German what went wrong when the game cannot start, load, keep running or save, and
 * names the ways out. One object covers failures looked up by a kind key, the other covers a game
 * whose files are not yet written. Their functions append a technical reason to a translated
 * sentence and leave that reason untouched.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/game-failures';

/**
 * Each failure pairs a title saying what happened with an explanation saying what it means for the
 * player's progress. The explanations make different promises: several state that the saves are
 * unchanged, crashed says that progress since the last checkpoint is lost, and storage_refused
 * warns that the character would be lost on closing the page. Copying a sentence from one kind to
 * another could therefore tell the player something untrue.
 */
export const gameFailureDialog: PartialTree<typeof english.gameFailureDialog> = {
  failures: {
    not_started: {
      title: 'NetHack konnte nicht gestartet werden.',
      explanation: 'Deine Spielstände sind unverändert.',
    },
    no_graphics: {
      title: 'Dieser Browser zeigt keine 3D-Grafik.',
      explanation:
        'Schalte in den Einstellungen des Browsers die Hardwarebeschleunigung ein und starte ihn neu. Deine Spielstände sind unverändert.',
    },
    page_outdated: {
      title: 'Vorlith wurde aktualisiert.',
      explanation:
        'Die Website hat sich geändert, während diese Seite offen war. Lade die Seite neu, um zu spielen. Deine Spielstände sind unverändert.',
    },
    not_answering: {
      title: 'Das Spiel antwortet nicht.',
      explanation:
        'Bei einer langsamen Verbindung musst du nur warten: Das Spiel startet von selbst, sobald alles geladen ist.',
    },
    storage_refused: {
      title: 'Dieser Browser speichert nichts für diese Seite.',
      explanation:
        'Dein Charakter ginge beim Schließen der Seite verloren. Erlaube dieser Seite, Daten zu speichern, oder verlasse das private Fenster und versuche es dann erneut.',
    },
    files_unreadable: {
      title: 'Deine Spielstände konnten nicht gelesen werden.',
      explanation: 'Damit nichts sie ersetzen kann, wurde kein Spiel gestartet. Sie sind unverändert.',
    },
    save_damaged: {
      title: 'Das Spiel kann diesen Spielstand nicht laden.',
      explanation: 'Die Datei wurde nicht verändert.',
    },
    crashed: {
      title: 'Das Spiel ist abgestürzt.',
      explanation: 'Was seit dem letzten Sicherungspunkt geschehen ist, ist verloren.',
    },
    left_unwritten: {
      title: 'Der letzte Teil deines Spiels konnte nicht gespeichert werden.',
      explanation: 'Was vorher gespeichert wurde, ist noch da.',
    },
  },
  // The text is inserted as received, so a message that arrives in English stays English after
  // "Grund:".
  reason: (text) => `Grund: ${text}`,
  tryAgain: 'Erneut versuchen',
  pageBroken: 'Diese Seite ist abgestürzt.',
  reloadPage: 'Seite neu laden',
  playWithoutSaving: 'Ohne Speichern spielen',
  backToSaves: 'Zurück zu den Spielständen',
  continueFromCheckpoint: 'Ab dem letzten Sicherungspunkt weiterspielen',
};

/**
 * Full storage has a fixed sentence with advice, since the player can free some space; other
 * causes go through otherReason. stillInMemory tells the player that the page must stay open for
 * the unsaved progress to survive.
 */
export const unwrittenFilesDialog: PartialTree<typeof english.unwrittenFilesDialog> = {
  title: 'Dein Spiel ist nicht gespeichert!',
  storageFull:
    'Es ist kein Speicherplatz mehr frei. Schaffe auf diesem Gerät etwas Platz und versuche es dann erneut.',
  // The reason follows a colon, so it can be a bare error text and need not fit German grammar. No
  // full stop is added after it.
  otherReason: (reason) => `Der Browser konnte es nicht speichern: ${reason}`,
  stillInMemory: 'Solange diese Seite geöffnet bleibt, ist nichts verloren.',
  tryAgain: 'Erneut versuchen',
  trying: 'Wird versucht...',
  playOn: 'Weiterspielen',
  leaveWithoutSaving: 'Ohne Speichern verlassen',
  notice: 'Nicht gespeichert',
};
