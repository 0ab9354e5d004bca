/*
 * Runs the engine in a browser and checks it from outside, by the colors in screenshots and by
 * values read from the page. A Vite server hands out a small page, a boot script that puts the
 * engine on `window`, and pictures and a font whose answers can be delayed, refused or wrong. Test
 * steps are sent to the page as strings of script, so they share nothing with the variables here.
 * Many tests continue with the page, scene or text box that an earlier one left behind, so their
 * order matters, and running one alone can fail.
 */
import { readFileSync } from 'node:fs';
import { createCanvas, type Image, loadImage } from '@napi-rs/canvas';
import type { BrowserContextOptions, Page } from 'playwright-core';
import { createServer, type ViteDevServer } from 'vite';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { openBrowser, pressBack } from '../../tools/browser.ts';
import { FREE_PORT } from '../../tools/port.ts';

/** Tests that need a real browser: pictures that load late, a lost WebGL context, other window sizes, typing. */

const BOOT = `
  import * as engine from '/client/engine/index.ts';
  import { fixWindow, startScreen } from '/client/engine/screen.ts';
  import { page } from '/client/engine/view.ts';
  import { app, install } from '/client/platform/index.ts';
  window.reloads = 0;
  install({ reload: () => window.reloads++ });
  await fixWindow();
  const picture = (name, x) => [name, [name + '-page', x, 0, 32, 32]];
  const names = ['red', 'late', 'spare', 'hotel', 'lost', 'gone'];
  engine.resources.add({ root: '/', pictures: {
    scale: 1, nine: {},
    pages: Object.fromEntries(names.map(n => [n + '-page', { file: n + '.png', width: 64, height: 32 }])),
    pictures: Object.fromEntries(names.map(n => picture(n, 0))),
    atlases: { late: { 7: ['late-page', 0, 0, 32, 32] } },
    bitmapFonts: { late: { size: 32, lineHeight: 32, glyphs: { 7: { frame: ['late-page', 0, 0, 32, 32], advance: 32, dx: 0, dy: 0 } } } },
  } });
  await document.fonts.load('20px "ZCOOL KuaiLe"', '海');
  const screen = await startScreen(document.getElementById('game'));
  const root = () => {
    const node = new engine.Node();
    node.anchorX = node.anchorY = 0;
    node.setSize(engine.view.width, 720);
    engine.scene.show(node);
    return node;
  };
  /** Puts a widget on a new node. */
  const put = (widget, x, y, data = {}) => {
    const node = engine.scene.root.add(new engine.Node());
    node.setPosition(x, y);
    node.addComponent(widget);
    return Object.assign(widget, data);
  };
  const lose = screen.canvas.getContext('webgl2').getExtension('WEBGL_lose_context');
  Object.assign(window, { e: engine, app, page, screen, root, put, lose });
`;
/**
 * The font comes from Vite, because the server's own answers below cover other paths. The boot
 * script needs the element `game`, and the same text also serves as the wrong answer for
 * /hotel.png.
 */
const HTML = `<!doctype html><meta charset="utf-8"><style>
@font-face { font-family: 'ZCOOL KuaiLe'; src: url(/node_modules/@expo-google-fonts/zcool-kuaile/400Regular/ZCOOLKuaiLe_400Regular.ttf) }
html, body { margin: 0; overflow: hidden; background: #000 }</style>
<div id="game"></div><script type="module" src="/boot.js"></script>`;

/** Red to the left, blue to the right. */
function redAndBlue(): Buffer {
  // The frames in BOOT cover x from 0 to 32, which is the red half. Blue in a screenshot would
  // therefore mean that a widget reads the wrong part of the page.
  const canvas = createCanvas(64, 32);
  const c = canvas.getContext('2d');
  c.fillStyle = '#f00';
  c.fillRect(0, 0, 32, 32);
  c.fillStyle = '#00f';
  c.fillRect(32, 0, 32, 32);
  return canvas.toBuffer('image/png');
}

let server: ViteDevServer;
let page: Page;
/**
 * Both functions do nothing until beforeAll replaces them with the ones that resolve the promises
 * the server waits for.
 */
let letLateCome = (): void => {};
let letLettersCome = (): void => {};
/**
 * Paths of all picture requests in the order they arrive, including those that fail. The list
 * isn't cleared between tests, so a test either compares counts before and after or uses a picture
 * of its own.
 */
const asked: string[] = [];
/** Number of requests that fail, by path. */
const FAILURES: Record<string, number> = { '/late.png': 2, '/lost.png': 1 };

