import type { PropInfo } from './rows.ts';

/**
 * What the configuration asks of the models. The models import the configuration, not the other way round:
 * each puts itself here when it loads, as in `models.game = GameModel`.
 */
export const models: {
  game: { myRealSeat: number };
  hall: {
    findUrlInfo(type: number): PropInfo | null | undefined;
    findUrlInfoByKey(key: string): PropInfo | null | undefined;
  };
  storage: { tempPropList: PropInfo[] };
} = {
  game: { myRealSeat: -1 },
  hall: { findUrlInfo: () => null, findUrlInfoByKey: () => null },
  storage: { tempPropList: [] },
};
