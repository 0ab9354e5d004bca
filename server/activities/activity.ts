import type { ENUM_LUA_ACTIVE_TYPE } from '#fish/Core/Def/activity';
import type { STYPE_TAG } from '#fish/Core/Def/goods';
import type { Requests } from '../net/requests.ts';
import type { User, World } from '../world.ts';
import type { Deeds } from './deeds.ts';
import type { Run, When } from './periods.ts';
import type { Activity } from './programme/index.ts';

/** What every row of the programme says. */
export interface Row<K extends string> {
  id: number;
  kind: K;
  title: string;
  when: When;
  /** Only players for whom this holds see the activity. */
  onlyFor?(world: World, user: User): boolean;
  /** Stands in the newcomers' carnival, not in the activity center. */
  carnival?: boolean;
  tag?: STYPE_TAG;
  /** Days for which the activity is listed before its start, and after its end. */
  before?: number;
  after?: number;
  /** Pops up in the hall until it has been read. */
  popUp?: boolean;
  /** The banner's picture, below served/activity/. */
  banner?: string;
  rules?: string[];
}

export enum Phase {
  coming = 2,
  running,
  ended,
}

/** One run of an activity, as one player meets it. */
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
  /** Takes what the player has done, while it runs. */
  play?(visit: Visit<A>, deeds: Deeds): void;
  /** Awards that can be claimed now. */
  waiting?(visit: Visit<A>): number;
  /** The player has taken all that the activity offers, so its list can leave it out. */
  spent?(visit: Visit<A>): boolean;
}