beforeAll(async () => {
  // The server holds /late.png until the first test calls letLateCome. The promise stays resolved,
  // so later requests for it pass without waiting.
  const late = new Promise<void>(come => {
    letLateCome = come;
  });
  const letters = new Promise<void>(come => {
    letLettersCome = come;
  });
  // Vite reloads the page when it discovers a new dependency, which would wipe a running test.
  // That is why discovery is off and PixiJS is named for bundling in advance.
  server = await createServer({
    configFile: false,
    logLevel: 'silent',
    cacheDir: 'node_modules/.vite-engine',
    server: { host: '127.0.0.1', port: FREE_PORT, hmr: false, watch: null },
    optimizeDeps: { noDiscovery: true, include: ['pixi.js', 'pixi.js/filters'] },
    plugins: [
      {
        name: 'pages',
        // Middleware added directly in this hook runs before Vite's own, so these answers win.
        // Whatever isn't matched, such as the engine's modules, goes on to Vite through next().
        configureServer(vite) {
          vite.middlewares.use(async (request, response, next) => {
            // Without the query, /red.png?7 counts as /red.png. That lets a test load a hundred
            // different addresses from one picture.
            const path = request.url!.split('?')[0];
            if (path === '/') response.setHeader('Content-Type', 'text/html').end(HTML);
            else if (path === '/boot.js') response.setHeader('Content-Type', 'text/javascript').end(BOOT);
            else if (path === '/more.ttf') {
              // Keeps the font back until the test about rare characters calls letLettersCome.
              await letters;
              response.end(readFileSync('node_modules/@expo-google-fonts/zcool-kuaile/400Regular/ZCOOLKuaiLe_400Regular.ttf'));
            } else if (/^\/\w+\.png$/.test(path)) {
              // Recorded before any waiting, so a request that is still held back counts as asked.
              asked.push(path);
              if (path === '/late.png') await late;
              // This comes before the counting below, so /gone.png fails however often it is
              // requested.
              if (path === '/gone.png') return response.writeHead(404).end();
              // The current request is already in the list, so the first one gives 1. With 2
              // failures for /late.png, counts 1 and 2 get a 503 and count 3 gets the picture.
              const times = asked.filter(one => one === path).length;
              if (times <= (FAILURES[path] ?? 0)) return response.writeHead(503).end();
              // in a hotel, the first answer is the page with its terms
              if (path === '/hotel.png' && times === 1) return response.end(HTML);
              response.setHeader('Content-Type', 'image/png').end(redAndBlue());
            } else next();
          });
        },
      },
    ],
  });
  await server.listen();
  const browser = await openBrowser();
  page = await browser.newPage({ viewport: { width: 1280, height: 720 } });
  // Errors in the page are printed to help with a failing test, but they don't fail it by
  // themselves.
  page.on('pageerror', error => console.error(error));
  await start();
});

afterAll(async () => {
  // If beforeAll fails early, there is no page or server yet, and the cleanup must not hide that
  // error with its own.
  await page?.context().browser()?.close();
  await server?.close();
});

/**
 * Loads the page anew, which drops the scene and all globals that tests have put on `window`. The
 * lists on this side, such as `asked`, stay.
 */
async function start(): Promise<void> {
  await page.goto(server.resolvedUrls!.local[0]);
  // BOOT sets its globals in its last statement, after the screen has started, so `put` shows that
  // the whole engine is ready.
  await page.waitForFunction('"put" in window');
}
/** Runs a script of statements in the page. */
const run = <T = unknown>(script: string): Promise<T> => page.evaluate(`(async () => {${script}})()`) as Promise<T>;
/** Runs some steps and draws. */
const settle = (steps = 6): Promise<unknown> =>
  run(`const until = e.loop.step + ${steps}; while (e.loop.step < until) await new Promise(requestAnimationFrame);`);

/**
 * Takes a screenshot once some steps have passed, and reads colors from it by game coordinates.
 * The result is a still: later changes in the page need another call.
 */
async function look(): Promise<{ image: Image; at(x: number, y: number): string; data: Uint8ClampedArray }> {
  await settle();
  const image = await loadImage(await page.screenshot());
  const canvas = createCanvas(image.width, image.height);
  const c = canvas.getContext('2d');
  c.drawImage(image, 0, 0);
  // Position and scale of the game in the window. They are asked for each time because tests
  // change the window size.
  const { left, top, unit } = await run<{ left: number; top: number; unit: number }>('return page');
  return {
    image,
    data: c.getImageData(0, 0, image.width, image.height).data,
    at(x, y) {
      // Game coordinates count upwards from the lower edge, pixels downwards. With a unit of 0.5
      // and no bars, the point (4, 4) is read at pixel (2, 358).
      const [r, g, b] = c.getImageData(Math.round(left + x * unit), Math.round(top + (720 - y) * unit), 1, 1).data;
      // The limits are loose so that smoothed or slightly changed colors still match. Everything
      // that is neither red, white nor blue is called sea, so black and the empty background are
      // both sea.
      if (r > 120 && g < 90 && b < 90) return 'red';
      return r > 200 && g > 200 && b > 200 ? 'white' : b > 200 && r < 90 ? 'blue' : 'sea';
    },
  };
}

