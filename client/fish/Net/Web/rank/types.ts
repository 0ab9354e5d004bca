import type { Amounts } from '../types.ts';

export enum RankType {
  assets = 1,
  score,
  prizePool,
  harvest,
  warhead,
  WORLD_BOSS_AWARD_RANK = 7,
  WORLD_BOSS_DAMAGE_RANK,
}
/** The rankings of the hall. The sea god has his own. */
export type HallRanking = Exclude<RankType, RankType.WORLD_BOSS_AWARD_RANK | RankType.WORLD_BOSS_DAMAGE_RANK>;

export interface RankEntry {
  rank: number;
  userid: number;
  nick: string;
  avatarurl: string;
  /** Name of a built-in face. */
  avatar?: string;
  value: number;
  /** Change of the rank since the last update of the ranking. */
  change: number;
  /** The award for this rank. Only in the damage ranking of the sea god. */
  award?: Amounts;
}
export interface Ranking {
  /** Types of the rankings that have awards. */
  types: number[];
  /** `rank` is the player's rank, 0 for none. */
  data: { type: number; list: RankEntry[]; rank: number };
}

export interface RankPrize {
  rank: [first: number, last: number];
  award: Amounts;
}
export interface RankAwards {
  data: { type: number; list: RankPrize[] };
}

export interface PlayerCard {
  user_info: {
    userid: number;
    tamsuid: number;
    nick: string;
    avatarurl: string;
    avatar?: string;
    exp: number;
    multiple: number;
    score: number;
  };
}
export interface WarheadPool {
  pool: number;
}
