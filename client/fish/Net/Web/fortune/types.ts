import type { ENUM_ONLINE_GIFT_MONEY_STATE } from '../../../Core/AppDef.ts';
import type { GoalStatus } from '../activities/types.ts';
import type { Delivery } from '../exchange/types.ts';
import type { Amounts, Finals, Quality } from '../types.ts';

// ---- daily tasks

export interface DailyTask {
  id: number;
  /** 1 a task of the day, 2 a box of the day's activity, 3 a box of the week's. */
  category: 1 | 2 | 3;
  desc: string;
  award: Amounts;
  /** Activity points that claiming brings. */
  value: number;
  schedule: number;
  target: number;
  status: GoalStatus;
}

// ---- online money

export interface OnlineInfo {
  data: {
    /** 1 while the month's gift can be claimed. */
    status: number;
    /** The month's gift so far, in beans. */
    cumulative: number;
    /** Seconds at a table until the running milestone is reached. */
    remain: number;
    /** `addratio` is a fraction. */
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
  /** Seconds until the fish bites. */
  cd: number;
}

export interface Garden {
  props: Amounts;
  sites: { id: number; open: boolean; info: Cast | null }[];
  /** The day's free rod is still to be had. */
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
  /** That a catch holds only normal things, and that its best thing is a rare one. */
  pro: [normal: number, rare: number];
  /** From `n0` to `n1` of the prop `k`; `r` is the chance of each thing in a catch to be this one. */
  al: { k: string; n0: number; n1: number; q: Quality; r: number }[];
}

export type AnglingOdds = Record<Rod, RodOdds>;

// ---- wishes

export interface WishItem {
  gid: number;
  issue: number;
  name: string;
  icon: string;
  /** Wish stones for one entry. */
  price: number;
  /** Most entries of one player in one issue. */
  limit: number;
  mine: number;
  done: number;
  target: number;
  /** 0 drawn when `done` reaches `target`, 1 when `left` seconds have passed. */
  when: number;
  left: number;
  /** Above 0, only builds that may offer phone credit show the prize. */
  audit: number;
}

/** Also comes with code 4, the closed pool, and then without `wishes`. Times are seconds since 1970. */
export interface WishList {
  /** The player's wish stones. */
  meteor: number;
  begin: number;
  end: number;
  wishes: WishItem[];
}

/** A request for entries, with the numbers that the player saw. */
export type Prayer = Pick<WishItem, 'gid' | 'issue' | 'mine' | 'done'> & { num: number };

export interface Prayed {
  meteor: number;
}

export interface Lucky {
  userid: number;
  avatarurl: string;
  nick: string;
  /** The winner's entries. */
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
  /** After the draw. `award` is 0 until the prize is claimed. */
  lucky?: Lucky & { award: number };
  codes: { mine: string[]; all: number };
}

export interface WishRecords {
  pray: WishRecord[];
  win: WishRecord[];
}

/** The prize that is being claimed: `type` is that of its goods, `index` its row among the wins. */
export interface WishClaim {
  wid: number;
  type: Delivery;
  index: number;
  phone?: string;
}

/** Only props come with amounts. */
export interface WishPrize {
  prize?: Amounts;
  final?: Finals;
}

/** Those who watch the pool are told of its winners. */
export enum Watch {
  begin,
  end,
}

/** The winner of a draw, as those who watch the pool are told. */
export interface WishWinner {
  gid: number;
  issue: number;
  uid: number;
  aurl: string;
  nick: string;
  times: number;
  code: string;
}
