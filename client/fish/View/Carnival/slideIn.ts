import { curve, ease, moveTo, type Node, sequence } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';

/** A page of the carnival comes from the right, and a little too far. */
export function slideIn(page: Node): void {
  page.x = WindowUtil.DEVICE_W / 2;
  page.run(ease(curve.expoOut, sequence(moveTo(0.8, -30 * WindowUtil.SCALE_FIT, page.y), moveTo(0.8, 0, page.y))));
}
