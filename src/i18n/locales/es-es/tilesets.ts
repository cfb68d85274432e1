/*
 * Supplies the Spanish text for managing uploaded tilesets and for the pickers that choose tiles
 * and colours. The two exported tables are plain data with no shared state: most entries are fixed
 * strings, and the rest are small functions that put a caller's value into a sentence. Each table
 * is checked against the English table of the same name, so a key has to exist there before it can
 * be used here. Both imports are type-only and vanish at compile time, so loading this module does
 * not load the English text.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/tilesets';

/**
 * The instructions here use the formal imperative ("Elija", "Escriba"), as do those in tilePicker,
 * so new prompts should keep that form. The two image size messages also tell the user that
 * nothing was saved, so they suit only a path that rejects the image before storing it.
 */
export const tilesets: PartialTree<typeof english.tilesets> = {
  userTileset: 'Conjunto de mosaicos del usuario',
  currentSelectionFallback: 'este conjunto de mosaicos',
  deleteUploadedTitle: '¿Eliminar conjunto de mosaicos subido?',
  // The label goes between the quotes unchanged, with no trimming or escaping: "Mi set" gives
  // "¿Eliminar 'Mi set' de los conjuntos de mosaicos subidos?". An empty label would leave an
  // empty pair of quotes, so the caller has to pass something readable.
  deleteUploadedMessage: (label) => `¿Eliminar '${label}' de los conjuntos de mosaicos subidos?`,
  failedToDelete: 'No se ha podido eliminar el conjunto de mosaicos.',
  chooseFile: 'Elija un archivo PNG/BMP/GIF/JPEG con el conjunto de mosaicos.',
  provideName: 'Escriba un nombre para este conjunto de mosaicos.',
  failedToSave: 'No se ha podido guardar el conjunto de mosaicos.',
  failedToLoadUploaded: 'No se han podido cargar los conjuntos de mosaicos subidos:',
  userTilesetSuffix: 'Conjunto de mosaicos del usuario (usuario)',
  noTilesetsFound: 'No se han encontrado conjuntos de mosaicos',
  failedToReadImage: 'No se ha podido leer la imagen del conjunto de mosaicos.',
  imageTooLarge: 'Esta imagen es mucho mayor que cualquier conjunto de mosaicos. No se ha guardado.',
  imageTooSmall: 'Esta imagen es demasiado pequeña para un conjunto de mosaicos. No se ha guardado.',
};

/**
 * Titles that can name a tileset come in two forms, a plain string and a WithLabel function. The
 * caller chooses between them, because the function adds its colon even when the label is empty.
 */
export const tilePicker: PartialTree<typeof english.tilePicker> = {
  noAtlasAvailable: 'No hay ningún atlas de mosaicos disponible.',
  unableToLoadAtlas: 'No se ha podido cargar el atlas de mosaicos.',
  atlasLoaded: 'Atlas de mosaicos cargado.',
  loadingAtlas: 'Cargando atlas de mosaicos...',
  // The tile value is printed as received, with no offset, so tile 0 reads "Seleccionado: mosaico
  // #0". The "#" belongs to the template and should not be part of the argument.
  selectedTile: (tile) => `Seleccionado: mosaico #${tile}`,
  // No conversion to a character or to another number base happens here, so passing 65 gives
  // "Glifo 65".
  glyph: (glyph) => `Glifo ${glyph}`,
  tile: (tile) => `Teja ${tile}`,
  // Starts in lower case, unlike the neighbouring entries, so it reads naturally inside a longer
  // phrase: 12 gives "mosaico #12".
  tileNumber: (tile) => `mosaico #${tile}`,
  defaultBadge: 'Inicial',
  resetToDefault: 'Restablecer',
  darkWallTitle: 'Selector de azulejo para paredes oscuras',
  closeDarkWall: 'Cerrar el selector de azulejo para paredes oscuras',
  closeBackground: 'Cerrar el selector de mosaicos de fondo',
  backgroundHelper: 'Elija un mosaico de fondo vacío. Su dibujo se recorta de los monstruos y objetos.',
  backgroundTitle: 'Selector de mosaicos de fondo del conjunto de mosaicos',
  // Repeats the wording of backgroundTitle and adds the label after a colon. The two are separate
  // literals, so a change of wording has to be made in both.
  backgroundTitleWithLabel: (label) => `Selector de mosaicos de fondo del conjunto de mosaicos: ${label}`,
  closeSolidColor: 'Cerrar el selector de color sólido',
  solidColorHelper:
    'Pase el puntero por el atlas y haga clic en un píxel para elegir el color de la clave de croma.',
  // The colour is inserted as given, so its notation is decided by the caller: "#ff00ff" gives
  // "Color seleccionado: #ff00ff".
  selectedColor: (color) => `Color seleccionado: ${color}`,
  solidColorTitle: 'Selector de clave cromática de color sólido',
  // Labelled counterpart of solidColorTitle. The label comes last, after the colon, so a long one
  // does not split the fixed wording.
  solidColorTitleWithLabel: (label) => `Selector de clave de croma de color sólido: ${label}`,
};
