/*
 * Gathers the Brazilian Portuguese string groups into one overlay tagged with its locale code.
 * Each group is written in its own module and passed through here by reference.
 */
import type { LocaleOverlay } from '../locale-strings';
import { app } from './pt-br/app';
import { characterSheet } from './pt-br/character-sheet';
import { common } from './pt-br/common';
import { controller } from './pt-br/controller';
import { soundEffects } from './pt-br/sound-effects';
import { castMenu, enhanceMenu, techniqueMenu } from './pt-br/spells-and-skills';
import { startupInitOptions } from './pt-br/startup-init-options';

/**
 * Shorthand properties tie each import's name to its key here, so renaming an export also changes
 * the overlay's shape unless the key is written out.
 */
export const PT_BR_STRINGS: LocaleOverlay = {
  meta: { locale: 'pt-BR' },
  common,
  controller,
  startupInitOptions,
  soundEffects,
  characterSheet,
  castMenu,
  enhanceMenu,
  techniqueMenu,
  app,
};
