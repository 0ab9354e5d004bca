import { mkdtempSync, rmSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import type { Browser, BrowserContext, BrowserContextOptions, Locator, Page } from 'playwright-core';
import { type PreviewServer, preview } from 'vite';
import { call } from '../../server/caller.ts';
import { GUIDES } from '../../server/hall/hall.ts';
import { type RunningServer, startServer } from '../../server/main.ts';
import { openBrowser, PATIENCE } from '../../tools/browser.ts';
import { FREE_PORT } from '../../tools/port.ts';

/** Another address of this machine, to simulate the local network. */
const NETWORK = '127.0.0.2';

/** Adds the headers that `docs/settings.md` asks for, because Vite's own make browsers ask for every file again. */
const likeHosted =
  (requested: string[]) =>
  ({ url = '' }: IncomingMessage, response: ServerResponse, next: () => void): void => {
    requested.push(url);
    const isLasting = /^\/(art|font|sound|code-\w+)\//.test(url);
    if (isLasting) response.setHeader('Cache-Control', 'public, max-age=31536000, immutable');
    next();
  };

/**
 * Starts the built game, its server and a browser on free ports. With a `name`, page and server are open to the network,
 * and the browser is a phone that finds them by this name.
 */
export async function openTable(name?: string) {
  const folder = mkdtempSync(join(tmpdir(), 'table-'));
  const host = name ? NETWORK : '127.0.0.1';
  const names = name ? [name] : [];
  const open = (port: number): Promise<RunningServer> =>
    startServer({ port, listen: host, names, data: join(folder, 'game.json'), log: () => {} });
  let server = await open(0);
  const requested: string[] = [];
  const site: PreviewServer = await preview({
    preview: { port: FREE_PORT, host, allowedHosts: names },
    plugins: [{ name: 'hosting', configurePreviewServer: ({ middlewares }) => void middlewares.use(likeHosted(requested)) }],
    logLevel: 'error',
  });
  const { port } = site.httpServer.address() as { port: number };
  // the built game expects the server on port 8080
  const rules = `MAP ${name}:8080 ${NETWORK}:${server.port}, MAP ${name} ${NETWORK}`;
  const browser: Browser = await openBrowser(...(name ? [`--host-resolver-rules=${rules}`] : []));
  return {
    get server(): RunningServer {
      return server;
    },
    browser,
    /** Folder of the server's database. */
    folder,
    /** Paths of the game's files that browsers have requested. */
    requested,
    address: name ? `http://${name}:${port}/?` : `http://127.0.0.1:${port}/?server=http://127.0.0.1:${server.port}`,
    /** Restarts the server with the same database. */
    async restartServer(seconds: number) {
      await server.close();
      await sleep(seconds * 1000);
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
  /** Errors in the page. */
  faults: string[];
  /** Resources that the game didn't find. */
  missed: string[];
  /** Requests to other hosts. */
  strangers: string[];
}

/**
 * Runs in the page before the game. Software draws the pictures here, which needs several processors, so the game draws only
 * every third frame, about four times a second. It runs at its usual speed, since one frame can catch up on up to 0.11 s.
 */
function slowDisplay(): void {
  window.requestAnimationFrame = draw => window.setTimeout(() => draw(performance.now()), 75);
  window.cancelAnimationFrame = window.clearTimeout;
  let frame = 0;
  const skipFrames = (app: { render(): void }): void => {
    const draw = app.render.bind(app);
    app.render = () => {
      if (frame++ % 3 === 0) draw();
    };
  };
  // PixiJS calls this when it starts
  Object.assign(globalThis, { __PIXI_APP_INIT__: skipFrames });
}

/** What all pages have logged, with their errors. */
const logged: string[] = [];
const hasStack = (text: string): boolean => /\n\s+at /.test(text);
/** The last errors and the last lines. They often say why a test has waited in vain. */
const lastLogged = (): string => [...new Set([...logged.filter(hasStack).slice(-3), ...logged.slice(-8)])].join('\n');

/** Opens the game on a new phone without stored data. */
export async function newPlayer(
  table: Table,
  size = { width: 1280, height: 720 },
  more: BrowserContextOptions = {},
): Promise<Player> {
  const context = await table.browser.newContext({ viewport: size, ...more });
  await context.addInitScript(slowDisplay);
  const page = await context.newPage();
  const player: Player = { page, context, faults: [], missed: [], strangers: [] };
  // errors of the browser itself have an empty stack
  page.on('pageerror', e => {
    const text = e.stack || String(e);
    logged.push(text);
    player.faults.push(text);
  });
  page.on('console', line => {
    const text = line.text();
    logged.push(text);
    // the game logs exceptions in callbacks with their stack
    if (hasStack(text)) player.faults.push(text);
    else if (/^(resources|picture page):|预制/.test(text)) player.missed.push(text);
  });
  page.on('request', r => {
    if (!/^(http:\/\/127\.0\.0\.1|data:|blob:)/.test(r.url())) player.strangers.push(r.url());
  });
  return player;
}

/** Waits until `ask` returns something. */
export async function eventually<T>(ask: () => T | Promise<T>, what: string, seconds = PATIENCE): Promise<NonNullable<T>> {
  const end = Date.now() + seconds * 1000;
  // a page in an endless loop never answers
  const late = sleep(PATIENCE * 1000, null, { ref: false });
  for (;;) {
    const answer = await Promise.race([ask(), late]);
    if (answer) return answer;
    if (Date.now() > end) throw new Error(`waited ${seconds} s for ${what}. The game logged:\n${lastLogged()}`);
    await sleep(100);
  }
}

/** Waits for the button that accepts the agreement. It is the first thing that a new player sees. */
export async function agreement(page: Page): Promise<Locator> {
  const button = page.getByText('同意', { exact: true });
  await eventually(() => button.isVisible(), 'the agreement');
  return button;
}

/** The ids of all connected accounts. */
export const connected = (table: Table): number[] => [...table.server.game.world.links.keys()];

/** Signs in a player who has already finished the tutorial. Returns the account. */
export async function comeAgain(table: Pick<Table, 'server' | 'address'>, { page }: Pick<Player, 'page'>): Promise<number> {
  const { game } = table.server;
  const id: number = call(game, 'POST', '/app/login/xiaomi', { miuId: 'anna', miSession: 'before' }).user_info.user_id;
  const user = game.world.user(id)!;
  Object.assign(user, { exp: 1e9, bean: 100_000, multiple: 1000 });
  user.marks['registerGift'] = 1;
  for (const [guide] of GUIDES) user.marks[`guide${guide}`] = 9;
  await page.goto(`${table.address}&account=anna`);
  await (await agreement(page)).click();
  await eventually(() => game.world.links.has(id), 'the login');
  return id;
}
