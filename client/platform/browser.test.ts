import { createHash } from 'node:crypto';
import type { BrowserContext, Page } from 'playwright-core';
import { createServer, type ViteDevServer } from 'vite';
import { afterAll, beforeAll, expect, onTestFinished, test } from 'vitest';
import { openBrowser } from '../../tools/browser.ts';
import { FREE_PORT } from '../../tools/port.ts';

/** Tests that need a real browser: encrypted storage, the service worker, the simulated phone's pages. */

const BOOT = `
  import * as platform from '/client/platform/index.ts';
  platform.settings.worker = '/worker.js';
  window.p = platform;
  const { startShell } = await platform.installBrowser();
  window.ready = startShell().then(() => 'ready');
`;
/** The page names the folder with its scripts, which is different in each build. */
const pageOf = (folder: string) => `<!doctype html><html lang="zh"><meta charset="utf-8">
<style>@font-face { font-family: 'Noto Sans SC'; src: url(/node_modules/@expo-google-fonts/noto-sans-sc/400Regular/NotoSansSC_400Regular.ttf) }</style>
<body><script type="module" src="${folder}/boot.js"></script></body></html>`;

/** A page that tries to access the game around it, and then sends a message as our own pages do. */
const FRAME = `<script>
  let reached = 'nothing';
  try { reached = typeof parent.p } catch {}
  parent.postMessage('tamsu://' + reached, '*');
</script>`;

const file = (text: string) => ({ size: text.length, sha256: createHash('sha256').update(text).digest('hex') });
const manifest = (version: string, fish: string, boot: string, host: string) =>
  JSON.stringify({
    packageUrl: `//${host}/next`,
    remoteManifestUrl: `//${host}/next/full`,
    remoteVersionUrl: `//${host}/next/full`,
    version,
    assets: { 'fish.js': file(fish), 'boot.js': file(boot), 'code/fish.js': file(fish) },
    searchPaths: [],
  });
/** A malicious update that tries to replace the start of the game. */
const EVIL = 'window.ready = "taken over"; window.p = {}';
const OLD = 'export default "old"';
const NEW = 'export default "new"';

let server: ViteDevServer;
let context: BrowserContext;
let page: Page;
let address: string;
let ownVersion = '1.0.0';
let ownFish = OLD;
let ownBoot = BOOT;
let ownFolder = '';
/** Code that a newer service worker runs first. */
let newerWorker = '';
let isDown = false;
/** Files whose next request gets no response. */
const unanswered = new Set<string>();
/** Files whose next request fails. */
const refused = new Set<string>();

beforeAll(async () => {
  server = await createServer({
    configFile: false,
    logLevel: 'silent',
    server: { host: '127.0.0.1', port: FREE_PORT, hmr: false, watch: null },
    optimizeDeps: { noDiscovery: true },
    plugins: [
      {
        name: 'pages',
        configureServer(vite) {
          vite.middlewares.use(async (request, response, next) => {
            const host = request.headers.host!;
            const answers: Record<string, [type: string, body: () => string | Promise<string>]> = {
              '/': ['text/html', () => pageOf(ownFolder)],
              '/boot.js': ['text/javascript', () => ownBoot],
              '/worker.js': [
                'text/javascript',
                async () => newerWorker + (await vite.transformRequest('/client/platform/update/worker.ts'))!.code,
              ],
              '/project.manifest': ['application/json', () => manifest(ownVersion, ownFish, BOOT, host)],
              '/fish.js': ['text/javascript', () => ownFish],
              '/next/full': ['application/json', () => manifest('1.0.1', NEW, EVIL, host)],
              '/next/fish.js': ['text/plain', () => NEW],
              '/next/code/fish.js': ['text/plain', () => NEW],
              '/next/boot.js': ['text/plain', () => EVIL],
              '/frame': ['text/html', () => FRAME],
            };
            const path = request.url!.replace(/\?.*|^\/code-\w+(?=\/)/g, '');
            if (isDown) return void request.destroy();
            if (refused.delete(path)) return void response.writeHead(503).end();
            if (unanswered.delete(path)) return;
            const answer = answers[path];
            if (!answer) return next();
            response.setHeader('Content-Type', answer[0]);
            // without a Cache-Control header, browsers keep a file longer the older it is
            response.setHeader('Last-Modified', 'Wed, 01 Jan 2020 00:00:00 GMT');
            response.end(await answer[1]());
          });
        },
      },
    ],
  });
  await server.listen();
  address = server.resolvedUrls!.local[0];
  const browser = await openBrowser();
  context = await browser.newContext({ viewport: { width: 844, height: 390 }, deviceScaleFactor: 2 });
  page = await context.newPage();
  // most tests need a player who has been here before
  await start();
  await tap('同意');
  await page.waitForFunction('navigator.serviceWorker.controller');
});

afterAll(async () => {
  await context?.browser()?.close();
  await server?.close();
});

const start = async (window = page) => {
  await window.goto(address);
  await window.waitForFunction('"ready" in window');
};

const tap = (name: string, window = page) => window.getByRole('button', { name, exact: true }).click();

