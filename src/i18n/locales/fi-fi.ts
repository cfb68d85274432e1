import type { LocaleOverlay } from '../locale-strings';

export const FI_FI_STRINGS: LocaleOverlay = {
  meta: { locale: 'fi-FI' },
};
