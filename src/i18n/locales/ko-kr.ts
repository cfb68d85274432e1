/*
 * Assembles the Korean overlay by importing the translated sections and placing them in one object
 * under their own names, together with the locale tag.
 */
import type { LocaleOverlay } from '../locale-strings';
import { app } from './ko-kr/app';
import { characterSheet } from './ko-kr/character-sheet';
import { common } from './ko-kr/common';
import { controller } from './ko-kr/controller';
import { soundEffects } from './ko-kr/sound-effects';
import { castMenu, enhanceMenu, techniqueMenu } from './ko-kr/spells-and-skills';
import { startupInitOptions } from './ko-kr/startup-init-options';

/**
 * Shorthand properties make each imported name the section key, so renaming an export also changes
 * the overlay's shape.
 */
export const KO_KR_STRINGS: LocaleOverlay = {
  meta: { locale: 'ko-KR' },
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
