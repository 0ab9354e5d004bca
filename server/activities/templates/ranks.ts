/*
 * Ranks players each week by one kind of deed and hands the prizes of finished weeks to the
 * leaderboard for payment. `play` adds to the scores of the current week and registers it in
 * `unpaid`, from which `closeIssues` later takes it. A week in which nobody scored or tried is
 * therefore never registered. Scores, tries and payouts are all filed under the name of the week,
 * so these must match. For pooled rankings, the amount comes from the draws of the nafu activity.
 */
import { ENUM_LUA_ACTIVE_TYPE, ENUM_RANK_TYPE } from '#fish/Core/Def/activity';
import type { Asset, Info, Pool, RankAwards, Ranked, RankPage } from '#fish/Net/Web/activities/types';
import { type Amounts, PROPS, sumOf, total } from '../../account/money.ts';
import { dayName, secondsUntil, steadyTime } from '../../dates.ts';
import { leaderboard } from '../../services/leaderboard.ts';
import { personal, shared } from '../../store/kept.ts';
import type { User, World } from '../../world.ts';
import { Phase, type Row, type Template, type Visit } from '../activity.ts';
import type { Deed } from '../deeds.ts';
import type { Drop } from '../drops.ts';
import { type Issue, issueOf, issuesOf, nameOf } from '../periods.ts';
import type { Activity } from '../programme/index.ts';
import { about, headOf, pictureOf } from '../visits.ts';
import { poolOf } from './nafu.ts';

/** A weekly ranking. The prizes are sent by mail. */
export interface RankRow extends Row<'rank'> {
  type: ENUM_RANK_TYPE;
  counts: Deed;
  /** If the ranking shows a win rate, this is the number of tries. */
  outOf?: Deed;
  /** If true, double cards work for this ranking. */
  doubles?: boolean;
  /**
   * Both ends of `places` are included. `ratio` is the share of the pool for each single place,
   * not for the whole range.
   */
  prizes: { places: [from: number, to: number]; award: Amounts; ratio?: number }[];
  /** Minimum score for a prize. */
  least: number;
  drop?: Drop;
}

const CARD = 'dc';
const CARD_LASTS = 30 * 60_000;
const SHOWN = 50;

/** Weeks whose prizes have not been sent yet. */
const unpaid = shared('activityIssues', (): Record<string, { activity: number; issue: Issue }> => ({}));
/**
 * Belongs to the player, not to an activity, so one card works for every ranking with `doubles`.
 */
const card = personal('doubleCard', () => ({ until: 0 }));

const scoresOf = ({ id }: RankRow) => leaderboard(`activity ${id}`);
const triesOf = ({ id }: RankRow) => leaderboard(`activity ${id} tries`);
const isPooled = ({ type }: RankRow): boolean => type === ENUM_RANK_TYPE.NAFU;

/** Uses double cards. Several cards extend the time. */
export function doubleScores(world: World, user: User, cards: number): void {
  // With ten minutes left, two cards give 70 minutes. Without the maximum, time that ran out long
  // ago would eat up new cards.
  card(user).until = Math.max(card(user).until, world.time()) + cards * CARD_LASTS;
}

function leadersOf({ world, row }: Visit<RankRow>, period: string): Ranked[] {
  const busiest = row.outOf ? triesOf(row).top(world, period) : [];
  return scoresOf(row)
    .top(world, period, SHOWN)
    .map(({ rank, userid, nick, avatarurl, value }) => {
      // guests are identified by name
      const tries = triesOf(row).valueOf(world, period, userid) || busiest.find(one => one.nick === nick)?.value;
      // Without tries there is no rate, which also avoids dividing by zero. A score of 30 in 40
      // tries gives 75.
      return { rank, userid, nick, avatarurl, value, ...(tries && { rate: Math.round((100 * value) / tries) }) };
    });
}

function payOut(world: World, row: RankRow, issue: Issue): void {
  scoresOf(row).settle(world, nameOf(issue), `${row.title}第${issue.index}期`, (place, value) => {
    const prize = row.prizes.find(({ places: [from, to] }) => from <= place && place <= to);
    // A good place isn't enough: a score below `least` gets nothing.
    if (!prize || value < row.least) return undefined;
    return sumOf(prize.award, prize.ratio ? { b: Math.floor(poolOf(world, issue) * prize.ratio) } : {});
  });
}

