/*
 * Holds the French text for game start-up and for the update process, from the version check
 * through download to the final result. Values are looked up by key, and those that depend on a
 * number or a reason are functions returning a finished sentence. The English module is imported
 * for its type alone and sets which keys and parameters are accepted.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/updates';

/**
 * Several outcomes sound alike but stay separate keys: `canceled` reports a finished cancellation
 * while `cancelRequested` reports one under way, and `nothingAppliedTryAgain` adds a request to
 * retry that `noFilesApplied` lacks.
 */
export const update: PartialTree<typeof english.update> = {
  loading: {
    startupData: 'Chargement des données de départ...',
    tileset: 'Chargement du jeu de tuiles...',
    runtime: 'Démarrage du jeu...',
  },
  runtimeStoppedBeforeStartup: "NetHack s'est arrêté avant la fin du démarrage.",
  preparingDownload: 'Préparation du téléchargement...',
  idleStatus: 'Aucune mise à jour en cours.',
  // Both numbers are printed unchanged, so the file number has to count from 1: 3 and 12 give
  // "Fichier 3 sur 12", and a zero-based index would start at "Fichier 0".
  fileProgress: (number, count) => `Fichier ${number} sur ${count}`,
  unexpectedCheckFailure: 'Erreur inattendue pendant la recherche de mises à jour.',
  cancelRequested: 'Annulation de la mise à jour...',
  stoppingActiveDownloadTask: 'Arrêt du téléchargement...',
  unableToCancelDownload: "Impossible d'annuler le téléchargement.",
  noActiveDownloadToCancel: 'Aucun téléchargement à annuler.',
  startingDownload: 'Début du téléchargement...',
  canceled: 'Mise à jour annulée.',
  unableToDownloadAndApply: "Impossible de télécharger et d'installer la mise à jour.",
  failed: 'Échec de la mise à jour.',
  latestAlreadyInstalled: 'La dernière mise à jour est déjà installée.',
  downloadComplete: 'Téléchargement terminé.',
  nothingAppliedTryAgain: "Rien n'a été mis à jour. Veuillez réessayer.",
  noFilesApplied: "Aucun fichier n'a été mis à jour.",
  unexpectedFailure: 'Erreur inattendue pendant la mise à jour.',
  checkingForUpdates: 'Vérification des versions GitHub...',
  unsupportedPlatform: 'Les mises à jour ne sont pas disponibles sur cette plateforme.',
  latestAlreadyInstalledOptions: 'Vous avez déjà la dernière version du jeu.',
  oneUpdateAvailable: 'Une nouvelle version du jeu est disponible. Voulez-vous mettre à jour ?',
  // Plural wording only, with noun, adjective and verb all agreeing: 3 gives "3 nouvelles versions
  // du jeu sont disponibles". A count of 1 would be ungrammatical here, hence the separate
  // `oneUpdateAvailable`.
  manyUpdatesAvailable: (count) =>
    `${count} nouvelles versions du jeu sont disponibles. Voulez-vous mettre à jour ?`,
  // The reason is appended as it comes, without translation or closing punctuation, so it may
  // appear in another language after the French lead-in.
  updateCheckFailed: (reason) => `La vérification des versions GitHub a échoué : ${reason}`,
};
