import { ENUM_HORN_TYPE, ENUM_ROOM_ID, type KKPRIZEPOOLINFO, type KKPRIZEPOOLLISTINFO as Win } from '#fish/Core/AppDef';
import { carriesFish, FISH } from '#fish/Core/Def/fish';
import { LEAST_GRAND, poolShare, SECOND, THIRD } from '#fish/Core/Def/prizePool';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import type { PoolChips, PoolJoined, PoolPrize, PoolRecords } from '#fish/Net/Web/golden/types';
import { RankType } from '#fish/Net/Web/rank/types';
import { give } from '../account/money.ts';
import { indexByChance } from '../chance.ts';
import { inSeconds } from '../dates.ts';
import type { Feature } from '../feature.ts';
import { broadcast } from '../hall/news.ts';
import { choose, number } from '../net/dev.ts';
import { request } from '../net/requests.ts';
import type { TableRules } from '../room/rules.ts';
import { isGolden } from '../room/sea/drops.ts';
import type { Fish } from '../room/sea/sea.ts';
import { type Place, placeOf, type Table, type Tables, tell, userOf } from '../room/world.ts';
import { rankToday } from '../services/rankings.ts';
import { personal, shared } from '../store/kept.ts';
import { remember } from '../store/records.ts';
import type { World } from '../world.ts';

/**
 * The prize pool of the deep-sea room. Members pay a tenth of each golden fish into it, and all prizes come from it. The
 * chances are worth exactly this tenth, so members win as much as others on average. Guests are always members.
 */

/**
 * A prize can take the pool below this amount. The server then fills it up again, so slowly that players see what the prize has
 * taken. Meanwhile, a grand prize is not smaller, because it has a minimum of its own.
 */
const FULL = 500_000_000;
/** Chips that the server adds in a millisecond. The largest grand prize is back after about a quarter of an hour. */
const REFILL = 50;
const TICKETS = 0.1;
/** Chances of the grand, second and third prize, for each point of a fish's score. */
const CHANCES = [0.002, 0.025, 0.35].map(perMille => perMille / 1000);
const RECORDS = 50;

/** The amount after the last change, and the time of that change. */
const pool = shared('prizePool', () => ({ chips: FULL, at: 0 }));
const winners = shared('poolWinners', () => ({ wins: [] as Win[] }));
const member = personal('poolMember', () => ({ joined: false, wins: [] as Win[] }));

export function poolChips(world: World): number {
  const { chips, at } = pool(world);
  return Math.max(chips, Math.min(FULL, chips + REFILL * (world.time() - at)));
}

const hasPool = ({ room }: Table): boolean => room.id === ENUM_ROOM_ID.DEEP_SEA_ADVENTURE;
const takesPart = (world: Tables, { table, seat }: Place): boolean =>
  hasPool(table) && (!!seat.guest || member(userOf(world, seat)!).joined);
const ticketsFor = (fish: Fish, unit: number): number => (isGolden(fish) ? Math.floor(fish.worth * unit * TICKETS) : 0);

function changePool(world: Tables, by: number): void {
  const chip = Math.max(0, poolChips(world.ctx) + by);
  Object.assign(pool(world.ctx), { chips: chip, at: world.ctx.time() });
  for (const table of world.tables.filter(hasPool))
    tell(world, table, Id.MSGID_FISH_GAME_PPCHIP_CHG, { chip } satisfies PoolChips);
}

function payPrize(world: Tables, { table, seat }: Place, plevel: number, ftype: number): void {
  const { ctx } = world;
  const user = userOf(world, seat)!;
  const { multiple: multi } = seat;
  const prate = plevel === 1 ? poolShare(multi) : 0;
  const pchip = Math.max(Math.floor(prate * poolChips(ctx)), [LEAST_GRAND, SECOND, THIRD][plevel - 1]! * multi);
  give(ctx, user, 'prize pool', { c: pchip });
  changePool(world, -pchip);
  tell(world, table, Id.MSGID_FISH_GAME_PP_AWARD, { uid: user.id, conch_final: user.chip, plevel, pchip } satisfies PoolPrize);

  const { name: fname = '', score: fscore = 0 } = world.data.fish(ftype) ?? {};
  const time = inSeconds(ctx.time());
  const win: Win = { userid: user.id, nick: user.nick, time, fname, fscore, ftype, multi, plevel, pchip, prate };
  for (const kept of [winners(ctx), member(user)]) remember(kept.wins, [win], RECORDS);
  rankToday(ctx, RankType.prizePool, user, pchip);
  const f = { rid: table.room.id, rname: table.room.name };
  const content = { t: time, u: { nick: user.nick, battery: user.battery }, f, p: { chip: pchip } };
  broadcast(ctx, { type: ENUM_HORN_TYPE.PP_AWARD, loop: 1, interval: 1, content });
}

/** Draws a prize. The chance is proportional to the multiple of the shot, so changing it during the flight brings nothing. */
function draw(world: Tables, at: Place, fish: Fish, tickets: number): void {
  const score = tickets / TICKETS / at.seat.multiple;
  const chances = CHANCES.map(chance => chance * score);
  const won = indexByChance(world.ctx, chances);
  if (won >= 0) payPrize(world, at, won + 1, carriesFish(fish.type) ? fish.sub : fish.type);
}

const table: TableRules = {
  messages: {
    [Id.MSGID_FISH_GAME_PP_PARTIN](world, { table, seat }, { v }) {
      const reply = (body: object): void => world.ctx.wire.reply(seat.userId, Id.MSGID_FISH_GAME_PP_PARTIN, body);
      if (!hasPool(table) || typeof v !== 'boolean') return reply({ result_id: 1 });
      member(userOf(world, seat)!).joined = v;
      reply({ result_id: 0, ...({ v } satisfies PoolJoined) });
    },
  },
  board(world, at) {
    if (!hasPool(at.table)) return undefined;
    return {
      ppinfo: { pp_room: true, pp_chip: poolChips(world.ctx), pp_partin: takesPart(world, at) } satisfies KKPRIZEPOOLINFO,
    };
  },
  caught(world, at, fish, unit, row) {
    if (!takesPart(world, at)) return;
    row.gp = ticketsFor(fish, unit);
    row.w['c'] -= row.gp;
  },
  paid(world, at, caught, unit) {
    if (!takesPart(world, at)) return;
    for (const fish of caught.filter(isGolden)) {
      changePool(world, ticketsFor(fish, unit));
      draw(world, at, fish, ticketsFor(fish, unit));
    }
  },
};

export const prizePool: Feature = {
  name: 'Prize pool',
  table,
  requests: {
    'POST /smallgame/pprecord': request(
      { type: 'int?' },
      (world, { user }, { type }): PoolRecords => ({ record: (type === 1 ? member(user) : winners(world)).wins }),
    ),
  },
  commands: {
    'pool-prize': {
      does: 'Gives a player in 深海探险 the grand prize (1), the second (2) or the third (3)',
      args: { user: '', level: '1' },
      run(server, args) {
        const { world } = server.rooms;
        const at = placeOf(world, choose(server, args).user.id);
        const level = number(args['level'], 1);
        if (!at || !hasPool(at.table) || !CHANCES[level - 1])
          throw new Error('Enter 深海探险 first, and choose a level from 1 to 3.');
        payPrize(world, at, level, FISH.GOLDEN_RAY);
        return `The pool holds ${poolChips(server)}.`;
      },
    },
  },
};
