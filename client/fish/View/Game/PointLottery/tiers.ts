import type { KKPOINTLOTTERYINFO } from '../../../Core/AppDef.ts';

/** The highest tier that the player can pay for, or else the first. */
export const _getMaxAwardType = ({ detail, score }: KKPOINTLOTTERYINFO): number =>
  Math.max(
    0,
    detail.findLastIndex(tier => tier.score <= score),
  );

export const treasureName = ({ name }: { name: string }): string => `${name}宝藏`;
