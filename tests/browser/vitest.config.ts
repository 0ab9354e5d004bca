import { defineConfig } from 'vitest/config';

/** The player's build in a real browser against the real server; `npm test` builds it first. */
export default defineConfig({
  test: { include: ['tests/browser/**/*.test.ts'], testTimeout: 120_000, hookTimeout: 120_000, fileParallelism: false },
});
