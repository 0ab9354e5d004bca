import { FISH_GAME_BGM } from '../Core/AppRes.ts';
import { GameModel } from '../Models/GameModel.ts';
import { HallModel } from '../Models/HallModel.ts';

/** The music of the player's room. All rooms for teams have that of the first room. */
export function roomMusic(): string {
  const place = HallModel.roomList.findIndex(room => room.room_id === GameModel.getMyRoomId());
  return FISH_GAME_BGM.replace('%d', String(Math.max(0, place) + 1));
}
