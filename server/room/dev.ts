import { FISH, FISH_FAMILIES } from '#fish/Core/Def/fish';
import { ENUM_KICK_RESON } from '#fish/Core/Def/room';
import { PromptType } from '#fish/Net/Socket/game/types';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { books } from '../account/money.ts';
import type { Feature } from '../feature.ts';
import { type Args, type Command, type Commands, number } from '../net/dev.ts';
import { TIDE_LENGTH } from './sea/programme.ts';
import { addFish, CROWNED, gather, sourceOf } from './sea/schedule.ts';
import { clock, fishRow, onScreen, postpone, tideRow } from './sea/sea.ts';
import { endScene, kick, leave, showBoard } from './tables.ts';
import { listeners, type Tables, taken, tell } from './world.ts';

const IDLE = ENUM_KICK_RESON.kick_reason_long_time_no_shot;

/** Creates a command for the tables. Its result is shown on the page. */
export const atTables = (does: string, args: Args, run: (world: Tables, args: Args) => unknown): Command => ({
  does,
  args,
  run(server, given) {
    server.store.keep();
    const result = run(server.rooms.world, given) ?? 'done';
    return typeof result === 'string' ? result : JSON.stringify(result);
  },
});

/** Sums of all chips and beans by reason. */
const ledger = (world: Tables) =>
  Object.fromEntries(Object.entries(books(world.ctx)).map(([reason, { c = 0, b = 0 }]) => [reason, c + b]));

/** Developer commands for the tables. */
const commands: Commands = {
  state: atTables('Shows the tables, and the sums of all bets and wins', {}, world => ({
    ratio: world.ratio,
    ledger: ledger(world),
    tables: world.tables.map(({ id, room, seats, sea }) => {
      const uptime = clock(sea, world.ctx.now());
      const fish = [...sea.fish.values()];
      return {
        id,
        room: room.id,
        seats: seats.map(seat => seat?.userId ?? 0),
        map: sea.map,
        uptime,
        fish: fish.length,
        onScreen: fish.filter(one => onScreen(world.data, one, uptime)).length,
        bullets: seats.reduce((sum, seat) => sum + (seat ? seat.bullets.size + seat.blasts.length : 0), 0),
      };
    }),
  })),
  ratio: atTables('Sets the pay-out ratio', { value: '0.97' }, (world, { value }) => (world.ratio = number(value, 0.97, 0.1, 1))),
  catch: atTables('Makes the next hits catch their fish', { count: '1' }, (world, { count }) => (world.sure = number(count, 1))),
  seat: atTables(
    'Sets the seat for the next player who joins, 0 to 3. Without a number, the normal order is used',
    { no: '2' },
    (world, { no }) => (world.nextSeat = no ? Math.floor(number(no, 0, 0, 3)) : undefined),
  ),
  company: atTables('Turns the guests at the tables on or off', { on: '0' }, (world, { on }) => {
    world.company = on !== '0';
    for (const table of [...world.tables]) {
      for (const seat of taken(table)) if (seat.guest && !world.company) leave(world, { table, seat });
    }
  }),
  robots: atTables(
    'Sets the fraction of guests that are controlled by players’ clients. The current guests leave',
    { part: '1' },
    (world, { part }) => {
      world.robots = number(part, 1, 0, 1);
      for (const table of world.tables) {
        table.nextGuest = 0;
        for (const { guest } of taken(table)) if (guest) guest.until = 0;
      }
    },
  ),
  scene: atTables('Changes the sea now, or a little later if a skill is active', { map: '' }, (world, { map }) => {
    for (const table of world.tables) {
      endScene(world, table);
      if (map) table.sea.next = number(map, 1, 1, 4);
    }
  }),
  fish: atTables(
    'Adds a fish of this type. 402, 405, 407 and 408 are bosses',
    { type: `${FISH.OCTOPUS_CAPTAIN}`, sub: '', path: '' },
    (world, { type, sub, path }) => {
      const source = sourceOf(world);
      for (const table of world.tables) {
        const at = clock(table.sea, world.ctx.now()) + 500;
        // only golden fish have crowns
        const kind = number(type, FISH.OCTOPUS_CAPTAIN);
        const usual = FISH_FAMILIES.crowns.includes(kind) ? CROWNED[0] : 119;
        const added = { type: kind, at, sub: number(sub, usual!), ...(path && { path: number(path, 0) }) };
        const fish = addFish(source, table.sea, added);
        if (fish) tell(world, table, Id.MSGID_FISH_GAME_DELTA_SCENE, { fishs: [fishRow(fish)] });
      }
    },
  ),
  tide: atTables('Starts a wave of fish', {}, world => {
    const source = sourceOf(world);
    for (const table of world.tables) {
      const at = clock(table.sea, world.ctx.now());
      postpone(table.sea, at, TIDE_LENGTH);
      table.sea.tide = gather(source, table.sea, at + 5000);
      tell(world, table, Id.MSGID_FISH_GAME_TABLE_PROMPT, { prompt: [{ type: PromptType.tide }] });
      tell(world, table, Id.MSGID_FISH_GAME_DELTA_SCENE, { tide: tideRow(table.sea, at) });
      // the clients also need the new end of the scene
      for (const seat of listeners(table)) showBoard(world, { table, seat });
    }
  }),
  prompt: atTables('Shows an announcement at the tables', { type: '0', remain: '10' }, (world, { type, ...rest }) => {
    for (const table of world.tables) {
      const boss = { type: table.sea.boss, multi: 300, fall: {} };
      const refresh = { type: table.sea.boss, time: (clock(table.sea, world.ctx.now()) + 30_000) / 100 };
      const prompt = [{ type: number(type, 0), boss, refresh, ban: { remain: number(rest['remain'], 10) } }];
      tell(world, table, Id.MSGID_FISH_GAME_TABLE_PROMPT, { prompt });
    }
  }),
  tell: atTables(
    'Sends any message to all players at the tables: base id and JSON',
    { id: '', data: '{}' },
    (world, { id, data = '{}' }) => {
      for (const table of world.tables) tell(world, table, number(id, 0), JSON.parse(data));
    },
  ),
  idle: atTables('Sets how long the players haven’t fired, in seconds', { seconds: '595' }, (world, { seconds }) => {
    const time = world.ctx.now() - number(seconds, 595) * 1000;
    for (const table of world.tables) for (const seat of taken(table)) seat.lastShot = time;
  }),
  // only the removed player gets a message about the default reason
  kick: atTables('Removes a player from the table', { user: '', reason: `${IDLE}` }, (world, { user, reason }) => {
    const why = number(reason, IDLE);
    for (const table of [...world.tables]) {
      const seat = taken(table).find(one => one.userId === Number(user));
      if (seat) kick(world, { table, seat }, why);
    }
  }),
};

export const roomCommands: Feature = { name: 'Rooms', commands };
