import type { Claim, PageHead, PlayerCard } from '#fish/Net/Web/activities/types';
import { type Amounts, give, wrapTotals } from '../account/money.ts';
import { avatarAddress } from '../account/players.ts';
import { usable } from '../account/turretCards.ts';
import { DAY, inSeconds, secondsUntil, startOf, steadyTime } from '../dates.ts';
import { pictureAddress } from '../net/pictures.ts';
import { type Answer, type Request, refuse, request, type Values } from '../net/requests.ts';
import { personal, shared } from '../store/kept.ts';
import type { User, World } from '../world.ts';
import { Phase, type Visit } from './activity.ts';
import { joinedAt, nameOf, type Run } from './periods.ts';
import { type Activity, PROGRAMME } from './programme/index.ts';

/** A run that was started or ended by a developer command. Without `start`, it is an individual run that ends early. */
interface Order {
  start?: number;
  end: number;
  /** The normal schedule continues at this time. */
  until: number;
}
/** Runs from developer commands, by activity. */
export const ordered = shared('activityRuns', (): Record<number, Order> => ({}));

export function orderOf(world: World, { id }: Activity): Order | undefined {
  const order = ordered(world)[id];
  return order && world.time() < order.until ? order : undefined;
}

export function runOf(world: World, row: Activity, joined: number): Run {
  const usual = row.when(steadyTime(world) + (row.before ?? 0) * DAY, joined);
  const { start, end } = orderOf(world, row) ?? usual;
  return start === undefined ? { ...usual, end: Math.min(usual.end, end) } : { start: startOf(nameOf({ start })), end };
}

/** The current run of an activity for a player, or undefined if it isn't listed. */
export function visitOf<A extends Activity>(world: World, user: User, row: A): Visit<A> | undefined {
  const { start, end } = runOf(world, row, joinedAt(world, user));
  const time = steadyTime(world);
  if (time >= end + (row.after ?? 0) * DAY || row.onlyFor?.(world, user) === false) return undefined;
  return { world, user, row, start, end, phase: time >= end ? Phase.ended : time < start ? Phase.coming : Phase.running };
}

export const visitsOf = (world: World, user: User): Visit[] => PROGRAMME.flatMap(row => visitOf(world, user, row) ?? []);

export type OfKind<K> = Extract<Activity, { kind: K }>;

export const isOfKind = <K extends Activity['kind']>(visit: Visit, kind: K): visit is Visit<OfKind<K>> => visit.row.kind === kind;

interface Standing {
  /** Identifies the run. Older files contain the time of its start. */
  start: string | number;
  read: boolean;
  /** Whether the client has the activity in its list, and how many awards it knows of. */
  listed: boolean;
  told: number;
  progress?: object;
}
const standings = personal('activities', (): Record<number, Standing> => ({}));

/** The player's progress. It is reset for every run, except for a fund that the player has bought. */
export function standingOf(visit: Visit): Standing {
  const all = standings(visit.user);
  const { id, kind } = visit.row;
  const own = all[id];
  if (typeof own?.start === 'number') own.start = nameOf({ start: own.start });
  const run = nameOf(visit);
  if (own?.start !== run)
    all[id] = { start: run, read: false, listed: false, told: 0, progress: kind === 'fund' ? own?.progress : undefined };
  return all[id];
}

/** Data that a template stores for one player and one run. */
export const progress =
  <T extends object>(defaults: () => T) =>
  (visit: Visit): T =>
    (standingOf(visit).progress ??= defaults()) as T;

export const EXPIRED = refuse(1, '活动已过期');

/** Creates a request for one activity of a certain kind. */
export const about = <K extends Activity['kind'], Keys extends Record<string, 'int' | 'int?' | 'text'>, T extends object>(
  kind: K,
  keys: Keys,
  rule: (visit: Visit<OfKind<K>>, values: Values<Keys>) => Answer<T>,
  gone = EXPIRED,
): Request<T> =>
  request({ ...keys, activityid: 'int' }, (world, { user }, values) => {
    const row = PROGRAMME.find(({ id }) => id === values.activityid);
    const visit = row && visitOf(world, user, row);
    if (!visit || !isOfKind(visit, kind)) return gone;
    standingOf(visit).read = true;
    return rule(visit, values as Values<Keys>);
  });

/** Updates the known number of awards after a claim, because the client counts down by itself. */
export function claimed(visit: Visit, count = 1): void {
  const standing = standingOf(visit);
  standing.told = Math.max(0, standing.told - count);
}

export function hand(visit: Visit, award: Amounts, count = 1): Claim {
  claimed(visit, count);
  const reward = usable(visit.user, award);
  return { reward, final: wrapTotals(give(visit.world, visit.user, `activity ${visit.row.kind}`, reward)) };
}

export const pictureOf = (world: World, name: string): string => pictureAddress(world, `served/activity/${name}`);
export function rulesOf(row: Activity): string {
  const { rules = [] } = row;
  const texts = typeof rules === 'function' ? rules(row as never) : rules;
  return texts.map((text, i) => `${i + 1}. ${text}`).join('\n');
}

export const headOf = ({ world, row, start, end, phase }: Visit): PageHead => ({
  banner: row.banner ? pictureOf(world, row.banner) : '',
  rulestr: rulesOf(row),
  status: phase,
  remain: secondsUntil(world, phase === Phase.coming ? start : end),
  start_time: inSeconds(start),
  // the client shows the last day, not the next midnight
  end_time: inSeconds(end) - 1,
});

export const cardOf = (world: World, { id, nick, avatar }: Pick<User, 'id' | 'nick' | 'avatar'>): PlayerCard => ({
  userid: id,
  nick,
  avatarurl: avatarAddress(world, avatar),
});
