import type { Application, Container, WebGLRenderer } from 'pixi.js';
import { app } from '#platform/app';
import { audio } from './audio.ts';
import { now } from './clock.ts';
import { watchContext } from './context.ts';
import { setTextField } from './editbox.ts';
import { present } from './frame.ts';
import type { Point } from './geometry.ts';
import { memory, setPixi } from './gfx.ts';
import { keys } from './keys.ts';
import { repaintTexts } from './label.ts';
import { loop } from './loop.ts';
import { listenToMouse } from './mouse.ts';
import { hasUnstarted } from './node.ts';
import { pageField } from './pagefield.ts';
import { resources } from './resources.ts';
import { onSceneChange } from './scene.ts';
import { timers } from './scheduler.ts';
import { touch } from './touch.ts';
import { tidy } from './upkeep.ts';
import { HEIGHT, page, view } from './view.ts';

/**
 * Sets the width of the window. Call it before the packages load, because they use it. A phone that is held upright has to be
 * turned first: the browser's bars are larger on one side then, so its size doesn't tell how much space the game will have. A frame
 * that is hidden, for example behind an advertisement, has no size yet or only a pixel, and may slide open when it is shown.
 */
export async function fixWindow(): Promise<void> {
  const unready = matchMedia('(orientation: portrait) and (pointer: coarse), (max-width: 99px), (max-height: 99px)');
  const area = (): number => window.innerWidth * window.innerHeight;
  let last = area();
  while (unready.matches || area() !== last) {
    last = area();
    // the browser only updates the size when it draws a frame
    await new Promise(drawn => setTimeout(() => requestAnimationFrame(drawn), 100));
  }
  view.fit(window.innerWidth, window.innerHeight, coveredByCamera());
}

/** Width of the page's edge that a phone's camera can cover. The phone can be held either way, so both edges count alike. */
function coveredByCamera(): number {
  const probe = document.createElement('div');
  probe.style.cssText = 'position:fixed;width:max(env(safe-area-inset-left, 0px), env(safe-area-inset-right, 0px))';
  document.body.appendChild(probe);
  const { width } = probe.getBoundingClientRect();
  probe.remove();
  return width;
}

const toUnits = (clientX: number, clientY: number): Point => ({
  x: (clientX - page.left) / page.unit,
  y: HEIGHT - (clientY - page.top) / page.unit,
});

/** Loads PixiJS. From then on, pictures can be downloaded. */
export async function loadPixi(): Promise<typeof import('./pixi.ts')> {
  const pixi = await import('./pixi.ts');
  setPixi(pixi);
  return pixi;
}

export async function startScreen(
  host: HTMLElement,
  options: { background?: number; still?: boolean } = {},
): Promise<Application> {
  const pixi = await loadPixi();
  const screen = new pixi.Application();
  await screen.init({
    width: view.width,
    height: HEIGHT,
    background: options.background ?? 0x0a2f66,
    antialias: false,
    autoStart: false,
    sharedTicker: false,
    preference: 'webgl',
    powerPreference: 'high-performance',
    // pixi.ts imports the extensions that the game needs
    skipExtensionImports: true,
  });
  useMemory(screen);
  timers.every(1, () => tidy(present, resources.busy));
  const canvas = screen.canvas;
  canvas.style.position = 'absolute';
  canvas.style.touchAction = 'none';
  host.appendChild(canvas);

  // true if something may have changed since the last drawing
  let stale = true;
  let fitted = { width: 0, height: 0 };
  const fitCanvas = (): void => {
    stale = true;
    fitted = { width: window.innerWidth, height: window.innerHeight };
    const sharp = Math.min(window.devicePixelRatio || 1, 2);
    const scale = Math.max(0.05, Math.min(window.innerWidth / view.width, window.innerHeight / HEIGHT));
    page.unit = scale;
    page.left = (window.innerWidth - view.width * scale) / 2;
    page.top = (window.innerHeight - HEIGHT * scale) / 2;
    screen.renderer.resolution = scale * sharp;
    screen.renderer.resize(view.width, HEIGHT);
    repaintTexts(scale * sharp);
    Object.assign(canvas.style, {
      left: `${page.left}px`,
      top: `${page.top}px`,
      width: `${view.width * scale}px`,
      height: `${HEIGHT * scale}px`,
    });
  };
  // an on-screen keyboard also changes the height, but must not resize the game
  window.addEventListener('resize', () => {
    const { innerWidth, innerHeight } = window;
    if (!keys.typing || innerWidth !== fitted.width || innerHeight > fitted.height) fitCanvas();
  });
  fitCanvas();

  // in our coordinates, the origin is the lower left corner
  const world = new pixi.Container();
  world.y = HEIGHT;
  screen.stage.addChild(world);
  onSceneChange((root, old) => {
    if (old?.view && !old.view.destroyed) world.removeChild(old.view);
    world.addChild(root.view as Container);
  });

  for (const type of ['pointerdown', 'pointermove', 'pointerup'])
    canvas.addEventListener(type, () => {
      stale = true;
    });
  listenToFingers(canvas);
  listenToKeys();
  listenToVisibility();
  setTextField(pageField(host));
  watchContext(screen);
  audio.start();
  for (const type of ['pointerdown', 'pointerup', 'keydown']) window.addEventListener(type, () => audio.wake(), true);

  let last = performance.now();
  // the time in the background has already been reported
  app.onShow(() => {
    last = performance.now();
  });
  const frame = (time: number): void => {
    requestAnimationFrame(frame);
    const seconds = Math.max(0, time - last) / 1000;
    last = Math.max(last, time);
    if (!app.shown) return;
    const { step } = loop;
    loop.frame(seconds);
    stale ||= loop.step !== step;
    if (!stale || hasUnstarted()) return;
    stale = false;
    screen.render();
  };
  // with `still`, the caller runs the steps and draws
  if (!options.still) requestAnimationFrame(frame);
  return screen;
}

