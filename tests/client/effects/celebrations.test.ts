import { describe, expect, it } from 'vitest';
import { Armature, Digits, type Node, Node as PlainNode, scene } from '#engine';
import { advance, find, texts } from '#engine/testing';
import { rollPool, rollUp } from '#fish/Common/rollUp';
import { GameModel } from '#fish/Models/GameModel';
import type { ActionLayer } from '#fish/View/Game/ActionLayer';
import type { Bingo } from '#fish/View/Game/Room/layers';
import { overlap, Spot } from '#fish/View/Game/Spot';
import { PrizePoolBinggo } from '#fish/View/PrizePool/PrizePoolBinggo';
import { bootMain } from '#main/testing';
import { playOver } from '../support/effectsAlone.ts';
import { holdPictures } from '../support/latePictures.ts';
import { idOf } from '../support/seating.ts';

const AT = { x: 700, y: 420 };
const win = (bingo: number, more: Partial<Bingo> = {}): Bingo => ({
  bingo,
  fType: 402,
  fPos: AT,
  player: 0,
  userId: idOf(0),
  co: 5000,
  mul: 100,
  score: 300,
  fishName: '大章鱼',
  health: 0,
  isCrown: false,
  isKing: false,
  ...more,
});
const STEP = 1000 / 45;

/** Records all amounts that a node shows. */
function read(node: Node, ms: number): string[] {
  const seen: string[] = [];
  const digits = (below: Node): Digits | null => below.get(Digits) ?? below.children.map(digits).find(Boolean) ?? null;
  for (let at = 0; at < ms && node.valid; at += STEP) {
    const text = digits(node)?.text;
    if (text !== undefined && seen.at(-1) !== text) seen.push(text);
    advance(STEP);
  }
  return seen;
}

describe('an amount counts up', () => {
  it.each([
    [0, '0', 1],
    [1, '1', 1],
    [31, '31', 1],
    [32, '32', 32],
    [8000, '8000', 32],
    [100_001, '100001', 32],
  ])('to %i', (total, end, steps) => {
    bootMain();
    const holder = new PlainNode();
    scene.root.add(holder);
    const shown: string[] = [];
    rollUp(holder, { total, every: 0.03, write: amount => shown.push(String(amount)) });
    advance(4000);
    expect(shown.at(-1)).toBe(end);
    expect(shown).toHaveLength(steps);
    expect(holder.scale).toBeCloseTo(1.2);
  });
});

it.each([
  [1020, 1],
  [980, 10],
])('the amount of a pool changes from 1000 to %i in %i steps', (total, steps) => {
  bootMain();
  const holder = new PlainNode();
  scene.root.add(holder);
  const shown = new Set<number>();
  rollPool(holder, 1000, total, 0, amount => shown.add(amount));
  advance(1000);
  expect([shown.size, [...shown].at(-1)]).toEqual([steps, total]);
});

