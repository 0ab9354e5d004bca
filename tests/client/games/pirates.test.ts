import { expect, test } from 'vitest';
import { ENUM_PIRTRE_TYPE, FISH } from '#fish/Core/AppDef';
import { MainLayer } from '#fish/MainLayer';
import { GameModel } from '#fish/Models/GameModel';
import { onAckPirateShip, onNtfTreasureMap } from '#fish/Net/Socket/pirates/handlers';
import { FishComing } from '#fish/View/Game/Binggo/FishComing';
import { getFishPos } from '#fish/View/Game/Fish/finding';
import { PirateTreasureDlg } from '#fish/View/Game/pirateTreasure/PirateTreasureDlg';
import { PirTreSeekView } from '#fish/View/Game/pirateTreasure/PirTreSeekView';
import { overlap, Spot } from '#fish/View/Game/Spot';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { PIRATE_ROOM } from '#server/pirates/loot';
import { startPlayer } from '../support/atTable.ts';
import { UNDISTURBED, withoutEvents } from '../support/backstage.ts';
import { closeDialogs, press, sees, shown } from '../support/player.ts';

async function inHarbour(rudders: number, pieces: number, seat = 0, latency = 0) {
  const player = await startPlayer({ beans: 1_000_000, latency, server: UNDISTURBED });
  player.dev('seat', { no: seat });
  player.dev('pirates', { user: player.id, rudders, pieces });
  await player.enter(PIRATE_ROOM);
  await player.until(() => player.find('callBtn'));
  player.pass(1500);
  return player;
}

test.each([0, 2])('a player at seat %i selects a ship, calls it and is paid', async seat => {
  const player = await inHarbour(110, 0, seat);
  player.press('changeBtn');
  await shown('黑金霸王号');
  press('黑金霸王号');
  await shown('110 / 100');
  closeDialogs();

  const [hits, over, catches] = [player.hear('NTF_SHIP_HIT'), player.hear('NTF_SHIP_OVER'), player.hear('NTF_PLAYER_CATCH_FISH')];
  const [before] = player.money();
  player.press('callBtn');
  await shown('10 / 100');
  player.press('callBtn');
  await shown('请勿频繁开船');
  await shown('海盗积分：');
  player.pass(2500);
  const { c } = over[0]![1];
  expect(hits.map(([, station]) => station)).toEqual([1, 2, 3, 4, 5]);
  expect(catches.length).toBeGreaterThan(0);
  expect(player.amounts()).toContain(String(c));
  player.pass(4000);
  expect(player.money()).toEqual(Array(3).fill(before + c));
  player.press('callBtn');
  await shown('船舵数量不足');

  onAckPirateShip({ result_id: 1, a: 3, id: 1, message: '不行' });
  await shown('不行');
  expect(GameModel.curSelPirateInfo.id).toBe(2);
});

test('on a slow line, the tab that was tapped last opens', async () => {
  const player = await inHarbour(10, 10, 0, 700);
  player.press('changeBtn');
  await shown('黑金霸王号');
  const { pages } = player.all(PirateTreasureDlg)[0];
  for (const tag of [ENUM_PIRTRE_TYPE.seek, ENUM_PIRTRE_TYPE.rank, ENUM_PIRTRE_TYPE.seek]) {
    player.press(pages.tabs[tag].node);
    player.pass(600);
  }
  player.pass(3000);
  expect(pages.chosen).toBe(ENUM_PIRTRE_TYPE.seek);
});

test('arrows switch between the task and the ship, and are only visible if there is a ship', async () => {
  const player = await inHarbour(0, 0);
  const ship = player.find('prefab_room_top_pirate_treasure')!;
  for (const arrow of ['turnRight', 'turnRight', 'turnLeft', 'turnLeft']) {
    const wasInFront = ship.x === 0;
    player.press(arrow);
    player.pass(1500);
    expect(Math.abs(ship.x)).toBe(wasInFront ? 320 : 0);
  }
  await player.leave();
  await player.enter(1100);
  await player.until(() => player.find('topBtn'));
  expect(player.find('turnLeft')?.live).toBeFalsy();
});

test.each([
  ['another panel is not called before he pauses', 'panel', 0],
  ['its button is called', 'button', 1],
  ['the place where its button arrives is called', 'place', 1],
])('a ship that slides in while the player keeps tapping %s', async (_, target, called) => {
  const player = await inHarbour(0, 0);
  const ship = player.find('callBtn')!;
  while (player.find('prefab_room_top_pirate_treasure')!.x !== 0) {
    player.press('turnRight');
    player.pass(1500);
  }
  const at = ship.toWorld();
  player.press('turnLeft');
  player.pass(1500);
  const calls = player.hear('REQ_PIRATE_SHIP');
  if (target === 'panel') player.press(at);
  player.dev('pirates', { user: player.id, rudders: 20, pieces: 0 });
  await player.until(() => sees('20 / 20'));
  if (target !== 'panel') player.pass(400);
  for (let taps = 0; taps < 12 && !calls.length; taps++) {
    player.press(target === 'button' ? ship : at);
    player.pass(250);
  }
  expect([ship.toWorld().x, calls.length]).toEqual([at.x, called]);
  player.pass(500);
  player.press(at);
  expect(calls).toHaveLength(1);
});

