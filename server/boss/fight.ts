import { ENUM_ROOM_ID } from '#fish/Core/Def/room';
import type { BossPanel } from '#fish/Net/Socket/game/types';
import { inMemory } from '../room/rules.ts';
import type { Tables } from '../room/world.ts';

/** The sea god. There is one for all tables of the room. Times are in ms. */

export const HOME = ENUM_ROOM_ID.DEEP_SEA_TEMPLE;
const FIRST = 8 * 60_000;
const EVERY = 20 * 60_000;
/** Duration of the countdown before the fight. */
export const NOTICE = 60_000;
/** Time between entering the temple and the sea god's appearance. */
export const DIVE = 6000;
/** The sea god escapes after this time. */
export const STAY = 240_000;
/** Time for the end of the fight and its results, before the table leaves the temple. */
export const AFTERMATH = 16_000;

const PHASES = 3;
const LEAST_LIFE = 450_000;
/** The sea god's life, measured in ms of fire from all players together. With critical hits, the fight takes about two and a half minutes. */
const FIRE = 220_000;
/** Players who haven't hit the sea god for this time don't count for his life any more. */
const RESTING = 10_000;
const LISTED = 10;

export interface Fighter {
  id: number;
  nick: string;
  guest: boolean;
  damage: number;
  /** Times of the first and last hit, and the sum of all bets. */
  since: number;
  at: number;
  staked: number;
  tickets: number;
  /** Whether the player has seen the result. */
  told: boolean;
}

export interface Fight {
  room: number;
  begins: number;
  /** The sea god's remaining life, from 1 to 0. */
  left: number;
  life: number;
  fighters: Map<number, Fighter>;
  ended?: number;
}

const kept = inMemory((): { fight?: Fight; last?: Fight } => ({}));

export function plan(world: Tables, begins: number, room = HOME): Fight {
  const state = kept(world);
  state.last = state.fight;
  state.fight = { room, begins, left: 1, life: LEAST_LIFE, fighters: new Map() };
  return state.fight;
}

/** The next, current or latest fight. */
export function fightOf(world: Tables): Fight {
  const now = world.ctx.now();
  const { fight } = kept(world);
  if (!fight) return plan(world, now + FIRST);
  if (fight.ended === undefined || now < fight.ended + AFTERMATH) return fight;
  return plan(world, Math.max(fight.begins + EVERY, now + NOTICE));
}
export const lastFight = (world: Tables): Fight | undefined => kept(world).last;

export const isOn = (fight: Fight, now: number): boolean => now >= fight.begins + DIVE && fight.ended === undefined;

/** Seconds until the sea god comes, or 0 while he is there. */
export const secondsToGo = (world: Tables): number => Math.max(0, Math.round((fightOf(world).begins - world.ctx.now()) / 1000));

export const phaseOf = ({ left }: Fight): number => Math.min(PHASES, PHASES + 1 - Math.ceil(left * PHASES));

export function wound(fight: Fight, damage: number, now: number): void {
  const active = [...fight.fighters.values()].filter(one => now - one.at < RESTING);
  const fire = active.reduce((sum, { staked, since }) => sum + staked / Math.max(1000, now - since), 0);
  fight.life = Math.max(LEAST_LIFE, fire * FIRE);
  fight.left = Math.max(0, fight.left - damage / fight.life);
}

export function panelOf(fight: Fight, u: number, sjs: number): BossPanel {
  const ranked = [...fight.fighters.values()].sort((a, b) => b.damage - a.damage);
  const full = Math.round(fight.life / PHASES);
  const part = (phase: number) => Math.min(1, Math.max(0, fight.left * PHASES - (PHASES - phase)));
  return {
    a: 0,
    u,
    s: fight.fighters.get(u)?.damage ?? 0,
    r: ranked.findIndex(one => one.id === u) + 1,
    sjs,
    ps: phaseOf(fight),
    pl: [1, 2, 3].map(phase => [full, Math.round(full * part(phase))]),
    rl: ranked.slice(0, LISTED).map((one, i) => ({ u: one.id, s: one.damage, n: one.nick, r: i + 1 })),
  };
}
