import type { Container, Texture, TextureSource } from 'pixi.js';
import { now } from './clock.ts';
import type { Page } from './frame.ts';
import { runningRoot } from './node.ts';
import { heldPages } from './prefab.ts';

/** ms that a page stays without use: a fish or a dialog may well come again. */
const STAY = 5000;

/** What anything in the running scene draws from, hidden or not. */
function drawnFrom(): Set<TextureSource> {
  const sources = new Set<TextureSource>();
  const look = (drawing: Container): void => {
    const { texture } = drawing as { texture?: Texture };
    if (texture) sources.add(texture.source);
    for (const child of drawing.children) look(child as Container);
  };
  const view = runningRoot()?.view;
  if (view) look(view);
  return sources;
}

/** Those of the pages that are there and that nothing needs. */
export function unused(pages: Iterable<Page>): Page[] {
  const held = heldPages();
  const sources = drawnFrom();
  return [...pages].filter(page => page.state === 'ready' && !held.has(page) && !sources.has(page.source!));
}

/** Releases what has been without use for a while. */
export function tidy(pages: readonly Page[]): void {
  const time = now();
  const loading = pages.some(page => page.state === 'loading');
  const idle = new Set(unused(pages));
  for (const page of pages) {
    if (!idle.has(page)) page.used = time;
    // what came first waits for what comes last
    else if (loading && page.asked > page.used) page.asked = time;
    else if (time - Math.max(page.asked, page.used) > STAY) page.release();
  }
}

/** A scene has ended: what it used stays only if the next one uses it too. */
export function forgetUse(pages: readonly Page[]): void {
  for (const page of pages) if (page.used >= page.asked) page.used = page.asked = 0;
}