/** Every widget that draws pictures. They stand side by side in this order. */
const DRAWERS: Record<string, string> = {
  sprite: `put(new e.Sprite(), x, 600, { frame: 'late' })`,
  digits: `put(new e.Digits(), x, 600, { atlas: 'late', text: '7' })`,
  bitmap: `put(new e.Label(), x, 600, { font: 'late', text: '7' })`,
  wave: `put(new e.Wave(), x, 600, { frame: 'late', motion: 'still' })`,
  mask: `const m = put(new e.Mask(), x, 600); m.node.setSize(32, 32); m.picture = 'late';
    const s = m.node.add(new e.Node()).addComponent(new e.Sprite()); s.frame = 'red'`,
  particles: `put(new e.Particles(), x, 600, { asset: { picture: 'late', duration: -1, max: 40, rate: 30, life: [1, 1],
    speed: [0, 0], angle: [0, 0], scale: [1, 1], opacity: [255, 255] } })`,
  streak: `const s = new e.Streak(); s.picture = 'late'; s.fade = 99; put(s, x - 90, 600);
    s.node.run(e.moveBy(0.1, 180, 0))`,
};
/**
 * The seven widgets stand at x = 100, 260 and so on up to 1060, which fits into a window of 1280
 * pixels. The streak starts 90 to the left of its place and moves 180 to the right, so its trail
 * covers the measured point.
 */
const places = Object.keys(DRAWERS).map((name, i) => ({ name, x: 100 + i * 160 }));
/**
 * Names of the widgets that show red at their place, in the order of DRAWERS, so the result can be
 * compared with `all` directly.
 */
const drawn = async (): Promise<string[]> => {
  const { at } = await look();
  return places.filter(({ x }) => at(x, 600) === 'red').map(({ name }) => name);
};
const all = places.map(p => p.name);

test('every widget shows its picture as soon as the page has loaded, even if the first requests fail', async () => {
  // Each script gets a block of its own, because several of them declare the same names, such as
  // `s`, and all need a different `x`.
  await run(`root(); ${places.map(({ name, x }) => `{ const x = ${x}; ${DRAWERS[name]} }`).join('\n')}`);
  await settle(20);
  // The red picture inside the mask isn't held back by the server, so an empty list also proves
  // that a mask hides its content while its own picture is missing.
  expect(await drawn()).toEqual([]);
  letLateCome();
  // Polls, because the server refuses the first two requests after the release and the picture
  // comes only with a later one.
  await expect.poll(drawn).toEqual(all);
});

test('pictures in use survive a release, and released ones come back without the network', async () => {
  const loads = (): number => asked.filter(path => path === '/late.png').length;
  const before = loads();
  // All widgets still use the picture, so the release must neither blank them nor cause another
  // request.
  await run(`e.resources.release(['late'])`);
  expect([await drawn(), loads()]).toEqual([all, before]);
  // Now nothing in the scene uses the picture, so it can really be released. The nodes are kept in
  // `away` to be put back.
  await run(`window.away = e.scene.root.children.slice(); e.scene.root.removeChildren(); e.resources.release(['late'])`);
  expect(await drawn()).toEqual([]);
  // A streak draws where it moves, so it has to travel back across its place to be seen there
  // again.
  await run(`for (const node of away) { e.scene.root.add(node); if (node.get(e.Streak)) node.run(e.moveBy(0.1, -180, 0)); }`);
  await settle(40);
  expect([await drawn(), loads()]).toEqual([all, before]);
});

test('all pictures and texts come back after a lost WebGL context', async () => {
  // so many texts that the last one uses the highest texture unit
  await run(`for (let n = 0; n < 20; n++) put(new e.Label(), 640, 300, { text: '■■■', size: 60 + n });
    put(new e.Sprite(), 900, 300, { frame: 'red' });`);
  // Taken before the loss, so that a failure afterwards can't come from texts or pictures that
  // were missing from the start.
  const before = await look();
  expect([before.at(640, 300), before.at(890, 300)]).toEqual(['white', 'red']);
  await run('lose.loseContext()');
  // Waiting for the notice makes sure that the page has noticed the loss before the context is
  // restored.
  await page.getByText('画面中断').waitFor();
  // the context is lost again before the pictures are back
  await run(`const decode = createImageBitmap;
    await new Promise(begun => {
      window.createImageBitmap = (...given) => new Promise(done => {
        window.goOn = () => { window.createImageBitmap = decode; done(decode(...given)); };
        begun();
      });
      lose.restoreContext();
    });
    lose.loseContext();
    goOn();
    await new Promise(done => setTimeout(done, 500))`);
  // The held decoding has gone on by now, but the context was lost a second time. Finishing the
  // first recovery must not remove the notice.
  expect(await page.getByText('画面中断').isVisible()).toBe(true);
  await run('lose.restoreContext()');
  await page.getByText('画面中断').waitFor({ state: 'hidden' });
  const after = await look();
  expect([await drawn(), after.at(640, 300), after.at(890, 300)]).toEqual([all, 'white', 'red']);
});

