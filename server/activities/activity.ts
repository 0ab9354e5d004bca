import type { ENUM_LUA_ACTIVE_TYPE } from '#fish/Core/Def/activity';
import type { STYPE_TAG } from '#fish/Core/Def/goods';
import type { Requests } from '../net/requests.ts';
import type { User, World } from '../world.ts';
import type { Deeds } from './deeds.ts';
import type { Run, When } from './periods.ts';
import type { Activity } from './programme/index.ts';

/** Fields of all activities. */
export interface Row<K extends string> {
  id: number;
  kind: K;
  title: string;
  when: When;
  /** Only players for whom this returns true see the activity. */
  onlyFor?(world: World, user: User): boolean;
  /** If true, the activity belongs to the new players' carnival, not to the activity centre. */
  carnival?: boolean;
  tag?: STYPE_TAG;
  /** How many days the activity is listed before its start and after its end. */
  before?: number;
  after?: number;
  /** If true, the activity opens by itself in the hall until the player has read it. */
  popUp?: boolean;
  /** Name of the banner's picture in served/activity/. */
  banner?: string;
  /** Texts for players. A function gets the row, so that the texts don't repeat its numbers. */
  rules?: string[] | ((row: this) => string[]);
}

export enum Phase {
  coming = 2,
  running,
  ended,
}

/** One run of an activity for one player. */
export interface Visit<A = Activity> extends Run {
  world: World;
  user: User;
  row: A;
  phase: Phase;
}

/** The rules of one kind of activity. */
export interface Template<A> {
  page: ENUM_LUA_ACTIVE_TYPE;
  requests: Requests;
  /** Called with what the player has done, while the activity is running. */
  play?(visit: Visit<A>, deeds: Deeds): void;
  /** Number of awards that can be claimed now. */
  waiting?(visit: Visit<A>): number;
  /** Whether the player has claimed everything. The activity is then not listed any more. */
  spent?(visit: Visit<A>): boolean;
}
