/*
 * Supplies the French text for the controller: names of buttons, axes and stick directions,
 * descriptions of the actions they can be bound to, and short on-screen hints. Buttons and axes
 * with known numbers have names in buttonLabels and axisLabels, and the fallback functions word
 * any other number. The small functions only format their argument and keep no state.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/controller';

/**
 * Several names are stored twice. The dpad action labels match buttonLabels 12 to 15, and the
 * stick action labels match the entries under directions, so both copies should change together.
 * The numeric keys of buttonLabels and axisLabels are indexes in the order of the browser's
 * standard gamepad mapping, so reordering the values would attach names to the wrong inputs.
 * Action descriptions refer to "Confirmer", which ties them to the label of the confirm action.
 */
export const controller: PartialTree<typeof english.controller> = {
  unbound: 'Non attribué',
  // Prints the raw index without an offset, matching the zero-based keys of axisLabels. Those
  // names cover 0 to 3, so axis 4 would read "Axe 4".
  axisFallback: (axis) => `Axe ${axis}`,
  // Also uses the raw index: buttonLabels names 0 to 16, so button 17 would read "Bouton 17".
  buttonFallback: (button) => `Bouton ${button}`,
  // Takes a zero-based index and adds one for display, so index 0 gives "Emplacement 1". Passing a
  // number that already counts from one would show the wrong slot.
  slotLabel: (index) => `Emplacement ${index + 1}`,
  listening: 'Appuyez...',
  clear: 'Effacer',
  // Noun and participle both change with the number, so the whole sentence is chosen, not just an
  // ending: 1 gives "1 manette détectée." and 2 gives "2 manettes détectées.". The case of no
  // controller has its own sentence, noControllerDetected.
  controllerDetected: (count) =>
    count === 1 ? `${count} manette détectée.` : `${count} manettes détectées.`,
  noControllerDetected: 'Aucune manette détectée.',
  groups: {
    movement: 'Déplacement',
    lookAndCamera: 'Regard et caméra',
    actions: 'Actions de jeu',
    dialogs: 'Boîtes de dialogue',
    system: 'Système',
  },
  actions: {
    dpad_up: {
      label: 'Croix directionnelle haut',
      description: "Faire un pas vers le haut. Dans les boîtes de dialogue, monter d'un choix.",
    },
    dpad_down: {
      label: 'Croix directionnelle bas',
      description: "Faire un pas vers le bas. Dans les boîtes de dialogue, descendre d'un choix.",
    },
    dpad_left: {
      label: 'Croix directionnelle gauche',
      description: 'Faire un pas à gauche. Dans les boîtes de dialogue, passer au choix de gauche.',
    },
    dpad_right: {
      label: 'Croix directionnelle droite',
      description: 'Faire un pas à droite. Dans les boîtes de dialogue, passer au choix de droite.',
    },
    left_stick_up: {
      label: 'Stick gauche vers le haut',
      description:
        'Viser un pas vers le haut, à valider avec Confirmer. En mode à la première personne, avancer.',
    },
    left_stick_down: {
      label: 'Stick gauche vers le bas',
      description:
        'Viser un pas vers le bas, à valider avec Confirmer. En mode à la première personne, reculer.',
    },
    left_stick_left: {
      label: 'Stick gauche vers la gauche',
      description:
        'Viser un pas à gauche, à valider avec Confirmer. En mode à la première personne, aller à gauche.',
    },
    left_stick_right: {
      label: 'Stick gauche vers la droite',
      description:
        'Viser un pas à droite, à valider avec Confirmer. En mode à la première personne, aller à droite.',
    },
    right_stick_up: {
      label: 'Stick droit vers le haut',
      description: 'Déplacer la caméra vers le haut. En mode à la première personne, regarder vers le haut.',
    },
    right_stick_down: {
      label: 'Stick droit vers le bas',
      description: 'Déplacer la caméra vers le bas. En mode à la première personne, regarder vers le bas.',
    },
    right_stick_left: {
      label: 'Stick droit vers la gauche',
      description: 'Déplacer la caméra vers la gauche. En mode à la première personne, regarder à gauche.',
    },
    right_stick_right: {
      label: 'Stick droit vers la droite',
      description: 'Déplacer la caméra vers la droite. En mode à la première personne, regarder à droite.',
    },
    confirm: {
      label: 'Confirmer / Cliquer',
      description: 'Faire le pas visé, ou agir sur votre case. Dans les boîtes de dialogue, cliquer.',
    },
    search: {
      label: 'Chercher',
      description:
        'Fouiller les cases autour de vous pendant un tour. Dans les dialogues, aller au bouton Confirmer.',
    },
    cancel_or_context: {
      label: 'Annuler / Contexte',
      description: 'Ouvrir les actions de la case visée. Dans les boîtes de dialogue, revenir en arrière.',
    },
    action_menu: {
      label: "Menu d'actions",
      description: 'Ouvrir ou fermer la roue des actions.',
    },
    run_modifier: {
      label: 'Courir (maintenir)',
      description: 'Maintenir pour courir dans la direction choisie et déplacer la caméra plus vite.',
    },
    zoom_in: {
      label: 'Zoom (maintenir)',
      description:
        'Maintenez, puis utilisez le stick gauche pour zoomer et le stick droit pour tourner la caméra.',
    },
    recenter_camera: {
      label: 'Recentrer la caméra',
      description: 'Ramener la caméra sur votre personnage.',
    },
    toggle_large_minimap: {
      label: 'Agrandir la mini-carte',
      description: 'Passer de la petite à la grande mini-carte, et inversement.',
    },
    pause_menu: {
      label: 'Menu de pause',
      description: 'Ouvrir le menu de pause. Dans les boîtes de dialogue, revenir en arrière.',
    },
    open_inventory: {
      label: 'Inventaire',
      description: "Ouvrir ou fermer l'inventaire.",
    },
    open_character: {
      label: 'Fiche de personnage',
      description: 'Ouvrir la fiche de personnage.',
    },
  },
  hints: {
    choose: 'Choisir',
    mark: 'Cocher',
    amount: 'Quantité',
    turnPage: 'Changer de page',
    goOn: 'Continuer',
    // The double quotes are part of the hint, so button is passed as a bare caption: "Confirmer"
    // gives the text Aller à "Confirmer". The caption should already be in French, since it is
    // inserted unchanged.
    goTo: (button) => `Aller à "${button}"`,
  },
  buttonLabels: {
    0: 'Bouton A',
    1: 'Bouton B',
    2: 'Bouton X',
    3: 'Bouton Y',
    4: 'Gâchette supérieure gauche',
    5: 'Gâchette supérieure droite',
    6: 'Détente gauche',
    7: 'Détente droite',
    8: 'Retour / Vue',
    9: 'Start / Menu principal',
    10: 'Clic du stick gauche',
    11: 'Clic du stick droit',
    12: 'Croix directionnelle haut',
    13: 'Croix directionnelle bas',
    14: 'Croix directionnelle gauche',
    15: 'Croix directionnelle droite',
    16: 'Accueil',
  },
  axisLabels: {
    0: 'Stick gauche X',
    1: 'Stick gauche Y',
    2: 'Stick droit X',
    3: 'Stick droit Y',
  },
  directions: {
    leftStickLeft: 'Stick gauche vers la gauche',
    leftStickRight: 'Stick gauche vers la droite',
    leftStickUp: 'Stick gauche vers le haut',
    leftStickDown: 'Stick gauche vers le bas',
    rightStickLeft: 'Stick droit vers la gauche',
    rightStickRight: 'Stick droit vers la droite',
    rightStickUp: 'Stick droit vers le haut',
    rightStickDown: 'Stick droit vers le bas',
  },
};
