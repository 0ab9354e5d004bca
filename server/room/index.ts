import { ENUM_KICK_RESON, ENUM_TABLE_EVENT } from '#fish/Core/Def/room';
import type { MultipleChange, NextScene, TablePrompts, Targets, TaskAward } from '#fish/Net/Socket/game/types';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import type { RoomView, Seating, Settlement } from '#fish/Net/Socket/process/types';
import type { Granted, Pushed } from '#main/Net/wire';
import { cashChips, sumOf, times, totalsOf } from '../account/money.ts';
import { merged } from '../feature.ts';
import type { MessageHandler, User, World } from '../world.ts';
import { hit, ids, report, settleAll, settleLate } from './catches.ts';
import { roomCommands } from './dev.ts';
import { playGuests } from './guests.ts';
import { reportBroke, showSigns, takeRelief, watchPurse } from './relief.ts';
import { drivenBy } from './robots.ts';
import { roomById, roomsFor, view } from './rooms.ts';
import { isStopped, limitOf, Refused, refusalOf } from './rules.ts';
import type { GameData } from './sea/data.ts';
import { gameFiles } from './sea/files.ts';
import { advance, nextSea, sourceOf } from './sea/schedule.ts';
import { clock, mapRow, type Sea, sweep } from './sea/sea.ts';
import { bringBack, keepSeats } from './seats.ts';
import { bringChips, setMultiple, setPower } from './settings.ts';
import { fire, openStakes, payBack } from './shots.ts';
import { call, emoji, freezeSea, lock, speed } from './skills.ts';
import { announce, kick, leave, place, showOthers, showTable, showUser, startMessage, tellEvents, wealth } from './tables.ts';
import { claimTask, showTask } from './tasks.ts';
import { type Place, placeOf, type Table, type Tables, taken, tell, userOf } from './world.ts';

export interface Rooms {
  /** The tables, for features. */
  world: Tables;
  handlers: Record<number, MessageHandler>;
  /** Updates all tables. Call it about twenty times a second. */
  tick(now: number): void;
  /** Brings back who sat at the tables when the server was closed a moment ago. */
  open(): void;
  /** All players leave. Tables are not stored, so all open bets are settled now. */
  close(): void;
  /** Call this when a player has no connection any more. */
  disconnected(userId: number): void;
  /** Turns the chips of a player who signs in again into beans, including the chips of flying bullets. */
  cashOut(user: User): void;
  /** The player's reserved seat, for the list of rooms. */
  location(userId: number): Seating | undefined;
  /** The list of rooms for a player. */
  views(user: User): RoomView[];
  /** Tells the others at the table that a player unlocked a multiple. */
  multipleChanged(userId: number, multiple: number): void;
  dev(command: string, args: Record<string, string>): string;
}

export interface Options {
  data?: GameData;
  ratio?: number;
  company?: boolean;
  robots?: number;
}

/** A seat is reserved for this time while its player is disconnected or still loading. */
const PATIENCE = 60_000;
const IDLE_TIME = 600_000;

