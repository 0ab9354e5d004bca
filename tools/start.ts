import { createServer, preview } from 'vite';
import { runServer } from '../server/main';
import { npx, step } from './run';

/** Draws the assets, starts the game server and the client, and prints the address. `--dev` reloads on changes. */
const dev = process.argv.includes('--dev');
await npx('tsx', 'art/build.ts');
const server = await step('the game server', () => runServer());
process.env.VITE_SERVER = `http://127.0.0.1:${server.port}`;
if (!dev) await npx('tsx', 'tools/build.ts');
const client = await step('the server of the page', async () => (dev ? (await createServer()).listen() : preview()));
const [address] = client.resolvedUrls?.local ?? [];
console.log(`\n  The game:   ${address}\n  Game server: http://127.0.0.1:${server.port} (development commands at /dev)\n`);
