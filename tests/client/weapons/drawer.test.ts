import { expect, test } from 'vitest';
import { AppEvent } from '#fish/Core/AppEvent';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { NewPlayerGuideModel } from '#fish/Models/NewPlayerGuideModel';
import { UnForceGuide } from '#fish/View/NewPlayerGuide/UnForceGuide';
import { ENUM_SELF_LOCATION } from '#main/Core/BaseDef';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { FEATURES } from '#server/features';
import { weapons } from '#server/weapons/index';
import { warheads } from '#server/weapons/warheads';
import { type Player, SEA, startPlayer } from '../support/atTable.ts';
import { shownTo } from '../support/player.ts';
import { drag, openDrawer, takeUp, throwAt } from './hands.ts';

async function seated(props: Record<string, number>): Promise<Player> {
  const player = await startPlayer();
  Object.assign(player.record.props, props);
  await player.enter(1100);
  return player;
}
async function inDialog(player: Player, title: string, ...buttons: string[]): Promise<void> {
  await shownTo(player, title);
  player.pass(400);
  for (const button of buttons) player.press(button);
}
const turretIsBack = (player: Player) => player.until(() => !player.find('prefab_N_bomb') && !player.find('aimIcon'), 16);

test('the player learns why a warhead can’t be used', async () => {
  const player = await seated({ whb: 1 });
  await openDrawer(player);
  for (const [key, auto, text] of [
    ['whb', true, '自动开炮中,不可使用弹头噢'],
    ['whs', false, '弹头道具不足'],
    ['whb', false, '请先尝试开炮再使用弹头功能'],
  ] as const) {
    GameModel.isAutoFire = auto;
    player.press(key);
    await shownTo(player, text);
  }
  player.press('whe');
  await inDialog(player, '能量不足', 'yes');
  await shownTo(player, '当前弹头能量不足，快去积攒一些吧！');
});

test('a player without money for a shot can throw a warhead at once, and then fire', async () => {
  const player = await startPlayer({ beans: 0 });
  player.record.props['whb'] = 1;
  await player.enter(1100);
  await openDrawer(player);
  player.press('whb');
  await player.until(() => player.find('aimIcon'));
  throwAt(player, SEA);
  await player.until(() => player.money()[0] > 0 && !player.find('prefab_N_bomb'));
  const fired = player.hear('NTF_PLAYER_SHOT_BULLET');
  player.press(SEA);
  await player.until(() => fired.length);
});

test.each<[string, (player: Player) => void]>([
  ['the tab', player => player.press('cancel')],
  ['15 s with touches beside the crosshair', player => drag(player, { x: 1000, y: 200 }, SEA)],
  [
    'a refused throw',
    player => {
      player.record.props['whb'] = 0;
      throwAt(player, SEA);
    },
  ],
])('%s brings the turret back, and nothing is paid', async (how, act) => {
  const player = await seated({ whb: 1 });
  await takeUp(player, 'whb');
  const thrown = player.hear('NTF_WAR_HEAD_LAUNCH');
  act(player);
  player.pass(1000);
  expect(!!player.find('prefab_N_bomb')).toBe(how.startsWith('15'));
  await turretIsBack(player);
  expect([thrown, player.find('cancel')!.active]).toEqual([[], false]);
});

test('a player who refuses the exchange is asked again, even with 今日不再提示', async () => {
  const player = await seated({ whb: 16 });
  player.press(SEA);
  await openDrawer(player);
  player.press('whs');
  await inDialog(player, '快速兑换', 'check', 'close');
  await openDrawer(player);
  player.press('whs');
  await shownTo(player, '快速兑换');
  expect(player.record.props['whb']).toBe(16);
});

test('a missing warhead can be exchanged and is then used; the question can be turned off for the day', async () => {
  const player = await seated({ whb: 16 });
  player.press(SEA);
  await openDrawer(player);
  expect(player.texts(player.find('whs')!)).toContain('可兑换');
  player.press('whs');
  await inDialog(player, '快速兑换', 'minus', 'yes');
  await shownTo(player, '兑换弹头数量不能少于一个');
  await inDialog(player, '快速兑换', 'plus', 'check', 'yes');
  for (const left of [11, 6]) {
    await player.until(() => player.find('aimIcon'));
    expect([HallModel.getMyPropNum('whb'), player.record.props['whb']]).toEqual([left, left]);
    throwAt(player, SEA);
    await turretIsBack(player);
    await openDrawer(player);
    player.press('whs');
  }
});

