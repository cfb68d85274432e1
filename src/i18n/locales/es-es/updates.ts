/*
 * Supplies the Spanish text for startup progress and for checking, downloading, cancelling and
 * applying game updates. The table holds no update state: the caller picks the entry that fits the
 * current stage, and the few functions only insert counts or an error reason. The English table
 * serves as a compile-time shape and is not loaded at run time by this module.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/updates';

/**
 * Only the startup steps are nested, under loading; the update messages sit flat beside them.
 * Moving an entry between the two levels changes its path and breaks the match with the English
 * shape.
 */
export const update: PartialTree<typeof english.update> = {
  loading: {
    startupData: 'Cargando datos de inicio...',
    tileset: 'Cargando conjunto de mosaicos...',
    runtime: 'Iniciando el tiempo de ejecución local...',
  },
  runtimeStoppedBeforeStartup:
    'El tiempo de ejecución local de NetHack se detuvo antes de terminar el inicio.',
  preparingDownload: 'Preparando descarga...',
  idleStatus: 'No hay ninguna actualización en curso.',
  // Both values are printed unchanged, so number must already count from one: (2, 5) gives
  // "Archivo 2 de 5", while a zero-based index would show the first file as "Archivo 0".
  fileProgress: (number, count) => `Archivo ${number} de ${count}`,
  unexpectedCheckFailure: 'Error inesperado al buscar actualizaciones.',
  cancelRequested: 'Cancelando la actualización...',
  stoppingActiveDownloadTask: 'Deteniendo la descarga...',
  unableToCancelDownload: 'No se ha podido cancelar la descarga.',
  noActiveDownloadToCancel: 'No hay ninguna descarga que cancelar.',
  startingDownload: 'Iniciando descarga...',
  canceled: 'Actualización cancelada.',
  unableToDownloadAndApply: 'No se ha podido descargar y aplicar la actualización.',
  failed: 'La actualización ha fallado.',
  latestAlreadyInstalled: 'La actualización más reciente ya está instalada.',
  downloadComplete: 'Descarga completa.',
  nothingAppliedTryAgain: 'No se ha actualizado nada. Inténtelo de nuevo.',
  noFilesApplied: 'No se ha actualizado ningún archivo.',
  unexpectedFailure: 'Error inesperado en la actualización.',
  checkingForUpdates: 'Comprobando las versiones de GitHub...',
  unsupportedPlatform: 'Las actualizaciones no están disponibles en esta plataforma.',
  latestAlreadyInstalledOptions: 'Ya tienes la versión más reciente del juego.',
  oneUpdateAvailable: 'Hay una versión más nueva del juego. ¿Quieres actualizar?',
  // The noun, adjective and verb are fixed in the plural, so this entry fits counts of two or
  // more: 3 gives "3 versiones más nuevas del juego están disponibles". The singular sentence is
  // the separate entry oneUpdateAvailable, and the choice between them is left to the caller.
  manyUpdatesAvailable: (count) =>
    `${count} versiones más nuevas del juego están disponibles. ¿Quieres actualizar?`,
  // The reason is appended word for word and is not translated here, so an English error text
  // would show up in English after the Spanish prefix.
  updateCheckFailed: (reason) => `Error al comprobar las versiones de GitHub: ${reason}`,
};
