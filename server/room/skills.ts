import { emojis, skills } from '#fish/Config/builtIn';
import type { Emoji, SkillPaid, Summons, WireFish } from '#fish/Net/Socket/game/types';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import type { Granted } from '#main/Net/wire';
import { pay, purse, total } from '../account/money.ts';
import { banAt, sourceOf, summon, tideNear } from './sea/schedule.ts';
import { clock, freeze, frozenRow } from './sea/sea.ts';
import { GRACE, priceOf, SKILL_TIME } from './shots.ts';
import { FREEZE_PAUSE, skillRow } from './tables.ts';
import { type Place, placeOf, type Skill, type Tables, tell, userOf } from './world.ts';

const FREEZE_TIME = 10_000;
const SUMMONS = 3;
const SUMMON_SPAN = 30_000;
/** A second use within this time in ms is a double tap, because the button is normally disabled for longer. */
const CROSSING = 3000;
/** Price of each card in shells, for players without one. */
const PRICES: Record<string, number> = Object.fromEntries([...skills(), ...emojis()].map(({ key, costNum }) => [key, costNum]));

const Refusal = { shells: 2, silent: 3, broke: 4, tide: 5, noFish: 6, summons: 7, freezes: 8 } as const;

/**
 * Checks a skill, takes the card or its price, replies and starts the skill.
 * `start` returns an error, a text for players who can't pay, or a function that runs after the payment.
 */
function use(
  world: Tables,
  userId: number,
  id: number,
  key: string,
  start: (at: Place) => number | string | (() => void),
  extra = {},
): void {
  const { reply } = world.ctx.wire;
  const refuse = (result_id: number) => reply(userId, id, { result_id, ...extra });
  const place = placeOf(world, userId);
  const user = place && userOf(world, place.seat);
  if (!place?.seat.joined || !user) return refuse(Refusal.silent);
  if (purse(user) < place.table.room.multiples[0]!) return refuse(Refusal.broke);
  const { sea } = place.table;
  const now = world.ctx.now();
  if (tideNear(sea, now)) return refuse(Refusal.tide);
  const isSkill = id !== Id.MSGID_FISH_GAME_SKILL_EMOJI;
  if (isSkill && banAt(sea, clock(sea, now))) return refuse(Refusal.silent);
  const card = total(user, key) > 0;
  if (!card && user.conch < PRICES[key]!) return refuse(Refusal.shells);
  const run = start(place);
  if (typeof run === 'string') return reply(userId, id, { result_id: Refusal.broke, message: run });
  if (typeof run === 'number') return refuse(run);
  const conch_inc = card ? 0 : -PRICES[key]!;
  pay(world.ctx, user, 'skill', card ? { [key]: 1 } : { o: PRICES[key]! });
  reply(userId, id, {
    result_id: 0,
    conch_inc,
    card_final: total(user, key),
    conch_final: user.conch,
    ...extra,
  } satisfies Granted<SkillPaid>);
  run();
  if (isSkill) world.ctx.happen('skill', { user, key });
}

function aim(world: Tables, userId: number, id: number, key: string, skill: (battery: number) => Omit<Skill, 'at'>): void {
  use(world, userId, id, key, ({ table, seat }) => {
    const at = clock(table.sea, world.ctx.now());
    const user = userOf(world, seat)!;
    const next = { ...skill(user.battery), at };
    const last = seat.skill;
    // ignore a double tap, but allow speed to replace a lock
    if (last && at < last.at + SKILL_TIME - GRACE && (last.speed || !next.speed)) return Refusal.silent;
    if (purse(user) < table.room.multiples[0]! * priceOf(next)) return '游戏豆不足，无法使用狂暴技能';
    return () => {
      seat.skill = next;
      tell(world, table, id, skillRow(seat, at));
    };
  });
}

const SHOT_INTERVAL = 250;

export const lock = (world: Tables, userId: number): void =>
  aim(world, userId, Id.MSGID_FISH_GAME_SKILL_LOCK, 'ac', () => ({
    speed: false,
    cost: 1,
    shadows: 0,
    bullets: 1,
    hits: 1,
    interval: SHOT_INTERVAL,
  }));

/** The speed skill. Its additional price pays for more, stronger or piercing bullets. */
export const speed = (world: Tables, userId: number): void =>
  aim(world, userId, Id.MSGID_FISH_GAME_SKILL_SPEED, 'sc', battery => {
    const { cost, shadows, sides, pierces, rate, trick } = world.data.skin(battery);
    const interval = Math.round(SHOT_INTERVAL / (1 + rate));
    return { speed: true, cost, shadows, bullets: 1 + shadows + sides, hits: 1 + pierces, interval, trick };
  });

export function freezeSea(world: Tables, userId: number): void {
  const id = Id.MSGID_FISH_GAME_SKILL_FREEZE;
  use(world, userId, id, 'fc', ({ table }) => {
    const now = world.ctx.now();
    const last = table.sea.freeze;
    if (last?.user && clock(table.sea, now) < last.at + FREEZE_PAUSE) return Refusal.freezes;
    return () => {
      freeze(table.sea, now, userId, FREEZE_TIME);
      tell(world, table, id, frozenRow(table.sea, now, FREEZE_PAUSE));
    };
  });
}

export function call(world: Tables, userId: number): void {
  const id = Id.MSGID_FISH_GAME_SKILL_CALL;
  use(world, userId, id, 'cc', ({ table, seat }) => {
    const now = world.ctx.now();
    seat.summons = seat.summons.filter(time => time > now - SUMMON_SPAN);
    if (seat.summons.some(time => time > now - CROSSING)) return Refusal.silent;
    if (seat.summons.length >= SUMMONS) return Refusal.summons;
    const fish = summon(sourceOf(world), table.sea, now);
    if (!fish) return Refusal.noFish;
    return () => {
      seat.summons.push(now);
      const fishs: WireFish[] = [[fish.start, fish.id, fish.type, fish.sub, fish.path]];
      tell(world, table, id, { u: userId, t: clock(table.sea, now), a: SKILL_TIME, r: SKILL_TIME, fishs } satisfies Summons);
    };
  });
}

export function emoji(world: Tables, userId: number, target: unknown, key: unknown): void {
  const id = Id.MSGID_FISH_GAME_SKILL_EMOJI;
  if (typeof key !== 'string' || !/^ei[1-4]$/.test(key)) return world.ctx.wire.reply(userId, id, { result_id: Refusal.silent });
  const start = ({ table }: Place) => {
    const there = table.seats.find(seat => seat?.joined && seat.userId === target && target !== userId);
    return there ? () => tell(world, table, id, { u: userId, t: there.userId, e: key, n: 1 } satisfies Emoji) : Refusal.silent;
  };
  use(world, userId, id, key, start, { e: key });
}
