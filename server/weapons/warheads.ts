import { ENUM_WEAPON } from '#fish/Core/Def/fish';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import type { WarheadRefusal, WarheadSpent, WarheadSwitch, WarheadWin } from '#fish/Net/Socket/weapons/types';
import { give, pay, total } from '../account/money.ts';
import { payPlain, plainFish } from '../room/catches.ts';
import { isStopped, type TableRules } from '../room/rules.ts';
import { clock, position } from '../room/sea/sea.ts';
import { isShort } from '../room/shots.ts';
import { isUnattended, type Place, type Tables, taken, tell, userOf } from '../room/world.ts';
import { drawWarheadPool } from '../services/warheadPool.ts';
import { hands, type Warhead } from './hands.ts';
import { METALS, type Metal } from './metals.ts';

const SWITCH = Id.MSGID_FISH_GAME_SWITCH_WARHEAD;
const FIRE = Id.MSGID_FISH_GAME_FRIED_WARHEAD;
const Refused = { none: 1, muddled: 3, shootFirst: 5, multiple: 6 } as const;

/** Maximum time for aiming in ms. The client stops after 15 s, and a throw takes two. */
const AIMING = 20_000;
const THROWING = 6000;
/** Tolerance for the distance of a fish, because fish move while the report is sent. */
const SLACK = 200;
/** Chance and size of an additional win. */
const EXTRA = { chance: 0.2, share: 0.5 };

const announce = (world: Tables, { table, seat }: Place, { type: t, radius: s }: Metal, state: 1 | 2): void =>
  tell(world, table, SWITCH, { u: seat.userId, t, s, state } satisfies WarheadSwitch);

/** Puts an unused warhead away. Only an explosion consumes it. */
function putAway(world: Tables, at: Place): void {
  const { warhead } = hands(at.seat);
  hands(at.seat).warhead = undefined;
  if (warhead) announce(world, at, warhead.metal, 2);
}

function takeUp(world: Tables, at: Place, metal: Metal): number | undefined {
  const user = userOf(world, at.seat)!;
  const { warhead, harpoon } = hands(at.seat);
  if (total(user, metal.key) < 1) return Refused.none;
  if (user.multiple < metal.limit) return Refused.multiple;
  // a warhead can be the only thing that a bankrupt player has left
  if (!at.seat.hasFired && !isShort(world, at)) return Refused.shootFirst;
  // a flying warhead can't be cancelled
  if (warhead && warhead.stage !== 'aimed') return undefined;
  if (isStopped(world, at) || (harpoon && harpoon.stage !== 'won')) return Refused.muddled;
  hands(at.seat).warhead = { metal, stage: 'aimed', target: [0, 0], until: world.ctx.now() + AIMING };
  announce(world, at, metal, 1);
  return undefined;
}

function launch(world: Tables, at: Place, metal: Metal, point: unknown): number | undefined {
  const { table, seat } = at;
  const { warhead } = hands(seat);
  const { x, y } = point as { x: number; y: number };
  if (warhead && warhead.stage !== 'aimed') return undefined;
  if (warhead?.metal !== metal || !Number.isFinite(x) || !Number.isFinite(y)) {
    putAway(world, at);
    return Refused.muddled;
  }
  if (total(userOf(world, seat)!, metal.key) < 1) return Refused.none;
  // for people at the top seats, the table is turned; robots always use field coordinates
  warhead.target = seat.no > 1 && !seat.guest ? [1280 - x, 720 - y] : [x, y];
  warhead.stage = 'thrown';
  warhead.until = world.ctx.now() + THROWING;
  const n = ++hands(seat).launches;
  tell(world, table, SWITCH, { u: seat.userId, t: metal.type, s: metal.radius, l: { x, y }, n } satisfies WarheadSwitch);
  return undefined;
}

/** A warhead explodes. The win depends on its metal. It is shown for the fish in the explosion, and the rest separately. */
function burst(world: Tables, at: Place, { metal, target: [x, y] }: Warhead, named: unknown): void {
  const { table, seat } = at;
  const { random } = world.ctx;
  const user = userOf(world, seat)!;
  const hundreds = (chips: number) => 100 * Math.round(chips / 100);
  const { fee, prize } = drawWarheadPool(world.ctx, metal.key);
  const g = hundreds((metal.worth * (1 - EXTRA.chance * EXTRA.share) - fee) * (0.8 + 0.4 * random()));
  const a = (random() < EXTRA.chance ? metal.worth * EXTRA.share : 0) + prize;

  const now = clock(table.sea, world.ctx.now());
  const fish = plainFish(world, at, named, g).filter(one => {
    const [fx, fy] = position(world.data, one, now) ?? [Number.NaN, Number.NaN];
    return Math.hypot(fx - x, fy - y) < 720 * metal.radius + SLACK;
  });
  const worth = fish.reduce((sum, one) => sum + one.worth, 0);
  // use round amounts if possible
  const unit = Math.floor(g / worth / 10) * 10 || Math.floor(g / worth);
  if (fish.length > 0) payPlain(world, at, fish, unit, seat.multiple, ENUM_WEAPON.WARHEAD, { g: g - unit * worth, a });
  else {
    give(world.ctx, user, 'won', { c: g + a });
    tell(world, table, FIRE, { u: seat.userId, g, a } satisfies WarheadWin);
  }
  world.ctx.happen('warhead', { user, room: table.room.id, key: metal.key, won: g + a });
}

export const warheads: TableRules = {
  messages: {
    [SWITCH](world, at, { t, state, l }) {
      const metal = METALS.find(({ type }) => type === t);
      if (state === 2) return putAway(world, at);
      const result_id = !metal ? Refused.muddled : l ? launch(world, at, metal, l) : takeUp(world, at, metal);
      const refusal: WarheadRefusal = { t: metal?.type ?? -1, limit: metal?.limit };
      if (result_id) world.ctx.wire.reply(at.seat.userId, SWITCH, { result_id, ...refusal });
    },
    [FIRE](world, at, { t, n, f }) {
      const { reply } = world.ctx.wire;
      const { userId } = at.seat;
      const { warhead, launches } = hands(at.seat);
      const flies = warhead?.stage === 'thrown' && warhead.metal.type === t && launches === n;
      const left = flies && pay(world.ctx, userOf(world, at.seat)!, 'warhead', { [warhead.metal.key]: 1 });
      if (!left) return reply(userId, FIRE, { result_id: Refused.none });
      warhead.stage = 'burst';
      const spent: WarheadSpent = { t: warhead.metal.type, final: left[warhead.metal.key]! };
      reply(userId, FIRE, { result_id: 0, ...spent });
      burst(world, at, warhead, f);
    },
  },
  entry: (_world, { seat }) => ({ wh: hands(seat).warhead?.metal.type ?? -1 }),
  /** After a reconnect, a thrown warhead is over, and a player who was aiming starts again. */
  entered(world, at) {
    const { warhead } = hands(at.seat);
    if (warhead?.stage === 'aimed') warhead.until = world.ctx.now() + AIMING;
    else putAway(world, at);
  },
  tick(world, table, now) {
    for (const seat of taken(table)) {
      const { warhead } = hands(seat);
      if (warhead && !seat.away && (now >= warhead.until || isUnattended(seat))) putAway(world, { table, seat });
    }
  },
};
