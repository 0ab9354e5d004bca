import { instantiate, type Node, type Point } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MusicUtil } from '#main/Util/MusicUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { log } from '#platform';
import { Bullet, bulletKey } from '../../../Bullet.ts';
import { BulletPools } from '../../../BulletPools.ts';
import { prompt } from '../../../Common/prompt.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { bulletPath } from '../../../Core/AppRes.ts';
import { GameEntityModel } from '../../../Models/GameEntityModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { fishOf } from '../Fish/finding.ts';
import type { GameLayer } from '../GameLayer.ts';
import { aimAngle, fieldToScreenAim, isAtTop, screenToField, screenToFieldAim } from '../positions.ts';
import { shotSize } from './strength.ts';

/** The data of a bullet. Angles are relative to the field. */
export interface Order {
  bid: number;
  /** Seat of the player who fires. */
  seat: number;
  angle: number;
  /** The fish that the bullet follows, or −1. */
  fid: number;
  /** Turret skin. */
  type: number;
  /** The barrel. 0 is the main one, followed by the shadow barrels. */
  index: number;
  aoe: number;
  speed: number;
  /** The side barrel: 1 left, 2 right, −1 none. */
  other: number;
  /** The turret's power. */
  level: number;
  penetration: number;
}

const RAD = Math.PI / 180;
export const shotSound = (type: number): string => `music/fire_${type}`;

/** The skin that every player has. Its bullets are used while those of another skin are loading. */
export const PLAIN = 1;

/** Loads the bullet of a skin. Its pictures stay in memory as long as the turret exists. */
export function loadBullet(type: number, turret?: Node): void {
  CommonUtil.loadPrefab(bulletPath(type), prefab => {
    GameEntityModel.setBulletPrefab(type, prefab);
    if (turret) prefab.stayWith(turret);
  });
}

// distances from the turret, before they are scaled to the window
const BEHIND = 8;
const MUZZLE = 80;
const SIDE = { across: 10, back: 15, turn: 30 };
/** Opacity of other players' bullets, so that those of this player are easier to see. */
const PALE = 140;
/** Bullets bounce at this distance from the edge of the window. */
const EDGE = 22;
/** Square of the distance at which a bullet hits the fish that it follows. */
const MET = 600;

/** Position and angle of a side barrel. It is next to the main barrel, and a little behind it. */
function sideBarrel(field: GameLayer, seat: number, left: boolean): { angle: number; dx: number; dy: number } {
  const holder = field.seats?.getTurretRotation(seat) ?? 0;
  const main = screenToFieldAim(isAtTop(seat) ? holder - 180 : holder);
  const [sin, cos] = [Math.sin(main * RAD), Math.cos(main * RAD)];
  const across = left ? -SIDE.across : SIDE.across;
  return {
    angle: main + (left ? -SIDE.turn : SIDE.turn),
    dx: across * cos - SIDE.back * sin,
    dy: -across * sin - SIDE.back * cos,
  };
}

/** The start position and the angle of a bullet. */
function aim(field: GameLayer, { seat, other, angle, fid }: Order): { from: Point; angle: number } | null {
  const turret = field.seats?.getTurretPos(seat);
  if (!turret) return null;
  const fit = WindowUtil.SCALE_FIT;
  const from = screenToField(turret);
  from.y += (seat < 2 ? -BEHIND : BEHIND) * fit;
  if (other > 0) {
    const side = sideBarrel(field, seat, other === 1);
    return { from: { x: from.x + side.dx * fit, y: from.y + side.dy * fit }, angle: side.angle };
  }
  return { from, angle: GameEntityModel.checkFishValid(fid) ? aimAngle(from, field.getFishPos(fid)) : angle };
}

/**
 * Whether a bullet can be fired. It also plays the sound for this player, or shows the reason. Bullets of other players are
 * skipped if there are too many on the field.
 */
