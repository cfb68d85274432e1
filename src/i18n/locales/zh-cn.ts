import type { LocaleOverlay } from '../locale-strings';

export const ZH_CN_STRINGS: LocaleOverlay = {
  meta: { locale: 'zh-CN' },
};
