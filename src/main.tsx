import { createRoot } from 'react-dom/client';
import { loadLocale } from './i18n/locale';
import { LocaleProvider } from './i18n/locale-provider';

/** Most modules of the app take their texts when they load, so the language has to be there before them. */
async function startPage(): Promise<void> {
  const rootElement = document.getElementById('root');
  if (!rootElement) throw new Error('Failed to find #root mount element');

  await loadLocale();
  const { App } = await import('./app/app');
  createRoot(rootElement).render(
    <LocaleProvider>
      <App />
    </LocaleProvider>,
  );
}

void startPage();
