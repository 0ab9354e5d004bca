import { readFileSync } from 'node:fs';
import type { Plugin } from 'vite';
import { defineConfig } from 'vitest/config';
import game from './vite.config.ts';

/** The module cache knows a file's own changes. This adds what else a compiled module depends on. */
const cacheKeys: Plugin = {
  name: 'cache-keys',
  configureVitest({ experimental_defineCacheKeyGenerator }) {
    const settings = readFileSync('package.json', 'utf8') + readFileSync('tsconfig.json', 'utf8');
    // a list of files changes with every new file, so it can't be cached
    experimental_defineCacheKeyGenerator(({ sourceCode }) => !sourceCode.includes('import.meta.glob') && settings);
  },
};

export default defineConfig({
  plugins: [game.plugins, cacheKeys],
  test: {
    include: ['{client,server,art,tools}/**/*.test.{ts,tsx}', 'tests/client/**/*.test.{ts,tsx}'],
    pool: 'threads',
    experimental: { fsModuleCache: true },
    globalSetup: 'tools/unpackBrowser.ts',
    // print the game's log only for failed tests
    silent: 'passed-only',
    // only for tests that hang: most tests use a scripted clock, and a busy machine can be slow
    testTimeout: 180_000,
    hookTimeout: 180_000,
    // shorter than a test, which would otherwise end without telling what it saw
    expect: { poll: { timeout: 120_000 } },
  },
});
