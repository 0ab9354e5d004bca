import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import type { Page } from 'playwright-core';
import { createServer } from 'vite';
import { call } from '../server/caller.ts';
import type { Game } from '../server/game.ts';
import { GUIDES } from '../server/hall/hall.ts';
import { startServer } from '../server/main.ts';
import { runCommand } from '../server/net/dev.ts';
import { openBrowser } from './browser.ts';
import type * as InPage from './play/inPage.ts';
import { FREE_PORT } from './port.ts';

/**
 * Plays the real game in a headless browser with its own server. Use it for temporary scripts in shots/:
 *
 *   await play(async p => {
 *     p.dev('money', { key: 'd', amount: 500 });
 *     await p.tap('设置');
 *     await p.shot('settings');   // shots/settings.png
 *     await p.enterRoom();
 *   });
 *
 * With WINDOW=844x390, the same script runs in a window of this size. Its pictures are written to shots/844x390/.
 */

interface Options {
  /** If true, the player is new and gets the gift and the tutorial. */
  newcomer?: boolean;
  beans?: number;
  multiple?: number;
  /** Called when the account exists, before the page is opened. */
  before?(player: Player): void;
}
interface Film {
  frames?: number;
  /** Steps of the game between two pictures. A second has 45 steps. */
  steps?: number;
  columns?: number;
  scale?: number;
  area?: Partial<Point & { width: number; height: number }>;
}
type Point = { x: number; y: number };
type PageCalls = typeof InPage;

const ACCOUNT = 'player';
const WINDOW = process.env['WINDOW'];
const IN_PAGE = `/@fs/${resolve('tools/play/inPage.ts')}`;
/** Makes the page draw only on request, because rendering without a GPU is slow. */
const DRAW_ON_DEMAND = `globalThis.__PIXI_APP_INIT__ = app => { globalThis.draw = app.render.bind(app); app.render = () => {}; };`;

function pictureFile(name: string): string {
  const file = join('shots', WINDOW ?? '', `${name}.png`);
  mkdirSync(dirname(file), { recursive: true });
  return file;
}

export class Player {
  constructor(
    readonly page: Page,
    readonly game: Game,
    readonly id: number,
  ) {}

  get world() {
    return this.game.world;
  }

  /** Runs a developer command for this player. */
  dev(name: string, args: Record<string, string | number> = {}): string {
    const all = Object.entries({ user: this.id, ...args }).map(([key, value]) => [key, String(value)]);
    const { ok, text } = runCommand(this.world, name, Object.fromEntries(all));
    if (!ok) throw new Error(text);
    return text;
  }

  /** Raises an event in the client. */
  async raise(event: string, data?: unknown): Promise<void> {
    await this.inPage('dispatchEvent', event as never, data as never);
    await this.wait(0.5);
  }

  /** Taps a caption or a node by name as soon as it is visible (the topmost or the nth), or a position from the lower left corner. */
  async tap(what: string | Point, nth?: number): Promise<void> {
    if (typeof what === 'string') {
      await this.until(() => this.inPage('placeOf', what, nth), `"${what}"`);
      // its dialog may still be opening
      await this.wait(0.3);
    }
    const at = typeof what === 'string' ? await this.until(() => this.inPage('placeOf', what, nth), `"${what}"`) : what;
    await this.hold(at, 0.05);
    await this.wait(0.3);
  }

  /** Keeps a finger down. In a room, this fires. */
  async hold(at: Point, seconds: number): Promise<void> {
    await this.inPage('finger', 'start', at);
    await this.wait(seconds);
    await this.inPage('finger', 'end', at);
  }

  async drag(from: Point, to: Point): Promise<void> {
    await this.inPage('finger', 'start', from);
    for (let part = 1; part <= 5; part++) {
      await this.inPage('finger', 'move', { x: from.x + ((to.x - from.x) * part) / 5, y: from.y + ((to.y - from.y) * part) / 5 });
      await this.wait(0.05);
    }
    await this.wait(0.2);
    await this.inPage('finger', 'end', to);
  }

  /** Types into the text field with this name. */
  async type(name: string, text: string): Promise<void> {
    await this.tap(name);
    const field = this.page.locator(':focus');
    await field.fill(text);
    await field.blur();
  }

  async back(): Promise<void> {
    await this.page.keyboard.press('Escape');
    await this.wait(0.4);
  }

  texts(): Promise<string[]> {
    return this.inPage('texts');
  }

  /** Waits until a text is visible. */
  async sees(text: string, seconds?: number): Promise<void> {
    await this.until(async () => (await this.texts()).some(one => one.includes(text)), `"${text}"`, seconds);
  }

