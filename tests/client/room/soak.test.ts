import { expect, test } from 'vitest';
import type { Node } from '#engine';
import { registries } from '#engine/loop';
import { BulletPools } from '#fish/BulletPools';
import { GameEntityModel } from '#fish/Models/GameEntityModel';
import { HallModel } from '#fish/Models/HallModel';
import { ViewModel } from '#fish/Models/ViewModel';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { ActionLayer } from '#fish/View/Game/ActionLayer';
import { AccountModel } from '#main/Models/AccountModel';
import { enter } from '#server/caller';
import { type Player, SEA, startPlayer } from '../support/atTable.ts';
import { withoutEvents } from '../support/backstage.ts';
import { closeDialogs } from '../support/player.ts';

/** Minutes of play. */
const MINUTES = Number(process.env['SOAK_MINUTES'] ?? 20);
/** Time in ms before the room is measured. It is longer than any event that has already begun. */
const QUIET = 70_000;

/** A second player without a client, who hits the fish that our player sees. */
function gunner({ game }: Player) {
  const { line, who, user } = enter(game, 'gunner');
  Object.assign(user, { bean: 1e9, exp: 1e9 });
  line.send(Id.MSGID_SMALL_GAME_QX_SIGN_UP, { room_id: 1100 });
  const { table_id, seat_no } = line.last('push', Id.MSGID_SMALL_GAME_QX_START_GAME);
  line.send(Id.MSGID_SMALL_GAME_QX_JOIN_TABLE, { table_id, seat_no });
  const u = who.userid;
  let b = 0;
  return {
    rest: () => line.send(Id.MSGID_HOLD),
    shoot() {
      const [i] = GameEntityModel.inScreenFishList;
      const bullet = { a: 10, b, i: null, x: 100, y: -300, s: 1000 };
      line.send(Id.MSGID_FISH_GAME_SHOT_BULLET, { b: [{ u, bullets: [bullet] }] });
      line.send(Id.MSGID_FISH_GAME_HIT_FISH, { b, i, pt: { x: 0, y: 0 }, g: null });
      line.frames.length = 0;
      b = (b + 1) % 1001;
    },
  };
}

const sizes = (): Record<string, number> => Object.fromEntries([...registries].map(([name, { size }]) => [name, size]));
/** Number of nodes. A turret counts as one, because the guests' turrets have different numbers of parts. */
const count = (node: Node | null): number =>
  node ? (/^prefab_cannon/.test(node.name) ? [] : node.children).reduce((sum, child) => sum + count(child), 1) : 0;

/** Number of values in a model, at any depth. */
function weigh(value: unknown, seen = new Set<unknown>()): number {
  if (!value || typeof value !== 'object' || seen.has(value)) return 1;
  seen.add(value);
  const inner = value instanceof Map || value instanceof Set ? [...value.values()] : Object.values(value);
  return inner.reduce<number>((sum, one) => sum + weigh(one, seen), 1);
}

test('twenty minutes of firing leave nothing in memory', async () => {
  const player = await startPlayer({ beans: 1e9, server: { rooms: { company: true } } });
  const other = gunner(player);
  const run = async (ms: number, act: (i: number) => void) => {
    for (let i = 0; i < ms / 500; i++) {
      act(i);
      player.pass(500);
      // loading uses real promises
      await new Promise(done => setImmediate(done));
    }
  };
  const play = async (ms: number) => {
    player.dev('company', { on: 1 });
    player.touch.start(0, SEA);
    await run(ms, i => {
      // after a mini-game, a new touch is needed to fire
      if (i % 60 === 59) {
        player.touch.end(0, SEA);
        closeDialogs();
        player.touch.start(0, SEA);
        // the guests leave, and others come
        player.dev('robots', { part: 0.6 });
      }
      player.touch.move(0, { x: 640 + 500 * Math.sin(i), y: 400 + 200 * Math.cos(i * 2) });
      other.shoot();
    });
    player.touch.end(0, SEA);
  };
  /** Measures the room while nothing is flying. Fish are not counted, because their number changes. */
  const rest = async () => {
    player.dev('company', { on: 0 });
    // end mini-games, because they take long and their awards wait for a tap
    player.dev('games-end');
    // events show panels, so measure in a new scene without them; a skill can delay it by ten seconds
    player.dev('scene', { map: 1 });
    await run(11_000, other.rest);
    withoutEvents(player.game);
    closeDialogs();
    await run(QUIET, other.rest);
    const { schedules, timers, listeners, particles, clips } = sizes();
    const effects = player.all(ActionLayer)[0]!;
    return {
      pools: [effects.money._goldCoinPool, effects.money._silverCoinPool, BulletPools.initPool(1)].map(({ size }) => size),
      room: {
        nodes: count(player.find('game')) - count(player.find('fishLayer')) - count(player.find('shadowLayer')),
        schedules,
        timers,
        listeners,
        particles,
        clips,
        account: weigh(AccountModel),
        hall: weigh(HallModel),
        views: weigh(ViewModel),
      },
    };
  };

  await player.enter(1100);
  await player.leave();
  const hall = sizes();
  // a player who returns sooner gets another table, without the gunner
  player.pass(5000);
  await player.enter(1100);
  await play(60_000);
  const before = await rest();
  await play(MINUTES * 60_000);
  const after = await rest();

  // there were thousands of shots, hundreds of catches and dozens of guests, so any leak would exceed this
  for (const [name, size] of Object.entries(after.room)) expect(size - before.room[name as 'nodes'], name).toBeLessThan(10);
  // nodes that don't return to their pool would add up to thousands; a large catch needs up to two hundred at the same time
  for (const [i, most] of [400, 400, 70].entries()) expect(after.pools[i]).toBeLessThan(most);
  await player.leave();
  for (const [name, size] of Object.entries(sizes())) expect(size - hall[name]!, name).toBeLessThan(3);
}, 600_000);
