import { npx } from './run.ts';

/** Runs all checks. Those that don't need each other run at the same time. */

// keeps the tools from redrawing their lines in the terminal, where they would overwrite each other's
process.env.CI = '1';

async function testBuild(): Promise<void> {
  await npx('tsx', 'tools/build.ts');
  await npx('vitest', 'run', '--config', 'tests/browser/vitest.config.ts');
}

await Promise.all([npx('biome', 'check', '--error-on-warnings', '.'), npx('tsx', 'art/build.ts')]);
// one mistake can fail hundreds of tests, and `npm run unit` shows them all
await Promise.all([npx('tsc', '--noEmit'), testBuild(), npx('vitest', 'run', '--bail', '20')]);