function lobby(world: Tables): Record<number, MessageHandler> {
  const { reply, push } = world.ctx.wire;
  const inRoom =
    (id: Id, run: (at: Place, data: Record<string, unknown>) => void): MessageHandler =>
    (userId, data) => {
      const at = placeOf(world, userId);
      if (at) run(at, data);
      else reply(userId, id, { result_id: -1 });
    };

  return {
    [Id.MSGID_SMALL_GAME_QX_SIGN_UP](userId, data) {
      const id = Id.MSGID_SMALL_GAME_QX_SIGN_UP;
      const user = world.ctx.user(userId)!;
      const room = roomById(data['room_id']);
      if (!room) return reply(userId, id, { result_id: Refused.error });
      const held = placeOf(world, userId);
      const resumed = held?.table.room === room ? held : undefined;
      const low = { result_id: Refused.message, message: `炮台倍率达到${room.from}即可进入${room.name}` };
      const refusal = !resumed && refusalOf(world, room, user, low);
      if (refusal) return reply(userId, id, refusal);
      if (held && !resumed) leave(world, held);
      const at = resumed ?? place(world, room, user);
      reply(userId, id, { result_id: 0 });
      push(userId, Id.MSGID_SMALL_GAME_QX_START_GAME, startMessage(at));
    },
    [Id.MSGID_SMALL_GAME_QX_JOIN_TABLE](userId, data) {
      const id = Id.MSGID_SMALL_GAME_QX_JOIN_TABLE;
      const at = placeOf(world, userId);
      if (!at || data['table_id'] !== at.table.id || data['seat_no'] !== at.seat.no) return reply(userId, id, { result_id: 1 });
      reply(userId, id, { result_id: 0 });
      enter(world, at);
    },
    [Id.MSGID_SMALL_GAME_QX_RECONNECT]: inRoom(Id.MSGID_SMALL_GAME_QX_RECONNECT, at => {
      reply(at.seat.userId, Id.MSGID_SMALL_GAME_QX_RECONNECT, { result_id: 0 });
      enter(world, at);
    }),
    [Id.MSGID_SMALL_GAME_QX_QUIT](userId) {
      const at = placeOf(world, userId);
      if (at) leave(world, at);
      reply(userId, Id.MSGID_SMALL_GAME_QX_QUIT, { result_id: 0 });
    },
    [Id.MSGID_SMALL_GAME_QX_EXCHANGE_IN]: inRoom(Id.MSGID_SMALL_GAME_QX_EXCHANGE_IN, (at, data) =>
      bringChips(world, at, data['chip']),
    ),
    [Id.MSGID_FISH_GAME_FISH_METRIC]: inRoom(Id.MSGID_FISH_GAME_FISH_METRIC, ({ seat }) => {
      // Chips of flying bullets are given back when the player leaves.
      const { c, o, s, g, ec, st, ws } = sumOf(wealth(userOf(world, seat)!), { c: openStakes(seat) }, times(seat.brought, -1));
      const change = { chip_inc: c, conch_inc: o, score_inc: s, gold_inc: g, excard_inc: ec, stone_inc: st, wstone_inc: ws };
      reply(seat.userId, Id.MSGID_FISH_GAME_FISH_METRIC, { result_id: 0, change } satisfies Granted<Settlement>);
    }),
  };
}

/** Called when a player has joined a table or comes back to it. */
function enter(world: Tables, at: Place): void {
  const { table, seat } = at;
  const back = seat.joined;
  Object.assign(seat, { joined: true, away: 0, lastShot: world.ctx.now() });
  // a client that has reconnected doesn't know its old bullets any more
  const lost = back ? payBack(world, at) : 0;
  showTable(world, at);
  if (back) tellEvents(world, table, [{ type: ENUM_TABLE_EVENT.table_event_reconnect, user_id: seat.userId }], seat);
  else announce(world, at);
  if (lost > 0) showUser(world, at);
  showSigns(world, at);
  for (const rules of world.rules) rules.entered?.(world, at);
}

/** The seat for which a message was sent: the player's own, or that of a robot that the client controls. */
function actor(world: Tables, userId: number, { u }: Record<string, unknown>): Place | undefined {
  const own = placeOf(world, userId);
  if (!own?.seat.joined) return undefined;
  return u === undefined || u === userId ? own : drivenBy(world, own, u);
}

