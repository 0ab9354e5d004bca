/*
 * Runs private tables that players enter with a team number. Creating and joining both end in a
 * seat at a table with a `team`, whose end time and `begun` flag control the rest. The game begins
 * once two players have joined, and until then firing is stopped and nobody counts as idle. The
 * tick of the table ends the game, warns before the end and sends the members' wins when they
 * change.
 */
import { ENUM_KICK_RESON } from '#fish/Core/Def/room';
import { PromptType, type TablePrompt } from '#fish/Net/Socket/game/types';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { type TeamDetail, TeamRefusal, type TeamRoom, type TeamRooms } from '#fish/Net/Web/team/types';
import { purse } from '../account/money.ts';
import { between } from '../chance.ts';
import type { Feature } from '../feature.ts';
import { number } from '../net/dev.ts';
import { atTables } from '../room/dev.ts';
import { invite } from '../room/guests.ts';
import { ROOMS, view } from '../room/rooms.ts';
import { inMemory, type Refusal, refusalOf } from '../room/rules.ts';
import { openStakes } from '../room/shots.ts';
import { kick, leave, newTable, sit, startMessage } from '../room/tables.ts';
import { listeners, type Place, placeOf, type Table, type Tables, type Team, taken, tell, userOf } from '../room/world.ts';
import type { MessageHandler, User, World } from '../world.ts';

/** Private tables for teams. Players join with the team's number. The game begins with two players and has a time limit. */

const MIN_PLAYERS = 2;
/**
 * Team numbers run from 1000 to 9999, so this is also the limit for teams at the same time.
 */
const NUMBERS = 9000;
/** Time before the end in ms at which players are warned and nobody can join any more. */
const WARNING = 30_000;
/** Time in ms between two messages about the team's wins. */
const NEWS = 2000;

/** The rooms for teams. There is one for each normal room. */
const TEAM_ROOMS = ROOMS.map((room, i) => ({ ...room, id: room.id + 1000, duration: [3600, 7200, 7200, 14_400][i] }));

/**
 * `i` must be the room's index in TEAM_ROOMS, because the last room gets -1 as its upper amount.
 */
function viewOf(room: (typeof TEAM_ROOMS)[number], i: number): TeamRoom {
  const { asset, ...plain } = view(room);
  const recommend = { money_min: room.assets, money_max: i + 1 < TEAM_ROOMS.length ? room.bring : -1 };
  return { ...plain, condition: [room.from || room.multiples[0], -1], duration: room.duration, recommend };
}

/**
 * What a table was last told. `at` is the time of the last check, even if the members were
 * unchanged and nothing was sent.
 */
const told = inMemory(() => ({ at: 0, members: '', warned: false }));
/** All numbers that were used. If a number has no table, its team has ended. */
const used = inMemory(() => new Set<unknown>());

const left = (world: Tables, team: Team): number => team.ends - world.ctx.now();
/**
 * The number comes from the client and is compared strictly, so a string such as '1000' finds no
 * team.
 */
const tableOf = (world: Tables, id: unknown): Table | undefined => world.tables.find(({ team }) => team && team.id === id);

/**
 * Not just a question: the first call that finds two joined players begins the game. After that
 * the answer stays true, even if players leave.
 */
function hasBegun({ ctx }: Tables, table: Table, team: Team): boolean {
  if (team.begun || taken(table).filter(seat => seat.joined).length < MIN_PLAYERS) return team.begun;
  team.begun = true;
  // from now on, the founder's seat is only reserved for the normal time
  for (const seat of taken(table)) if (seat.away) seat.away = ctx.now();
  return true;
}

function detailOf(world: Tables, table: Table, team: Team): TeamDetail {
  const members = taken(table)
    .filter(seat => seat.joined)
    .map(seat => ({ u: seat.userId, c: Math.round(purse(userOf(world, seat)!) + openStakes(seat) - seat.brought['c']) }));
  // Rounded up and at least 1, so the time is not sent as 0 while the table still exists.
  const time = Math.max(1, Math.ceil(left(world, team) / 1000));
  return { game_begin: hasBegun(world, table, team), min_player: MIN_PLAYERS, team_id: team.id, time, members };
}

// ---- joining

type Refused = TeamRefusal | Refusal;
const LOW = { result_id: TeamRefusal.multipleLow };

/**
 * Gives up the player's old place before taking the new one. The table must have a free seat,
 * because indexOf would give -1 otherwise. `create` passes a new table, and `join` checks first.
 */
function seat(world: Tables, table: Table, user: User): Place {
  const before = placeOf(world, user.id);
  if (before) leave(world, before);
  return { table, seat: sit(world, table, table.seats.indexOf(undefined), user) };
}

function create(world: Tables, user: User, roomId: unknown): Place | Refused {
  const room = TEAM_ROOMS.find(({ id }) => id === roomId);
  if (!room) return TeamRefusal.closed;
  const refusal = refusalOf(world, room, user, LOW);
  if (refusal) return refusal;
  // Without this limit, the search for a free number below would not end once all are taken.
  if (world.tables.filter(({ team }) => team).length >= NUMBERS) return TeamRefusal.noNumber;
  let number = between(world.ctx, 0, NUMBERS - 1);
  // Goes up from a random number to the next free one. After 9999 it continues with 1000.
  while (tableOf(world, 1000 + number)) number = (number + 1) % NUMBERS;
  const team = { id: 1000 + number, ends: world.ctx.now() + room.duration * 1000, begun: false };
  used(world).add(team.id);
  return seat(world, Object.assign(newTable(world, room), { team }), user);
}

