import { call, forever, type Node, type Point, rotateBy, scaleTo, sequence } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { WindowUtil } from '#main/Util/WindowUtil';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { ENUM_LOCK_SKILL_ACTION, ENUM_LOCK_SKILL_TYPE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameEntityModel } from '../../../Models/GameEntityModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { fishOf, getCirList, getFishPos } from '../Fish/finding.ts';
import { fieldToScreen, screenToField } from '../positions.ts';
import type { Target } from '../Shots/firing.ts';
import type { Aiming } from './Aiming.ts';
import type { PlayerLockLayer } from './PlayerLockLayer.ts';

/** Tag of the action that moves a mark to its fish. */
const ARRIVAL = 1;
/** Distance between the dots of an aiming line, before it is scaled to the window. */
const DOTS = 45;

const { kSkillResume, kSkillStop } = ENUM_LOCK_SKILL_ACTION;

/** The visible fish. Those with the most health come first, and then the oldest. */
export function getLockFish(): number[] {
  const found: { id: number; health: number }[] = [];
  for (const id of GameEntityModel.fishList.keys()) {
    const fish = GameEntityModel.inScreenFishList.has(id) ? fishOf(id) : null;
    if (fish && !fish.bDie) found.push({ id, health: GameConfig.getFishConfigByType(fish.type).health ?? 0 });
  }
  return found.sort((a, b) => b.health - a.health).map(({ id }) => id);
}

export const isArriving = (lock: PlayerLockLayer): boolean =>
  [...lock.lockIcons, ...lock.speedIcons].some(icon => icon.isRunning(ARRIVAL));

/** The fish that the player has selected for a barrel, if it is still visible. */
function chosen(aiming: Aiming, barrel: number): number | null {
  const id = aiming._lockFishInfo.get(barrel);
  return id !== undefined && GameEntityModel.inScreenFishList.has(id) ? id : null;
}

/** Selects a fish for each barrel without a live target. The barrels have different targets if there are enough fish. */
export function chooseTargets(aiming: Aiming, animate: boolean): void {
  const lock = aiming.myLock;
  if (!lock?.node.active) return aiming.setLocking(kSkillStop);
  lock.hideLock();
  const fish = getLockFish();
  aiming.setLocking(kSkillResume);
  if (!fish.length) return lock.resetFishId();
  lock.fire = false;
  for (let barrel = 0; barrel < aiming.barrels; barrel++) {
    if (GameEntityModel.checkFishValid(lock.getFidByIndex(barrel) ?? -1)) continue;
    lock.addFid(barrel, null);
    const free = fish.find(id => !lock.fid.includes(id));
    lock.addFid(barrel, free ? (chosen(aiming, barrel) ?? free) : (lock.fid.find(id => id) ?? null));
  }
  if (!lock.haveFishId()) return;
  for (let barrel = 0; barrel < aiming.barrels; barrel++) mark(aiming, lock, barrel, animate);
  dispatchEvent(AppEvent.REQ_LOCK_FISH, { fishIds: [...lock.fid] as number[], ty: aiming._locktype, u: AccountModel.myId });
}

function mark(aiming: Aiming, lock: PlayerLockLayer, barrel: number, animate: boolean): void {
  const icon = lock.getLockIcon(aiming._locktype, barrel);
  if (!animate) lock.fire = true;
  if (!icon) return;
  putOn(icon, lock.getFidByIndex(barrel));
  icon.run(forever(rotateBy(0.2, -36)));
  icon.scale = animate ? 10 : 1;
  if (!animate) return;
  const ready = call(() => {
    lock.fire = true;
  });
  icon.run(sequence(scaleTo(0.5, 1), ready), ARRIVAL);
}

function putOn(icon: Node, fish: number | null): void {
  const { x, y } = getFishPos(fish ?? -1);
  icon.setPosition(x, y);
  icon.active = true;
}

/** Moves the marks and aiming lines with the fish. If a barrel has lost its target, new targets are selected. */
export function followTargets(aiming: Aiming): void {
  const lock = aiming.myLock;
  if (!lock?.node.active) return aiming.setLocking(kSkillStop);
  if (!lock.haveFishId()) return chooseTargets(aiming, false);
  const turret = aiming.field.seats?.getTurretPos(GameModel.myRealSeat);
  const from = turret && screenToField(turret);
  const dots: Point[] = [];
  for (let barrel = 0; barrel < aiming.barrels; barrel++) {
    const id = lock.getFidByIndex(barrel);
    if (!id || !GameEntityModel.checkFishValid(id)) {
      lock.addFid(barrel, null);
      return chooseTargets(aiming, false);
    }
    const icon = lock.getLockIcon(aiming._locktype, barrel);
    if (icon) putOn(icon, id);
    const { x, y } = getFishPos(id);
    if (lock.fire && from) dots.push(...getCirList(from.x, from.y, x, y, DOTS * WindowUtil.SCALE_FIT));
  }
  if (dots.length) lock.showLine(dots);
}

/** Position of a fish on the screen, or null if it isn't visible. */
function inWindow(id: number | null): Point | null {
  if (!id || !GameEntityModel.checkFishValid(id)) return null;
  const at = fieldToScreen(getFishPos(id));
  const { DEVICE_W, DEVICE_H } = WindowUtil;
  return at.x >= 0 && at.x <= DEVICE_W && at.y >= 0 && at.y <= DEVICE_H ? at : null;
}

/** Fires all barrels, if each of them has a visible target. */
export function shoot(aiming: Aiming, lock: PlayerLockLayer): void {
  if (!lock.fire || !lock.haveFishId()) return;
  const targets: Target[] = [];
  for (let barrel = 0; barrel < aiming.barrels; barrel++) {
    const at = inWindow(lock.getFidByIndex(barrel));
    if (at) targets.push(at);
    else lock.addFid(barrel, null);
  }
  if (targets.length < aiming.barrels) return;
  const sides =
    aiming._locktype === ENUM_LOCK_SKILL_TYPE.kSpeedCardSkill ? aiming.field.seats?.getTurretOtherCount(GameModel.myRealSeat) : 0;
  if (sides === 2) targets.splice(1, 0, { other: 1 }, { other: 2 });
  aiming.field._fire(targets);
}
