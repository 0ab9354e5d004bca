import { dispatchEvent } from '#main/Event/EventWrapper';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { type Robot, RobotModel } from '../../../Models/RobotModel.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';
import { fishOf, getFishPos } from '../Fish/finding.ts';
import { fieldToWire } from '../positions.ts';
import { getLockFish } from '../Skills/locking.ts';

/** Minimum health of a fish that is worth a warhead. */
const WORTHY = 40;

/** Changes back to the turret, and starts another action. */
export function giveUpWarhead({ id }: Robot): void {
  dispatchEvent(AppEvent.REQ_SWITCH_WAR_HEAD, { t: RobotModel.curWarheadType, state: 2, u: id });
  RobotModel.changeRobotState(id);
}

function onRobotChanegWarheadModel(robot: Robot, seat: number): void {
  const { wType: t } = RobotModel.initRobotWarheadInfo(robot);
  robot.warheadTime = 0;
  robot.action.curTimes++;
  if (!ViewModel.getPlayerIsEquipWarhead(seat)) dispatchEvent(AppEvent.REQ_SWITCH_WAR_HEAD, { t, state: 1, u: robot.id });
}

function onRobotFireWarhead(robot: Robot, t: number): void {
  const fish = fishOf(getLockFish()[0]);
  if (!fish || (GameConfig.getFishConfigByType(fish.type).health ?? 0) < WORTHY) return giveUpWarhead(robot);
  dispatchEvent(AppEvent.REQ_SWITCH_WAR_HEAD, { t, p: fieldToWire(getFishPos(fish.id)), u: robot.id });
}

/**
 * Called regularly for a robot that throws warheads. The steps are: select one, aim, throw, wait for the turret, pause, repeat.
 */
export function throwWarheads(robot: Robot, seat: number, dt: number): void {
  const { action, warheadInfo: timing } = robot;
  const holds = ViewModel.getPlayerIsEquipWarhead(seat);
  if (!action.curTimes) return onRobotChanegWarheadModel(robot, seat);
  if (!timing) return giveUpWarhead(robot);
  if (timing.selectTime > 0) {
    timing.selectTime -= dt;
    if (timing.selectTime <= 0 && holds) onRobotFireWarhead(robot, timing.wType);
    return;
  }
  if (holds) return;
  if (RobotModel.checkTimeOut(action)) return giveUpWarhead(robot);
  robot.warheadTime += dt;
  if (robot.warheadTime >= timing.waitTime) onRobotChanegWarheadModel(robot, seat);
}
