/*
 * Turns spent premium coins into draws, pays beans for lucky numbers and computes the weekly pool.
 * `play` collects the coins, and the reward request uses up chances, records wins and feeds the
 * draw count of the week. The pool is never stored: `poolOf` derives it from the time and the
 * shared draw counts, so all players see the same amount.
 */
import { ENUM_LUA_ACTIVE_TYPE } from '#fish/Core/Def/activity';
import type { Info, NafuDraw, NafuPage, NafuWin, Pool } from '#fish/Net/Web/activities/types';
import { between } from '../../chance.ts';
import { DAY, momentName, steadyTime } from '../../dates.ts';
import { type Answer, BAD_INPUT, refuse } from '../../net/requests.ts';
import { shared } from '../../store/kept.ts';
import { pageOf, remember } from '../../store/records.ts';
import type { World } from '../../world.ts';
import { Phase, type Row, type Template, type Visit } from '../activity.ts';
import { note } from '../deeds.ts';
import { issueOf, nameOf, type Run } from '../periods.ts';
import { about, hand, headOf, progress } from '../visits.ts';

/** For spent premium coins, players draw numbers from 1 to 99. Each week, the best players share a pool. */
export interface NafuRow extends Row<'nafu'> {
  /** Premium coins that a player has to spend for each draw. */
  price: number;
  /**
   * If a number is in several lists, the first one counts.
   */
  prizes: [name: string, beans: number, numbers: number[]][];
}

/**
 * An hour after the start of a week with three draws, the pool is 100000 + 1800 + 3000 = 104800.
 */
const POOL = { seed: 100_000, perDraw: 1000, perSecond: 0.5 };

const kept = progress(() => ({ coins: 0, used: 0, wins: [] as NafuWin[] }));
/** Number of draws by the first day of the week. Older files contain a time instead. */
const draws = shared('nafuDraws', (): Record<string, number> => ({}));
/**
 * Turns a key that is a time into the name of its week and leaves other keys alone.
 */
const weekNamed = (key: string): string => (Number(key) ? nameOf({ start: Number(key) }) : key);

/**
 * Coins left over count towards the next draw: at a price of 100, 250 coins and one used draw
 * leave one chance.
 */
const chancesOf = (visit: Visit<NafuRow>): number => Math.floor(kept(visit).coins / visit.row.price) - kept(visit).used;

export function poolOf(world: World, week: Run): number {
  // Growth stops at the end of the week, so the amount holds still for a later payout.
  const grown = (Math.max(0, Math.min(world.time(), week.end) - week.start) / 1000) * POOL.perSecond;
  // Adds up matching keys, because a week can have both an old and a new one.
  const drawn = Object.entries(draws(world)).reduce(
    (sum, [key, count]) => sum + (weekNamed(key) === nameOf(week) ? count : 0),
    0,
  );
  return POOL.seed + Math.floor(grown) + drawn * POOL.perDraw;
}

function feedPool(world: World, week: Run, count: number): void {
  const all = draws(world);
  all[nameOf(week)] = (all[nameOf(week)] ?? 0) + count;
  // Weeks are dropped after 60 days, and their draws are then missing from the pool. The
  // comparison needs names that sort by date.
  const oldest = nameOf({ start: week.start - 60 * DAY });
  for (const key of Object.keys(all)) if (weekNamed(key) < oldest) delete all[key];
}

const weekOf = (visit: Visit) => issueOf(visit, steadyTime(visit.world));

export const nafu: Template<NafuRow> = {
  page: ENUM_LUA_ACTIVE_TYPE.ANNUAL_NAFU,
  play(visit, { coinsSpent = 0 }) {
    kept(visit).coins += coinsSpent;
  },
  waiting: visit => (visit.phase === Phase.running ? chancesOf(visit) : 0),
  requests: {
    'GET /smallgame/activity/annual-nafu/info': about('nafu', {}, (visit): Info<NafuPage> => {
      const week = weekOf(visit);
      return {
        data: { ...headOf(visit), nafu: { issue: week.index, chance: chancesOf(visit), pool: poolOf(visit.world, week) } },
      };
    }),
    'GET /smallgame/activity/annual-nafu/pool': about(
      'nafu',
      {},
      (visit): Info<Pool> => ({ data: { pool: poolOf(visit.world, weekOf(visit)) } }),
    ),
    'GET /smallgame/activity/annual-nafu/record': about(
      'nafu',
      { page: 'int' },
      (visit, { page }): Info<NafuWin[]> => ({ data: pageOf(kept(visit).wins, page) }),
    ),
    'POST /smallgame/activity/annual-nafu/reward': about(
      'nafu',
      { count: 'int', issue: 'int' },
      (visit, { count, issue }): Answer<NafuDraw> => {
        const { world, user, row } = visit;
        if (visit.phase !== Phase.running) return refuse(3, '不在活动期间内');
        if (count !== 1 && count !== 10) return BAD_INPUT;
        // The client sends the week it has shown, so a page from last week can't draw in the new
        // one.
        if (issue !== weekOf(visit).index) return refuse(4, '奖池已刷新');
        if (chancesOf(visit) < count) return refuse(1, '纳福次数不足');
        const own = kept(visit);
        const numbers = Array.from({ length: count }, () => between(world, 1, 99));
        const time = momentName(world.time());
        let beans = 0;
        for (const number of numbers) {
          // Raised for every number, won or not, as it uses up the chance. It also gives each win
          // an id unique to this player.
          own.used++;
          const [prize, bean] = row.prizes.find(([, , lucky]) => lucky.includes(number)) ?? [];
          if (!prize || !bean) continue;
          beans += bean;
          remember(own.wins, [{ id: own.used, number, prize, bean, time }]);
        }
        feedPool(world, weekOf(visit), count);
        // The sum needs no initial value, since there is at least one number.
        note(world, user, { luckySum: numbers.reduce((sum, number) => sum + number) });
        const specials = row.prizes.flatMap(([, , lucky]) => lucky);
        return { numbers, specials, ...hand(visit, beans ? { b: beans } : {}, count) };
      },
      refuse(3, '不在活动期间内'),
    ),
  },
};
