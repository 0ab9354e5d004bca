/*
 * Adds up the points that players win, pays ladder coins for them and pairs players for a duel
 * that ends an hour before midnight. A sign-up joins a duel that has one side and the same end, or
 * opens a new one in the shared book. From then on, `play` adds points both to the player's own
 * progress and to the side in the duel. `holdDuels` needs regular calls, since it alone fills
 * empty places, settles finished duels and drops old ones.
 */
import { ENUM_LUA_ACTIVE_TYPE, MEET_STAUTS } from '#fish/Core/Def/activity';
import type { Duelist, DuelPage, DuelResult, Info } from '#fish/Net/Web/activities/types';
import { FACES } from '#main/Config/Faces';
import { give } from '../../account/money.ts';
import { pick } from '../../chance.ts';
import { dayName, HOUR, midnight, secondsUntil } from '../../dates.ts';
import { refuse } from '../../net/requests.ts';
import { NICKS } from '../../room/guests.ts';
import { personal, shared } from '../../store/kept.ts';
import { pageOf, remember } from '../../store/records.ts';
import type { User, World } from '../../world.ts';
import { Phase, type Row, type Template, type Visit } from '../activity.ts';
import { about, cardOf, headOf, progress } from '../visits.ts';

/** Awards for points, and a daily duel. The two players share its anniversary coins by their points. */
export interface DuelRow extends Row<'duel'> {
  /**
   * A rung is paid once, when the player's total reaches `points`.
   */
  ladder: [points: number, coins: number][];
  purse: number;
}

/** Players can't sign up for a duel in this time before midnight. */
const CLOSING = HOUR;
/** If no other player signs up in this time, the server plays the opponent. */
const MATCHING = 10_000;
/** Points of such an opponent in a day, multiplied by the player's multiple. */
const PACE = { least: 300, most: 1500 };

/**
 * `pace` is only set for the server's opponent, whose points are computed from the time instead of
 * being counted.
 */
type Side = Pick<User, 'id' | 'nick' | 'avatar'> & { points: number; pace?: number };

interface Duel {
  start: number;
  end: number;
  purse: number;
  sides: Side[];
  /**
   * Set before the coins are paid, so that later calls of `holdDuels` skip this duel.
   */
  settled: boolean;
}

const kept = progress(() => ({ points: 0 }));
const results = personal('duelResults', () => ({ rows: [] as DuelResult[] }));
/** Today's duels, and those of players who signed up too late for today. */
const duels = shared('duels', () => ({ all: [] as Duel[] }));

/**
 * Also the end of a duel that starts at `time`: one that starts at midnight lasts 23 hours.
 */
const closingOf = (time: number): number => midnight(time, 1) - CLOSING;
/** The start of the duel for which players can sign up now. */
const nextStart = (world: World): number => (world.time() < closingOf(world.time()) ? world.time() : midnight(world.time(), 1));
const sideOf = ({ id, nick, avatar }: User): Side => ({ id, nick, avatar, points: 0 });
/**
 * A finished duel is found until `holdDuels` drops it, and blocks another sign-up for that long.
 */
const duelOf = ({ world, user }: Visit): Duel | undefined =>
  duels(world).all.findLast(({ sides }) => sides.some(({ id }) => id === user.id));

/** The points of a player or of the server's opponent. The latter is fast at first, then slower. */
function duelist(world: World, { start, end }: Duel, side: Side): Duelist {
  // Clamped to 0 to 1, so the opponent has no points before the start and gets no more after the
  // end.
  const passed = Math.min(1, Math.max(0, (world.time() - start) / (end - start)));
  // With a pace of 1000, the opponent has 500 points after a quarter of the time.
  return { schedule: side.pace ? Math.floor(side.pace * Math.sqrt(passed)) : side.points, userinfo: cardOf(world, side) };
}

/**
 * The times are checked first, so a duel that has not begun is waiting even if both sides are
 * known.
 */
function stateOf({ world }: Visit, duel?: Duel): MEET_STAUTS {
  if (!duel) return MEET_STAUTS.NONE;
  if (world.time() < duel.start) return MEET_STAUTS.WAITING;
  if (world.time() >= duel.end) return MEET_STAUTS.END;
  return duel.sides.length < 2 ? MEET_STAUTS.ALLOTING : MEET_STAUTS.RUNING;
}

