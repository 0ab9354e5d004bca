import { describe, expect, it } from 'vitest';
import { Digits, type Node } from '#engine';
import { advance, texts } from '#engine/testing';
import type { AwardMap } from '#fish/Core/AppDef';
import { KKPLAYERBOARDINFO } from '#fish/Core/AppDef';
import { GameModel } from '#fish/Models/GameModel';
import { ViewModel } from '#fish/Models/ViewModel';
import { FishBinggo } from '#fish/View/Game/Binggo/FishBinggo';
import { hear } from '#main/testing';
import { follow, playOver } from '../support/effectsAlone.ts';
import { idOf } from '../support/seating.ts';

const AT = { x: 700, y: 420 };
const amount = (label: Node | undefined): string | undefined => label?.child('digits')?.get(Digits)?.text;
const mean = (nodes: Node[], axis: 'x' | 'y'): number => nodes.reduce((sum, n) => sum + n[axis], 0) / nodes.length;

describe('coins of a catch', () => {
  it.each([
    ['a small fish', 0, 3, 80, 4, 'music/get_coin'],
    ['a large fish', 0, 1004, 900, 11, 'music/get_coin2'],
    ['a catch of another player', 1, 1004, 900, 11, undefined],
    ['a fish without coins', 0, 0, 900, 0, undefined],
    ['a catch without a win', 0, 3, 0, 0, undefined],
  ])('%s', async (_, seat, layout, money, count, sound) => {
    const { layer, shown, sounds } = await playOver();
    layer.createMoney(seat, AT, money, layout);
    advance(500);
    const coins = shown(seat ? 'coin_silver' : 'coin_gold');
    expect(coins).toHaveLength(count);
    expect(amount(shown('money')[0])).toBe(count ? `+${money}` : undefined);
    if (!count) return;
    expect(Math.abs(mean(coins, 'x') - AT.x)).toBeLessThan(20);

    // the coin beside the player's portrait
    const purse = seat ? { x: 998, y: 46 } : { x: 164, y: 46 };
    const end = follow(coins[0]);
    expect(Math.hypot(end.x - purse.x, end.y - purse.y)).toBeLessThan(70);
    advance(2000);
    expect(coins.filter(coin => coin.parent)).toEqual([]);
    expect(sounds).toEqual(sound ? [sound] : []);
  });

  it('fly again for the next catch, and the amount at the seat is updated', async () => {
    const { layer, shown } = await playOver();
    layer.createMoney(0, AT, 500, 1003);
    advance(1000);
    const first = shown('coin_gold');
    advance(1500);
    expect(amount(shown('Money0')[0])).toBe('+500');
    layer.createMoney(0, AT, 700, 1001);
    advance(1000);
    expect(shown('coin_gold').every(coin => first.includes(coin))).toBe(true);
    advance(1500);
    expect(shown('Money0').map(amount)).toEqual(['+700']);
    advance(3000);
    expect(shown('Money0')[0].visible).toBe(false);
  });

  it('spread immediately and wait before they fly to the seat', async () => {
    const { layer, shown } = await playOver();
    layer.createMoney(0, AT, 500, 1003);
    advance(40);
    const places = (): number[][] => shown('coin_gold').map(({ x, y }) => [x, y]);
    advance(180);
    const apart = places();
    for (const [x, y] of apart) expect(Math.hypot(x - AT.x, y - AT.y)).toBeGreaterThan(100);
    advance(1080);
    expect(places()).toEqual(apart);
    advance(120);
    expect(places()[0]).not.toEqual(apart[0]);
  });

  it('amounts of several catches at one position don’t overlap', async () => {
    const { layer, shown } = await playOver();
    for (const y of [420, 425, 390]) layer.createMoney(0, { x: 700, y }, 500, 1003);
    layer.createMoney(1, { x: 300, y: 420 }, 500, 1003);
    advance(100);
    const heights = shown('money').map(({ y }) => y);
    expect(heights[3]).toBe(420);
    const rows = heights.slice(0, 3).sort((a, b) => a - b);
    expect(Math.min(rows[1] - rows[0], rows[2] - rows[1])).toBeGreaterThanOrEqual(39);
  });

  it('the amount of a catch at the edge is completely visible', async () => {
    const { layer, shown } = await playOver();
    layer.createMoney(0, { x: 1275, y: 4 }, 12_000, 1003);
    advance(100);
    const { x, y, width } = shown('money')[0].worldBox();
    expect(x + width).toBeLessThan(1190);
    expect(y).toBeGreaterThan(80);
  });

  it('the amounts of a big catch don’t overlap each other or a celebration', async () => {
    const { layer, shown } = await playOver();
    layer.fishWarheadBinggo({ player: 0, userId: idOf(0), co: 50_000, award: 0 });
    advance(60);
    for (let i = 0; i < 8; i++) layer.createMoney(i % 2, { x: 760 + 20 * i, y: 400 }, i % 3 ? 3_000_000 : 900, i % 3 ? 2003 : 1);
    advance(400);
    const amounts = shown('money');
    const [won] = shown('prefab_NbombBingo');
    const celebration = [{ x: 510, y: 400, width: 260, height: 200 }, won.get(FishBinggo)!.plate!.worldBox()];
    const boxes = [...amounts.map(label => label.worldBox()), ...celebration];
    const apart = (a: (typeof boxes)[0], b: typeof a) => a.x + a.width <= b.x + 6 || a.y + a.height <= b.y + 0.3 * a.height;
    expect(amounts).toHaveLength(8);
    expect(boxes.flatMap((a, i) => boxes.slice(0, i).filter(b => !apart(a, b) && !apart(b, a)))).toEqual([]);
  });

  it('fly from the fish to the player’s portrait, also for a player at the top', async () => {
    const { layer, shown } = await playOver({ seat: 2 });
    layer.createMoney(2, { x: 300, y: 200 }, 500, 1003);
    advance(60);
    expect(shown('money')[0]).toMatchObject({ x: 980, y: 520 });
    // this player's own portrait is always in the lower left corner
    const end = follow(shown('coin_gold')[0]);
    expect(Math.hypot(end.x - 164, end.y - 46)).toBeLessThan(70);
    advance(100);
    const { x, y, anchorX, anchorY } = shown('Money0')[0];
    expect([x, y, anchorX, anchorY]).toEqual([153, 91, 1, 0]);
  });

  it('there is one flying ticket for the prize pool, whatever the number', async () => {
    const { layer } = await playOver();
    const heard = hear('NTF_PLAY_PRIZE_POOL_LOTTERY_ACTION');
    layer.createMoney(0, AT, 500, 3, 0, 4);
    advance(4000);
    expect(heard).toHaveLength(1);
  });
});

