import type { LocaleOverlay } from '../locale-strings';

export const DE_DE_STRINGS: LocaleOverlay = {
  meta: { locale: 'de-DE' },
};
