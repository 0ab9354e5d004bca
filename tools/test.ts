import { npx } from './run.ts';

/** Runs all checks, the fast ones first. */
await npx('tsx', 'art/build.ts');
await npx('tsc', '--noEmit');
await npx('biome', 'check', '--error-on-warnings', '.');
await npx('vitest', 'run');
await npx('tsx', 'tools/build.ts');
await npx('vitest', 'run', '--config', 'tests/browser/vitest.config.ts');