test('while the picture is lost, the game is in the background, and after some seconds the player can start it again', async () => {
  await run('lose.loseContext()');
  await page.getByText('画面中断').waitFor();
  // Half a second would bring many steps if the loop still ran, so a difference of 0 shows that it
  // stands still.
  expect(
    await run(
      'const { step } = e.loop; await new Promise(done => setTimeout(done, 500)); return [app.shown, e.loop.step - step]',
    ),
  ).toEqual([false, 0]);
  // Imitates a player who leaves the page and returns. Coming back must not wake the game while
  // there is still no picture.
  await run('app.setShown(false); app.setShown(true)');
  expect(await run('return app.shown')).toBe(false);
  const restart = page.getByText('重新启动');
  // The click waits until the button appears, which happens some seconds after the loss.
  await restart.click();
  // BOOT installs a reload that only counts, so the page survives the click and the test can go on
  // with it.
  expect(await run('return reloads')).toBe(1);
  await run('lose.restoreContext()');
  await restart.waitFor({ state: 'hidden' });
  await page.getByText('画面中断').waitFor({ state: 'hidden' });
  expect(await run('return app.shown')).toBe(true);
});

test('if the phone takes the picture again while it comes back, the player waits no longer for the restart', async () => {
  // The replaced createImageBitmap never answers, so the first recovery can't finish before the
  // context is lost again.
  await run(`await new Promise(done => e.resources.load('red', 'picture', done));
    const pause = ms => new Promise(done => setTimeout(done, ms));
    lose.loseContext();
    await pause(3000);
    const decode = createImageBitmap;
    window.createImageBitmap = () => new Promise(() => {});
    lose.restoreContext();
    await pause(100);
    lose.loseContext();
    await pause(3000);
    window.createImageBitmap = decode`);
  // This looks once without waiting. The button must be there about 6 seconds after the first
  // loss, though only 3 have passed since the second.
  expect(await page.getByText('重新启动').isVisible()).toBe(true);
  await run('lose.restoreContext()');
  await page.getByText('画面中断').waitFor({ state: 'hidden' });
});

/** Loads a picture and returns the error. */
const load = (path: string): Promise<string> =>
  run(`return await new Promise(done => e.resources.load('${path}', 'picture', error => done(String(error))))`);

test('a picture whose request is lost is requested once more before the load fails', async () => {
  // The error is turned into a string, so 'null' means that the picture was loaded. The server
  // refuses the first request for /lost.png and answers the second.
  expect(await load('lost')).toBe('null');
});

test('a picture that cannot be decoded while the phone is short of memory is tried again', async () => {
  // `fail` stays in the page for the steps below. After fail(1), one call is rejected and the next
  // is decoded; fail(0) lets all calls through again.
  await run(`const decode = createImageBitmap;
    // the next attempts fail, as many as given
    window.fail = times => {
      window.createImageBitmap = (...given) => (times-- > 0 ? Promise.reject(new Error('no memory')) : decode(...given));
    };
    fail(1)`);
  // No test before this one has loaded `spare`, so it really has to be decoded here.
  expect(await load('spare')).toBe('null');
  await run('fail(99); lose.loseContext(); await new Promise(done => setTimeout(done, 100)); lose.restoreContext()');
  await page.getByText('画面中断').waitFor({ state: 'hidden' });
  // The notice goes away even though no picture could be decoded, so the game isn't blocked by a
  // shortage of memory. The widgets are still those of the first test.
  expect(await drawn()).toEqual([]);
  await run('fail(0)');
  // Nobody asks for the pictures again here; the engine's own attempts must bring them back.
  await expect.poll(drawn).toEqual(all);
});

test('if the network sends something else than a picture, the file is downloaded again', async () => {
  await run(`root(); put(new e.Sprite(), 300, 300, { frame: 'hotel' })`);
  // The first answer has a successful status and fails only as a picture, so a check of the status
  // alone would not notice it.
  await expect.poll(async () => (await look()).at(290, 300)).toBe('red');
});

test('a picture that was hidden for minutes is still there', async () => {
  await run(`root(); window.hidden = put(new e.Sprite(), 300, 300, { frame: 'red' }).node;`);
  // The picture is drawn once and then hidden, so that the cleanup below meets a texture that has
  // been in use and no longer is.
  await settle();
  await run('hidden.visible = false');
  await settle();
  // PixiJS does this after a minute
  await run(`const { gc } = screen.renderer; const { maxUnusedTime } = gc;
    gc.maxUnusedTime = 0; gc.run(); gc.maxUnusedTime = maxUnusedTime; hidden.visible = true;`);
  expect((await look()).at(290, 300)).toBe('red');
});

