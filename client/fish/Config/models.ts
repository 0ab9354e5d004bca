import type { PropInfo } from './rows.ts';

/**
 * What the configuration asks of the two models that import it. It cannot import them in turn, so
 * each puts itself here when it loads, as in `models.game = GameModel`.
 */
export const models: {
  game: { myRealSeat: number };
  hall: {
    findUrlInfo(type: number): PropInfo | null | undefined;
    findUrlInfoByKey(key: string): PropInfo | null | undefined;
  };
} = {
  game: { myRealSeat: -1 },
  hall: { findUrlInfo: () => null, findUrlInfoByKey: () => null },
};