  /** Enters a room. The first card of the hall is 0. */
  async enterRoom(card = 0): Promise<void> {
    await this.tap(`room_${card + 1}`);
    await this.inScene('game');
  }

  async inScene(name: string): Promise<void> {
    await this.until(async () => (await this.inPage('sceneName')) === name, `the scene ${name}`, 90);
    await this.wait(1.5);
  }

  /** Waits for a time in the game, which doesn't depend on the speed of the machine. */
  async wait(seconds: number): Promise<void> {
    const end = (await this.inPage('step')) + seconds * 45;
    while ((await this.inPage('step')) < end) await sleep(25);
  }

  async until<T>(ask: () => T | Promise<T>, what = String(ask), seconds = 20): Promise<NonNullable<T>> {
    for (const end = Date.now() + seconds * 1000; Date.now() < end; await sleep(80)) {
      const answer = await ask();
      if (answer) return answer;
    }
    throw new Error(`waited ${seconds} s for ${what}`);
  }

  /** Saves a screenshot as shots/<name>.png, some seconds after everything has loaded. 0 takes it immediately. */
  async shot(name: string, after = 0.5): Promise<void> {
    if (after) {
      await this.until(async () => !(await this.inPage('isBusy')), 'loads to end');
      await this.wait(after);
    }
    const file = pictureFile(name);
    await this.page.evaluate('globalThis.draw?.()');
    await this.page.screenshot({ path: file });
    console.log(resolve(file));
  }

  /** Saves an animation as rows of pictures. The area is in game units from the lower left corner. */
  async film(name: string, { frames = 12, steps = 2, columns = 4, scale = 0.5, area }: Film = {}): Promise<void> {
    const [width = 1280, height = 720] = WINDOW?.split('x').map(Number) ?? [];
    const whole = { x: 0, y: 0, width: (720 * width) / height, height: 720 };
    const picture = await this.inPage('film', { ...whole, ...area }, frames, steps, columns, scale);
    const file = pictureFile(name);
    writeFileSync(file, picture, 'base64');
    console.log(resolve(file));
  }

  private inPage<K extends keyof PageCalls>(name: K, ...args: Parameters<PageCalls[K]>): Promise<ReturnType<PageCalls[K]>> {
    const list = args.map(arg => JSON.stringify(arg) ?? 'undefined').join();
    return this.page.evaluate(`import('${IN_PAGE}').then(calls => calls.${name}(${list}))`);
  }
}

function prepare(player: Player, { newcomer, beans = 100_000, multiple = 1000 }: Options): void {
  if (newcomer) return;
  const { user } = player.world.accounts.get(player.id)!;
  // the highest level, so that no dialog for a new level covers the picture
  Object.assign(user, { exp: 1e9, bean: beans, multiple });
  user.marks['registerGift'] = 1;
  for (const [guide] of GUIDES) user.marks[`guide${guide}`] = 9;
}

/** Runs a script with a player in the hall. Errors of the page are printed. If the script fails, it saves shots/failed.png. */
export async function play(script: (player: Player) => Promise<void>, options: Options = {}): Promise<void> {
  const [server, site, browser] = await Promise.all([
    startServer({ port: 0, log: line => /fail|Error/.test(line) && console.log(`server: ${line}`) }),
    createServer({
      cacheDir: resolve('shots/.vite'),
      logLevel: 'error',
      server: { port: FREE_PORT, hmr: false, watch: null },
    }).then(made => made.listen()),
    openBrowser(),
  ]);
  const [width = 1280, height = 720] = WINDOW?.split('x').map(Number) ?? [];
  const page = await browser.newPage({ viewport: { width, height } });
  page.on('pageerror', error => console.log(`page: ${error.stack || error}`));
  page.on(
    'console',
    line => /^resources|预制|error|failed/i.test(line.text()) && console.log(`page: ${line.text().slice(0, 600)}`),
  );
  await page.addInitScript(`${DRAW_ON_DEMAND} localStorage.setItem('shell.consent', 'true');`);
  const { user_info } = call(server.game, 'POST', '/app/login/xiaomi', { miuId: ACCOUNT, miSession: 'before' });
  const player = new Player(page, server.game, user_info.user_id);
  try {
    prepare(player, options);
    options.before?.(player);
    await page.goto(`${site.resolvedUrls!.local[0]}?server=http://127.0.0.1:${server.port}&account=${ACCOUNT}`);
    await player.until(() => player.world.links.has(player.id), 'the login', 120);
    await player.inScene('hall');
    await script(player);
  } catch (error) {
    process.exitCode = 1;
    console.log(error);
    await player.shot('failed', 0);
  } finally {
    await Promise.all([browser.close(), site.close(), server.close()]);
  }
}
