/*
 * Collects the English interface texts into one object, which the complete English table then
 * includes under the key app. Larger groups such as dialogs and saves come from their own modules
 * and are added by shorthand, so the imported name is also the key. A few small texts are written
 * directly here.
 */
import { clientOptions } from './client-options';
import { directionHelp, inventoryContextActions, mobileActions } from './commands';
import { dialogs } from './dialogs';
import { characterStats, heroChanges, statusEffects } from './hero-status';
import { saves } from './saves';
import { soundPack } from './sound-packs';
import { tilePicker, tilesets } from './tilesets';
import { update } from './updates';

/**
 * Renaming an imported group changes its key in the table as well, and with it every lookup
 * through app.
 */
export const app = {
  unknownTime: 'Unknown time',
  // Adds the # itself, so the name has to come without one: "foo" gives "There is no command
  // #foo.". The parameter needs its type here, because this object has no declared type that could
  // supply it.
  unknownCommand: (name: string) => `There is no command #${name}.`,
  noSafeWay: 'There is no safe way there.',
  firstPersonTouch: 'Swipe on the left to walk, on the right to look around.',
  debugSession: {
    possibleCrash: 'possible crash',
    active: 'active',
  },
  debugLogs: {
    // Puts the hidden toggle's progress into words: build "1.2" with 3 taps of 7 needed gives
    // "Build 1.2. Hidden debug logging toggle progress 3 of 7.".
    buildLabelAria: (build: string, taps: number, needed: number) =>
      `Build ${build}. Hidden debug logging toggle progress ${taps} of ${needed}.`,
    enabledToast: 'Debug log enabled',
    enabledLogEntry: 'Debug log enabled from startup build label easter egg.',
    openLink: 'View debug logs',
    clearedLogEntry: 'Stored debug logs cleared by user.',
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
