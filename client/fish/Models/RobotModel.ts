import { now } from '#engine';
import { Model } from '#main/Models/Model';
import { GameConfig } from '../Config/GameConfig.ts';
import type { RobotPlan, WarheadPlan } from '../Config/rows.ts';
import {
  ENUM_ROBOT_ACTION,
  ENUM_WARHEAD_TYPE,
  KKROBOTACTIONINFO,
  KKROBOTSHOTPARAM,
  KKROBOTWARHEADINFO,
  type KKSHOTBULLETINFO,
} from '../Core/AppDef.ts';
import { withFields } from './fields.ts';
import { GameModel } from './GameModel.ts';
import { drawAction, outOf } from './robotPlan.ts';

const { kBankrupt, kMiniGame, kArms, kFire, kWarhead } = ENUM_ROBOT_ACTION;

/** The state of a robot that is controlled by this client. */
export interface Robot {
  readonly id: number;
  action: KKROBOTACTIONINFO;
  /** The action that was interrupted by a mini-game or a harpoon. */
  lastAction: KKROBOTACTIONINFO | null;
  shot: KKROBOTSHOTPARAM;
  /** ms since the last skill. */
  skillInterval: number;
  /** Null while the robot isn't throwing warheads. */
  warheadInfo: KKROBOTWARHEADINFO | null;
  /** Seconds since the last warhead, since the last change of the multiple, and since the harpoon has been ready. */
  warheadTime: number;
  mulInterval: number;
  armsTime: number;
}

const waiting = (action: ENUM_ROBOT_ACTION): KKROBOTACTIONINFO => new KKROBOTACTIONINFO(action, -1, 0);
const mark = (set: Set<number>, userId: number, on: boolean): void => void (on ? set.add(userId) : set.delete(userId));

