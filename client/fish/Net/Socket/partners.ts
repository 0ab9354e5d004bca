import { ENUM_WARHEAD_TYPE } from '../../Core/AppDef.ts';

/**
 * What the answers of the server set off in code that stands beside them. That code puts itself here when it loads, as in
 * `partners.robots = RobotModel`.
 */
export const partners: {
  /** The players that this client drives. */
  robots: {
    curWarheadType: ENUM_WARHEAD_TYPE;
    reset(): void;
    setRobotCurRoomId(room: number): void;
    isMyRobot(userId: number): boolean;
    pushRobot(userId: number): void;
    setRobotInMiniGame(userId: number): void;
    getRobotWarheadFire(userId: number): boolean;
    setRobotWarheadFire(userId: number, fired: boolean): void;
  };
  /** Opens functions by cannon multiple. */
  gate: { setCurFuncOpen(multiple: number): void; checkFuncOpen(): void };
  /** Asks for the daily tasks again after so many seconds. */
  timer: { resetDailyTaskTime(): void; setDelayDailyTaskTime(seconds: number): void };
} = {
  robots: {
    curWarheadType: ENUM_WARHEAD_TYPE.silver,
    reset() {},
    setRobotCurRoomId() {},
    isMyRobot: () => false,
    pushRobot() {},
    setRobotInMiniGame() {},
    getRobotWarheadFire: () => false,
    setRobotWarheadFire() {},
  },
  gate: { setCurFuncOpen() {}, checkFuncOpen() {} },
  timer: { resetDailyTaskTime() {}, setDelayDailyTaskTime() {} },
};
