/*
 * Builds the project and then runs one measurement after another, printing a line for each as soon
 * as it is known. The rendering comparison uses the Vite development server, the time to the first
 * picture uses the finished build, and the remaining figures come from the modules in bench/. One
 * browser is shared by the page measurements up to weighVisit and closed before the table opens.
 * The order matters: the build has to exist before its manifest is read or preview serves it.
 */
import { readFileSync } from 'node:fs';
import { createServer, preview } from 'vite';
import type { Manifest } from '#platform/update/manifest';
import { openTable } from '../tests/browser/player.ts';
import { tour } from './bench/memory.ts';
import { benchRoom } from './bench/room.ts';
import { stepCost } from './bench/sea.tsx';
import { benchServer } from './bench/server.ts';
import { weigh, weighVisit } from './bench/visit.ts';
import { openBrowser } from './browser.ts';
import { FREE_PORT } from './port.ts';
import { npx } from './run.ts';

/** Measures the cost of a frame compared to plain PixiJS, the cost of a logic step, and the size of the build. */
process.env.NODE_ENV = 'production';
await npx('tsx', 'art/build.ts');
await npx('tsx', 'tools/build.ts');
const address = (server: { httpServer?: unknown }): string =>
  `http://127.0.0.1:${((server.httpServer as { address(): { port: number } }).address() as { port: number }).port}`;

const server = await (
  await createServer({
    mode: 'production',
    server: { port: FREE_PORT, host: '127.0.0.1', hmr: false, watch: null },
    logLevel: 'error',
  })
).listen();
const browser = await openBrowser();
// a small window, because rendering without a GPU would dominate the result
const page = await browser.newPage({ viewport: { width: 320, height: 180 } });
page.on('pageerror', e => console.error(e.message));
const devtools = await page.context().newCDPSession(page);
// With threadTicks the metrics count CPU time of the thread, so time spent idle between frames
// does not enter the result.
await devtools.send('Performance.enable', { timeDomain: 'threadTicks' });
await page.goto(`${address(server)}/gallery/bench.html`);
await page.waitForFunction(() => (globalThis as any).bench, null, { timeout: 90_000 });

/** CPU time of the page's main thread in ms, without waiting. */
const worked = async (): Promise<number> =>
  (await devtools.send('Performance.getMetrics')).metrics.find(m => m.name === 'ThreadTime')!.value * 1000;
const FRAMES = 100;
const ROUNDS = 40;
const costs: Record<string, number[]> = { ours: [], bare: [] };
// The two renderers take turns at going first, so that a drift of the machine during the run
// affects both alike.
for (let i = 0; i < ROUNDS; i++)
  for (const who of i % 2 ? ['ours', 'bare'] : ['bare', 'ours']) {
    const before = await worked();
    await page.evaluate(([who, frames]) => (globalThis as any).bench(who, frames), [who, FRAMES] as const);
    // skip the first rounds, in which code and shaders are compiled
    if (i >= ROUNDS / 5) costs[who].push(((await worked()) - before) / FRAMES);
  }
/**
 * The lower quartile is less sensitive to interruptions than the mean. Of 40 rounds the first 8
 * are dropped, which leaves 32 values, and index 8 picks the ninth smallest.
 */
const typical = (list: number[]): number => list.sort((a, b) => a - b)[Math.floor(list.length / 4)];
const [ours, bare] = [typical(costs.ours), typical(costs.bare)];
console.log(
  `frame of a crowded sea: ours ${ours.toFixed(3)} ms, bare PixiJS ${bare.toFixed(3)} ms, ratio ${(ours / bare).toFixed(2)}`,
);
await page.close();
// The preview further down asks for the same FREE_PORT, so this server is closed before that one
// starts.
await server.close();
console.log(`logic step of a full room: ${stepCost().toFixed(2)} ms`);

// not the files in dist/, where those of the build before stay for a while
const { assets }: Manifest = JSON.parse(readFileSync('dist/project.manifest', 'utf8'));
/**
 * Adds up the sizes that the manifest lists for names matching the pattern. A megabyte is a
 * million bytes here, so 2,450,000 bytes are about 2.5 MB.
 */
const size = (pattern: RegExp): string => {
  const bytes = Object.entries(assets).reduce((sum, [name, file]) => sum + (pattern.test(name) ? file.size : 0), 0);
  return `${(bytes / 1e6).toFixed(1)} MB`;
};
console.log(
  `build: scripts ${size(/\.js$/)}, pictures ${size(/\.(webp|png|jpg)$/)}, sounds ${size(/^sound\//)}, fonts ${size(/\.woff2$/)}`,
);
const built = await preview({ preview: { port: FREE_PORT } });
const game = await browser.newPage({ viewport: { width: 1280, height: 720 } });
const start = performance.now();
await game.goto(address(built));
// The browser adds a paint entry once it has drawn something, so a length of 0 keeps the wait
// going.
await game.waitForFunction(() => performance.getEntriesByType('paint').length, null, { timeout: 60_000 });
console.log(`first picture after ${((performance.now() - start) / 1000).toFixed(1)} s`);
await game.close();
await built.close();
const { hall, room } = await weighVisit(browser);
console.log(`first visit up to the hall and its gift, compressed and without music: ${weigh(hall)}`);
console.log(`from there into a whole room: ${weigh(room)}`);
await browser.close();
const table = await openTable();
const readings = Object.entries(await tour(table)).map(([place, megabytes]) => `${place} ${megabytes}`);
await table.close();
console.log(`MB of pictures and textures on a tour: ${readings.join(', ')}`);

await benchRoom();
await benchServer();
