import { defineConfig } from 'vitest/config';

/** Tests the built game in a real browser with the real server. `npm test` builds it first. */
export default defineConfig({
  test: { include: ['tests/browser/**/*.test.ts'], testTimeout: 120_000, hookTimeout: 120_000, fileParallelism: false },
});
