// @vitest-environment happy-dom
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { resolveLocaleCode } from './locale';

/** The language is fixed when the module loads, so every page load gets a module of its own. */
async function loadPage(...browserLanguages: string[]) {
  vi.stubGlobal('navigator', { languages: browserLanguages, language: 'fi' });
  vi.resetModules();
  return import('./locale');
}

beforeEach(() => localStorage.clear());
afterEach(() => vi.unstubAllGlobals());

test.each([
  ['en', ['en-US', 'en_GB', 'EN']],
  ['de', [' de_AT ', 'de-LU']],
  ['es', ['es-419', 'es-AR']],
  ['pt-br', ['pt-PT', 'pt', 'PT_br']],
  ['zh-cn', ['zh', 'zh-CN', 'zh-Hans', 'zh-Hans-CN']],
  [null, ['pt-AO', 'zh-TW', 'zh-Hant', 'zh-SG', 'xx', '', '  ', undefined, null, 5]],
])('resolves to %s: %j', (code, tags) => {
  expect(tags.map(resolveLocaleCode)).toEqual(tags.map(() => code));
});

describe('the language of a page', () => {
  test.each([
    ['the first browser language that resolves', null, ['zh-TW', 'ja-JP', 'fr'], 'ja'],
    ['English when none resolves', null, ['zh-TW', 'xx'], 'en'],
    ['the single browser language without a list', null, [], 'fi'],
    ['the stored choice before the browser', 'DE', ['ja-JP'], 'de'],
    ['the browser when the stored text names no language', 'xx', ['ja-JP'], 'ja'],
  ])('is %s', async (_rule, stored, browserLanguages, expected) => {
    if (stored) localStorage.setItem('vrl-locale', stored);
    const page = await loadPage(...browserLanguages);
    expect(page.getCurrentLocale()).toBe(expected);
    expect(page.getLocaleStrings()).toBe(page.localeRegistry[page.getCurrentLocale()]);
  });

  test('is found without any browser, as in a worker', async () => {
    vi.stubGlobal('localStorage', undefined);
    vi.stubGlobal('navigator', undefined);
    vi.resetModules();
    const worker = await import('./locale');
    expect(worker.getCurrentLocale()).toBe('en');
  });

  test('is stored with a choice and falls back to English', async () => {
    const page = await loadPage('ja');
    expect(page.setCurrentLocale('pt')).toBe('pt-br');
    expect(localStorage.getItem('vrl-locale')).toBe('pt-br');
    expect(page.setCurrentLocale('xx')).toBe('en');
    expect(page.readStoredLocale()).toBe('en');
    expect(page.getLocaleStrings('de-DE')).toBe(page.getLocaleStrings('en'));
  });
});

describe('switching to the language of the options', () => {
  /** Opens the page as often as it asks for, as a browser would, and counts the reloads. */
  async function countReloads(optionsLocale: string) {
    for (let reloads = 0; reloads < 5; reloads += 1) {
      const page = await loadPage('de');
      if (!page.switchLocale(optionsLocale)) {
        expect(page.getCurrentLocale()).toBe(optionsLocale);
        return reloads;
      }
    }
    return Number.POSITIVE_INFINITY;
  }

  test('reloads once, and not at all when nothing changes', async () => {
    expect(await countReloads('fr')).toBe(1);
    expect(await countReloads('fr')).toBe(0);
  });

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
