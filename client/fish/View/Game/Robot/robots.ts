import type { KKSHOTBULLETINFO } from '../../../Core/AppDef.ts';
import { partners } from '../../../Net/Socket/partners.ts';

/** The players that this client drives, as the room knows them. */
interface Robots {
  robotList: number[];
  deleteRobot(userId: number): void;
  getRobotIsBankrupt(userId: number): boolean;
  changeRobotState(userId: number): void;
  setRobotUserArms(userId: number): void;
  setRobotExitArms(userId: number): void;
  getAllRobotShotInfo(): { u: number; bullets: KKSHOTBULLETINFO[] }[];
  setRobotLockSkillFish(userId: number, runs: boolean): void;
  setRobotSpeedSkillFish(userId: number, runs: boolean): void;
  /** Seconds between two shots. */
  setShotSpeed(userId: number, seconds: number): void;
  reset(): void;
}

/** Whoever drives them puts himself there when he loads. */
export const robots = (): Partial<Robots> => partners.robots as Partial<Robots>;
export const isMyRobot = (userId: number): boolean => partners.robots.isMyRobot(userId);
