/*
 * Supplies the German texts for managing uploaded tilesets and for picking tiles or a color from
 * an atlas. The first object covers choosing, naming, saving and deleting a tileset, along with
 * the errors on the way. The second covers the pickers for dark walls, backgrounds and the chroma
 * key color. Labels, tile numbers and colors are put in by small functions that do no formatting
 * of their own.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/tilesets';

/**
 * failedToLoadUploaded ends in a colon, so it is a lead-in and needs the cause after it, unlike
 * the other failure texts, which are whole sentences. currentSelectionFallback starts in lower
 * case because it stands in for a name inside a sentence.
 */
export const tilesets: PartialTree<typeof english.tilesets> = {
  userTileset: 'Eigenes Tileset',
  currentSelectionFallback: 'dieses Tileset',
  deleteUploadedTitle: 'Hochgeladenes Tileset löschen?',
  // The label is set in single quotes, so a name of several words stays recognizable: "Mein Set"
  // gives "Soll 'Mein Set' aus den hochgeladenen Tilesets gelöscht werden?".
  deleteUploadedMessage: (label) => `Soll '${label}' aus den hochgeladenen Tilesets gelöscht werden?`,
  failedToDelete: 'Das Tileset konnte nicht gelöscht werden.',
  chooseFile: 'Wähle eine Tileset-Datei im Format PNG/BMP/GIF/JPEG.',
  provideName: 'Gib diesem Tileset einen Namen.',
  failedToSave: 'Das Tileset konnte nicht gespeichert werden.',
  failedToLoadUploaded: 'Hochgeladene Tilesets konnten nicht geladen werden:',
  userTilesetSuffix: 'Eigenes Tileset (Benutzer)',
  noTilesetsFound: 'Keine Tilesets gefunden',
  failedToReadImage: 'Das Tileset-Bild konnte nicht gelesen werden.',
  imageTooLarge: 'Dieses Bild ist weit größer als jedes Tileset. Es wurde nicht gespeichert.',
  imageTooSmall: 'Dieses Bild ist zu klein für ein Tileset. Es wurde nicht gespeichert.',
};

/**
 * Each picker has its own title and closing text. The two pickers with a WithLabel title repeat
 * the wording of their plain title, so a change to one has to be made in both.
 */
export const tilePicker: PartialTree<typeof english.tilePicker> = {
  noAtlasAvailable: 'Kein Tileset-Atlas verfügbar.',
  unableToLoadAtlas: 'Der Tile-Atlas konnte nicht geladen werden.',
  atlasLoaded: 'Tile-Atlas geladen.',
  loadingAtlas: 'Tile-Atlas wird geladen...',
  // The number is printed as passed, without a thousands separator: 1234 gives "Ausgewählt: Tile
  // #1234".
  selectedTile: (tile) => `Ausgewählt: Tile #${tile}`,
  glyph: (glyph) => `Glyph ${glyph}`,
  tile: (tile) => `Tile ${tile}`,
  // Differs from tile above just by the number sign: 12 gives "Tile #12" here and "Tile 12" there.
  tileNumber: (tile) => `Tile #${tile}`,
  defaultBadge: 'Standard',
  resetToDefault: 'Auf Standard zurücksetzen',
  darkWallTitle: 'Auswahl für dunkle Wandkacheln',
  closeDarkWall: 'Auswahl für dunkle Wandkacheln schließen',
  backgroundHelper:
    'Wähle eine leere Hintergrundkachel. Ihr Muster wird aus Monstern und Gegenständen herausgeschnitten.',
  backgroundTitle: 'Auswahl für Tileset-Hintergrundkacheln',
  // Use backgroundTitle when there is no label: an empty one would leave the title ending in a
  // colon and a space.
  backgroundTitleWithLabel: (label) => `Auswahl für Tileset-Hintergrundkacheln: ${label}`,
  closeBackground: 'Auswahl für Hintergrundkacheln schließen',
  closeSolidColor: 'Farbauswahl schließen',
  solidColorHelper:
    'Bewege den Zeiger über den Atlas und klicke auf ein Pixel, um die Chroma-Key-Farbe festzulegen.',
  // The color is shown in the notation the caller passes, since nothing is converted here.
  selectedColor: (color) => `Ausgewählte Farbe: ${color}`,
  solidColorTitle: 'Einfarbiger Chroma-Key-Auswähler',
  solidColorTitleWithLabel: (label) => `Einfarbiger Chroma-Key-Auswähler: ${label}`,
};