test.each([1, 4])('a voyage is paid once, even if the connection is lost after stop %i', async station => {
  const player = await inHarbour(20, 0);
  const [hits, over] = [player.hear('NTF_SHIP_HIT'), player.hear('NTF_SHIP_OVER')];
  const [before] = player.money();
  player.press('callBtn');
  await player.until(() => hits.length === station);
  player.pass(100);
  dispatchEvent('VIEW_SHOW_RECONNECT');
  await shown('海盗积分：');
  player.pass(6000);
  expect([over.length, sees('0 / 20'), player.find('prefab_pirate_ship_1')]).toEqual([1, true, null]);
  expect(player.money()).toEqual(Array(3).fill(before + over[0]![1].c));
});

test('a voyage is paid if the server is stopped meanwhile', async () => {
  const player = await inHarbour(20, 0);
  const [before] = player.money();
  player.press('callBtn');
  await player.until(() => !player.record.props['sr']);
  player.game.close();
  expect(player.record.bean).toBeGreaterThan(before + 9000);
});

test.each([
  ['one banner is', 1],
  ['two banners are', 2],
])('%s shown below the button of a complete map', async (_, banners) => {
  const player = await inHarbour(0, 9);
  const { effects } = player.all(MainLayer)[0];
  for (let i = 0; i < banners; i++) effects.onFishTideComing();
  await player.until(() => player.all(FishComing).length === banners);
  const button = player.find('treBtn')!.worldBox();
  expect(player.all(FishComing).filter(({ node }) => overlap(Spot.of(node).area, button))).toEqual([]);
});

test('a complete map leads to a treasure that can be replaced, is kept until later, claimed and ranked', async () => {
  const player = await inHarbour(0, 13);
  const page = () => player.all(PirTreSeekView)[0]!;
  const cells = () => page().awardLayer.children.map(cell => player.texts(cell));
  const lit = () => page().lightMaps.map(piece => piece.active);
  player.press('treBtn');
  await shown('开始探秘');
  press('开始探秘');
  await shown('还可以探秘2次');
  player.pass(1000);
  press('不收重探');
  await shown('点错了');
  press('确定');
  await shown('还可以探秘1次');
  const found = cells();

  onNtfTreasureMap({ a: 3, u: player.id + 1, w: { c: 1 }, f: {} });
  expect(GameModel.treasureInfo.award).not.toEqual({});
  const reopen = async (text: string) => {
    closeDialogs();
    dispatchEvent('REQ_TREASURE_MAP', { a: 0 });
    await shown(text);
    player.pass(1000);
  };
  // a player who has closed the page can open it again
  closeDialogs();
  player.pass(500);
  player.press('treBtn');
  await shown('还可以探秘1次');
  player.pass(1000);
  expect(cells()).toEqual(found);

  const [before] = player.money();
  const chips = GameModel.treasureInfo.award!['c']!;
  press('收下奖励');
  await shown('再收集5张');
  expect(player.money().slice(0, 2)).toEqual([before + chips, before + chips]);
  const four = lit();
  await reopen('再收集5张');
  expect([lit(), four.filter(Boolean).length]).toEqual([four, 4]);

  press('海盗宝藏榜');
  await shown('(第1名)');
  expect(sees('无人上榜')).toBe(true);
  player.press('headBtn');
  await shown('玩家昵称:');
});

test('a response for another tab does not change the page', async () => {
  const player = await inHarbour(20, 0);
  player.press('changeBtn');
  await shown('疾风号');
  const dlg = player.all(PirateTreasureDlg)[0]!;
  const turns = player.hear('VIEW_OPEN_PIRATE_TREASURE_DLG');
  dlg._onClickSelectButton(ENUM_PIRTRE_TYPE.rank);
  dlg._onClickSelectButton(ENUM_PIRTRE_TYPE.seek);
  dlg.selectType(ENUM_PIRTRE_TYPE.rank);
  expect([turns.length, dlg.pages.chosen]).toEqual([0, ENUM_PIRTRE_TYPE.call]);
});

test('thief fish drop rudders and the galleon drops map pieces, which the bar counts', async () => {
  const player = await inHarbour(0, 8);
  // a boss could shield the galleon
  withoutEvents(player.game);
  await player.hunt(152);
  await shown(`${player.record.props['sr']} / 20`);
  expect(player.record.props['sr']).toBeGreaterThan(0);

  const galleon = await player.meet(FISH.GALLEON);
  // with these numbers, the small fish in the way are caught, and half of the hits on the galleon win a map piece
  let drawn = 0;
  player.game.world.random = () => (++drawn % 2 ? 0.1 : 0.49);
  await player.until(() => {
    player.press(getFishPos(galleon));
    return player.find('treBtn')!.live;
  }, 20);
  expect(player.record.props['cbp']).toBe(9);
});
