import type { KKROOMINFO } from '../Core/AppDef.ts';
import type { PropInfo } from './rows.ts';

/**
 * The parts of two models that the configuration needs. `GameModel` also uses it to access `HallModel`. Imports would be
 * circular, so each model registers itself here when it is loaded, for example `models.game = GameModel`.
 */
export const models: {
  game: { myRealSeat: number };
  hall: {
    findUrlInfo(type: number): PropInfo | null | undefined;
    findUrlInfoByKey(key: string): PropInfo | null | undefined;
    readonly roomList: KKROOMINFO[];
    readonly teamRoomList: KKROOMINFO[];
    readonly myRoomInfo: KKROOMINFO | null;
  };
} = {
  game: { myRealSeat: -1 },
  hall: { findUrlInfo: () => null, findUrlInfoByKey: () => null, roomList: [], teamRoomList: [], myRoomInfo: null },
};