/** Keeps pictures only in the GPU's memory. */
function useMemory({ stage, renderer }: Application): void {
  const { texture } = renderer as WebGLRenderer;
  memory.upload = (source, image) => {
    source.unload();
    Object.assign(source, { resource: image, uploadMethodId: 'image' });
    texture.initSource(source);
    // if the texture is drawn without pixels, it is empty
    Object.assign(source, { resource: null, uploadMethodId: 'none' });
  };
  memory.drop = source => {
    source.unload();
    // PixiJS prepares its draw calls in advance, so it has to prepare them again
    if (stage.renderGroup) stage.renderGroup.structureDidChange = true;
  };
}

function listenToFingers(canvas: HTMLCanvasElement): void {
  // fingers get small ids; the left mouse button is 0
  const fingers = new Map<number, number>();
  const free = (): number => {
    let id = 0;
    while ([...fingers.values()].includes(id)) id++;
    return id;
  };
  const follow = (e: PointerEvent): void => {
    const at = toUnits(e.clientX, e.clientY);
    const id = fingers.get(e.pointerId);
    // if several mouse buttons are pressed, the browser only reports the first and the last change as "down" and "up"
    const changed = e.button === 0;
    const pressed = (e.buttons & 1) === 1;
    if (id !== undefined && pressed) return touch.move(id, at);
    if (id !== undefined) {
      fingers.delete(e.pointerId);
      // without a change, the button was released while the browser wasn't looking
      return changed ? touch.end(id, at) : touch.cancel(id, at);
    }
    if (!changed || !pressed) return;
    e.preventDefault();
    canvas.setPointerCapture(e.pointerId);
    const next = free();
    fingers.set(e.pointerId, next);
    touch.start(next, at);
  };
  for (const type of ['pointerdown', 'pointermove', 'pointerup'] as const) canvas.addEventListener(type, follow);
  canvas.addEventListener('pointercancel', e => {
    const id = fingers.get(e.pointerId);
    fingers.delete(e.pointerId);
    if (id !== undefined) touch.cancel(id, toUnits(e.clientX, e.clientY));
  });
  canvas.addEventListener('contextmenu', e => e.preventDefault());
  // otherwise a tap also clicks what it has opened above the canvas
  canvas.addEventListener('touchend', e => e.preventDefault());
  listenToMouse(canvas, toUnits);
}

/** Code of all keys that an input method has handled. Safari only reports them after the composition has ended. */
const HANDLED = 229;
const KEY_NAMES: Record<string, string> = { Escape: 'back', GoBack: 'back', BrowserBack: 'back', Shift: 'shift', Enter: 'enter' };

/**
 * How many history entries the page adds. The back button of a phone closes dialogs. At a computer, it should soon leave the page,
 * and also in a frame, which shares the history of the page around it.
 */
const mostEntries = (): number => (window.parent === window && matchMedia('(pointer: coarse)').matches ? 9 : 1);

function listenToKeys(): void {
  window.addEventListener('keydown', e => {
    // input methods use Escape and Enter themselves
    if (e.repeat || e.isComposing || e.keyCode === HANDLED) return;
    const name = KEY_NAMES[e.key] ?? (/^[a-z]$/i.test(e.key) ? e.key.toLowerCase() : '');
    if (name) keys.press(name);
  });
  let ended = false;
  app.onEnd(() => {
    ended = true;
  });
  // Until the game ends, extra history entries keep the browser's back button from leaving the page. Browsers skip entries that a page
  // adds without a touch, and Firefox stops only once for all entries of the same touch. So each touch adds some. The entries are
  // numbered in their state.
  const entry = (): number => Number(history.state) || 0;
  let last = entry();
  const addEntries = (count: number): void => {
    for (let i = 0; i < count && !ended && entry() < mostEntries(); i++) history.pushState(entry() + 1, '');
    last = entry();
  };
  // the player may already have touched the page, to accept the agreement
  if (!entry()) addEntries(1);
  // a mouse can have a back button, too
  window.addEventListener('pointerup', ({ button }) => button === 0 && addEntries(2), true);
  window.addEventListener('popstate', () => {
    // stops at the page's first entry, because there may be none before it
    if (ended) return history.go(-entry() || -1);
    // the browser's forward button comes here, too
    const isBack = entry() < last;
    last = entry();
    if (isBack) keys.press('back');
  });
}

function listenToVisibility(): void {
  let since = now();
  app.onHide(() => {
    since = now();
    touch.cancelAll();
    audio.hide(true);
  });
  app.onShow(() => {
    audio.hide(false);
    loop.lose((now() - since) / 1000);
  });
  app.onEnd(() => audio.stopAll());
}