test('a picture from a server survives a hundred others and a lost WebGL context', async () => {
  // The different queries make 102 addresses out of one file. The node is outside the scene while
  // the other 101 load, so its picture must survive although it isn't drawn.
  await run(`root();
    const remote = n => new Promise(done => e.resources.loadRemote(location.origin + '/red.png?' + n, (_, frame) => done(frame)));
    const { node } = put(new e.Sprite(), 300, 300, { frame: await remote(0) });
    // lists keep removed rows to reuse them
    node.remove();
    for (let n = 1; n <= 101; n++) await remote(n);
    e.scene.root.add(node);`);
  await settle(20);
  const seen = [(await look()).at(290, 300)];
  await run(`lose.loseContext(); await new Promise(done => setTimeout(done, 100)); lose.restoreContext()`);
  await page.getByText('画面中断').waitFor({ state: 'hidden' });
  seen.push((await look()).at(290, 300));
  expect(seen).toEqual(['red', 'red']);
});

test('only texts with rare characters wait for the font that has them', async () => {
  // `letters` contains 口 but not 龘, so only the second text needs more.ttf, which the server still
  // holds back. The wide white stroke also fills the middle of the characters, where the color is
  // read.
  await run(`root(); e.fonts.add({ letters: '海口', faces: { 'font/txtVORN/mnjcy': { first: { 'ZCOOL KuaiLe': '' }, others: { More: 'more.ttf' } } } }, '/');
    ['口口口', '龘龘龘'].forEach((text, i) => put(new e.Label(), 400 + i * 400, 300, { text, size: 80, stroke: 0xffffff, strokeWidth: 40 }))`);
  const written = async (): Promise<string[]> => {
    const { at } = await look();
    return [at(400, 300), at(800, 300)];
  };
  // The second text must stay unpainted for now, instead of appearing in a substitute font.
  expect(await written()).toEqual(['white', 'sea']);
  letLettersCome();
  await settle(40);
  expect(await written()).toEqual(['white', 'white']);
});

test('a hidden tree with many texts is shown when all of them are painted, which takes several frames', async () => {
  // Each new element costs 3 milliseconds, so 40 texts in one frame would block it for at least
  // 120. The list holds the number of elements created in each frame until the tree is shown.
  const painted = await run<number[]>(`root();
    const tree = e.scene.root.add(new e.Node());
    tree.scale = 0;
    for (let i = 0; i < 40; i++) tree.add(new e.Node()).addComponent(new e.Label()).text = 'line ' + i;
    // on a slow phone, each text takes some milliseconds
    let texts = 0;
    document.createElement = function (name) {
      for (const end = performance.now() + 3; performance.now() < end; );
      texts++;
      return Document.prototype.createElement.call(this, name);
    };
    let shown = false;
    e.showWhenPainted(tree, () => (shown = true));
    const inFrames = [];
    while (!shown) {
      const before = texts;
      await new Promise(requestAnimationFrame);
      inFrames.push(texts - before);
    }
    delete document.createElement;
    return inFrames;`);
  // the first measurement of a text needs one more canvas
  expect(painted.reduce((sum, texts) => sum + texts)).toBeGreaterThanOrEqual(40);
  // With fewer than 20 per frame, the work has been spread over at least three frames.
  expect(Math.max(...painted)).toBeLessThan(20);
});

test('a tint darkens a picture, but brightens it while it glows, also when the scene changes in every frame', async () => {
  await run(`root(); window.wave = put(new e.Wave(), 300, 300, { frame: 'red', motion: 'still' }); wave.node.color = 0x0000ff;`);
  // The handler stays for the life of the page, so it checks `valid` before it touches a node
  // whose scene may be gone.
  await run(`const other = put(new e.Sprite(), 900, 300, { frame: 'red' }).node;
    e.loop.beforeDraw(() => other.valid && (other.visible = !other.visible));`);
  await settle(20);
  const seen = [(await look()).at(300, 300)];
  for (const glows of [true, false]) {
    await run(`wave.glows = ${glows};`);
    seen.push((await look()).at(300, 300));
  }
  // Red multiplied by blue leaves black, which `at` reports as sea. The third value shows that
  // switching the glow off brings the dark tint back.
  expect(seen).toEqual(['sea', 'blue', 'sea']);
  // The spot lies 10 above the middle and reaches 12. The point at 310 is its center and glows
  // blue; the one at 290 is 20 away and keeps the picture's own red.
  await run('wave.glows = true; wave.spot = { x: 0, y: 10, reach: 12 }; wave.flash = 0;');
  const { at } = await look();
  expect([at(300, 310), at(300, 290)]).toEqual(['blue', 'red']);
});

