import { dirname } from 'node:path';
import { storeFile } from '../server/main.ts';
import { publish } from './release.ts';
import { npx, step } from './run.ts';

/** Builds the current code and publishes it on the local server as an update. The app in dist/ is not changed. */
const BUILD = 'generated/release';

await npx('tsx', 'art/build.ts');
await npx('tsx', 'tools/build.ts', BUILD);
const version = await step('publishing', async () => publish(BUILD, 'dist', dirname(storeFile())));
console.log(`Published ${version}. The next start of the game finds it.`);
