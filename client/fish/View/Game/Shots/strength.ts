import { GameModel } from '../../../Models/GameModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';

/** Scale of a player's bullets, nets and muzzle flashes. It is 1 for the lowest multiple of the room, and 2 for the highest. */
export function shotSize(seat: number): number {
  const multiples = HallModel.myRoomInfo?.multiple ?? [];
  const { canon_mul } = GameModel.getPlayerBoardInfoById(GameModel.getUserIdByRealSeat(seat));
  return 1 + Math.max(0, multiples.indexOf(canon_mul)) / Math.max(1, multiples.length - 1);
}
