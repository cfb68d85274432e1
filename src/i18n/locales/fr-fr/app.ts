/*
 * Builds the French app section by joining a few strings of its own with sections imported from
 * neighbouring modules. The imported objects are placed by reference under keys of the same name,
 * so nothing is copied or merged, and a wording change belongs in the module that owns the
 * section.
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
 * Texts containing an apostrophe use double quotes or backticks, which avoids escaping.
 */
export const app: PartialTree<typeof english.app> = {
  unknownTime: 'Heure inconnue',
  // The hash is added here, so name must come without one: "pray" gives "La commande #pray
  // n'existe pas."
  unknownCommand: (name) => `La commande #${name} n'existe pas.`,
  noSafeWay: "Aucun chemin sûr n'y mène.",
  firstPersonTouch: 'Glissez le doigt dans la moitié gauche pour marcher, dans la droite pour regarder.',
  debugSession: {
    possibleCrash: 'plantage possible',
    active: 'en cours',
  },
  debugLogs: {
    // Argument order matters, since taps and needed are both inserted unchecked: build "5", 3 taps
    // and 7 needed end in "3 sur 7.". The sentence is worded to be read aloud, with full stops
    // separating the build from the progress.
    buildLabelAria: (build, taps, needed) =>
      `Build ${build}. Progression du réglage caché du journal de debug : ${taps} sur ${needed}.`,
    enabledToast: 'Journal de debug activé',
    enabledLogEntry: "Journal de debug activé par l'easter egg du numéro de build sur l'écran de départ.",
    openLink: 'Voir les journaux de debug',
    clearedLogEntry: "Journaux de debug enregistrés effacés par l'utilisateur.",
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
