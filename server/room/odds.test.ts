import { expect, test } from 'vitest';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { worthOf } from '../account/worth.ts';
import { enter, setUp, shoot, strike, Viewer } from './fixture.ts';

/** Four players fire at whatever swims; gives what came back per bet. */
function payBack(seed: number, shots: number, ratio: number, bets: [multiple: number, power: number][]): number {
  const game = setUp({ seed, ratio });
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
      won += worthOf(data.w) / m / p;
    }
    view.read();
    game.take();
  }
  return won / shots;
}

const same = (multiple: number, power: number) => Array.from({ length: 4 }, (): [number, number] => [multiple, power]);

test.each<[number, [number, number][]]>([
  [0.97, same(50, 1)],
  [0.97, same(1000, 3)],
  [0.9, same(100, 2)],
])('over 100,000 shots at mixed fish the pay-out is the setting: %f of %j', (ratio, bets) => {
  expect(Math.abs(payBack(1, 100_000, ratio, bets) - ratio)).toBeLessThan(0.01);
});

test.each([
  ['two barrels with piercing bullets', 1, [0, 1], 2],
  ['three barrels at three times the price', 9, [0, 1, 2], 1],
])('the speed skill pays back the same: %s', (_, battery, barrels, hits) => {
  const game = setUp({ seed: 3 });
  const user = game.addUser(1, { bean: 1e12, battery, props: { sc: 1e6 } });
  enter(game, 1);
  const view = new Viewer(game, 1);
  for (let shot = 0; shot < 40_000; shot++) {
    game.pass(300, 300);
    view.read();
    if (shot % 60 === 0) game.request(1, Id.MSGID_FISH_GAME_SKILL_SPEED, { u: 1 });
    const there = view.swimming();
    if (there.length === 0) continue;
    const first = (shot * barrels.length) % 999;
    const bullets = barrels.map(barrel => ({ a: 0, b: first + barrel, i: null, x: 1, y: 1 }));
    game.request(1, Id.MSGID_FISH_GAME_SHOT_BULLET, { b: [{ u: 1, bullets }] });
    for (const { b } of bullets) for (let n = 0; n < hits; n++) strike(game, 1, b, there[(shot + b + n) % there.length]!);
    view.read();
    game.take();
  }
  expect(user.props['sc']).toBeLessThan(1e6);
  const { spent = 0, won = 0 } = game.ledger();
  expect(Math.abs(won / -spent - 0.97)).toBeLessThan(0.02);
});
