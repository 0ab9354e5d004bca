import { defineConfig } from 'vitest/config';
import { packedPaths } from './tools/packedPaths.ts';

export default defineConfig({
  plugins: [packedPaths],
  test: {
    include: ['{client,server,art,tools}/**/*.test.{ts,tsx}', 'tests/client/**/*.test.{ts,tsx}'],
    pool: 'threads',
    globalSetup: 'tools/unpackBrowser.ts',
    // a green run says nothing of what the game logged
    silent: 'passed-only',
    // the tests' own time is scripted: these limits only end what hangs, also on a busy machine
    testTimeout: 180_000,
    hookTimeout: 180_000,
  },
});
