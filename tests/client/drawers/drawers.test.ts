import { expect, test } from 'vitest';
import { type Component, type Node, now, type Point } from '#engine';
import { find, key } from '#engine/testing';
import { FishFuncUnlock } from '#fish/Common/FishFuncUnlock';
import { ENUM_GAME_BUBBLE_TYPE, ENUM_NEW_PLAYER_GUIDE_ID } from '#fish/Core/AppDef';
import { FishStorageModel } from '#fish/Models/FishStorageModel';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { NewPlayerGuideModel } from '#fish/Models/NewPlayerGuideModel';
import { FortuneDialog } from '#fish/View/Fortune/FortuneDialog';
import { GameCollarBeanItem } from '#fish/View/Game/FunctionItem/GameCollarBeanItem';
import { GameGiftPackItem } from '#fish/View/Game/FunctionItem/GameGiftPackItem';
import { GameLotteryItem } from '#fish/View/Game/FunctionItem/GameLotteryItem';
import { GameWarheadItem } from '#fish/View/Game/FunctionItem/GameWarheadItem';
import { LeaveUpAward } from '#fish/View/Game/LeaveUp/LeaveUpAward';
import { GameUnlockNewScene } from '#fish/View/Game/Tips/GameUnlockNewScene';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { FUNS } from '#server/account/funs';
import { unlockAward } from '#server/account/unlocks';
import { ROOMS } from '#server/room/rooms';
import { type Player, SEA, startPlayer } from '../support/atTable.ts';
import { withoutEvents } from '../support/backstage.ts';
import { hand, shownTo } from '../support/player.ts';

async function seated(multiple = 1000): Promise<Player> {
  const player = await startPlayer({ multiple });
  await player.enter(1100);
  withoutEvents(player.game);
  player.pass(500);
  return player;
}
function tapTab(player: Player, drawer: Node): void {
  player.press(drawer.child('tab')!);
  player.pass(400);
}
function shoot(player: Player, fish: Point): void {
  for (let shots = 0; shots < 12; shots++) {
    player.press(fish);
    player.pass(250);
  }
}

test('the gift drawer shows the offers or that there are none, and closes when the player taps outside', async () => {
  const player = await seated();
  const [{ node, layoutBg, row }] = player.all(GameGiftPackItem);
  await player.until(() => row.children.length);
  tapTab(player, node);
  expect(layoutBg.x).toBe(row.width + 20);
  player.press(SEA);
  player.pass(400);
  expect(layoutBg.x).toBe(-10);

  HallModel.setGiftPackList([]);
  dispatchEvent('NTF_UPDATE_GIFT_PACK_LIST');
  player.pass(400);
  tapTab(player, node);
  await shownTo(player, '暂无礼包');
  expect(layoutBg.x).toBe(-10);
});

test.each<[string, (player: Player) => Component, panel: string]>([
  ['tasks', player => player.all(GameCollarBeanItem)[0], 'layoutBg'],
  ['gifts', player => player.all(GameGiftPackItem)[0], 'layoutBg'],
  ['warheads', player => player.all(GameWarheadItem)[0], 'whBg'],
])(
  'the drawer with %s stays open if a thumb is lifted that was already firing, and opens directly after a shot',
  async (_, drawer, name) => {
    const player = await seated();
    const { node } = drawer(player);
    const panel = find(name, node)!;
    const closed = panel.x;
    player.touch.start(9, SEA);
    player.pass(1000);
    tapTab(player, node);
    player.touch.end(9, SEA);
    player.pass(400);
    expect(panel.x).toBeGreaterThan(closed);
    player.press(SEA);
    player.pass(400);
    expect(panel.x).toBe(closed);
    player.press(SEA);
    tapTab(player, node);
    expect(panel.x).toBeGreaterThan(closed);
  },
);

