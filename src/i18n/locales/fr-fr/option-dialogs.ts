/*
 * Supplies the French wording of the client's option window, the tile set manager and the prompt
 * shown when a controller is detected. The objects are typed from their English counterparts, and
 * parameters get their types from there as well. Several entries are fragments that begin with a
 * space and are meant to follow other text, while the functions insert names of options, files or
 * layouts. Names passed in are printed as received, so the caller has to supply them in French
 * where a translation exists.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/option-dialogs';

/**
 * The texts in `hints` begin with a space because they are added after another sentence; trimming
 * it would glue the two together. Some hints cite other options by name, such as `Mode à la
 * première personne`, and these names are typed into the string, so renaming an option's label
 * means correcting the hint too. `notStored` and `languageNotStored` differ in effect: ordinary
 * settings still apply until the page closes, but a language change needs a reload and is lost if
 * it could not be stored.
 */
export const clientOptionsDialog: PartialTree<typeof english.clientOptionsDialog> = {
  closeLabel: 'Fermer les options de Vorlith',
  title: 'Options client de Vorlith',
  categoriesLabel: 'Catégories de paramètres',
  // Puts the option's name first, so no article or gender agreement is needed: `Quadrillage` gives
  // `Quadrillage : informations`.
  informationAbout: (option) => `${option} : informations`,
  resetPrompt: 'Réinitialiser les options de Vorlith ? Vos jeux de tuiles personnels seront conservés.',
  notStored: {
    title: 'Vos paramètres ne sont pas enregistrés.',
    message:
      "Ils ne comptent que jusqu'à la fermeture de cette page. Il n'y a peut-être plus de place sur cet appareil.",
  },
  languageNotStored: {
    title: 'La langue reste la même.',
    message:
      "Pour en changer, la page doit être rechargée, et ce navigateur n'a pas pu enregistrer votre choix.",
  },
  updates: {
    checkOnLaunchLabel: 'Rechercher les mises à jour au démarrage',
    checkOnLaunchDescription: 'Cherche les nouvelles versions sur GitHub au démarrage du client.',
    title: 'Mises à jour du jeu',
    description: 'Compare cette version à la dernière version GitHub.',
    idle: 'Appuyez sur Vérifier les mises à jour pour comparer cette build aux versions GitHub.',
    button: 'Vérifier les mises à jour',
    notSetUp: "Cette build n'a aucune version à vérifier",
    openGitHubReleases: 'Ouvrir les versions GitHub',
  },
  buttons: {
    manageTileSets: 'Gérer les jeux de tuiles',
    remapController: 'Reconfigurer la manette',
    resetControllerDefaults: 'Réinitialiser la manette',
  },
  hints: {
    darkWallsAlwaysEnabled: ' Toujours activé avec les tuiles Vulture.',
    darkWallsDisabledByVulture: ' Désactivé avec les tuiles Vulture.',
    enableDarkWallsFirst:
      " Activez d'abord Murs de couloirs sombres legacy ou Remplacer les murs sombres de NetHack 5.0.",
    enableFpsFirst: " Activez d'abord Mode à la première personne dans Affichage.",
    notInTerminal: " Indisponible dans le mode d'affichage Terminal.",
    // The general form of the fixed hints above, for an option whose name the caller knows. It
    // keeps the same leading space: `Quadrillage` gives ` Activez d'abord Quadrillage.`
    enableFirst: (option) => ` Activez d'abord ${option}.`,
    languageAfterGame: 'La nouvelle langue apparaîtra dès que vous quitterez cette partie.',
  },
  darkWallControls: {
    normal: 'Mode normal',
    fps: 'Mode FPS',
    normalAria: 'Couleur unie des murs sombres (mode normal)',
    fpsAria: 'Couleur unie des murs sombres (mode FPS)',
    gridLines: 'Quadrillage',
    intensity: 'Intensité',
  },
  controllerRemap: {
    title: 'Configuration de la manette',
    closeLabel: 'Fermer la configuration de la manette',
    hint: 'Choisissez un emplacement, puis appuyez sur un bouton ou bougez un stick. Chaque action a deux emplacements.',
    // Shown while an input is awaited. The action `Ramasser` and slot 2 give `En attente d'une
    // entrée pour Ramasser (emplacement 2).` followed by the way to cancel; the slot is printed as
    // received, so it should count from 1 for the player.
    listeningFor: (action, slot) =>
      `En attente d'une entrée pour ${action} (emplacement ${slot}). Appuyez sur ESC pour annuler.`,
  },
};