test('particles stay behind a moving node, but attached particles move with it', async () => {
  await run(`root(); window.carriers = [false, true].map((attached, i) => {
    const carrier = e.scene.root.add(new e.Node());
    carrier.setPosition(200, 200 + i * 200);
    carrier.angle = 90;
    const node = carrier.add(new e.Node());
    node.addComponent(Object.assign(new e.Particles(), { attached, asset: { picture: 'red', duration: 0, max: 1, rate: 0,
      life: [99, 99], speed: [0, 0], angle: [0, 0], scale: [1, 1], opacity: [255, 255] } }));
    return carrier;
  })`);
  // The single particle of each carrier must exist before the carriers move, or both would appear
  // at the new place.
  await settle();
  await run('for (const c of carriers) { c.x = 900; c.scaleX = -2 }');
  const { at } = await look();
  // The lower pair is the attached one. The carriers are also turned, mirrored and enlarged, and
  // neither particle may end up elsewhere because of that.
  expect([at(200, 200), at(900, 200), at(200, 400), at(900, 400)]).toEqual(['red', 'sea', 'sea', 'red']);
});

test('time in the background is counted once', async () => {
  const [away, told] = await run<[number, number]>(`
    const next = requestAnimationFrame;
    const held = [];
    // browsers draw no frames for a hidden page
    window.requestAnimationFrame = draw => (app.shown ? next(draw) : held.push(draw));
    const seen = [];
    const clock = e.timers.every(0.1, seconds => seen.push(seconds));
    const since = performance.now();
    app.setShown(false);
    await new Promise(done => setTimeout(done, 1500));
    app.setShown(true);
    const away = (performance.now() - since) / 1000;
    window.requestAnimationFrame = next;
    held.forEach(next);
    while (!seen.length) await new Promise(next);
    e.timers.stop(clock);
    return [away, seen[0]]`);
  // Counting the pause twice would give a ratio near 2, and leaving it out a ratio near 0.
  expect(told / away).toBeGreaterThan(0.9);
  expect(told / away).toBeLessThan(1.5);
});

test('after the window was very small, texts are sharp again and buttons can still be hit', async () => {
  const scene = `root(); window.taps = 0;
    put(new e.Label(), 640, 300, { text: '大海鱼 Sharp', size: 60 });
    const b = put(new e.Button(), 200, 200, { frame: 'red', onClick: () => taps++ });`;
  await run(scene);
  // With 120 pixels for 720 units, a unit is at most a sixth of a pixel, so a text of size 60
  // shrinks to 10 pixels. Texts kept at that size would look blurred later.
  await page.setViewportSize({ width: 1000, height: 120 });
  const strip = await look();
  expect(strip.at(200, 200)).toBe('red');
  // Converts game coordinates to pixels in the same way as `at`, with the current position of the
  // game.
  const tap = async (x: number, y: number): Promise<void> => {
    const { left, top, unit } = await run<{ left: number; top: number; unit: number }>('return page');
    await page.mouse.click(left + x * unit, top + (720 - y) * unit);
  };
  await tap(200, 200);
  await page.setViewportSize({ width: 1400, height: 1000 });
  const resized = await look();
  await tap(200, 200);
  // on the black bar beside the game
  await page.mouse.click(700, 5);
  // One tap in the small window and one in the large one count; the click on the bar must not.
  expect(await run('return taps')).toBe(2);
  await run(scene);
  const fresh = await look();
  // Compares every byte with a scene that was built at this size, so even a slightly blurred text
  // would be found.
  expect(Buffer.compare(Buffer.from(resized.data), Buffer.from(fresh.data))).toBe(0);
  await page.setViewportSize({ width: 1280, height: 720 });
});

// The game is 720 units high and between 960 and 1760 wide. At 1200 × 360 a unit is 0.5 pixels, so
// the widest game takes 880 pixels and leaves 160 on each side. At 600 × 800 the width is the
// limit, and the rest stays empty above and below.
test.each([
  [960, 720, 960, 0],
  [600, 800, 960, 0],
  [1440, 720, 1440, 0],
  [880, 360, 1760, 0],
  [1200, 360, 1760, 160],
])(
  'in a window of %d × %d pixels, the game is %d units wide and begins %d pixels from the left edge',
  async (width, height, units, left) => {
    await page.setViewportSize({ width, height });
    await start();
    expect(await run('return [e.view.width, page.left]')).toEqual([units, left]);
    // The two pictures sit exactly in the lower corners, so they would be cut off or away from the
    // edge if the reported width were wrong.
    await run(`root(); for (const x of [16, e.view.width - 16]) put(new e.Sprite(), x, 16, { frame: 'red' })`);
    await page.waitForFunction('!e.resources.busy');
    const { at } = await look();
    expect([at(4, 4), at(units - 4, 4), at(units / 2, 4)]).toEqual(['red', 'red', 'sea']);
  },
  30_000,
);

