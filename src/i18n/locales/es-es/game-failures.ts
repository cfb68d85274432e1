/*
 * Supplies the Spanish wording for when the game can't start, stops, or can't write its files. One
 * export pairs a title and an explanation with each kind of failure and adds the button labels for
 * what to do next, and the other covers a game that is still unwritten. Both are checked against
 * the English exports through type-only imports. Two functions put a reason into a sentence, and
 * the rest is fixed text.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/game-failures';

/**
 * The keys under failures are identifiers and must stay exactly as they are, while title and
 * explanation are shown to the player. Several explanations lean on their title: "Siguen como
 * estaban" in files_unreadable has no subject unless the title about saved games stands beside it.
 * The wording also makes promises about data, so keep the difference between saves left untouched,
 * as in no_graphics, and progress lost since the last checkpoint, as in crashed.
 */
export const gameFailureDialog: PartialTree<typeof english.gameFailureDialog> = {
  failures: {
    not_started: {
      title: 'NetHack no ha podido iniciarse.',
      explanation: 'Sus partidas guardadas siguen como estaban.',
    },
    no_graphics: {
      title: 'Este navegador no muestra gráficos en 3D.',
      explanation:
        'Active la aceleración por hardware en los ajustes del navegador y reinícielo. Sus partidas guardadas siguen como estaban.',
    },
    page_outdated: {
      title: 'Vorlith se ha actualizado.',
      explanation:
        'El sitio ha cambiado mientras esta página estaba abierta. Recárguela para jugar. Sus partidas guardadas siguen como estaban.',
    },
    not_answering: {
      title: 'El juego no responde.',
      explanation: 'Si la conexión es lenta, solo espere: empezará por sí solo en cuanto haya llegado todo.',
    },
    storage_refused: {
      title: 'Este navegador no guarda nada de este sitio.',
      explanation:
        'No se podría guardar a su héroe. Permita los datos de este sitio o salga de la ventana privada e inténtelo de nuevo.',
    },
    files_unreadable: {
      title: 'No se han podido leer sus partidas guardadas.',
      explanation:
        'Siguen como estaban. Para que nada ocupe su lugar, no se ha empezado ninguna partida nueva.',
    },
    save_damaged: {
      title: 'El juego no puede cargar esta partida guardada.',
      explanation: 'Su archivo se ha dejado como está.',
    },
    crashed: {
      title: 'El juego se ha interrumpido por un error.',
      explanation: 'Se ha perdido lo ocurrido desde el último punto de control.',
    },
    left_unwritten: {
      title: 'No se ha podido guardar la última parte de su partida.',
      explanation: 'Lo que se guardó antes sigue ahí.',
    },
  },
  // The reason is inserted unchanged, so it keeps whatever language it arrives in, and just the
  // word before it is Spanish.
  reason: (text) => `Motivo: ${text}`,
  tryAgain: 'Reintentar',
  pageBroken: 'Esta página ha fallado.',
  reloadPage: 'Recargar la página',
  playWithoutSaving: 'Jugar sin guardar',
  backToSaves: 'Volver a las partidas guardadas',
  continueFromCheckpoint: 'Continuar desde el último punto de control',
};

/**
 * storageFull carries its own advice and takes no argument, while otherReason needs the reason
 * handed to it. stillInMemory ties the unsaved progress to this page staying open, which is why
 * leaveWithoutSaving spells out its consequence.
 */
export const unwrittenFilesDialog: PartialTree<typeof english.unwrittenFilesDialog> = {
  title: 'Su partida no está guardada',
  storageFull: 'No queda sitio para guardarla. Libere espacio en este dispositivo e inténtelo de nuevo.',
  // The reason comes last, after a colon, so a message in any language can follow without having
  // to fit the grammar of the sentence.
  otherReason: (reason) => `El navegador no ha podido guardarla: ${reason}`,
  stillInMemory: 'No se pierde nada mientras esta página siga abierta.',
  tryAgain: 'Reintentar',
  trying: 'Reintentando...',
  playOn: 'Seguir jugando',
  leaveWithoutSaving: 'Salir sin guardar',
  notice: 'Sin guardar',
};
