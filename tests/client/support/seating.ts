import { resources } from '#engine';
import { advance } from '#engine/testing';
import { GameConfig } from '#fish/Config/GameConfig';
import { KKSTARTGAMEINFO } from '#fish/Core/AppDef';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { ViewModel } from '#fish/Models/ViewModel';
import { KKFISHUSERINFO } from '#main/Core/BaseDef';
import { AccountModel } from '#main/Models/AccountModel';
import { bootMain } from '#main/testing';
import { WindowUtil } from '#main/Util/WindowUtil';
import { modules } from '../../../client/resources/index.ts';

/** Prepares a table without a server, for tests of the room or of a single layer. */

export const ROOM = 1100;
export const idOf = (seat: number): number => 100 + seat;

/** Loads data and files before the tests, because this takes real time. */
export async function preload(wanted: RegExp): Promise<void> {
  resources.add({ modules });
  await resources.importAll(path => wanted.test(path) || path.startsWith('common/dataVORN'));
}

export interface Seating {
  /** The player's own seat. */
  seat?: number;
  /** Seats that are taken. */
  players?: number[];
  width?: number;
}

export function setTable({ seat = 0, players = [0, 1, 2, 3], width }: Seating = {}) {
  const booted = bootMain(undefined, { width });
  resources.add({ modules });
  WindowUtil.init();
  for (const model of [GameModel, ViewModel, HallModel]) model.reset();
  // a reset doesn't change these
  GameModel.isTeamRoom = GameModel.teamGameBegin = false;
  GameConfig.init(() => {});
  advance(100);
  AccountModel.myId = idOf(seat);
  GameModel.startGameInfo = Object.assign(new KKSTARTGAMEINFO(), { room_id: ROOM, table_id: 1, seat_no: seat });
  for (const seatId of players) {
    const user = Object.assign(new KKFISHUSERINFO(), { seatId });
    user.userInfo.user_id = idOf(seatId);
    GameModel.userList.set(idOf(seatId), user);
  }
  return booted;
}
