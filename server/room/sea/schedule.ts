import { carriesFish, FISH, FISH_FAMILIES } from '#fish/Core/Def/fish';
import { placeInTide, TIDE_SPEED, TideType } from '#fish/Core/Def/tides';
import { type Ban, type MoreFish, PromptType, type TablePrompt } from '#fish/Net/Socket/game/types';
import { between, indexByWeight, pick } from '../../chance.ts';
import { BOSSES, type Room } from '../rooms.ts';
import type { TableRules } from '../rules.ts';
import type { Tables } from '../world.ts';
import type { GameData } from './data.ts';
import { spoils } from './drops.ts';
import { type Item, itemOf, plan } from './programme.ts';
import { clock, type Fish, fishRow, type Sea, swims, swimTime, type Tide, tideRow } from './sea.ts';

/** Time in ms between a banner and the event that it announces. */
export const NOTICE = 5000;
/** Skills are blocked for this time before a wave of fish. */
const GATHERING = 10_000;
/** Skills are blocked for this time before the end of a scene, which would stop them. */
export const CLOSING = 10_000;
/** The clients count down to a boss for this time. */
const COUNTDOWN = 40_000;
/** New tables begin at this time of the scene. */
const UNDER_WAY = 20_000;

/** Fish are announced to the clients this time in advance, so that the sea stays full if messages arrive late. */
const AHEAD = 15_000;
const STEP = 250;
/** Time in ms that a fish needs to swim into the field. */
const ENTRY = 3000;
const CROWD = 37;

const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i);
const { thieves, blasts, crowns, bubbles, golden, smallGolden } = FISH_FAMILIES;
/** Types of small and large fish. Those that exist in the fish table swim in every sea. */
const SWARMERS = range(100, 199).filter(type => !thieves.includes(type));
const LARGE = range(200, 299);
const MAPS = range(1, 4);
const PATHS = range(601, 1005);
const SUDDEN_PATHS = range(501, 520);

/** Possible factors of fish in a bubble or with a crown. */
const TIMES = [2, 2, 2, 3, 3, 4, 5, 6, 8, 10];
const CROWN_TIMES = [...TIMES, 15, 20];
export const CROWNED = range(501, 506);
/** The highest value of a fish with a crown, in bets. More valuable ones would almost never be caught. */
const DEAREST = 2000;

export interface Source {
  data: GameData;
  /** The features can add events to a scene. */
  rules?: TableRules[];
  random(): number;
}

export const sourceOf = ({ data, rules, ctx }: Tables): Source => ({ data, rules, random: ctx.random });

/** Types of fish with a value in this range. */
const kinds = ({ data }: Source, types: number[], least: number, most: number): number[] => {
  const found = types.filter(type => data.fish(type) && data.fish(type)!.score >= least && data.fish(type)!.score <= most);
  return found.length > 0 ? found : types.filter(type => data.fish(type));
};

interface NewFish {
  type: number;
  at: number;
  sub?: number;
  path?: number;
  offset?: [number, number];
  times?: number;
}

export function addFish(source: Source, sea: Sea, added: NewFish): Fish | undefined {
  const { data } = source;
  const { type, at, sub = -1, path = pick(source, PATHS), offset = [0, 0], times = 1 } = added;
  const row = data.fish(type);
  const mover = data.fish(carriesFish(type) ? sub : type);
  if (!row || !mover) return undefined;
  const copies = type === FISH.TRIO ? 3 : type === FISH.QUARTET ? 4 : 1;
  const score = mover.score || mover.health;
  // The fish that an explosion catches are paid from its own value.
  const worth = blasts.includes(type) ? between(source, score / 2, score * 1.5) : score;
  const fish: Fish = {
    id: sea.nextId++,
    start: at / 100,
    type,
    sub,
    path,
    offset,
    life: swimTime(data, path, mover.speed),
    worth: worth * copies * times,
    times,
    tide: false,
  };
  sea.fish.set(fish.id, fish);
  return fish;
}

/** Positions in a school, relative to the size of the fish. They are irregular, and close enough to the centre to begin outside the field. */
const SCHOOL: [x: number, y: number][] = [
  [0, 0.05],
  [0.7, 0.8],
  [0.5, -0.9],
  [-0.55, 0.95],
  [-0.7, -0.75],
  [1.25, -0.1],
  [-1.3, 0.1],
];
export function school(source: Source, sea: Sea, at: number, type: number, count: number): void {
  const path = pick(source, PATHS);
  for (const offset of SCHOOL.slice(0, count)) addFish(source, sea, { type, at: at + between(source, 0, 2) * 100, path, offset });
}

