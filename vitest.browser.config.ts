import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['tests/**/*.test.ts'],
    testTimeout: 120_000,
    hookTimeout: 60_000,
    // One browser draws without a GPU and needs several cores.
    maxWorkers: 2,
  },
});