test('opening one of the two lowest drawers closes the other', async () => {
  const player = await seated();
  const [beans] = player.all(GameCollarBeanItem);
  const [warheads] = player.all(GameWarheadItem);
  const open = () => [beans.layoutBg.x > 100, warheads.whBg.x >= 0];
  tapTab(player, beans.node);
  tapTab(player, warheads.node);
  expect(open()).toEqual([false, true]);
  tapTab(player, beans.node);
  expect(open()).toEqual([true, false]);
  // the buttons around the turret need the same space
  player.press('turretTouch');
  await player.until(() => player.find('btn_pow'));
  player.pass(400);
  expect(open()).toEqual([false, false]);
});

test('a drawer that opens by itself closes again and keeps its red dot, but one that the player opens stays open', async () => {
  const player = await seated();
  const [lottery] = player.all(GameLotteryItem);
  const seen = () => [lottery.imgBg.x > 0, lottery.redDot.active];
  expect(seen()).toEqual([false, false]);
  player.dev('gold-points');
  player.pass(1000);
  expect(seen()).toEqual([true, true]);
  player.pass(9000);
  expect(seen()).toEqual([false, true]);
  tapTab(player, lottery.node);
  player.pass(9000);
  expect(seen()).toEqual([true, true]);
});

test('a drawer that slides under a tapping finger sells nothing until the player pauses or opens it with its tab', async () => {
  const player = await startPlayer({ multiple: 300 });
  await player.enter(1100);
  withoutEvents(player.game);
  await player.until(() => player.find('canNotUpNode')?.live);
  const drawer = player.find('prefab_game_upGrade_item')!;
  tapTab(player, drawer);
  const fish = player.find('canNotUpNode')!.toWorld();
  tapTab(player, drawer);
  const asked = player.hear('REQ_UNLOCK_MULTIPLE');
  player.touch.start(1, SEA);
  player.dev('money', { user: player.id, key: 'o', amount: 1000 });
  // the next catch tells the client about the shells
  player.dev('catch');
  shoot(player, fish);
  expect([player.find('canUpNode')!.live, asked.length]).toEqual([true, 0]);
  tapTab(player, drawer);
  tapTab(player, drawer);
  player.press(fish);
  expect(asked).toHaveLength(1);

  // the next multiple has another price
  await player.until(() => HallModel.getMyMul() > 300);
  shoot(player, fish);
  expect(asked).toHaveLength(1);
  player.pass(500);
  player.press(fish);
  expect(asked).toHaveLength(2);
});

test('a button that has slid in reacts to a player who goes on tapping it, while the other thumb fires', async () => {
  const player = await startPlayer({ multiple: 300 });
  await player.enter(1100);
  withoutEvents(player.game);
  await player.until(() => player.find('canNotUpNode')?.live);
  const asked = player.hear('REQ_UNLOCK_MULTIPLE');
  player.dev('money', { user: player.id, key: 'o', amount: 1000 });
  // the next catch tells the client about the shells
  player.dev('catch');
  player.touch.start(1, SEA);
  await player.until(() => player.find('canUpNode')!.live);
  player.pass(350);
  for (let taps = 0; taps < 6 && !asked.length; taps++) {
    player.hold(SEA, 50);
    player.press('canUpNode');
  }
  expect(asked).toHaveLength(1);
});

test('warheads that slide under a tapping finger, because a guide shows them, are not exchanged', async () => {
  const player = await startPlayer({ ready: ({ dev }) => dev('money', { key: 'whb', amount: 100 }) });
  await player.enter(1100);
  const drawer = player.find('prefab_game_warhead_item')!;
  tapTab(player, drawer);
  const fish = player.find('whs')!.toWorld();
  tapTab(player, drawer);
  FishStorageModel.warheadExchgTime = now();
  const asked = player.hear('WEB_GAME_EXCHANGE_WARHEAD');
  const id = ENUM_NEW_PLAYER_GUIDE_ID.warheadSyn;
  NewPlayerGuideModel.guideList = [{ id, name: '', force: false, stage: 5, dostage: 1 }];
  NewPlayerGuideModel.addNeedUnForceGuide(id);
  await player.until(hand);
  shoot(player, fish);
  expect(asked).toEqual([]);
  player.pass(500);
  player.press(fish);
  expect(asked).toHaveLength(1);
});

