import type { GoalStatus } from '../../Web/activities/types.ts';
import type { DailyTask } from '../../Web/fortune/types.ts';
import type { Golds } from '../../Web/golden/types.ts';
import type { Amounts, InLink } from '../../Web/types.ts';
import type { Harbour } from '../pirates/types.ts';

// ---- fish

/** Start in tenths of a second of the room clock, fish id, type, sub-type, path, and the offset from the path. */
export type WireFish = [start: number, id: number, type: number, subType: number, path: number, offset?: [x: number, y: number]];
export type WireTide = [
  [type: number, start: number, firstFish: number, fish: [type: number, count: number, subType: number][]],
  gone: number[],
];

/** More fish for the current scene. */
export interface MoreFish {
  fishs?: WireFish[];
  tide?: WireTide;
}
export interface WireMap extends MoreFish {
  id: number;
}

/** Times in milliseconds. `start_ms` also identifies the scene. */
export interface SceneClock {
  start_ms: number;
  end_ms: number;
  uptime: number;
}
export interface NextScene extends SceneClock {
  map?: WireMap;
}

export enum PromptType {
  boss,
  /** A wave of fish. */
  tide,
  /** The timed task. */
  task,
  /** Skills can't be used for some seconds. */
  ban,
  /** Fish that pay several times their value. */
  multiplied,
  /** The team game ends soon. */
  teamEnd,
  /** Shows the time until the next boss. */
  bossTime,
  // special fish
  lightning,
  ice,
  bomb,
  warhead,
  golden,
  smallGolden,
  goldenDragon,
  /** Shows the time until the sea god comes. */
  seaGodTime,
}

/** An announcement. Its `type` determines which of the other fields is used. */
export interface TablePrompt {
  type: PromptType;
  /** A boss of the room, or the seconds until the sea god comes. */
  boss?: { type: number; multi: number; fall?: Amounts } | { countdown: number };
  ban?: Ban;
  /** Seconds until the team game ends. */
  time?: number;
  /** The next event: the type of fish, and its start in tenths of a second of the room clock. */
  refresh?: { type: number; time: number };
}
export interface TablePrompts {
  prompt: TablePrompt[];
}

/** Seconds during which skills can't be used. */
export interface Ban {
  remain: number;
}

// ---- the table

/** Props whose number is sent for each player at the table. */
export const SEAT_PROPS = ['ac', 'sc', 'fc', 'cc', 'ec', 'whb', 'whs', 'whg', 'whd', 'ei1', 'ei2', 'ei3', 'ei4', 'sr'] as const;

export interface BoardEntry extends Partial<Record<(typeof SEAT_PROPS)[number], number>> {
  u: number;
  /** The turret's angle, next bullet id, multiple and power. */
  a: number;
  b: number;
  m: number;
  p: number;
  /** Start times of two skills. They are always 0, and the client doesn't use them. */
  k: number;
  o: number;
  /** Whether the player is in a mini-game. */
  elf: boolean;
  cat: boolean;
  /** Healthy play: whether a limit stops the player and its type, whether the player is resting, and the highest multiple. */
  antia: boolean;
  antiatype: number;
  rest: boolean;
  wm: number;
  /** Type of the loaded warhead and harpoon, −1 for none. */
  wh: number;
  as: number;
}

export interface Board extends NextScene {
  /** The server's clock, in ms. */
  timestamp: number;
  board: Partial<BoardEntry>[];
  skill?: { freeze?: Freeze; ban?: Ban };
  /** Only in team rooms: whether the game has begun. */
  game_begin?: boolean;
  ppinfo?: { pp_room: boolean; pp_chip: number; pp_partin: boolean };
  psinfo?: Harbour;
  wboss?: BossNews;
  golds?: Golds;
}

export interface MultipleChange {
  u: number;
  m: number;
}
export interface PowerChange {
  u: number;
  p: number;
}

// ---- shots and catches

export interface WireBullet {
  /** Angle, bullet id, and the id of the target fish or −1. */
  a: number;
  b: number;
  i: number;
  /** Direction in design units. */
  x: number;
  y: number;
  /** Speed. */
  s: number;
  aoe: number;
  /** 1 for the left side barrel, 2 for the right one, −1 for any other. */
  other: number;
  /** Damage to the sea god. */
  d: number;
  penetration: number;
}

/** A shot. `c` and `bean` are the player's new totals. */
export interface Volley {
  u: number;
  c: number;
  bean: number;
  bullets: WireBullet[];
  /** The player's red packet: state, total, remaining amount, and whether it is complete. */
  yuan100?: { s: number; t: number; l: number; ol: boolean };
}

/** A hit on a fish `i` that catches other fish, too. `t` is sent back with the list of these fish. */
export interface SpecialHit {
  i: number;
  t: number;
  u: number;
}

/** Chips for the blast of a warhead, and an additional award. */
export interface WarheadExtra {
  g: number;
  a: number;
}

export interface Catch {
  u: number;
  /** The fish that was hit, and the multiple to show. */
  i: number;
  m: number;
  /** ENUM_FISH_HIT_STATE and ENUM_WEAPON. */
  tag: number;
  bt: number;
  wh?: WarheadExtra;
  /** The award and the new totals. */
  w: Amounts;
  f: Amounts;
  /** The caught fish, with their awards and tickets for the prize pool. */
  r: { i: number; w: Amounts; gp?: number }[];
}

// ---- skills

/** Total and remaining milliseconds at the time `t` of the room clock. */
export interface Span {
  a: number;
  r: number;
  t: number;
}

/** New totals after using a skill or an emoji. `conch_inc` is negative if the player has paid with shells. */
export interface SkillPaid {
  conch_inc: number;
  card_final: number;
  conch_final: number;
  /** The key of an emoji. */
  e?: string;
}

