import { call, forever, type Point, sequence, wait } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { ENUM_LOCK_SKILL_ACTION, ENUM_LOCK_SKILL_TYPE, SKILL_ID } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameEntityModel } from '../../../Models/GameEntityModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { RobotModel } from '../../../Models/RobotModel.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';
import { getFishByPos, getFishPos } from '../Fish/finding.ts';
import type { GameLayer } from '../GameLayer.ts';
import { aimAngle, fieldToScreenAim, screenToField } from '../positions.ts';
import type { Member } from '../RoomLayer.ts';
import { shotCost } from '../Shots/prices.ts';
import { skillInterval } from '../Shots/skins.ts';
import * as locking from './locking.ts';
import type { PlayerLockLayer } from './PlayerLockLayer.ts';

const { kAimCardSkill, kSpeedCardSkill, kUnknownSkill } = ENUM_LOCK_SKILL_TYPE;

/** Seconds between two checks of a skill's remaining time. */
const CLOCK = 0.1;
/** If more than this many ms have passed, the skill was already active when the player returned to the room. */
const FRESH = 20;

/** The start of a lock-on or speed skill, in ms on the room clock. */
interface Start {
  player: number;
  userId: number;
  time: number;
  total: number;
  remain: number;
  /** How many times the normal price a shot costs. */
  mc: number;
  ghost: number;
}

/** The lock-on and speed skills, which aim and fire automatically. */
export class Aiming implements Member {
  /** The lock-on or speed skill of each seat. */
  playerLockLayer: PlayerLockLayer[] = [];

  /** The active skill of this player. */
  _locktype = kUnknownSkill;
  /** For each seat: whether a mini-game has paused the skill. */
  private _pauseAciton = [false, false, false, false];
  /** The barrel that is aimed with the next touch, and the fish that the player has selected for each barrel. */
  private _controlIndex = 0;
  _lockFishInfo = new Map<number, number>();

  constructor(readonly field: GameLayer) {}

  get myLock(): PlayerLockLayer | undefined {
    return this.playerLockLayer[GameModel.myRealSeat];
  }
  /** Number of barrels with their own target. */
  get barrels(): number {
    if (this._locktype !== kSpeedCardSkill) return 1;
    return (this.field.seats?.getTurretShadowCount(GameModel.myRealSeat) ?? 0) + 1;
  }

  clear(): void {
    this.closeAll();
    this._pauseAciton.fill(false);
    this._controlIndex = 0;
  }
  destroy(): void {
    ViewModel.isSkillAimOrSpeed = false;
  }

  lockSkill = (player: number, time: number, total: number, remain: number, userId: number): void => {
    this.beginAiming(SKILL_ID.ac, { player, time, total, remain, userId, mc: 1, ghost: 0 }, GameConfig.bulletDelTime);
  };
  speedSkill = (start: Start): void => {
    const skin = GameModel.skinOf(start.userId) ?? -1;
    this.beginAiming(SKILL_ID.sc, start, skillInterval(skin));
  };

  private beginAiming(skill: SKILL_ID, start: Start, interval: number): void {
    const { player: seat, userId, total, remain } = start;
    const lock = this.playerLockLayer[seat];
    if (!lock) return;
    // a harpoon may have been loaded while the request was on its way
    this._pauseAciton[seat] = ViewModel.hasWeapon(seat);
    lock.endLock();
    this.field.seats?.removeSkillAction(seat);
    this.field.effects?.playSkillState(seat, skill);
    this.field.seats?.playSkillAction(seat, skill);

    lock.time = start.time;
    lock.remain = remain;
    lock.mc = start.mc;
    lock.ghost = start.ghost;
    lock.node.active = true;
    this.showBarrels(seat, skill === SKILL_ID.sc);
    this.markRobot(userId, skill, interval);
    lock.skillNode.run(
      forever(
        sequence(
          wait(CLOCK),
          call(() => this.watchClock(seat, skill)),
        ),
      ),
    );

    if (seat === GameModel.myRealSeat) {
      this._locktype = skill === SKILL_ID.ac ? kAimCardSkill : kSpeedCardSkill;
      ViewModel.isSkillAimOrSpeed = true;
      GameModel.setSkillIsRunning(skill, true);
      dispatchEvent(AppEvent.NTF_USE_SKILL, { id: skill, total, remain });
      lock.node.run(
        forever(
          sequence(
            call(() => {
              if (!this._pauseAciton[seat]) locking.shoot(this, lock);
            }),
            wait(interval),
          ),
        ),
      );
      if (total - remain <= FRESH) this.autoLockFish(true);
      else this.setLocking(ENUM_LOCK_SKILL_ACTION.kSkillResume);
    }
    if (RobotModel.isMyRobot(userId)) this.field.robotLockFish(userId, seat);
  }
  /** Tells the robot's controller that a skill has started, or has ended if there is no `interval`. */
  private markRobot(userId: number, skill: SKILL_ID, interval?: number): void {
    const runs = interval !== undefined;
    if (runs && !GameModel.isRobotByUserId(userId)) return;
    if (skill === SKILL_ID.ac) return RobotModel.setRobotLockSkillFish(userId, runs);
    RobotModel.setRobotSpeedSkillFish(userId, runs);
    RobotModel.setShotSpeed(userId, interval ?? GameConfig.bulletDelTime);
  }
  private showBarrels(seat: number, visible: boolean): void {
    ViewModel.setBatteryShadowVisible(seat, visible);
    ViewModel.setBatteryOthersVisible(seat, visible);
    this.field.seats?.setTurretShadowVisible(seat, visible);
    this.field.seats?.setTurretOtherVisible(seat, visible);
  }

