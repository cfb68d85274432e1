/*
 * Puts the German sections together into the one overlay that the `de` loader fetches on demand.
 * `loadLocale` then merges it over the English texts, so a section or text that is left out here
 * appears in English.
 */
import type { LocaleOverlay } from '../locale-strings';
import { app } from './de-de/app';
import { characterSheet } from './de-de/character-sheet';
import { common } from './de-de/common';
import { controller } from './de-de/controller';
import { soundEffects } from './de-de/sound-effects';
import { castMenu, enhanceMenu, techniqueMenu } from './de-de/spells-and-skills';
import { startupInitOptions } from './de-de/startup-init-options';

/**
 * `meta` is the one group that the type demands. Its tag ends up as the `lang` of the document and
 * decides how dates are written when no browser tag is German.
 */
export const DE_DE_STRINGS: LocaleOverlay = {
  meta: { locale: 'de-DE' },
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
