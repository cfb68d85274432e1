/*
 * Supplies the French texts for what surrounds a game: the pause menu, the debug log viewer,
 * update notices, the start screen with character creation, and the dialogs that lead back to the
 * main menu. Each object is typed from its English namesake and stands alone. Most entries are
 * fixed strings; the few functions insert a count, a version or a game's name without changing it.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/start-dialogs';

/**
 * Quitting is worded for two situations. `saveBeforeQuit` offers a choice, while `cannotSave` and
 * `heroIsLost` tell the player that the browser stores nothing and that leaving loses the
 * character; the warning must remain explicit, as that loss is final.
 */
export const pauseMenuDialog: PartialTree<typeof english.pauseMenuDialog> = {
  saveBeforeQuit: 'Voulez-vous sauvegarder avant de quitter ?',
  cannotSave: "Votre partie ne peut pas être sauvegardée : ce navigateur n'enregistre rien pour ce site.",
  heroIsLost: 'Si vous quittez, votre personnage est perdu.',
  title: 'Jeu en pause',
  resume: 'Reprendre',
  options: 'Paramètres',
  saveGame: 'Sauvegarder la partie',
  exitToMainMenu: 'Revenir au menu principal',
  quitGame: 'Quitter le jeu',
};

export const debugLogsDialog: PartialTree<typeof english.debugLogsDialog> = {
  closeLabel: 'Fermer les journaux de debug',
  title: 'Journaux de debug enregistrés',
  hint: "Les journaux ne sont enregistrés qu'une fois activé le réglage caché du journal de debug.",
  // Takes the number of entries first and the starting point second: 20 and 41 give `Affichage de
  // 20 entrées depuis 41.`
  showingEntries: (count, start) => `Affichage de ${count} entrées depuis ${start}.`,
  noneSaved: 'Aucun journal de debug enregistré.',
  refresh: 'Actualiser',
  clearLogs: 'Effacer les journaux',
};

/**
 * The texts follow an update from the notice that one exists, through the download, to canceling
 * it. `disabledNotice` tells the player where to turn the notices back on, so it depends on that
 * setting staying in the options.
 */
export const startupUpdateDialog: PartialTree<typeof english.startupUpdateDialog> = {
  maintenanceNotice: 'Sauvegardez votre partie avant de mettre à jour.',
  summaryAvailable: 'Une mise à jour du jeu est disponible.',
  summaryNone: 'Aucune mise à jour du jeu disponible.',
  currentVersion: (version) => `Version actuelle : ${version}`,
  // Names GitHub as the source, which sets it apart from the installed version in the line above;
  // both print the version string as received.
  latestVersion: (version) => `Dernière version GitHub : ${version}`,
  disableAtStartup: 'Ne plus afficher ces notifications au démarrage.',
  disabledNotice:
    'Les notifications de nouvelles versions au démarrage sont désactivées. Vous pouvez les réactiver dans les options.',
  clientUpgradeRequired: 'Cette mise à jour nécessite une version plus récente du client.',
  progressTitle: 'Téléchargement de la mise à jour',
  canceling: 'Annulation...',
  noActiveTransfer: 'Aucun téléchargement en cours.',
  waitingForUpdater: "Attente de l'outil de mise à jour...",
  pendingUpdates: 'Mises à jour en attente',
  payloadAvailable: 'Une mise à jour est prête à être téléchargée.',
  downloadUpdates: 'Télécharger les mises à jour',
  hideDetails: 'Masquer les détails',
  moreDetails: 'Plus de détails',
  cancelDownload: 'Annuler le téléchargement',
};

/**
 * `falseColours` is about browsers that keep a page from reading back its own images. The map
 * would then be colored stripes, so the text explains how to grant the permission and asks for a
 * reload afterwards.
 */
export const startupDialog: PartialTree<typeof english.startupDialog> = {
  chooseVariant: 'Choisissez votre variante de NetHack :',
  // The game's name comes after `de` with no elision, so `NetHack` gives `Un petit donjon tient
  // lieu de NetHack.`, while a name starting with a vowel would read less naturally.
  smallDungeon: (game) => `Un petit donjon tient lieu de ${game}.`,
  gameSaved: 'Votre partie est sauvegardée.',
  falseColours:
    "Ce navigateur empêche la page de lire ses propres images : la carte ne serait que des rayures de couleur. Autorisez la lecture avec l'icône d'image dans la barre d'adresse, puis rechargez la page.",
  options: 'Options de Vorlith',
  quitGame: 'Quitter le jeu',
  chooseSetup: 'Choisissez votre personnage :',
  randomCharacter: 'Personnage aléatoire',
  createCharacter: 'Créer un personnage',
  loadGame: 'Charger une partie',
  selectSavedGame: 'Choisissez une partie sauvegardée :',
  enterRandomName: 'Donnez un nom à votre personnage aléatoire :',
  createCharacterPrompt: 'Créez votre personnage :',
  name: 'Nom',
  role: 'Profession',
  race: 'Espèce',
  gender: 'Genre',
  alignment: 'Alignement',
  startGame: 'Commencer la partie',
};

/**
 * Both keys have the same text because closing the dialog and pressing its button are described as
 * the same action; keep them equal.
 */
export const runtimeStartErrorDialog: PartialTree<typeof english.runtimeStartErrorDialog> = {
  closeLabel: 'Revenir au menu principal',
  returnToMainMenu: 'Revenir au menu principal',
};

/**
 * `reasonFallback` is a neutral phrase that suits any ending, for use when there is no more
 * precise reason to show.
 */
export const newGamePromptDialog: PartialTree<typeof english.newGamePromptDialog> = {
  closeLabel: "Fermer l'invite de nouvelle partie",
  title: 'Revenir au menu principal ?',
  reasonFallback: 'Partie terminée',
};
