/*
 * Supplies the French messages for a game that fails to start, stops working or cannot store its
 * progress. The first object maps failure codes to a title and an explanation and adds the button
 * labels for recovering; the second covers progress that is still in memory but not yet written.
 * Both are typed from their English counterparts through type-only imports, and two small
 * functions insert a reason given by the caller.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/game-failures';

/**
 * The keys under `failures` are codes in snake case, not wording, so only their values may be
 * translated. Each entry pairs a short title with an explanation of what happened to the saved
 * games. Some promise that they are intact, while `crashed` and `left_unwritten` admit a loss;
 * keep that difference when rewording, since players decide what to do next from it.
 */
export const gameFailureDialog: PartialTree<typeof english.gameFailureDialog> = {
  failures: {
    not_started: {
      title: "NetHack n'a pas pu démarrer.",
      explanation: 'Vos parties sauvegardées sont intactes.',
    },
    no_graphics: {
      title: "Ce navigateur n'affiche pas de graphismes 3D.",
      explanation:
        "Activez l'accélération matérielle dans les paramètres du navigateur, puis redémarrez-le. Vos parties sauvegardées sont intactes.",
    },
    page_outdated: {
      title: 'Vorlith a été mis à jour.',
      explanation:
        'Le site a changé pendant que cette page était ouverte. Rechargez la page pour jouer. Vos parties sauvegardées sont intactes.',
    },
    not_answering: {
      title: 'Le jeu ne répond pas.',
      explanation:
        'Si votre connexion est lente, il suffit de patienter : la partie commence toute seule dès que tout est chargé.',
    },
    storage_refused: {
      title: "Ce navigateur n'enregistre rien pour ce site.",
      explanation:
        'Votre personnage serait perdu à la fermeture de la page. Autorisez les données de ce site ou quittez la navigation privée, puis réessayez.',
    },
    files_unreadable: {
      title: "Vos parties sauvegardées n'ont pas pu être lues.",
      explanation: "Pour que rien ne les remplace, aucune partie n'a été lancée. Elles sont intactes.",
    },
    save_damaged: {
      title: 'Le jeu ne peut pas charger cette sauvegarde.',
      explanation: "Son fichier n'a pas été modifié.",
    },
    crashed: {
      title: 'Le jeu a planté.',
      explanation: "Ce qui s'est passé depuis le dernier point de sauvegarde est perdu.",
    },
    left_unwritten: {
      title: "La fin de votre partie n'a pas pu être sauvegardée.",
      explanation: 'Ce qui avait été sauvegardé avant est toujours là.',
    },
  },
  // Inserts the text unchanged after the French label, so a browser message in English stays in
  // English: `quota exceeded` gives `Raison : quota exceeded`.
  reason: (text) => `Raison : ${text}`,
  tryAgain: 'Réessayer',
  pageBroken: 'Cette page a planté.',
  reloadPage: 'Recharger la page',
  playWithoutSaving: 'Jouer sans sauvegarder',
  backToSaves: 'Revenir aux parties sauvegardées',
  continueFromCheckpoint: 'Reprendre au dernier point de sauvegarde',
};

/**
 * Two causes are told apart: `storageFull` is a fixed text with advice to free space, and
 * `otherReason` reports whatever else the browser gave. `stillInMemory` holds only while the page
 * stays open, which is why leaving has its own label that says nothing is saved.
 */
export const unwrittenFilesDialog: PartialTree<typeof english.unwrittenFilesDialog> = {
  title: "Votre partie n'est pas sauvegardée",
  storageFull:
    "Il n'y a plus de place pour la stocker. Libérez de l'espace sur cet appareil, puis réessayez.",
  otherReason: (reason) => `Le navigateur n'a pas pu la stocker : ${reason}`,
  stillInMemory: "Rien n'est perdu tant que cette page reste ouverte.",
  tryAgain: 'Réessayer',
  trying: 'Nouvel essai...',
  playOn: 'Continuer à jouer',
  leaveWithoutSaving: 'Quitter sans sauvegarder',
  notice: 'Non sauvegardé',
};
