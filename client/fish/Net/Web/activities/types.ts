import type { KKNAFURECORD, ENUM_LUA_ACTIVE_TYPE as Template } from '../../../Core/AppDef.ts';
import type { Amounts, Finals, InLink } from '../types.ts';

// ---- lists and simple pages

/** An entry in the list of the activity centre or the carnival. */
export interface ListedPage {
  id: number;
  title: string;
  type: number;
  template: number;
  /** 0 if the player hasn't read the page yet. */
  status: number;
  /** Number of claimable awards on the page. */
  quantity: number;
  tag: number;
  countdown: number;
  audit: number;
  level: number;
}
export interface ActivityList {
  activitys: ListedPage[];
  notices: ListedPage[];
}
export interface CarnivalList {
  activitys: ListedPage[];
  welcome?: ListedPage;
}
export interface PopUps {
  data: { inlink: Required<InLink> }[];
}

export interface Paragraph {
  title?: string;
  body?: string;
}
export interface NoticeContent {
  title: string;
  head: Paragraph[];
  body: Paragraph[];
  from: string;
  date: string;
}
export interface PictureContent {
  url: string;
  extra?: InLink;
}
/** `content` is JSON text that describes a message or a picture. */
export interface PageText {
  data: { id: number; type: number; content: string };
}
export interface ReadPage {
  data: { id: number; type: number; content: Partial<NoticeContent & PictureContent> };
}

// ---- used by all templates

export interface Info<T> {
  data: T;
}
export interface Claim {
  reward: Amounts;
  final: Finals;
}

export interface PageHead {
  banner: string;
  rulestr: string;
  /** 2 before the activity, 3 while it is running, 4 after its end. */
  status: number;
  /** Seconds until the end, or until the start if it hasn't begun. */
  remain: number;
  start_time: number;
  end_time: number;
}

export enum GoalStatus {
  underWay = 2,
  claimable,
  claimed,
  over = 6,
  notBegun,
}

/** A goal with an award. */
export interface Goal {
  id: number;
  schedule: number;
  target: number;
  status: GoalStatus;
}

export interface PlayerCard {
  userid: number;
  nick: string;
  avatarurl: string;
}

// ---- tasks

export interface ActivityTask extends Goal {
  desc: string;
  award: Amounts;
  /** Tasks of the same category are steps in the same row. */
  category?: number;
  inlink?: InLink;
}
export interface TaskPage extends PageHead {
  tasks: ActivityTask[][];
}

// ---- collecting

export interface Swap {
  id: number;
  consume: Amounts;
  goods: Amounts;
  /** −1 for no limit. */
  limit: number;
  current: number;
  /** 1 disables the exchange. */
  state: number;
}
export interface CollectionPage extends PageHead {
  collection: { packs: { type: number; amount: number }[]; list: Swap[] };
}

// ---- rankings

export interface Ranked extends PlayerCard {
  rank: number;
  value: number;
  rate?: number;
}
export interface RankPage extends PageHead {
  rank: { type: number; value: number; rank: number; list: Ranked[] };
  issue: { index: number; current: number };
  dates: string[];
  double_card?: { type: number; amount: number; countdown: number };
}
export interface Asset {
  url: string;
  name: string;
  desc: string;
}
export interface RankPrize {
  award: { index: number; amount: number }[];
  /** The share of the pool for this rank. */
  ratio?: number;
}
export interface RankAwards {
  list: (RankPrize & { rank: [from: number, to: number] })[];
  assets: Record<number, Asset>;
}
export interface Pool {
  pool: number;
}

// ---- only in the carnival

export interface DayTask extends Goal {
  icon: string;
  desc: string;
  award: Amounts;
}
export interface SevenDaysPage {
  remain: number;
  rulestr: string;
  beginger: {
    jackpot: { current: number; task: Goal };
    days: { red: number; task: Goal; tasks: DayTask[] }[];
  };
}

/** State of a step of the growth fund. */
export enum RungState {
  underWay = 1,
  claimable,
  claimed,
}
export interface FundRung {
  multiple: number;
  awards: Amounts;
  state: RungState;
}
export interface FundPlan {
  type: number;
  price: number;
  list: FundRung[];
}
export interface FundPage {
  /** The type of the purchased plan, or 0. */
  state: number;
  rulestr: string;
  common: { min_multiple: number };
  plus: FundPlan;
  alpha: FundPlan;
}

export interface WelcomeDay {
  day: number;
  task: { id: number; status: GoalStatus; award: Amounts };
}
export interface WelcomePage {
  /** `index` is the position of today in the list of days. */
  welcome: { index: number; days: WelcomeDay[] };
}

// ---- draws

export interface LuckyNumberPage extends PageHead {
  /** `state` is 1 if today's digit has been drawn, or can't be drawn any more. */
  luckynumber: { current: number; state: number; numbers: number[] };
}
export interface LuckyNumberDraw extends Claim {
  data: { num: number; numbers: number[] };
}

export interface ShellPage {
  status: number;
  /** 1 if the player has drawn. */
  state: number;
  openbanner: string;
  closebanner: string;
  awards: Amounts[];
  rulestr: string;
}
export interface ShellDraw extends Claim {
  awards: Amounts[];
}
export interface ShellWinner extends PlayerCard {
  bean: number;
  timestamp: number;
}

// ---- anniversary and new year

export interface NafuPage extends PageHead {
  nafu: { issue: number; chance: number; pool: number };
}
export interface NafuDraw extends Claim {
  numbers: number[];
  specials: number[];
}
export type NafuWin = KKNAFURECORD;

export interface WishOffer {
  wishid: number;
  category: number;
  award: Amounts;
  /** Points that the player needs on each day, and the number of days. */
  score: number;
  target: number;
}
export interface WishPage extends PageHead {
  state: number;
  wish?: { current: number; score: number; schedule: number; target: number; award: Amounts };
}

export interface Duelist {
  schedule: number;
  userinfo: PlayerCard;
}
export interface DuelPage extends PageHead {
  state: number;
  annual: {
    task: { schedule: number; list: [target: number, award: number][] };
    battle?: { remain: number; goal: number; myself: Duelist; rival?: Duelist };
    /** Whether it is too late to sign up for another duel. */
    closed?: boolean;
  };
}
export interface DuelResult {
  date: string;
  score: number;
  myself: Duelist;
  rival: Duelist;
}

/** An entry of the shop. The one with the key "prayer" contains the price for getting new products. */
export interface MysteryEntry {
  key: string;
  goods: Amounts;
  cost: number;
  price: number;
  /** New price in tenths of the old one. */
  off: number;
  buys: number;
  limit: number;
  des: string;
}
export interface MysteryPage extends PageHead {
  lists: MysteryEntry[];
}
export interface MysteryPurchase extends Claim {
  coin: [changed: boolean, total: number];
}

// ---- by template

export interface TemplatePages {
  [Template.RANK_TEMPLATE]: RankPage;
  [Template.TASK_TEMPLATE]: TaskPage;
  [Template.OPEN_SHELL]: ShellPage;
  [Template.GROWTH_FUND]: FundPage;
  [Template.ROULETTE]: LuckyNumberPage;
  [Template.BATTERY_TASK]: SevenDaysPage;
  [Template.EXCHANGE_TEMPLATE]: CollectionPage;
  [Template.ANNUAL_NAFU]: NafuPage;
  [Template.ANNUAL_WISH]: WishPage;
  [Template.ANNUAL_DUAL_MEET]: DuelPage;
  [Template.NEW_YEAR_SHOP]: MysteryPage;
}
export type PageKind = keyof TemplatePages;