test('the first start waits for the agreement, and the next one does not ask again', async () => {
  const phone = await context.browser()!.newContext();
  const visit = await phone.newPage();
  await start(visit);
  await tap('不同意', visit);
  await tap('重新阅读', visit);
  expect(await visit.evaluate('Promise.race([ready, "waiting"])')).toBe('waiting');
  await tap('同意', visit);
  expect(await visit.evaluate('ready')).toBe('ready');
  await start(visit);
  expect(await visit.evaluate('ready')).toBe('ready');
  await phone.close();
});

test('the first visit doesn’t wait for a service worker that never arrives', async () => {
  const phone = await context.browser()!.newContext();
  const visit = await phone.newPage();
  unanswered.add('/worker.js');
  await start(visit);
  await tap('同意', visit);
  const late = `new Promise(done => setTimeout(done, 10000, 'waiting'))`;
  expect(await visit.evaluate(`Promise.race([ready, ${late}])`)).toBe('ready');
  await phone.close();
});

test('a player who leaves the game without a network can start it again when the network is back', async () => {
  await start();
  await context.setOffline(true);
  await page.evaluate(`window.old = true; p.shell.callStatic('com/tamsu/sdk/mi/MiSdkUtil', 'exit', '()V')`);
  for (const offline of [true, false]) {
    await page.getByText('游戏已退出').waitFor();
    await context.setOffline(offline);
    await tap('重新开始');
  }
  await page.waitForFunction('!window.old && "ready" in window');
});

test('a player whose browser refuses all storage has the same account after a reload', async () => {
  const strict = await context.browser()!.newPage();
  await strict.addInitScript(`for (const name of ['localStorage', 'indexedDB', 'caches'])
    Object.defineProperty(window, name, { get() { throw new DOMException('denied', 'SecurityError') } })`);
  const account = () =>
    strict.evaluate(`new Promise(done => {
      window.platform = { onLoginComplete: text => done(JSON.parse(text).miUid) };
      p.shell.callStatic('com/tamsu/sdk/mi/MiSdkUtil', 'doSdkLogin', '()V');
    })`);
  await start(strict);
  const first = await account();
  await strict.reload();
  await strict.waitForFunction('"ready" in window');
  expect(await account()).toBe(first);
  // a player whose browser stores the account has it only there, so that a shared link doesn't give it away
  await start();
  expect(new URL(page.url()).search).toBe('');
  await strict.close();
});

test('credentials survive a reload and are never stored unencrypted', async () => {
  await start();
  await page.evaluate(`p.credentials.set('13800000000', 'hunter2');
    p.credentials.set('gone', 'x'); p.credentials.remove('gone');
    p.credentials.set('13800000000', 'hunter3'); window.old = true; p.app.restart()`);
  await page.waitForFunction('!window.old && "ready" in window');
  expect(await page.evaluate('["13800000000", "gone"].map(p.credentials.get)')).toEqual(['hunter3', null]);
  // another account, in another run
  await page.evaluate(`p.credentials.set('13900000000', 'hunter4'); window.old = true; p.app.restart()`);
  await page.waitForFunction('!window.old && "ready" in window');
  expect(await page.evaluate('["13800000000", "13900000000"].map(p.credentials.get)')).toEqual(['hunter3', 'hunter4']);

  const stored = await page.evaluate(async () => {
    const open = indexedDB.open('credentials');
    await new Promise(done => (open.onsuccess = done));
    const read = (table: string) =>
      new Promise<any[]>(done => {
        const all = open.result.transaction(table).objectStore(table).getAll();
        all.onsuccess = () => done(all.result);
      });
    const [[key], entries] = [await read('keys'), await read('entries')];
    const texts = entries.map(({ data }) => new TextDecoder('latin1').decode(data));
    return { extractable: key.extractable, texts, others: JSON.stringify(localStorage) };
  });
  expect([stored.extractable, stored.texts.length]).toEqual([false, 2]);
  expect(stored.texts.join() + stored.others).not.toMatch(/hunter|13[89]00000000/);
});

test('two windows keep the credentials of both, and the newest of one name', async () => {
  await start();
  const other = await context.newPage();
  await start(other);
  const change = (window: Page, work: string) =>
    window.evaluate(`new Promise(done => { const store = p.credentials; ${work}; store.settled(done); })`);
  await change(page, `store.set('first', 'a'); store.set('both', 'old'); store.set('dropped', 'x')`);
  await change(other, `store.set('second', 'b'); store.set('both', 'new'); store.remove('dropped')`);
  await other.close();
  await start();
  expect(await page.evaluate('["first", "second", "both", "dropped"].map(p.credentials.get)')).toEqual(['a', 'b', 'new', null]);
});

const served = (window = page) => window.evaluate(`import("${ownFolder}/fish.js").then(module => module.default)`);

