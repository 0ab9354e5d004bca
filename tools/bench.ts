import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { createServer, preview } from 'vite';
import { benchRoom } from './bench/room';
import { openBrowser } from './browser';

/** Frame cost of a crowded sea beside the same picture in bare PixiJS; load time and size of the build. */
process.env.NODE_ENV = 'production';
const address = (server: { httpServer?: unknown }): string =>
  `http://127.0.0.1:${((server.httpServer as { address(): { port: number } }).address() as { port: number }).port}`;

const server = await (
  await createServer({ mode: 'production', server: { port: 0, host: '127.0.0.1', hmr: false }, logLevel: 'error' })
).listen();
const browser = await openBrowser();
const page = await browser.newPage({ viewport: { width: 1280, height: 720 } });
page.on('pageerror', e => console.error(e.message));
await page.goto(`${address(server)}/gallery/bench.html`);
await page.waitForFunction(() => (globalThis as any).bench, null, { timeout: 90_000 });
const { ours, bare } = await page.evaluate(() => (globalThis as any).bench as { ours: number; bare: number });
console.log(
  `frame of a crowded sea: ours ${ours.toFixed(2)} ms, bare PixiJS ${bare.toFixed(2)} ms, ratio ${(ours / bare).toFixed(2)}`,
);
await page.close();
await server.close();

const files = (dir: string): string[] => readdirSync(dir, { recursive: true, encoding: 'utf8' }).map(f => join(dir, f));
const size = (pattern: RegExp): string => {
  const bytes = files('dist').filter(f => pattern.test(f) && statSync(f).isFile());
  return `${(bytes.reduce((sum, f) => sum + statSync(f).size, 0) / 1e6).toFixed(1)} MB`;
};
console.log(
  `build: scripts ${size(/\.js$/)}, pictures ${size(/\.(webp|png|jpg)$/)}, sounds ${size(/\/sound\//)}, fonts ${size(/\.woff2$/)}`,
);
const built = await preview({ preview: { port: 0 } });
const game = await browser.newPage({ viewport: { width: 1280, height: 720 } });
const start = performance.now();
await game.goto(address(built));
await game.waitForFunction(() => performance.getEntriesByType('paint').length, null, { timeout: 60_000 });
console.log(`first picture after ${((performance.now() - start) / 1000).toFixed(1)} s`);
await browser.close();
await built.close();

await benchRoom();
