import type { BossPanel } from '#fish/Net/Socket/game/types';
import { held } from '../room/rules.ts';
import type { Tables } from '../room/world.ts';

/** One sea god for all tables of his room: when he comes, and how he stands. Times are in ms on the real clock. */

export const HOME = 1103;
const FIRST = 8 * 60_000;
const EVERY = 20 * 60_000;
/** Length of the countdown to the fight at the tables. */
export const NOTICE = 60_000;
/** The dive and the waking of the temple, before he shows himself. */
export const DIVE = 6000;
/** The sea god escapes when he has been there for so long. */
export const STAY = 240_000;
/** His death, the tally and the verdict are seen in the temple. */
export const AFTERMATH = 16_000;

const PHASES = 3;
const LEAST_LIFE = 450_000;
/** He holds so many ms of his fighters' fire, whoever has come; with their crits it takes some two and a half minutes. */
const FIRE = 220_000;
/** A fighter who has not hit the sea god for so long no longer adds to his life. */
const RESTING = 10_000;
const LISTED = 10;

export interface Fighter {
  id: number;
  nick: string;
  guest: boolean;
  damage: number;
  /** Times of the first and the last hit, and what all hits have staked. */
  since: number;
  at: number;
  staked: number;
  tickets: number;
  /** The player has been shown how the fight ended. */
  told: boolean;
}

export interface Fight {
  room: number;
  begins: number;
  /** Part of the sea god's life that is left, from 1 to 0. */
  left: number;
  life: number;
  fighters: Map<number, Fighter>;
  ended?: number;
}

const kept = held((): { fight?: Fight; last?: Fight } => ({}));

export function plan(world: Tables, begins: number, room = HOME): Fight {
  const state = kept(world);
  state.last = state.fight;
  state.fight = { room, begins, left: 1, life: LEAST_LIFE, fighters: new Map() };
  return state.fight;
}

/** The fight that is coming, is on or has just ended. */
export function fightOf(world: Tables): Fight {
  const now = world.ctx.now();
  const { fight } = kept(world);
  if (!fight) return plan(world, now + FIRST);
  if (fight.ended === undefined || now < fight.ended + AFTERMATH) return fight;
  return plan(world, Math.max(fight.begins + EVERY, now + NOTICE));
}
export const lastFight = (world: Tables): Fight | undefined => kept(world).last;

export const isOn = (fight: Fight, now: number): boolean => now >= fight.begins + DIVE && fight.ended === undefined;

/** Seconds until the sea god comes; 0 while he is there. */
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
