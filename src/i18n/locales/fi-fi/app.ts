/*
 * Builds the app section of the Finnish text by joining a few entries of its own with tables
 * imported from neighbouring modules. Some modules feed several keys: commands and hero-status
 * give three each, and tilesets gives two. The tables are attached by reference under their own
 * names, and the result is checked against the shape of the English app table.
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
 * The shorthand entries below work only while each imported name equals its key in the English
 * table; an import under another name would need an explicit "key: value" pair.
 */
export const app: PartialTree<typeof english.app> = {
  unknownTime: 'Tuntematon aika',
  // The template adds the "#", so the name is passed without it: "pray" gives "Komentoa #pray ei
  // ole.", while "#pray" would show two signs.
  unknownCommand: (name) => `Komentoa #${name} ei ole.`,
  noSafeWay: 'Sinne ei ole turvallista reittiä.',
  firstPersonTouch: 'Pyyhkäise vasemmalla kulkeaksesi, oikealla katsellaksesi.',
  debugSession: {
    possibleCrash: 'mahdollinen kaatuminen',
    active: 'käynnissä',
  },
  debugLogs: {
    // Taps made so far come before the number needed, so taps 3 and needed 7 end in "3/7". Neither
    // value is clamped, so taps beyond the target would be shown as they are.
    buildLabelAria: (build, taps, needed) =>
      `Build ${build}. Piilotetun debug-lokin kytkimen edistyminen: ${taps}/${needed}.`,
    enabledToast: 'Debug-loki käytössä',
    enabledLogEntry: 'Debug-loki otettu käyttöön aloitusnäytön build-etiketin easter eggillä.',
    openLink: 'Näytä debug-lokit',
    clearedLogEntry: 'Käyttäjä tyhjensi tallennetut debug-lokit.',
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
