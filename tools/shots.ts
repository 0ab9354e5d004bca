import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { createServer } from 'vite';
import { openBrowser } from './browser.ts';
import { FREE_PORT } from './port.ts';

/**
 * `npm run shots [-- words of the path]` takes screenshots of all matching scenes, prefabs and gallery pages and puts them on
 * overview sheets. With the word "full", it also saves each picture in its full size.
 */
const COLUMNS = 3;
const ROWS = 4;
const [W, H] = [640, 360];
const words = process.argv.slice(2).filter(w => w !== 'full');
const full = process.argv.includes('full');
/** A separate folder for each search, because several people may run this at the same time. */
const out = `shots/gallery/${words.join('+').replaceAll('/', '_') || 'all'}`;

// a separate cache, because other running servers would break a shared one
const cacheDir = join(tmpdir(), `shots-${process.pid}`);
const server = await (
  await createServer({ cacheDir, server: { port: FREE_PORT, host: '127.0.0.1', hmr: false }, logLevel: 'error' })
).listen();
const root = `http://127.0.0.1:${(server.httpServer!.address() as { port: number }).port}/gallery/index.html`;
const browser = await openBrowser();
const first = await browser.newPage();
await first.goto(root);
await first.waitForFunction(() => (globalThis as any).gallery?.ready, null, { timeout: 40_000 });
const all: string[] = await first.evaluate(() => (globalThis as any).gallery.paths);
await first.close();
const paths = all.filter(p => !words.length || words.some(w => p.includes(w))).sort();

const shots = new Map<string, Buffer>();
const failed: string[] = [];
const queue = [...paths];
await Promise.all(
  Array.from({ length: 4 }, async () => {
    const page = await browser.newPage({ viewport: { width: 1280, height: 720 } });
    const lines: string[] = [];
    page.on('pageerror', e => lines.push(e.message));
    page.on('console', m => lines.push(m.text()));
    for (let path = queue.shift(); path; path = queue.shift()) {
      lines.length = 0;
      await page.goto(`${root}?still&open=${encodeURIComponent(path)}`);
      const state = await page
        .waitForFunction(() => (globalThis as any).gallery?.ready || (globalThis as any).gallery?.failed, null, {
          timeout: 25_000,
        })
        .then(async h => h.jsonValue())
        .catch(() => 'no answer');
      const problems = lines.filter(l => /resources|预制|Error|error|failed/.test(l));
      if (state !== true || problems.length)
        failed.push(`${path}: ${[state === true ? '' : state, ...problems].filter(Boolean).join(' | ').slice(0, 300)}`);
      shots.set(path, await page.screenshot());
    }
    await page.close();
  }),
);
await browser.close();
await server.close();
rmSync(cacheDir, { recursive: true, force: true });

rmSync(out, { recursive: true, force: true });
mkdirSync(out, { recursive: true });
for (let sheet = 0; sheet * COLUMNS * ROWS < paths.length; sheet++) {
  const part = paths.slice(sheet * COLUMNS * ROWS, (sheet + 1) * COLUMNS * ROWS);
  const canvas = createCanvas(COLUMNS * W, Math.ceil(part.length / COLUMNS) * (H + 24));
  const c = canvas.getContext('2d');
  c.fillStyle = '#fff';
  c.fillRect(0, 0, canvas.width, canvas.height);
  for (const [i, path] of part.entries()) {
    const [x, y] = [(i % COLUMNS) * W, Math.floor(i / COLUMNS) * (H + 24)];
    c.drawImage(await loadImage(shots.get(path)!), x, y + 24, W - 4, H);
    c.fillStyle = '#000';
    c.font = '16px monospace';
    c.fillText(path, x + 4, y + 18);
    if (full) writeFileSync(`${out}/${path.replaceAll(/[/:]/g, '_')}.png`, shots.get(path)!);
  }
  writeFileSync(`${out}/sheet${String(sheet + 1).padStart(2, '0')}.png`, canvas.toBuffer('image/png'));
}
console.log(`${paths.length} pictures in ${out}/`);
if (failed.length) {
  console.log(`${failed.length} with problems:\n${failed.join('\n')}`);
  process.exitCode = 1;
}
