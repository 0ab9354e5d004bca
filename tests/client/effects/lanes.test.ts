import { expect, test } from 'vitest';
import { contains, Digits, type Node, type Rect, RichText, scene, view } from '#engine';
import { prompt } from '#fish/Common/prompt';
import { AppEvent } from '#fish/Core/AppEvent';
import { MainLayer } from '#fish/MainLayer';
import { GameModel } from '#fish/Models/GameModel';
import { ViewModel } from '#fish/Models/ViewModel';
import { GameGiftPackItem } from '#fish/View/Game/FunctionItem/GameGiftPackItem';
import { GameLotteryItem } from '#fish/View/Game/FunctionItem/GameLotteryItem';
import { GameUpgradeItem } from '#fish/View/Game/FunctionItem/GameUpgradeItem';
import { GameWarheadItem } from '#fish/View/Game/FunctionItem/GameWarheadItem';
import { screenToField } from '#fish/View/Game/positions';
import { overlap } from '#fish/View/Game/Spot';
import { WorldBossBingo } from '#fish/View/Game/WorldBoss/WorldBossBingo';
import { WorldBossStone } from '#fish/View/Game/WorldBoss/WorldBossStone';
import { WorldBossStoneBingo } from '#fish/View/Game/WorldBoss/WorldBossStoneBingo';
import { PromptTextBar } from '#main/Common/PromptTextBar';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { startPlayer } from '../support/atTable.ts';
import { withoutEvents } from '../support/backstage.ts';
import { preload } from '../support/seating.ts';

async function seated(width = 1280, seat = 0) {
  await preload(/game\/prefabVORN\/prefab/);
  const player = await startPlayer({ width });
  player.dev('seat', { no: seat });
  await player.enter(1100);
  withoutEvents(player.game);
  await player.until(() => player.all(GameWarheadItem).length && player.all(GameGiftPackItem)[0]?.row.children.length);
  await player.until(() => !player.find('prefab_fish_coming'));
  const { effects } = player.all(MainLayer)[0];
  const catches = (winner: number, bingo: number, co: number): void =>
    effects.fishBinggo({
      fType: 402,
      fPos: { x: 400, y: 300 },
      fishName: '杰克章',
      health: 300,
      score: 300,
      mul: 1,
      isCrown: false,
      isKing: false,
      player: winner,
      userId: player.id,
      bingo,
      co,
    });
  return { player, effects, catches };
}

/** The part of a label's box that contains the digits. */
const inked = ({ x, y, width, height }: Rect): Rect => ({
  x: x + 4,
  y: y + 0.2 * height,
  width: width - 8,
  height: 0.6 * height,
});
/** The box of a number with some space beside it, because two close numbers look like one. */
const beside = (box: Rect): Rect => ({ ...box, x: box.x - 20, width: box.width + 40 });
const drawn = (node = scene.root): Node[] => [
  node,
  ...node.children.toSorted((a, b) => a.z - b.z).flatMap(child => drawn(child)),
];

test.each([
  [1280, 0, 'before'],
  [1280, 2, 'after'],
  [1558, 1, 'after'],
  [1558, 3, 'before'],
  [960, 0, 'after'],
  [960, 3, 'before'],
])(
  'at a busy table in a window with a width of %i, seen from seat %i, no text covers another one if drawers open %s the wins',
  async (width, seat, when) => {
    const { player, effects, catches } = await seated(width, seat);
    const [upgrade] = player.all(GameUpgradeItem);
    const [gifts] = player.all(GameGiftPackItem);
    const [lottery] = player.all(GameLotteryItem);
    const [warheads] = player.all(GameWarheadItem);
    const open = (): void => {
      for (const drawer of [upgrade, gifts, lottery]) drawer.showBg();
      warheads.onClickItem();
      player.press('selectBtn');
      player.pass(400);
    };

    if (when === 'before') open();
    for (const winner of [0, 1, 2, 3]) catches(winner, 1, 128_000);
    prompt('暂无礼包');
    player.pass(500);
    for (const x of [10, 250, view.width / 2, view.width - 10]) effects.createMoney(seat, screenToField({ x, y: 400 }), 9000, 3);
    effects.createProps(seat, screenToField({ x: view.width - 5, y: 300 }), { o: 20, st: 3 });
    catches(seat, 3, 3_000_000);
    player.pass(100);
    if (when === 'after') open();
    else player.pass(500);

    const numbers = player.all(Digits, effects.node).filter(({ node }) => node.live && node.parent!.visible);
    const captions = player.all(RichText, effects.node).map(({ node }) => node.worldBox());
    const read = [
      ...numbers.map(({ node }) => inked(node.worldBox())),
      ...captions,
      player.all(PromptTextBar)[0].node.worldBox(),
    ];
    const panels = [upgrade.imgBg.children[0], gifts.layoutBg, lottery.imgBg.children[0], warheads.whBg, player.find('naviBg')!];
    const panelBoxes = panels.map(panel => panel.worldBox());
    const boxes = [...read, ...panelBoxes];
    expect([numbers.length, captions.length]).toEqual([9, 1]);
    // the amount of the player's own boss is in the middle, even above an open panel
    const boss = read[numbers.findIndex(({ text }) => text === '3000000')];
    const collide = (a: Rect, b: Rect): boolean => overlap(a, b) && !(a === boss && panelBoxes.includes(b));
    expect(read.flatMap((a, i) => boxes.slice(i + 1).flatMap(b => (collide(a, b) ? [[a, b]] : [])))).toEqual([]);
    const lines = read.slice(0, numbers.length).map(beside);
    expect(lines.flatMap((a, i) => lines.slice(i + 1).flatMap(b => (overlap(a, b) ? [[a, b]] : [])))).toEqual([]);
    expect(read.filter(({ x, width }) => x < 0 || x + width > view.width)).toEqual([]);
  },
);

