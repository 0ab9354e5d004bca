/*
 * Checks how bullets are created, fly, hit and return to their pools, on a table that each test
 * sets up anew. `shoot` sends an order through the field and returns the resulting bullet; the
 * test then overwrites its position or direction to reach an exact situation and advances the
 * field by a chosen time. Hits are observed as events and looks as node properties. Pools outlive
 * a single shot, so several tests fire a bullet a second time to find leftovers of its first use.
 */
import { expect, test } from 'vitest';
import { Circle, Shape } from '#engine';
import { until } from '#engine/testing';
import { Bullet } from '#fish/Bullet';
import { BulletPools } from '#fish/BulletPools';
import { GameEntityModel } from '#fish/Models/GameEntityModel';
import { type Order, takeBullet } from '#fish/View/Game/Shots/bullets';
import { hear } from '#main/testing';
import { bullets, sitDown, step, type Table } from '../support/fieldAlone.ts';

/**
 * An order without changes is a plain shot from the main barrel: `fid` -1 means that it follows no
 * fish, and `other` is 1 or 2 for the side barrels.
 */
const order = (seat: number, bid: number, more: Partial<Order> = {}): Order => ({
  bid,
  seat,
  angle: 0,
  fid: -1,
  type: 1,
  index: 0,
  aoe: 0,
  speed: 1000,
  other: -1,
  level: 1,
  penetration: 0,
  ...more,
});
/**
 * Fails at once if the field refuses the order. The newest bullet is the last child, also when its
 * node came from the pool.
 */
const shoot = ({ field }: Table, ...args: Parameters<typeof order>): Bullet => {
  expect(field._createBullet(order(...args))).toBe(true);
  return bullets().at(-1)!.get(Bullet)!;
};
/**
 * Adding 0 turns -0 into 0, which toEqual would otherwise treat as different.
 */
const round = (...numbers: number[]) => numbers.map(n => Math.round(n * 100) / 100 + 0);

test.each([
  ['left', 21, 300, -1, 0, 1, 0],
  ['left, but not yet at the edge', 22, 300, -1, 0, -1, 0],
  ['right', 1259, 300, 1, 0, -1, 0],
  ['top', 300, 699, 0, 1, 0, -1],
  ['bottom', 300, 21, 0, -1, 0, 1],
  ['a corner', 21, 700, -0.6, 0.8, 0.6, -0.8],
])('a bullet bounces at the edges: %s', async (_, x, y, dx, dy, thenX, thenY) => {
  const table = await sitDown();
  const bullet = shoot(table, 0, 1);
  bullet.node.setPosition(x, y);
  Object.assign(bullet.speed, { x: dx, y: dy });
  // A bullet passes through the fish in `ignore`. A bounce has to clear it, because the bullet may
  // meet the same fish again on its way back.
  bullet.ignore = 5;
  table.field._updateBullet(0.01);
  expect(round(bullet.speed.x, bullet.speed.y)).toEqual([thenX, thenY]);
  expect(round(bullet.node.x, bullet.node.y)).toEqual([x + 10 * thenX, y + 10 * thenY]);
  const turned = dx !== thenX || dy !== thenY;
  expect(bullet.ignore).toBe(turned ? -1 : 5);
  // The picture points upwards at angle 0, so 90 degrees are added to get the direction of flight.
  if (turned) expect(Math.cos(((bullet.node.angle + 90) * Math.PI) / 180)).toBeCloseTo(thenX);
});

test('a reused bullet has the look of the player who fires it', async () => {
  const table = await sitDown();
  const { node } = shoot(table, 1, 1);
  expect(node.opacity).toBeLessThan(200);
  // Bullets of other players are dimmed. This one goes into the pool dimmed and must be fully
  // visible when the player at seat 0 gets it.
  BulletPools.putBullet(node);
  expect(shoot(table, 0, 2).node).toBe(node);
  expect(node.opacity).toBe(255);
});

test('no bullet leaves the window, even after a long time in the background', async () => {
  const table = await sitDown({ width: 1560 });
  for (let bid = 0; bid < 12; bid++) shoot(table, 0, bid, { angle: bid * 31, speed: 1400 });
  for (let i = 0; i < 400; i++) {
    // Every 50th step, beginning with the first, lasts 90 s instead of 1/45 s. At speed 1400 that
    // would be 126,000 units, far beyond the window if the time were applied in one move.
    table.field.updateBullet(i % 50 ? 1 / 45 : 90);
    expect(bullets().filter(({ x, y }) => x > -10 && x < 1570 && y > -10 && y < 730)).toHaveLength(12);
  }
});

