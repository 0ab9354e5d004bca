import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { createServer, preview } from 'vite';
import { askedHosts, closeAtEnd, openServer } from '../server/main.ts';
import { HERE } from '../server/net/reach.ts';
import { develop } from './develop.ts';
import { fingerprint } from './fingerprint.ts';
import { npx, step } from './run.ts';

/**
 * Draws the assets, starts the game server and the client, and prints the address. `--dev` reloads on changes, `--host`
 * opens both to the local network.
 */
const dev = process.argv.includes('--dev');
const host = process.argv.includes('--host') ? '0.0.0.0' : undefined;

const SOURCES = ['art', 'client', 'server', 'tools', 'package.json', 'package-lock.json', 'vite.config.ts'];

/** Runs a script, unless the stamp file says that it has already run with the same sources. */
async function unlessDone(script: string, stampFile: string, stamp: string): Promise<void> {
  if (existsSync(stampFile) && readFileSync(stampFile, 'utf8') === stamp) return;
  await npx('tsx', script);
  writeFileSync(stampFile, stamp);
}

await unlessDone('art/build.ts', 'generated/start.stamp', fingerprint(SOURCES, {}));
const server = await step('the game server', () => (dev ? develop(host) : openServer(host)));
closeAtEnd(server);
process.env.VITE_SERVER = `:${server.port}`;
// the stamp is in dist/, so any other build deletes it
if (!dev) await unlessDone('tools/build.ts', 'dist/start.stamp', fingerprint(SOURCES, process.env));
// Vite adds hosts to this list
const allowedHosts = askedHosts();
const client = await step('the server of the page', async () =>
  dev ? (await createServer({ server: { host, allowedHosts } })).listen() : preview({ preview: { host, allowedHosts } }),
);
const { local, network } = client.resolvedUrls!;
// With --host, Vite prints "localhost". For a browser that is another site with its own storage, and so another player.
console.log(`\n  The game:         http://${HERE}:${new URL(local[0]!).port}/`);
if (host) console.log(`  On a phone:       ${network.join('  ') || 'this machine has no address in a network'}`);
console.log(askedHosts().length ? '' : `  Developer's page: http://${HERE}:${server.port}/dev\n`);
