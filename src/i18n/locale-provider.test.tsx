// @vitest-environment happy-dom
import { fireEvent, render, screen } from '@testing-library/react';
import { useContext } from 'react';
import { expect, test } from 'vitest';
import { getCurrentLocale, loadLocale, readStoredLocale } from './locale';
import { LocaleContext, LocaleProvider } from './locale-provider';

/**
 * Collects what storage held at each draw of the button. It sits outside the component because the
 * test reads it after the draws.
 */
const storedWhileDrawing: unknown[] = [];

/**
 * Shows both the code and the tag of the texts, so that a single string tells whether `locale` and
 * `strings` of the context changed together.
 */
function LanguageButton() {
  const { locale, setLocale, strings } = useContext(LocaleContext);
  // Read in the middle of a draw, before the effects of the provider run, so the first entry shows
  // whether drawing alone already stores something.
  storedWhileDrawing.push(readStoredLocale());
  return (
    <button type="button" onClick={() => setLocale('ru')}>
      {locale} {strings.meta.locale}
    </button>
  );
}

// Follows one provider through its two effects: one hands the language to `setCurrentLocale`,
// which stores it, and the other sets `lang` on the document.
test('the provider stores its language after the first draw and after every change', async () => {
  // The provider doesn't load texts itself. Without this step `getLocaleStrings` would answer in
  // English and the button would read "ko en-US".
  await Promise.all([loadLocale('ko'), loadLocale('ru')]);
  render(
    <LocaleProvider initialLocale="ko">
      <LanguageButton />
    </LocaleProvider>,
  );
  const button = screen.getByRole('button');
  expect(button.textContent).toBe('ko ko-KR');
  // Exactly one draw so far, and it found nothing stored: the write comes from an effect, after
  // the draw.
  expect(storedWhileDrawing).toEqual([null]);
  expect(readStoredLocale()).toBe('ko');
  expect(document.documentElement.lang).toBe('ko-KR');

  // `fireEvent` returns once React has drawn again and run the effects, so the checks below need
  // no waiting.
  fireEvent.click(button);
  expect(button.textContent).toBe('ru ru-RU');
  expect(readStoredLocale()).toBe('ru');
  expect(getCurrentLocale()).toBe('ru');
  // The document gets the tag of the texts, "ru-RU", not the code "ru".
  expect(document.documentElement.lang).toBe('ru-RU');
});
