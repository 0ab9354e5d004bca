import type { Freeze, WireFish, WireMap, WireTide } from '#fish/Net/Socket/game/types';
import type { Room } from '../rooms.ts';
import { type GameData, LANES } from './data.ts';
import type { Item } from './programme.ts';

/** Times of fish are in units of 100 ms since the start of the scene. All other times are in ms. */
export interface Fish {
  id: number;
  start: number;
  type: number;
  sub: number;
  path: number;
  offset: [number, number];
  /** Time from the first to the last point of the path. */
  life: number;
  /** Value in bets. The value of a king is that of the fish that are caught with it. */
  worth: number;
  /** Factor of a crown or bubble. It is already included in `worth`. */
  times: number;
  tide: boolean;
  /** The fish was frozen at the time `at` for `time`, and earlier for `before`. */
  frozen?: { at: number; time: number; before: number };
  /** True if the fish was caught, but the client hasn't reported the other fish yet. */
  dying?: boolean;
  /** Position of the sea god, who doesn't follow a path. He can't be frozen or caught by weapons. */
  place?(age: number): [number, number];
}

export interface Tide {
  kind: number;
  start: number;
  first: number;
  groups: [type: number, count: number, sub: number][];
}

export interface Sea {
  room: Room;
  map: number;
  /** Map of the next scene, if it was selected by a command or feature. */
  next?: number;
  /** Start and end of the scene in real time. */
  start: number;
  end: number;
  /** The scene can't end later than this, because a feature needs the sea. */
  limit: number;
  fish: Map<number, Fish>;
  /** The caught fish that would still be on their way. */
  caught: Fish[];
  nextId: number;
  /** Fish have been created up to this time of the scene. */
  planned: number;
  /** The events of the scene. */
  programme: Item[];
  /** Whether the players see the countdown to the boss. */
  countdown: boolean;
  /** Whether the players know that skills are blocked before the end. */
  closing: boolean;
  /** Type of the boss. 0 means that this is the sea of a feature, without events. */
  boss: number;
  /** Intended number of fish at the same time, including those just outside the field. */
  crowd: number;
  /** Special fish are not announced before this time. */
  herald: number;
  tide?: Tide;
  freeze?: { user: number; at: number; time: number };
}

export const clock = (sea: Sea, now: number): number => now - sea.start;

const frozenTime = ({ frozen }: Fish, at: number): number =>
  frozen ? frozen.before + Math.min(Math.max(at - frozen.at, 0), frozen.time) : 0;

export const age = (fish: Fish, at: number): number => at - fish.start * 100 - frozenTime(fish, at);

export const swims = (fish: Fish, at: number): boolean => {
  const now = age(fish, at);
  return now >= 0 && now < fish.life;
};

const pathOf = (data: GameData, id: number) => LANES[id] ?? data.path(id);

/** Time that a fish needs for its path: 0.085 s for each point at speed 100. */
export const swimTime = (data: GameData, path: number, speed: number): number =>
  ((pathOf(data, path)?.length ?? 0) * 8500) / (speed || 100);

/** Position of a fish. The small offsets in a school are ignored. */
export function position(data: GameData, fish: Fish, at: number): [number, number] | undefined {
  if (fish.place) return fish.place(Math.max(0, age(fish, at)));
  const path = pathOf(data, fish.path);
  const point = path?.[Math.floor((age(fish, at) / fish.life) * path.length)];
  if (!point) return undefined;
  const [dx, dy] = fish.offset[0] > 5 || fish.offset[1] > 5 ? fish.offset : [0, 0];
  return [point[0]! + dx, point[1]! + dy];
}

export function onScreen(data: GameData, fish: Fish, at: number): boolean {
  const place = swims(fish, at) && position(data, fish, at);
  return !!place && place[0] >= 0 && place[0] <= 1280 && place[1] >= 0 && place[1] <= 720;
}

