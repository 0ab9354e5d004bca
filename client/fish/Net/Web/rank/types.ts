import type { Amounts } from '../types.ts';

export enum RankType {
  assets = 1,
  score,
  prizePool,
  harvest,
  warhead,
  bossAward = 7,
  bossDamage,
}

export interface RankEntry {
  rank: number;
  userid: number;
  nick: string;
  avatarurl: string;
  /** A built-in face. */
  avatar?: string;
  value: number;
  /** Places gained since the board was last drawn up. */
  change: number;
  /** What the place would bring, on the sea god's damage board. */
  award?: Amounts;
}
export interface Ranking {
  /** The boards that pay awards. */
  types: number[];
  /** `rank` is the own place, 0 without one. */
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
