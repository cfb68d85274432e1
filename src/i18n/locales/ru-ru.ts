import type { LocaleOverlay } from '../locale-strings';

export const RU_RU_STRINGS: LocaleOverlay = {
  meta: { locale: 'ru-RU' },
};
