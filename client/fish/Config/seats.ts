import { type Point, view } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';
import { models } from './models.ts';
import { config } from './state.ts';

/** Sets the positions of the seats: bottom left, bottom right, top right, top left. */
export function initTurretPos(): void {
  const { DEVICE_W: w, DEVICE_H: h, SCALE_FIT: f } = WindowUtil;
  const [x, y] = [350 * f, 60 * f];
  config.posTurrets = [
    { x, y },
    { x: w - x, y },
    { x: w - x, y: h - y },
    { x, y: h - y },
  ];
}

export function initStonePos(): void {
  const { DEVICE_W: w, DEVICE_H: h, SCALE_FIT: f } = WindowUtil;
  config.posStone = [58, 93, 128].map(x => ({ x: w / 2 + x * f, y: h - 65 * f }));
}

/**
 * The position at which this client shows a seat. For players at the top the table is rotated, so that their own turret is always
 * at the bottom.
 */
export const getTopoSeat = (seat: number): number => (models.game.myRealSeat < 2 ? seat : (seat + 2) % 4);

/**
 * Moves buttons at the edge away from the rounded corners of very wide screens, and from the camera. 1 moves them to the right,
 * and other values to the left.
 */
export function getSuitPosX(x: number, shift?: number, direction?: number): number {
  if (WindowUtil.DEVICE_W / WindowUtil.DEVICE_H <= 2) return x;
  return x + Math.max(shift || 38, view.cover) * ((direction || 1) === 1 ? 1 : -1);
}

/** Like `getSuitPosX`, but changes the given position. @unused */
export function getSuitPos<P extends Point>(position: P, shift?: number, direction?: number): P {
  position.x = getSuitPosX(position.x, shift, direction);
  return position;
}
