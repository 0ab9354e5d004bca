import { curve, ease, moveTo, type Node, sequence } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';

/** Slides a page of the carnival in from the right. It moves a little too far, and then back. */
export function slideIn(page: Node): void {
  page.x = WindowUtil.DEVICE_W / 2;
  page.run(ease(curve.expoOut, sequence(moveTo(0.8, -30 * WindowUtil.SCALE_FIT, page.y), moveTo(0.8, 0, page.y))));
}
