import { FISH } from '#fish/Core/Def/fish';
import { between, pick, shuffled } from '../../chance.ts';
import { merged } from '../../feature.ts';
import type { Room } from '../rooms.ts';
import type { Source } from './schedule.ts';
import { type Sea, swimTime } from './sea.ts';

/**
 * What happens in a scene, and when. The order and the pauses are different in each scene. A wave of fish has the sea to itself.
 * At other times, there can be one large and one small event. Nothing begins that can't end before the scene does.
 */

type Act = 'boss' | 'ship' | 'tide' | 'bubbles';

interface Event {
  /** One of the rooms' own events, or the name of a feature's event. */
  act: string;
  /** The boss or ship. */
  giant?: { type: number; path: number };
}

/** An event with its start and end in ms of scene time. */
export interface Item extends Event {
  at: number;
  until: number;
  announced?: boolean;
}

const LARGE = ['boss', 'ship'];
const collide = (a: string, b: string): boolean => [a, b].includes('tide') || LARGE.includes(a) === LARGE.includes(b);

/** Times in ms from the start of a scene to the first event, and from the last event to the end. */
const OPENING = 20_000;
const ENDING = 15_000;
/** Seconds between two events. That is enough for a boss that was frozen once. */
const PAUSE = [10, 25] as const;
/** Minimum time between the starts of two events, because each has a banner. */
const APART = 10_000;
/** If less time is left before a feature needs the sea, the scene lasts until then. */
const SHORTEST = 100_000;

export const TIDE_LENGTH = 75_000;

/** Paths that lead slowly through the whole field. */
const BOSS_PATHS = [401, 402, 403, 404, 405, 406];
/** Level paths from one side to the other, at different heights. On these, ships don't cover the turrets. */
const SHIP_PATHS = [601, 632, 754, 776, 794, 810, 615, 719, 769, 779, 851, 861];

type Candidate = Event & { lasts: number };

/** All events of a scene, the most important first. */
function eventsOf(source: Source, { home }: Room, boss: number): Candidate[] {
  function visit(act: Act, type: number, paths: number[]) {
    const path = pick(source, paths);
    const lasts = swimTime(source.data, path, source.data.fish(type)?.speed ?? 0);
    return { act, giant: { type, path }, lasts: Math.ceil(lasts / 1000) * 1000 };
  }
  const ship = () => visit('ship', FISH.GALLEON, SHIP_PATHS);
  return [
    visit('boss', boss, BOSS_PATHS),
    { act: 'tide', lasts: TIDE_LENGTH },
    ...(home.pirates ? [ship(), ship()] : []),
    ...Object.entries(merged((source.rules ?? []).map(({ events }) => events))).map(([act, lasts]) => ({ act, lasts })),
    { act: 'bubbles', lasts: 30_000 },
  ];
}

/** Finds a time for each event, one after another. Those that don't end before the limit are left out. */
function arrange(source: Source, events: Candidate[], limit: number): Item[] {
  const programme: Item[] = [];
  for (const { lasts, ...event } of events) {
    const earlier = programme.filter(({ act }) => collide(act, event.act)).map(({ until }) => until);
    let at = Math.max(OPENING, ...earlier) + between(source, ...PAUSE) * 1000;
    while (programme.some(one => Math.abs(one.at - at) < APART)) at += APART;
    if (at + lasts + ENDING <= limit) programme.push({ ...event, at, until: at + lasts });
  }
  return programme;
}

/** Plans a scene that isn't longer than the limit. */
export function plan(source: Source, room: Room, boss: number, limit: number): { programme: Item[]; length: number } {
  const events = eventsOf(source, room, boss);
  const mixed = arrange(source, shuffled(source, events), limit);
  const programme = mixed.length === events.length ? mixed : arrange(source, events, limit);
  const length = Math.max(SHORTEST, ...programme.map(({ until }) => until + ENDING));
  return { programme, length: limit - length < SHORTEST ? limit : length };
}

export const itemOf = (sea: Sea, act: Act): Item | undefined => sea.programme.find(one => one.act === act);
