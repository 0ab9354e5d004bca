import type * as Pixi from 'pixi.js';

/**
 * The drawing library, present only where there is a screen. Nodes and widgets draw when it is set and
 * keep all their state themselves, so that the same code runs in tests without a browser.
 */
export let pixi: typeof Pixi | null = null;

export function setPixi(library: typeof Pixi | null): void {
  pixi = library;
}
