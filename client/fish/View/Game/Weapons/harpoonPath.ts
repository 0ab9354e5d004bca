import type { Point } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';
import { ARMS_MAX_POINT } from '../../../Core/AppDef.ts';
import type { Leg } from '../../../Net/Socket/weapons/types.ts';
import { aimAngle, fieldToWire } from '../positions.ts';

/** Seconds per unit. */
const PACE = 0.0005;
const CLOSE = 1e-6;

/** Distance to the next edge on one axis, in steps. */
const toEdge = (at: number, step: number, size: number): number =>
  Math.abs(step) < CLOSE ? Number.POSITIVE_INFINITY : ((step > 0 ? size : 0) - at) / step;

/** The points where a harpoon bounces at the edges of the window. Both parameters are given from the view of its owner. */
export function wallPoints(from: Point, target: Point): Leg[] {
  const { DEVICE_W, DEVICE_H } = WindowUtil;
  const heading = (aimAngle(from, target) * Math.PI) / 180;
  let [dx, dy] = [Math.sin(heading), Math.cos(heading)];
  let { x, y } = from;
  return Array.from({ length: ARMS_MAX_POINT }, () => {
    const [across, up] = [toEdge(x, dx, DEVICE_W), toEdge(y, dy, DEVICE_H)];
    const way = Math.min(across, up);
    // in a corner, the harpoon bounces at both edges and flies straight back
    const [side, lid] = [across - way < CLOSE, up - way < CLOSE];
    x = side ? (dx > 0 ? DEVICE_W : 0) : x + way * dx;
    y = lid ? (dy > 0 ? DEVICE_H : 0) : y + way * dy;
    if (side) dx = -dx;
    if (lid) dy = -dy;
    const wire = fieldToWire({ x, y });
    return [wire.x, wire.y, way * PACE];
  });
}