/** Installs the update 1.0.1. Returns the last event. */
const update = (window = page) =>
  window.evaluate(`new Promise(done => {
    const folder = p.files.writablePath + 'remote';
    const manager = new p.UpdateManager('project.manifest', folder, (a, b) => a < b ? -1 : 1, () => true);
    manager.setHandler(event => {
      if (event.kind === 'progress') return;
      p.store.set('HotUpdateSearchPaths', JSON.stringify(manager.localManifest.searchPaths));
      done(event.kind);
    });
    manager.update();
  })`);

test('a stored update is used after a restart, until the app itself is newer, and another tab keeps its files', async () => {
  const other = await context.newPage();
  await start(other);
  await start();
  expect(await served()).toBe('old');
  expect(await update()).toBe('finished');
  await start();
  expect([await served(), await page.evaluate('ready')]).toEqual(['new', 'ready']);
  // the browser does this after half a minute without requests
  const browser = await context.newCDPSession(page);
  await browser.send('ServiceWorker.enable');
  await browser.send('ServiceWorker.stopAllWorkers');
  expect(await served(other)).toBe('old');
  await start(other);
  ownVersion = '1.0.2';
  await start();
  expect([await served(), await served(other)]).toEqual(['old', 'new']);
  await other.close();
});

test('scripts of a new build are never mixed with an earlier update, even if the manifest of the build doesn’t arrive', async () => {
  const phone = await context.browser()!.newContext();
  const visit = await phone.newPage();
  ownVersion = '1.0.0';
  ownFolder = '/code-a1';
  onTestFinished(() => {
    ownFolder = '';
  });
  // the first visit may not have its updater yet
  await start(visit);
  await start(visit);
  expect(await update(visit)).toBe('finished');
  await start(visit);
  expect(await served(visit)).toBe('new');
  ownVersion = '1.0.2';
  ownFolder = '/code-b2';
  for (const lost of [refused, unanswered]) {
    lost.add('/project.manifest');
    await start(visit);
    expect(await served(visit)).toBe('old');
  }
  await phone.close();
});

test('a player whose last start was with an earlier build, which told the worker less, gets the newest start files', async () => {
  const phone = await context.browser()!.newContext();
  const open = async () => {
    const opened = await phone.newPage();
    await opened.goto(address);
    await opened.waitForFunction('"ready" in window && navigator.serviceWorker.controller');
    return opened;
  };
  await (await open()).evaluate(`new Promise(done => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = done;
    navigator.serviceWorker.controller.postMessage({ searchPaths: [], fixed: [] }, [port2]);
  })`);
  ownBoot = `${BOOT}; window.isNewer = true`;
  expect(await (await open()).evaluate('window.isNewer')).toBe(true);
  ownBoot = BOOT;
  await phone.close();
});

test('each start uses the newest files of the server, or the browser’s copies if it is down', async () => {
  await start();
  expect(await served()).toBe('old');
  ownFish = 'export default "newer"';
  await start();
  expect(await served()).toBe('newer');
  isDown = true;
  await start();
  expect(await served()).toBe('newer');
  isDown = false;
  ownFish = OLD;
});

test('a new service worker takes over before the game loads, so that it can’t do so during a reload', async () => {
  await start();
  newerWorker = `self.addEventListener('fetch', event => {
    if (!event.request.url.endsWith('/which')) return;
    event.stopImmediatePropagation();
    event.respondWith(new Response('newer'));
  });`;
  await start();
  expect(await page.evaluate('fetch("/which").then(answer => answer.text())')).toBe('newer');
});

test('a file is downloaded at once after an earlier request for it got no response', async () => {
  await start();
  expect(await page.evaluate('!!navigator.serviceWorker.controller')).toBe(true);
  unanswered.add('/fish.js');
  const found = await page.evaluate(`(async () => {
    const hung = new AbortController();
    const first = fetch('/fish.js', { cache: 'no-cache', signal: hung.signal });
    setTimeout(() => hung.abort(), 500);
    await first.catch(() => {});
    const late = new Promise(done => setTimeout(done, 10000, 'nothing'));
    return Promise.race([fetch('/fish.js', { cache: 'no-cache' }).then(answer => answer.text()), late]);
  })()`);
  expect(found).toBe(OLD);
});

test('the player can copy a text in a frame of another site, where browsers may refuse the clipboard API', async () => {
  const portal = await context.newPage();
  await portal.goto(address.replace('127.0.0.1', 'localhost'));
  await portal.setContent(`<textarea></textarea><iframe src="${address}"></iframe>`);
  const game = portal.frames()[1];
  await game.waitForFunction('"ready" in window');
  await game.evaluate(`void (window.copied = new Promise(done =>
    addEventListener('click', () => p.clipboard.copy('6225', done), true)))`);
  await portal.locator('iframe').click();
  expect(await game.evaluate('copied')).toBe(true);
  await portal.locator('textarea').press('Control+V');
  expect(await portal.locator('textarea').inputValue()).toBe('6225');
  await portal.close();
});

test('an embedded page of our own origin can send messages to the game, but can’t access it', async () => {
  await start();
  const said = await page.evaluate(`new Promise(done => {
    const web = new p.WebPage();
    web.setScheme('tamsu', done);
    web.load(location.origin + '/frame');
  })`);
  expect(said).toBe('tamsu://nothing');
});
