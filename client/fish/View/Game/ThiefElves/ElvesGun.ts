/*
 * Turns touches on a node into a turret that aims and keeps firing while a finger is down. The
 * touch handlers update the fingers and then call follow, which turns the cannon and makes sure
 * that a firing loop runs as an action on the turret. Each shot uses the aim that follow stored
 * last. The owner drives the rest: it calls watchFingers and moveBullets, and supplies the hit
 * test.
 */
import { call, forever, instantiate, type Node, now, type Point, Shape, sequence, type TouchEvent, wait } from '#engine';
import { AccountModel } from '#main/Models/AccountModel';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MusicUtil } from '#main/Util/MusicUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { Battery } from '../../../Battery.ts';
import type { Bullet } from '../../../Bullet.ts';
import { BulletPools } from '../../../BulletPools.ts';
import { cannonPath } from '../../../Core/AppRes.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { aimAngle } from '../positions.ts';
import { loadBullet, shotSound, takeBullet } from '../Shots/bullets.ts';
import { Fingers } from '../Shots/Fingers.ts';
import { chargeOf } from '../Shots/skins.ts';
import { firstDelay } from '../Shots/Trigger.ts';

/** Seconds between two shots. */
const INTERVAL = 0.2;
const MUZZLE = 80;
const BEHIND = 8;

/** The player's turret in the mini-game with the thief elves. Its shots are free, and aren't sent to the server. */
export class ElvesGun {
  /**
   * With -1, neither a cannon nor a bullet is loaded and fire does nothing visible, but the
   * fingers are still tracked.
   */
  private type = GameModel.skinOf(AccountModel.myId) ?? -1;
  private battery: Battery | null = null;
  private bullets: Bullet[] = [];
  private readonly fingers = new Fingers('last');
  private aim: Point = { x: 0, y: 0 };
  /** Times in ms: of the last touch that fired, and of the last shot without a new touch. */
  private lastTap = 0;
  private lastRepeat = 0;

  constructor(
    private turret: Node,
    private bulletLayer: Node,
    private touched: Node,
  ) {
    touched.on('start', this.press, this);
    touched.on('move', this.turn, this);
    touched.on('end', this.release, this);
    touched.on('cancel', this.release, this);
    if (this.type === -1) return;
    CommonUtil.loadPrefab(cannonPath(this.type), prefab => {
      // The prefab can arrive after the turret is gone. Until it arrives, battery is null, and
      // shots work without a cannon to turn.
      if (!turret.valid) return;
      const cannon = instantiate(prefab);
      turret.add(cannon);
      this.battery = cannon.get(Battery);
    });
    loadBullet(this.type, turret);
  }

  private press(event: TouchEvent): void {
    this.turn(event);
    // The later of the last tap and the last repeat counts: after a repeat at 1000 ms, a tap at
    // 1150 ms only aims, and one at 1200 ms fires at once. Without this, fast tapping would beat
    // the firing rate.
    if (now() - Math.max(this.lastTap, this.lastRepeat) < INTERVAL * 1000) return;
    this.lastTap = now();
    // The loop must be stopped first, because keepFiring leaves a running one alone and the next
    // repeat would keep its old timing.
    this.turret.stopAll();
    this.keepFiring();
    this.fire();
  }
  private turn(event: TouchEvent): void {
    event.stopPropagation();
    this.fingers.place(event);
    this.follow();
  }
  private release(event: TouchEvent): void {
    event.stopPropagation();
    this.fingers.lift(event);
    this.follow();
  }
  /** Aims at the finger that has touched or moved last. */
  private follow(): void {
    const { target } = this.fingers;
    if (!target) return this.turret.stopAll();
    this.aim = target;
    this.battery?.cannonRotation(aimAngle(this.turret, this.aim));
    this.keepFiring();
  }
  private keepFiring(): void {
    // Each finger movement gets here through follow, so without this check every move would start
    // another loop.
    if (this.turret.isRunning()) return;
    const shot = call(() => {
      this.lastRepeat = now();
      this.follow();
      this.fire();
    });
    this.turret.run(sequence(wait(firstDelay(this.lastRepeat, INTERVAL)), shot, forever(sequence(wait(INTERVAL), shot))));
  }

  private fire(): void {
    this.fingers.unanswered = null;
    const { type, turret } = this;
    if (type === -1) return;
    MusicUtil.playEffectMusic(shotSound(type));
    const bullet = takeBullet(type);
    if (!bullet) return;
    const angle = aimAngle(turret, this.aim);
    this.battery?.fire();
    const { node } = bullet;
    bullet.bulletSpeed = chargeOf(type, false).speed;
    // The angle counts from straight up: 0 gives (0, 1) and 90 gives (1, 0). The bullet's speed
    // object is changed in place and holds only the direction, while bulletSpeed holds the units
    // per second.
    const { x, y } = Object.assign(bullet.speed, { x: Math.sin((angle * Math.PI) / 180), y: Math.cos((angle * Math.PI) / 180) });
    const fit = WindowUtil.SCALE_FIT;
    node.angle = -angle;
    node.opacity = 255;
    // Before scaling, a shot straight up starts 72 units above the turret, and a shot to the right
    // starts 80 units beside it and 8 below.
    node.setPosition(turret.x + MUZZLE * fit * x, turret.y + (MUZZLE * y - BEHIND) * fit);
    // otherwise the bullet could hit the fish below this layer
    node.get(Shape)!.enabled = false;
    bullet.fly(1);
    this.bulletLayer.add(node);
    this.bullets.push(bullet);
  }

  /** Finds the fingers that were already down when the mini-game has opened. */
  watchFingers(): void {
    if (this.fingers.adopt(this.touched)) this.follow();
  }

  /** `strikes` returns whether a bullet at that position has hit something. */
  moveBullets(dt: number, strikes: (at: Point) => boolean): void {
    this.bullets = this.bullets.filter(bullet => {
      const { node, speed, bulletSpeed } = bullet;
      const { x, y } = node;
      if (x < 0 || y < 0 || x > WindowUtil.DEVICE_W || y > WindowUtil.DEVICE_H) {
        BulletPools.putBullet(node);
        return false;
      }
      node.setPosition(x + speed.x * bulletSpeed * dt, y + speed.y * bulletSpeed * dt);
      // The test uses the position before this step, as does the window check above, so both react
      // one call later.
      if (!strikes({ x, y })) return true;
      bullet.boom();
      // The bullet has already left the list, so it neither moves nor strikes again during the
      // half second before it returns to the pool.
      node.run(sequence(wait(0.5), call(BulletPools.putBullet)));
      return false;
    });
  }
}
