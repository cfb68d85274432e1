// @vitest-environment happy-dom
import { act, useContext } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import { getCurrentLocale, readStoredLocale } from './locale';
import { LocaleContext, LocaleProvider } from './locale-provider';

const storedWhileDrawing: unknown[] = [];

function LanguageButton() {
  const { locale, setLocale, strings } = useContext(LocaleContext);
  storedWhileDrawing.push(readStoredLocale());
  return (
    <button type="button" onClick={() => setLocale('ru')}>
      {locale} {strings.meta.locale}
    </button>
  );
}

test('the provider stores its language after the first draw and after every change', async () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  const root = createRoot(document.body);
  await act(() =>
    root.render(
      <LocaleProvider initialLocale="ko">
        <LanguageButton />
      </LocaleProvider>,
    ),
  );
  expect(document.body.textContent).toBe('ko ko-KR');
  expect(storedWhileDrawing).toEqual([null]);
  expect(readStoredLocale()).toBe('ko');

  await act(() => document.querySelector('button')?.click());
  expect(document.body.textContent).toBe('ru ru-RU');
  expect(readStoredLocale()).toBe('ru');
  expect(getCurrentLocale()).toBe('ru');
});
