import { expect, test } from 'vitest';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { enter, setUp, shoot, strike, Viewer } from './fixture.ts';

/** Four players with different bets fire at whatever swims; gives what came back per bet. */
function payBack(seed: number, shots: number, ratio?: number): number {
  const game = setUp({ seed, ...(ratio && { ratio }) });
  const bets = [
    [50, 1],
    [100, 2],
    [500, 1],
    [1000, 3],
  ] as const;
  bets.forEach(([m, p], i) => {
    game.addUser(i + 1, { bean: 1e12 });
    enter(game, i + 1);
    game.request(i + 1, Id.MSGID_FISH_GAME_SWITCH_BARREL, { m });
    game.request(i + 1, Id.MSGID_FISH_GAME_SWITCH_POWER, { p });
  });
  const view = new Viewer(game, 1);
  let won = 0;
  for (let shot = 0; shot < shots; shot++) {
    const u = (shot % bets.length) + 1;
    if (u === 1) game.pass(250, 250);
    view.read();
    while (view.swimming().length === 0) {
      game.pass(1000);
      view.read();
    }
    const there = view.swimming();
    const bullet = Math.floor(shot / bets.length) % 1001;
    shoot(game, u, bullet);
    strike(game, u, bullet, there[Math.floor(game.ctx.random() * there.length)]!);
    for (const { to, kind, id, data } of [...game.sent]) {
      if (id === Id.MSGID_FISH_GAME_HIT_FISH && kind === 'reply')
        game.request(to, Id.MSGID_FISH_GAME_REPORT_FISH, { ...data, f: there });
    }
    for (const { to, id, data } of game.sent) {
      if (id !== Id.MSGID_FISH_GAME_CATCH_FISH || to !== 1) continue;
      const [m, p] = bets[data.u - 1]!;
      won += data.w.c / m / p;
    }
    view.read();
    game.take();
  }
  console.log(game.rooms.dev!('state', {}));
  return won / shots;
}

test('over 100,000 shots at mixed fish the pay-out is the setting', () => {
  expect(payBack(1, 100_000)).toBeCloseTo(0.97, 2);
}, 60_000);
