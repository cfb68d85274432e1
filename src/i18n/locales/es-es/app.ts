/*
 * Assembles the Spanish texts of the main application from a few strings written in place and a
 * set of tables imported from neighboring modules. The English module is imported for its types
 * only, so it serves as the model for the keys and is not loaded at run time through this import.
 * Some entries are functions, which readers must call with values instead of printing them
 * directly.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/app';
import { clientOptions } from './client-options';
import { directionHelp, inventoryContextActions, mobileActions } from './commands';
import { dialogs } from './dialogs';
import { characterStats, heroChanges, statusEffects } from './hero-status';
import { saves } from './saves';
import { soundPack } from './sound-packs';
import { tilePicker, tilesets } from './tilesets';
import { update } from './updates';

/**
 * The annotation checks the keys against the English tree and also gives the function entries
 * their parameter types, which is why name, build, taps and needed carry none of their own.
 * Imported tables must keep the English key as their name, because they are inserted by shorthand.
 */
export const app: PartialTree<typeof english.app> = {
  unknownTime: 'Hora desconocida',
  // The # is part of the text, so the name is passed without it: "foo" gives "No existe el comando
  // #foo."
  unknownCommand: (name) => `No existe el comando #${name}.`,
  noSafeWay: 'No hay ningún camino seguro hasta allí.',
  firstPersonTouch: 'Deslice el dedo por el lado izquierdo para andar y por el derecho para mirar.',
  debugSession: {
    possibleCrash: 'posible fallo',
    active: 'activa',
  },
  debugLogs: {
    // Arguments are matched by position, and the two counts look alike: taps 3 and needed 7 end
    // the sentence with "3 de 7", while swapping them would read "7 de 3" with no error at run
    // time.
    buildLabelAria: (build, taps, needed) =>
      `Compilación ${build}. Progreso del interruptor oculto del registro de depuración: ${taps} de ${needed}.`,
    enabledToast: 'Registro de depuración activado',
    enabledLogEntry: 'Registro de depuración activado con el truco oculto en la etiqueta de compilación.',
    openLink: 'Ver registros de depuración',
    clearedLogEntry: 'El usuario borró los registros de depuración guardados.',
  },
  statusEffects,
  characterStats,
  heroChanges,
  directionHelp,
  inventoryContextActions,
  mobileActions,
  clientOptions,
  update,
  saves,
  tilesets,
  tilePicker,
  soundPack,
  dialogs,
};
