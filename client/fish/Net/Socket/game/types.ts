import type { GoalStatus } from '../../Web/activities/types.ts';
import type { DailyTask } from '../../Web/fortune/types.ts';
import type { Golds } from '../../Web/golden/types.ts';
import type { Amounts, InLink } from '../../Web/types.ts';
import type { Harbour } from '../pirates/types.ts';

// ---- the sea

/** Start in tenths of a second on the room clock, fish id, type, sub-type, path, and the offset from the path. */
export type WireFish = [start: number, id: number, type: number, subType: number, path: number, offset?: [x: number, y: number]];
export type WireTide = [
  [type: number, start: number, firstFish: number, fish: [type: number, count: number, subType: number][]],
  gone: number[],
];

/** More fish for the scene that runs. */
export interface MoreFish {
  fishs?: WireFish[];
  tide?: WireTide;
}
export interface WireMap extends MoreFish {
  id: number;
}

/** In ms; `start_ms` also names the scene. */
export interface SceneClock {
  start_ms: number;
  end_ms: number;
  uptime: number;
}
export interface NextScene extends SceneClock {
  map?: WireMap;
}

/** What the table announces: its `type` tells which of the other members counts. */
export interface TablePrompt {
  type: number;
  /** A boss of the room, or the seconds until the sea god comes. */
  boss?: { type: number; multi: number; fall?: Amounts } | { countdown: number };
  ban?: Ban;
  /** Seconds until the team ends. */
  time?: number;
  /** The next event: its fish type, and its start in tenths of a second on the room clock. */
  refresh?: { type: number; time: number };
}
export interface TablePrompts {
  prompt: TablePrompt[];
}

/** Seconds for which skills rest. */
export interface Ban {
  remain: number;
}

// ---- the table

/** The props that a board counts for each seat. */
export const SEAT_PROPS = ['ac', 'sc', 'fc', 'cc', 'ec', 'whb', 'whs', 'whg', 'whd', 'ei1', 'ei2', 'ei3', 'ei4', 'sr'] as const;

export interface BoardEntry extends Partial<Record<(typeof SEAT_PROPS)[number], number>> {
  u: number;
  /** The turret's angle, next bullet id, multiple and power. */
  a: number;
  b: number;
  m: number;
  p: number;
  /** Start of a lock and of a particle gun. */
  k: number;
  o: number;
  /** True while the seat's player is in a mini-game. */
  elf: boolean;
  cat: boolean;
  /** Healthy play: stopped by a limit of this type, resting, or held below a multiple. */
  antia: boolean;
  antiatype: number;
  rest: boolean;
  wm: number;
  /** Warhead and harpoon in the turret's place; -1 for none. */
  wh: number;
  as: number;
}

export interface Board extends NextScene {
  /** The server's clock, in ms. */
  timestamp: number;
  board: Partial<BoardEntry>[];
  skill?: { freeze?: Freeze; ban?: Ban };
  /** Only at a team's table: the game has begun. */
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
  /** Aim angle, id, and the fish it homes on or -1. */
  a: number;
  b: number;
  i: number;
  /** Direction in design units. */
  x: number;
  y: number;
  /** Speed. */
  s: number;
  aoe: number;
  /** 1 the left side barrel, 2 the right one, -1 any other. */
  other: number;
  /** Damage to the sea god. */
  d: number;
  penetration: number;
}

/** `c` and `bean` are the shooter's totals after it. */
export interface Volley {
  u: number;
  c: number;
  bean: number;
  bullets: WireBullet[];
  /** The own red packet: state, total, what is left, done. */
  yuan100?: { s: number; t: number; l: number; ol: boolean };
}

/** The fish `i` takes others along; the report of them repeats `t`. */
export interface SpecialHit {
  i: number;
  t: number;
  u: number;
}

/** Chips that a warhead brings beside its fish, and an award on top. */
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
  /** What was won, and the totals after it. */
  w: Amounts;
  f: Amounts;
  /** Each fish with its award and its tickets for the prize pool. */
  r: { i: number; w: Amounts; gp?: number }[];
}

// ---- skills

/** Total and remaining ms at the time `t` of the room clock. */
export interface Span {
  a: number;
  r: number;
  t: number;
}

/** Totals after a skill or an emoji; `conch_inc` is below 0 when shells stood in for the card. */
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
  /** ms between two shots, how many times its price a shot costs, and the shadow barrels. */
  shot_cd: number;
  mult_cost: number;
  ghost: number;
}
export interface Summons extends LockSkill {
  fishs?: WireFish[];
}

