/*
 * Supplies the French labels for the mobile action menus: quick actions, the lists of common and
 * extended commands, the message log and the debugging commands of wizard mode. It is a single
 * object of fixed strings, with no functions and no state. Its type comes from the English object
 * through a type-only import, so keys are added or renamed there first.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/mobile-actions-dialog';

/**
 * The keys of `wizardCommandDetails` are NetHack command names such as `levelchange` or `wizwish`,
 * written in lower case without separators; they must stay as they are, because translating one
 * would break its link with the command. Each entry has a short `name` and a one-sentence
 * `description` in the third person, as in `Affiche` or `Crée`. `wizardCommandFallbackDescription`
 * names no particular command and so fits one that has no entry of its own. The description of
 * `panic` also warns that the current game ends, a consequence the name alone does not reveal, so
 * keep it when shortening the text.
 */
export const mobileActionsDialog: PartialTree<typeof english.mobileActionsDialog> = {
  extendedCommands: 'Commandes étendues',
  commonCommands: 'Commandes courantes',
  allCommands: 'Toutes les commandes',
  actions: 'Actions rapides',
  menu: 'Menu principal',
  close: 'Fermer',
  wizardCommands: 'Commandes assistant',
  wizard: 'Assistant',
  wizardCommandFallbackDescription: 'Exécute cette commande de débogage réservée au mode wizard.',
  repeat: 'Répéter',
  character: 'Personnage',
  inventory: 'Inventaire',
  log: 'Journal',
  pickUp: 'Ramasser',
  search: 'Chercher',
  closeMessageLog: 'Fermer le journal de messages',
  wizardCommandDetails: {
    levelchange: {
      name: 'Changer de niveau',
      description: "Fixe le niveau d'expérience du personnage.",
    },
    lightsources: {
      name: 'Sources de lumière',
      description: 'Affiche les sources de lumière mobiles.',
    },
    migratemons: {
      name: 'Monstres en migration',
      description: "Affiche les monstres en route d'un niveau à l'autre.",
    },
    panic: {
      name: 'Test de panique',
      description: 'Teste la gestion des paniques et met fin à cette partie.',
    },
    polyself: {
      name: 'Se métamorphoser',
      description: 'Change la forme actuelle du personnage.',
    },
    seenv: {
      name: 'Vecteurs vus',
      description: 'Affiche la carte de débogage des vecteurs vus.',
    },
    stats: {
      name: 'Statistiques mémoire',
      description: "Affiche les statistiques de mémoire de l'exécution.",
    },
    timeout: {
      name: 'Effets à échéance',
      description: 'Affiche les effets et les dons temporaires.',
    },
    vanquished: {
      name: 'Monstres vaincus',
      description: 'Affiche le nombre de monstres morts.',
    },
    vision: {
      name: 'Tableau de vision',
      description: 'Affiche le tableau de vision actuel.',
    },
    wizbury: {
      name: 'Enterrer les objets proches',
      description: 'Enterre les objets au sol dans une zone de 3x3.',
    },
    wizdetect: {
      name: 'Révéler les secrets',
      description: 'Révèle ce qui est caché près du personnage.',
    },
    wizgenesis: {
      name: 'Créer un monstre',
      description: 'Crée un monstre par nom ou par classe.',
    },
    wizidentify: {
      name: "Identifier l'inventaire",
      description: "Identifie tous les objets de l'inventaire.",
    },
    wizintrinsic: {
      name: 'Régler les dons',
      description: 'Ajuste les dons temporaires choisis.',
    },
    wizlevelport: {
      name: 'Téléportation de niveau',
      description: 'Vous téléporte vers un autre niveau ou une autre branche.',
    },
    wizmakemap: {
      name: 'Recréer le niveau',
      description: 'Génère de nouveau le niveau actuel.',
    },
    wizmap: {
      name: 'Cartographier le niveau',
      description: 'Révèle la carte et les pièges du niveau.',
    },
    wizrumorcheck: {
      name: 'Vérifier les rumeurs',
      description: 'Vérifie les fichiers de vraies et de fausses rumeurs.',
    },
    wizsmell: {
      name: 'Sentir un monstre',
      description: "Sent l'odeur du monstre choisi.",
    },
    wizwhere: {
      name: 'Niveaux spéciaux',
      description: 'Affiche où se trouvent les niveaux spéciaux.',
    },
    wizwish: {
      name: 'Souhait',
      description: 'Crée un objet, un piège ou un élément de terrain.',
    },
    wmode: {
      name: 'Modes des murs',
      description: 'Affiche les données de débogage des modes des murs.',
    },
  },
};
