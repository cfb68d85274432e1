// @vitest-environment happy-dom
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { resolveLocaleCode } from './locale';
import type { LocaleOverlay } from './locale-strings';

/** The language is fixed when the module loads, so every page load gets a module of its own. */
async function openPage(...browserLanguages: string[]) {
  // Has to happen before the import, because the module reads `navigator` while it loads. The
  // single `language` counts only when the list is empty, so "fi" in a result shows that the list
  // was passed over.
  vi.stubGlobal('navigator', { languages: browserLanguages, language: 'fi' });
  // Drops the cached module. Otherwise the import would return the earlier one, with its active
  // language and its loaded texts.
  vi.resetModules();
  return import('./locale');
}

/**
 * Opens a page and also loads the texts of its language, as a page does before it shows anything.
 * Without that step `getLocaleStrings` would still answer in English.
 */
async function loadPage(...browserLanguages: string[]) {
  const page = await openPage(...browserLanguages);
  await page.loadLocale();
  return page;
}

// Storage outlives a reset of the modules, which is what the reload tests rely on, so a choice of
// one test would otherwise decide the language of the next.
beforeEach(() => localStorage.clear());
// Brings back the real `localStorage` as well. Some tests replace it, and the clearing before the
// next test needs it.
afterEach(() => vi.unstubAllGlobals());

// Each row holds the expected code and tags that must lead to it. " de_AT " becomes "de-at" and is
// found as an alias; "es-AR" is no alias and resolves by its first part, "es". "pt-AO" gives null,
// since "pt" is an alias but no supported code, and the aliases aren't consulted for a first part.
// Values that aren't strings are treated as an empty tag.
test.each([
  ['en', ['en-US', 'en_GB', 'EN']],
  ['de', [' de_AT ', 'de-LU']],
  ['es', ['es-419', 'es-AR']],
  ['pt-br', ['pt-PT', 'pt', 'PT_br']],
  ['zh-cn', ['zh', 'zh-CN', 'zh-Hans', 'zh-Hans-CN']],
  [null, ['pt-AO', 'zh-TW', 'zh-Hant', 'zh-SG', 'xx', '', '  ', undefined, null, 5]],
])('resolves to %s: %j', (code, tags) => {
  // Repeats the code once per tag, so a failure shows every tag of the row that resolved
  // differently.
  expect(tags.map(resolveLocaleCode)).toEqual(tags.map(() => code));
});

describe('the language of a page', () => {
  // Columns: the rule, the stored text, the browser's list, the expected code and the tag of the
  // loaded texts. Stored text goes through the same resolving as a browser tag, so "DE" counts as
  // "de", while "xx" resolves to nothing and leaves the decision to the browser.
  test.each([
    ['the first browser language that resolves', null, ['zh-TW', 'ja-JP', 'fr'], 'ja', 'ja-JP'],
    ['English when none resolves', null, ['zh-TW', 'xx'], 'en', 'en-US'],
    ['the single browser language without a list', null, [], 'fi', 'fi-FI'],
    ['the stored choice before the browser', 'DE', ['ja-JP'], 'de', 'de-DE'],
    ['the browser when the stored text names no language', 'xx', ['ja-JP'], 'ja', 'ja-JP'],
  ])('is %s', async (_rule, stored, browserLanguages, code, textsTag) => {
    // The key is written out rather than imported, so a changed key, which would lose the choices
    // that players have stored, fails here.
    if (stored) localStorage.setItem('vrl-locale', stored);
    const page = await loadPage(...browserLanguages);
    expect(page.getCurrentLocale()).toBe(code);
    expect(page.getLocaleStrings().meta.locale).toBe(textsTag);
    // English is there from the start, and loading adds at most the page's own language. The set
    // folds the two into one when the page is English.
    expect(Object.keys(page.localeRegistry)).toEqual([...new Set(['en', code])]);
  });

  // The browser's own tag wins if it resolves to the active language. With English chosen, "de-AT"
  // is passed over and "en-GB" is taken. With German chosen, no browser tag fits, so the tag of
  // the German texts is used; this needs them loaded, or the answer would be "en-US".
  test.each([
    ['en', ['de-AT', 'en-GB'], 'en-GB'],
    ['de', ['en-GB'], 'de-DE'],
  ])('%s decides how dates are written for a player of %j', async (chosen, browserLanguages, tag) => {
    localStorage.setItem('vrl-locale', chosen);
    expect((await loadPage(...browserLanguages)).getFormattingLocale()).toBe(tag);
  });

  // Does without `openPage`, which would put a `navigator` in place. Reading from the undefined
  // storage throws inside `readStoredLocale`, which turns that into null; the missing `navigator`
  // gives an empty list. The import itself must survive both, since the language is detected while
  // the module loads.
  test('is found without any browser, as in a worker', async () => {
    vi.stubGlobal('localStorage', undefined);
    vi.stubGlobal('navigator', undefined);
    vi.resetModules();
    const worker = await import('./locale');
    expect(worker.getCurrentLocale()).toBe('en');
  });

  test('is stored with a choice and falls back to English', async () => {
    const page = await loadPage('ja');
    // What gets stored is the resolved code, not the tag that came in.
    expect(page.setCurrentLocale('pt')).toBe('pt-br');
    expect(localStorage.getItem('vrl-locale')).toBe('pt-br');
    // An unknown tag doesn't keep the previous language: it stores English over "pt-br".
    expect(page.setCurrentLocale('xx')).toBe('en');
    expect(page.readStoredLocale()).toBe('en');
    // `getLocaleStrings` expects a code and resolves no tags, so "de-DE" answers with the English
    // texts, the very same object.
    expect(page.getLocaleStrings('de-DE')).toBe(page.getLocaleStrings('en'));
  });
});

