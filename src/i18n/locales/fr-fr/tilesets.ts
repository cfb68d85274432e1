/*
 * Supplies the French wording for managing tilesets and for picking single tiles or a colour out
 * of a tile atlas. Both exported tables are plain data typed against the English module of the
 * same name, and that import is type-only, so no English text is loaded through it at run time.
 * Fixed messages are strings, while messages that carry a value are small arrow functions that
 * build the sentence when called. Nothing here holds state or depends on call order.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/tilesets';

/**
 * The keys come from the English table and only the values are translated. Strings holding an
 * apostrophe are in double quotes, which saves escaping French elisions. `failedToLoadUploaded`
 * ends with a colon, so it reads properly only with some detail after it, whereas the other
 * failure messages are complete sentences.
 */
export const tilesets: PartialTree<typeof english.tilesets> = {
  userTileset: 'Jeu de tuiles personnel',
  currentSelectionFallback: 'ce jeu de tuiles',
  deleteUploadedTitle: 'Supprimer le jeu de tuiles importé ?',
  // The label goes in verbatim between single quotes: 'Dunes' gives "Supprimer 'Dunes' des jeux de
  // tuiles importés ?". An empty label would leave a bare pair of quotes.
  deleteUploadedMessage: (label) => `Supprimer '${label}' des jeux de tuiles importés ?`,
  failedToDelete: "Le jeu de tuiles n'a pas pu être supprimé.",
  chooseFile: 'Choisissez un fichier de jeu de tuiles PNG/BMP/GIF/JPEG.',
  provideName: 'Donnez un nom à ce jeu de tuiles.',
  failedToSave: "Le jeu de tuiles n'a pas pu être enregistré.",
  failedToLoadUploaded: "Les jeux de tuiles importés n'ont pas pu être chargés :",
  userTilesetSuffix: 'Jeu de tuiles personnel (utilisateur)',
  noTilesetsFound: 'Aucun jeu de tuiles trouvé',
  failedToReadImage: "L'image du jeu de tuiles n'a pas pu être lue.",
  imageTooLarge:
    "Cette image est bien plus grande que n'importe quel jeu de tuiles. Elle n'a pas été enregistrée.",
  imageTooSmall: "Cette image est trop petite pour un jeu de tuiles. Elle n'a pas été enregistrée.",
};

/**
 * Covers three pickers: dark wall tile, background tile and solid chroma colour. The background
 * and solid colour titles exist both plain and with a label, and the two forms repeat the same
 * words, so reword them together.
 */
export const tilePicker: PartialTree<typeof english.tilePicker> = {
  noAtlasAvailable: 'Aucun atlas de jeu de tuiles disponible.',
  unableToLoadAtlas: "Impossible de charger l'atlas de tuiles.",
  atlasLoaded: 'Atlas de tuiles chargé.',
  loadingAtlas: "Chargement de l'atlas de tuiles...",
  // Writes the tile with a leading #, so 42 gives "Sélection : tuile #42"; the caller passes the
  // bare value.
  selectedTile: (tile) => `Sélection : tuile #${tile}`,
  glyph: (glyph) => `Glyphe ${glyph}`,
  tile: (tile) => `Tuile ${tile}`,
  // Lower case and with a #, unlike `tile` just above: 42 gives "tuile #42" here and "Tuile 42"
  // there. This form suits the middle of a sentence, the other the start of a label.
  tileNumber: (tile) => `tuile #${tile}`,
  defaultBadge: 'Par défaut',
  resetToDefault: 'Rétablir la valeur par défaut',
  darkWallTitle: 'Sélecteur de tuile de mur sombre',
  closeDarkWall: 'Fermer le sélecteur de tuile de mur sombre',
  closeBackground: 'Fermer le sélecteur de tuile de fond',
  backgroundHelper: 'Choisissez une tuile de fond vide. Son motif sera retiré des monstres et des objets.',
  backgroundTitle: 'Sélecteur de tuile de fond du jeu de tuiles',
  // Repeats `backgroundTitle` and adds the label after a spaced colon, as French typography
  // expects. An empty label would leave the colon dangling, which is where the plain title fits.
  backgroundTitleWithLabel: (label) => `Sélecteur de tuile de fond du jeu de tuiles : ${label}`,
  closeSolidColor: 'Fermer le sélecteur de couleur unie',
  solidColorHelper: "Survolez l'atlas et cliquez sur un pixel pour choisir la couleur du chroma.",
  // The colour is printed exactly as received, with no conversion or formatting, so the caller
  // decides its notation.
  selectedColor: (color) => `Couleur choisie : ${color}`,
  solidColorTitle: 'Sélecteur de couleur unie du chroma',
  solidColorTitleWithLabel: (label) => `Sélecteur de couleur unie du chroma : ${label}`,
};