function mayFly({ seat, type }: Order): boolean {
  if (seat !== GameModel.myRealSeat) {
    const room = GameEntityModel.sceneBulletNum <= GameConfig.sceneBNum;
    if (!room) log('bullets: too many on the field');
    return room;
  }
  if (GameEntityModel.myBulletNum >= GameConfig.playerBNum) {
    prompt('您发射的子弹还没命中鱼呐，让子弹飞一会再发吧');
    return false;
  }
  MusicUtil.playEffectMusic(shotSound(type));
  return true;
}

/** Returns a bullet of this skin, or a default one while the skin is loading. */
export function takeBullet(skin: number): Bullet | null {
  const isReady = !!GameEntityModel.getBulletPrefab(skin);
  if (!isReady) loadBullet(skin);
  const type = isReady ? skin : PLAIN;
  const prefab = GameEntityModel.getBulletPrefab(type);
  return prefab && (BulletPools.getBullet(type) ?? instantiate(prefab)).get(Bullet);
}

/** Fires a bullet. Returns false if that isn't possible. */
export function createBullet(field: GameLayer, order: Order): boolean {
  if (!mayFly(order)) return false;
  const aimed = aim(field, order);
  if (!aimed) return false;
  const bullet = takeBullet(order.type);
  if (!bullet) return false;
  const { node } = bullet;
  const { seat, index } = order;
  const { from, angle } = aimed;
  field.seats?.turretFire(seat, fieldToScreenAim(angle), true, index);
  const [sin, cos] = [Math.sin(angle * RAD), Math.cos(angle * RAD)];
  const muzzle = MUZZLE * WindowUtil.SCALE_FIT;
  node.opacity = seat === GameModel.myRealSeat ? 255 : PALE;
  node.angle = -angle;
  node.setPosition(from.x + muzzle * sin, from.y + muzzle * cos);
  bullet.speed.x = sin;
  bullet.speed.y = cos;
  bullet.bulletSpeed = order.speed;
  bullet.player = seat;
  bullet.bid = order.bid;
  bullet.fid = order.fid;
  bullet.aoe = order.aoe;
  bullet.penetration = order.penetration;
  bullet.size = shotSize(seat);
  bullet.fly(order.level);
  field.bulletLayer.add(node);
  GameEntityModel.pushBullet(bulletKey(seat, order.bid), node);
  return true;
}

/** The component of a bullet. It is the first one in the prefab. Searching for it in every step would be too slow. */
const bulletOn = (node: Node): Bullet => node.components[0] as Bullet;

/** Moves a bullet. It bounces at the edges, or follows its fish as long as that is alive. */
export function moveBullet(node: Node, dt: number): void {
  const bullet = bulletOn(node);
  const { speed, fid } = bullet;
  const { x, y } = node;
  const bounced = turnBack(speed, x, y);
  let { x: dx, y: dy } = speed;
  let met = false;
  if (fid > 0 && GameEntityModel.checkFishValid(fid)) {
    const target = GameEntityModel.getFishById(fid)!;
    const [across, up] = [target.x - x, target.y - y];
    const distance = Math.hypot(across, up) || 1;
    dx = across / distance;
    dy = up / distance;
    met = distance * distance < MET && bullet.ignore !== fid;
  }
  if (bounced) {
    node.angle = Math.atan2(dy, dx) / RAD - 90;
    bullet.ignore = -1;
  }
  const step = bullet.bulletSpeed * dt;
  node.setPosition(x + step * dx, y + step * dy);
  if (met) fishOf(fid)?.hitFish(node);
}

function turnBack(speed: Point, x: number, y: number): boolean {
  const { DEVICE_W, DEVICE_H } = WindowUtil;
  const { x: dx, y: dy } = speed;
  if (x < EDGE) speed.x = Math.abs(dx);
  else if (x > DEVICE_W - EDGE) speed.x = -Math.abs(dx);
  if (y < EDGE) speed.y = Math.abs(dy);
  else if (y > DEVICE_H - EDGE) speed.y = -Math.abs(dy);
  return x < EDGE || x > DEVICE_W - EDGE || y < EDGE || y > DEVICE_H - EDGE;
}
