import { partners } from '../../Net/Socket/partners.ts';

/** The players that this client drives, as the room asks for them. */
interface Robots {
  robotList: number[];
  isMyRobot(userId: number): boolean;
  deleteRobot(userId: number): void;
  getRobotIsBankrupt(userId: number): boolean;
  changeRobotState(userId: number): void;
  setRobotUserArms(userId: number): void;
  setRobotExitArms(userId: number): void;
  reset(): void;
}

/** Whoever drives them puts himself there when he loads. */
export const robots = (): Partial<Robots> => partners.robots as Partial<Robots>;
export const isMyRobot = (userId: number): boolean => partners.robots.isMyRobot(userId);
