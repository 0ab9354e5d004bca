import type { Point } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';
import { models } from './models.ts';
import { config } from './state.ts';

/** Seats at the bottom left, bottom right, top right, top left. */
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

/** Where this client draws a seat: players at the top see the table turned, so that their own turret is at the bottom. */
export const getTopoSeat = (seat: number): number => (models.game.myRealSeat < 2 ? seat : (seat + 2) % 4);

/** Keeps edge buttons clear of the rounded corners of very wide screens; direction 1 moves right, any other left. */
export function getSuitPosX(x: number, shift?: number, direction?: number): number {
  if (WindowUtil.DEVICE_W / WindowUtil.DEVICE_H <= 2) return x;
  return x + (shift || 38) * ((direction || 1) === 1 ? 1 : -1);
}

/** Changes the position itself. @unused */
export function getSuitPos<P extends Point>(position: P, shift?: number, direction?: number): P {
  position.x = getSuitPosX(position.x, shift, direction);
  return position;
}