test.each([
  ['the exchange rates arrive late', { path: '/smallgame/exchangecfg', kind: 'slow', value: 1500 }],
  ['the first request for the recipes fails', { path: '/smallgame/synthesis/warhead/list/v1', kind: 'refuse' }],
])('the first tap on the energy opens the selection, even if %s', async (_, fault) => {
  const player = await startPlayer();
  player.dev('fault', fault);
  await player.enter(1100);
  await player.until(() => player.find('whBg'));
  player.pass(2000);
  await openDrawer(player);
  player.press('whe');
  await shownTo(player, '前往合成');
});

test('in the hall, warheads can be made from energy and from fragments', async () => {
  const player = await startPlayer();
  Object.assign(player.record.props, { whe: 1600, pwg: 25 });
  dispatchEvent(AppEvent.WEB_GET_WARHEAD_ENERGY_LIST, ENUM_SELF_LOCATION.hall);
  // silver is selected at first
  await inDialog(player, '前往合成', 'gold', 'yes');
  await inDialog(player, '500/1600', 'plus', 'plus', 'plus');
  await shownTo(player, '已达到最大值');
  player.press('yes');
  await shownTo(player, '合成成功');

  dispatchEvent(AppEvent.WEB_GET_WARHEAD_FRAG_LIST, 1107);
  await inDialog(player, '25个', 'ten', 'minus', 'plus', 'plus', 'yes');
  player.pass(500);
  const made = { whe: 100, whs: 3, pwg: 5, whg: 2 };
  expect(player.record.props).toMatchObject(made);
  expect(Object.keys(made).map(HallModel.getMyPropNum)).toEqual(Object.values(made));
  dispatchEvent(AppEvent.WEB_GET_WARHEAD_FRAG_LIST, 1107);
  await shownTo(player, '很遗憾碎片不足，无法合成');
});

test('the room’s tasks give the first warhead, and the tutorial shows how to use it and make another one', async () => {
  // without other weapons, because a harpoon from a fish that is caught by chance would block the warhead
  const features = FEATURES.map(feature => (feature === weapons ? { ...weapons, table: warheads } : feature));
  const player = await startPlayer({ server: { features } });
  const { record } = player;
  record.tasks = { 1100: { id: 3, fish: 119, target: 1, done: 1, award: { o: 1 } } };
  for (const id of [105, 106]) record.marks[`guide${id}`] = 0;
  NewPlayerGuideModel.guideList = [
    { id: 105, stage: 1, dostage: 0, force: false, name: '' },
    { id: 106, stage: 5, dostage: 0, force: false, name: '' },
  ];
  await player.enter(1100);
  const claim = async () => {
    const { id } = record.tasks![1100];
    await player.until(() => GameModel.topTaskInfo.status === 3);
    dispatchEvent(AppEvent.REQ_GET_TASK_AWARD, id);
    await player.until(() => GameModel.topTaskInfo.id === id + 1);
    player.pass(5000);
  };
  /** Taps where the tutorial's hand points, and waits until the hand has disappeared. */
  const follow = async () => {
    await player.until(() => player.all(UnForceGuide).length);
    player.pass(600);
    const [hand] = player.all(UnForceGuide);
    player.press(hand.node.toWorld());
    await player.until(() => !hand.node.valid);
  };

  await claim();
  const { fish, target } = record.tasks[1100];
  record.tasks[1100].done = target - 1;
  await player.hunt(fish);
  await claim();
  await follow();
  await takeUp(player, 'whb');
  throwAt(player, SEA);
  await turretIsBack(player);
  await claim();
  for (let stage = 1; stage <= 5; stage++) await follow();
  await player.until(() => player.find('aimIcon'));
  await claim();
  expect([record.marks['guide105'], record.marks['guide106'], record.tasks[1100].lesson]).toEqual([1, 5, undefined]);
});
