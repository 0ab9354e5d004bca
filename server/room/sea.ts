import type { Freeze, WireFish, WireMap, WireTide } from '#fish/Net/Socket/game/types';
import { type GameData, LANES } from './data.ts';
import type { Room } from './rooms.ts';

/** Times of fish are in units of 100 ms on the clock of the scene, all others in ms. */
export interface Fish {
  id: number;
  start: number;
  type: number;
  sub: number;
  path: number;
  offset: [number, number];
  /** Time from the first to the last point of the path. */
  life: number;
  /** Pay-out in bets of the catcher; a king's is what it takes along. */
  worth: number;
  /** Random factor of crowns and bubbles, already part of the worth. */
  times: number;
  tide: boolean;
  /** Stood still from `at` for `time`, and `before` that already. */
  frozen?: { at: number; time: number; before: number };
  /** Caught, but what it takes along is still to be named. */
  dying?: boolean;
  /** Of the sea god, who goes his own way: no frost holds him, and no weapon catches him. */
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
  /** The map of the next scene, where it is not left to the programme. */
  next?: number;
  /** Wall clock at which the scene began and will end. */
  start: number;
  end: number;
  fish: Map<number, Fish>;
  nextId: number;
  /** Scene time up to which fish have been sent out. */
  planned: number;
  /** Steps of the scene's programme that have run. */
  step: number;
  /** The ban before its end has been called out. */
  closing: boolean;
  /** Type of the scene's boss; 0 in a scene without a programme. */
  boss: number;
  /** Fish under way at a time, those just outside the field included. */
  crowd: number;
  /** No banner for a special fish before this time. */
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

/** Time that a fish takes for its path: 0.085 s a point at speed 100. */
export const swimTime = (data: GameData, path: number, speed: number): number =>
  ((pathOf(data, path)?.length ?? 0) * 8500) / (speed || 100);

/** Where a fish is; schools stray from it by parts of their own size, which doesn't matter here. */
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

/** The formation with the members that will not come any more. */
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

/** Removes fish that have swum away; a late hit may still name them for a moment. */
export function sweep(sea: Sea, now: number): void {
  const at = clock(sea, now) - 2000;
  for (const fish of sea.fish.values()) if (!fish.dying && age(fish, at) >= fish.life) sea.fish.delete(fish.id);
}

export const isFrozen = ({ frozen }: Fish, at: number): boolean => !!frozen && at < frozen.at + frozen.time;

export function freezeFish(fish: Fish, at: number, time: number): void {
  if (fish.place) return;
  fish.frozen = { at, time, before: frozenTime(fish, at) };
}

/** Everything that swims or is on its way stands still for a while. */
export function freeze(sea: Sea, now: number, user: number, time: number): void {
  const at = clock(sea, now);
  sea.freeze = { user, at, time };
  for (const fish of sea.fish.values()) freezeFish(fish, at, time);
  sea.planned += time;
}

/** The whole list of frozen fish in groups of equal history: each message replaces the client's. */
export function frozenRow(sea: Sea, now: number, pause: number): Freeze {
  const at = clock(sea, now);
  const groups = new Map<string, { f: number[]; t: number; d: number; h: number }>();
  for (const { id, frozen } of sea.fish.values()) {
    if (!frozen) continue;
    const key = `${frozen.at} ${frozen.time} ${frozen.before}`;
    if (!groups.has(key)) groups.set(key, { f: [], t: frozen.at, d: frozen.time, h: frozen.before });
    groups.get(key)!.f.push(id);
  }
  const row = { f: [...groups.values()] };
  if (!sea.freeze || at >= sea.freeze.at + sea.freeze.time) return row;
  const { user, at: t, time } = sea.freeze;
  return { u: user, p: { a: pause, r: t + pause - at, t }, s: { a: time, r: t + time - at, t }, ...row };
}