export const fishRow = (fish: Fish): WireFish => [fish.start, fish.id, fish.type, fish.sub, fish.path, fish.offset];

/** The current wave of fish, with the fish that are already gone. */
export function tideRow(sea: Sea, at: number): WireTide | undefined {
  const { tide } = sea;
  if (!tide) return undefined;
  const gone: number[] = [];
  const size = tide.groups.reduce((sum, [, count]) => sum + count, 0);
  for (let id = tide.first; id < tide.first + size; id++) {
    const fish = sea.fish.get(id);
    if (!fish || age(fish, at) >= fish.life) gone.push(id);
  }
  return gone.length === size ? undefined : [[tide.kind, tide.start, tide.first, tide.groups], gone];
}

export function mapRow(sea: Sea, now: number): WireMap {
  const at = clock(sea, now);
  const fish = [...sea.fish.values()].filter(one => !one.tide && !one.dying && age(one, at) < one.life);
  const tide = tideRow(sea, at);
  return { id: sea.map, fishs: fish.map(fishRow), ...(tide && { tide }) };
}

/** Removes a caught fish. */
export function remove(sea: Sea, fish: Fish): void {
  if (sea.fish.delete(fish.id)) sea.caught.push(fish);
}

/** Removes fish that have left. They are kept for a moment, because a hit can arrive late. */
export function sweep(sea: Sea, now: number): void {
  const at = clock(sea, now) - 2000;
  for (const fish of sea.fish.values()) if (!fish.dying && age(fish, at) >= fish.life) sea.fish.delete(fish.id);
  sea.caught = sea.caught.filter(fish => age(fish, at) < fish.life);
}

export const isFrozen = ({ frozen }: Fish, at: number): boolean => !!frozen && at < frozen.at + frozen.time;

export function freezeFish(fish: Fish, at: number, time: number): void {
  if (fish.place) return;
  fish.frozen = { at, time, before: frozenTime(fish, at) };
}

/** Delays the end of the scene and its events. Those for which there isn't enough time any more are left out. */
export function postpone(sea: Sea, at: number, delay: number): void {
  if (!sea.closing) sea.end = Math.max(sea.end, Math.min(sea.end + delay, sea.limit));
  for (const item of sea.programme) {
    if (item.at > at) item.at += delay;
    if (item.until > at) item.until += delay;
  }
  sea.programme = sea.programme.filter(({ announced, until }) => announced || sea.start + until <= sea.end);
  // the countdown to the boss has changed
  sea.countdown = false;
}

/** Freezes all fish, also those that haven't appeared yet. */
export function freeze(sea: Sea, now: number, user: number, time: number): void {
  const at = clock(sea, now);
  const thaws = sea.freeze ? sea.freeze.at + sea.freeze.time : 0;
  const delay = time - Math.max(0, thaws - at);
  sea.freeze = { user, at, time };
  for (const fish of [...sea.fish.values(), ...sea.caught]) freezeFish(fish, at, time);
  sea.planned += delay;
  postpone(sea, at, delay);
}

/** The complete list of frozen fish, grouped by their times. It replaces the client's list. */
export function frozenRow(sea: Sea, now: number, pause: number): Freeze {
  const at = clock(sea, now);
  const groups = new Map<string, { f: number[]; t: number; d: number; h: number }>();
  for (const { id, frozen } of sea.fish.values()) {
    if (!frozen) continue;
    const key = `${frozen.at} ${frozen.time} ${frozen.before}`;
    if (!groups.has(key)) groups.set(key, { f: [], t: frozen.at, d: frozen.time, h: frozen.before });
    groups.get(key)!.f.push(id);
  }
  const row = { f: [...groups.values()], end_ms: sea.end };
  if (!sea.freeze || at >= sea.freeze.at + sea.freeze.time) return row;
  const { user, at: t, time } = sea.freeze;
  return { u: user, p: { a: pause, r: t + pause - at, t }, s: { a: time, r: t + time - at, t }, ...row };
}
