import type { Rect } from './geometry.ts';

/** The visible area. It is always 720 units high. Its width depends on the screen, from 4:3 to 22:9, and never changes after the start. */
export const HEIGHT = 720;
const NARROWEST = (HEIGHT * 4) / 3;
const WIDEST = (HEIGHT * 22) / 9;

export const view = {
  width: 1280,
  height: HEIGHT,
  /** Distance from the left and right edge that a phone's camera can cover. */
  cover: 0,
  /** Sets the width for a screen. `cover` is the part of its left and right edge that a camera can cover. */
  fit(screenWidth: number, screenHeight: number, cover = 0): void {
    const wanted = screenHeight > 0 ? (HEIGHT * screenWidth) / screenHeight : 1280;
    view.width = Math.round(Math.min(Math.max(wanted, NARROWEST), WIDEST));
    const unit = Math.min(screenWidth / view.width, screenHeight / HEIGHT);
    view.cover = Math.max(0, Math.round((cover - screenWidth / 2) / unit + view.width / 2));
  },
};

/** Position of the game in the HTML page, and CSS pixels per unit. Updated by `screen.ts`. */
export const page = { left: 0, top: 0, unit: 1 };

/** How far a finger can slip during a tap, in CSS pixels. Phones themselves allow about as much. */
const TAP_SLIP = 8;
/** The same distance in units. A finger that has moved further isn't tapping, but scrolls or aims. */
export const tapSlip = (): number => TAP_SLIP / page.unit;

/** Converts a rectangle to CSS pixels of the HTML page. */
export const toPage = (r: Rect): { left: number; top: number; width: number; height: number } => ({
  left: page.left + r.x * page.unit,
  top: page.top + (HEIGHT - r.y - r.height) * page.unit,
  width: r.width * page.unit,
  height: r.height * page.unit,
});
