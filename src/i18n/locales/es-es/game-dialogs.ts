/*
 * Supplies the Spanish wording for the dialogs used during play: text entry, menus and questions,
 * directions, character information, inventory, dropping, picking a position and the tile menu.
 * Each export is typed against the English export of the same name, so the compiler checks the
 * keys and the signatures of the text functions. Both imports are type-only and vanish on
 * compilation, so they load nothing at run time. Fixed wording is a plain string, while texts that
 * carry a number are functions that build it on each call. The module keeps no changing state, and
 * its exports don't depend on one another.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/game-dialogs';

export const textInputDialog: PartialTree<typeof english.textInputDialog> = {
  cancelLabel: 'Cancelar la entrada de texto',
  placeholder: 'Escriba el texto',
  ok: 'Aceptar',
  space: 'Espacio',
  erase: 'Borrar',
};

/**
 * The keys under choices stay in English because they identify the entry, and the Spanish value is
 * what gets shown. In pageHintMultiple the "y" is the Spanish word for "and", so the sentence
 * names two keys, < and >, and not three.
 */
export const questionDialog: PartialTree<typeof english.questionDialog> = {
  cancelPrompt: 'Cancelar la pregunta',
  selectAll: 'Seleccionar todo',
  deselectAll: 'Deseleccionar todo',
  amountLabel: 'Cantidad',
  amount: 'Cantidad',
  amountDefault: 'Cantidad predeterminada',
  clearAmount: 'Borrar cantidad',
  decreaseAmount: 'Reducir la cantidad en uno',
  increaseAmount: 'Aumentar la cantidad en uno',
  // Both numbers are printed as given, so page has to count from 1 already: page 2 of 5 gives
  // "Página 2 / 5", and an index of 0 would show as page 0.
  page: (page, count) => `Página ${page} / ${count}`,
  pageHintMultiple: 'Use < y > para cambiar de página. Presione ESC para cancelar',
  pageHintSingle: 'Presione ESC para cancelar',
  choices: {
    leftRingFinger: 'Anular izquierdo',
    rightRingFinger: 'Anular derecho',
    here: 'Aquí',
    onGround: 'En el suelo',
    eligibleItems: 'Objetos adecuados',
    allInventory: 'Todo el inventario',
    gold: 'Oro',
    bareHands: 'Manos desnudas',
    nothing: 'Nada',
  },
};

/**
 * The < and > in front of up and down are the keys NetHack uses for those directions, so they
 * belong to the label and must stay with the right word. The wheel text ends in a colon because it
 * leads into something that follows it.
 */
export const directionDialog: PartialTree<typeof english.directionDialog> = {
  question: '¿En qué dirección?',
  cancelLabel: 'Cancelar la elección de dirección',
  up: '< Arriba',
  self: 'Yo',
  down: '> Abajo',
  wheel: 'Gire la rueda del ratón para elegir:',
};

/**
 * closeHint and closeForGoodHint name the same closing keys, but the first also promises that
 * Ctrl+M opens the window again. Swapping them would promise a return that the second text leaves
 * out. Key names here are literal text and don't follow a change of key bindings.
 */
export const infoDialog: PartialTree<typeof english.infoDialog> = {
  closeCharacter: 'Cerrar la ventana del personaje',
  closeInformation: 'Cerrar la ventana de información',
  characterTitle: 'Personaje',
  experienceProgress: 'Progreso de experiencia',
  // The parameter has no annotation because its type comes from the English signature through the
  // declared type of infoDialog.
  levelLabel: (level) => `Nivel ${level}`,
  // Takes the points alone, since at the highest level there is no next threshold to show: 5000
  // points give "Experiencia 5000 (nivel máximo alcanzado)".
  xpAtMaxLevel: (points) => `Experiencia ${points} (nivel máximo alcanzado)`,
  // Nothing is subtracted here, so the caller must pass the remaining points as well as the
  // threshold. With 15, 20 and 5 the text reads "Experiencia 15 / 20 • 5 al siguiente nivel". The
  // order of the arguments matters, as swapped numbers would still give a plausible sentence.
  xpToNextLevel: (points, threshold, needed) =>
    `Experiencia ${points} / ${threshold} • ${needed} al siguiente nivel`,
  vitals: 'Constantes vitales',
  characteristics: 'Características',
  currentLimit: 'Actual / Límite',
  armorClass: 'Clase de armadura',
  currentStatus: 'Estado actual',
  noActiveStatus: 'Ningún estado activo.',
  currentAttributes: 'Atributos actuales',
  noTemporaryAttributes: 'Ningún efecto temporal en los atributos.',
  characterActions: 'Acciones del personaje',
  inventory: 'Inventario',
  inventoryDetail: 'Ver los objetos que lleva',
  closeHint: 'Presione ESPACIO, ENTER o ESC para cerrar. Presione Ctrl+M para volver a abrir.',
  closeForGoodHint: 'Presione ESPACIO, ENTER o ESC para cerrar.',
  infoTitleFallback: 'Información de NetHack',
  noDetails: '(Sin detalles)',
};

