/*
 * Gathers the Spanish string tables into one overlay object, tagged with its locale code, so that
 * a single export carries the whole translation.
 */
import type { LocaleOverlay } from '../locale-strings';
import { app } from './es-es/app';
import { characterSheet } from './es-es/character-sheet';
import { common } from './es-es/common';
import { controller } from './es-es/controller';
import { soundEffects } from './es-es/sound-effects';
import { castMenu, enhanceMenu, techniqueMenu } from './es-es/spells-and-skills';
import { startupInitOptions } from './es-es/startup-init-options';

/**
 * Shorthand properties make each imported name the overlay key as well, so renaming an import here
 * would move its texts to another key. Tables for updates, saves or dialogs sit one level deeper,
 * inside app.
 */
export const ES_ES_STRINGS: LocaleOverlay = {
  meta: { locale: 'es-ES' },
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
