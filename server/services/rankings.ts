/*
 * Answers requests for ranking lists, prize tables and player cards, and keeps the daily rankings
 * of the hall. Those rankings and the ones that other features offer share one map, so the same
 * handlers serve both by type number. Game events add wins to a daily board under today's date,
 * and the `day` event settles the boards for the period it names. The tick stores the order of the
 * leaders once per half hour, and the lists are compared with it to show who rose or fell.
 */
import {
  type HallRanking,
  type PlayerCard,
  type RankAwards,
  type RankEntry,
  type Ranking,
  type RankPrize,
  RankType,
} from '#fish/Net/Web/rank/types';
import { FUNS } from '../account/funs.ts';
import { type Amounts, purse } from '../account/money.ts';
import { avatarAddress } from '../account/players.ts';
import type { Feature } from '../feature.ts';
import { choose, number } from '../net/dev.ts';
import { type Answer, type Requests, refuse, request } from '../net/requests.ts';
import { shared } from '../store/kept.ts';
import type { User, World } from '../world.ts';
import { byPlace, cardOf, guestCard, type Leaderboard, leaderboard, type PrizeOf } from './leaderboard.ts';
import { countFortune, regulars } from './regulars.ts';

const HALF_HOUR = 1_800_000;
/** Lower ranks are not shown. */
const LAST_PLACE = 9999;

interface Offered {
  board: Leaderboard;
  /**
   * Tells which period's entries to show. It is asked on each request, so a daily ranking moves on
   * to the new day without being offered again.
   */
  period(world: World): string;
  /**
   * Without this, `rank/awards` answers as if the ranking didn't exist, and `rank/list` leaves its
   * number out of `types`.
   */
  prizes?: RankPrize[];
  /** The prizes, if the ranking shows them. */
  prizeOf?: PrizeOf;
}
const offered = new Map<number, Offered>();

/** Adds a ranking of another feature to the requests `rank/list` and `rank/awards`. That feature has to send the prizes. */
export const offerRanking = (type: number, ranking: Offered): void => void offered.set(type, ranking);

/**
 * First and last place of each prize. `prizes` matches awards to them by position, so it can take
 * at most five.
 */
const RANGES: RankPrize['rank'][] = [
  [1, 1],
  [2, 2],
  [3, 3],
  [4, 10],
  [11, 30],
];
const prizes = (...awards: Amounts[]): RankPrize[] => awards.map((award, i) => ({ rank: RANGES[i], award }));

/**
 * The entries are worked out from the current purses, with the regular guests among the accounts.
 * That is why no wins are added to this board.
 */
const assets = leaderboard('assets', world => [
  ...world.accounts.all().map(({ user }) => ({ userid: user.id, value: purse(user), time: 0 })),
  ...regulars(world),
]);

/** The daily rankings of the hall. */
const DAILY = {
  [RankType.assets]: { name: '资产榜', board: assets, prizes: undefined },
  [RankType.score]: {
    name: '积分榜',
    board: leaderboard('score'),
    prizes: prizes({ o: 20, sc: 3, ac: 3 }, { o: 15, sc: 2, ac: 2 }, { o: 10, sc: 1, ac: 2 }, { o: 5, ac: 2 }, { ac: 1 }),
  },
  [RankType.prizePool]: { name: '奖池榜', board: leaderboard('prizePool'), prizes: undefined },
  [RankType.harvest]: {
    name: '收获榜',
    board: leaderboard('harvest'),
    prizes: prizes({ b: 20_000, whb: 1, fc: 3 }, { b: 12_000, fc: 3 }, { b: 8000, fc: 2 }, { b: 4000, fc: 1 }, { b: 1500 }),
  },
  [RankType.warhead]: { name: '弹头榜', board: leaderboard('warhead'), prizes: undefined },
} satisfies Record<HallRanking, unknown>;
for (const [type, { board, prizes }] of Object.entries(DAILY)) {
  // Object.entries gives the keys as strings. A Map wouldn't find '4' when a request asks for the
  // integer 4.
  offerRanking(Number(type), { board, prizes, period: world => world.today() });
  FUNS.rank_types.push(Number(type));
}

/** Adds a win to one of the daily rankings. */
export const rankToday = (world: World, type: keyof typeof DAILY, user: User, amount: number): void =>
  DAILY[type].board.add(world, world.today(), user, amount);

/** The leaders at the start of the current half hour, for the arrows. */
const drawnUp = shared('rankings', () => ({ at: 0, day: '', leaders: {} as Record<string, number[]> }));

