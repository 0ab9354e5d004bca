import type { Point } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';
import { GameConfig } from '../../Config/GameConfig.ts';
import { GameModel } from '../../Models/GameModel.ts';

/**
 * There are four kinds of positions in the room:
 * - wire: design units, as in the messages of the server. They are the same for all players.
 * - field: units of this window. Apart from its size, they are the same for all players. Fish and bullets use them.
 * - screen: what this player sees. Touches, turrets and effects use it. Players at the top see the table rotated.
 * - owner's view: design units from the view of a seat's owner, whose turret is at the bottom.
 *
 * Angles are measured in degrees, clockwise from straight up. The angle of a node is the negative of it.
 */

const HALF_TURN = 180;
const DEGREES = HALF_TURN / Math.PI;

/** Whether this player sits at the top of the table, and therefore sees it rotated. */
export const isTurned = (): boolean => GameModel.myRealSeat > 1;

/** Angle of the node that contains the field. */
export const fieldAngle = (): number => (isTurned() ? -HALF_TURN : 0);

/** Whether this player sees the seat at the top. */
export const isAtTop = (seat: number): boolean => GameConfig.getTopoSeat(seat) > 1;

const mirrored = ({ x, y }: Point): Point => ({ x: WindowUtil.DEVICE_W - x, y: WindowUtil.DEVICE_H - y });
const scaled = ({ x, y }: Point): Point => ({ x: x * WindowUtil.SCALE_X, y: y * WindowUtil.SCALE_Y });
const unscaled = ({ x, y }: Point): Point => ({ x: x / WindowUtil.SCALE_X, y: y / WindowUtil.SCALE_Y });

export const wireToField = scaled;
export const fieldToWire = unscaled;

export const fieldToScreen = (point: Point): Point => (isTurned() ? mirrored(point) : { x: point.x, y: point.y });
export const screenToField = fieldToScreen;

/**
 * Converts a point of this screen to the view of a seat's owner, in a window of the same size. It also works in the other
 * direction.
 */
export const seenFrom = (seat: number, point: Point): Point => (isAtTop(seat) ? mirrored(point) : point);
export const ownerToScreen = (seat: number, point: Point): Point => seenFrom(seat, scaled(point));

/** Converts a distance to a vertical offset from the turret of a seat, towards the centre of the screen. */
export const inward = (seat: number, distance: number): number => (isAtTop(seat) ? -distance : distance) * WindowUtil.SCALE_FIT;

export const aimAngle = (from: Point, to: Point): number => 90 - Math.atan2(to.y - from.y, to.x - from.x) * DEGREES;

export const fieldToScreenAim = (angle: number): number => (isTurned() ? angle - HALF_TURN : angle);
export const screenToFieldAim = (angle: number): number => (isTurned() ? angle + HALF_TURN : angle);

/** Angle for a node in a turret holder. The holders at the top are rotated. */
export const holderAim = (seat: number, screenAngle: number): number => (isAtTop(seat) ? screenAngle + HALF_TURN : screenAngle);

/**
 * Angle for a child of a swimming node that should be upright on the screen. `flipped` means that the node has a negative
 * vertical scale.
 */
export function uprightAngle(nodeAngle: number, flipped: boolean): number {
  const own = flipped ? nodeAngle + (nodeAngle < 0 ? -HALF_TURN : HALF_TURN) : -nodeAngle;
  return isTurned() ? own + HALF_TURN : own;
}

/** The opposite direction, for pictures that look the other way. */
export const opposite = (heading: number): number => heading - HALF_TURN;

/** The horizontal direction of a swimming node, from −1 (left edge of the screen) to 1 (right edge). */
export const rightward = (nodeAngle: number): number => Math.cos(nodeAngle / DEGREES) * (isTurned() ? -1 : 1);

/** The vertical direction of a swimming node, from −1 (straight down) to 1 (straight up). */
export const climb = (nodeAngle: number): number => Math.sin(nodeAngle / DEGREES) * (isTurned() ? -1 : 1);
