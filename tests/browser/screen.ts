import type { Page } from 'playwright-core';
import type { Node, Rect } from '#engine';
import { eventually } from './player.ts';

/** Functions to read and click the game. A canvas has no text to search, so they ask the engine of the running game. */

interface Look {
  scene: string;
  /** All texts in drawing order, with their boxes in game units. */
  texts: { text: string; box: Rect }[];
}

/** An expression for the page that imports one of the game's scripts. Their address is different in each build. */
export const script = (name: string): string => `import(document.querySelector('script[src]').src.replace('boot', '${name}'))`;

/** Runs a function with the page's engine. Waits for the canvas, because an earlier import could load an outdated engine. */
const withEngine = <T>(page: Page, task: (engine: typeof import('#engine')) => T): Promise<Awaited<T> | null> =>
  page.evaluate<Awaited<T> | null>(`document.querySelector('canvas') && ${script('engine')}.then(${task})`).catch(() => null);

/** Runs in the page. */
function lookAt({ scene }: typeof import('#engine')): Look {
  const textsOf = (node: Node): Look['texts'] => {
    if (!node.active || !node.visible || node.opacity === 0) return [];
    const own = node.components.flatMap(part => ('text' in part && part.text ? [String(part.text)] : []));
    const below = [...node.children].sort((a, b) => a.z - b.z).flatMap(textsOf);
    return [...own.map(text => ({ text, box: node.worldBox() })), ...below];
  };
  return { scene: scene.name, texts: textsOf(scene.root) };
}

/** What the page shows, or null while it is loading. */
const glance = (page: Page): Promise<Look | null> => withEngine(page, lookAt);

export const sceneOf = async (page: Page): Promise<string | undefined> => (await glance(page))?.scene;
export const inScene = (page: Page, name: string) => eventually(async () => (await sceneOf(page)) === name, `the scene ${name}`);

export const shows = async (page: Page, part: string): Promise<boolean> =>
  !!(await glance(page))?.texts.some(({ text }) => text.includes(part));
export const shown = (page: Page, part: string, seconds?: number) => eventually(() => shows(page, part), `"${part}"`, seconds);

/** Converts a position in the game to one in the page. */
export function inPage(page: Page, { x, y }: { x: number; y: number }): [number, number] {
  const { width, height } = page.viewportSize()!;
  const unit = Math.min(width / 1280, height / 720);
  return [(width - 1280 * unit) / 2 + x * unit, (height - 720 * unit) / 2 + (720 - y) * unit];
}

/** Runs in the page: waits for a few steps of the game. */
function fewSteps({ timers }: typeof import('#engine')): Promise<void> {
  return new Promise(done => {
    const timer = timers.every(0.08, () => done(timers.stop(timer)));
  });
}
/** Waits for a few steps of the game, or until the page is reloaded. */
const nextSteps = (page: Page): Promise<unknown> => withEngine(page, fewSteps);

/** The box of the topmost text with this caption, as soon as it doesn't move any more. */
export function atRest(page: Page, caption: string): Promise<Rect> {
  const boxOf = async () => (await glance(page))?.texts.findLast(({ text }) => text === caption)?.box;
  return eventually(async () => {
    const first = await boxOf();
    await nextSteps(page);
    return first?.width && JSON.stringify(first) === JSON.stringify(await boxOf()) ? first : null;
  }, `the caption "${caption}"`);
}

export const click = (page: Page, box: Rect): Promise<void> =>
  page.mouse.click(...inPage(page, { x: box.x + box.width / 2, y: box.y + box.height / 2 }));

/** Clicks a caption. */
export const press = async (page: Page, caption: string): Promise<void> => click(page, await atRest(page, caption));

/** Runs in the page. Nothing is idle while there is a waiting layer, because it blocks all clicks. */
function isIdle({ scene, resources }: typeof import('#engine')): boolean {
  const waits = (node: Node): boolean => node.active && (/waiting/.test(node.name) || node.children.some(waits));
  return !resources.busy && !waits(scene.root);
}

/** Waits until everything has loaded and is visible. */
export async function settled(page: Page): Promise<void> {
  const idle = () => withEngine(page, isIdle);
  await eventually(async () => (await idle()) && (await nextSteps(page).then(idle)), 'the loads to end');
}

/** Runs in the page. */
function dialogsOf({ scene }: typeof import('#engine')): string[] {
  const layers = (node: Node): Node[] => (node.name === 'dialogs' ? [node] : node.children.flatMap(layers));
  const dialogs = layers(scene.root).flatMap(layer => [...layer.children].sort((a, b) => a.z - b.z));
  return dialogs.filter(({ active, name }) => active && !/prompt_text_bar|waiting/.test(name)).map(({ name }) => name);
}
/** Names of the open dialogs. The topmost one is last. */
export const openDialogs = async (page: Page): Promise<string[]> => (await withEngine(page, dialogsOf)) ?? [];

/** Closes all dialogs with the back key. Each press must close one. */
export async function backToHall(page: Page): Promise<void> {
  await settled(page);
  for (const dialog of (await openDialogs(page)).reverse()) {
    await page.keyboard.press('Escape');
    await eventually(async () => !(await openDialogs(page)).includes(dialog), `${dialog} to close`);
  }
  await settled(page);
}

/** Runs in the page. If several buttons have the same name, their keys contain a number. */
function buttonsOf({ scene, Button }: typeof import('#engine')) {
  const below = (node: Node): Node[] =>
    node.active ? [...(node.get(Button) ? [node] : []), ...node.children.flatMap(below)] : [];
  const all = below(scene.root);
  return all.map(node => {
    const nth = all.filter(({ name }) => name === node.name).indexOf(node);
    return { name: node.name, key: nth ? `${node.name} ${nth + 1}` : node.name, box: node.worldBox() };
  });
}
/** All buttons that are completely visible. */
export async function hallButtons(page: Page) {
  const all = (await withEngine(page, buttonsOf)) ?? [];
  return all.filter(({ box }) => box.x >= 0 && box.x + box.width <= 1280);
}