test('the countdown to a boss and the gift drawer don’t overlap', async () => {
  const player = await startPlayer({ multiple: 10_000 });
  await player.enter(1100);
  withoutEvents(player.game);
  HallModel.setGiftPackList(HallModel.getGiftPackListBySubPositon(0));
  dispatchEvent('NTF_UPDATE_GIFT_PACK_LIST');
  const [{ node, layoutBg }] = player.all(GameGiftPackItem);
  const countdown = () => player.find('prefab_hsjl_time');
  tapTab(player, node);
  expect(layoutBg.x).toBeGreaterThan(0);
  GameModel.worldBossTime = { countdown: 75 };
  dispatchEvent('NTF_OPEN_WORLD_BOSS_COME_TIME');
  await player.until(countdown);
  player.pass(1200);
  expect([layoutBg.x, countdown()!.live]).toEqual([-10, true]);
  tapTab(player, node);
  expect(countdown()?.live ?? false).toBe(false);
  player.press(SEA);
  player.pass(400);
  expect(countdown()!.live).toBe(true);
});

test('several celebrations at the same time are shown one after another', async () => {
  const player = await seated();
  dispatchEvent('VIEW_OPEN_UPGRADE_AWARD', { level: 3, awardInc: { ac: 1 } });
  dispatchEvent('VIEW_OPEN_FUNC_UNLOCK', 'auto_shot_multiple');
  await player.until(() => player.all(LeaveUpAward).length && player.all(FishFuncUnlock).length);
  const [[level], [unlock]] = [player.all(LeaveUpAward), player.all(FishFuncUnlock)];
  player.pass(500);
  expect([level.node.visible, unlock.node.visible]).toEqual([true, false]);
  player.press(player.labelled('确认', level.node));
  player.pass(500);
  expect(unlock.node.visible).toBe(true);
});

test('the back key does not close a celebration that is still waiting', async () => {
  const player = await seated();
  dispatchEvent('VIEW_OPEN_UPGRADE_AWARD', { level: 3, awardInc: { ac: 1 } });
  await player.until(() => player.all(LeaveUpAward).length);
  dispatchEvent('NTF_OPEN_CHANGE_SCENE', { multiple: 100, room_id: 1101, room_name: '沿海码头', type: '' });
  await player.until(() => player.all(GameUnlockNewScene).length);
  key('back');
  expect(player.all(GameUnlockNewScene)).toHaveLength(1);
});

test.each([
  ['the least money for the new room', 0, /可以去.*深海探险/],
  ['one bean less', 1, /有.*80万.*游戏豆/],
])('a player who unlocks a room at the table, and then has %s, reads how to enter it', async (_, lacks, text) => {
  const player = await startPlayer({ multiple: 800, beans: ROOMS[3]!.assets - unlockAward(800, 1000) - lacks });
  player.record.conch = 1000;
  await player.enter(1100);
  dispatchEvent('REQ_UNLOCK_MULTIPLE', 1000);
  await player.until(() => player.all(GameUnlockNewScene).length);
  expect(player.all(GameUnlockNewScene)[0].words.text).toMatch(text);
});

test.each([
  [{}, '今日登录游戏'],
  [{ daily_task_multiple: 100 }, '每领一次在线奖励，礼金增加1888游戏豆，每月可领一次'],
  [{ fortune_multiple: 100 }, '炮台倍率达到100即可开启该功能'],
  [{ fortune_multiple: undefined }, '该功能暂未开放，敬请期待！'],
])('the fortune button opens what a new player has unlocked, with the thresholds %j: %s', async (funs, text) => {
  const player = await seated(50);
  HallModel.saveHallSwitch({ funs: { ...FUNS, ...funs } });
  const drawer = player.all(GameCollarBeanItem)[0];
  drawer.refreshView();
  tapTab(player, drawer.node);
  player.press('btn_fortune');
  await shownTo(player, text);
});

