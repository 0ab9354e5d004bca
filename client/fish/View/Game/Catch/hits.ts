import { call, type Node, Shape, sequence, wait } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { WindowUtil } from '#main/Util/WindowUtil';
import { log } from '#platform';
import { Bullet } from '../../../Bullet.ts';
import { FISH } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { FishEntity } from '../../../FishEntity.ts';
import { GameEntityModel } from '../../../Models/GameEntityModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { RobotModel } from '../../../Models/RobotModel.ts';
import { fishOf, getAllFishIdByType, getAllFishOfCircle, getFishPos } from '../Fish/finding.ts';
import { fieldAngle } from '../positions.ts';
import { HarpoonArms } from '../Weapons/HarpoonArms.ts';

const HARPOON = 1;
const FLYING = 1;
/** Duration of a bullet's explosion, in seconds. */
const EXPLOSION = 0.4;

/** Called when a bullet or harpoon touches a part of a fish. */
export function meet(fish: FishEntity, { node, tag, enabled }: Shape): void {
  // the bullet may already have hit another part of the fish
  if (fish.bDie || !node || !enabled) return;
  if (tag === HARPOON) return fish.armsHitFish(node);
  const shot = node.get(Bullet);
  if (!shot || (shot.ignore > 0 && shot.ignore === fish.id)) return;
  // a bullet that follows a fish only hits its target, and passes through all others while the target is visible
  const homing =
    shot.fid > 0 && (shot.fid === fish.id || (GameEntityModel.checkFishValid(shot.fid) && fishOf(shot.fid)!.inScreen));
  if (!homing) fish.hitFish(node);
}

export function harpoonHits(fish: FishEntity, node: Node): void {
  const harpoon = node.parent?.get(HarpoonArms);
  // every part of a large fish is touched, but it is only one hit
  if (harpoon?.state !== FLYING || !harpoon.pushFish(fish.id)) return;
  fish.playHitEffect(node.toWorld());
  fish.delegate?.playArmsHitEffet(getFishPos(fish.id), harpoon.getArmsRotate());
}

/** Returns the fish that are hit by the blast of a bullet, or null if the bullet has no blast. */
function explode(shot: Bullet, fish: FishEntity): number[] | null {
  if (shot.aoe > 0) {
    shot.bigBoom();
    return getAllFishOfCircle(fish.id, shot.aoe * WindowUtil.SCALE_FIT);
  }
  if (shot.penetration > 0) fish.delegate?.playBulletThroEffect(shot.node, shot.node.angle);
  else shot.boom();
  return null;
}

/** Removes the bullet and starts its explosion. Returns false if it has already hit another fish. */
function spend(shot: Bullet, fish: FishEntity): boolean {
  if (shot.penetration > 0) {
    shot.penetration--;
    shot.ignore = fish.id;
    shot.fid = -1;
    return true;
  }
  // explosions are always upright on the screen
  shot.node.angle = -fieldAngle();
  const shape = shot.node.get(Shape);
  if (!shape?.enabled) return false;
  shape.enabled = false;
  shot.popBullet();
  const { delegate } = fish;
  shot.node.run(
    sequence(
      wait(EXPLOSION),
      call(node => delegate?.putBullet(node)),
    ),
  );
  return true;
}

export function shotHits(fish: FishEntity, node: Node): void {
  const shot = node.get(Bullet);
  if (!shot) return;
  const blast = explode(shot, fish);
  if (!spend(shot, fish)) return;
  reqServer(shot, fish, blast);
  if (shot.player === GameModel.myRealSeat && fish.fishData?.res === FISH.SEA_GOD && shot.damage > 0)
    dispatchEvent(AppEvent.NTF_SHOW_WORLD_BOSS_DAMAGE, shot.damage);
  fish.playHitEffect(node.toWorld());
}

/**
 * Reports a hit to the server. This is only done by the client of the player who fired, or by the client that controls the robot.
 */
export function reqServer(shot: Bullet, fish: FishEntity, g: number[] | null): void {
  if (!GameEntityModel.checkFishValid(fish.id)) return;
  for (const id of g ?? []) fishOf(id)?.playHitEffect();
  const hit = { bul: shot.bid, fishId: fish.id, pt: getFishPos(fish.id), g };
  if (shot.player === GameModel.myRealSeat) return dispatchEvent(AppEvent.REQ_HIT_FISH, hit);
  const id = GameModel.getUserIdByRealSeat(shot.player);
  if (RobotModel.isMyRobot(id)) dispatchEvent(AppEvent.REQ_ROBOT_HIT_FISH, { ...hit, id });
}

/** Returns the other fish that are caught together with this fish. */
function companions(fish: FishEntity | null): number[] {
  switch (fish?.type) {
    case FISH.LIGHTNING:
      return getAllFishOfCircle(fish.id, WindowUtil.DEVICE_H);
    case FISH.ICE:
    case FISH.BOMB:
      return getAllFishOfCircle(fish.id, WindowUtil.DEVICE_H / 2);
    case FISH.KING:
      return getAllFishIdByType(fish.subType);
    case FISH.DRAGON:
      return getAllFishOfCircle(fish.id, 0);
    default:
      return [];
  }
}
/** Sends the other fish of a catch. The server expects this for every confirmed hit, even if the list is empty. */
export function reportCompanions(fishId: number, updateTime: number, userId: number): void {
  log('GameLayer >>> hitSpeFish');
  dispatchEvent(AppEvent.REQ_REPORT_FISH, { i: fishId, t: updateTime, f: companions(fishOf(fishId)), u: userId });
}
