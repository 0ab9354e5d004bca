import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import type { Golds, GoldsOf, Treasure, Treasures } from '#fish/Net/Web/golden/types';
import { give, trade } from '../account/money.ts';
import { indexByWeight } from '../chance.ts';
import type { Feature } from '../feature.ts';
import { winLog } from '../fortune/records.ts';
import { choose, number } from '../net/dev.ts';
import { type Answer, refuse, request } from '../net/requests.ts';
import type { TableRules } from '../room/rules.ts';
import { goldenPoints, isGolden } from '../room/sea/drops.ts';
import { userOf } from '../room/world.ts';
import { personal } from '../store/kept.ts';
import type { User, World } from '../world.ts';
import { awardOf, TIERS } from './tiers.ts';

/** The lottery for gold points. Golden fish give points, which is part of their odds. A draw needs five fish and enough points. */

const GOLDS = Id.MSGID_FISH_GAME_GOLD_SHOW_INFO;
const FISH_NEEDED = 5;

const hunt = personal('goldenFish', () => ({ caught: 0 }));
const wins = winLog('gold');

function goldsOf(user: User): Golds {
  const { caught } = hunt(user);
  return { g: user.gold, f: caught, fa: FISH_NEEDED, e: caught >= FISH_NEEDED && user.gold >= TIERS[0]!.price };
}

const showGolds = (world: World, user: User): void =>
  world.wire.push(user.id, GOLDS, { u: user.id, ...goldsOf(user) } satisfies GoldsOf);

const table: TableRules = {
  messages: {
    [GOLDS](world, { seat }) {
      const ts = TIERS.map(({ prizes, price, name }, i) => ({ t: i + 1, a: prizes, s: price, n: name }));
      world.ctx.wire.reply(seat.userId, GOLDS, { u: seat.userId, ...goldsOf(userOf(world, seat)!), ts } satisfies Treasures);
    },
  },
  // not for every message, because it opens the drawer
  board: (world, { seat }, full) => (full ? { golds: goldsOf(userOf(world, seat)!) } : undefined),
  worth: (_world, _at, fish, unit) => goldenPoints(fish, unit) / unit,
  caught(_world, _at, fish, unit, row) {
    if (isGolden(fish)) row.w['g'] = goldenPoints(fish, unit);
  },
  paid(world, { seat }, fish) {
    const count = fish.filter(isGolden).length;
    if (!count || seat.guest) return;
    const user = userOf(world, seat)!;
    hunt(user).caught = Math.min(hunt(user).caught + count, FISH_NEEDED);
    showGolds(world.ctx, user);
  },
};

function draw(world: World, user: User, type: number): Answer<Treasure> {
  const tier = TIERS[type - 1];
  if (!tier) return refuse(1, '宝藏不存在');
  if (hunt(user).caught < FISH_NEEDED) return refuse(2, '黄金鱼数量不足');
  const index = indexByWeight(world, tier.chances);
  const award = awardOf(tier.prizes[index]!, tier.price);
  const final = trade(world, user, 'point lottery', { g: tier.price }, award);
  if (!final) return refuse(3, '积分不足');
  hunt(user).caught = 0;
  wins.add(world, user, [{ category: type, award: tier.prizes[index] }]);
  return { index, award, final };
}

export const pointLottery: Feature = {
  name: 'Point lottery',
  table,
  requests: {
    'POST /smallgame/gold/claim': request({ type: 'int' }, (world, { user }, { type }) => draw(world, user, type)),
    'GET /smallgame/records/gold': wins.request,
  },
  commands: {
    'gold-points': {
      does: 'Gives a player gold points, and sets the number of caught golden fish (350 to 354, 501 to 509, 550 to 557)',
      args: { user: '', points: '25000', fish: '5' },
      run(world, args) {
        const { user } = choose(world, args);
        give(world, user, 'developer', { g: number(args['points'], 25_000) });
        hunt(user).caught = Math.floor(number(args['fish'], FISH_NEEDED, 0, FISH_NEEDED));
        showGolds(world, user);
        return `${user.nick} has ${user.gold} points.`;
      },
    },
  },
};
