import { existsSync, readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Browser, Page } from 'playwright-core';
import sounds from '../../generated/sounds.json';
import { startServer } from '../../server/main.ts';
import { comeAgain } from '../../tests/browser/player.ts';
import { inScene, press, settled, shown } from '../../tests/browser/screen.ts';

const TYPES: Record<string, string> = { '.html': 'text/html', '.js': 'text/javascript', '.webp': 'image/webp' };
const KINDS: Record<string, string> = { '.webp': 'pictures', '.woff2': 'fonts', '.mp3': 'sound' };
const PACKED = /\.(html|js|json|manifest)$/;
/** Music is not counted, because it loads while the player is already playing. */
const MUSIC = new Set(
  Object.values<{ file: string; parts?: number[] }>(sounds).flatMap(({ file, parts }) => (parts ? file : [])),
);

/** Compressed size of each file in bytes. */
export type Sent = Map<string, number>;

/** Serves dist/ with compression, and records all requested files except music. */
async function countingSite() {
  const sent: Sent = new Map();
  const server = createServer((request, response) => {
    const { pathname } = new URL(request.url!, 'http://site');
    const name = pathname === '/' ? 'index.html' : pathname.slice(1);
    const file = join('dist', name);
    if (!existsSync(file)) return void response.writeHead(404).end();
    const packed = PACKED.test(name);
    const bytes = packed ? gzipSync(readFileSync(file)) : readFileSync(file);
    if (!MUSIC.has(name)) sent.set(name, bytes.length);
    const type = { 'Content-Type': TYPES[extname(name)] ?? 'application/octet-stream' };
    response.writeHead(200, packed ? { ...type, 'Content-Encoding': 'gzip' } : type).end(bytes);
  });
  await new Promise<void>(done => server.listen(0, '127.0.0.1', done));
  return { sent, address: `http://127.0.0.1:${(server.address() as AddressInfo).port}/`, close: () => server.close() };
}

/** Measures what a new player downloads until the gift in the hall, and what another player downloads to enter a room. */
export async function weighVisit(browser: Browser): Promise<{ hall: Sent; room: Sent }> {
  const [site, server] = await Promise.all([countingSite(), startServer({ port: 0, log: () => {} })]);
  const address = `${site.address}?server=http://127.0.0.1:${server.port}`;
  const phone = (): Promise<Page> => browser.newPage({ viewport: { width: 640, height: 360 } });
  try {
    const first = await phone();
    await first.goto(address);
    await first.getByText('同意', { exact: true }).click();
    await shown(first, '点击任意位置领取');
    await settled(first);
    const hall = new Map(site.sent);
    await first.close();

    const next = await phone();
    await comeAgain({ server, address }, { page: next });
    await inScene(next, 'hall');
    await settled(next);
    const before = new Set(site.sent.keys());
    await press(next, '渔村港湾');
    await inScene(next, 'game');
    const room = new Map([...site.sent].filter(([file]) => !before.has(file)));
    await next.close();
    return { hall, room };
  } finally {
    site.close();
    await server.close();
  }
}

/** A text with the total size and the largest parts. */
export function weigh(files: Sent): string {
  const sums: Record<string, number> = { pictures: 0, code: 0, fonts: 0, sound: 0 };
  for (const [file, bytes] of files) sums[KINDS[extname(file)] ?? 'code'] += bytes;
  const parts = Object.entries(sums).map(([kind, bytes]) => `${kind} ${(bytes / 1e6).toFixed(1)}`);
  return `${(totalOf(files) / 1e6).toFixed(1)} MB in ${files.size} files (${parts.join(', ')})`;
}

export const totalOf = (files: Sent): number => [...files.values()].reduce((sum, bytes) => sum + bytes, 0);