test('the tutorial’s hand leads from the tab to the daily tasks', async () => {
  const player = await seated();
  const { dailyTask: id } = ENUM_NEW_PLAYER_GUIDE_ID;
  player.record.marks[`guide${id}`] = 0;
  NewPlayerGuideModel.guideList = [{ id, name: '', force: false, stage: 2, dostage: 0 }];
  NewPlayerGuideModel.addNeedUnForceGuide(id);
  for (const stage of [1, 2]) {
    await player.until(() => hand());
    player.pass(400);
    player.press(player.find('unForceGuide')!.toWorld());
    await player.until(() => player.record.marks[`guide${id}`] === stage);
  }
  await player.until(() => player.all(FortuneDialog).length);
  expect(hand()).toBeNull();
});

test('a hint waits while the lottery drawer is open, and leads to its page', async () => {
  const player = await seated();
  player.dev('gold-points');
  player.pass(500);
  GameModel.addGameBubbleType(ENUM_GAME_BUBBLE_TYPE.wish);
  const bubble = player.all(GameCollarBeanItem)[0].node.child('bubbleNode')!;
  expect(bubble.active).toBe(false);
  tapTab(player, player.find('prefab_game_lottery_item')!);
  expect(bubble.active).toBe(true);
  const asked = player.hear('WEB_GET_WISH_INFO');
  player.press(bubble);
  await player.until(() => player.all(FortuneDialog).length);
  expect(asked[0]).toEqual(['WEB_GET_WISH_INFO', false]);
});

test('if two drawers are open, the later one is on top', async () => {
  const player = await seated();
  const [beans, warheads] = ['prefab_game_collar_bean_item', 'prefab_game_warhead_item'].map(name => player.find(name)!);
  tapTab(player, warheads);
  tapTab(player, beans);
  player.press('btn_fortune');
  await player.until(() => player.all(FortuneDialog).length);
});

test.each([
  ['on a drawer that closes', 'upGrade', 'prefab_game_upGrade_item'],
  ['under another drawer', 'dailyTask', 'prefab_game_warhead_item'],
] as const)('the hand of a guide is hidden %s, instead of being cut off', async (_, guide, name) => {
  const player = await seated(100);
  const drawer = player.find(name)!;
  const id = ENUM_NEW_PLAYER_GUIDE_ID[guide];
  NewPlayerGuideModel.guideList = [{ id, name: '', force: false, stage: 1, dostage: 0 }];
  NewPlayerGuideModel.addNeedUnForceGuide(id);
  await player.until(hand);
  player.pass(500);
  tapTab(player, drawer);
  expect(hand()).toBeNull();
  tapTab(player, drawer);
  expect(hand()).not.toBeNull();
});

test('the first rudder doesn’t remove the hand of another guide in a room without ships', async () => {
  const player = await seated();
  const { changeShip, dailyTask } = ENUM_NEW_PLAYER_GUIDE_ID;
  NewPlayerGuideModel.guideList = [changeShip, dailyTask].map(id => ({ id, name: '', force: false, stage: 2, dostage: 0 }));
  NewPlayerGuideModel.addNeedUnForceGuide(dailyTask);
  await player.until(hand);
  // the room offers its guides once more after entering
  player.pass(3000);
  NewPlayerGuideModel.addNeedUnForceGuide(changeShip, true);
  player.pass(3000);
  expect(hand()).not.toBeNull();
});

test.each([
  ['the pirate ship, in a room without ships', ENUM_NEW_PLAYER_GUIDE_ID.changeShip, 1, 0],
  ['making a warhead, after the dialog was closed', ENUM_NEW_PLAYER_GUIDE_ID.warheadSyn, 5, 2],
])('a guide that can’t be shown does not block the next one: %s', async (_, id, stage, dostage) => {
  const player = await seated();
  const { dailyTask } = ENUM_NEW_PLAYER_GUIDE_ID;
  NewPlayerGuideModel.guideList = [
    { id, name: '', force: false, stage, dostage },
    { id: dailyTask, name: '', force: false, stage: 2, dostage: 0 },
  ];
  for (const each of [id, dailyTask]) NewPlayerGuideModel.addNeedUnForceGuide(each);
  await player.until(() => NewPlayerGuideModel.curRunUnForceGuideId === dailyTask);
  expect(NewPlayerGuideModel.bExsitNeedUnForceGuide(id)).toBe(true);
});
