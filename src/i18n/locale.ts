import { OVERLAY_LOADERS } from './locale-overlays';
import type { LocaleStrings } from './locale-strings';
import { EN_US_STRINGS } from './locales/en-us';
import { mergeLocaleOverlay } from './merge-locale-overlay';

/** In the order in which the language selector lists them. */
export const SUPPORTED_LOCALES = ['de', 'en', 'es', 'fi', 'fr', 'ja', 'ko', 'pt-br', 'ru', 'zh-cn'] as const;

export type LocaleCode = (typeof SUPPORTED_LOCALES)[number];

export const LOCALE_STORAGE_KEY = 'vrl-locale';

/** Each language by its own name, so that a player who reads no other finds it. */
export const LOCALE_DISPLAY_NAMES: Readonly<Record<LocaleCode, string>> = {
  de: 'Deutsch',
  en: 'English',
  es: 'Español',
  fi: 'Suomi',
  fr: 'Français',
  ja: '日本語',
  ko: '한국어',
  'pt-br': 'Português (Brasil)',
  ru: 'Русский',
  'zh-cn': '简体中文',
};

/** Normalised browser tags; English needs none, its tags resolve by their first subtag. */
export const LOCALE_TAG_ALIASES: ReadonlyMap<string, LocaleCode> = new Map(
  Object.entries({
    de: ['de', 'de-de', 'de-at', 'de-ch'],
    es: ['es', 'es-es', 'es-mx', 'es-419', 'es-us'],
    fi: ['fi', 'fi-fi'],
    fr: ['fr', 'fr-fr', 'fr-ca', 'fr-be', 'fr-ch'],
    ja: ['ja', 'ja-jp'],
    ko: ['ko', 'ko-kr'],
    'pt-br': ['pt', 'pt-br', 'pt-pt'],
    ru: ['ru', 'ru-ru'],
    'zh-cn': ['zh', 'zh-cn', 'zh-hans', 'zh-hans-cn'],
  }).flatMap(([code, tags]) => tags.map((tag) => [tag, code as LocaleCode] as const)),
);

/** The languages whose texts are here: English from the start, another one after `loadLocale`. */
export const localeRegistry: { en: LocaleStrings } & Partial<Record<LocaleCode, LocaleStrings>> = {
  en: EN_US_STRINGS,
};

/**
 * The active language. Most modules take their texts once, when they load, so a change of it reaches the
 * interface only with a reload of the page.
 */
let currentLocale: LocaleCode = detectInitialLocale();

/** Takes anything, because tags also come out of stored records. */
export function normalizeLocaleTag(tag: unknown): string {
  return typeof tag === 'string' ? tag.trim().replaceAll('_', '-').toLowerCase() : '';
}

export function resolveLocaleCode(tag: unknown): LocaleCode | null {
  const normalized = normalizeLocaleTag(tag);
  const alias = LOCALE_TAG_ALIASES.get(normalized);
  if (alias) return alias;
  if (isLocaleCode(normalized)) return normalized;
  // Codes only: "zh-tw" must not end up in Simplified Chinese by way of the alias "zh".
  const [primarySubtag = ''] = normalized.split('-');
  return isLocaleCode(primarySubtag) ? primarySubtag : null;
}

function isLocaleCode(text: string): text is LocaleCode {
  return (SUPPORTED_LOCALES as readonly string[]).includes(text);
}

export function readStoredLocale(): LocaleCode | null {
  try {
    return resolveLocaleCode(localStorage.getItem(LOCALE_STORAGE_KEY));
  } catch {
    // A worker has no local storage, and a browser may deny it to the page.
    return null;
  }
}

export function detectBrowserLocale(): LocaleCode {
  for (const tag of browserLanguages()) {
    const code = resolveLocaleCode(tag);
    if (code) return code;
  }
  return 'en';
}

function browserLanguages(): readonly string[] {
  if (typeof navigator === 'undefined') return [];
  return navigator.languages?.length ? navigator.languages : [navigator.language];
}

export function detectInitialLocale(): LocaleCode {
  return readStoredLocale() ?? detectBrowserLocale();
}

export function getCurrentLocale(): LocaleCode {
  return currentLocale;
}

/** Makes a language the active one and remembers it; a tag that names none means English. */
export function setCurrentLocale(tag: unknown): LocaleCode {
  currentLocale = resolveLocaleCode(tag) ?? 'en';
  try {
    localStorage.setItem(LOCALE_STORAGE_KEY, currentLocale);
  } catch {
    // The choice then lasts only as long as the page.
  }
  return currentLocale;
}

/**
 * Makes a language the active one and tells whether the page should now reload to show it. A choice that can't be
 * stored changes nothing: the page would start in the old language, switch and reload for ever.
 */
export function switchLocale(tag: unknown): boolean {
  const previous = currentLocale;
  const next = setCurrentLocale(tag);
  if (next !== previous && readStoredLocale() === next) return true;
  currentLocale = previous;
  return false;
}

/**
 * Fetches the texts of a language; the page does so before it loads the modules that take theirs. It never
 * fails: without its texts a language stays the active one and is shown in English until the next start.
 */
export async function loadLocale(code: LocaleCode = currentLocale): Promise<void> {
  if (code === 'en' || localeRegistry[code]) return;
  try {
    localeRegistry[code] = mergeLocaleOverlay(EN_US_STRINGS, await OVERLAY_LOADERS[code]());
  } catch (error) {
    console.warn(`The texts of the language "${code}" did not load:`, error);
  }
}

/** A language that has not been loaded answers in English. */
export function getLocaleStrings(code: string = currentLocale): LocaleStrings {
  return (isLocaleCode(code) && localeRegistry[code]) || EN_US_STRINGS;
}

/** How dates and numbers are written: as the player's browser does it, if that speaks the active language. */
export function getFormattingLocale(): string {
  const ownTag = browserLanguages().find((tag) => resolveLocaleCode(tag) === currentLocale);
  return ownTag ?? getLocaleStrings().meta.locale;
}

export function getLocaleOptions(): { value: LocaleCode; label: string }[] {
  return SUPPORTED_LOCALES.map((value) => ({ value, label: LOCALE_DISPLAY_NAMES[value] }));
}
