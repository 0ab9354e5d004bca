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
