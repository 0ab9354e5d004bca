import { type ENUM_KICK_RESON, ENUM_TABLE_EVENT } from '#fish/Core/Def/room';
import {
  type Board,
  type BoardEntry,
  type LockSkill,
  SEAT_PROPS,
  type SpeedSkill,
  type TablePrompts,
} from '#fish/Net/Socket/game/types';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import type { Seating, TableEvent, TableEvents } from '#fish/Net/Socket/process/types';
import { type Amounts, cashChips, purse, total, totalsOf } from '../account/money.ts';
import { avatarAddress } from '../account/players.ts';
import type { User } from '../world.ts';
import { settleLate } from './catches.ts';
import { firstMultiple, firstPower } from './multiples.ts';
import { GROUP, type Room } from './rooms.ts';
import { limitOf } from './rules.ts';
import { banAt, bossNotice, CLOSING, newSea, sourceOf } from './sea/schedule.ts';
import { clock, frozenRow, mapRow } from './sea/sea.ts';
import { payBack, runningSkill, SKILL_TIME } from './shots.ts';
import { listeners, type Place, placeOf, type Seat, type Table, type Tables, taken, tell, userOf } from './world.ts';

const PERSON = 1;
const ROBOT = 3;
/** Time until the freeze skill can be used again. It is longer than the freeze itself. */
export const FREEZE_PAUSE = 15_000;

/** A player who joins again within this time wants another table. */
const CHANGING = 5000;

/** Order in which people get seats, alternating between the two sides. */
const SEAT_ORDER = [0, 2, 1, 3];

/** The first seat without a person. */
const seatFor = (world: Tables, table: Table): number => {
  const order = world.nextSeat === undefined ? SEAT_ORDER : [world.nextSeat, ...SEAT_ORDER];
  return order.find(no => !table.seats[no]) ?? order.find(no => table.seats[no]!.guest)!;
};

export function newTable(world: Tables, room: Room): Table {
  let id = 1;
  while (world.tables.some(table => table.id === id)) id++;
  const now = world.ctx.now();
  const sea = newSea(sourceOf(world), room, now, limitOf(world, room, now));
  const table: Table = { id, room, seats: [undefined, undefined, undefined, undefined], sea, nextGuest: 0 };
  world.tables.push(table);
  return table;
}

/** Everything that the summary of a stay compares. */
export const wealth = (user: User): Amounts => ({ ...totalsOf(user, ['o', 's', 'g', 'ec', 'st', 'ws']), c: purse(user) });

export function sit(world: Tables, table: Table, no: number, user: User): Seat {
  const now = world.ctx.now();
  const power = firstPower(table.room, user);
  const seat: Seat = {
    no,
    userId: user.id,
    joined: false,
    away: now,
    lastShot: now,
    hasFired: false,
    multiple: firstMultiple(table.room, user, power),
    power,
    angle: no < 2 ? 0 : 180,
    nextBullet: 0,
    bullets: new Map(),
    blasts: [],
    summons: [],
    bankrupt: false,
    brokeSince: 0,
    brought: wealth(user),
  };
  table.seats[no] = seat;
  return seat;
}

/** Finds a seat for a player. Guests leave if there is none. */
export function place(world: Tables, room: Room, user: User): Place {
  for (const [id, { time }] of world.left) if (world.ctx.now() - time > CHANGING) world.left.delete(id);
  const open = world.tables.filter(table => table !== world.left.get(user.id)?.table && table.room === room);
  const people = (table: Table) => taken(table).filter(seat => !seat.guest).length;
  const table = open.sort((a, b) => people(b) - people(a)).find(one => people(one) < 4) ?? newTable(world, room);
  const no = seatFor(world, table);
  const guest = table.seats[no];
  const seat = sit(world, table, no, user);
  if (guest) leave(world, { table, seat: guest });
  return { table, seat };
}

/** Ends a scene early. If a skill is active, new skills are blocked first and the scene ends a little later. */
export function endScene(world: Tables, { sea, seats }: Table): void {
  const now = world.ctx.now();
  const at = clock(sea, now);
  const lasts = (since: number) => at < since + SKILL_TIME;
  const isFrozen = !!sea.freeze?.user && at < sea.freeze.at + sea.freeze.time;
  const runs = seats.some(seat => (seat?.skill && lasts(seat.skill.at)) || seat?.summons.some(time => lasts(clock(sea, time))));
  sea.end = Math.min(sea.end, now + (isFrozen || runs ? CLOSING : 0));
}

const userEvent = (world: Tables, seat: Seat): TableEvent => {
  const user = userOf(world, seat)!;
  const { gender, exp, coin, bean, avatar, nick, chip, conch, score, gold, battery } = user;
  const money = { coin, bean, chip, conch, score, gold };
  const avatarurl = avatarAddress(world.ctx, avatar);
  const info = { user_id: user.id, tamsuid: user.id, nick, gender, avatar, avatarurl, exp, battery, power: user.power, ...money };
  return { type: ENUM_TABLE_EVENT.table_event_user_info, user_id: user.id, user_info: info };
};

const tableEvent = (table: Table): TableEvent => ({
  type: ENUM_TABLE_EVENT.table_event_table_info,
  table_info: {
    info: taken(table)
      .filter(seat => seat.joined)
      .map(({ userId, no, guest }) => ({
        user_id: userId,
        identity: guest?.robot ? ROBOT : PERSON,
        state: 0,
        seat_no: no,
        owner: guest?.robot?.owner ?? 0,
      })),
  },
});

