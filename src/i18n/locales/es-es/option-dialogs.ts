/*
 * Supplies the Spanish wording for the client options, the tile set manager and the question about
 * controller support. Most entries are fixed strings grouped by the part of the dialog they serve,
 * and the functions insert an option, action, file or layout name without altering it. Names
 * passed in must therefore already be in the language to be shown. The type-only imports check the
 * tree against the English one and load nothing.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/option-dialogs';

/**
 * Some texts quote other labels word for word. updates.idle tells the player to press "Buscar
 * actualizaciones", which is the text of updates.button, so the two must change together. The
 * hints about dark walls and first-person mode likewise spell out option names, and would mislead
 * if those options were renamed.
 */
export const clientOptionsDialog: PartialTree<typeof english.clientOptionsDialog> = {
  closeLabel: 'Cerrar las opciones de Vorlith',
  title: 'Opciones del cliente Vorlith',
  categoriesLabel: 'Categorías de configuración',
  // The option's label comes first and is followed by a colon, so it needs no article or agreement
  // in gender: "Idioma" gives "Idioma: información".
  informationAbout: (option) => `${option}: información`,
  resetPrompt:
    '¿Restablecer las opciones de Vorlith? Los conjuntos de mosaicos personalizados se conservarán.',
  notStored: {
    title: 'Sus opciones no están guardadas.',
    message: 'Solo valen hasta que cierre esta página. Quizá ya no quede espacio en este dispositivo.',
  },
  languageNotStored: {
    title: 'El idioma sigue siendo el mismo.',
    message:
      'Para cambiarlo hay que volver a cargar la página, y este navegador no ha podido guardar su elección.',
  },
  updates: {
    checkOnLaunchLabel: 'Buscar actualizaciones al iniciar',
    checkOnLaunchDescription: 'Busca versiones nuevas en GitHub cada vez que abres el cliente.',
    title: 'Actualizaciones del juego',
    description: 'Compara esta versión con la más reciente de GitHub.',
    idle: 'Pulsa Buscar actualizaciones para comparar esta compilación con las versiones de GitHub.',
    button: 'Buscar actualizaciones',
    notSetUp: 'No hay versiones que comprobar',
    openGitHubReleases: 'Abrir lanzamientos de GitHub',
  },
  buttons: {
    manageTileSets: 'Gestionar conjuntos de mosaicos',
    remapController: 'Reasignar',
    resetControllerDefaults: 'Restablecer controlador',
  },
  hints: {
    darkWallsAlwaysEnabled: 'Siempre activado con los mosaicos Vulture.',
    darkWallsDisabledByVulture: 'Desactivado con los mosaicos Vulture.',
    enableDarkWallsFirst:
      'Active primero Paredes oscuras en juegos antiguos o Paredes oscuras propias en NetHack 5.0.',
    enableFpsFirst: 'Active primero Modo en primera persona en Pantalla.',
    notInTerminal: 'No está disponible en el modo de pantalla Terminal.',
    // Takes the option name as an argument, unlike the hints above with names written into them,
    // so one text serves different options: "Sonido" gives "Active primero Sonido."
    enableFirst: (option) => `Active primero ${option}.`,
    languageAfterGame: 'El nuevo idioma aparecerá en cuanto salga de esta partida.',
  },
  darkWallControls: {
    normal: 'Normal',
    fps: 'FPS',
    normalAria: 'Color sólido de las paredes oscuras (modo normal)',
    fpsAria: 'Color sólido de las paredes oscuras (modo FPS)',
    gridLines: 'Líneas de cuadrícula',
    intensity: 'Intensidad',
  },
  controllerRemap: {
    title: 'Botones del controlador',
    closeLabel: 'Cerrar la reasignación del controlador',
    hint: 'Seleccione una ranura y presione un botón o mueva un joystick. Cada acción tiene dos espacios.',
    // The slot is printed as passed in, so it should count from 1 to suit the two slots per action
    // that the hint mentions. "Correr" and 2 give "Escuchando Correr (ranura 2)." followed by how
    // to cancel.
    listeningFor: (action, slot) => `Escuchando ${action} (ranura ${slot}). Presione ESC para cancelar.`,
  },
};

