/*
 * Supplies the German texts for listing, loading, overwriting and deleting saved games, and for
 * the cases where saves are in use elsewhere or cannot be read. Fixed texts are plain strings,
 * while texts that carry a name, date or reason are functions that return the finished sentence.
 * The type is derived from the English table, so the keys and the parameters of each function
 * follow that one. A key left out here is shown in English.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/saves';

/**
 * The keep texts announce a question that the browser itself asks next ("Er fragt gleich"), so
 * they have to be shown before permanent storage is requested.
 */
export const saves: PartialTree<typeof english.saves> = {
  sections: {
    manual: 'Manuelle Spielstände',
    autosave: 'Automatische Spielstände',
  },
  deleteTitle: 'Spielstand löschen?',
  // The name goes in without quotation marks: "Merlin" gives "Möchtest du Merlin wirklich
  // löschen?".
  deleteMessage: (name) => `Möchtest du ${name} wirklich löschen?`,
  overwriteTitle: 'Spielstand überschreiben?',
  overwriteMessage: (name) =>
    `Ein Spielstand mit dem Namen "${name}" existiert bereits. Möchtest du ihn mit einem neuen Charakter überschreiben?`,
  loadExisting: 'Spielstand laden',
  tryAgain: 'Erneut versuchen',
  openElsewhere: {
    title: (build) => `${build} ist schon woanders geöffnet`,
    // A missing or empty heroName is falsy and selects "Ein Charakter", so the sentence still has
    // a subject. A real name is put in quotation marks by the inner template: Merlin gives
    // "Merlin" wird gerade in einem anderen Tab oder Fenster dieses Browsers gespielt.
    message: (heroName) =>
      `${heroName ? `"${heroName}"` : 'Ein Charakter'} wird gerade in einem anderen Tab oder Fenster dieses Browsers gespielt. Spiele dort weiter oder verlasse zuerst das Spiel dort.`,
  },
  keep: {
    title: 'Deine Charaktere behalten',
    message:
      'Deine Charaktere liegen in diesem Browser, und er kann sie löschen, wenn die Festplatte voll wird. Er fragt gleich, ob diese Seite Daten dauerhaft speichern darf: Erlaube es, dann bleiben sie.',
    confirm: 'Weiter',
    decline: 'Nein danke',
  },
  unreadable: {
    title: 'Deine Spielstände konnten nicht gelesen werden',
    // The reason is appended as it comes and closes the text without a full stop. It stays in
    // whatever language the caller passes.
    message: (reason) =>
      `Ein neuer Charakter könnte einen alten ersetzen, deshalb wurde kein Spiel gestartet. Grund: ${reason}`,
    // Meant for a list that could be read in part ("Einige"), whereas message above says that no
    // game was started.
    listNote: (reason) => `Einige Spielstände konnten nicht gelesen werden: ${reason}`,
  },
  loading: 'Spielstände werden geladen...',
  noneFound: 'Keine Spielstände gefunden.',
  savedAt: (date) => `Gespeichert: ${date}`,
  damaged: 'Beschädigt',
};
