/*
 * Applies the loss limits, freezes and breaks to the tables. Trades feed the day's balance and
 * table ticks feed the play time; the table hooks turn both into refusals, a lower multiple or
 * messages. The hooks that refuse shots work from the stored state, not from what was last
 * announced, so a limit holds even before the player has been told. The memory per seat only
 * serves to send news once and to measure the time since the last count.
 */
import { ENUM_ANDI_TYPE as KIND } from '#fish/Core/Def/hall';
import type { LimitNews } from '#fish/Net/Socket/game/types';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import type { HealthyPlay } from '#fish/Net/Web/process/types';
import type { Feature } from '../feature.ts';
import { choose, number } from '../net/dev.ts';
import { type Answer, request } from '../net/requests.ts';
import { inMemory } from '../room/rules.ts';
import { setMultiple } from '../room/settings.ts';
import { type Place, type Seat, type Tables, taken, tell, userOf } from '../room/world.ts';
import { agree, agreementsOf, count, frozenDays, limitOf, repent, SYSTEM_LIMITS } from './agreements.ts';
import { isResting, play, restNews, restOf, setPlayed } from './rest.ts';

/** What the table knows about a seat, and the time up to which it was counted. */
const told = inMemory(() => ({ limit: '', resting: false, counted: 0 }));

const isPresent = (seat: Seat) => !seat.guest && seat.joined && !seat.away;

/** Sends a player's current break and limits to the table. */
function announce(world: Tables, at: Place, reminds = false): void {
  const { table, seat } = at;
  const user = userOf(world, seat)!;
  const last = told(seat);
  const push = (news: Omit<LimitNews, 'u'>) => tell(world, table, Id.MSGID_FISH_GAME_ANTI_ADDICTION, { u: user.id, ...news });

  const limit = limitOf(world.ctx, user);
  // A `wm` of -1 means no cap. With ascending multiples, `findLast` gives the highest one allowed,
  // for example 1000 for a seat at 3000.
  if (limit.wm > 0 && seat.multiple > limit.wm)
    setMultiple(
      world,
      at,
      table.room.multiples.findLast(one => one <= limit.wm),
    );
  // No limit gives the same empty key as a new seat, so players without limits get no message. Any
  // other change is sent: at a loss of 100000000, `aa` turns true while `wm` stays 1000, which
  // makes a new key.
  const key = limit.t === KIND.unknown ? '' : JSON.stringify(limit);
  if (key !== last.limit) push(limit);
  const resting = isResting(world.ctx, user);
  // The reminder after three hours starts no break, so `resting` doesn't change and only `reminds`
  // gets it sent.
  if (reminds || resting !== last.resting) push({ t: KIND.time_limit, ...restNews(world.ctx, user, reminds) });
  Object.assign(last, { limit: key, resting });
}

export const healthyPlay: Feature = {
  name: 'Healthy play',
  requests: {
    'POST /smallgame/antiaddi/cfg/v3': request(
      {},
      (world, { user }): Answer<HealthyPlay> => ({
        ...agreementsOf(world, user),
        aa_rest: restOf(world, user),
        system_limits: SYSTEM_LIMITS,
      }),
    ),
    'POST /smallgame/antiaddi/set/v3': request({ type: 'int', amount: 'int' }, (world, { user }, { type, amount }) =>
      agree(world, user, type, amount),
    ),
    'POST /smallgame/antiaddi/repent': request({}, (world, { user }) => repent(world, user)),
  },
  hears: {
    // Only chips count, because purchases and claims in the hall give beans.
    trade(_world, { user, change: { c, b = 0 } }) {
      // A change with both parts counts as their sum: 5000 beans exchanged for 5000 chips add 0 to
      // the balance.
      if (c !== undefined && !user.guest) count(user, c + b);
    },
  },
  table: {
    // Only a freeze keeps players away from the tables. After other limits they can still enter,
    // but `stops` refuses their shots.
    bars({ ctx }, user) {
      const days = frozenDays(ctx, user);
      return days ? `您已约定暂时冻结捕鱼游戏，还剩${days}天。可在设置-健康游戏中查看约定` : undefined;
    },
    stops(world, { seat }) {
      if (seat.guest) return false;
      const user = userOf(world, seat)!;
      const { aa, wm } = limitOf(world.ctx, user);
      // The multiple is compared here too, because it is only lowered at the next announcement.
      // Until then, a seat at 3000 with a cap of 1000 can't shoot.
      return aa || (wm > 0 && seat.multiple > wm) || isResting(world.ctx, user);
    },
    caps(world, { seat }) {
      const { wm } = limitOf(world.ctx, userOf(world, seat)!);
      return wm > 0 ? wm : undefined;
    },
    // Breaks have their own message, which also contains the duration.
    entry(world, { seat }) {
      if (seat.guest) return undefined;
      const { aa, t, wm } = limitOf(world.ctx, userOf(world, seat)!);
      return { antia: aa, antiatype: t, wm, rest: told(seat).resting };
    },
    entered(world, at) {
      if (at.seat.guest) return;
      const last = told(at.seat);
      // send the break again, also if it has just ended
      last.resting &&= !isResting(world.ctx, userOf(world, at.seat)!);
      // Play time starts at the entry. Otherwise the first tick would count everything since the
      // last count, or since 0 for a new seat.
      last.counted = world.ctx.now();
      announce(world, at);
    },
    tick(world, table, now) {
      for (const seat of taken(table)) {
        const last = told(seat);
        if (!isPresent(seat) || now - last.counted < 1000) continue;
        const reminds = play(world.ctx, userOf(world, seat)!, (now - last.counted) / 1000);
        // Also moves on during a break, when `play` adds nothing. Otherwise the whole break would
        // be added as play time once it is over.
        last.counted = now;
        announce(world, { table, seat }, reminds);
      }
    },
  },
  commands: {
    loss: {
      does: 'Adds a loss to a player’s day. By default, 80000000 limits the multiple and 100000000 ends the day',
      args: { user: '', amount: '80000000' },
      run(world, args) {
        const { user } = choose(world, args);
        // `count` takes wins as positive numbers, so the loss is negated, and an amount of -9000
        // counts as a win. The table hears of it at its next tick.
        count(user, -number(args.amount, 0, -1e12));
        return `Counted for ${user.nick}.`;
      },
    },
    played: {
      does: 'Sets the hours that a player has played today: 3 shows a reminder, 5 starts a break, 8 ends the day',
      args: { user: '', hours: '3' },
      run(world, args) {
        const { user } = choose(world, args);
        // This also forgets the levels reached, so the next counted second reaches the level again
        // and starts its break.
        setPlayed(user, number(args.hours, 3, 0, 24) * 3600);
        return `${user.nick} gets the message at the table.`;
      },
    },
  },
};