test('a phone that is opened upright fills its screen as soon as it is turned, however often, and tells where its camera is', async () => {
  const upright = { width: 390, height: 664 };
  const sideways = { width: 844, height: 342 };
  const phone = await page.context().browser()!.newPage({ viewport: upright, hasTouch: true });
  const tools = await phone.context().newCDPSession(phone);
  // Unlike startOn, this doesn't wait for `put` yet, because the phone has to be turned first.
  await phone.goto(server.resolvedUrls!.local[0], { waitUntil: 'networkidle' });
  await tools.send('Emulation.setSafeAreaInsetsOverride', { insets: { right: 59 } });
  for (const size of [sideways, upright, sideways]) await phone.setViewportSize(size);
  // The height of 342 gives a unit of 0.475 pixels, so 1760 units take 836 of the 844 pixels. Of
  // the 59 pixels at the camera, 4 lie on the bar; the other 55 are about 116 units.
  await phone.waitForFunction('"put" in window');
  // the widest game has 22:9, which leaves 4 pixels on both sides
  expect(await phone.evaluate('[e.view.width, Math.round(page.left), page.top, e.view.cover]')).toEqual([1760, 4, 0, 116]);
  await phone.close();
});

test('a game that has loaded in a hidden frame fills it as soon as it is shown, even if the frame slides open', async () => {
  const portal = await page.context().browser()!.newPage();
  const frame = (style: string) => `<iframe style="${style}" src="${server.resolvedUrls!.local[0]}"></iframe>`;
  // Four ways in which a portal can hide a frame: not laid out at all, without width, without
  // height, or a single pixel in size.
  await portal.setContent(frame('display: none') + frame('width: 0') + frame('height: 0') + frame('width: 1px; height: 1px'));
  await portal.waitForLoadState('networkidle');
  await portal.evaluate(
    `for (const frame of document.querySelectorAll('iframe')) frame.style = 'border: 0; width: 400px; height: 200px; transition: 0.5s'`,
  );
  // The first entry is the portal itself. In a frame of 400 × 200 pixels the game is 1440 units
  // wide, so a size measured while the frame still slides open would give another width.
  for (const game of portal.frames().slice(1)) {
    await game.waitForFunction('"put" in window');
    expect(await game.evaluate('[e.view.width, e.view.cover, page.left]')).toEqual([1440, 0, 0]);
  }
  await portal.close();
});

test('text from an input method changes the box only when it is complete; a tap elsewhere keeps it', async () => {
  await page.setViewportSize({ width: 1280, height: 720 });
  await start();
  // The box stays in `window.box`, and the following tests about typing use it again.
  await run(`root(); window.said = [];
    const note = what => [{ method: box => said.push(what + ' ' + box.text) }];
    const node = e.scene.root.add(new e.Node()); node.setPosition(640, 360); node.setSize(300, 50);
    window.box = Object.assign(new e.EditBox(), { change: note('change'), ended: note('ended') }); node.addComponent(box)`);
  // Takes the messages out of the list, so each call returns what has been said since the last
  // one.
  const said = (): Promise<string> => run('return said.splice(0).join()');
  const keys = await page.context().newCDPSession(page);
  const compose = (text: string): Promise<unknown> =>
    keys.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length });
  await page.mouse.click(640, 360);
  await page.keyboard.type('a');
  expect(await said()).toBe('change a');
  await compose('yu');
  // An unfinished composition must not be reported, or the game would receive the letters yu on
  // the way to 鱼.
  expect(await said()).toBe('');
  await keys.send('Input.insertText', { text: '鱼' });
  expect(await said()).toBe('change a鱼');
  await page.keyboard.press('Enter');
  expect([await said(), await page.locator('input').count()]).toEqual(['ended a鱼', 0]);
  await page.mouse.click(640, 360);
  await compose('hai');
  await page.mouse.click(100, 100);
  // Here the composition is cut off by the tap, and what was typed so far is kept: first the
  // change is told, then the end.
  expect([await said(), await run('return box.text')]).toEqual(['change a鱼hai,ended a鱼hai', 'a鱼hai']);
});

test('the keyboard stays until the finger that ends the typing is lifted, because the page moves when it closes', async () => {
  // Whether the box is editing, and how many input elements exist. The two can differ, and that
  // difference is the subject of this test.
  const state = (): Promise<unknown[]> => Promise.all([run('return box.isEditing'), page.locator('input').count()]);
  await page.mouse.click(640, 360);
  const seen = [await state()];
  for (const act of ['move', 'down', 'up'] as const) {
    await (act === 'move' ? page.mouse.move(100, 100) : page.mouse[act]());
    seen.push(await state());
  }
  // Pressing ends the typing but leaves the input element, which keeps the keyboard open. Lifting
  // removes it.
  expect(seen).toEqual([
    [true, 1],
    [true, 1],
    [false, 1],
    [false, 0],
  ]);
});