function field(world: Tables): Record<number, MessageHandler> {
  /** Handles messages of players at a table for themselves. */
  const own =
    (run: (at: Place, data: Record<string, unknown>) => void): MessageHandler =>
    (userId, data) => {
      const at = placeOf(world, userId);
      if (at?.seat.joined && (data['u'] === undefined || data['u'] === userId)) run(at, data);
    };

  /** Handles messages of players for themselves or for a robot. Replies to robots are not sent. */
  const driven =
    (run: (at: Place, data: Record<string, unknown>) => void): MessageHandler =>
    (userId, data) => {
      const at = actor(world, userId, data);
      if (at) run(at, data);
    };
  const volley = driven((at, { bullets }) => {
    // The client thinks that it can pay, so send it the right amount.
    if (Array.isArray(bullets) && !fire(world, at, bullets)) showUser(world, at);
  });
  const strike = (at: Place, { b, i, g }: Record<string, unknown>) => {
    if (!Number.isInteger(b) || !Number.isInteger(i)) return;
    if (!hit(world, at, b as number, i as number, ids(g))) showUser(world, at);
  };

  const added = world.rules.map(({ messages = {} }) =>
    Object.fromEntries(Object.entries(messages).map(([id, run]) => [id, driven((at, data) => run(world, at, data))])),
  );
  const handlers: Record<number, MessageHandler> = {
    [Id.MSGID_FISH_GAME_SHOT_BULLET](userId, { b }) {
      // only one shot for each seat
      const volleys = new Map(Array.isArray(b) ? b.slice(0, 4).map(one => [one?.u, one]) : []);
      for (const [u, one] of volleys) if (u !== undefined) volley(userId, one);
    },
    [Id.MSGID_FISH_GAME_HIT_REPORT]: driven(strike),
    [Id.MSGID_FISH_GAME_HIT_FISH]: own(strike),
    [Id.MSGID_FISH_GAME_REPORT_FISH]: own((at, { i, t, f }) => report(world, at.seat.userId, i, t, ids(f))),
    [Id.MSGID_FISH_GAME_SWITCH_BARREL]: driven((at, { m }) => setMultiple(world, at, m)),
    [Id.MSGID_FISH_GAME_SWITCH_POWER]: driven((at, { p }) => setPower(world, at, p)),
    [Id.MSGID_FISH_GAME_BANKRUPT]: driven((at, { b }) => reportBroke(world, at, b === true)),
    [Id.MSGID_FISH_GAME_ALMS_HELP]: own(at => takeRelief(world, at)),
    [Id.MSGID_FISH_GAME_SKILL_LOCK]: driven(at => lock(world, at.seat.userId)),
    [Id.MSGID_FISH_GAME_SKILL_SPEED]: driven(at => speed(world, at.seat.userId)),
    [Id.MSGID_FISH_GAME_SKILL_FREEZE]: own(at => freezeSea(world, at.seat.userId)),
    [Id.MSGID_FISH_GAME_SKILL_CALL]: own(at => call(world, at.seat.userId)),
    [Id.MSGID_FISH_GAME_SKILL_EMOJI]: own((at, { t, e }) => emoji(world, at.seat.userId, t, e)),
    [Id.MSGID_SMALL_GAME_QX_TASK_SCHEDULE]: own(at => showTask(world, at)),
    [Id.MSGID_SMALL_GAME_QX_TASK_AWARD]: own((at, { ids: wanted }) => {
      claimTask(world, at, wanted);
      showOthers(world, at.seat.userId);
    }),
    [Id.MSGID_FISH_GAME_LOCK_FISH]: driven(({ table, seat }, { i, ty }) => {
      // Barrels without a target are null.
      const targets = Array.isArray(i) ? i.slice(0, 4).map(one => (Number.isSafeInteger(one) ? one : null)) : [];
      const t = clock(table.sea, world.ctx.now());
      tell(world, table, Id.MSGID_FISH_GAME_LOCK_FISH, { u: seat.userId, t, i: targets, ty: ty === 2 ? 2 : 1 } satisfies Targets);
    }),
    [Id.MSGID_FISH_GAME_MOVE_BARREL]: driven(({ table, seat }, { p, t }) => {
      const { x, y } = (p ?? {}) as { x?: unknown; y?: unknown };
      if (!Number.isFinite(x) || !Number.isFinite(y)) return;
      tell(world, table, Id.MSGID_FISH_GAME_MOVE_BARREL, { u: seat.userId, p: { x, y }, t: Number.isFinite(t) ? t : -1 });
    }),
  };
  return merged([handlers, ...added]);
}

/** Messages that start something on the field, except shots. */
const PLAY = [
  Id.MSGID_FISH_GAME_SKILL_LOCK,
  Id.MSGID_FISH_GAME_SKILL_SPEED,
  Id.MSGID_FISH_GAME_SKILL_FREEZE,
  Id.MSGID_FISH_GAME_SKILL_CALL,
  Id.MSGID_FISH_GAME_FRIED_WARHEAD,
];

function unlessStopped(world: Tables, handlers: Record<number, MessageHandler>): Record<number, MessageHandler> {
  const guarded = PLAY.filter(id => handlers[id]).map((id): [number, MessageHandler] => [
    id,
    (userId, data) => {
      const at = actor(world, userId, data);
      if (at && isStopped(world, at)) world.ctx.wire.reply(at.seat.userId, id, { result_id: -1, message: '当前无法进行游戏' });
      else handlers[id]!(userId, data);
    },
  ]);
  return { ...handlers, ...Object.fromEntries(guarded) };
}

/** These messages also change the table, which can't be undone. So if the disk is full, the changes of money must not be undone either. */
const lasting = ({ ctx }: Tables, handlers: Record<number, MessageHandler>): Record<number, MessageHandler> =>
  Object.fromEntries(
    Object.entries(handlers).map(([id, run]): [string, MessageHandler] => [
      id,
      (userId, data) => {
        ctx.store.keep();
        run(userId, data);
      },
    ]),
  );

