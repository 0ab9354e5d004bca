import { dirname } from 'node:path';
import { storeFile } from '../server/main.ts';
import { publish } from './release.ts';
import { npx, step } from './run.ts';

/** Builds the game as it is now and hands it to the local server as an update; the app in dist/ stays as it is. */
const BUILD = 'generated/release';

await npx('tsx', 'art/build.ts');
await npx('tsx', 'tools/build.ts', BUILD);
const version = await step('publishing', async () => publish(BUILD, 'dist', dirname(storeFile())));
console.log(`Published ${version}. The next start of the game finds it.`);
