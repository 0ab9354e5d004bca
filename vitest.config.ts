import { defineConfig } from 'vitest/config';
import { packedPaths } from './tools/packedPaths.ts';

export default defineConfig({
  plugins: [packedPaths],
  test: {
    include: ['{client,server,art,tools}/**/*.test.{ts,tsx}', 'tests/client/**/*.test.{ts,tsx}'],
    pool: 'threads',
    globalSetup: 'tools/unpackBrowser.ts',
    // print the game's log only for failed tests
    silent: 'passed-only',
    // only for tests that hang: most tests use a scripted clock, and a busy machine can be slow
    testTimeout: 180_000,
    hookTimeout: 180_000,
  },
});