const boardEntry = (world: Tables, at: Place): BoardEntry => {
  const { seat } = at;
  const user = userOf(world, seat)!;
  const counts = Object.fromEntries(SEAT_PROPS.map(key => [key, total(user, key)]));
  const limits = { elf: false, cat: false, antia: false, antiatype: -1, rest: false, wh: -1, wm: -1, as: -1 };
  const { userId, angle, nextBullet, multiple, power } = seat;
  const entry: BoardEntry = { u: userId, a: angle, b: nextBullet, m: multiple, p: power, k: 0, o: 0, ...limits, ...counts };
  return Object.assign(entry, ...world.rules.map(rules => rules.entry?.(world, at)));
};

function board(world: Tables, at: Place, full: boolean): Board {
  const now = world.ctx.now();
  const { table } = at;
  const { sea } = table;
  const plain: Board = {
    timestamp: now,
    start_ms: sea.start,
    end_ms: sea.end,
    uptime: clock(sea, now),
    board: taken(table)
      .filter(seat => seat.joined)
      .map(seat => boardEntry(world, { table, seat })),
    ppinfo: { pp_room: false, pp_chip: 0, pp_partin: false },
    ...(full && {
      map: mapRow(sea, now),
      skill: { freeze: frozenRow(sea, now, FREEZE_PAUSE), ban: banAt(sea, clock(sea, now)) },
    }),
  };
  return Object.assign(plain, ...world.rules.map(rules => rules.board?.(world, at, full)));
}

export const tellEvents = (world: Tables, table: Table, event: TableEvent[], except?: Seat): void =>
  tell(world, table, Id.MSGID_SMALL_GAME_QX_TABLE_EVENT, { event } satisfies TableEvents, except);

/** Sends the data of one player to all players at the table. */
export const showUser = (world: Tables, { table, seat }: Place): void => tellEvents(world, table, [userEvent(world, seat)]);

/** Sends the data of a player to the others at the table. The player's own client has it from the response to the request. */
export function showOthers(world: Tables, userId: number): void {
  const at = placeOf(world, userId);
  if (at?.seat.joined) tellEvents(world, at.table, [userEvent(world, at.seat)], at.seat);
}

/** Sends the list of seats, and who controls the robots, to all players at the table. */
export const showSeats = (world: Tables, table: Table): void => tellEvents(world, table, [tableEvent(table)]);

export const skillRow = (seat: Seat, at: number): LockSkill | SpeedSkill => {
  const { speed, at: t, cost, shadows, interval } = seat.skill!;
  const row = { u: seat.userId, t: at, a: SKILL_TIME, r: t + SKILL_TIME - at };
  return speed ? { ...row, shot_cd: interval, mult_cost: cost, ghost: shadows } : row;
};

/** Sends a player the whole table. The client needs this order: players, seats, board. */
export function showTable(world: Tables, { table, seat }: Place): void {
  const { push } = world.ctx.wire;
  const seated = taken(table).filter(one => one.joined);
  const event = [...seated.map(one => userEvent(world, one)), tableEvent(table)];
  push(seat.userId, Id.MSGID_SMALL_GAME_QX_TABLE_EVENT, { event } satisfies TableEvents);
  push(seat.userId, Id.MSGID_FISH_GAME_BOARD_INFO, board(world, { table, seat }, true));
  const at = clock(table.sea, world.ctx.now());
  for (const one of seated) {
    const skill = runningSkill(one, at);
    if (!skill || at >= skill.at + SKILL_TIME) continue;
    push(seat.userId, skill.speed ? Id.MSGID_FISH_GAME_SKILL_SPEED : Id.MSGID_FISH_GAME_SKILL_LOCK, skillRow(one, at));
  }
  const prompt = bossNotice(table.sea, at);
  if (prompt.length > 0) push(seat.userId, Id.MSGID_FISH_GAME_TABLE_PROMPT, { prompt } satisfies TablePrompts);
}

/** Sends a player the board without the sea. */
export const showBoard = (world: Tables, at: Place): void =>
  world.ctx.wire.push(at.seat.userId, Id.MSGID_FISH_GAME_BOARD_INFO, board(world, at, false));

/** Shows a new player to the others. */
export function announce(world: Tables, { table, seat }: Place): void {
  const sat = { type: ENUM_TABLE_EVENT.table_event_sit_down, user_id: seat.userId, seat_no: seat.no };
  tellEvents(world, table, [userEvent(world, seat), sat, tableEvent(table)], seat);
  for (const other of listeners(table, seat)) showBoard(world, { table, seat: other });
  world.ctx.happen('sit', { user: userOf(world, seat)!, room: table.room.id });
}

export const startMessage = ({ table, seat }: Place): Seating => ({
  group_id: GROUP,
  room_id: table.room.id,
  table_id: table.id,
  seat_no: seat.no,
  team_id: table.team?.id ?? 0,
});

/** A player leaves: pending catches are paid, and the chips are turned into beans. */
export function leave(world: Tables, at: Place, event: TableEvent = { type: ENUM_TABLE_EVENT.table_event_leave_table }): void {
  const { table, seat } = at;
  settleLate(world, at, true);
  for (const rules of world.rules) rules.leaves?.(world, at, event.type === ENUM_TABLE_EVENT.table_event_kick_off);
  payBack(world, at);
  const user = userOf(world, seat)!;
  cashChips(world.ctx, user);
  if (!seat.guest) world.left.set(user.id, { table, time: world.ctx.now() });
  if (seat.joined) tellEvents(world, table, [{ ...event, user_id: seat.userId }]);
  if (table.seats[seat.no] === seat) table.seats[seat.no] = undefined;
  if (seat.joined) world.ctx.happen('leave', { user, room: table.room.id });
  if (taken(table).every(one => one.guest)) world.tables.splice(world.tables.indexOf(table), 1);
}

export const kick = (world: Tables, at: Place, reason: ENUM_KICK_RESON): void =>
  leave(world, at, { type: ENUM_TABLE_EVENT.table_event_kick_off, reason });