export interface Freeze {
  u?: number;
  /** The player's skill, and the pause for the whole room. */
  p?: Span;
  s?: Span;
  /** Fish that stand still from `t` for `d` ms, and stood for `h` ms before. */
  f?: { f: number[]; t: number; d: number; h: number }[];
}

/** The fish of each barrel; `ty` is the ENUM_LOCK_SKILL_TYPE. */
export interface Targets {
  u: number;
  t: number;
  i?: (number | null)[];
  ty: number;
}

/** `u` throws `n` of the emoji `e` at `t`. */
export interface Emoji {
  u: number;
  t: number;
  e: string;
  n: number;
}

// ---- without money, and healthy play

export interface Bankruptcy {
  u: number;
  b: boolean;
}
/** Chips that wait for the own player. */
export interface ReliefOffer {
  a: number;
}
/** `a` chips were given; `f` is the total. */
export interface ReliefPaid {
  u: number;
  f?: number;
  a: number;
}

export interface LimitNews {
  u: number;
  /** ENUM_ANDI_TYPE, and whether that limit holds the player now. */
  t: number;
  aa?: boolean;
  /** The highest multiple allowed. */
  wm?: number;
  /** Of play time: the kind of notice, and the seconds of the rest, of play so far and until the rest. */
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

/** Type 0 brings all daily tasks, type 1 those that have changed. */
export interface TaskNews {
  type: number;
  tasks: WireTask[];
}

export interface TaskAward {
  detail?: Pick<WireTask, 'type' | 'area'>[];
  /** What was won, and the totals after it. */
  incr: Amounts;
  final: Amounts;
}

// ---- news

/** What a line of the broadcast tells. Each kind reads its own part of it. */
export interface HornContent {
  /** When: milliseconds for a stop of the server, else seconds. */
  t?: number;
  /** Reason and duration of a stop. */
  r?: string;
  d?: string | number;
  news?: string;
  /** The winner. */
  u?: { nick?: string; multi?: number; battery?: number; bnick?: string };
  /** The room, and the fish that was caught there. */
  f?: { rid?: number; rname?: string; score?: number; name?: string };
  /** What the catch paid. */
  g?: { chip?: number };
  /** The activity, and the prize of it or of the pool. */
  a?: { title?: string; wish?: string };
  p?: { chip?: number; name?: string };
}

export interface Horn {
  /** ENUM_HORN_TYPE; it tells the form of the content. */
  type: number;
  content: HornContent | string;
  /** How often it is shown. */
  loop: number;
  interval: number;
}

/** Awards wait in these activities: one more with type 1, the first of `quantity_list` more with type 2. */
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
  /** The award, and the totals after it. */
  incr: Amounts;
  final: Amounts;
}

// ---- the sea god

/** How the fight stands for one player. */
export interface BossPanel {
  a: 0;
  u: number;
  /** Own damage, rank (0 outside the ranking) and stones. */
  s: number;
  r: number;
  sjs: number;
  /** The phase, 1 to 3, and the life of each. */
  ps: number;
  pl: [full: number, left: number][];
  rl: { u: number; s: number; n: string; r: number }[];
}

export type BossNews =
  | BossPanel
  /** The own damage so far. */
  | { a: 1; u: number; f: number }
  /** A set of stones is paid. */
  | { a: 2; u: number; w: Amounts; f: Amounts }
  /** Somebody has turned the wheels. */
  | { a: 3; u: number; w?: Amounts; f?: Amounts }
  /** The boss is gone: his id, the own damage and tickets. */
  | { a: 4; u: number; f: number | string; s: number; w?: { wbw: number } }
  /** He calls fish. */
  | { a: 5; u: number; f: number | string; fs?: WireFish[] };

// ---- the time-limited task

/** How the time-limited task stands for one player. */
export interface RaceState {
  /** Seconds left. */
  time: number;
  tasks: { fish_type: number; schedule: number; target: number }[];
  /** User ids, the leader first. */
  rank: number[];
}

export type RaceNews =
  /** It begins, and goes on. */
  | { stage: 0 | 1; refresh?: RaceState }
  /** Somebody has won: the totals and the award. */
  | { stage: 2; award?: { u: number; f: Amounts; w: Amounts } }
  /** Time is up. */
  | { stage: 3 };
