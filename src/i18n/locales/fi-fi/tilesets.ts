/*
 * Holds the Finnish wording for managing tilesets and for picking tiles, background tiles and
 * chroma-key colours. Both exported trees are typed against the English module, whose import is
 * type-only and therefore adds no runtime load. Fixed messages are plain strings, while messages
 * that carry a value are arrow functions whose unannotated parameters take their types from the
 * English shape.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/tilesets';

/**
 * Keys must stay as they are in English; only the values are translated. The failedToLoadUploaded
 * text ends in a colon, so it reads as a lead-in to further detail, unlike the other failure
 * messages, which are full sentences.
 */
export const tilesets: PartialTree<typeof english.tilesets> = {
  userTileset: 'Käyttäjän ruutusetti',
  currentSelectionFallback: 'tämä ruutusetti',
  deleteUploadedTitle: 'Poistetaanko ladattu ruutusetti?',
  // The quotes around the label are part of the translation, so callers pass the bare name: 'Dawn'
  // gives "Poistetaanko 'Dawn' ladatuista ruutuseteistä?".
  deleteUploadedMessage: (label) => `Poistetaanko '${label}' ladatuista ruutuseteistä?`,
  failedToDelete: 'Ruutusetin poistaminen epäonnistui.',
  chooseFile: 'Valitse PNG/BMP/GIF/JPEG-muotoinen ruutusettitiedosto.',
  provideName: 'Anna tälle ruutusetille nimi.',
  failedToSave: 'Ruutusetin tallentaminen epäonnistui.',
  failedToLoadUploaded: 'Ladattujen ruutusettien avaaminen epäonnistui:',
  userTilesetSuffix: 'Käyttäjän ruutusetti (käyttäjä)',
  noTilesetsFound: 'Ruutusettejä ei löytynyt',
  failedToReadImage: 'Ruutusetin kuvan lukeminen epäonnistui.',
  imageTooLarge: 'Tämä kuva on paljon suurempi kuin mikään ruutusetti. Sitä ei tallennettu.',
  imageTooSmall: 'Tämä kuva on liian pieni ruutusetiksi. Sitä ei tallennettu.',
};

/**
 * The closing and title texts come in matching sets for dark wall, background and solid colour, so
 * a change of term in one belongs in its partner too.
 */
export const tilePicker: PartialTree<typeof english.tilePicker> = {
  noAtlasAvailable: 'Ruutusetin kuvakarttaa ei ole saatavilla.',
  unableToLoadAtlas: 'Kuvakarttaa ei voitu ladata.',
  atlasLoaded: 'Kuvakartta ladattu.',
  loadingAtlas: 'Ladataan kuvakarttaa...',
  // Spells out "ruutu #" itself instead of calling tileNumber, so the two templates have to be
  // changed together. Tile 12 gives "Valittu: ruutu #12".
  selectedTile: (tile) => `Valittu: ruutu #${tile}`,
  glyph: (glyph) => `Glyfi ${glyph}`,
  tile: (tile) => `Ruutu ${tile}`,
  // Lower case with a hash, to sit inside a longer phrase, whereas tile above is capitalised and
  // stands alone: 12 gives "ruutu #12" here and "Ruutu 12" there.
  tileNumber: (tile) => `ruutu #${tile}`,
  defaultBadge: 'Oletus',
  resetToDefault: 'Palauta oletus',
  darkWallTitle: 'Pimeän seinän ruudun valinta',
  closeDarkWall: 'Sulje pimeän seinän ruudun valinta',
  closeBackground: 'Sulje taustaruudun valinta',
  backgroundHelper: 'Valitse tyhjä taustaruutu. Sen kuvio leikataan pois hirviöistä ja esineistä.',
  backgroundTitle: 'Ruutusetin taustaruudun valinta',
  // The label goes last, after a colon, so it needs no Finnish case ending whatever the name is.
  // Without a label, backgroundTitle gives the same heading.
  backgroundTitleWithLabel: (label) => `Ruutusetin taustaruudun valinta: ${label}`,
  closeSolidColor: 'Sulje värin valinta',
  solidColorHelper: 'Vie osoitin kuvakartan päälle ja napsauta pikseliä, jonka väristä tulee kroma-avain.',
  selectedColor: (color) => `Valittu väri: ${color}`,
  solidColorTitle: 'Kroma-avaimen värin valinta',
  // Same pattern as the background title: solidColorTitle plus a colon and the unchanged label.
  solidColorTitleWithLabel: (label) => `Kroma-avaimen värin valinta: ${label}`,
};
