/*
 * Joins the Japanese string tables into one overlay object, tagged with the locale code ja-JP.
 * Each table is imported by name and placed under that same name.
 */
import type { LocaleOverlay } from '../locale-strings';
import { app } from './ja-jp/app';
import { characterSheet } from './ja-jp/character-sheet';
import { common } from './ja-jp/common';
import { controller } from './ja-jp/controller';
import { soundEffects } from './ja-jp/sound-effects';
import { castMenu, enhanceMenu, techniqueMenu } from './ja-jp/spells-and-skills';
import { startupInitOptions } from './ja-jp/startup-init-options';

/**
 * Shorthand properties make the import names double as keys, so renaming an export also changes
 * the key under which its strings are found.
 */
export const JA_JP_STRINGS: LocaleOverlay = {
  meta: { locale: 'ja-JP' },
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
