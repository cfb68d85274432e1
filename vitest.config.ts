import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['{src,games,art,scripts}/**/*.test.{ts,tsx}'],
    testTimeout: 20_000,
    hookTimeout: 30_000,
    // The worker logs every callback.
    silent: 'passed-only',
    // SLASH'EM ends by a failure that is left to its worker's listener.
    onUnhandledError: ({ name }) => name !== 'ExitStatus',
  },
});
