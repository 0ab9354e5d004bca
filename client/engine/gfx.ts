import type * as Pixi from 'pixi.js';

/**
 * The drawing library, present only where there is a screen. Nodes and widgets draw when it is set and
 * keep all their state themselves, so that the same code runs in tests without a browser.
 */
export let pixi: typeof Pixi | null = null;

export function setPixi(library: typeof Pixi | null): void {
  pixi = library;
}

/** The drawing memory; the screen fills this in. */
export const memory = {
  /** Copies the pixels there at once; the image is not needed any more. */
  upload(_source: Pixi.TextureSource, _image: ImageBitmap): void {},
  drop(_source: Pixi.TextureSource): void {},
};
