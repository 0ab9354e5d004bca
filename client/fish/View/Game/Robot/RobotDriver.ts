import { dispatchEvent } from '#main/Event/EventWrapper';
import { WindowUtil } from '#main/Util/WindowUtil';
import { ENUM_ROBOT_ACTION, type KKSHOTBULLETINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { type Robot, RobotModel } from '../../../Models/RobotModel.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';
import { getFishPos } from '../Fish/finding.ts';
import type { GameLayer } from '../GameLayer.ts';
import { fieldToScreen, seenFrom } from '../positions.ts';
import type { Hears, Member } from '../RoomLayer.ts';
import { getRandomFish, RobotGunner } from './RobotGunner.ts';
import { giveUpWarhead, throwWarheads } from './robotWarheads.ts';

const { kFire, kLock, kSpeed, kSilence, kWarhead, kChangeMul, kArms } = ENUM_ROBOT_ACTION;

/** Seconds between two updates of the robots, and seconds for which a robot aims its harpoon. */
const TICK = 0.1;
const AIMS = 1;

/**
 * Controls the robot players that the server has assigned to this client. Like all players, they are drawn according to the
 * messages of the server.
 */
export class RobotDriver implements Member {
  readonly hears: Hears = { NTF_OPEN_ROBOT_SCHEDULE: () => this.onStartRobotSchedule() };
  private gunner: RobotGunner;

  constructor(private field: GameLayer) {
    this.gunner = new RobotGunner(field);
  }

  clear(): void {
    this.gunner.clear();
  }
  private onStartRobotSchedule(): void {
    this.field.schedule(this.onRobotAction, TICK);
  }
  onCloseRobotSchedule = (): void => this.field.unschedule(this.onRobotAction);
  robotLockFish = (userId: number, seat: number): void => this.gunner.robotLockFish(userId, seat);

  private onRobotAction = (dt: number): void => {
    const shots = RobotModel.robots.flatMap(robot => {
      const seat = GameModel.seatOf(robot.id);
      // a robot can be in the list of players before the state of its turret has arrived
      const ready = seat !== null && GameModel.getPlayerBoardInfoById(robot.id).player_id !== -1;
      const bullets = ready ? this.act(robot, seat, dt) : [];
      return bullets.length ? [GameModel.getShotData(robot.id, bullets)] : [];
    });
    if (shots.length) this.field.reqShotBullet(shots);
  };

  /** Executes the current action. Returns the bullets that were fired. */
  private act(robot: Robot, seat: number, dt: number): KKSHOTBULLETINFO[] {
    const { action } = robot.action;
    if (action === kFire || action === kLock || action === kSpeed) return this.shoot(robot, seat, dt);
    if (action === kSilence) RobotModel.updateAction(robot.id);
    else if (action === kWarhead) throwWarheads(robot, seat, dt);
    else if (action === kChangeMul) stepMultiple(robot, dt);
    else if (action === kArms) this.throwHarpoon(robot, seat, dt);
    return [];
  }

  private shoot(robot: Robot, seat: number, dt: number): KKSHOTBULLETINFO[] {
    if (ViewModel.getPlayerIsEquipWarhead(seat)) {
      giveUpWarhead(robot);
      return [];
    }
    if (robot.action.action !== kFire) useSkill(robot, dt);
    const bullets = this.gunner.fire(robot, seat, dt);
    if (bullets) RobotModel.updateAction(robot.id);
    return bullets ?? [];
  }

  private throwHarpoon(robot: Robot, seat: number, dt: number): void {
    const { seats } = this.field;
    if (seats?.getArmsState(seat) !== 0) return;
    robot.armsTime += dt;
    if (robot.armsTime < AIMS) return;
    robot.armsTime = 0;
    const fish = getRandomFish();
    const at = fish === -1 ? { x: WindowUtil.DEVICE_W / 2, y: WindowUtil.DEVICE_H / 2 } : getFishPos(fish);
    const target = seenFrom(seat, fieldToScreen(at));
    seats.rotateMyArms(seat, target);
    seats.fireArms(seat, target);
  }
}

function useSkill(robot: Robot, dt: number): void {
  const { id, action } = robot;
  const speeds = action.action === kSpeed;
  if (speeds ? RobotModel.getRobotSpeedSkillFish(id) : RobotModel.getRobotLockSkillFish(id)) return;
  if (action.curTimes === action.times || (action.curTimes > 0 && robot.skillInterval < action.interval)) {
    robot.skillInterval += 1000 * dt;
    return;
  }
  dispatchEvent(speeds ? AppEvent.REQ_SPEED_SKILL : AppEvent.REQ_LOCK_SKILL, id);
  action.curTimes++;
  robot.skillInterval = 0;
}

/**
 * Changes the multiple step by step until it has the planned value. If the room doesn't have that value, it stops after one step.
 */
function stepMultiple(robot: Robot, dt: number): void {
  const { id: u, action } = robot;
  robot.mulInterval += dt;
  if (robot.mulInterval < action.interval) return;
  robot.mulInterval = 0;
  const m = GameModel.getMul(-1, 1, u);
  if (m) dispatchEvent(AppEvent.REQ_SWITCH_BARREL, { m, u });
  if (!m || m === action.mul || !HallModel.myRoomInfo?.multiple.includes(action.mul)) RobotModel.changeRobotState(u);
}
