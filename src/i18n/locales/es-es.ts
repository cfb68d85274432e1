import type { LocaleOverlay } from '../locale-strings';

export const ES_ES_STRINGS: LocaleOverlay = {
  meta: { locale: 'es-ES' },
};
