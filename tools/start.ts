import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { createServer, preview } from 'vite';
import { runServer } from '../server/main.ts';
import { fingerprint } from './fingerprint.ts';
import { npx, step } from './run.ts';

/** Draws the assets, starts the game server and the client, and prints the address. `--dev` reloads on changes. */
const dev = process.argv.includes('--dev');

const SOURCES = ['art', 'client', 'server', 'tools', 'package.json', 'package-lock.json', 'vite.config.ts'];

/** Runs a script unless its stamp says that it has run on these very sources. */
async function unlessDone(script: string, stampFile: string, stamp: string): Promise<void> {
  if (existsSync(stampFile) && readFileSync(stampFile, 'utf8') === stamp) return;
  await npx('tsx', script);
  writeFileSync(stampFile, stamp);
}

await unlessDone('art/build.ts', 'generated/start.stamp', fingerprint(SOURCES, {}));
const server = await step('the game server', () => runServer());
process.env.VITE_SERVER = `http://127.0.0.1:${server.port}`;
// any other build empties dist/, and takes the stamp with it
if (!dev) await unlessDone('tools/build.ts', 'dist/start.stamp', fingerprint(SOURCES, process.env));
const client = await step('the server of the page', async () => (dev ? (await createServer()).listen() : preview()));
const [address] = client.resolvedUrls?.local ?? [];
console.log(`\n  The game:         ${address}\n  Developer's page: http://127.0.0.1:${server.port}/dev\n`);
