import { random } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { ENUM_LOCK_SKILL_TYPE, KKSHOTBULLETINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameEntityModel } from '../../../Models/GameEntityModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { type Robot, RobotModel } from '../../../Models/RobotModel.ts';
import { fishInView, getFishPos } from '../Fish/finding.ts';
import type { GameLayer } from '../GameLayer.ts';
import { aimAngle, fieldToWire, screenToField } from '../positions.ts';
import { SIDE_TURN } from '../Shots/firing.ts';
import { bulletAfter } from '../Shots/Magazine.ts';
import { shotCost, skillFactor } from '../Shots/prices.ts';
import { cheaperShot } from '../Shots/shortage.ts';
import { chargeOf } from '../Shots/skins.ts';
import { getLockFish } from '../Skills/locking.ts';
import type { PlayerLockLayer } from '../Skills/PlayerLockLayer.ts';

const { kAimCardSkill, kSpeedCardSkill } = ENUM_LOCK_SKILL_TYPE;

const canBeSeen = (id: number | null): id is number =>
  !!id && GameEntityModel.checkFishValid(id) && GameEntityModel.inScreenFishList.has(id);

/** A random visible fish, or −1 if there is none. */
export function getRandomFish(): number {
  const fish = [...fishInView()];
  return fish[Math.floor(random() * fish.length)]?.id ?? -1;
}

/** Aims and fires the turrets of the robots that are controlled by this client. */
export class RobotGunner {
  /** Id of the next bullet, for any robot. */
  private _robotBulletIndex = 0;

  constructor(private field: GameLayer) {}

  clear(): void {
    this._robotBulletIndex = 0;
  }

  /** The active skill at a seat. */
  private skillAt(seat: number): PlayerLockLayer | undefined {
    const lock = this.field.aiming.playerLockLayer[seat];
    return lock?.node.active ? lock : undefined;
  }
  private barrelsOf = (userId: number, seat: number): number =>
    RobotModel.getRobotSpeedSkillFish(userId) ? (this.field.seats?.getTurretShadowCount(seat) ?? 0) + 1 : 1;

  /** Returns the bullets that are due, and prepares the next ones. Returns null if the robot doesn't have enough chips. */
  fire(robot: Robot, seat: number, dt: number): KKSHOTBULLETINFO[] | null {
    const { id, shot } = robot;
    shot.shotInterval += dt;
    if (shot.shotInterval < shot.shotSpeed) return [];
    const bullets = RobotModel.popShotInfo(robot);
    const skill = this.skillAt(seat);
    if (bullets && shotCost(GameModel.getPlayerBoardInfoById(id), skill) > GameModel.getUserBeanNum(id)) {
      this.robotFireNotEnough(id, skill);
      return null;
    }
    const aimed = !skill || skill.fire;
    shot.shotInterval = 0;
    shot.shotInfo = this.getRobotFireInfo(robot, seat);
    return aimed && bullets ? bullets : [];
  }

  private getRobotFireInfo({ id, shot }: Robot, seat: number): KKSHOTBULLETINFO[] {
    const { seats } = this.field;
    const turret = seats?.getTurretPos(seat);
    const skin = GameModel.skinOf(id);
    if (!turret || skin === undefined) return [];
    const from = screenToField(turret);
    const skill = this.skillAt(seat);
    const speeds = !!skill && RobotModel.getRobotSpeedSkillFish(id);
    const { speed: s, aoe, penetration } = chargeOf(skin, speeds);

    if (!skill) shot.shotSpeed = GameConfig.bulletDelTime;
    if (!skill && !canBeSeen(shot.shotRandomFish)) shot.shotRandomFish = getRandomFish();
    const targets = skill ? this.heldFish(id, seat, skill) : [shot.shotRandomFish];
    const bullets = targets.map(fish => {
      const to = getFishPos(fish ?? -1);
      const aim = fieldToWire({ x: to.x - from.x, y: to.y - from.y });
      return this.bullet({ a: aimAngle(from, to), i: skill ? fish : null, ...aim, aoe, penetration, s });
    });
    if (speeds && seats?.getTurretOtherCount(seat) === 2)
      for (const other of [1, 2])
        bullets[other] = this.bullet({ a: bullets[0].a + (other === 1 ? -SIDE_TURN : SIDE_TURN), i: null, s, other });
    return bullets;
  }
  private bullet(values: Partial<KKSHOTBULLETINFO>): KKSHOTBULLETINFO {
    const b = this._robotBulletIndex;
    this._robotBulletIndex = bulletAfter(b);
    return Object.assign(new KKSHOTBULLETINFO(), { b, other: -1, penetration: 0 }, values);
  }

  /** The target of each barrel. If one has lost its target, new targets are selected. */
  private heldFish(userId: number, seat: number, skill: PlayerLockLayer): (number | null)[] {
    const held = () => Array.from({ length: this.barrelsOf(userId, seat) }, (_, barrel) => skill.getFidByIndex(barrel));
    const lost = held().findIndex(id => !canBeSeen(id));
    if (lost < 0) return held();
    skill.fire = false;
    skill.addFid(lost, null);
    this.robotLockFish(userId, seat);
    return held();
  }
  /** Selects targets for a robot with the lock-on skill. It doesn't fire until the server has confirmed them. */
  robotLockFish(u: number, seat: number): void {
    const skill = this.skillAt(seat);
    if (!skill) return;
    skill.hideLock();
    const fish = getLockFish();
    if (!fish.length) return skill.resetFishId();
    skill.fire = false;
    for (let barrel = 0; barrel < this.barrelsOf(u, seat); barrel++)
      if (!GameEntityModel.checkFishValid(skill.getFidByIndex(barrel) ?? -1))
        skill.addFid(barrel, fish.find(id => !skill.fid.includes(id)) ?? fish[0]);
    const ty = RobotModel.getRobotSpeedSkillFish(u) ? kSpeedCardSkill : kAimCardSkill;
    dispatchEvent(AppEvent.REQ_LOCK_FISH, { fishIds: [...skill.fid] as number[], ty, u });
  }

  /** Lowers the multiple or the power of a robot that can't pay for its shot. If neither is possible, the robot is bankrupt. */
  private robotFireNotEnough(u: number, skill: PlayerLockLayer | undefined): void {
    const { multiple: m, power: p } = cheaperShot(u, GameModel.getUserBeanNum(u), skillFactor(skill));
    if (m !== undefined) return dispatchEvent(AppEvent.REQ_SWITCH_BARREL, { m, u });
    if (p !== undefined) return dispatchEvent(AppEvent.REQ_SWITCH_POWER, { p, u });
    if (skill) skill.fire = false;
    skill?.resetFishId();
    RobotModel.setRobotBankrupt(u);
    dispatchEvent(AppEvent.REQ_BANKRUPT_MSG, { b: true, u });
  }
}
