import { PromptType, type RaceNews, type RaceState } from '#fish/Net/Socket/game/types';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { give, totalsOf } from '../account/money.ts';
import { takeOut } from '../chance.ts';
import type { Feature } from '../feature.ts';
import { number } from '../net/dev.ts';
import { atTables } from '../room/dev.ts';
import { inMemory, type TableRules } from '../room/rules.ts';
import { NOTICE, school, sourceOf } from '../room/sea/schedule.ts';
import { clock, fishRow, type Sea } from '../room/sea/sea.ts';
import { listeners, type Place, type Seat, type Table, type Tables, taken, tell, userOf } from '../room/world.ts';
import { personal } from '../store/kept.ts';
import { countToday } from '../world.ts';

/**
 * The timed task: the first player to catch enough fish of three kinds wins. A hundredth of each player's bets goes into the
 * player's own prize, so fast players don't win the money of others.
 */

const TASK = Id.MSGID_FISH_GAME_TL_TASK;
const SHARE = 0.01;
const SECONDS = 60;
/** Value of all fish of one kind that a player has to catch, in bets. */
const EFFORT = 24;
const SCHOOLS_EVERY = 12_000;
/** Additional award for a player's first wins of a day. It is limited, or players could live on it at the lowest multiple. */
const BONUS = { award: { o: 5, ac: 1 }, wins: 10 };

interface Race {
  sea: Sea;
  /** Start time of the task. */
  starts: number;
  ends: number;
  begun: boolean;
  wanted: { type: number; target: number }[];
  /** Number of caught fish of each kind, by seat. */
  caught: Map<Seat, number[]>;
  /** Whether progress has changed, so that the next tick has to announce it. */
  changed: boolean;
  nextSchools: number;
}

const savings = personal('raceSavings', () => ({ chips: 0 }));
const track = inMemory((): { race?: Race } => ({}));

const running = (table: Table): Race | undefined => (track(table).race?.begun ? track(table).race : undefined);

function announce(world: Tables, table: Table, seconds = SECONDS): void {
  const score = (type: number): number => world.data.fish(type)?.score || EFFORT;
  const kinds = table.room.home.fish.toSorted((a, b) => score(a) - score(b)).slice(0, 4);
  takeOut(world.ctx, kinds);
  const wanted = kinds.map(type => ({ type, target: Math.max(2, Math.round(EFFORT / score(type))) }));
  const starts = world.ctx.now() + NOTICE;
  track(table).race = {
    sea: table.sea,
    starts,
    ends: starts + 1000 * seconds,
    begun: false,
    wanted,
    caught: new Map(),
    changed: false,
    nextSchools: 0,
  };
  // show only one banner at a time
  table.sea.herald = Math.max(table.sea.herald, clock(table.sea, starts));
  tell(world, table, Id.MSGID_FISH_GAME_TABLE_PROMPT, { prompt: [{ type: PromptType.task }] });
}

/** Adds schools of the wanted fish, so that there are enough for everybody. */
function sendSchools(world: Tables, { wanted }: Race, table: Table): void {
  const { sea } = table;
  const first = sea.nextId;
  const at = Math.ceil(clock(sea, world.ctx.now()) / 100) * 100 + 500;
  for (const { type } of wanted) school(sourceOf(world), sea, at, type, 4);
  const fishs = [...sea.fish.values()].filter(({ id }) => id >= first).map(fishRow);
  tell(world, table, Id.MSGID_FISH_GAME_DELTA_SCENE, { fishs });
}

/** The progress of a player, up to the number of kinds. */
const progress = ({ wanted, caught }: Race, seat: Seat): number =>
  wanted.reduce((sum, { target }, i) => sum + Math.min((caught.get(seat)?.[i] ?? 0) / target, 1), 0);

function show(world: Tables, race: Race, { table, seat }: Place, stage: 0 | 1): void {
  const ranked = taken(table).filter(one => progress(race, one) > 0);
  const refresh: RaceState = {
    time: Math.ceil((race.ends - world.ctx.now()) / 1000),
    tasks: race.wanted.map(({ type, target }, i) => ({ fish_type: type, schedule: race.caught.get(seat)?.[i] ?? 0, target })),
    rank: ranked.sort((a, b) => progress(race, b) - progress(race, a)).map(({ userId }) => userId),
  };
  world.ctx.wire.push(seat.userId, TASK, { stage, refresh } satisfies RaceNews);
}

function win(world: Tables, { table, seat }: Place): void {
  const user = userOf(world, seat)!;
  const chips = Math.max(0, Math.floor(savings(user).chips));
  savings(user).chips -= chips;
  const w = { ...(chips > 0 && { c: chips }), ...(countToday(user, 'races won') <= BONUS.wins && BONUS.award) };
  give(world.ctx, user, 'timed task', w);
  const f = totalsOf(user, ['c', 'o', 's', 'g', 'e', 'ac']);
  track(table).race = undefined;
  tell(world, table, TASK, { stage: 2, award: { u: seat.userId, f, w } } satisfies RaceNews);
}

const rules: TableRules = {
  share: () => SHARE,
  events: { task: 1000 * SECONDS },
  announced(world, table, event) {
    if (event === 'task' && !track(table).race && table.team?.begun !== false) announce(world, table);
  },
  tick(world, table, now) {
    const { race } = track(table);
    if (!race || now < race.starts) return;
    // it can't be won if a command has called the sea god meanwhile
    if (now >= race.ends || (race.sea !== table.sea && !table.sea.boss)) {
      track(table).race = undefined;
      return tell(world, table, TASK, { stage: 3 } satisfies RaceNews);
    }
    if (now >= race.nextSchools) {
      race.nextSchools = now + SCHOOLS_EVERY;
      sendSchools(world, race, table);
    }
    if (race.begun && !race.changed) return;
    for (const seat of listeners(table)) show(world, race, { table, seat }, race.begun ? 1 : 0);
    // the client marks new fish only after the first progress message
    race.changed = !race.begun;
    race.begun = true;
  },
  entered(world, at) {
    const race = running(at.table);
    if (race) show(world, race, at, 1);
  },
  leaves(_world, { table, seat }) {
    const race = running(table);
    if (race?.caught.delete(seat)) race.changed = true;
  },
  paid(world, at, fish) {
    const race = running(at.table);
    const found = race?.wanted.map(({ type }) => fish.filter(one => one.type === type).length);
    if (!race || !found?.some(Boolean)) return;
    const before = race.caught.get(at.seat) ?? [];
    race.caught.set(
      at.seat,
      found.map((count, i) => count + (before[i] ?? 0)),
    );
    race.changed = true;
    if (progress(race, at.seat) === race.wanted.length) win(world, at);
  },
};

export const timedTask: Feature = {
  name: 'Time-limited task',
  table: rules,
  hears: {
    shot(_world, { user, cost }) {
      savings(user).chips += SHARE * cost;
    },
  },
  commands: {
    'timed-task': atTables('Announces a timed task at tables without one', { seconds: `${SECONDS}` }, (world, { seconds }) => {
      for (const table of world.tables) if (!track(table).race) announce(world, table, number(seconds, SECONDS, 0, 86_400));
    }),
  },
};
