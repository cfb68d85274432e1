/*
 * Supplies the French texts around saved games: the list and its sections, confirmations before
 * deleting or replacing, and notices when a game is open elsewhere, storage may be cleared or
 * saves cannot be read. It is one object typed from the English one, whose functions insert names,
 * reasons and dates passed by the caller.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/saves';

export const saves: PartialTree<typeof english.saves> = {
  sections: {
    manual: 'Sauvegardes manuelles',
    autosave: 'Sauvegardes automatiques',
  },
  deleteTitle: 'Supprimer la partie sauvegardée ?',
  deleteMessage: (name) => `Voulez-vous vraiment supprimer ${name} ?`,
  overwriteTitle: 'Remplacer la partie sauvegardée ?',
  // The name is enclosed in double quotes, which is harmless inside a template literal: `Aria`
  // gives `Une partie sauvegardée nommée "Aria" existe déjà.` and then the question.
  overwriteMessage: (name) =>
    `Une partie sauvegardée nommée "${name}" existe déjà. Voulez-vous la remplacer par un nouveau personnage ?`,
  loadExisting: 'Charger une partie sauvegardée',
  tryAgain: 'Réessayer',
  openElsewhere: {
    title: (build) => `${build} est déjà ouvert ailleurs`,
    // A known hero name is quoted, so `Aria` gives `Une partie avec 'Aria' est en cours`. A
    // missing or empty name is falsy and becomes `un personnage`, which keeps the sentence
    // grammatical and avoids printing empty quotes.
    message: (heroName) =>
      `Une partie avec ${heroName ? `'${heroName}'` : 'un personnage'} est en cours dans un autre onglet ou une autre fenêtre de ce navigateur. Continuez là-bas, ou quittez d'abord cette partie.`,
  },
  keep: {
    title: 'Garder vos personnages',
    message:
      'Vos personnages sont conservés dans ce navigateur, qui peut les supprimer quand le disque se remplit. Il va demander si ce site peut stocker des données durablement : autorisez-le, et ils resteront.',
    confirm: 'Continuer',
    decline: 'Non merci',
  },
  unreadable: {
    title: "Vos parties sauvegardées n'ont pas pu être lues",
    // Explains why no game was started: with saves unread, a new character could replace an old
    // one. `listNote` below is the milder case, where only some of the saves failed.
    message: (reason) =>
      `Un nouveau personnage pourrait prendre la place d'un ancien, aucune partie n'a donc été lancée. Raison : ${reason}`,
    listNote: (reason) => `Certaines parties sauvegardées n'ont pas pu être lues : ${reason}`,
  },
  loading: 'Chargement des sauvegardes...',
  noneFound: 'Aucune partie sauvegardée.',
  // The date is inserted as received, so formatting it for French readers is up to the caller.
  savedAt: (date) => `Sauvegardé : ${date}`,
  damaged: 'Endommagée',
};
