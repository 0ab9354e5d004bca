import type { KKSHOTBULLETINFO } from '../../Core/AppDef.ts';
import { partners } from '../../Net/Socket/partners.ts';

/** The players that this client drives, as shots and skills know them. */
interface Gunners {
  isMyRobot(userId: number): boolean;
  getAllRobotShotInfo(): { u: number; bullets: KKSHOTBULLETINFO[] }[];
  setRobotLockSkillFish(userId: number, runs: boolean): void;
  setRobotSpeedSkillFish(userId: number, runs: boolean): void;
  /** Seconds between two shots. */
  setShotSpeed(userId: number, seconds: number): void;
}

/** Whoever drives them puts himself there when he loads. */
export const gunners = (): Partial<Gunners> => partners.robots as Partial<Gunners>;
