import type { ENUM_ONLINE_GIFT_MONEY_STATE } from '../../../Core/AppDef.ts';
import type { GoalStatus } from '../activities/types.ts';
import type { Delivery } from '../exchange/types.ts';
import type { Amounts, Finals, Quality } from '../types.ts';

// ---- daily tasks

export interface DailyTask {
  id: number;
  /** 1 for a daily task, 2 for a box of the daily activity, 3 for a box of the weekly activity. */
  category: 1 | 2 | 3;
  desc: string;
  award: Amounts;
  /** Activity points for claiming it. */
  value: number;
  schedule: number;
  target: number;
  status: GoalStatus;
}

// ---- online money

export interface OnlineInfo {
  data: {
    /** 1 if this month's gift can be claimed. */
    status: number;
    /** Beans that have been collected for this month's gift. */
    cumulative: number;
    /** Seconds that the player has to spend at a table until the next step. */
    remain: number;
    /** `addratio` is the bonus for nobles, as a fraction. */
    noble: { addratio: number };
    list: { second: number; state: ENUM_ONLINE_GIFT_MONEY_STATE; award: Amounts }[];
  };
}

export interface OnlineAward {
  reward: Amounts;
  final: Amounts;
}

// ---- angling

export type Rod = 'frb' | 'frc' | 'frs' | 'frg';

export interface Cast {
  rod: string;
  /** Seconds until a fish bites. */
  cd: number;
}

export interface Garden {
  props: Amounts;
  sites: { id: number; open: boolean; info: Cast | null }[];
  /** Whether today's free rod can still be claimed. */
  free: boolean;
}

/** Prop key, amount and quality. */
export interface Hooked {
  k: string;
  n: number;
  q: Quality;
}

export interface Catch {
  award: Hooked[];
  final: Amounts;
}

export interface FreeRod {
  inc: Amounts;
  final: Amounts;
}

export interface RodOdds {
  /** The chance that all awards of a catch are normal, and the chance that the best one is rare. */
  pro: [normal: number, rare: number];
  /** Possible awards: `n0` to `n1` of the prop `k`. `r` is the chance that an award of a catch is this one. */
  al: { k: string; n0: number; n1: number; q: Quality; r: number }[];
}

export type AnglingOdds = Record<Rod, RodOdds>;

// ---- wishes

export interface WishItem {
  gid: number;
  issue: number;
  name: string;
  icon: string;
  /** Price of one entry in wish stones. */
  price: number;
  /** Maximum number of entries per player and draw. */
  limit: number;
  mine: number;
  done: number;
  target: number;
  /** 0: the draw takes place when `done` reaches `target`. 1: it takes place after `left` seconds. */
  when: number;
  left: number;
  /** If this is above 0, the prize is only shown in builds with phone top-ups. */
  audit: number;
}

/** Code 4 means that the pool is closed. In this case there are no `wishes`. Times are in seconds since 1970. */
export interface WishList {
  /** The player's wish stones. */
  meteor: number;
  begin: number;
  end: number;
  wishes: WishItem[];
}

/** A request for entries, with the numbers that the player has seen. */
export type Prayer = Pick<WishItem, 'gid' | 'issue' | 'mine' | 'done'> & { num: number };

export interface Prayed {
  meteor: number;
}

export interface Lucky {
  userid: number;
  avatarurl: string;
  nick: string;
  /** Number of the winner's entries. */
  times: number;
  code: string;
}

export interface PastDraw {
  issue: number;
  time: number;
  lucky: Lucky;
}

export interface Playback {
  playback: PastDraw[];
}

export enum WishOutcome {
  waiting,
  lost,
  won,
}

export interface WishRecord {
  wid: number;
  issue: number;
  status: WishOutcome;
  time: number;
  goods: { icon: string; name: string; type: Delivery };
  /** Set after the draw. `award` is 0 until the prize is claimed. */
  lucky?: Lucky & { award: number };
  codes: { mine: string[]; all: number };
}

export interface WishRecords {
  pray: WishRecord[];
  win: WishRecord[];
}

/** A prize to claim. `type` is how it is delivered, and `index` its position in the list of wins. */
export interface WishClaim {
  wid: number;
  type: Delivery;
  index: number;
  phone?: string;
}

/** The amounts are only set if the prize is a prop. */
export interface WishPrize {
  prize?: Amounts;
  final?: Finals;
}

/** Players who watch the wish pool are told about its winners. */
export enum Watch {
  begin,
  end,
}

/** A winner, as reported to players who watch the wish pool. */
export interface WishWinner {
  gid: number;
  issue: number;
  uid: number;
  aurl: string;
  nick: string;
  times: number;
  code: string;
}
