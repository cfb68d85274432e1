import type { LocaleOverlay } from '../locale-strings';

export const PT_BR_STRINGS: LocaleOverlay = {
  meta: { locale: 'pt-BR' },
};
