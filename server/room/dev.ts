import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { gather, send } from './schedule.ts';
import { clock, fishRow, onScreen, tideRow } from './sea.ts';
import { Event, leave } from './tables.ts';
import { taken, tell, type World } from './world.ts';

type Args = Record<string, string>;

/** Fires at every table what would otherwise take minutes to see. */
const COMMANDS: Record<string, (world: World, args: Args) => unknown> = {
  state: world => ({
    ratio: world.ratio,
    ledger: world.ledger,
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
  }),
  ratio: (world, { value }) => (world.ratio = Math.min(Math.max(Number(value) || 0.97, 0.1), 1)),
  /** The next hits catch whatever they meet. */
  catch: (world, { count }) => (world.sure = Number(count) || 1),
  /** The seat of the next newcomer; without a number the usual order. */
  seat: (world, { no }) => (world.nextSeat = no === undefined ? undefined : Number(no) & 3),
  company: (world, { on }) => {
    world.company = on !== '0';
    for (const table of [...world.tables]) {
      for (const seat of taken(table)) if (seat.guest && !world.company) leave(world, { table, seat });
    }
  },
  scene: (world, { map }) => {
    for (const { sea } of world.tables) {
      sea.end = world.ctx.now();
      // The next scene counts on from this one.
      if (map) sea.map = ((Number(map) + 2) % 4) + 1;
    }
  },
  fish: (world, { type, sub, path }) => {
    const source = { data: world.data, random: world.ctx.random };
    for (const table of world.tables) {
      const at = clock(table.sea, world.ctx.now()) + 500;
      const wish = { type: Number(type), at, sub: sub ? Number(sub) : 119, ...(path && { path: Number(path) }) };
      const fish = send(source, table.sea, wish);
      if (fish) tell(world, table, Id.MSGID_FISH_GAME_DELTA_SCENE, { fishs: [fishRow(fish)] });
    }
  },
  tide: world => {
    const source = { data: world.data, random: world.ctx.random };
    for (const table of world.tables) {
      const at = clock(table.sea, world.ctx.now());
      table.sea.tide = gather(source, table.sea, at + 5000);
      tell(world, table, Id.MSGID_FISH_GAME_TABLE_PROMPT, { prompt: [{ type: 1 }] });
      tell(world, table, Id.MSGID_FISH_GAME_DELTA_SCENE, { tide: tideRow(table.sea, at) });
    }
  },
  prompt: (world, { type, ...rest }) => {
    for (const table of world.tables) {
      const boss = { type: table.sea.boss, multi: 300, fall: {} };
      const refresh = { type: table.sea.boss, time: (clock(table.sea, world.ctx.now()) + 30_000) / 100 };
      const prompt = [{ type: Number(type), boss, refresh, ban: { remain: Number(rest['remain'] ?? 10) } }];
      tell(world, table, Id.MSGID_FISH_GAME_TABLE_PROMPT, { prompt });
    }
  },
  /** Any message to everybody at a table, for features that the rooms don't run yet. */
  push: (world, { id, data = '{}' }) => {
    for (const table of world.tables) tell(world, table, Number(id), JSON.parse(data));
  },
  /** Nobody has fired for so many seconds. */
  idle: (world, { seconds }) => {
    const time = world.ctx.now() - (Number(seconds) || 595) * 1000;
    for (const table of world.tables) for (const seat of taken(table)) seat.lastShot = time;
  },
  kick: (world, { user, reason }) => {
    for (const table of [...world.tables]) {
      const seat = taken(table).find(one => one.userId === Number(user));
      if (seat) leave(world, { table, seat }, { type: Event.kick, reason: Number(reason ?? 8) });
    }
  },
};

export function dev(world: World, command: string, args: Args): string {
  const run = Object.hasOwn(COMMANDS, command) ? COMMANDS[command] : undefined;
  if (!run) return `rooms know: ${Object.keys(COMMANDS).join(', ')}`;
  return JSON.stringify(run(world, args) ?? 'done');
}