  private watchClock(seat: number, skill: SKILL_ID): void {
    const { time, remain } = this.playerLockLayer[seat];
    const own = seat === GameModel.myRealSeat;
    const paused = this._pauseAciton[seat];
    if (paused || GameModel.passTime - time >= remain) {
      this.closeSkill(seat, skill);
      if (own && paused) dispatchEvent(AppEvent.NTF_PAUSE_SKILL, { id: skill });
    } else if (own && !GameModel.getSkillIsRunning(skill)) this.closeSkill(seat, skill);
  }
  setPaseAction = (seat: number): void => {
    this._pauseAciton[seat] = true;
  };

  closeSkill = (seat: number, skill: SKILL_ID): void => {
    const lock = this.playerLockLayer[seat];
    if (lock?.node.active) {
      lock.endLock();
      lock.node.active = false;
    }
    this.showBarrels(seat, false);
    this.markRobot(GameModel.getUserIdByRealSeat(seat), skill);
    this.field.seats?.removeSkillAction(seat);
    if (seat !== GameModel.myRealSeat) return;
    this.setLocking(ENUM_LOCK_SKILL_ACTION.kSkillStop);
    this._locktype = kUnknownSkill;
    GameModel.setSkillIsRunning(skill, false);
    ViewModel.isSkillAimOrSpeed = false;
    dispatchEvent(AppEvent.NTF_STOP_SKILL, { id: skill });
  };
  closeAll(): void {
    this._lockFishInfo.clear();
    for (const seat of this.playerLockLayer.keys()) this.closeSeat(seat);
  }
  closeSeat(seat: number): void {
    for (const skill of [SKILL_ID.ac, SKILL_ID.sc]) this.closeSkill(seat, skill);
  }

  // ---- targets

  autoLockFish(animate: boolean): void {
    locking.chooseTargets(this, animate);
  }
  fishLocking = (): void => {
    locking.followTargets(this);
  };
  /** Starts or stops following the targets. */
  setLocking(action: ENUM_LOCK_SKILL_ACTION): void {
    if (action === ENUM_LOCK_SKILL_ACTION.kSkillStop) this.field.unschedule(this.fishLocking);
    else this.field.schedule(this.fishLocking);
  }

  /** Called when the server has sent the targets of a seat to all players. */
  lockFish = (seat: number, fishIds: (number | null)[], _time: number, type: ENUM_LOCK_SKILL_TYPE, _userId: number): void => {
    const lock = this.playerLockLayer[seat];
    if (!lock?.node.active) return;
    lock.fid = [...fishIds];
    // the mark is still moving to the fish, and the skill fires when it has arrived
    if (!locking.isArriving(lock)) lock.fire = true;
    const turret = this.field.seats?.getTurretPos(seat);
    for (const [barrel, id] of fishIds.entries()) {
      if (!turret || !id || !GameEntityModel.checkFishValid(id)) continue;
      const angle = aimAngle(screenToField(turret), getFishPos(id));
      this.field.seats?.turretFire(seat, fieldToScreenAim(angle), false, barrel);
    }
    if (seat !== GameModel.myRealSeat) return;
    this._locktype = type;
    this.setLocking(ENUM_LOCK_SKILL_ACTION.kSkillResume);
  };

  /**
   * A touch on a fish during a skill sets the target of the next barrel. Returns false if the touch should rotate the turret
   * instead.
   */
  aimBarrel(point: Point): boolean {
    const lock = this.myLock!;
    if (this._controlIndex >= this.barrels) this._controlIndex = 0;
    if (shotCost(GameModel.myBoardInfo, lock) > ViewModel.myCurShowChip) {
      this.field.fireNotEnough(true);
      return true;
    }
    if (ViewModel.isShowBankruptIcon) dispatchEvent(AppEvent.REQ_BANKRUPT_MSG, false);
    const fish = getFishByPos(point);
    if (fish === null) return lock.haveFishId();
    const fishIds = [...lock.fid] as number[];
    fishIds[this._controlIndex] = fish;
    this._lockFishInfo.set(this._controlIndex, fish);
    dispatchEvent(AppEvent.REQ_LOCK_FISH, { fishIds, ty: this._locktype, u: AccountModel.myId });
    this._controlIndex++;
    return true;
  }
}