describe('large catches', () => {
  it.each([
    ['a large fish', 1, 'prefab_bingo1_B', { x: 350, y: 210 }],
    ['a boss', 3, 'prefab_bingo3_A', { x: 640, y: 360 }],
    ['a fish that was caught with others', 4, 'prefab_bingo4_A', { x: 350, y: 210 }],
  ])('%s is celebrated for a while', async (_, level, name, place) => {
    const { layer, shown, sounds } = await playOver();
    layer.fishBinggo(win(level));
    advance(100);
    expect(shown(name)[0]).toMatchObject(place);
    expect(sounds).toEqual([`music/bingo${Math.min(level, 3)}`]);
    expect(read(shown(name)[0], 2200).at(-1)).toBe('5000');
    advance(2000);
    expect(shown(name)).toEqual([]);
  });

  it('don’t overlap at the same turret', async () => {
    const { layer, shown } = await playOver();
    layer.fishBinggo(win(1));
    advance(700);
    layer.fishBinggo(win(4));
    layer.fishBinggo(win(1, { player: 1, userId: idOf(1) }));
    advance(400);
    const [first, elsewhere] = shown('prefab_bingo1_B');
    expect(shown('prefab_bingo4_A')[0].y).toBe(210);
    expect(first.y).toBeGreaterThan(400);
    expect(elsewhere.y).toBe(210);
    advance(1000);
    expect(shown('prefab_bingo1_B')).toEqual([elsewhere]);
  });

  it.each([0, 5])('level %i is not celebrated', async level => {
    const { layer, node } = await playOver();
    const before = node.children.length;
    layer.fishBinggo(win(level));
    advance(500);
    expect(node.children).toHaveLength(before);
  });

  it('the celebration of a boss flies to the player who has caught it, whose name is shown', async () => {
    const { layer, shown } = await playOver();
    GameModel.userList.get(idOf(1))!.userInfo.nick = '深海里的小霸王';
    layer.fishBinggo(win(3, { player: 1, userId: idOf(1) }));
    advance(1000);
    const panel = shown('prefab_bingo3_A')[0];
    expect(texts(panel)).toEqual(expect.arrayContaining(['大章鱼', '深海里的小...', '300']));
    advance(1500);
    expect(panel.x).toBe(640);
    advance(820);
    expect(panel).toMatchObject({ x: 930, y: 160, scaleX: 0.25 });
  });

  it('a multiplier flies from the fish to the turret, longer for a longer distance', async () => {
    const { layer, shown, sounds } = await playOver();
    // 420 units from its position in front of the turret
    layer.fishBinggo(win(2, { fPos: { x: 770, y: 210 } }));
    advance(60);
    const first = shown('prefab_bingo2_A')[0];
    expect(read(first, 400)).toEqual(['x100']);
    expect(first.x).toBe(770);
    advance(600);
    expect(first.valid).toBe(true);
    advance(200);
    expect(first.valid).toBe(false);
    expect(sounds).toEqual(['music/bingo2']);
    expect(shown('prefab_bingo2_B')[0]).toMatchObject({ x: 350, y: 210 });
  });

  it('wins of others are smaller, and there is only one celebration in the middle', async () => {
    const { layer, shown } = await playOver();
    layer.fishBinggo(win(1));
    layer.fishBinggo(win(1, { player: 2, userId: idOf(2) }));
    advance(60);
    const [own, other] = shown('prefab_bingo1_B');
    expect(other.scale).toBeLessThan(own.scale);

    layer.fishBinggo(win(3));
    advance(800);
    layer.fishWarheadBinggo({ player: 0, userId: idOf(0), co: 900, award: 0 });
    advance(400);
    expect(shown('prefab_bingo3_A')).toEqual([]);
    expect(shown('prefab_NbombBingo')).toHaveLength(1);
  });

  it("the player's own boss darkens the sea and is shown in the middle; those of others have half the size", async () => {
    const { layer, shown } = await playOver();
    layer.fishBinggo(win(3));
    advance(300);
    expect(shown('behind')).toHaveLength(1);
    layer.fishBinggo(win(3, { player: 1, userId: idOf(1) }));
    advance(300);
    const [own, other] = shown('prefab_bingo3_A');
    expect(own).toMatchObject({ x: 640, y: 360, scale: 1 });
    expect(other.x).toBeGreaterThan(900);
    expect(other.scale).toBeLessThanOrEqual(0.5);
    expect(shown('behind')).toHaveLength(1);
  });

  it.each([
    ['a warhead', (layer: ActionLayer, seat: number) => layer.playerUseWarhead({ u: idOf(seat), g: 20000, a: 5000 })],
    ['a pirate ship', (layer: ActionLayer, seat: number) => layer.showBingoShip(seat, 20000, 300)],
  ])('%s only darkens the sea if this player has won it', async (_, celebrate) => {
    const { layer } = await playOver();
    celebrate(layer, 1);
    advance(300);
    expect(find('behind')).toBeNull();
    celebrate(layer, 0);
    advance(300);
    expect(find('behind')).not.toBeNull();
  });
});

it('a boss whose pictures load late still moves the win at the turret aside', async () => {
  const { layer, shown } = await playOver();
  const arrive = holdPictures();
  layer.fishBinggo(win(3));
  advance(100);
  layer.fishBinggo(win(4));
  advance(100);
  arrive();
  const [boss, medal] = ['prefab_bingo3_A', 'prefab_bingo4_A'].map(name => Spot.of(shown(name)[0]).area);
  expect(overlap(boss, medal)).toBe(false);
});

it('a celebration makes no sound if the player leaves before its pictures have loaded', async () => {
  const { layer, node, shown, sounds } = await playOver();
  const arrive = holdPictures();
  layer.fishPrizePoolAward({ uid: idOf(0), plevel: 1, pchip: 5e7 });
  advance(2100);
  expect(shown('prefab_jackpot_top')).toHaveLength(1);
  node.destroy();
  arrive();
  expect(sounds).toEqual([]);
});

