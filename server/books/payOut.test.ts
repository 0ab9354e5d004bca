import { expect, test } from 'vitest';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { books, give, sumOf } from '../account/money.ts';
import { COLLECTIBLE, valued, worthOf } from '../account/worth.ts';
import { PROGRAMME } from '../activities/programme/index.ts';
import { DAY } from '../dates.ts';
import { FEATURES } from '../features.ts';
import { luckMeter } from '../room/fixture.ts';
import { ROOMS, type Room } from '../room/rooms.ts';
import { placeOf } from '../room/world.ts';
import { openGame, Player } from './player.ts';
import { play, SHOTS, Stay } from './table.ts';

const RATIO = 0.97;
/** On this day, two activities drop props. */
const FEAST_DAY = new Date(2026, 1, 24, 6);
const FINDS: Record<number, string[]> = { 1101: ['sr', 'cbp'], 1103: ['sjs', 'wbw'] };
const COLLECTIBLES = PROGRAMME.flatMap(row => ('drop' in row && row.drop?.keys) || []);

function seated(room: Room, shots: number) {
  const { feature, luck } = luckMeter();
  const { game, pass } = openGame(FEAST_DAY, 1, { features: [...FEATURES, feature], rooms: { company: false, ratio: RATIO } });
  const player = new Player(game, 'device');
  game.http('/dev/multiple', 'POST', '', JSON.stringify({ multiple: '10000' }));
  give(game.world, game.world.user(player.user.id)!, 'test', { b: 1e10 });
  // drops of a fixed value matter most at the lowest multiple
  const stay = new Stay(player, room.id, room.multiples[0], shots);
  // another power in each room
  game.http('/dev/power', 'POST', '', '{}');
  player.ask(Id.MSGID_FISH_GAME_SWITCH_POWER, { p: 1 + (ROOMS.indexOf(room) % 3) });
  return { player, pass, luck, stay };
}

/** What about 60,000 bets pay back, and which fraction of them that is. */
function payOut(room: Room) {
  const { player, pass, luck, stay } = seated(room, 4 * SHOTS);
  const { seat } = placeOf(player.game.world.rooms.world, player.user.id)!;
  const { brought } = seat;
  play([stay], 65, pass);
  // the summary of the stay contains everything that was won and paid
  expect(seat.brought).toMatchObject(brought);
  stay.leave();
  // the sea god and the pirates keep a part for their rankings, which are paid the next day
  pass(DAY);
  player.comeBack();
  for (const { id, brief } of player.post('mail/list').list)
    if (/海神|海盗/.test(brief.title)) player.post('mail/attach', { mailid: id });

  // without gifts and without the price of skills
  const { start, test, level, skill, 'room task': tasks, 'timed task': races, spent, ...table } = books(player.game.world);
  const back = sumOf(...Object.values(table), { c: races.c });
  const collected = COLLECTIBLES.reduce((sum, key) => sum + (back[key] ?? 0), 0);
  expect(Object.keys(back)).toEqual(expect.arrayContaining(['ec', 'ws', 'g', 'hd', 'nym', ...(FINDS[room.id] ?? [])]));
  return { back, ratio: (worthOf(valued(back)) + collected * COLLECTIBLE - luck()) / -worthOf(spent) };
}

test('with all features, every room pays back the intended ratio in chips and props', () => {
  const results = ROOMS.map(payOut);
  // shells are too rare to be expected in each room
  expect(sumOf(...results.map(({ back }) => back)).o).toBeGreaterThan(0);
  const ratios = results.map(({ ratio }) => ratio);
  // the result of one room varies by about 0.01
  for (const [i, ratio] of ratios.entries()) expect(Math.abs(ratio - RATIO), ROOMS[i].name).toBeLessThan(0.03);
  expect(Math.abs(ratios.reduce((sum, ratio) => sum + ratio) / ratios.length - RATIO)).toBeLessThan(0.015);
}, 240_000);

test('gifts at the table are limited, so that nobody can live on them at the lowest multiple', () => {
  const { player, pass, stay } = seated(ROOMS[0], SHOTS);
  function after(minutes: number) {
    play([stay], minutes, pass);
    const { 'room task': tasks, 'timed task': races } = books(player.game.world);
    return { gifts: worthOf(valued({ ...sumOf(tasks, races), c: 0 })), tasks: { ...tasks }, savings: races.c };
  }
  const [early, late] = [after(90), after(20)];
  expect(early.gifts).toBeGreaterThan(100_000);
  expect(late.gifts).toBe(early.gifts);
  // the room's task and the timed task continue
  expect(late.tasks).not.toEqual(early.tasks);
  expect(late.savings).toBeGreaterThan(early.savings);
}, 120_000);
