import { npx } from './run.ts';

/** Everything that must hold before a change lands, the quick checks first. */
await npx('tsx', 'art/build.ts');
await npx('tsc', '--noEmit');
await npx('biome', 'check', '--error-on-warnings', '.');
await npx('vitest', 'run');
await npx('tsx', 'tools/build.ts');
await npx('vitest', 'run', '--config', 'tests/browser/vitest.config.ts');
