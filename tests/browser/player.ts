import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Browser, BrowserContext, BrowserContextOptions, Page } from 'playwright-core';
import { type PreviewServer, preview } from 'vite';
import { call } from '../../server/caller.ts';
import { GUIDES } from '../../server/hall/hall.ts';
import { type RunningServer, startServer } from '../../server/main.ts';
import { openBrowser } from '../../tools/browser.ts';

/** Another address of this machine, which stands for its place in a network. */
const NETWORK = '127.0.0.2';

/**
 * The built game, its server and a browser; everything on ports of its own. With a `name`, page and server are open to
 * the network, and the browser is a phone that finds them there.
 */
export async function openTable(name?: string) {
  const folder = mkdtempSync(join(tmpdir(), 'table-'));
  const host = name ? NETWORK : '127.0.0.1';
  const names = name ? [name] : [];
  const open = (port: number): Promise<RunningServer> =>
    startServer({ port, listen: host, names, data: join(folder, 'game.json'), log: () => {} });
  let server = await open(0);
  const site: PreviewServer = await preview({ preview: { port: 0, host, allowedHosts: names }, logLevel: 'error' });
  const { port } = site.httpServer.address() as { port: number };
  // the build looks for its server at port 8080 of the page's host
  const rules = `MAP ${name}:8080 ${NETWORK}:${server.port}, MAP ${name} ${NETWORK}`;
  const browser: Browser = await openBrowser(...(name ? [`--host-resolver-rules=${rules}`] : []));
  return {
    get server(): RunningServer {
      return server;
    },
    browser,
    /** Where the server keeps its store. */
    folder,
    address: name ? `http://${name}:${port}/?` : `http://127.0.0.1:${port}/?server=http://127.0.0.1:${server.port}`,
    /** Ends the server, and starts it again on the same store. */
    async restartServer(seconds: number) {
      await server.close();
      await new Promise(done => setTimeout(done, seconds * 1000));
      server = await open(server.port);
    },
    async close() {
      await browser.close();
      await site.close();
      await server.close();
      rmSync(folder, { recursive: true });
    },
  };
}
export type Table = Awaited<ReturnType<typeof openTable>>;

export interface Player {
  page: Page;
  context: BrowserContext;
  /** What went wrong in the page. */
  faults: string[];
  /** Resources that the game asked for in vain. */
  missed: string[];
  /** Requests that left for a foreign host. */
  strangers: string[];
}

/** A new phone: nothing stored, 1280 × 720 unless told. */
export async function newPlayer(
  table: Table,
  size = { width: 1280, height: 720 },
  more: BrowserContextOptions = {},
): Promise<Player> {
  const context = await table.browser.newContext({ viewport: size, ...more });
  const page = await context.newPage();
  const player: Player = { page, context, faults: [], missed: [], strangers: [] };
  // what the browser itself throws has an empty stack
  page.on('pageerror', e => player.faults.push(e.stack || String(e)));
  page.on('console', line => {
    const text = line.text();
    // the game survives an exception in a callback, and logs its stack
    if (/\n\s+at /.test(text)) player.faults.push(text);
    else if (/^(resources|picture page):|预制/.test(text)) player.missed.push(text);
  });
  page.on('request', r => {
    if (!/^(http:\/\/127\.0\.0\.1|data:|blob:)/.test(r.url())) player.strangers.push(r.url());
  });
  return player;
}

/** Waits for something that the server or the page tells. */
export async function eventually<T>(ask: () => T | Promise<T>, what: string, seconds = 40): Promise<NonNullable<T>> {
  const end = Date.now() + seconds * 1000;
  for (;;) {
    const answer = await ask();
    if (answer) return answer;
    if (Date.now() > end) throw new Error(`waited ${seconds} s for ${what}`);
    await new Promise(done => setTimeout(done, 100));
  }
}

/** The only account that is connected, or the newest of several. */
export const connected = (table: Table): number[] => [...table.server.game.world.links.keys()];

/** Somebody who has been here before: no gift and no guide lie over the hall. Tells the account once it is connected. */
export async function comeAgain(table: Pick<Table, 'server' | 'address'>, { page }: Pick<Player, 'page'>): Promise<number> {
  const { game } = table.server;
  const id: number = call(game, 'POST', '/app/login/xiaomi', { miuId: 'anna', miSession: 'before' }).user_info.user_id;
  const user = game.world.user(id)!;
  Object.assign(user, { exp: 1e9, bean: 100_000, multiple: 1000 });
  user.marks['registerGift'] = 1;
  for (const [guide] of GUIDES) user.marks[`guide${guide}`] = 9;
  await page.goto(`${table.address}&account=anna`);
  await page.getByText('同意', { exact: true }).click();
  await eventually(() => game.world.links.has(id), 'the login');
  return id;
}