const single = (source: Source, sea: Sea, at: number, types: number[], extra: Partial<NewFish> = {}) =>
  addFish(source, sea, { type: pick(source, types), at, ...extra });

/** Adds a fish in a bubble or with a crown, which depends on its value. */
function wrapped(source: Source, sea: Sea, at: number, wrappings: number[], types: number[], factors = TIMES): void {
  const sub = pick(source, types);
  const score = source.data.fish(sub)?.score ?? 0;
  const times = pick(
    source,
    factors.filter(one => one * score <= DEAREST),
  );
  const worth = score * times;
  const type = wrappings.find(one => (source.data.fish(one)?.health ?? 0) >= worth) ?? wrappings.at(-1)!;
  addFish(source, sea, { type, at, sub, times });
}

/** How much more often a room's typical fish appear than others. */
const AT_HOME = 6;
const local = ({ room }: Sea, types: number[]): number[] =>
  types.flatMap(type => Array<number>(room.home.fish.includes(type) ? AT_HOME : 1).fill(type));

type Draw = [weight: number, run: (source: Source, sea: Sea, at: number) => void];

const common = (source: Source) => kinds(source, SWARMERS, 0, 8);
const better = (source: Source) => kinds(source, SWARMERS, 9, 100);
const large = (source: Source) => LARGE.filter(type => source.data.fish(type));

const DRAWS: Draw[] = [
  [26, (s, sea, at) => school(s, sea, at, pick(s, local(sea, common(s))), between(s, 4, 7))],
  [30, (s, sea, at) => single(s, sea, at, local(sea, common(s)))],
  [22, (s, sea, at) => single(s, sea, at, local(sea, better(s)))],
  [8, (s, sea, at) => single(s, sea, at, local(sea, large(s)))],
  [2, (s, sea, at) => single(s, sea, at, [FISH.TRIO, FISH.QUARTET], { sub: pick(s, common(s)) })],
  [4, (s, sea, at) => single(s, sea, at, blasts)],
  [3, (s, sea, at) => wrapped(s, sea, at, bubbles, better(s))],
  [1, (s, sea, at) => wrapped(s, sea, at, crowns, CROWNED, CROWN_TIMES)],
  [1, (s, sea, at) => single(s, sea, at, [...thieves, FISH.SHELL, FISH.TICKET])],
  [
    1,
    (s, sea, at) => {
      const type = pick(s, common(s));
      single(s, sea, at, [FISH.KING], { sub: type });
      school(s, sea, at, type, 7);
    },
  ],
  [1, (s, sea, at) => single(s, sea, at, smallGolden)],
  [1, (s, sea, at) => single(s, sea, at, [FISH.HARPOON])],
  [1, (s, sea, at) => single(s, sea, at, [320, 320, 321, 322])],
];

const GOLD_DRAWS: Draw[] = [
  ...DRAWS,
  [4, (s, sea, at) => single(s, sea, at, smallGolden)],
  [2, (s, sea, at) => single(s, sea, at, golden)],
];

function draw(source: Source, sea: Sea, at: number): void {
  const draws = sea.room.gold ? GOLD_DRAWS : DRAWS;
  const weights = draws.map(([weight]) => weight);
  const [, run] = draws[indexByWeight(source, weights)]!;
  run(source, sea, at);
}

/** Counts the fish at a time of the scene. Those of a wave count half, because many of them are caught. */
const crowdAt = (fish: Fish[], at: number): number =>
  fish.reduce((sum, one) => sum + (swims(one, at) ? (one.tide ? 0.5 : 1) : 0), 0);

/** Adds the missing fish up to a time of the scene. It expects that the players go on catching as many as now. */
function fill(source: Source, sea: Sea, now: number, until: number): void {
  const losses = crowdAt(sea.caught, now);
  for (; sea.planned < until; sea.planned += STEP) {
    const there = crowdAt([...sea.fish.values(), ...sea.caught], sea.planned + ENTRY);
    if (there - losses < sea.crowd) draw(source, sea, sea.planned);
  }
}

