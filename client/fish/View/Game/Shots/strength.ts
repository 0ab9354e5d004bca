import { GameModel } from '../../../Models/GameModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';

/** How large a seat's shots, nets and muzzle flashes look: twice as large at the room's highest multiple as at its lowest. */
export function shotSize(seat: number): number {
  const multiples = HallModel.myRoomInfo?.multiple ?? [];
  const { canon_mul } = GameModel.getPlayerBoardInfoById(GameModel.getUserIdByRealSeat(seat));
  return 1 + Math.max(0, multiples.indexOf(canon_mul)) / Math.max(1, multiples.length - 1);
}