/**
 * `selectedSuffix` and `editingSuffix` start with a space so that they can be joined directly to a
 * tile set's name. The two chroma descriptions state different rules: background tile removal
 * takes out what resembles the chosen tile, while the solid color only removes pixels that match
 * it exactly.
 */
export const tilesetManagerDialog: PartialTree<typeof english.tilesetManagerDialog> = {
  closeLabel: 'Fermer le gestionnaire de jeux de tuiles',
  title: 'Gérer les jeux de tuiles',
  description: 'Importez vos propres jeux de tuiles et réglez le rendu de chacun.',
  createTitle: 'Nouveau jeu de tuiles',
  editTitle: 'Modifier le jeu de tuiles',
  // The variant of `editTitle` for when the name is known: `Mon jeu` gives `Modifier le jeu de
  // tuiles : Mon jeu`.
  editTitleWithName: (label) => `Modifier le jeu de tuiles : ${label}`,
  tileSetName: 'Nom du jeu de tuiles',
  tileSetPlaceholder: 'Mon jeu de tuiles',
  builtInNamesLocked: 'Les noms des jeux de tuiles intégrés ne peuvent pas être modifiés.',
  tileLayoutVersion: 'Disposition des tuiles',
  layoutSlashem: "Disposition Slash'EM",
  layout343: 'Disposition NetHack 3.4.3',
  layout367: 'Disposition NetHack 3.6.7',
  layout5: 'Disposition NetHack 5.0',
  tileLayoutDescription: "Choisissez le jeu dont l'image suit l'ordre des tuiles.",
  tileImage: 'Image des tuiles',
  tileImageOptional: 'Nouvelle image des tuiles (facultatif)',
  selectedFile: (file) => `Sélectionné : ${file}`,
  currentFile: (file) => `Actuel : ${file}`,
  uploadedImage: 'image importée',
  weaponSpriteFlip: "Retourner le sprite de l'arme FPS",
  weaponSpriteFlipDescription: "Retourne l'arme que vous tenez si elle pointe du mauvais côté.",
  backgroundRemovalDescription:
    "Retire le fond autour des monstres et des objets, d'après une tuile de fond ou une couleur unie.",
  backgroundTileRemoval: 'Suppression par tuile de fond',
  backgroundTileRemovalDescription: 'Retire ce qui ressemble à la tuile de fond choisie.',
  solidChromaKey: 'Chroma key uni',
  solidChromaKeyDescription: 'Retire tous les pixels qui ont exactement cette couleur.',
  clickToPickFromAtlas: "Cliquez pour choisir dans l'atlas",
  saveFirstThenEdit: "Créez d'abord le jeu de tuiles, puis réglez son rendu.",
  createTileSet: 'Créer le jeu de tuiles',
  saveTileSet: 'Enregistrer le jeu de tuiles',
  saveTileSettings: 'Enregistrer les réglages des tuiles',
  importNewTileSet: '+ Importer un jeu de tuiles',
  noUploadedTilesets: 'Aucun jeu de tuiles importé.',
  selectedSuffix: ' (sélectionné)',
  editingSuffix: ' (en cours de modification)',
  // The word `disposition` is already in the template, so pass the bare layout name: `tuiles.png`
  // and `NetHack 5.0` give `tuiles.png | importé | disposition NetHack 5.0`. Passing a label such
  // as `Disposition NetHack 5.0` would repeat the word.
  uploadedDetails: (file, layout) => `${file} | importé | disposition ${layout}`,
  // A built-in set shows no file name, only its layout: `NetHack 5.0` gives `NetHack 5.0 |
  // intégré`.
  builtInDetails: (layout) => `${layout} | intégré`,
};

export const controllerSupportDialog: PartialTree<typeof english.controllerSupportDialog> = {
  prompt: 'Manette détectée. Activer la prise en charge des manettes ?',
};