/** The robot players that are controlled by this client, and their next actions. The play field carries out the actions. */
class Robots extends withFields(Model, () => ({
  /** In the order in which this client took control of them. */
  _robotMap: new Map<number, Robot>(),
  /** Robots whose warhead is flying, or hasn't been replaced by the turret yet. */
  _robotWarheadFire: new Set<number>(),
  /** Robots at this table with an active skill, including those of other clients. */
  _lockFish: new Set<number>(),
  _speedFish: new Set<number>(),
})) {
  /** Type of the last warhead that was drawn, for any robot. */
  curWarheadType = ENUM_WARHEAD_TYPE.silver;
  private _curWarheadPlan: WarheadPlan | null = null;
  private _robotCurInfo: RobotPlan | null = null;

  /** Selects the plan for a room. A room without a plan keeps the previous one. */
  setRobotCurRoomId(room: number): void {
    this._robotCurInfo = GameConfig.robotConfig.find(plan => plan.rooms.includes(room)) ?? this._robotCurInfo;
  }

  // ---- controlled robots

  get robotList(): number[] {
    return [...this._robotMap.keys()];
  }
  get robots(): Robot[] {
    return [...this._robotMap.values()];
  }
  isMyRobot = (userId: number): boolean => this._robotMap.has(userId);

  pushRobot(id: number): void {
    if (this.isMyRobot(id)) return;
    const clocks = { skillInterval: 0, warheadTime: 0, mulInterval: 0, armsTime: 0 };
    const action = this.nextAction(id);
    this._robotMap.set(id, { id, action, lastAction: null, shot: new KKROBOTSHOTPARAM(), warheadInfo: null, ...clocks });
  }
  deleteRobot(userId: number): void {
    this._robotMap.delete(userId);
  }

  // ---- actions

  getRobotAction = (userId: number): KKROBOTACTIONINFO | undefined => this._robotMap.get(userId)?.action;

  private _getRobotRandomAction(): KKROBOTACTIONINFO {
    const { action, warhead } = drawAction(this._robotCurInfo);
    if (!warhead) return action;
    this._curWarheadPlan = warhead;
    this.curWarheadType = GameConfig.warheadConfig.find(({ key }) => key === warhead.opts[0][0])?.type ?? this.curWarheadType;
    return action;
  }
  private hasSkill = (userId: number): boolean => this._lockFish.has(userId) || this._speedFish.has(userId);
  /** The next action of a robot. While a skill is active, it continues to fire. */
  private nextAction = (userId: number): KKROBOTACTIONINFO =>
    this.hasSkill(userId) ? new KKROBOTACTIONINFO(kFire, 20, now()) : this._getRobotRandomAction();

  changeRobotState(userId: number): void {
    const robot = this._robotMap.get(userId);
    if (!robot) return;
    robot.shot.shotInfo = null;
    robot.skillInterval = robot.warheadTime = 0;
    robot.warheadInfo = null;
    robot.action = this.nextAction(userId);
  }
  checkTimeOut = ({ action, curTimes, times, start, time }: KKROBOTACTIONINFO): boolean =>
    action === kWarhead ? curTimes >= times : now() - start >= time;
  updateAction(userId: number): void {
    const action = this.getRobotAction(userId);
    if (action && this.checkTimeOut(action) && !this.hasSkill(userId)) this.changeRobotState(userId);
  }

  setRobotBankrupt(userId: number): void {
    const robot = this._robotMap.get(userId);
    if (robot) robot.action = waiting(kBankrupt);
  }
  getRobotIsBankrupt = (userId: number): boolean => this.getRobotAction(userId)?.action === kBankrupt;

  /** Interrupts the current action. The server repeats this message, so an interruption must not be stored as the last action. */
  private interrupt(userId: number, by: ENUM_ROBOT_ACTION): void {
    const robot = this._robotMap.get(userId);
    if (!robot) return;
    if (robot.action.action !== kMiniGame && robot.action.action !== kArms) robot.lastAction = robot.action;
    robot.action = waiting(by);
  }
  private resume(userId: number): void {
    const robot = this._robotMap.get(userId);
    if (robot?.lastAction) robot.action = robot.lastAction;
    else this.changeRobotState(userId);
  }
  setRobotInMiniGame = (userId: number): void => this.interrupt(userId, kMiniGame);
  setRobotUserArms = (userId: number): void => this.interrupt(userId, kArms);
  setRobotExitMiniGame = (userId: number): void => this.resume(userId);
  setRobotExitArms = (userId: number): void => this.resume(userId);

  // ---- shots

  /** Returns the prepared bullets and removes them. The caller has to send them. */
  popShotInfo({ shot }: Robot): KKSHOTBULLETINFO[] | null {
    const bullets = shot.shotInfo;
    shot.shotInfo = null;
    return bullets;
  }
  setShotSpeed(userId: number, seconds: number): void {
    const robot = this._robotMap.get(userId);
    if (robot) robot.shot.shotSpeed = seconds;
  }
  /** Returns all shots that are due. They are sent together with a shot of the player. */
  getAllRobotShotInfo(): { u: number; bullets: KKSHOTBULLETINFO[] }[] {
    return this.robots.flatMap(robot => {
      if (robot.shot.shotInterval <= robot.shot.shotSpeed) return [];
      robot.shot.shotInterval = 0;
      const bullets = this.popShotInfo(robot);
      return bullets?.length ? [GameModel.getShotData(robot.id, bullets)] : [];
    });
  }

  // ---- skills and warheads

  setRobotLockSkillFish = (userId: number, runs: boolean): void => mark(this._lockFish, userId, runs);
  getRobotLockSkillFish = (userId: number): boolean => this._lockFish.has(userId);
  setRobotSpeedSkillFish = (userId: number, runs: boolean): void => mark(this._speedFish, userId, runs);
  getRobotSpeedSkillFish = (userId: number): boolean => this._speedFish.has(userId);
  setRobotWarheadFire = (userId: number, flies: boolean): void => mark(this._robotWarheadFire, userId, flies);
  getRobotWarheadFire = (userId: number): boolean => this._robotWarheadFire.has(userId);

  initRobotWarheadInfo(robot: Robot): KKROBOTWARHEADINFO {
    const plan = this._curWarheadPlan;
    const timing = plan && { selectTime: outOf(plan.waiting), waitTime: outOf(plan.interval) };
    robot.warheadInfo = Object.assign(new KKROBOTWARHEADINFO(), { wType: this.curWarheadType }, timing);
    return robot.warheadInfo;
  }
}

export const RobotModel = new Robots();