it('a boss is not shown if its pictures load after the next one is celebrated', async () => {
  const { layer, shown } = await playOver();
  const arrive = holdPictures();
  layer.fishBinggo(win(3));
  advance(100);
  layer.fishBinggo(win(3));
  advance(600);
  arrive();
  expect(['prefab_bingo3_A', 'behind'].map(name => shown(name).length)).toEqual([1, 1]);
});

describe('warheads', () => {
  it('an additional award is counted after the chips', async () => {
    const { layer, shown } = await playOver();
    layer.playerUseWarhead({ u: idOf(0), g: 20000, a: 5000 });
    advance(60);
    const seen = read(shown('prefab_NbombBingo_combo')[0], 4000);
    expect(seen.slice(0, 3)).toEqual(['20000', '793', '1586']);
    expect(seen.at(-1)).toBe('25000');
  });
  it('without an additional award, the chips are shown; wins of players who have left are not', async () => {
    const { layer, shown } = await playOver({ players: [0, 1] });
    layer.playerUseWarhead({ u: idOf(1), g: 700, a: 0 });
    layer.playerUseWarhead({ u: idOf(3), g: 700, a: 0 });
    advance(60);
    expect(shown('prefab_NbombBingo')).toHaveLength(1);
    expect(shown('prefab_NbombBingo')[0]).toMatchObject({ x: 930, y: 260, scaleX: 0.6 });
  });
});

describe('a prize of the pool', () => {
  it.each([
    ['first prize', 1, true, ['prefab_jackpot_top']],
    ['second prize', 2, true, ['prefab_jackpot_med']],
    ['third prize', 3, true, ['prefab_jeckpot_Equal']],
    ['unknown prize', 4, true, []],
    ['the winner has left', 1, false, []],
  ])('%s', async (_, plevel, stays, panels) => {
    const { layer } = await playOver();
    const spawned: string[] = [];
    layer.stage.spawnEffect = path => void spawned.push(path.split('/').at(-1)!);
    layer.fishPrizePoolAward({ uid: idOf(1), plevel, pchip: 10 });
    advance(1900);
    expect(spawned).toEqual([]);
    if (!stays) GameModel.userList.delete(idOf(1));
    advance(200);
    expect(spawned).toEqual(panels);
  });
});

it('a win at the turret does not cover the jackpot', async () => {
  const { layer, shown } = await playOver();
  layer.fishPrizePoolAward({ uid: idOf(0), plevel: 1, pchip: 50_000_000 });
  advance(2100);
  layer.fishBinggo(win(4));
  advance(1500);
  const plate = shown('prefab_jackpot_top')[0].get(PrizePoolBinggo)!.plate.worldBox();
  expect(plate.width).toBeGreaterThan(800);
  expect(overlap(plate, Spot.of(shown('prefab_bingo4_A')[0]).area)).toBe(false);
});

describe('one-shot effects', () => {
  it.each([
    ['of the player, medium', 0, 11, 'prefab_particle_coin_boom_20_1'],
    ['of another player, medium', 1, 2, 'prefab_particle_coin_boom_20_2'],
    ['of the player, large', 0, 13, 'prefab_particle_coin_boom_21_1'],
    ['of a boss', 1, 22, 'prefab_particle_coin_boom_22_2'],
    ['of shells, for another player', 1, 5, 'prefab_particle_coin_boom_23'],
    ['of shells, for the player', 0, 23, 'prefab_particle_coin_boom_23'],
    ['unknown', 0, 9, ''],
  ])('the right coins fly: %s', async (_, seat, kind, name) => {
    const { layer, flights } = await playOver();
    layer.showFishParticle(seat, AT, kind);
    advance(100);
    expect(flights.children.map(burst => burst.name)).toEqual(name ? [name] : []);
    advance(2000);
    expect(flights.children).toEqual([]);
  });
  it('a fish that was caught with one shot gets a golden mark for the player', async () => {
    const { layer, shown } = await playOver({ seat: 2 });
    layer.showFishSeckillEffect({ x: 100, y: 200 }, 2);
    layer.showFishSeckillEffect({ x: 100, y: 200 }, 0);
    advance(100);
    const marks = shown('prefab_seckill');
    expect(marks[0]).toMatchObject({ x: 1180, y: 570 });
    expect(marks.map(mark => mark.children[0].get(Armature)!.current)).toEqual(['seckill_one', 'seckill_other']);
    advance(1500);
    expect(find('prefab_seckill')).toBeNull();
  });
});
