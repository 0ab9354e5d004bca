import { ARMS_MAX_POINT } from '#fish/Core/AppDef';
import { ARMS_STATE, ENUM_WEAPON, FISH } from '#fish/Core/Def/fish';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import type { HarpoonNews, Leg } from '#fish/Net/Socket/weapons/types';
import { give } from '../account/money.ts';
import { payPlain, plainFish } from '../room/catches.ts';
import type { TableRules } from '../room/rules.ts';
import { showUser } from '../room/tables.ts';
import { isUnattended, type Place, type Tables, taken, tell, userOf } from '../room/world.ts';
import { type Harpoon, hands } from './hands.ts';

/** The harpoon. Its value is decided when the harpoon fish is caught. It is paid for the fish on its way, and the rest at the end. */

/** Additional value of the harpoon in bets. */
const MORE = 120;
/** Maximum duration of each step in ms. */
const WAIT = { won: 3000, loaded: 30_000, flying: 15_000 };

const news = (world: Tables, { table, seat }: Place, what: Omit<HarpoonNews, 'u'>): void =>
  tell(world, table, Id.MSGID_FISH_GAME_FIRE_ARMS, { u: seat.userId, ...what } satisfies HarpoonNews);

function reach(world: Tables, harpoon: Harpoon, stage: Harpoon['stage']): void {
  harpoon.stage = stage;
  harpoon.until = world.ctx.now() + WAIT[stage];
}

function load(world: Tables, at: Place, harpoon: Harpoon): void {
  if (hands(at.seat).warhead) return;
  reach(world, harpoon, 'loaded');
  at.seat.skill = undefined;
  news(world, at, { a: ARMS_STATE.load });
}

const isLeg = (leg: unknown): leg is Leg =>
  Array.isArray(leg) &&
  leg.length === 3 &&
  [1281, 721, 2].every((most, i) => leg[i] >= -1 && leg[i] <= most && Number.isFinite(leg[i]));

function launch(world: Tables, at: Place, harpoon: Harpoon, path: unknown): void {
  if (!Array.isArray(path) || path.length !== ARMS_MAX_POINT || !path.every(isLeg)) return;
  reach(world, harpoon, 'flying');
  harpoon.path = path;
  news(world, at, { a: ARMS_STATE.launch, p: path });
}

function bounce(world: Tables, at: Place, harpoon: Harpoon, met: unknown): void {
  const n = ++harpoon.bounces;
  const { unit, worth } = harpoon;
  // spread the value over the whole flight
  const due = (worth * Math.min(n, ARMS_MAX_POINT)) / ARMS_MAX_POINT - harpoon.paid;
  const fish = plainFish(world, at, met, due / unit);
  harpoon.paid += payPlain(world, at, fish, unit, at.seat.multiple, ENUM_WEAPON.HALBERD);
  if (n > ARMS_MAX_POINT) settle(world, at);
  else news(world, at, { a: ARMS_STATE.bounce, p: harpoon.path, n });
}

function settle(world: Tables, at: Place): void {
  const { harpoon } = hands(at.seat);
  if (!harpoon) return;
  hands(at.seat).harpoon = undefined;
  // the client may have requested a skill just before the harpoon was loaded, and ends it now
  at.seat.skill = undefined;
  give(world.ctx, userOf(world, at.seat)!, 'won', { c: Math.max(0, harpoon.worth - harpoon.paid) });
  // the message about the end contains no total
  showUser(world, at);
  news(world, at, { a: ARMS_STATE.over, c: harpoon.worth });
}

/** Gives a player a harpoon. If there is already one, its value is increased. */
export function winHarpoon(world: Tables, { seat }: Place, bets: number, unit: number): void {
  const fresh: Harpoon = { stage: 'won', worth: 0, paid: 0, unit, path: [], bounces: 0, until: world.ctx.now() + WAIT.won };
  const harpoon = (hands(seat).harpoon ??= fresh);
  harpoon.worth += Math.round(bets * (0.5 + world.ctx.random())) * unit;
}

export const harpoon: TableRules = {
  messages: {
    [Id.MSGID_FISH_GAME_FIRE_ARMS](world, at, { a, p, f }) {
      const { harpoon } = hands(at.seat);
      if (harpoon?.stage === 'won' && a === ARMS_STATE.load) load(world, at, harpoon);
      else if (harpoon?.stage === 'loaded' && a === ARMS_STATE.launch) launch(world, at, harpoon, p);
      else if (harpoon?.stage === 'flying' && a === ARMS_STATE.bounce) bounce(world, at, harpoon, f);
    },
  },
  worth: (_world, _at, { type }) => (type === FISH.HARPOON ? MORE : 0),
  caught(world, at, fish, unit, row) {
    if (fish.type !== FISH.HARPOON) return;
    row.w['c'] = 0;
    winHarpoon(world, at, fish.worth + MORE, unit);
  },
  entry: (_world, { seat }) => ({ as: (hands(seat).harpoon?.stage ?? 'won') === 'won' ? -1 : ENUM_WEAPON.HALBERD }),
  /** After a reconnect, a flying harpoon is over, but an unused one is kept. */
  entered(world, at) {
    const { harpoon } = hands(at.seat);
    if (harpoon?.stage === 'flying') settle(world, at);
    else if (harpoon) reach(world, harpoon, harpoon.stage);
  },
  leaves: settle,
  tick(world, table, now) {
    for (const seat of taken(table)) {
      const { harpoon } = hands(seat);
      if (!harpoon) continue;
      const late = now >= harpoon.until && (!seat.away || harpoon.stage === 'flying');
      if (isUnattended(seat) || (late && harpoon.stage !== 'won')) settle(world, { table, seat });
      else if (late) load(world, { table, seat }, harpoon);
    }
  },
};
