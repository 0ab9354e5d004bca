import type { Container, Texture, TextureSource } from 'pixi.js';
import type { Page } from './frame.ts';
import { loop, RATE } from './loop.ts';
import { runningRoot } from './node.ts';
import { heldPages } from './prefab.ts';

/** Unused pages are kept for this many steps, because the same fish or dialog often comes again. */
const STAY = 5 * RATE;

/** All textures that the running scene uses, also in hidden nodes. */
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

/** Loaded pages that nothing uses. */
export function unused(pages: Iterable<Page>): Page[] {
  const held = heldPages();
  const sources = drawnFrom();
  return [...pages].filter(page => page.state === 'ready' && !held.has(page) && !sources.has(page.source!));
}

/** Frees pages that have been unused for a while. While something is `loading`, pages that have already arrived for it are kept. */
export function tidy(pages: Iterable<Page>, loading: boolean): void {
  const idle = new Set(unused(pages));
  for (const page of pages) {
    if (!idle.has(page)) page.used = loop.step;
    else if (loading && page.asked > page.used) page.asked = loop.step;
    else if (loop.step - Math.max(page.asked, page.used) > STAY) page.release();
  }
}
