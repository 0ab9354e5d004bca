/*
 * Runs the fishing sites: a player casts a rod at an open site, waits until the fish bite or pays
 * lures to shorten the wait, and then collects the catch. `cast` stores the rod and the time of
 * the bite in `gardens`, `garden` reports that state to the client, and `collect` removes it,
 * which frees the site. The free rod has its own daily flag and also draws on an allowance from
 * `freebies.ts`, which catches in the rooms replenish.
 */
import type { AnglingOdds, Catch, FreeRod, Garden, Rod } from '#fish/Net/Web/fortune/types';
import { FUNS } from '../account/funs.ts';
import { give, PROPS, pay, sumOf, total, totalsOf, trade } from '../account/money.ts';
import { HOUR, secondsUntil } from '../dates.ts';
import type { Feature } from '../feature.ts';
import { REASONS } from '../happenings.ts';
import { choose, number } from '../net/dev.ts';
import { type Answer, refuse, request } from '../net/requests.ts';
import { daily, personal } from '../store/kept.ts';
import type { User, World } from '../world.ts';
import { earnFreebies, pauseFreebies, takeFreebie } from './freebies.ts';
import { winLog } from './records.ts';
import { isRod, oddsOf, RODS, reelIn } from './rods.ts';

/** Multiples that unlock the sites. The id of the first site is 1. */
const SITES = [FUNS.fortune_multiple, FUNS.fortune_multiple, FUNS.fortune_multiple, 300, 1000, 3000];
/** The free rod and lure. New players need them for the tutorial. */
const FREE = { frb: 1, fl: 1 };
/** Tolerance in ms, because the client counts in whole seconds and may show the next price a little earlier. */
const GRACE = 2000;
const PAUSED = 11;
const TOO_FEW_LURES = 12;

/**
 * Casts by site id, starting at 1. A missing entry means that the site is free. `bites` is a point
 * in time in ms, not a duration.
 */
const gardens = personal('garden', () => ({ casts: {} as Record<number, { rod: Rod; bites: number }> }));
const today = daily('angling', () => ({ tookFree: false }));
const catches = winLog('angling');

/**
 * Ids outside the list, such as 0 or 7, give an infinite threshold, so they count as closed.
 */
const isOpen = (user: User, site: number): boolean => user.multiple >= (SITES[site - 1] ?? Number.POSITIVE_INFINITY);
const waitOf = (world: World, { bites }: { bites: number }): number => Math.max(bites - world.time(), 0);

function garden(world: World, user: User): Garden {
  const sites = SITES.map((_, i) => {
    const cast = gardens(user).casts[i + 1];
    return {
      id: i + 1,
      open: isOpen(user, i + 1),
      info: cast ? { rod: cast.rod, cd: secondsUntil(world, cast.bites) } : null,
    };
  });
  return { props: totalsOf(user, [...Object.keys(RODS), 'fl']), sites, free: !today(user).tookFree };
}

/**
 * The payment is the last check, so a closed or occupied site never costs a rod.
 */
function cast(world: World, user: User, site: number, rod: string): Answer<Garden> {
  const { casts } = gardens(user);
  if (!isOpen(user, site)) return refuse(1, '钓鱼位未开放');
  if (casts[site]) return refuse(2, '这个钓鱼位正在使用中');
  // `isRod` must come first. Otherwise any other item that the player owns, such as `ws`, could be
  // paid as a rod.
  if (!isRod(rod) || !pay(world, user, REASONS.angling, { [rod]: 1 })) return refuse(3, '鱼竿不足');
  casts[site] = { rod, bites: world.time() + RODS[rod].hours * HOUR };
  return garden(world, user);
}

/** Collects a catch. It costs one lure for each remaining hour. */
function collect(world: World, user: User, site: number): Answer<Catch> {
  const { casts } = gardens(user);
  const cast = casts[site];
  if (!cast) return refuse(1, '这个钓鱼位还没有抛竿');
  // Each hour that has begun costs a whole lure. With 2 h and 1 s left, the tolerance brings the
  // wait below two hours, so 2 lures are enough. With 2 h and 3 s left, it takes 3.
  const fl = Math.ceil(Math.max(waitOf(world, cast) - GRACE, 0) / HOUR);
  // This has to precede `reelIn` and `trade`: the `!` below relies on the player having enough
  // lures.
  if (total(user, 'fl') < fl) return refuse(TOO_FEW_LURES, '鱼饵不足');
  const award = reelIn(world, cast.rod);
  // One record for each item, so the log lists them separately, while `sumOf` combines them for
  // the account.
  const won = award.map(({ k, n }) => ({ [k]: n }));
  const final = trade(world, user, 'angling', { fl }, sumOf(...won))!;
  // Without this, the same cast could be collected again. Now a second request gets refusal 1.
  delete casts[site];
  const desc = PROPS.get(cast.rod)!.name;
  catches.add(
    world,
    user,
    won.map(award => ({ desc, award })),
  );
  return { award, final };
}

export const angling: Feature = {
  name: 'Angling',
  requests: {
    'POST /smallgame/angle/garden': request({}, (world, { user }) => garden(world, user)),
    'POST /smallgame/angle/rod': request({ pid: 'int', rod: 'text' }, (world, { user }, { pid, rod }) =>
      cast(world, user, pid, rod),
    ),
    'POST /smallgame/angle/lure': request({ pid: 'int' }, (world, { user }, { pid }) => collect(world, user, pid)),
    'POST /smallgame/angle/free': request({}, (world, { user }): Answer<FreeRod> => {
      if (today(user).tookFree) return refuse(1, '今日福利已领取，明天再来吧');
      // Asked only after the daily check, so repeated requests on the same day don't use up the
      // allowance.
      if (!takeFreebie(user)) return refuse(PAUSED, '请先玩会游戏再来吧');
      today(user).tookFree = true;
      return { inc: FREE, final: give(world, user, 'free rod', FREE) };
    }),
    'POST /smallgame/angle/awards': request(
      {},
      (): AnglingOdds => ({ frb: oddsOf('frb'), frc: oddsOf('frc'), frs: oddsOf('frs'), frg: oddsOf('frg') }),
    ),
    'GET /smallgame/records/angle': catches.request,
  },
  hears: { catch: earnFreebies },
  commands: {
    'free-pause': {
      does: 'Pauses a player’s free rod and free draw, like after 14 of them without playing',
      args: { user: '' },
      run(world, args) {
        const { user } = choose(world, args);
        pauseFreebies(user);
        return `${user.nick} must play first.`;
      },
    },
    'fish-bite': {
      does: "Sets the seconds until fish bite at a player's rods",
      args: { user: '', seconds: '10' },
      run(world, args) {
        const casts = Object.values(gardens(choose(world, args).user).casts);
        const bites = world.time() + number(args.seconds, 10, 0, 86_400) * 1000;
        // These are the stored objects themselves, so the assignment changes the player's garden.
        // Free sites stay free.
        for (const cast of casts) cast.bites = bites;
        return `${casts.length} rods; the client learns of it when the angling tab is opened.`;
      },
    },
  },
};
