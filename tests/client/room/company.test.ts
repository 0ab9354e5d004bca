import { beforeAll, expect, test } from 'vitest';
import type { Node, Point } from '#engine';
import type { RoleInfoDetail } from '#fish/View/Game/Role/RoleInfoDetail';
import { startApart } from '../support/apart.ts';
import type { Player } from '../support/atTable.ts';
import { UNDISTURBED } from '../support/backstage.ts';
import { oneStory } from '../support/story.ts';

/** One story: two players at one table, one at the bottom and one at the top. Each client has its own modules. */
oneStory();

const WIDTH = { anna: 1280, ben: 1600 };
let anna: Player;
let ben: Player;

beforeAll(async () => {
  anna = await startApart({ account: 'anna', width: WIDTH.anna, server: UNDISTURBED });
  await anna.enter(1100);
  ben = await startApart({ account: 'ben', beside: anna, width: WIDTH.ben });
  await ben.enter(1100);
  ben.pass(3000);
});

/** Converts a position from Anna's screen to Ben's, who sits on the other side. */
const turned = ({ x, y }: Point): Point => ({ x: WIDTH.ben * (1 - x / WIDTH.anna), y: 720 - y });
const distance = (a: Point, b: Point): number => Math.hypot(a.x - b.x, a.y - b.y);

/** Checks that both players see the fish at the same positions, with a tolerance of one step. */
function expectSameSea(): void {
  const before = anna.sea();
  ben.pass(1000 / 45);
  const [hers, his] = [anna.sea(), ben.sea()];
  expect(hers.size).toBeGreaterThan(10);
  for (const [fish, at] of hers) {
    const last = before.get(fish);
    const there = his.get(fish);
    const atEdge = Math.min(at.x, WIDTH.anna - at.x, at.y, 720 - at.y) < 10;
    if (!atEdge) expect(there).toBeDefined();
    if (last && there) expect(distance(turned(at), there)).toBeLessThan(distance(turned(at), turned(last)) + 0.01);
  }
}

/** Checks that all money on the screens matches the server. */
function expectRightMoney(): void {
  ben.pass(100);
  for (const who of [anna.id, ben.id]) {
    const [server] = anna.money(who);
    expect([anna.money(who), ben.money(who)]).toEqual([Array(3).fill(server), Array(3).fill(server)]);
  }
}

test('both players see the same fish at the same positions', () => {
  for (let i = 0; i < 20; i++) {
    expectSameSea();
    ben.pass(700);
  }
});

test.each(['anna', 'ben'] as const)(
  'when %s fires, the turret points in the same direction on both screens, and the price is right',
  async name => {
    const [shooter, other] = name === 'anna' ? [anna, ben] : [ben, anna];
    const [before] = shooter.money();
    const fired = shooter.hear('REQ_SHOT_BULLET');
    const caught = other.hear('NTF_PLAYER_CATCH_FISH');
    shooter.hold({ x: 600, y: 500 }, 700);
    other.pass(50);
    const { from, angle } = other.aim(shooter.id);
    // in a wider window, the sea and the paths of shots are stretched
    const stretch = WIDTH[name === 'anna' ? 'ben' : 'anna'] / WIDTH[name];
    const way = Math.atan2((600 - 350) * stretch, 500 - 60) * (180 / Math.PI);
    expect([from.y, angle]).toEqual([660, expect.closeTo(180 + way, 1)]);
    await shooter.quiet();
    await other.quiet();
    // the last shot may have caught a fish
    other.pass(50);
    const won = caught.reduce((sum, [, { changeHitAward }]) => sum + changeHitAward.c, 0);
    expect(shooter.money()[0]).toBe(before - fired.length * 100 + won);
    expectRightMoney();
  },
);

