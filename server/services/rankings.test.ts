import { expect, test } from 'vitest';
import type { RankEntry } from '#fish/Net/Web/rank/types';
import { blankUser, completeAccount } from '../account/players.ts';
import { call, enter } from '../caller.ts';
import { runCommand } from '../net/dev.ts';
import { seeded, setUp, enter as sitDown } from '../room/fixture.ts';
import { NICKS } from '../room/guests.ts';
import { testGame } from '../testing.ts';
import type { World } from '../world.ts';
import { guestCard, leaderboard } from './leaderboard.ts';
import { rankings, rankToday } from './rankings.ts';

const [ASSETS, HARVEST] = [1, 4];
const add = (world: World, id: number) => world.accounts.put(id, completeAccount({ user: { id, nick: `玩家${id}` } })).user;

test('the leaders and all ranks are the same as after a complete sort', () => {
  const { world } = testGame().game;
  const board = leaderboard('crowd');
  const random = seeded(3);
  const crowd = Array.from({ length: 1000 }, (_, i) => ({ id: i + 1, value: 1 + Math.floor(random() * 300) }));
  for (const { id, value } of crowd) board.add(world, 'now', add(world, id), value);
  board.add(world, 'then', add(world, 5000), 1e6);
  const sorted = crowd.sort((a, b) => b.value - a.value).map(({ id }) => id);
  expect(board.top(world, 'now').map(({ userid }) => userid)).toEqual(sorted.slice(0, 100));
  expect([sorted[0], sorted[777], 5000].map(id => board.placeOf(world, 'now', id))).toEqual([1, 778, 0]);
});

test('arrows show changes since the last half hour, and at the end of the day the prizes are sent and the ranking is reset', () => {
  const { game, pass } = testGame();
  const { world } = game;
  const { who, user } = enter(game);
  const board = () => call(game, 'GET', '/smallgame/rank/list', { ...who, type: HARVEST }).data;
  rankToday(world, HARVEST, add(world, 1), 500);
  rankToday(world, HARVEST, user, 100);
  pass(1000);
  rankToday(world, HARVEST, user, 900);
  expect(board().rank).toBe(1);
  expect(board().list.map(({ value, change }: RankEntry) => [value, change])).toEqual([
    [1000, 1],
    [500, -1],
  ]);

  const [first] = call(game, 'GET', '/smallgame/rank/awards', { ...who, type: HARVEST }).data.list;
  for (const _ of [1, 2]) runCommand(world, 'day', {});
  const prizes = world.accounts.get(user.id)!.mails.filter(({ title }) => title.includes('榜'));
  expect(prizes).toMatchObject([{ title: '收获榜第1名奖励', award: first.award }]);
  expect(board()).toMatchObject({ list: [], rank: 0 });
});

test('guests appear in the rankings by their catches, with their data', () => {
  const game = setUp({ features: [rankings], company: true });
  game.addUser(1);
  sitDown(game, 1);
  game.pass(60_000);
  const { data } = rankings.requests!['GET /smallgame/rank/list']!.run(game.ctx, game.ctx.accounts.get(1), {
    type: HARVEST,
  } as never) as {
    data: { list: RankEntry[] };
  };
  expect(data.list.reduce((sum, { value }) => sum + value, 0)).toBe(JSON.parse(game.rooms.dev('state', {})).ledger['guest won']);
  expect(guestCard(game.ctx, data.list[0].userid)?.nick).toBe(data.list[0].nick);
});

test('regular guests are in the ranking of assets from the start, and their money changes when they play', () => {
  const { game } = testGame();
  const { world } = game;
  const { who, user } = enter(game);
  const board = (): RankEntry[] => call(game, 'GET', '/smallgame/rank/list', { ...who, type: ASSETS }).data.list;
  const [{ nick, userid, value }] = board();
  expect(
    board()
      .map(entry => entry.nick)
      .sort(),
  ).toEqual([...NICKS, user.nick].sort());
  expect(call(game, 'GET', '/smallgame/otherinfo', { ...who, otherid: userid }).user_info.nick).toBe(nick);

  for (const won of [700, -200]) {
    const guest = { ...blankUser(80_000_000), guest: true, nick, chip: 5000 };
    world.happen('sit', { user: guest, room: 1 });
    guest.chip += won;
    world.happen('leave', { user: guest, room: 1 });
  }
  runCommand(world, 'day', {});
  expect(board()[0]).toMatchObject({ userid, value: value + 500 });
});

test('after a start with another port, all portraits have the new address', () => {
  const { game } = testGame({ port: 8001 });
  const { world } = game;
  const { who, user } = enter(game);
  // older versions have stored the address
  Object.assign(user, { avatarurl: `//127.0.0.1:8001/${user.avatar}.jpg` });
  const guest = { ...blankUser(80_000_000), guest: true, nick: NICKS[0], avatar: user.avatar };
  for (const player of [user, guest]) rankToday(world, HARVEST, player, 100);
  call(game, 'POST', '/smallgame/sign30/claim', who);
  runCommand(world, 'wish-draw', {});

  world.port = 8002;
  const answers = [
    ...[ASSETS, HARVEST].map(type => call(game, 'GET', '/smallgame/rank/list', { ...who, type })),
    ...[user, guest].map(({ id }) => call(game, 'GET', '/smallgame/otherinfo', { ...who, otherid: id })),
    call(game, 'GET', '/smallgame/tamsu/users', { ...who, tamsuid: user.id }),
    call(game, 'GET', '/smallgame/welfare/signin/record', who),
    call(game, 'POST', '/smallgame/wish/playback', { ...who, gid: 1 }),
  ];
  for (const answer of answers)
    expect(new Set(JSON.stringify(answer).match(/127\.0\.0\.1:\d+/g))).toEqual(new Set(['127.0.0.1:8002']));
});
