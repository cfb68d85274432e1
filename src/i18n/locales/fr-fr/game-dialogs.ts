/*
 * Supplies the French wording of the dialogs used during play, from text entry, questions and
 * directions to the inventory, position picking and the tile menu. Each exported object takes its
 * type from the English object of the same name, so the English tree decides which keys exist and
 * which entries are functions. Both imports are type-only and vanish on compilation, so loading
 * this module does not load the English texts. Plain entries are fixed strings, while function
 * entries build a sentence from values the caller passes, whose types come from the English
 * signatures. Nothing here keeps state or depends on an order of calls.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/game-dialogs';

export const textInputDialog: PartialTree<typeof english.textInputDialog> = {
  cancelLabel: 'Annuler la saisie',
  placeholder: 'Saisissez un texte',
  ok: 'Valider',
  space: 'Espace',
  erase: 'Effacer',
};

/**
 * Texts with a French apostrophe are in double quotes, as in "Annuler l'invite", because the
 * apostrophe would end a single-quoted string. `amountLabel` and `amount` hold the same French
 * word but remain two keys, as the tree follows the English one, so a new wording has to be made
 * in both. The page hints merely tell the player about `<`, `>` and ESC; they bind no keys, so a
 * change of keys elsewhere needs a change here too.
 */
export const questionDialog: PartialTree<typeof english.questionDialog> = {
  cancelPrompt: "Annuler l'invite",
  selectAll: 'Tout sélectionner',
  deselectAll: 'Tout désélectionner',
  amountLabel: 'Quantité',
  amount: 'Quantité',
  amountDefault: 'Quantité par défaut',
  clearAmount: 'Effacer la quantité',
  decreaseAmount: 'Réduire la quantité de un',
  increaseAmount: 'Augmenter la quantité de un',
  // The order is current page, then total: 2 and 5 give `Page 2 / 5`. Both numbers are printed as
  // received, so a page counted from zero has to be raised by one before the call, or the first
  // page reads `Page 0 / 5`.
  page: (page, count) => `Page ${page} / ${count}`,
  pageHintMultiple: 'Utilisez < et > pour changer de page. Appuyez sur ESC pour annuler',
  pageHintSingle: 'Appuyez sur ESC pour annuler',
  choices: {
    leftRingFinger: 'Annulaire gauche',
    rightRingFinger: 'Annulaire droit',
    here: 'Ici',
    onGround: 'Au sol',
    eligibleItems: 'Objets possibles',
    allInventory: "Tout l'inventaire",
    gold: 'Or',
    bareHands: 'Mains nues',
    nothing: 'Rien',
  },
};

/**
 * `up` and `down` start with `<` and `>`, the NetHack keys for going up and down, so these symbols
 * belong to the label and stay untranslated.
 */
export const directionDialog: PartialTree<typeof english.directionDialog> = {
  question: 'Dans quelle direction ?',
  cancelLabel: 'Annuler le choix de direction',
  up: '< Haut',
  self: 'Moi',
  down: '> Bas',
  wheel: 'Tournez la molette pour choisir :',
};

/**
 * `closeHint` and `closeForGoodHint` share their first sentence word for word, and only the former
 * adds that Ctrl+M reopens the window. Change the closing keys in both, and use the second where
 * reopening is not possible.
 */
export const infoDialog: PartialTree<typeof english.infoDialog> = {
  closeCharacter: 'Fermer la fenêtre du personnage',
  closeInformation: "Fermer la fenêtre d'informations",
  characterTitle: 'Personnage',
  experienceProgress: "Progression de l'expérience",
  levelLabel: (level) => `Niveau ${level}`,
  // Takes the points alone, since at the highest level there is no next threshold to show.
  xpAtMaxLevel: (points) => `XP ${points} (niveau maximal atteint)`,
  // Does no arithmetic: the caller works out `needed` itself. Points 120, threshold 160 and needed
  // 40 give `XP 120 / 160 • 40 jusqu'au niveau suivant`; a wrong third value would be shown as it
  // is, next to the two numbers that contradict it.
  xpToNextLevel: (points, threshold, needed) =>
    `XP ${points} / ${threshold} • ${needed} jusqu'au niveau suivant`,
  vitals: 'Santé',
  characteristics: 'Caractéristiques',
  currentLimit: 'Actuel / Limite',
  armorClass: "Classe d'armure",
  currentStatus: 'État actuel',
  noActiveStatus: 'Aucun état particulier.',
  currentAttributes: 'Attributs actuels',
  noTemporaryAttributes: 'Aucun effet temporaire sur les attributs.',
  characterActions: 'Actions du personnage',
  inventory: 'Inventaire',
  inventoryDetail: 'Voir les objets portés',
  closeHint: 'Appuyez sur ESPACE, ENTRÉE ou ESC pour fermer. Appuyez sur Ctrl+M pour rouvrir.',
  closeForGoodHint: 'Appuyez sur ESPACE, ENTRÉE ou ESC pour fermer.',
  infoTitleFallback: 'Informations de NetHack',
  noDetails: '(Aucun détail)',
};