/** Sends the prizes of finished weeks. With `early`, the current week is finished, too. */
export function closeIssues(world: World, rows: readonly Activity[], early = false): void {
  // Loops over a copy of the entries, so deleting from the store is harmless. Entries whose
  // activity isn't among the rows stay.
  for (const [key, { activity, issue }] of Object.entries(unpaid(world))) {
    const row = rows.find(({ id }) => id === activity);
    if (row?.kind !== 'rank' || (!early && world.time() < issue.end)) continue;
    payOut(world, row, issue);
    // Removed only after the payout, so an error in `payOut` keeps the week registered.
    delete unpaid(world)[key];
  }
}

/** The weeks that players can look up. If a run follows another one without a pause, this includes the last week before it. */
function weeksOf(visit: Visit): Issue[] {
  // Asks for the run that was on just before this one started. If it ended earlier, there was a
  // pause and its weeks are left out.
  const before = visit.row.when(visit.start - 1, visit.start);
  return [...(before.end === visit.start ? issuesOf(before).slice(-1) : []), ...issuesOf(visit)];
}

/** The week that the client has requested, or the current one. */
const issueAsked = (visit: Visit, index: string): Issue =>
  weeksOf(visit)[Number(index) - 1] ?? issueOf(visit, steadyTime(visit.world));

function pageOf(visit: Visit<RankRow>, issue: Issue): RankPage {
  const { world, user, row } = visit;
  const time = steadyTime(world);
  const period = nameOf(issue);
  const scores = scoresOf(row);
  // The phase is that of the requested week, which may be over while the activity still runs.
  const phase = time < issue.start ? Phase.coming : time < issue.end ? Phase.running : Phase.ended;
  const weeks = weeksOf(visit);
  // Counts from 1 within `weeksOf`, matching the index that `issueAsked` takes. This can differ
  // from the week's own `index` if a week of the last run comes first.
  const indexOf = ({ start }: Issue): number => weeks.findIndex(week => week.start === start) + 1;
  const monthDay = (at: number) => dayName(at).slice(5).replace('-', '.');
  const doubled = {
    type: PROPS.get(CARD)!.product_type,
    amount: total(user, CARD),
    countdown: secondsUntil(world, card(user).until),
  };
  return {
    ...headOf({ ...visit, ...issue, phase }),
    rank: {
      type: row.type,
      value: scores.valueOf(world, period, user.id),
      rank: scores.placeOf(world, period, user.id),
      list: leadersOf(visit, period),
    },
    issue: { index: indexOf(issue), current: indexOf(issueOf(visit, time)) },
    dates: weeks.map(({ start, end }) => `${monthDay(start)}-${monthDay(end - 1)}`),
    ...(row.doubles && { double_card: doubled }),
  };
}

function awardsOf({ world, row }: Visit<RankRow>): RankAwards {
  // Keyed by product type, so a thing that appears in several prizes is described once.
  const assets: Record<number, Asset> = {};
  const list = row.prizes.map(({ places, award, ratio }) => ({
    rank: places,
    ratio,
    award: Object.entries(award).map(([key, amount]) => {
      const { product_type: index, name, des } = PROPS.get(key)!;
      assets[index] = { url: pictureOf(world, `prize/${key}`), name, desc: des };
      return { index, amount };
    }),
  }));
  return { list, assets };
}

export const rank: Template<RankRow> = {
  page: ENUM_LUA_ACTIVE_TYPE.RANK_TEMPLATE,
  play(visit, deeds) {
    const { world, user, row } = visit;
    // Only the score is doubled, never the tries.
    const gained = (deeds[row.counts] ?? 0) * (row.doubles && world.time() < card(user).until ? 2 : 1);
    const tries = (row.outOf && deeds[row.outOf]) || 0;
    if (!gained && !tries) return;
    const issue = issueOf(visit, steadyTime(world));
    // The key contains the activity too, since several rankings can share a week.
    unpaid(world)[`${row.id} ${nameOf(issue)}`] ??= { activity: row.id, issue };
    scoresOf(row).add(world, nameOf(issue), user, gained);
    triesOf(row).add(world, nameOf(issue), user, tries);
  },
  requests: {
    'GET /smallgame/activity/rankinfo': about(
      'rank',
      { index: 'text' },
      (visit, { index }): Info<RankPage> => ({ data: pageOf(visit, issueAsked(visit, index)) }),
    ),
    'GET /smallgame/activity/rankawards': about('rank', {}, (visit): Info<RankAwards> => ({ data: awardsOf(visit) })),
    'GET /smallgame/activity/rankpool': about(
      'rank',
      { index: 'text' },
      (visit, { index }): Info<Pool> => ({
        data: { pool: isPooled(visit.row) ? poolOf(visit.world, issueAsked(visit, index)) : 0 },
      }),
    ),
  },
};
