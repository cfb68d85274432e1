/*
 * Supplies the French text of the options screen, split into config for the settings and tabs for
 * the pages that hold them. Within config, group, section and preview captions are plain strings,
 * while a setting is an object with a label and a description, plus an options map when it offers
 * named choices. The keys, including those inside options, are identifiers shared with the English
 * tree, so only the values may change. Nothing is computed here, and units or limits named in a
 * description are enforced elsewhere.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/client-options';

/**
 * Some descriptions quote other labels and must follow them when they change:
 * inventoryTileOnlyMotion and inventoryFixedTileSize both cite the label of reduceInventoryMotion,
 * tilesetPath cites the tiles choice of tilesetMode, and asciiColorMode names its own choices. The
 * overrideNh5DarkCorridorWallTiles text says "ci-dessous", so it relies on the override settings
 * being displayed beneath it. Choice names agree in gender with what they describe, which is why
 * medium is "Moyenne" for icon size but "Moyen" for blood detail; these cannot be merged into one
 * shared string.
 */
export const clientOptions: PartialTree<typeof english.clientOptions> = {
  config: {
    groupControls: 'Commandes',
    groupInterface: 'Interface utilisateur',
    groupSound: 'Son',
    groupMobileControls: 'Commandes mobiles',
    groupCombat: 'Combats',
    groupCompatibility: 'Compatibilité',
    sectionControlsController: 'Manette',
    sectionControlsLook: 'Regard',
    sectionControlsMovement: 'Déplacement',
    sectionDisplayCamera: 'Caméra',
    sectionDisplayGraphics: 'Graphismes',
    sectionDisplayInterface: 'Interface utilisateur',
    sectionDisplayMessages: 'Messages du jeu',
    sectionMobileSafeZone: 'Zone sûre',
    sectionDisplayMinimap: 'Mini-carte',
    sectionDisplayInventory: 'Inventaire',
    sectionCombatBlood: 'Effets de sang',
    manualMobileBottomSafeZonePreview: 'Zone sûre en bas',
    manualMobileRightSafeZonePreview: 'Zone sûre à droite',
    controllerEnabled: {
      label: 'Activer la manette',
      description: 'Permet de jouer et de parcourir les boîtes de dialogue à la manette.',
    },
    invertLookYAxis: {
      label: 'Inverser le regard vertical',
      description: 'Inverse le haut et le bas quand vous regardez à la souris ou au toucher.',
    },
    fpsLookSensitivityX: {
      label: 'Sensibilité horizontale du regard',
      description: 'Règle la vitesse du regard vers la gauche et la droite en mode à la première personne.',
    },
    fpsLookSensitivityY: {
      label: 'Sensibilité verticale du regard',
      description: 'Règle la vitesse du regard vers le haut et le bas en mode à la première personne.',
    },
    snapCameraYawToNearest45: {
      label: 'Aligner la caméra sur 45 degrés',
      description:
        'Tourne la caméra en vue du dessus au multiple de 45 degrés le plus proche quand vous la lâchez.',
    },
    cameraRelativeMovement: {
      label: 'Déplacement selon la caméra',
      description:
        'Tourne les touches de déplacement et les balayages avec la caméra en vue du dessus, pour que le haut vous éloigne toujours.',
    },
    fpsWasdKeyboardMovementEnabled: {
      label: 'Déplacement au clavier WASD',
      description:
        'Permet de marcher avec W, A, S et D en mode à la première personne. Désactivez pour en faire des commandes NetHack.',
    },
    controllerFpsMoveRepeatMs: {
      label: 'Répétition du stick gauche (FPS)',
      description:
        'Règle le temps entre deux pas quand vous maintenez le stick gauche en mode à la première personne.',
    },
    fpsMode: {
      label: 'Mode à la première personne',
      description: 'Montre le donjon par les yeux de votre personnage.',
    },
    fpsFlattenEntityBillboards: {
      label: 'Aplatir le décor sous les créatures',
      description:
        "Vus d'en haut, escaliers, fontaines et autels restent à plat sous les créatures. À la première personne, objets et créatures s'inclinent vers le regard au lieu de rester droits. Les tuiles Vulture restent toujours droites.",
    },
    fpsHeldWeaponVisible: {
      label: "Afficher l'arme FPS",
      description: "Affiche l'arme que vous tenez en mode à la première personne.",
    },
    showItemsUnderPlayerInOverheadTilesMode: {
      label: 'Afficher les objets sous le joueur',
      description: 'Affiche ce qui se trouve sous votre personnage en vue du dessus.',
    },
    fpsFov: {
      label: 'Champ de vision',
      description: "Règle la part du donjon que vous voyez d'un coup en mode à la première personne.",
    },
    tilesetPath: {
      label: 'Jeu de tuiles',
      description: "Choisissez les images du mode d'affichage Tuiles.",
    },
    lightingEnabled: {
      label: 'Éclairage dynamique',
      description: 'Éclaire le donjon autour de votre personnage et assombrit le reste.',
    },
    blockAmbientOcclusion: {
      label: 'Occlusion ambiante',
      description: 'Dessine des ombres douces au pied des murs.',
    },
    brightness: {
      label: 'Luminosité',
      description: 'Rend le donjon plus clair ou plus sombre.',
    },
    contrast: {
      label: 'Contraste',
      description: "Règle l'écart entre le clair et le sombre.",
    },
    gamma: {
      label: 'Correction gamma',
      description: 'Éclaircit ou assombrit les tons moyens, sans toucher au noir ni au blanc.',
    },
    uiFontScale: {
      label: "Taille du texte de l'interface",
      description: 'Agrandit ou réduit le texte des menus, des boîtes de dialogue et des panneaux.',
    },
    animatedMovement: {
      label: 'Déplacements animés',
      description: 'Fait glisser les créatures de case en case.',
    },
    disableAnimatedTransitions: {
      label: 'Désactiver les transitions animées',
      description: 'Ouvre et ferme les boîtes de dialogue aussitôt, sans fondu.',
    },
    uiTileBackgroundRemoval: {
      label: 'Retirer le fond des icônes',
      description: "Retire le fond des icônes dans les menus et l'inventaire.",
    },
    desktopMessageLogWindowScale: {
      label: 'Taille du journal de messages',
      description: 'Agrandit ou réduit la fenêtre du journal de messages sur ordinateur.',
    },
    liveMessageLog: {
      label: 'Journal de messages en direct',
      description: 'Affiche les messages du jeu dans un journal qui défile.',
    },
    showPersistentMobileMessageLog: {
      label: 'Garder le journal de messages visible',
      description:
        'Garde les derniers messages sous les yeux pendant la partie. Le bouton Journal ouvre le journal complet.',
    },
    rumbleEnabled: {
      label: 'Vibrations',
      description: 'Vibre brièvement quand vous infligez ou subissez des dégâts.',
    },
    manualMobileBottomSafeZoneEnabled: {
      label: 'Zone sûre manuelle',
      description:
        "Permet de régler vous-même l'espace libre au bord de l'écran, au lieu de suivre ce que l'appareil indique.",
    },
    manualMobileBottomSafeZoneVerticalPx: {
      label: 'Zone sûre en bas (portrait)',
      description: 'Garde cet espace libre en bas en mode portrait.',
    },
    manualMobileBottomSafeZoneHorizontalPx: {
      label: 'Zone sûre en bas (paysage)',
      description: 'Garde cet espace libre en bas en mode paysage.',
    },
    manualMobileRightSafeZoneHorizontalPx: {
      label: 'Zone sûre à droite (paysage)',
      description: 'Garde cet espace libre à droite en mode paysage.',
    },
    liveMessageDisplayTimeMs: {
      label: "Durée d'affichage des messages",
      description: 'Règle combien de temps un message flottant reste bien visible.',
    },
    liveMessageFadeOutTimeMs: {
      label: 'Durée du fondu des messages',
      description: "Règle le temps qu'un message flottant met à disparaître.",
    },
    liveMessageLogFontScale: {
      label: 'Taille des messages flottants',
      description: 'Agrandit ou réduit le texte des messages flottants et du journal de messages.',
    },
    minimap: {
      label: 'Mini-carte',
      description: 'Affiche une petite carte de tout le niveau.',
    },
    minimapScale: {
      label: 'Taille de la mini-carte',
      description: 'Agrandit ou réduit la mini-carte.',
    },
    reduceInventoryMotion: {
      label: "Réduire les mouvements de l'inventaire",
      description: "Garde l'inventaire immobile au lieu d'agrandir les lignes près du pointeur.",
    },
    inventoryTileOnlyMotion: {
      label: 'Agrandir seulement les icônes',
      description:
        "Agrandit les icônes près du pointeur, mais pas leurs lignes. Désactivez d'abord Réduire les mouvements de l'inventaire.",
    },
    soundEnabled: {
      label: 'Activer le son',
      description: 'Joue les effets sonores. Les couper peut soulager un appareil lent.',
    },
    invertTouchPanningDirection: {
      label: 'Inverser le sens du déplacement',
      description: 'Inverse le sens dans lequel un glissement déplace la caméra.',
    },
    damageNumbers: {
      label: 'Dégâts chiffrés',
      description: 'Affiche les dégâts et les soins en chiffres flottants.',
    },
    displayStatChangesAbovePlayer: {
      label: 'Changements de caractéristiques',
      description: 'Affiche les changements de vos caractéristiques au-dessus de votre personnage.',
    },
    displayXpGainsAbovePlayer: {
      label: "Gains d'expérience",
      description: "Affiche l'expérience gagnée au-dessus de votre personnage.",
    },
    tileShakeOnHit: {
      label: 'Secousse des cases',
      description: 'Fait trembler la case où un coup porte.',
    },
    blood: {
      label: 'Sang',
      description: 'Affiche du sang quand une créature est touchée.',
    },
    bloodMist: {
      label: 'Brume de sang',
      description: "Projette des gouttes de sang dans l'air à chaque coup.",
    },
    bloodGround: {
      label: 'Éclaboussures de sang',
      description: 'Laisse des taches de sang sur le sol.',
    },
    bloodStrength: {
      label: 'Intensité du sang',
      description: "Règle l'épaisseur et la rougeur du sang.",
    },
    bloodColorLightHex: {
      label: 'Couleur du sang clair',
      description: 'Choisissez la couleur des taches fraîches.',
    },
    bloodColorDarkHex: {
      label: 'Couleur du sang foncé',
      description: 'Choisissez la couleur des taches épaisses.',
    },
    bloodMistColorHex: {
      label: 'Couleur de la brume de sang',
      description: "Choisissez la couleur du sang dans l'air.",
    },
    monsterShatter: {
      label: 'Briser les monstres',
      description: 'Fait voler en éclats les monstres vaincus.',
    },
    monsterShatterBloodBorders: {
      label: 'Bords sanglants',
      description: 'Colore en rouge sang les bords brisés des éclats.',
    },
    darkCorridorWalls367: {
      label: 'Murs de couloirs sombres legacy',
      description:
        "Dessine les murs des couloirs sombres, que les runtimes NetHack 3.6.7 et Slash'EM ne montrent pas.",
    },
    overrideNh5DarkCorridorWallTiles: {
      label: 'Remplacer les murs sombres de NetHack 5.0',
      description: 'Utilise aussi les remplacements ci-dessous pour les couloirs sombres de NetHack 5.0.',
    },
    darkCorridorWallTileOverrideEnabled: {
      label: 'Tuile pour les murs sombres',
      description: 'Dessine les murs des couloirs sombres avec une tuile de votre choix.',
    },
    darkCorridorWallSolidColorOverrideEnabled: {
      label: 'Couleur pour les murs sombres',
      description: "Dessine les murs des couloirs sombres d'une couleur unie.",
    },
    locale: {
      label: 'Langue',
      description: "Choisissez la langue de l'interface. La page se recharge pour l'afficher.",
      options: {
        en: 'Anglais',
      },
    },
    tilesetMode: {
      label: "Mode d'affichage",
      description: 'Dessine le donjon en texte 3D, en tuiles graphiques ou comme un terminal classique.',
      options: {
        ascii: 'Mode ASCII',
        tiles: 'Tuiles',
        terminal: 'Terminal',
      },
    },
    asciiColorMode: {
      label: 'Couleurs ASCII',
      description:
        'Palette de couleurs des glyphes ASCII. Classique utilise les couleurs de NetHack sur fond sombre, avec les familiers en surbrillance inversée. Le mode Vorlith garde le rendu par défaut, sans changement.',
      options: {
        vorlith: 'Vorlith',
        classic: 'Classique',
        terminal: 'Terminal',
      },
    },
    antialiasing: {
      label: 'Anticrénelage',
      description: "Lisse les bords de l'image 3D. FXAA demande moins de puissance que TAA.",
      options: {
        taa: 'TAA',
        fxaa: 'FXAA',
      },
    },
    desktopTouchInterfaceMode: {
      label: 'Interface tactile sur ordinateur',
      description: 'Affiche les commandes tactiles sur ordinateur, en portrait ou en paysage.',
      options: {
        off: 'Désactivée',
        portrait: 'Mode portrait',
        landscape: 'Mode paysage',
      },
    },
    minimapColorMode: {
      label: 'Couleurs de la mini-carte',
      description: 'Dessine la mini-carte avec les couleurs de Vorlith ou celles du terminal de NetHack.',
      options: {
        vorlith: 'Vorlith',
        terminal: 'Terminal',
      },
    },
    inventoryFixedTileSize: {
      label: 'Taille fixe des icônes',
      description:
        "Règle la taille des icônes de l'inventaire tant que Réduire les mouvements de l'inventaire est activé.",
      options: {
        none: 'Aucune icône',
        small: 'Petite',
        medium: 'Moyenne',
        large: 'Grande',
      },
    },
    bloodDetail: {
      label: 'Détail du sang',
      description: 'Règle la finesse des taches de sang. Plus elle est faible, plus le jeu est rapide.',
      options: {
        veryLow: 'Très faible',
        low: 'Faible',
        medium: 'Moyen',
        high: 'Élevé',
      },
    },
  },
  tabs: {
    display: {
      label: 'Affichage',
      description: "Paramètres de l'interface et de l'affichage.",
    },
    mobile: {
      label: 'Mobile',
      description: "Paramètres d'interface et de jeu propres aux mobiles.",
    },
    controls: {
      label: 'Commandes',
      description: 'Configuration de la manette, mode FPS et regard.',
    },
    sound: {
      label: 'Son',
      description: 'Sortie audio et paramètres sonores liés aux performances.',
    },
    combat: {
      label: 'Combats',
      description: 'Retour des coups et effets visuels.',
    },
    compatibility: {
      label: 'Compatibilité',
      description: "Compatibilité d'exécution et comportement de NetHack.",
    },
    updates: {
      label: 'Mises à jour',
      description: 'Recherche les mises à jour en ligne et montre celles en attente.',
    },
  },
};
