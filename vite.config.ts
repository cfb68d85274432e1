import { readdirSync } from 'node:fs';
import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';

export default defineConfig(({ mode }) => {
  const isForBrowserTests = mode === 'browser-tests';
  const testPages = isForBrowserTests
    ? readdirSync('tests/pages')
        .filter((name) => name.endsWith('.html'))
        .map((name) => `tests/pages/${name}`)
    : [];
  return {
    plugins: [react()],
    worker: { format: 'es' },
    build: {
      target: 'es2022',
      outDir: isForBrowserTests ? '.cache/test-site' : 'dist',
      emptyOutDir: true,
      chunkSizeWarningLimit: 1500,
      rolldownOptions: { input: ['index.html', ...testPages] },
    },
  };
});
