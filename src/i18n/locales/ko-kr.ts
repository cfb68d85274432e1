import type { LocaleOverlay } from '../locale-strings';

export const KO_KR_STRINGS: LocaleOverlay = {
  meta: { locale: 'ko-KR' },
};
