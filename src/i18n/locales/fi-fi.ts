/*
 * Gathers the Finnish string tables into the single object that represents the fi-FI locale. The
 * text itself lives in the modules of the fi-fi folder.
 */
import type { LocaleOverlay } from '../locale-strings';
import { app } from './fi-fi/app';
import { characterSheet } from './fi-fi/character-sheet';
import { common } from './fi-fi/common';
import { controller } from './fi-fi/controller';
import { soundEffects } from './fi-fi/sound-effects';
import { castMenu, enhanceMenu, techniqueMenu } from './fi-fi/spells-and-skills';
import { startupInitOptions } from './fi-fi/startup-init-options';

/**
 * The shorthand properties use the import names as keys, so renaming an import here also renames
 * the section. meta.locale carries the language tag of this overlay.
 */
export const FI_FI_STRINGS: LocaleOverlay = {
  meta: { locale: 'fi-FI' },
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