function battleOf({ world, user }: Visit, duel: Duel): DuelPage['annual']['battle'] {
  // Puts the user first in a sorted copy, and the stored order stays. With one side, `rival` is
  // undefined.
  const [myself, rival] = duel.sides.toSorted(side => (side.id === user.id ? -1 : 1)).map(side => duelist(world, duel, side));
  return { remain: secondsUntil(world, duel.end), goal: duel.purse, myself, rival };
}

function standIn(world: World, { sides: [waiting] }: Duel): Side {
  const multiple = world.accounts.peek(waiting.id)?.user.multiple ?? 1;
  const pace = multiple * (PACE.least + world.random() * (PACE.most - PACE.least));
  return { id: 0, nick: pick(world, NICKS), avatar: pick(world, FACES), points: 0, pace };
}

function settle(world: World, duel: Duel): void {
  duel.settled = true;
  const both = duel.sides.map(side => duelist(world, duel, side));
  for (const [myself, rival] of [both, both.toReversed()]) {
    const user = world.user(myself.userinfo.userid);
    if (!user) continue;
    // Zero points give zero at once, which avoids dividing zero by zero if neither side has any.
    // Shares are rounded down: a purse of 100 at 1 to 2 points gives 33 and 66.
    const score = myself.schedule && Math.floor((duel.purse * myself.schedule) / (myself.schedule + rival.schedule));
    give(world, user, 'activity duel', { jnb: score });
    remember(results(user).rows, [{ date: dayName(duel.end), score, myself, rival }]);
  }
}

export function holdDuels(world: World): void {
  const time = world.time();
  const book = duels(world);
  for (const duel of book.all) {
    // The place must be filled before `settle`, which reads the points of both sides. The end
    // counts if it comes first: a duel opened five seconds before closing gets its opponent at the
    // end, not after ten seconds.
    if (duel.sides.length < 2 && time >= Math.min(duel.start + MATCHING, duel.end)) duel.sides.push(standIn(world, duel));
    if (!duel.settled && time >= duel.end) settle(world, duel);
  }
  // Runs after the loop, so that even a duel found late is settled before it is dropped.
  book.all = book.all.filter(({ end }) => time < end + CLOSING);
}

export const duel: Template<DuelRow> = {
  page: ENUM_LUA_ACTIVE_TYPE.ANNUAL_DUAL_MEET,
  play(visit, { won = 0 }) {
    const { world, user, row } = visit;
    const before = kept(visit).points;
    const after = (kept(visit).points += won);
    // One win can cross several rungs: going from 90 to 210 pays those at 100 and at 200.
    for (const [points, jnb] of row.ladder) if (before < points && points <= after) give(world, user, 'activity duel', { jnb });
    const own = duelOf(visit);
    if (own && world.time() >= own.start && !own.settled) own.sides.find(({ id }) => id === user.id)!.points += won;
  },
  requests: {
    'GET /smallgame/activity/annual-score/info': about('duel', {}, (visit): Info<DuelPage> => {
      const own = duelOf(visit);
      const annual = {
        task: { schedule: kept(visit).points, list: visit.row.ladder },
        battle: own && battleOf(visit, own),
        closed: nextStart(visit.world) >= visit.end,
      };
      return { data: { ...headOf(visit), state: stateOf(visit, own), annual } };
    }),
    'POST /smallgame/activity/annual-score/battle': about('duel', {}, visit => {
      const { world, user, row } = visit;
      const start = nextStart(world);
      if (visit.phase !== Phase.running || start >= visit.end) return refuse(3, '不在活动期间内');
      if (duelOf(visit)) return refuse(2, '已经报名');
      const { all } = duels(world);
      const end = closingOf(start);
      // An equal end means the same day. The duel keeps the start of its first player, and the
      // second one begins with zero points.
      const open = all.find(other => other.end === end && other.sides.length < 2);
      if (open) open.sides.push(sideOf(user));
      else all.push({ start, end, purse: row.purse, sides: [sideOf(user)], settled: false });
      return {};
    }),
    'GET /smallgame/activity/annual-score/record': about(
      'duel',
      { page: 'int' },
      ({ user }, { page }): Info<DuelResult[]> => ({ data: pageOf(results(user).rows, page) }),
    ),
  },
};
