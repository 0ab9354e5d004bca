import type { Point } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';
import { GameConfig } from '../../Config/GameConfig.ts';
import { GameModel } from '../../Models/GameModel.ts';

/**
 * Four ways to tell a place in the room:
 * - wire: design units, the same for everybody
 * - field: units of this window, the same for everybody; fish and bullets live here
 * - screen: what this player sees; touches, turrets and effects. Players at the top see the table turned
 * - owner's view: design units as the owner of a seat sees them, his own turret at the bottom
 *
 * Angles are aim angles: degrees, clockwise from straight up. A node's own angle is the negative of it.
 */

const HALF_TURN = 180;
const DEGREES = HALF_TURN / Math.PI;

/** This player sits at the top edge of the table and sees it turned. */
export const isTurned = (): boolean => GameModel.myRealSeat > 1;

/** Angle of the node that holds the field. */
export const fieldAngle = (): number => (isTurned() ? -HALF_TURN : 0);

/** A seat that this player sees at the top. */
export const isAtTop = (seat: number): boolean => GameConfig.getTopoSeat(seat) > 1;

const mirrored = ({ x, y }: Point): Point => ({ x: WindowUtil.DEVICE_W - x, y: WindowUtil.DEVICE_H - y });
const scaled = ({ x, y }: Point): Point => ({ x: x * WindowUtil.SCALE_X, y: y * WindowUtil.SCALE_Y });
const unscaled = ({ x, y }: Point): Point => ({ x: x / WindowUtil.SCALE_X, y: y / WindowUtil.SCALE_Y });

export const wireToField = scaled;
export const fieldToWire = unscaled;

export const fieldToScreen = (point: Point): Point => (isTurned() ? mirrored(point) : { x: point.x, y: point.y });
export const screenToField = fieldToScreen;

/** A point of this screen as the owner of a seat sees it in a window of the same size, and the other way round. */
export const seenFrom = (seat: number, point: Point): Point => (isAtTop(seat) ? mirrored(point) : point);
export const ownerToScreen = (seat: number, point: Point): Point => seenFrom(seat, scaled(point));

/** So far from a seat's turret towards the middle of the screen. */
export const inward = (seat: number, distance: number): number => (isAtTop(seat) ? -distance : distance) * WindowUtil.SCALE_FIT;

export const aimAngle = (from: Point, to: Point): number => 90 - Math.atan2(to.y - from.y, to.x - from.x) * DEGREES;

export const fieldToScreenAim = (angle: number): number => (isTurned() ? angle - HALF_TURN : angle);
export const screenToFieldAim = (angle: number): number => (isTurned() ? angle + HALF_TURN : angle);

/** Angle for what hangs in a turret holder: those at the top are laid out turned. */
export const holderAim = (seat: number, screenAngle: number): number => (isAtTop(seat) ? screenAngle + HALF_TURN : screenAngle);

/** Angle for a child of a swimming node that shall stand upright on the screen; `flipped` nodes have a negative vertical scale. */
export function uprightAngle(nodeAngle: number, flipped: boolean): number {
  const own = flipped ? nodeAngle + (nodeAngle < 0 ? -HALF_TURN : HALF_TURN) : -nodeAngle;
  return isTurned() ? own + HALF_TURN : own;
}

/** Heading of a picture that looks the other way. */
export const opposite = (heading: number): number => heading - HALF_TURN;

/** How straight a swimming node heads for the right edge of the screen: -1 for the left one. */
export const rightward = (nodeAngle: number): number => Math.cos(nodeAngle / DEGREES) * (isTurned() ? -1 : 1);

/** How steeply a swimming node heads for the top of the screen: 1 straight up, -1 straight down. */
export const climb = (nodeAngle: number): number => Math.sin(nodeAngle / DEGREES) * (isTurned() ? -1 : 1);