/**
 * selectedSuffix and editingSuffix begin with a space on purpose: they can be joined straight onto
 * a name, as in "Mi conjunto (edición)". Trimming them would run the two together. The layout
 * names keep the NetHack version numbers, because those tell the player which tile order the image
 * must follow.
 */
export const tilesetManagerDialog: PartialTree<typeof english.tilesetManagerDialog> = {
  closeLabel: 'Cerrar el gestor de conjuntos de mosaicos',
  title: 'Gestionar conjuntos de mosaicos',
  description: 'Importe sus propios conjuntos de mosaicos y ajuste cómo se dibuja cada uno.',
  createTitle: 'Nuevo conjunto de mosaicos',
  editTitle: 'Editar conjunto de mosaicos',
  // Holds the same words as editTitle with the name added after a colon, so a change to one title
  // belongs in the other too.
  editTitleWithName: (label) => `Editar conjunto de mosaicos: ${label}`,
  tileSetName: 'Nombre del conjunto de mosaicos',
  tileSetPlaceholder: 'Mi conjunto de mosaicos',
  builtInNamesLocked: 'Los nombres de los conjuntos integrados no se pueden cambiar.',
  tileLayoutVersion: 'Diseño de los mosaicos',
  layoutSlashem: "Diseño de Slash'EM",
  layout343: 'Diseño de NetHack 3.4.3',
  layout367: 'Diseño de NetHack 3.6.7',
  layout5: 'Diseño de NetHack 5.0',
  tileLayoutDescription: 'Elija el juego cuyo orden de mosaicos sigue la imagen.',
  tileImage: 'Imagen de los mosaicos',
  tileImageOptional: 'Nueva imagen de los mosaicos (opcional)',
  // Names the newly chosen file, in contrast to currentFile, which names the one already in use:
  // "tiles.png" gives "Seleccionado: tiles.png".
  selectedFile: (file) => `Seleccionado: ${file}`,
  // uploadedImage is worded in lower case so that it can stand after this colon in place of a file
  // name: "Actual: imagen subida".
  currentFile: (file) => `Actual: ${file}`,
  uploadedImage: 'imagen subida',
  weaponSpriteFlip: 'Voltear el sprite del arma FPS',
  weaponSpriteFlipDescription: 'Refleja el arma que empuña si apunta hacia el lado equivocado.',
  backgroundRemovalDescription:
    'Recorta el fondo de los monstruos y objetos a partir de un mosaico de fondo o de un solo color.',
  backgroundTileRemoval: 'Eliminación por mosaico de fondo',
  backgroundTileRemovalDescription: 'Elimina lo que se parece al mosaico de fondo elegido.',
  solidChromaKey: 'Clave de croma sólida',
  solidChromaKeyDescription: 'Elimina todos los píxeles que tienen exactamente este color.',
  clickToPickFromAtlas: 'haga clic para elegir en el atlas',
  saveFirstThenEdit: 'Cree primero el conjunto de mosaicos y ajuste después cómo se dibuja.',
  createTileSet: 'Crear conjunto de mosaicos',
  saveTileSet: 'Guardar conjunto de mosaicos',
  saveTileSettings: 'Guardar configuración de mosaicos',
  importNewTileSet: '+ Importar conjunto de mosaicos',
  noUploadedTilesets: 'No hay conjuntos de mosaicos subidos.',
  selectedSuffix: ' (seleccionado)',
  editingSuffix: ' (edición)',
  // The file comes first and the layout last, with the origin between them: "tiles.png" and
  // "3.6.7" give "tiles.png | subido | diseño 3.6.7". The word "diseño" is added here, so a layout
  // that already includes it would repeat it.
  uploadedDetails: (file, layout) => `${file} | subido | diseño ${layout}`,
  // Takes no file, and unlike uploadedDetails it prints the layout without the word "diseño" in
  // front, so the argument has to be understandable by itself.
  builtInDetails: (layout) => `${layout} | integrado`,
};

export const controllerSupportDialog: PartialTree<typeof english.controllerSupportDialog> = {
  prompt: 'Se ha detectado un controlador. ¿Activar la compatibilidad con controladores?',
};
