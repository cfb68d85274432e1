import { app } from './en-us/app';
import { characterSheet } from './en-us/character-sheet';
import { common } from './en-us/common';
import { controller } from './en-us/controller';
import { soundEffects } from './en-us/sound-effects';
import { castMenu, enhanceMenu, techniqueMenu } from './en-us/spells-and-skills';
import { startupInitOptions } from './en-us/startup-init-options';

/** The complete table: every other language is laid over it, so a text it lacks is shown in English. */
export const EN_US_STRINGS = {
  meta: { locale: 'en-US' },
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
