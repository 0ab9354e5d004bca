import type { Rect } from './geometry.ts';

/** The visible window: always 720 units high, its width follows the screen between 4:3 and 22:9 and is fixed at start. */
export const HEIGHT = 720;
const NARROWEST = (HEIGHT * 4) / 3;
const WIDEST = (HEIGHT * 22) / 9;

export const view = {
  width: 1280,
  height: HEIGHT,
  /** Fixes the width for a screen of these proportions. */
  fit(screenWidth: number, screenHeight: number): void {
    const wanted = screenHeight > 0 ? (HEIGHT * screenWidth) / screenHeight : 1280;
    view.width = Math.round(Math.min(Math.max(wanted, NARROWEST), WIDEST));
  },
};

/** Where the window lies in the page, and how many CSS pixels a unit has; the screen keeps it. */
export const page = { left: 0, top: 0, unit: 1 };

/** A box of the window in CSS pixels of the page. */
export const toPage = (r: Rect): { left: number; top: number; width: number; height: number } => ({
  left: page.left + r.x * page.unit,
  top: page.top + (HEIGHT - r.y - r.height) * page.unit,
  width: r.width * page.unit,
  height: r.height * page.unit,
});
