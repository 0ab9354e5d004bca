import { call, type Node, type Shape, sequence, wait } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { WindowUtil } from '#main/Util/WindowUtil';
import type { Bullet } from '../../../Bullet.ts';
import { FISH } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { FishEntity } from '../../../FishEntity.ts';
import { GameEntityModel } from '../../../Models/GameEntityModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { RobotModel } from '../../../Models/RobotModel.ts';
import { fishOf, getAllFishIdByType, getAllFishOfCircle, getFishPos } from '../Fish/finding.ts';
import { fieldAngle } from '../positions.ts';
import type { HarpoonArms } from '../Weapons/HarpoonArms.ts';

const HARPOON = 1;
const FLYING = 1;
/** Seconds for which a spent bullet explodes. */
const EXPLOSION = 0.4;

const shotOn = (node: Node): Bullet | undefined => node.components.find((c): c is Bullet => 'penetration' in c);
const shapeOn = (node: Node) => node.components.find((c): c is Shape => 'contains' in c);

export function touch(fish: FishEntity, { node, tag, enabled }: Shape): void {
  // another part of the fish may have met the bullet first
  if (fish.bDie || !node || !enabled) return;
  if (tag === HARPOON) return fish.armsHitFish(node);
  const shot = shotOn(node);
  if (!shot || (shot.ignore > 0 && shot.ignore === fish.id)) return;
  // a homing bullet hits its target by distance and passes through others while that one is in view
  const homing =
    shot.fid > 0 && (shot.fid === fish.id || (GameEntityModel.checkFishValid(shot.fid) && fishOf(shot.fid)!.inScreen));
  if (!homing) fish.hitFish(node);
}

export function harpoonHits(fish: FishEntity, node: Node): void {
  const harpoon = node.parent?.components.find((c): c is HarpoonArms => 'getArmsRotate' in c);
  if (harpoon?.state !== FLYING) return;
  harpoon.pushFish(fish.id);
  fish.playHitEffect(node.toWorld());
  fish.delegate?.playArmsHitEffet(getFishPos(fish.id), harpoon.getArmsRotate());
}

/** The blast of a bullet, or null for one without. */
function explode(shot: Bullet, fish: FishEntity): number[] | null {
  if (shot.aoe > 0) {
    shot.bigBoom();
    return getAllFishOfCircle(fish.id, shot.aoe * WindowUtil.SCALE_FIT);
  }
  if (shot.penetration > 0) fish.delegate?.playBulletThroEffect(shot.node, shot.node.angle);
  else shot.boom();
  return null;
}

/** False when the bullet was spent before. */
function spend(shot: Bullet, fish: FishEntity): boolean {
  if (shot.penetration > 0) {
    shot.penetration--;
    shot.ignore = fish.id;
    shot.fid = -1;
    return true;
  }
  // a spent bullet explodes upright on the screen
  shot.node.angle = -fieldAngle();
  const shape = shapeOn(shot.node);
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
  const shot = shotOn(node);
  if (!shot) return;
  const blast = explode(shot, fish);
  if (!spend(shot, fish)) return;
  reqServer(shot, fish, blast);
  if (shot.player === GameModel.myRealSeat && fish.fishData?.res === FISH.SEA_GOD && shot.damage > 0)
    dispatchEvent(AppEvent.NTF_SHOW_WORLD_BOSS_DAMAGE, shot.damage);
  fish.playHitEffect(node.toWorld());
}

/** Reports a hit to the server. Only the client of the shooter does, or the one that drives the robot. */
export function reqServer(shot: Bullet, fish: FishEntity, g: number[] | null): void {
  if (!GameEntityModel.checkFishValid(fish.id)) return;
  for (const id of g ?? []) fishOf(id)?.playHitEffect();
  const hit = { bul: shot.bid, fishId: fish.id, pt: getFishPos(fish.id), g };
  if (shot.player === GameModel.myRealSeat) return dispatchEvent(AppEvent.REQ_HIT_FISH, hit);
  const id = GameModel.getUserIdByRealSeat(shot.player);
  if (RobotModel.isMyRobot(id)) dispatchEvent(AppEvent.REQ_ROBOT_HIT_FISH, { ...hit, id });
}

/** What a fish takes along when it is caught. */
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
/** Every confirmed hit is answered, with an empty list too. */
export function reportCompanions(fishId: number, updateTime: number, userId: number): void {
  dispatchEvent(AppEvent.REQ_REPORT_FISH, { i: fishId, t: updateTime, f: companions(fishOf(fishId)), u: userId });
}
