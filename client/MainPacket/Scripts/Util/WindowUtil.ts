import { view } from '#engine';

const DESIGN_W = 1280;
const DESIGN_H = 720;

/** The size that the game was designed for, and the factors that scale it to the window. */
class WindowMetrics {
  readonly DESIGN_W = DESIGN_W;
  readonly DESIGN_H = DESIGN_H;
  DEVICE_W = DESIGN_W;
  DEVICE_H = DESIGN_H;
  SCALE_X = 1;
  SCALE_Y = 1;
  /** Scale for dialogs, so that they fit into the window. */
  SCALE_FIT = 1;
  /** Scale for backgrounds, so that they also fill wide windows. */
  SCALE_EXTRA = 1;
  SCALE_EXTRA_FIT = 1;
  /** Width of the window if it is scaled to the design height. */
  DESGIN_RATIO_W = DESIGN_W;
  WIN_SIZE = { width: DESIGN_W, height: DESIGN_H };
  ASPECT_RATIO = DESIGN_W / DESIGN_H;

  constructor() {
    this.init();
  }

  init(): void {
    const { width, height } = view;
    this.WIN_SIZE = { width, height };
    this.DEVICE_W = width;
    this.DEVICE_H = height;
    this.SCALE_X = width / DESIGN_W;
    this.SCALE_Y = height / DESIGN_H;
    this.SCALE_FIT = Math.min(this.SCALE_X, this.SCALE_Y);
    this.SCALE_EXTRA = height / width < 0.625 ? 1.2 : 1;
    this.SCALE_EXTRA_FIT = this.SCALE_X;
    this.ASPECT_RATIO = width / height;
    this.DESGIN_RATIO_W = this.ASPECT_RATIO * DESIGN_H;
  }
}

export const WindowUtil = new WindowMetrics();