test.each([0, 1, 2, 3])('all players see the bullets of seat %i on the same path', async shooter => {
  const seen = new Set<string>();
  for (const seat of [0, 1, 2, 3]) {
    const table = await sitDown({ seat, width: 1560 });
    const main = shoot(table, shooter, 1, { angle: 200 });
    const sides = [1, 2].map((other, i) => shoot(table, shooter, 2 + i, { other, index: other }));
    table.field._updateBullet(0.1);
    // Positions and directions become text because a Set compares objects by identity. A single
    // entry after four viewers means that the paths are equal.
    seen.add(JSON.stringify([main, ...sides].map(({ node, speed }) => round(node.x, node.y, speed.x, speed.y))));
    // for players at the top, the turret points in the opposite direction
    expect(table.turns[0]).toMatchObject({ seat: shooter, angle: seat < 2 ? 200 : 20, fire: true });
  }
  expect([...seen]).toHaveLength(1);
});

test.each([
  [0, 0],
  [0, 40],
  [2, 180],
  [3, 130],
])('the side barrels of seat %i, aiming at %i degrees, are beside the main one and a little behind it', async (seat, angle) => {
  const table = await sitDown();
  const main = shoot(table, seat, 1, { angle });
  const [left, right] = [1, 2].map((other, i) => shoot(table, seat, 2 + i, { other, index: other }));
  // Returns the offset of a side barrel from the main one as seen along the aim: first across,
  // then forward. At angle 0 this is just the difference of the positions, and -10, -15 means 10
  // to the left and 15 behind.
  const away = (bullet: Bullet) => {
    const a = (angle * Math.PI) / 180;
    // from the start of the bullet back to the barrel
    const [x, y] = [bullet.node.x - 80 * bullet.speed.x, bullet.node.y - 80 * bullet.speed.y];
    const [dx, dy] = [x - main.node.x + 80 * main.speed.x, y - main.node.y + 80 * main.speed.y];
    return round(dx * Math.cos(a) - dy * Math.sin(a), dx * Math.sin(a) + dy * Math.cos(a));
  };
  expect([away(left), away(right)]).toEqual([
    [-10, -15],
    [10, -15],
  ]);
  // Nodes turn in the opposite direction to the aim, hence the minus. The side barrels spread by
  // 30 degrees: aiming at 40 gives 10 and 70.
  expect(round(-left.node.angle, -right.node.angle)).toEqual([angle - 30, angle + 30]);
});

test('a homing bullet follows its fish, hits it at a distance of 24 units, and flies straight on if the fish is gone', async () => {
  const table = await sitDown();
  const heard = hear('REQ_HIT_FISH');
  const fish = table.fish(7, { x: 900, y: 500 });
  const bullet = shoot(table, 0, 1, { fid: 7, angle: -80 });
  // The fish is at 900, so this is 25 units away and just too far; 876 below is exactly 24.
  bullet.node.setPosition(875, 500);
  table.field._updateBullet(0);
  expect(heard).toEqual([]);
  bullet.node.setPosition(876, 500);
  bullet.ignore = 7;
  table.field._updateBullet(0);
  expect(heard).toEqual([]);
  bullet.ignore = -1;
  table.field._updateBullet(0.01);
  expect(heard).toEqual([['REQ_HIT_FISH', { bul: 1, fishId: 7, pt: { x: 900, y: 500 }, g: null }]]);

  const next = shoot(table, 0, 2, { fid: 7 });
  // Remembers the direction of the shot before it starts to follow the fish. Following moves the
  // bullet but leaves this direction as it is, and it counts again once the fish is dead.
  const { x: dx, y: dy } = next.speed;
  next.node.setPosition(900, 100);
  table.field._updateBullet(0.1);
  expect(round(next.node.x, next.node.y)).toEqual([900, 200]);
  fish.bDie = true;
  table.field._updateBullet(0.1);
  expect(round(next.node.x, next.node.y)).toEqual(round(900 + 100 * dx, 200 + 100 * dy));
});

test('players can’t fire more than 20 bullets at the same time and get a message; with more than 40, those of others are not shown', async () => {
  const table = await sitDown();
  const heard = hear('NTF_SHOW_PROMPT');
  for (let bid = 0; bid < 20; bid++) shoot(table, 0, bid);
  expect(table.field._createBullet(order(0, 20))).toBe(false);
  expect(heard).toEqual([['NTF_SHOW_PROMPT', { text: '您发射的子弹还没命中鱼呐，让子弹飞一会再发吧' }]]);
  // With the 20 own bullets this makes 41. The next one from another player is refused, and
  // removing a single bullet brings the number back to 40, where one more is accepted.
  for (let bid = 0; bid < 21; bid++) shoot(table, 1, bid);
  expect(table.field._createBullet(order(2, 0))).toBe(false);
  GameEntityModel.removeBullet('10');
  expect(table.field._createBullet(order(2, 0))).toBe(true);
});