/** Number of fish in each group of a wave. A group of one is a large fish. */
const TIDE_GROUPS: Record<TideType, number[]> = {
  [TideType.lanes]: [40, 40, 40, 1, 1, 1],
  [TideType.giantFish]: [74, 102, 56, 1, 1, 1],
  [TideType.arrows]: [51, 41, 51, 41, 1, 1, 1, 1, 1, 1, 1],
};

export function gather(source: Source, sea: Sea, time: number): Tide {
  const { data } = source;
  const start = Math.ceil(time / 100);
  const some = common(source);
  const kind = pick(source, [TideType.lanes, TideType.giantFish, TideType.arrows]);
  const stars = () =>
    pick(
      source,
      [...local(sea, LARGE), ...(sea.room.gold ? golden : [])].filter(type => data.fish(type)),
    );
  const tide: Tide = {
    kind,
    start,
    first: sea.nextId,
    groups: TIDE_GROUPS[kind].map(count => [count > 1 ? pick(source, some) : stars(), count, -1]),
  };
  const formation = data.formation(kind);
  tide.groups.forEach(([type, count], group) => {
    for (let member = 0; member < count; member++) {
      const { path, y, delay } = placeInTide(kind, formation, group, member)!;
      const fish = addFish(source, sea, { type, path, at: (start + delay) * 100, offset: [0, y] })!;
      fish.tide = true;
      fish.life = swimTime(data, path, TIDE_SPEED);
    }
  });
  return tide;
}

/** Starts the countdown to a boss that comes soon. */
export function bossNotice(sea: Sea, at: number): TablePrompt[] {
  const boss = itemOf(sea, 'boss');
  if (!boss || at >= boss.at || at < boss.at - COUNTDOWN) return [];
  return [{ type: PromptType.bossTime, refresh: { type: sea.boss, time: boss.at / 100 } }];
}

export function tideNear(sea: Sea, now: number): boolean {
  const at = clock(sea, now);
  const tide = itemOf(sea, 'tide');
  return !!tide && at >= tide.at - GATHERING && at < tide.at;
}

/** The time in which skills are blocked before the end of a scene. */
export function banAt(sea: Sea, at: number): Ban | undefined {
  const left = sea.end - sea.start - at;
  return left > 0 && left <= CLOSING ? { remain: Math.ceil(left / 1000) } : undefined;
}

/** Prepares an event of the programme and returns its banner. Ships come without one, and features start the others. */
function announce(source: Source, sea: Sea, { act, at, giant }: Item): TablePrompt[] {
  if (giant) addFish(source, sea, { ...giant, at });
  if (act === 'boss') {
    const type = sea.boss;
    return [
      {
        type: PromptType.boss,
        boss: { type, multi: source.data.fish(type)?.score ?? 0, fall: spoils(type, sea.room.multiples[0]!) },
      },
    ];
  }
  if (act === 'bubbles') {
    for (let i = 0; i < 8; i++) wrapped(source, sea, at + 1500 * i, bubbles, better(source));
    return [{ type: PromptType.multiplied }];
  }
  if (act === 'tide') {
    sea.tide = gather(source, sea, at);
    return [{ type: PromptType.tide }];
  }
  return [];
}

/** Banners of special fish, with the minimum time between two of them. */
const BANNERS: Record<number, PromptType> = {
  [FISH.LIGHTNING]: PromptType.lightning,
  [FISH.ICE]: PromptType.ice,
  [FISH.BOMB]: PromptType.bomb,
  321: PromptType.warhead,
  322: PromptType.warhead,
  ...Object.fromEntries(golden.map(type => [type, PromptType.golden])),
};
const BANNER_PAUSE = 60_000;

function herald(sea: Sea, at: number): TablePrompt[] {
  if (at < sea.herald) return [];
  const guest = [...sea.fish.values()].find(({ type, start }) => BANNERS[type] && start * 100 > at && start * 100 < at + 2000);
  if (!guest) return [];
  sea.herald = at + BANNER_PAUSE;
  return [{ type: BANNERS[guest.type]! }];
}

export interface News extends MoreFish {
  prompts: TablePrompt[];
  /** Events that have just been announced. */
  acts: string[];
}

