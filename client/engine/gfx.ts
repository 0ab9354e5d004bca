import type { TextureSource } from 'pixi.js';

type Pixi = typeof import('./pixi.ts');

/**
 * PixiJS, or null without a screen. Nodes and widgets keep all their state themselves and draw only when it is set,
 * so that the same code runs in tests without a browser.
 */
export let pixi: Pixi | null = null;

export function setPixi(library: Pixi | null): void {
  pixi = library;
}

/** Access to the GPU's memory. `screen.ts` sets these functions. */
export const memory = {
  /** Copies the pixels immediately, so that the image can be freed. */
  upload(_source: TextureSource, _image: ImageBitmap): void {},
  drop(_source: TextureSource): void {},
};