function join(world: Tables, user: User, teamId: unknown): Place | Refused {
  const table = tableOf(world, teamId);
  // A number that was in use before belongs to a team that has ended. Any other is wrong.
  if (!table) return used(world).has(teamId) ? TeamRefusal.over : TeamRefusal.badNumber;
  const before = placeOf(world, user.id);
  // Comes before the other checks, so that members can return when the table is full, about to
  // close, or no longer open to them.
  if (before?.table === table) return before;
  if (left(world, table.team!) <= WARNING) return TeamRefusal.closing;
  if (!table.seats.includes(undefined)) return TeamRefusal.full;
  return refusalOf(world, table.room, user, LOW) ?? seat(world, table, user);
}

function messages(server: World): Record<number, MessageHandler> {
  const { world } = server.rooms;
  const { reply, push } = server.wire;
  const wayIn =
    (id: Id, find: (user: User, data: Record<string, unknown>) => Place | Refused): MessageHandler =>
    (userId, data) => {
      const at = find(server.user(userId)!, data);
      // A bare number is the reason for a refusal. An object with `result_id` is a refusal with
      // more data, and anything else is the place the player got.
      if (typeof at === 'number') return reply(userId, id, { result_id: at });
      if ('result_id' in at) return reply(userId, id, at);
      reply(userId, id, { result_id: 0 });
      push(userId, Id.MSGID_SMALL_GAME_QX_START_GAME, startMessage(at));
    };
  return {
    [Id.MSGID_SMALL_GAME_QX_PRIVATE_LIST]: userId =>
      reply(userId, Id.MSGID_SMALL_GAME_QX_PRIVATE_LIST, {
        result_id: 0,
        ...({ views: TEAM_ROOMS.map(viewOf) } satisfies TeamRooms),
      }),
    [Id.MSGID_SMALL_GAME_QX_CREATE_TEAM]: wayIn(Id.MSGID_SMALL_GAME_QX_CREATE_TEAM, (user, { room_id }) =>
      create(world, user, room_id),
    ),
    [Id.MSGID_SMALL_GAME_QX_JOIN_TEAM]: wayIn(Id.MSGID_SMALL_GAME_QX_JOIN_TEAM, (user, { team_id }) =>
      join(world, user, team_id),
    ),
  };
}

// ---- at the table

function warn(world: Tables, team: Team, userId: number): void {
  const prompt: TablePrompt[] = [{ type: PromptType.teamEnd, time: Math.ceil(left(world, team) / 1000) }];
  world.ctx.wire.push(userId, Id.MSGID_FISH_GAME_TABLE_PROMPT, { prompt });
}

/**
 * The order matters: an ended game must not begin or send news, and the members are collected only
 * after it is clear whether the game has begun.
 */
function run(world: Tables, table: Table, now: number): void {
  const { team } = table;
  if (!team) return;
  if (left(world, team) <= 0) {
    // remove guests first, because the table ends with its last player
    for (const seat of taken(table).sort((a, b) => Number(!a.guest) - Number(!b.guest)))
      kick(world, { table, seat }, ENUM_KICK_RESON.kick_reason_team_close);
    // The table has lost its players, so nothing below may use it.
    return;
  }
  // players who can't fire yet are not idle
  if (!hasBegun(world, table, team)) for (const seat of taken(table)) seat.lastShot = now;
  const last = told(table);
  // The flag makes this happen once per table. Players who come in later are warned by `entered`.
  if (!last.warned && left(world, team) <= WARNING) {
    last.warned = true;
    for (const seat of listeners(table)) warn(world, team, seat.userId);
  }
  if (now - last.at < NEWS) return;
  const detail = detailOf(world, table, team);
  const members = JSON.stringify(detail.members);
  // Only the members are compared, because the remaining time differs at nearly every check and
  // would cause a message each time.
  if (members !== last.members) tell(world, table, Id.MSGID_FISH_GAME_TEAM_DETAIL, detail);
  Object.assign(last, { at: now, members });
}

const teamTables = (world: Tables): Table[] => world.tables.filter(({ team }) => team);

export const teams: Feature = {
  name: 'Teams',
  messages,
  table: {
    messages: {
      // At a normal table the answer is 1, without details.
      [Id.MSGID_FISH_GAME_TEAM_DETAIL](world, { table, seat }) {
        const answer = table.team ? { result_id: 0, ...detailOf(world, table, table.team) } : { result_id: 1 };
        world.ctx.wire.reply(seat.userId, Id.MSGID_FISH_GAME_TEAM_DETAIL, answer);
      },
    },
    // Holds back shots until the game has begun. Since it asks `hasBegun`, a shot can itself begin
    // the game if the second player has just joined.
    stops: (world, { table }) => !!table.team && !hasBegun(world, table, table.team),
    board: (world, { table }) => table.team && { game_begin: hasBegun(world, table, table.team) },
    entered(world, { table, seat }) {
      if (table.team && told(table).warned) warn(world, table.team, seat.userId);
    },
    tick: run,
  },
  commands: {
    'team-mate': atTables('Adds a guest to every team', {}, world => {
      for (const table of teamTables(world)) invite(world, table);
    }),
    'team-end': atTables('Ends the games of all teams after some seconds', { seconds: '20' }, (world, { seconds }) => {
      const ends = world.ctx.now() + 1000 * number(seconds, 20, 0, 86_400);
      // The remaining time is worked out from `ends` whenever it is needed, so the new end applies
      // at once.
      for (const { team } of teamTables(world)) team!.ends = ends;
    }),
  },
};