/**
 * The two closing hints are in double quotes because they contain 'i' in single quotes, the key
 * that closes the window. closeHintWithContext adds that picking an item shows its actions, so it
 * fits only where items can be selected.
 */
export const inventoryDialog: PartialTree<typeof english.inventoryDialog> = {
  closeLabel: 'Cerrar inventario',
  title: 'INVENTARIO',
  empty: 'Tu inventario está vacío.',
  unknownItem: 'Objeto desconocido',
  closeHint: "Presione ENTER, ESC o 'i' para cerrar.",
  closeHintWithContext: "Seleccione un objeto para ver sus acciones. Presione ENTER, ESC o 'i' para cerrar",
};

export const inventoryDropMenuDialog: PartialTree<typeof english.inventoryDropMenuDialog> = {
  title: 'Soltar',
  dropType: 'Soltar por tipo',
  dropAmount: 'Soltar cantidad',
  dropSpecificAmount: 'Elige cuántos quieres soltar',
  onlyStackedItems: 'Solo para objetos apilados',
};

export const inventoryDropCountDialog: PartialTree<typeof english.inventoryDropCountDialog> = {
  title: '¿Cuántos quieres soltar de este montón?',
  // The lower bound of 1 is fixed in the sentence and just the upper one varies: a stack of 12
  // gives "Elija una cantidad del 1 al 12."
  chooseAmount: (largest) => `Elija una cantidad del 1 al ${largest}.`,
  ariaLabel: 'Cantidad que soltar',
  setMinimum: 'Soltar la cantidad mínima',
  decrease: 'Soltar uno menos',
  increase: 'Soltar uno más',
  setMaximum: 'Soltar la cantidad máxima',
};

/**
 * The hints differ by input device and by purpose. The general desktop and mobile texts describe
 * two steps, where the first click or touch moves the selection and a second one on the same tile
 * confirms it. The travel texts instead let a click or touch choose the destination at once. A
 * change in how selection works therefore has to be carried into several of these strings.
 */
export const positionPromptDialog: PartialTree<typeof english.positionPromptDialog> = {
  closeLabel: 'Cerrar la elección de posición',
  desktopHint:
    'Usa los controles de movimiento o haz clic en una casilla para mover la selección. Haz clic otra vez en la casilla seleccionada o pulsa Enter para confirmar.',
  mobileHint:
    'Usa los controles de movimiento o toca una casilla para mover la selección. Toca otra vez la casilla seleccionada o pulsa Enter para confirmar.',
  controllerHint: 'Mueve la selección con el DPAD o el joystick izquierdo.',
  travelDesktopHint:
    'Haz clic en el lugar al que quieres ir, o mueve la selección con los controles de movimiento y pulsa Enter.',
  travelMobileHint: 'Desliza el dedo para mover la selección y luego toca para ir allí.',
  firstPersonHint:
    'Usa los controles de movimiento o la rueda del ratón para mover la selección. Haz clic o pulsa Enter para confirmar.',
};

/**
 * The signs in brackets are NetHack's own keys for the stairs, < for up and > for down, matching
 * the signs in directionDialog.
 */
export const tileContextMenuDialog: PartialTree<typeof english.tileContextMenuDialog> = {
  goHere: 'Ir aquí',
  run: 'Correr',
  attack: 'Atacar',
  force: 'Forzar',
  fire: 'Disparar',
  close: 'Cerrar',
  ascend: 'Subir (<)',
  descend: 'Bajar (>)',
};