function drawUp(world: World): void {
  // Number of the half hour: a time of 4,000,000 ms gives 2. Later ticks with the same number stop
  // below, so the stored order stays fixed until the next half hour.
  const at = Math.floor(world.time() / HALF_HOUR);
  const last = drawnUp(world);
  if (last.at === at) return;
  Object.assign(last, { at, day: world.today() });
  for (const [type, { board }] of Object.entries(DAILY))
    last.leaders[type] = board.top(world, last.day).map(({ userid }) => userid);
}

function withChanges(world: World, type: number, list: RankEntry[]): RankEntry[] {
  const before = drawnUp(world).leaders[type] ?? [];
  // There is nothing to compare if the board was empty at the last count or belongs to another
  // feature, so the entries go out without `change`.
  if (!before.length) return list;
  return list.map(entry => {
    // A player who wasn't among the old leaders gives -1 + 1 = 0 and takes the fallback. With 10
    // old leaders, a newcomer at place 4 counts as former 11th and gets 7. One at place 15 gets 0,
    // so entering the list doesn't look like a fall.
    const was = before.indexOf(entry.userid) + 1 || Math.max(before.length + 1, entry.rank);
    return { ...entry, change: was - entry.rank };
  });
}

const UNKNOWN = refuse(1, '排行榜不存在');

const requests: Requests = {
  'GET /smallgame/rank/list': request({ type: 'int' }, (world, { user }, { type }): Answer<Ranking> => {
    const ranking = offered.get(type);
    if (!ranking) return UNKNOWN;
    const period = ranking.period(world);
    const place = ranking.board.placeOf(world, period, user.id);
    const top = ranking.board.top(world, period).map(entry => ({ ...entry, award: ranking.prizeOf?.(entry.rank, entry.value) }));
    // The player's own place is sent as 0 if it is beyond LAST_PLACE.
    return {
      types: [...offered].flatMap(([type, { prizes }]) => (prizes ? type : [])),
      data: { type, list: withChanges(world, type, top), rank: place > LAST_PLACE ? 0 : place },
    };
  }),
  'GET /smallgame/rank/awards': request({ type: 'int' }, (_world, _player, { type }): Answer<RankAwards> => {
    const list = offered.get(type)?.prizes;
    return list ? { data: { type, list } } : UNKNOWN;
  }),
  'GET /smallgame/otherinfo': request({ otherid: 'int' }, (world, _player, { otherid }): Answer<PlayerCard> => {
    const other = world.accounts.peek(otherid)?.user;
    const regular = regulars(world).find(({ userid }) => userid === otherid);
    // An account comes first, then the card of a regular guest, then what `guestCard` gives for
    // the number.
    const card = other ? cardOf(other) : (regular?.guest ?? guestCard(world, otherid));
    return card ? { user_info: { ...card, avatarurl: avatarAddress(world, card.avatar) } } : refuse(1, '玩家不存在');
  }),
};

export const rankings: Feature = {
  name: 'Rankings',
  requests,
  tick: drawUp,
  hears: {
    sit: countFortune,
    leave: countFortune,
    catch(world, { user, won }) {
      rankToday(world, RankType.harvest, user, won['c'] ?? 0);
      countFortune(world, { user });
    },
    warhead: (world, { user, won }) => rankToday(world, RankType.warhead, user, won),
    trade(world, { user, change }) {
      // Only gains count. If the trade didn't touch this prop, the comparison with undefined is
      // false too.
      if (change['s'] > 0) rankToday(world, RankType.score, user, change['s']);
    },
    day(world, { before }) {
      // Rankings without prizes have `undefined` here, so the default gives `byPlace` an empty
      // list.
      for (const { name, board, prizes = [] } of Object.values(DAILY)) board.settle(world, before, name, byPlace(prizes));
    },
  },
  commands: {
    rank: {
      does: 'Adds a win for a player to a daily ranking (2 score, 3 prize pool, 4 harvest, 5 warheads). The command "day" sends the prizes',
      args: { user: '', type: '4', amount: '500000' },
      run(world, args) {
        const { user } = choose(world, args);
        const type = number(args.type, RankType.harvest) as keyof typeof DAILY;
        // Wins can't be added to the assets ranking, because it is calculated from what the
        // players own.
        if (!DAILY[type] || type === RankType.assets) throw new Error('Wins only count for the rankings 2 to 5.');
        rankToday(world, type, user, Math.floor(number(args.amount, 500_000)));
        return `${user.nick} has rank ${DAILY[type].board.placeOf(world, world.today(), user.id)}.`;
      },
    },
  },
};