/**
 * `closeHintWithContext` names the same closing keys as `closeHint` and adds that choosing an item
 * shows its commands, so the two have to change together. The letter 'i' is the key itself and is
 * not translated.
 */
export const inventoryDialog: PartialTree<typeof english.inventoryDialog> = {
  closeLabel: "Fermer l'inventaire",
  title: 'INVENTAIRE',
  empty: 'Votre inventaire est vide.',
  unknownItem: 'Objet inconnu',
  closeHint: "Appuyez sur ENTRÉE, ESC ou 'i' pour fermer.",
  closeHintWithContext:
    "Choisissez un objet pour voir ses commandes. Appuyez sur ENTRÉE, ESC ou 'i' pour fermer",
};

export const inventoryDropMenuDialog: PartialTree<typeof english.inventoryDropMenuDialog> = {
  title: 'Poser',
  dropType: 'Poser par type',
  dropAmount: 'Quantité à poser',
  dropSpecificAmount: 'Poser une quantité précise',
  onlyStackedItems: 'Disponible seulement pour les objets empilés',
};

export const inventoryDropCountDialog: PartialTree<typeof english.inventoryDropCountDialog> = {
  title: 'Combien en poser de cette pile ?',
  // The lower bound 1 is part of the sentence and only the upper one varies: a pile of 7 gives
  // `Choisissez une quantité de 1 à 7.` If the smallest amount ever changes, this text must change
  // with it.
  chooseAmount: (largest) => `Choisissez une quantité de 1 à ${largest}.`,
  ariaLabel: 'Quantité à poser',
  setMinimum: 'Mettre la quantité à poser au minimum',
  decrease: 'Réduire la quantité à poser de un',
  increase: 'Augmenter la quantité à poser de un',
  setMaximum: 'Mettre la quantité à poser au maximum',
};

/**
 * The hints are split by input device and by purpose, because the gestures differ. With
 * `desktopHint` a first click selects a square and a second click on it confirms, whereas
 * `travelDesktopHint` asks for a single click on the destination. Each text describes behaviour
 * that is implemented elsewhere, so it has to follow any change to that input handling.
 */
export const positionPromptDialog: PartialTree<typeof english.positionPromptDialog> = {
  closeLabel: "Fermer l'invite de position",
  desktopHint:
    'Déplacez la sélection comme votre personnage ou cliquez sur une case. Cliquez de nouveau dessus ou appuyez sur Entrée pour confirmer.',
  mobileHint:
    'Déplacez la sélection comme votre personnage ou touchez une case. Touchez-la de nouveau ou appuyez sur Entrée pour confirmer.',
  controllerHint: 'Déplacez la sélection avec la croix directionnelle ou le stick gauche.',
  travelDesktopHint:
    "Cliquez sur l'endroit où aller, ou déplacez la sélection comme votre personnage et appuyez sur Entrée.",
  travelMobileHint: "Balayez l'écran pour déplacer la sélection, puis touchez-le pour y aller.",
  firstPersonHint:
    'Déplacez la sélection comme votre personnage ou avec la molette de la souris. Cliquez ou appuyez sur Entrée pour confirmer.',
};

export const tileContextMenuDialog: PartialTree<typeof english.tileContextMenuDialog> = {
  goHere: 'Aller ici',
  run: 'Courir',
  attack: 'Attaquer',
  force: 'Forcer',
  fire: 'Tirer',
  close: 'Fermer',
  ascend: 'Monter (<)',
  descend: 'Descendre (>)',
};
