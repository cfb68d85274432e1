/*
 * Supplies the Spanish wording for the dialogs around a game: pausing and leaving, stored debug
 * logs, updates at startup, choosing a variant and a character, and returning to the main menu.
 * The texts are grouped into one export per dialog, each checked against its English counterpart
 * by type alone. A few functions insert a count, a version or a game name, and no state is kept.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/start-dialogs';

/**
 * saveBeforeQuit offers to save, while cannotSave and heroIsLost are for a browser that stores
 * nothing, where leaving costs the player the hero. Showing the first text in that situation would
 * offer something that can't be done.
 */
export const pauseMenuDialog: PartialTree<typeof english.pauseMenuDialog> = {
  saveBeforeQuit: '¿Quieres guardar antes de salir?',
  cannotSave: 'Su partida no se puede guardar: este navegador no guarda nada de este sitio.',
  heroIsLost: 'Si sale, perderá a su héroe.',
  title: 'Juego en pausa',
  resume: 'Reanudar',
  options: 'Opciones',
  saveGame: 'Guardar partida',
  exitToMainMenu: 'Salir al menú principal',
  quitGame: 'Salir del juego',
};

export const debugLogsDialog: PartialTree<typeof english.debugLogsDialog> = {
  closeLabel: 'Cerrar los registros de depuración',
  title: 'Registros de depuración guardados',
  hint: 'Solo se guardan registros después de activar el interruptor oculto del registro de depuración.',
  // The number of entries comes first and the starting point second, in the order of the sentence:
  // 50 and 101 give "Mostrando 50 entradas desde 101."
  showingEntries: (count, start) => `Mostrando ${count} entradas desde ${start}.`,
  noneSaved: 'Aún no hay registros de depuración guardados.',
  refresh: 'Actualizar',
  clearLogs: 'Borrar registros',
};

/**
 * The progress texts separate three situations: noActiveTransfer says nothing is being downloaded,
 * waitingForUpdater that the updater hasn't reported yet, and canceling that a stop is under way.
 * clientUpgradeRequired concerns the client itself, which must be newer before the game update can
 * be used.
 */
export const startupUpdateDialog: PartialTree<typeof english.startupUpdateDialog> = {
  maintenanceNotice: 'Guarde la partida antes de actualizar.',
  summaryAvailable: 'Tienes una actualización del juego disponible.',
  summaryNone: 'No tienes ninguna actualización del juego disponible.',
  // The version is printed as given, with no "v" added: "1.4.0" gives "Versión actual: 1.4.0".
  currentVersion: (version) => `Versión actual: ${version}`,
  // Names GitHub as the source so that this version isn't confused with the installed one shown by
  // currentVersion.
  latestVersion: (version) => `Última versión de GitHub: ${version}`,
  disableAtStartup: 'No volver a mostrar estos avisos al iniciar.',
  disabledNotice:
    'Ya no verás avisos de versiones nuevas al iniciar. Puedes volver a activarlos en Opciones.',
  clientUpgradeRequired: 'Esta actualización necesita una versión más nueva del cliente.',
  progressTitle: 'Descargando actualización',
  canceling: 'Cancelando...',
  noActiveTransfer: 'No hay ninguna descarga en curso.',
  waitingForUpdater: 'Esperando al actualizador...',
  pendingUpdates: 'Actualizaciones pendientes',
  payloadAvailable: 'Hay una actualización lista para descargar.',
  downloadUpdates: 'Descargar actualizaciones',
  hideDetails: 'Ocultar detalles',
  moreDetails: 'Más detalles',
  cancelDownload: 'Cancelar descarga',
};

/**
 * chooseSetup, selectSavedGame, enterRandomName and createCharacterPrompt end in a colon because
 * they introduce the choices or fields that follow. falseColours explains a browser setting that
 * blocks reading image data, and tells the player both to allow it and to reload the page, since
 * the permission alone isn't presented as enough.
 */
export const startupDialog: PartialTree<typeof english.startupDialog> = {
  chooseVariant: 'Elija su variante de NetHack:',
  // The argument is the name of the game that is replaced, not of the small dungeon: "NetHack"
  // gives "En lugar de NetHack, una pequeña mazmorra."
  smallDungeon: (game) => `En lugar de ${game}, una pequeña mazmorra.`,
  gameSaved: 'Su partida está guardada.',
  falseColours:
    'Este navegador no deja que la página lea sus propias imágenes, y el mapa serían solo rayas de colores. Permita la lectura con el icono de imagen de la barra de direcciones y vuelva a cargar la página.',
  options: 'Opciones de Vorlith',
  quitGame: 'Salir del juego',
  chooseSetup: 'Elige tu personaje:',
  randomCharacter: 'Personaje aleatorio',
  createCharacter: 'Crear personaje',
  loadGame: 'Cargar partida',
  selectSavedGame: 'Elige una partida guardada:',
  enterRandomName: 'Escribe un nombre para tu personaje aleatorio:',
  createCharacterPrompt: 'Crea tu personaje:',
  name: 'Nombre',
  role: 'Rol',
  race: 'Raza',
  gender: 'Género',
  alignment: 'Alineamiento',
  startGame: 'Empezar partida',
};

/**
 * Both labels read the same because closing this dialog and pressing its button are described as
 * the same step, so keep them in line.
 */
export const runtimeStartErrorDialog: PartialTree<typeof english.runtimeStartErrorDialog> = {
  closeLabel: 'Volver al menú principal',
  returnToMainMenu: 'Volver al menú principal',
};

/**
 * reasonFallback is a complete phrase, so it can stand alone where no more specific reason for the
 * end of the game is at hand.
 */
export const newGamePromptDialog: PartialTree<typeof english.newGamePromptDialog> = {
  closeLabel: 'Cerrar la pregunta de partida nueva',
  title: '¿Volver al menú principal?',
  reasonFallback: 'Fin de la partida',
};
