/*
 * Opens one variant of a gallery entry in a browser and saves a series of screenshots of it under
 * /tmp/strip. The command line gives path and variant, then the wait before the first picture, the
 * number of pictures, the pause between them and the width.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { createServer } from 'vite';
import { openBrowser } from './browser';
const [path, variant, wait = '3000', count = '1', gap = '120', width = '1280'] = process.argv.slice(2);
const server = await (await createServer({ server: { port: 0, host: '127.0.0.1', hmr: false }, logLevel: 'error' })).listen();
const root = `http://127.0.0.1:${(server.httpServer!.address() as { port: number }).port}/gallery/index.html`;
const browser = await openBrowser();
const page = await browser.newPage({ viewport: { width: Number(width), height: 720 } });
page.on('console', m => console.log('console:', m.text().slice(0, 300)));
page.on('pageerror', e => console.log('error:', e.message));
await page.goto(`${root}?open=${encodeURIComponent(`${path}:${variant}`)}&width=${width}`);
// A gallery that reports failure ends the wait too, so its state is photographed instead of
// running into the timeout.
await page.waitForFunction(() => (globalThis as any).gallery?.ready || (globalThis as any).gallery?.failed, null, { timeout: 60000 });
await page.waitForTimeout(Number(wait));
mkdirSync('/tmp/strip', { recursive: true });
for (let i = 0; i < Number(count); i++) {
  writeFileSync(`/tmp/strip/${variant}_${i}.png`, await page.screenshot());
  await page.waitForTimeout(Number(gap));
}
await browser.close();
await server.close();