test.each([
  ['Escape', 'back'],
  ['Enter', 'enter'],
])('the first press of %s ends the typing, and only the next one reaches the game', async (key, name) => {
  // The list also serves as the key under which the listener is removed at the end.
  await run('window.pressed = []; e.keys.on(name => pressed.push(name), pressed); box.edit()');
  // an input method uses the key itself; some browsers report it after the composition has ended
  for (const used of ['isComposing: true', 'keyCode: 229'])
    await run(`document.activeElement.dispatchEvent(new KeyboardEvent('keydown', { key: '${key}', bubbles: true, ${used} }))`);
  // Both events belong to the input method, so neither of them may end the typing.
  expect(await run('return box.isEditing')).toBe(true);
  // held down, the key repeats
  await page.keyboard.down(key);
  // A second press without a release in between is sent as a repeat. It arrives when the typing
  // has already ended, and still must not reach the game.
  await page.keyboard.down(key);
  await page.keyboard.up(key);
  expect(await run('return [box.isEditing, pressed.join()]')).toEqual([false, '']);
  await page.keyboard.press(key);
  expect(await run('e.keys.off(pressed); return pressed.join()')).toBe(name);
});

test('an on-screen keyboard does not shrink the game, even if the phone is turned, and hiding it ends the typing', async () => {
  await run('box.edit()');
  const units: number[] = [];
  const typing: boolean[] = [];
  // The steps are a keyboard that opens, the phone turned upright, turned back, and the keyboard
  // closed.
  for (const [width, height] of [
    [1280, 300],
    [720, 1000],
    [1280, 300],
    [1280, 720],
  ] as const) {
    await page.setViewportSize({ width, height });
    await settle();
    units.push(await run('return page.unit'));
    typing.push(await run('return box.isEditing'));
  }
  // A height of 300 would shrink the unit to about 0.42 if it were taken for a smaller window.
  expect([units[0], units.at(-1)]).toEqual([1, 1]);
  expect(typing).toEqual([true, true, true, false]);
});

/** Opens the page on another device. */
async function startOn(device: BrowserContextOptions): Promise<Page> {
  // Each device has its own context, and with it its own history and touch support. The caller
  // closes the context.
  const context = await page.context().browser()!.newContext(device);
  const game = await context.newPage();
  await game.goto(server.resolvedUrls!.local[0]);
  await game.waitForFunction('"put" in window');
  return game;
}

test('a tap on the game does not also click the page that it opens', async () => {
  const phone = await startOn({ hasTouch: true, isMobile: true });
  const clicks: string[] = [];
  phone.on('console', line => clicks.push(line.text()));
  // The button covers the page while the finger is being lifted, so the click that browsers send
  // after a tap would land on it.
  await phone.evaluate(`screen.canvas.addEventListener('pointerup', () => {
    const button = document.createElement('button');
    button.style.cssText = 'position:fixed;inset:0;z-index:1';
    button.onclick = () => console.log('click ' + taps);
    document.body.append(button);
  }); window.taps = 0`);
  for (const taps of [1, 2]) {
    await phone.evaluate(`taps = ${taps}`);
    await phone.touchscreen.tap(100, 100);
  }
  // The text carries the number of the tap. The first tap must not click the new button, while the
  // second one, made on purpose, must.
  await expect.poll(() => clicks).toEqual(['click 2']);
  await phone.context().close();
});

test.each([
  // one press after the start, and two more for each touch
  ['on a phone', true, 5],
  ['at a computer', false, 1],
])('%s, the browser’s back button presses the back key before it leaves the page', async (_, isPhone, presses) => {
  const game = await startOn({ hasTouch: isPhone, isMobile: isPhone });
  const pressed: string[] = [];
  game.on('console', line => pressed.push(line.text()));
  await game.evaluate('e.keys.on(name => console.log(name))');
  for (let i = 0; i < 2; i++) await (isPhone ? game.touchscreen.tap(100, 100) : game.mouse.click(100, 100));
  for (let i = 1; i <= presses; i++) {
    await pressBack(game);
    // Waits for each press before the next one, so that every step back is counted by itself.
    await expect.poll(() => pressed).toEqual(Array(i).fill('back'));
  }
  // The presses kept for the game are used up, so this one leads to the empty page with which the
  // tab began.
  await pressBack(game);
  await game.waitForURL('about:blank');
  await game.context().close();
});

test('the browser’s forward button does not press the back key', async () => {
  const game = await startOn({ hasTouch: true, isMobile: true });
  await game.touchscreen.tap(100, 100);
  await game.evaluate('window.pressed = []; e.keys.on(name => pressed.push(name)); undefined');
  // The timeout lets the game's own handlers for the same event finish before the next step.
  for (const way of ['back', 'forward'])
    await game.evaluate(
      `new Promise(done => { addEventListener('popstate', () => setTimeout(done), { once: true }); history.${way}() })`,
    );
  expect(await game.evaluate('pressed')).toEqual(['back']);
  await game.context().close();
});

// the last test, because only a restart helps the page after it
test('a picture that a newer build has removed is not requested again before the load fails', async () => {
  expect(await load('gone')).toContain('404');
  // A 404 is final, unlike the 503 of /lost.png, which is worth a second request.
  expect(asked.filter(path => path === '/gone.png')).toHaveLength(1);
});
