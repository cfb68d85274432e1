import { createRoot } from 'react-dom/client';
import { App } from './app/app';
import { LocaleProvider } from './i18n/locale-provider';

const rootElement = document.getElementById('root');
if (!rootElement) throw new Error('Failed to find #root mount element');

createRoot(rootElement).render(
  <LocaleProvider>
    <App />
  </LocaleProvider>,
);
