import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['{src,games,art,scripts}/**/*.test.{ts,tsx}'],
    testTimeout: 20_000,
  },
});
