/*
 * Gathers the French string sections into one overlay object tagged with the locale code fr-FR. It
 * holds no wording of its own.
 */
import type { LocaleOverlay } from '../locale-strings';
import { app } from './fr-fr/app';
import { characterSheet } from './fr-fr/character-sheet';
import { common } from './fr-fr/common';
import { controller } from './fr-fr/controller';
import { soundEffects } from './fr-fr/sound-effects';
import { castMenu, enhanceMenu, techniqueMenu } from './fr-fr/spells-and-skills';
import { startupInitOptions } from './fr-fr/startup-init-options';

/**
 * Shorthand properties make each import name double as the overlay key, so renaming an import here
 * also renames the section. Three of the menus come from a single module.
 */
export const FR_FR_STRINGS: LocaleOverlay = {
  meta: { locale: 'fr-FR' },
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