/** Updates a scene and returns the news for the clients. */
export function advance(source: Source, sea: Sea, now: number): News {
  const at = clock(sea, now);
  const known = sea.nextId;
  const prompts: TablePrompt[] = [];
  const before = sea.tide;
  const due = sea.programme.filter(item => !item.announced && at >= item.at - (item.act === 'tide' ? GATHERING : NOTICE));
  for (const item of due) {
    item.announced = true;
    prompts.push(...announce(source, sea, item));
  }
  const notice = bossNotice(sea, at);
  if (!sea.countdown) prompts.push(...notice);
  sea.countdown = notice.length > 0;
  const ban = banAt(sea, at);
  if (ban && !sea.closing) prompts.push({ type: PromptType.ban, ban });
  sea.closing = !!ban;
  // show only one banner at a time
  if (prompts.length > 0) sea.herald = Math.max(sea.herald, at + NOTICE);
  fill(source, sea, at, Math.min(at + AHEAD, sea.end - sea.start));
  if (sea.boss) prompts.push(...herald(sea, at));
  const fresh = [...sea.fish.values()].filter(fish => fish.id >= known && !fish.tide);
  return {
    prompts,
    acts: due.map(({ act }) => act),
    ...(fresh.length > 0 && { fishs: fresh.map(fishRow) }),
    ...(sea.tide !== before && { tide: tideRow(sea, at) }),
  };
}

type Setting = Pick<Sea, 'room' | 'map' | 'start' | 'end' | 'limit' | 'nextId' | 'boss' | 'programme' | 'caught'>;

function scene(source: Source, setting: Setting, now: number, crowd = CROWD): Sea {
  const sea = { ...setting, fish: new Map(), planned: -5000, countdown: false, closing: false, crowd, herald: 0 };
  fill(source, sea, clock(sea, now), clock(sea, now) + AHEAD);
  return sea;
}

/** The fish that were caught in the last scene show how many will be caught in the next one. */
const caughtBefore = ({ caught, start }: Sea, now: number): Fish[] =>
  caught.map(fish => ({ ...fish, start: fish.start - (now - start) / 100 }));

/** Creates a scene with a programme. It ends before the time at which a feature needs the sea. */
function eventful(source: Source, setting: Omit<Setting, 'end' | 'limit' | 'programme'>, now: number, limit: number): Sea {
  const { programme, length } = plan(source, setting.room, setting.boss, limit - setting.start);
  return scene(source, { ...setting, programme, end: setting.start + length, limit }, now);
}

export const newSea = (source: Source, room: Room, now: number, limit = Number.POSITIVE_INFINITY): Sea =>
  eventful(source, { room, map: room.home.map, boss: room.home.boss, start: now - UNDER_WAY, nextId: 1, caught: [] }, now, limit);

/**
 * Creates the next scene. Every second one is in another room's sea, with its boss.
 * Fish ids are never reused, so that a late hit can't catch the wrong fish.
 */
export function nextSea(source: Source, last: Sea, now: number, limit = Number.POSITIVE_INFINITY): Sea {
  const { room, nextId } = last;
  const { home } = room;
  const abroad = MAPS.filter(map => map !== home.map);
  const map = last.next ?? (last.map === home.map ? pick(source, abroad) : home.map);
  const boss = map === home.map ? home.boss : pick(source, BOSSES);
  return eventful(source, { room, map, boss, start: now, nextId, caught: caughtBefore(last, now) }, now, limit);
}

/** Creates a sea without bosses, waves of fish and banners. */
export const quietSea = (source: Source, last: Sea, map: number, now: number, end: number, crowd?: number): Sea => {
  const { room, nextId } = last;
  return scene(
    source,
    { room, map, boss: 0, start: now, end, limit: end, nextId, caught: caughtBefore(last, now), programme: [] },
    now,
    crowd,
  );
};

/** Adds a fish that appears immediately, for the summon skill. */
export function summon(source: Source, sea: Sea, now: number): Fish | undefined {
  const types = [...LARGE, ...smallGolden, FISH.LIGHTNING, FISH.BOMB].filter(type => source.data.fish(type));
  const at = Math.ceil(clock(sea, now) / 100) * 100 + 1000;
  return types.length > 0 ? addFish(source, sea, { type: pick(source, types), at, path: pick(source, SUDDEN_PATHS) }) : undefined;
}
