/*
 * Assembles the Simplified Chinese overlay from its section modules and tags it with the locale
 * code `zh-CN`.
 */
import type { LocaleOverlay } from '../locale-strings';
import { app } from './zh-cn/app';
import { characterSheet } from './zh-cn/character-sheet';
import { common } from './zh-cn/common';
import { controller } from './zh-cn/controller';
import { soundEffects } from './zh-cn/sound-effects';
import { castMenu, enhanceMenu, techniqueMenu } from './zh-cn/spells-and-skills';
import { startupInitOptions } from './zh-cn/startup-init-options';

/**
 * Shorthand properties make the imported names double as overlay keys, so renaming an export also
 * means writing its key out here. The three menu tables sit at the top level although they share
 * one module.
 */
export const ZH_CN_STRINGS: LocaleOverlay = {
  meta: { locale: 'zh-CN' },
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
