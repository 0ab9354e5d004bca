import { existsSync, readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';
import type { Browser } from 'playwright-core';
import { startServer } from '../../server/main.ts';
import { settled, shown } from '../../tests/browser/screen.ts';

const TYPES: Record<string, string> = { '.html': 'text/html', '.js': 'text/javascript', '.webp': 'image/webp' };
const KINDS: Record<string, string> = { '.webp': 'pictures', '.woff2': 'fonts', '.mp3': 'sound' };

/** Serves dist/ as the plainest static server does, without compression, and notes the size of each file asked for. */
async function countingSite() {
  const sent = new Map<string, number>();
  const server = createServer((request, response) => {
    const { pathname } = new URL(request.url!, 'http://site');
    const file = join('dist', pathname === '/' ? 'index.html' : pathname);
    if (!existsSync(file)) return void response.writeHead(404).end();
    const bytes = readFileSync(file);
    sent.set(file, bytes.length);
    response.writeHead(200, { 'Content-Type': TYPES[extname(file)] ?? 'application/octet-stream' }).end(bytes);
  });
  await new Promise<void>(done => server.listen(0, '127.0.0.1', done));
  return { sent, address: `http://127.0.0.1:${(server.address() as AddressInfo).port}/`, close: () => server.close() };
}

/** The files that a newcomer's phone fetches up to the hall and its gift, with their bytes. */
export async function firstVisit(browser: Browser): Promise<Map<string, number>> {
  const [site, server] = await Promise.all([countingSite(), startServer({ port: 0, log: () => {} })]);
  const page = await browser.newPage({ viewport: { width: 640, height: 360 } });
  // tsx wraps the functions that are sent into the page in a helper of its own
  await page.addInitScript('globalThis.__name = made => made');
  try {
    await page.goto(`${site.address}?server=http://127.0.0.1:${server.port}`);
    await page.getByText('同意', { exact: true }).click();
    await shown(page, '点击任意位置领取');
    await settled(page);
    return site.sent;
  } finally {
    await page.close();
    site.close();
    await server.close();
  }
}

/** The sum, and what it is made of. */
export function weigh(files: Map<string, number>): string {
  const sums: Record<string, number> = { pictures: 0, code: 0, fonts: 0, sound: 0 };
  for (const [file, bytes] of files) sums[KINDS[extname(file)] ?? 'code'] += bytes;
  const parts = Object.entries(sums).map(([kind, bytes]) => `${kind} ${(bytes / 1e6).toFixed(1)}`);
  return `${(totalOf(files) / 1e6).toFixed(1)} MB in ${files.size} files (${parts.join(', ')})`;
}

export const totalOf = (files: Map<string, number>): number => [...files.values()].reduce((sum, bytes) => sum + bytes, 0);