describe('props of a catch', () => {
  const icons = (node: Node): string[] => node.children.map(child => child.name).filter(name => /^(\w{1,3}|mystery)$/.test(name));
  it.each<[string, number, AwardMap, string[], string]>([
    ['cards and points', 0, { c: 500, ac: 2, g: 30 }, ['ac', 'ac', 'g', 'g', 'g'], '瞄准卡x2 黄金积分x30 '],
    ['points of another player and the props after them are not shown', 1, { ac: 2, g: 30, fc: 1 }, ['ac', 'ac'], '瞄准卡x2 '],
    ['at most eight of one kind', 0, { ac: 12 }, Array(8).fill('ac'), '瞄准卡x12 '],
    ['an unknown prop', 0, { zz9: 1 }, [], ''],
    ['only amounts with their own animation', 0, { c: 500, s: 3, e: 9, sjs: 1, ac: 0 }, [], ''],
  ])('%s', async (_, seat, award, drops, caption) => {
    const { layer, node, flights } = await playOver();
    GameModel.allPlayerBoardInfo = [Object.assign(new KKPLAYERBOARDINFO(), { player_id: idOf(0), canon_mul: 1 })];
    layer.createProps(seat, AT, award);
    advance(100);
    expect(icons(flights)).toEqual(drops);
    expect(texts(node).join('').replace(/<.*?>/g, '')).toBe(caption);
    advance(2400);
    expect(texts(node)).toEqual([]);
    advance(3000);
    expect(icons(flights)).toEqual([]);
  });

  it('tickets have no caption', async () => {
    const { layer, node, flights } = await playOver();
    layer.createProps(0, AT, { ec: 2, ac: 1 });
    advance(100);
    expect(icons(flights)).toHaveLength(3);
    expect(texts(node)).toEqual([]);
  });

  it('points fly to the lottery if the room has one', async () => {
    const { layer, flights } = await playOver();
    ViewModel.gameNaviItemPos = [{ name: 'pointLottery', pos: { x: 52, y: 400 } }];
    const heard = hear('NTF_SHOW_LOTTERY_BTN_ACTION');
    layer.createProps(0, AT, { g: 5 });
    advance(2500);
    expect(heard).toHaveLength(1);
    const end = follow(flights.children.find(child => child.name === 'g')!);
    expect(Math.hypot(end.x - 52, end.y - 400)).toBeLessThan(60);
  });
});
