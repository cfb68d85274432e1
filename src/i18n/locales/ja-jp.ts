import type { LocaleOverlay } from '../locale-strings';

export const JA_JP_STRINGS: LocaleOverlay = {
  meta: { locale: 'ja-JP' },
};
