import { createContext, type ReactNode, useEffect, useMemo, useState } from 'react';
import { getCurrentLocale, getLocaleStrings, type LocaleCode, setCurrentLocale } from './locale';
import type { LocaleStrings } from './locale-strings';
import { EN_US_STRINGS } from './locales/en-us';

export interface LocaleContextValue {
  locale: LocaleCode;
  setLocale: (locale: LocaleCode) => void;
  strings: LocaleStrings;
}

export const LocaleContext = createContext<LocaleContextValue>({
  locale: 'en',
  setLocale: () => {},
  strings: EN_US_STRINGS,
});

interface LocaleProviderProps {
  children: ReactNode;
  initialLocale?: LocaleCode;
}

export function LocaleProvider({ children, initialLocale }: LocaleProviderProps) {
  const [locale, setLocale] = useState(initialLocale ?? getCurrentLocale());

  // Also after the first draw: from then on the stored language decides, not the browser's.
  useEffect(() => {
    setCurrentLocale(locale);
  }, [locale]);

  const value = useMemo(() => ({ locale, setLocale, strings: getLocaleStrings(locale) }), [locale]);

  // Fonts, line breaks and screen readers go by it.
  useEffect(() => {
    document.documentElement.lang = value.strings.meta.locale;
  }, [value]);

  return <LocaleContext value={value}>{children}</LocaleContext>;
}