test('the first shots of a new skin use the default bullets until its own have loaded', async () => {
  const table = await sitDown();
  expect(shoot(table, 1, 0, { type: 4 }).node.name).toBe('bullet_1');
  await until(() => GameEntityModel.getBulletPrefab(4));
  expect(shoot(table, 1, 1, { type: 4 }).node.name).toBe('bullet_4');
});

test('an explosion whose picture is still loading shows the default net', async () => {
  const table = await sitDown();
  table.fish(7, { x: 640, y: 360 });
  // Skin 8 wasn't named when sitting down, so its pictures are still missing when the bullet
  // explodes.
  const { node, bullet } = shoot(table, 0, 1, { type: 8, fid: 7, aoe: 150 });
  node.setPosition(640, 380);
  step(5);
  expect(['shot', 'net'].map(part => bullet.node.child(part)!.opacity > 0)).toEqual([false, true]);
});

test.each([1, 8])('at the highest multiple, shots of skin %i look twice as large, but their blast is the same', async type => {
  const sizes = [];
  for (const multiple of [100, 2000]) {
    const table = await sitDown({ multiple, skins: [type] });
    const { node, bullet } = shoot(table, 0, 1, { type });
    const blast = bullet.node.child('blast');
    // The blast is a child of the enlarged picture, so the two scales are multiplied: at 2000 the
    // blast has to be at half size to stay at 1. A skin without a blast counts as 1.
    sizes.push([bullet.node.scale, node.scale, blast ? blast.scale * bullet.node.scale : 1]);
  }
  expect(sizes).toEqual([
    [1, 1, 1],
    [2, 1, 1],
  ]);
});

test('a reused bullet has its normal size in the mini-game, where the multiple doesn’t count', async () => {
  const { node } = shoot(await sitDown({ multiple: 2000 }), 0, 1);
  BulletPools.putBullet(node);
  // Takes the bullet straight from the pool, not through the field, so the double size from the
  // first shot has to be gone already.
  const { bullet } = takeBullet(1)!;
  expect([bullet.node.parent, bullet.node.scale]).toEqual([node, 1]);
});

test('bullets explode where they hit, return to their pool and can be fired again', async () => {
  const table = await sitDown({ skins: [9] });
  table.fish(7, { x: 640, y: 360 });
  const spend = (bid: number) => {
    const bullet = shoot(table, 0, bid, { type: 9, fid: 7, speed: 1400, aoe: 0, level: 3 });
    // 20 units from the fish is within the hitting distance, so the next step makes it explode.
    bullet.node.setPosition(640, 380);
    return bullet;
  };
  const first = spend(0);
  step();
  // The bullet stops counting as soon as it hits, while its node stays until the explosion has
  // been shown.
  expect([GameEntityModel.sceneBulletNum, first.node.live]).toEqual([0, true]);
  step(20);
  expect([first.node.live, first.fid, first.bid, first.type]).toEqual([false, -1, -1, 9]);
  expect(BulletPools.initPool(9).size).toBe(1);

  for (let bid = 1; bid < 12; bid++) {
    const again = spend(bid);
    // The same object has to come back in each round, with its shape switched on again and its
    // level set anew.
    expect(again).toBe(first);
    expect([again.node.live, again.node.get(Shape)!.enabled, again.level]).toEqual([true, true, 3]);
    step(21);
  }
  expect([BulletPools.initPool(9).size, table.field.bulletLayer.children.length]).toEqual([1, 0]);
  table.field.node.destroy();
  step();
  expect(BulletPools.initPool(9).size).toBe(0);
});

test.each([
  [1, 100, 12],
  [2, 100, 22],
  [3, 100, 32],
  [1, 2000, 24],
  [3, 2000, 64],
])(
  'a shot of level %i, fired at the multiple %i, hits what its picture touches: %i units beside its centre',
  async (level, multiple, reach) => {
    const table = await sitDown({ multiple });
    const fish = table.fish(7, { x: 640, y: 360 });
    const hits = hear('REQ_HIT_FISH');
    const edges = fish.node.components.flatMap(part => (part instanceof Circle ? part.worldCircle() : []));
    // Sorts the circles of the fish by their right edge and takes the outermost, so the distance
    // is measured from where the fish really ends.
    const { x, y, radius } = edges.sort((a, b) => b.x + b.radius - a.x - a.radius)[0];
    // Places one bullet 3 units too far and one 3 units closer, both without speed so that the
    // step doesn't move them. Only the second may hit. The reach grows by 10 per level and doubles
    // at 2000: 32 becomes 64.
    const found = [3, -3].map((beyond, bid) => {
      const { node, speed } = shoot(table, 0, bid, { level, speed: 0 });
      Object.assign(speed, { x: 0, y: 0 });
      node.setPosition(x + radius + reach + beyond, y);
      step();
      return hits.length;
    });
    expect(found).toEqual([0, 1]);
  },
);
