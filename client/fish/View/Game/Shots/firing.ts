import type { Point } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { Bullet, bulletKey } from '../../../Bullet.ts';
import { prompt } from '../../../Common/prompt.ts';
import { ENUM_LOCK_SKILL_TYPE, type KKRECEICEBULLETINFO, KKSHOTBULLETINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameEntityModel } from '../../../Models/GameEntityModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { RobotModel } from '../../../Models/RobotModel.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';
import type { GameLayer } from '../GameLayer.ts';
import { aimAngle, fieldToWire, screenToField, wireToField } from '../positions.ts';
import { TEAM_WAITS, teamWaits } from '../Role/skillRules.ts';
import { endAutoFire } from './autoFire.ts';
import { shotCost } from './prices.ts';
import { chargeOf } from './skins.ts';

/** A point on the screen, or a side barrel: 1 is the left one, 2 the right one. */
export type Target = Point | { other: 1 | 2 };

export const SIDE_TURN = 30;

const isSide = (target: Target): target is { other: 1 | 2 } => 'other' in target;

/** Stops this player's skills, auto fire, and a finger that is firing. */
function layDown(field: GameLayer): void {
  field.aiming.closeSeat(GameModel.myRealSeat);
  endAutoFire();
  field.onInitiativeStopFire();
}

/** What happens instead of a shot, or null if the player can fire. */
function refusal(field: GameLayer): (() => void) | null {
  const { player_id, rest, antia } = GameModel.myBoardInfo;
  // the state of the table may not have arrived, and the view of the mini-game may not cover the field yet
  if (player_id === -1 || GameModel.isInMiniGame()) return () => {};
  if (ViewModel.hasWeapon(GameModel.myRealSeat)) return () => layDown(field);
  if (teamWaits())
    return () => {
      prompt(TEAM_WAITS);
      field.onInitiativeStopFire();
    };
  // reading `myAntiLimit` shows the reason; without the stop, each shot would show it again before the player can leave
  if (rest || antia) return () => GameModel.myAntiLimit && layDown(field);
  if (shotCost(GameModel.myBoardInfo, field.myLock) > ViewModel.myCurShowChip) return () => field.fireNotEnough(false);
  return null;
}

export const canFire = (field: GameLayer): boolean => !refusal(field);

/** The target of a barrel while a skill is active. */
function heldFish(field: GameLayer, barrel: number): number {
  const lock = field.myLock;
  const id = lock?.node.active ? lock.getFidByIndex(barrel) : null;
  if (!id || !GameEntityModel.checkFishValid(id)) return -1;
  lock!.bankruptcntReq = false;
  return id;
}

/** Fires a shot of this player. The bullets start immediately, and the server gets all of them in one message. */
export function fire(field: GameLayer, targets: Target[]): void {
  const refuse = refusal(field);
  if (refuse) return refuse();
  if (ViewModel.isShowBankruptIcon) dispatchEvent(AppEvent.REQ_BANKRUPT_MSG, false);
  const seat = GameModel.myRealSeat;
  const skin = GameModel.skinOf(AccountModel.myId);
  const turret = field.seats?.getTurretPos(seat);
  if (skin === undefined || !turret) return;

  const from = screenToField(turret);
  const charge = chargeOf(skin, field.aiming._locktype === ENUM_LOCK_SKILL_TYPE.kSpeedCardSkill);
  const bullets: KKSHOTBULLETINFO[] = [];
  let first = 0;
  for (const [index, target] of targets.entries()) {
    const side = isSide(target);
    const point = side ? null : screenToField(target);
    const angle = point ? aimAngle(from, point) : first + (side && target.other === 1 ? -SIDE_TURN : SIDE_TURN);
    if (index === 0) first = angle;
    const other = side ? target.other : -1;
    const bid = field.magazine.takeId();
    const fid = heldFish(field, index);
    const level = GameModel.myCurPow;
    if (!field._createBullet({ bid, seat, angle, fid, type: skin, index, other, level, ...charge })) continue;
    const aim = point ? fieldToWire({ x: point.x - from.x, y: point.y - from.y }) : null;
    const { speed: s, aoe, penetration } = charge;
    const i = fid === -1 ? null : fid;
    bullets[index] = Object.assign(new KKSHOTBULLETINFO(), { a: angle, b: bid, i, ...aim, aoe, s, other, penetration });
  }
  field.reqShotBullet([GameModel.getShotData(AccountModel.myId, bullets), ...RobotModel.getAllRobotShotInfo()]);
  field.idle.fired();
}

/** Shows a shot from the server. The bullets of this player are already flying, and only get their damage. */
export function showShot(field: GameLayer, { playerId, bullets }: KKRECEICEBULLETINFO): void {
  const shooter = GameModel.userList.get(playerId);
  const board = GameModel.getPlayerBoardInfoById(playerId);
  if (!shooter || board.player_id === -1) return;
  const { seatId: seat, userInfo } = shooter;
  for (const [index, bullet] of bullets.entries()) {
    if (seat === GameModel.myRealSeat) {
      const own = GameEntityModel.getBulletById(bulletKey(seat, bullet.b))?.get(Bullet);
      if (own) own.damage = bullet.d;
      continue;
    }
    const { b: bid, x, y, aoe, s: speed, other, penetration } = bullet;
    // the server has refused this bullet
    if (bid < 0) continue;
    const fid = bullet.i ?? -1;
    const told = GameEntityModel.checkFishValid(fid) || !x || !y;
    const angle = told ? bullet.a : aimAngle({ x: 0, y: 0 }, wireToField({ x, y }));
    const level = board.canon_pow;
    field._createBullet({ bid, seat, angle, fid, type: userInfo.battery, index, aoe, speed, other, level, penetration });
  }
  dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, playerId);
}