test('a caught fish disappears on both screens, and the win flies to the right seat', async () => {
  const { fishId, changeHitAward } = await ben.hunt(213, {}, fish => expect(anna.sea().has(fish)).toBe(true));
  ben.pass(100);
  expect([anna.sea().has(fishId), ben.sea().has(fishId)]).toEqual([false, false]);
  const gain = `+${changeHitAward.c}`;
  for (const viewer of [anna, ben]) expect(viewer.amounts()).toContain(gain);
  await ben.quiet();
  expectRightMoney();
});

test('an emoji flies to the other player and costs a card or shells', async () => {
  const emojis = (node: Node): Node[] => (/^prefab_biaoqing/.test(node.name) ? [node] : node.children.flatMap(emojis));
  const { props, conch } = structuredClone(anna.record);
  anna.press(anna.panel(ben.id)!.headNode);
  await anna.until(() => anna.panel(ben.id)!.roleDetail);
  anna.pass(300);
  const detail = anna.panel(ben.id)!.roleDetail!.components[0] as RoleInfoDetail;
  const [heart, angry] = detail.eiLayout.children;
  for (const button of [heart, angry]) anna.press(button);
  anna.pass(1200);
  for (const viewer of [anna, ben]) {
    const flown = emojis(viewer.find('game')!);
    expect(flown).toHaveLength(2);
    for (const emoji of flown) expect(distance(emoji.toWorld(), viewer.panel(ben.id)!.headNode.toWorld())).toBeLessThan(60);
  }
  expect([anna.record.props['ei1'], anna.record.conch]).toEqual([props['ei1']! - 1, conch - 2]);
});

test('what a player spends in the shop is shown to the other at once', async () => {
  const [before] = anna.money();
  anna.press('selectBtn');
  anna.pass(500);
  anna.press('btnShop');
  for (const caption of ['贝 壳', '20贝壳', '兑换']) {
    await anna.until(() => anna.texts().includes(caption), 10, caption);
    anna.pass(400);
    anna.press(anna.labelled(caption));
  }
  await anna.until(() => anna.money()[0] < before);
  expectRightMoney();
  anna.press('close');
  anna.pass(500);
});

test('after a connection was lost while firing, the player has the same seat, the right fish and the right money', async () => {
  const { world } = anna.game;
  anna.touch.start(0, { x: 600, y: 500 });
  anna.pass(2000);
  world.faults.blockedUntil = world.now() + 8000;
  world.links.get(anna.id)!.drop();
  anna.pass(3500);
  expect(anna.texts()).toContain('正在重新连接网络....');
  await ben.hunt(213);
  await anna.until(() => !anna.texts().includes('正在重新连接网络....'));
  await anna.until(() => {
    const [hers, his] = [anna.sea(), ben.sea()];
    return hers.size === his.size && [...hers.keys()].every(fish => his.has(fish));
  });
  anna.touch.end(0, { x: 600, y: 500 });
  // hits shake the fish
  await ben.quiet();
  expectRightMoney();
  expectSameSea();
  expect([anna.panel()!.node.name, ben.panel(anna.id)!.node.name]).toEqual(['role_0', 'role_2']);
});

test('all players see the sign of a player without money, also after a reconnect, until there is money again', async () => {
  const signs = () => [anna, ben].map(viewer => !!viewer.find('prefab_pochan_cannon'));
  const own = (bean: number) => Object.assign(anna.game.world.accounts.get(anna.id)!.user, { chip: 0, bean });
  // a flying bullet could still win money
  await anna.quiet();
  own(0);
  anna.hold({ x: 600, y: 500 }, 700);
  await ben.until(() => signs().every(Boolean));
  const back = ben.hear('NTF_GOTO_GAME');
  anna.game.world.links.get(ben.id)!.drop();
  await ben.until(() => back.length && signs()[1]);
  own(1000);
  await ben.until(() => !signs().some(Boolean));
});

test('a player who leaves frees the seat', async () => {
  await ben.leave();
  expect(anna.panel(ben.id)).toBeUndefined();
  expect(anna.find('wait_2')!.active).toBe(true);
});
