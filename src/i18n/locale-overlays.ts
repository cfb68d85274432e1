import type { LocaleOverlay } from './locale-strings';

/** Each translation is a file of its own, and a page fetches only the one that it shows. */
export const OVERLAY_LOADERS = {
  de: async () => (await import('./locales/de-de')).DE_DE_STRINGS,
  es: async () => (await import('./locales/es-es')).ES_ES_STRINGS,
  fi: async () => (await import('./locales/fi-fi')).FI_FI_STRINGS,
  fr: async () => (await import('./locales/fr-fr')).FR_FR_STRINGS,
  ja: async () => (await import('./locales/ja-jp')).JA_JP_STRINGS,
  ko: async () => (await import('./locales/ko-kr')).KO_KR_STRINGS,
  'pt-br': async () => (await import('./locales/pt-br')).PT_BR_STRINGS,
  ru: async () => (await import('./locales/ru-ru')).RU_RU_STRINGS,
  'zh-cn': async () => (await import('./locales/zh-cn')).ZH_CN_STRINGS,
} satisfies Record<string, () => Promise<LocaleOverlay>>;