export interface LockSkill extends Span {
  u: number;
}
export interface SpeedSkill extends LockSkill {
  /** Milliseconds between two shots, the factor for their price, and the number of additional barrels. */
  shot_cd: number;
  mult_cost: number;
  ghost: number;
}
export interface Summons extends LockSkill {
  fishs?: WireFish[];
}

export interface Freeze {
  u?: number;
  /** Duration of the player's skill, and of the pause for the whole room. */
  p?: Span;
  s?: Span;
  /** Frozen fish: since `t`, for `d` ms, and for `h` ms before that. */
  f?: { f: number[]; t: number; d: number; h: number }[];
  /** The end of the scene, which a freeze of the whole room delays. */
  end_ms?: number;
}

/** The target of each barrel. `ty` is the ENUM_LOCK_SKILL_TYPE. */
export interface Targets {
  u: number;
  t: number;
  i?: (number | null)[];
  ty: number;
}

/** Player `u` throws the emoji `e` at player `t`, `n` times. */
export interface Emoji {
  u: number;
  t: number;
  e: string;
  n: number;
}

// ---- relief for players without chips, and healthy play

export interface Bankruptcy {
  u: number;
  b: boolean;
}
/** Chips that the player can claim. */
export interface ReliefOffer {
  a: number;
}
/** `a` is the amount of chips that was paid, and `f` the new total. */
export interface ReliefPaid {
  u: number;
  f?: number;
  a: number;
}

export interface LimitNews {
  u: number;
  /** ENUM_ANDI_TYPE, and whether this limit stops the player now. */
  t: number;
  aa?: boolean;
  /** The highest allowed multiple. */
  wm?: number;
  /** For limits of the play time: type of the message, and the seconds of the rest, of the play time, and until the rest. */
  o?: number;
  d?: number;
  a?: number;
  n?: number;
}

// ---- tasks

export interface WireTask extends Partial<Pick<DailyTask, 'category' | 'value'>> {
  id: number;
  /** ENUM_TASK_ARER and ENUM_TASK_EVENT_TYPE. */
  area: number;
  type: number;
  desc: string;
  icon: string;
  award: Amounts;
  schedule: number;
  target: number;
  status: GoalStatus;
  inlink: InLink;
}

export interface TaskList {
  area: number;
  tasks: WireTask[];
  /** Seconds until the next day's tasks. */
  countdown?: number;
}

/** Type 0 contains all daily tasks, type 1 only those that have changed. */
export interface TaskNews {
  type: number;
  tasks: WireTask[];
}

export interface TaskAward {
  detail?: Pick<WireTask, 'type' | 'area'>[];
  /** The award and the new totals. */
  incr: Amounts;
  final: Amounts;
}

// ---- messages for all players

/** Content of a broadcast. Each type uses other fields. */
export interface HornContent {
  /** Time, in milliseconds if the server will stop, otherwise in seconds. */
  t?: number;
  /** Reason and duration of a server stop. */
  r?: string;
  d?: string | number;
  news?: string;
  /** The winner. */
  u?: { nick?: string; multi?: number; battery?: number; bnick?: string };
  /** The room and the caught fish. */
  f?: { rid?: number; rname?: string; score?: number; name?: string };
  /** The award for the catch. */
  g?: { chip?: number };
  /** The activity, and the prize of the activity or the wish pool. */
  a?: { title?: string; wish?: string };
  p?: { chip?: number; name?: string };
}

export interface Horn {
  /** ENUM_HORN_TYPE. It determines the fields of the content. */
  type: number;
  content: HornContent | string;
  /** How many times it is shown. */
  loop: number;
  interval: number;
}

/** New claimable awards in activities. The number is 1 for type 1, or the first entry of `quantity_list` for type 2. */
export interface ActivityNews {
  type: number;
  activityid_list: number[];
  quantity_list: number[];
}

export interface PlayInfo {
  pool: { amount: number }[];
  /** Seconds until the sea god comes. */
  boss: { cd: number }[];
}

export interface LevelUp {
  level: number;
  exp: number;
  /** The award and the new totals. */
  incr: Amounts;
  final: Amounts;
}

// ---- the sea god

/** State of the fight for one player. */
export interface BossPanel {
  a: 0;
  u: number;
  /** The player's damage, rank (0 if not in the ranking) and stones. */
  s: number;
  r: number;
  sjs: number;
  /** The current phase, from 1 to 3, and the hit points of each phase. */
  ps: number;
  pl: [full: number, left: number][];
  rl: { u: number; s: number; n: string; r: number }[];
}

export type BossNews =
  | BossPanel
  /** The player's damage. */
  | { a: 1; u: number; f: number }
  /** The award for a complete set of stones. */
  | { a: 2; u: number; w: Amounts; f: Amounts }
  /** A player has spun the wheels. */
  | { a: 3; u: number; w?: Amounts; f?: Amounts }
  /** The fight is over: the boss's fish id, the player's damage and tickets. */
  | { a: 4; u: number; f: number | string; s: number; w?: { wbw: number } }
  /** The boss calls other fish. */
  | { a: 5; u: number; f: number | string; fs?: WireFish[] };

// ---- the timed task

/** State of the timed task for one player. */
export interface RaceState {
  /** Remaining seconds. */
  time: number;
  tasks: { fish_type: number; schedule: number; target: number }[];
  /** User ids in the order of the ranking. */
  rank: number[];
}

export type RaceNews =
  /** The task begins or continues. */
  | { stage: 0 | 1; refresh?: RaceState }
  /** A player has won: the new totals and the award. */
  | { stage: 2; award?: { u: number; f: Amounts; w: Amounts } }
  /** The time is over. */
  | { stage: 3 };