test.each([
  [0, 'before'],
  [1, 'after'],
  [2, 'after'],
])('the multiple of a lucky bet at seat %i never covers the amount of a win that is shown %s it', async (seat, when) => {
  const { player, effects, catches } = await seated();
  if (when === 'before') catches(seat, 1, 128_000);
  effects.onFatalStart(seat, 0, 3);
  effects.onFatalStart(seat, 0, 5);
  if (when === 'after') catches(seat, 1, 128_000);
  player.pass(500);
  const [win, ...multiples] = player
    .all(Digits, effects.node)
    .sort((a, b) => b.text.length - a.text.length)
    .map(({ node }) => node.worldBox());
  expect(multiples).toHaveLength(2);
  expect(multiples.filter(box => overlap(box, win))).toEqual([]);
});

test('a prompt is shown in the middle unless there is a celebration', async () => {
  const { player, catches } = await seated();
  prompt('暂无礼包');
  player.pass(300);
  const [{ node }] = player.all(PromptTextBar);
  expect(contains(node.worldBox(), { x: 640, y: 360 })).toBe(true);
  catches(GameModel.myRealSeat, 3, 500);
  player.pass(100);
  expect(node.y).toBeLessThan(view.height / 3);
});

test('coins and props fly below plates and drawers, barrels are below drawers, and pop-ups of a seat are above them', async () => {
  const { player, effects } = await seated();
  effects.createMoney(0, { x: 600, y: 400 }, 500, 3);
  effects.createProps(0, { x: 600, y: 400 }, { ac: 1 });
  player.press(player.panel()!.headNode);
  player.press(player.panel()!.turretTouch);
  await player.until(() => player.find('btn_pow') && player.panel()!.roleDetail);
  const names = drawn().map(({ name }) => name);
  const order = ['gameLayer', 'coin_gold', 'ac', 'turret', 'whBg', 'money', 'prefab_game_userinfo', 'btn_pow'];
  expect([...new Set(names.filter(name => order.includes(name)))]).toEqual(order);
});

test('the relief chest closes the buttons around the turret, and moves away when they or a drawer open below it', async () => {
  const { player, effects } = await seated(1558);
  player.press(player.panel()!.turretTouch);
  await player.until(() => player.find('btn_pow'));
  effects.fishCreateAlmsBtn({ a: 1000 });
  await player.until(() => player.find('getAwardBtn'));
  expect(player.find('btn_pow')).toBeNull();
  const isCoveredBy = (part: Node) => overlap(player.find('getAwardBtn')!.worldBox(), part.worldBox());
  player.press(player.panel()!.turretTouch);
  await player.until(() => player.find('btn_change'));
  expect(isCoveredBy(player.find('btn_change')!)).toBe(false);
  const [warheads] = player.all(GameWarheadItem);
  warheads.onClickItem();
  player.pass(500);
  expect(isCoveredBy(warheads.whBg)).toBe(false);
  // the sign of a player without money is on the turret
  expect(isCoveredBy(player.panel()!.turretTouch)).toBe(false);
});

test("the award of another player's warhead is small enough to leave this player's drawers visible", async () => {
  const { player, effects } = await seated(1558);
  effects.fishWarheadBinggo({ player: 3, userId: player.id, co: 100_000, award: 5_000_000 });
  player.pass(3500);
  const plate = player.find('numNode')!.parent!.children[0].worldBox();
  expect(plate.x).toBeGreaterThan(ViewModel.getGameNaviItemPosByName('giftPack')!.x + 30);
});

test("the sea god's awards move away from an opening drawer and from each other, and the stones stay in their slots", async () => {
  await preload(/game\/prefabVORN\/worldBoss\/prefab/);
  const { player, effects } = await seated();
  dispatchEvent(AppEvent.NTF_WORLD_BOSS_STONE_AWARD, { u: player.id, m: 1_234_000 });
  player.pass(2500);
  const [stones] = player.all(WorldBossStoneBingo);
  const first = stones.node.worldBox();
  const [warheads] = player.all(GameWarheadItem);
  warheads.onClickItem();
  player.pass(2000);
  dispatchEvent(AppEvent.NTF_SHOW_WORLD_BOSS_AWARD_BINGO, { u: player.id, n: 2_345_000 });
  player.pass(1500);

  expect(stones.node.worldBox()).not.toEqual(first);
  const [draw] = player.all(WorldBossBingo);
  const boxes = [stones.numNode.node, draw.num!.node, warheads.whBg].map(node => node.worldBox());
  expect(boxes.flatMap((a, i) => boxes.slice(i + 1).filter(b => overlap(a, b)))).toEqual([]);
  const landed = player.all(WorldBossStone, effects.node).map(({ node }) => node.toWorld({ x: 0, y: 0 }));
  expect(landed).toEqual([0, 1, 2].map(colour => stones.getStoneWorldPos(colour)));
});
