import type { KKNAFURECORD, ENUM_LUA_ACTIVE_TYPE as Template } from '../../../Core/AppDef.ts';
import type { Amounts, Finals, InLink } from '../types.ts';

// ---- lists and plain pages

/** A line of the activity center or of the carnival. */
export interface ListedPage {
  id: number;
  title: string;
  type: number;
  template: number;
  /** 0 until the page has been read. */
  status: number;
  /** Number of awards that wait on the page. */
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
/** `content` is the JSON text of a notice or a picture. */
export interface PageText {
  data: { id: number; type: number; content: string };
}
export interface ReadPage {
  data: { id: number; type: number; content: Partial<NoticeContent & PictureContent> };
}

// ---- what the templates have in common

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
  /** The activity's phase: 2 to come, 3 running, 4 ended. */
  status: number;
  /** Seconds until the end, or until the start of one that is to come. */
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

/** Something to reach and claim. */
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
  /** Tasks of one category are stages of one row. */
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
  /** -1 for none. */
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
  /** The place's share of the pool. */
  ratio?: number;
}
export interface RankAwards {
  list: (RankPrize & { rank: [from: number, to: number] })[];
  assets: Record<number, Asset>;
}
export interface Pool {
  pool: number;
}

// ---- the carnival's own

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

/** State of a fund's rung. */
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
  /** The type of the plan that was bought, or 0. */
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
  /** `index` is today's place among the days. */
  welcome: { index: number; days: WelcomeDay[] };
}

// ---- draws

export interface LuckyNumberPage extends PageHead {
  /** `state` is 1 when the day that is due has been done, or can't be any more. */
  luckynumber: { current: number; state: number; numbers: number[] };
}
export interface LuckyNumberDraw extends Claim {
  data: { num: number; numbers: number[] };
}

export interface ShellPage {
  status: number;
  /** 1 when the player has drawn. */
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
  /** Points that the wish takes a day, on so many days. */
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
  };
}
export interface DuelResult {
  date: string;
  score: number;
  myself: Duelist;
  rival: Duelist;
}

/** The entry whose key is "prayer" is the price of new goods. */
export interface MysteryEntry {
  key: string;
  goods: Amounts;
  cost: number;
  price: number;
  /** Tenths of the old price. */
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
