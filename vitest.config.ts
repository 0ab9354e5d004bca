import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['{client,server,art,tools}/**/*.test.{ts,tsx}', 'tests/client/**/*.test.{ts,tsx}'],
    pool: 'threads',
    globalSetup: 'tools/unpackBrowser.ts',
    // a green run says nothing of what the game logged
    silent: 'passed-only',
    // a busy machine is slow, not wrong
    testTimeout: 30_000,
    hookTimeout: 60_000,
  },
});
