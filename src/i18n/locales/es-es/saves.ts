/*
 * Supplies the Spanish wording for the list of saved games and the questions around it: deleting,
 * overwriting, a game open elsewhere, lasting storage and unreadable saves. Functions insert
 * names, dates and reasons as they come, and one of them changes its sentence when there is no
 * hero name. Type-only imports check the tree against the English one.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/saves';

export const saves: PartialTree<typeof english.saves> = {
  sections: {
    manual: 'Guardado manual',
    autosave: 'Autoguardado',
  },
  deleteTitle: '¿Eliminar partida guardada?',
  // The name is inserted without quotation marks, whereas overwriteMessage puts them around it, so
  // the caller shouldn't add its own to suit one of the two.
  deleteMessage: (name) => `¿Seguro que quieres eliminar ${name}?`,
  overwriteTitle: '¿Sobrescribir juego guardado?',
  overwriteMessage: (name) =>
    `Ya existe una partida guardada llamada "${name}". ¿Quieres sobrescribirla con un personaje nuevo?`,
  loadExisting: 'Cargar partida guardada',
  tryAgain: 'Reintentar',
  openElsewhere: {
    // The argument is the name of the game build and opens the sentence, so its capital letter has
    // to come with it.
    title: (build) => `${build} ya está abierto`,
    // A missing or empty heroName counts as unknown and gives "Una partida está en marcha...",
    // which avoids a pair of empty quotes. With "Brunilda" it starts "La partida de "Brunilda"
    // está en marcha...". Both openings are feminine singular, so the rest of the sentence fits
    // either.
    message: (heroName) =>
      `${heroName ? `La partida de "${heroName}"` : 'Una partida'} está en marcha en otra pestaña o ventana de este navegador. Siga jugando allí o salga antes de esa partida.`,
  },
  keep: {
    title: 'Conservar sus héroes',
    message:
      'Sus héroes se guardan en este navegador, que puede borrarlos cuando se llene el disco. Va a preguntar si este sitio puede almacenar datos de forma permanente: permítalo y no se perderán.',
    confirm: 'Continuar',
    decline: 'No, gracias',
  },
  unreadable: {
    title: 'No se han podido leer sus partidas guardadas',
    // Used when no game was started at all, and says why: a new hero could take the place of an
    // old one.
    message: (reason) =>
      `Un héroe nuevo podría ocupar el lugar de uno antiguo, así que no se ha empezado ninguna partida. Motivo: ${reason}`,
    // Covers the milder case in which just some saves failed to load, so it is worded as a note
    // and says nothing about a game being held back.
    listNote: (reason) => `No se han podido leer algunos guardados: ${reason}`,
  },
  loading: 'Cargando guardados...',
  noneFound: 'No se han encontrado juegos guardados.',
  // No date formatting happens here, so the caller must pass text that is ready for a Spanish
  // reader.
  savedAt: (date) => `Guardado: ${date}`,
  damaged: 'Dañado',
};