/** Ends a reserved seat. The player may already be in the hall, and gets the chips there. */
function giveUp(world: Tables, at: Place): void {
  leave(world, at);
  const final = totalsOf(userOf(world, at.seat)!, ['b']);
  world.ctx.wire.push(at.seat.userId, Id.MSGID_SMALL_GAME_QX_TASK_AWARD, { final } satisfies Pushed<TaskAward>);
}

function runTable(world: Tables, table: Table, now: number): void {
  const source = sourceOf(world);
  // the founder of a team may leave the app to tell friends its number
  const patience = table.team?.begun === false ? IDLE_TIME : PATIENCE;
  for (const seat of taken(table)) {
    const at = { table, seat };
    settleLate(world, at);
    if (seat.away > 0 && now - seat.away >= patience) giveUp(world, at);
    else if (!seat.guest && now - seat.lastShot >= IDLE_TIME) kick(world, at, ENUM_KICK_RESON.kick_reason_long_time_no_shot);
    else watchPurse(world, at);
  }
  if (!world.tables.includes(table)) return;

  if (now >= table.sea.end) {
    settleAll(world, table);
    const own = world.rules.reduce<Sea | undefined>((sea, rules) => sea ?? rules.nextSea?.(world, table, now), undefined);
    table.sea = own ?? nextSea(source, table.sea, now, limitOf(world, table.room, now));
    for (const seat of taken(table)) seat.skill = undefined;
    const { start, end } = table.sea;
    const times = { start_ms: start, end_ms: end, uptime: clock(table.sea, now) };
    tell(world, table, Id.MSGID_FISH_GAME_NEXT_SCENE, { ...times, map: mapRow(table.sea, now) } satisfies NextScene);
  }
  const { prompts, acts, ...more } = advance(source, table.sea, now);
  if (prompts.length > 0) tell(world, table, Id.MSGID_FISH_GAME_TABLE_PROMPT, { prompt: prompts } satisfies TablePrompts);
  if (more.fishs || more.tide) tell(world, table, Id.MSGID_FISH_GAME_DELTA_SCENE, more);
  for (const rules of world.rules) {
    for (const act of acts) rules.announced?.(world, table, act);
    rules.tick?.(world, table, now);
  }
  if (!world.tables.includes(table)) return;
  playGuests(world, table);
  sweep(table.sea, now);
}

export function createRooms(ctx: World, options: Options = {}): Rooms {
  const { data = gameFiles, ratio = 0.97, company = true, robots = 0.6 } = options;
  const rules = ctx.features.flatMap(({ table }) => table ?? []);
  const world: Tables = { ctx, rules, data, ratio, company, robots, tables: [], left: new Map(), sure: 0 };

  return {
    world,
    handlers: lasting(world, merged([lobby(world), unlessStopped(world, field(world))])),
    tick(now) {
      for (const table of [...world.tables]) runTable(world, table, now);
    },
    open: () => bringBack(world),
    close() {
      keepSeats(world);
      for (const table of [...world.tables])
        for (const seat of taken(table))
          if (!seat.guest) kick(world, { table, seat }, ENUM_KICK_RESON.kick_reason_system_maintain);
    },
    disconnected(userId) {
      const at = placeOf(world, userId);
      if (!at || at.seat.away > 0) return;
      at.seat.away = ctx.now();
      tellEvents(world, at.table, [{ type: ENUM_TABLE_EVENT.table_event_offline, user_id: userId }], at.seat);
    },
    cashOut(user) {
      const at = placeOf(world, user.id);
      if (at && payBack(world, at) > 0) showUser(world, at);
      if (user.chip > 0) cashChips(ctx, user);
    },
    location(userId) {
      const at = placeOf(world, userId);
      if (!at) return undefined;
      return { ...startMessage(at), room_type: at.table.team ? 2 : 1 };
    },
    // a player who changes tables comes back to the same room
    views: user => roomsFor(user, (placeOf(world, user.id) ?? world.left.get(user.id))?.table.room).map(view),
    multipleChanged(userId, multiple) {
      const at = placeOf(world, userId);
      if (!at) return;
      at.seat.automatic = multiple;
      const data: MultipleChange = { u: userId, m: multiple };
      tell(world, at.table, Id.MSGID_FISH_GAME_UNLOCK_MULTIPLE, data, at.seat);
    },
    dev: (command, args) => roomCommands.commands![command]!.run(ctx, args),
  };
}
