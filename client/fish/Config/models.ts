import type { KKROOMINFO } from '../Core/AppDef.ts';
import type { PropInfo } from './rows.ts';

/**
 * What the configuration asks of the two models that import it, and the table's model of the hall's. These cannot
 * import them in turn, so each puts itself here when it loads, as in `models.game = GameModel`.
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
