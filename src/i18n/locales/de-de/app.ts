/*
 * Gathers the German texts of the `app` group: a few short ones written in place, and larger
 * groups taken from the neighbouring modules under the names of their keys. The result becomes one
 * section of the German overlay. The English module is imported for its type alone, so it adds
 * nothing to what a page fetches for German.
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
 * The type checks each key and each formatter against English but lets any of them be absent, so a
 * forgotten text compiles and is then shown in English.
 */
export const app: PartialTree<typeof english.app> = {
  unknownTime: 'Unbekannte Zeit',
  // The "#" belongs to the sentence, so the name comes without it: "pray" gives "Den Befehl #pray
  // gibt es nicht."
  unknownCommand: (name) => `Den Befehl #${name} gibt es nicht.`,
  noSafeWay: 'Dorthin führt kein sicherer Weg.',
  firstPersonTouch: 'Wische auf der linken Seite, um zu gehen, und auf der rechten, um dich umzusehen.',
  debugSession: {
    possibleCrash: 'möglicher Absturz',
    active: 'aktiv',
  },
  debugLogs: {
    // The order of the arguments is fixed by the callers: build, taps so far, taps needed. With 3
    // and 7 the text ends in "3 von 7." All three have to stay declared, because the test of the
    // shapes compares the number of parameters with the English formatter.
    buildLabelAria: (build, taps, needed) =>
      `Build ${build}. Fortschritt des versteckten Schalters für das Debug-Protokoll: ${taps} von ${needed}.`,
    enabledToast: 'Debug-Protokoll aktiviert',
    enabledLogEntry: 'Debug-Protokoll über das Easter Egg der Build-Anzeige im Startmenü aktiviert.',
    openLink: 'Debug-Protokolle anzeigen',
    clearedLogEntry: 'Gespeicherte Debug-Protokolle vom Benutzer gelöscht.',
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