describe('the texts of a page', () => {
  // A translation with a single text besides its tag, so nearly everything has to come from
  // English.
  const french: LocaleOverlay = { meta: { locale: 'fr-FR' }, common: { cancel: 'Annuler' } };

  /** Opens a French page whose translation comes as told. */
  async function loadFrenchPage(loadFrench: () => Promise<unknown>) {
    // `doMock` isn't hoisted and affects later imports only, so it has to come before `openPage`,
    // which imports the module anew.
    vi.doMock('./locale-overlays', () => ({ OVERLAY_LOADERS: { fr: loadFrench } }));
    const page = await openPage('fr');
    // Set before `loadLocale` calls the loader, so that the loader's `setTimeout` lands on the
    // fake clock.
    vi.useFakeTimers();
    // Both have to run together. `loadLocale` starts first and sets the timer, then the clock is
    // run forward; awaiting `loadLocale` alone would hang, since nothing would move the fake
    // clock.
    await Promise.all([page.loadLocale(), vi.runAllTimersAsync()]);
    return page;
  }
  // The mock and the fake clock would otherwise carry over into the tests that follow, which load
  // the real translations.
  afterEach(() => {
    vi.useRealTimers();
    vi.doUnmock('./locale-overlays');
  });

  // The slow case shows that `loadLocale` waits without a time limit: the texts still arrive after
  // 60,000 ms.
  test.each([
    ['at once', async () => french],
    ['after a minute', () => new Promise((resolve) => setTimeout(resolve, 60_000, french))],
  ])('are English where a translation that comes %s lacks them', async (_time, loadFrench) => {
    const { getLocaleStrings } = await loadFrenchPage(loadFrench);
    const english = getLocaleStrings('en');
    // "Annuler" replaces one text, and its neighbours in `common` stay English, so the merge goes
    // into the groups instead of replacing them whole.
    expect(getLocaleStrings()).toEqual({
      ...english,
      meta: french.meta,
      common: { ...english.common, cancel: 'Annuler' },
    });
  });

  // `loadLocale` catches the rejection and registers nothing, so the lookup ends at the English
  // object itself.
  test('are English throughout when the translation fails to load', async () => {
    const page = await loadFrenchPage(() => Promise.reject(new TypeError('Failed to fetch')));
    expect(page.getLocaleStrings()).toBe(page.getLocaleStrings('en'));
    // Still the player's language: the options ask for no reload, and the next start tries again.
    expect(page.switchLocale('fr')).toBe(false);
    // Nothing was stored when the page opened. `switchLocale` wrote it, because it stores the
    // choice before it compares the old language with the new one.
    expect(page.readStoredLocale()).toBe('fr');
  });
});

describe('switching to the language of the options', () => {
  /** Opens the page as often as it asks for, as a browser would, and counts the reloads. */
  async function countReloads(optionsLocale: string) {
    // Each turn is one start of the page in a German browser, with storage kept between turns.
    // Five turns stand in for a page that would go on reloading.
    for (let reloads = 0; reloads < 5; reloads += 1) {
      const page = await loadPage('de');
      const shownLocale = page.getCurrentLocale();
      if (!page.switchLocale(optionsLocale)) {
        // A refused switch must leave the active language as it was, although `switchLocale` sets
        // the new one for a moment to try storing it.
        expect(page.getCurrentLocale()).toBe(shownLocale);
        return reloads;
      }
    }
    // Reached when every start asked for another reload. No expected count equals it, so the test
    // fails instead of running on.
    return Number.POSITIVE_INFINITY;
  }

  // In the first call the page starts in German, stores "fr" and asks for a reload; the second
  // start reads "fr" and is content, which makes one. The next call begins with "fr" still stored,
  // which makes none.
  test('reloads once, and not at all when nothing changes', async () => {
    expect(await countReloads('fr')).toBe(1);
    expect(await countReloads('fr')).toBe(0);
  });

  // In both cases the new choice can't be read back, so `switchLocale` restores the old language
  // and asks for no reload. Reading has to return the new code: in the second case storage does
  // answer, but with "ko" instead of "fr".
  test.each([
    ['is missing', undefined],
    [
      'refuses to write and holds an old choice',
      {
        getItem: () => 'ko',
        setItem: () => {
          throw new DOMException('Full', 'QuotaExceededError');
        },
      },
    ],
  ])('does not reload for ever when local storage %s', async (_fault, storage) => {
    vi.stubGlobal('localStorage', storage);
    expect(await countReloads('fr')).toBe(0);
  });
});
