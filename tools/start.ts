import { createServer, preview } from 'vite';
import { runServer } from '../server/main';
import { npx } from './run';

/** Draws the assets, starts the game server and the client, and prints the address. `--dev` reloads on changes. */
const dev = process.argv.includes('--dev');
await npx('tsx', 'art/build.ts');
const server = await runServer();
process.env.VITE_SERVER = `http://127.0.0.1:${server.port}`;
if (!dev) await npx('tsx', 'tools/build.ts');
const client = dev ? await (await createServer()).listen() : await preview();
const [address] = client.resolvedUrls?.local ?? [];
console.log(`\n  The game:   ${address}\n  Game server: http://127.0.0.1:${server.port} (development commands at /dev)\n`);
