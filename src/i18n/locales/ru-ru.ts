/*
 * Gathers the Russian string groups from their separate modules into one overlay object, tagged
 * with the locale it belongs to.
 */
import type { LocaleOverlay } from '../locale-strings';
import { app } from './ru-ru/app';
import { characterSheet } from './ru-ru/character-sheet';
import { common } from './ru-ru/common';
import { controller } from './ru-ru/controller';
import { soundEffects } from './ru-ru/sound-effects';
import { castMenu, enhanceMenu, techniqueMenu } from './ru-ru/spells-and-skills';
import { startupInitOptions } from './ru-ru/startup-init-options';

/**
 * Shorthand properties make each imported name double as the overlay key, so renaming an export in
 * a group module also changes the key here unless it is aliased.
 */
export const RU_RU_STRINGS: LocaleOverlay = {
  meta: { locale: 'ru-RU' },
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
