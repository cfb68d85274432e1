import type { LocaleOverlay } from '../locale-strings';

export const FR_FR_STRINGS: LocaleOverlay = {
  meta: { locale: 'fr-FR' },
};
