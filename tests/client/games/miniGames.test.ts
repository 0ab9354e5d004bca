import { expect, test, vi } from 'vitest';
import { resources } from '#engine';
import { expectFault, key } from '#engine/testing';
import { ENUM_FORTUNE_CAT_STATE, ENUM_THIEF_ITEM_TYPE } from '#fish/Core/AppDef';
import { GameModel } from '#fish/Models/GameModel';
import { onAckLuckCat, onNtfLuckyCat } from '#fish/Net/Socket/miniGames/handlers';
import { MidAutumnAnswer } from '#fish/View/Active/ActiveMidAutumn/MidAutumnAnswer';
import { FortuneCatDlg } from '#fish/View/Game/FortuneCat/FortuneCatDlg';
import { GameThiefElvesLayer } from '#fish/View/Game/ThiefElves/GameThiefElvesLayer';
import { ThiefElvesItem } from '#fish/View/Game/ThiefElves/ThiefElvesItem';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { FEATURES } from '#server/features';
import { RIDDLES } from '#server/miniGames/riddles';
import { weapons } from '#server/weapons/index';
import { type Player, SEA, startPlayer } from '../support/atTable.ts';
import { closeDialogs, press, sees, shown, unplug } from '../support/player.ts';

const CAT = 'prefab_fortune_cat_dlg';
const CAVE = 'prefab_game_thief_elves_layer';
const RIDDLE = 'prefab_active_midautumn_guess';

async function atSea() {
  // without weapons, because a harpoon from a fish that is caught by chance would pause auto fire
  const features = FEATURES.filter(feature => feature !== weapons);
  const player = await startPlayer({ beans: 1_000_000, server: { features } });
  await player.enter(1100);
  return player;
}
const comes = (player: Player, name: string, seconds = 10) => player.until(() => player.find(name), seconds);
const goes = (player: Player, name: string, seconds = 10) => player.until(() => !player.find(name), seconds);

async function expectSameMoney(player: Player): Promise<number> {
  await player.quiet();
  player.pass(5000);
  const [money] = player.money();
  expect(player.money()).toEqual([money, money, money]);
  return money;
}

test.each([
  [313, CAVE],
  [327, CAT],
  [330, RIDDLE],
  [331, RIDDLE],
])('fish %i starts its mini-game, which ends by itself, and auto fire is only paused meanwhile', async (type, name) => {
  const player = await atSea();
  const shots = player.hear('REQ_SHOT_BULLET');
  await player.hunt(type);
  await comes(player, 'prefab_FreeGame_bingo');
  await comes(player, name);
  // a change of scene restarts auto fire in this way
  GameModel.isAutoFire = true;
  dispatchEvent('NTF_AUTO_FIRE');
  shots.length = 0;
  player.pass(5000);
  expect(shots).toEqual([]);
  await goes(player, name, 50);
  player.pass(2000);
  expect(shots.length).toBeGreaterThan(3);
  expect([player.find('prefab_quiz_ingame'), player.sea().size > 5]).toEqual([null, true]);
});

test.each([true, false])('the player opens a box of the cat’s game (right guess: %s)', async isRight => {
  const player = await atSea();
  const [before] = player.money();
  player.dev('cat');
  await comes(player, CAT);
  player.pass(3000);
  const stake = GameModel.getFortuneCatInfo(0)!.nowMoney;
  const dlg = player.all(FortuneCatDlg)[0]!;
  onAckLuckCat({ result_id: 0, b: true });
  expect(dlg.boxes.map(box => box.current)).toEqual(Array(2).fill('FortuneCat_game_box_ready'));

  const { world } = player.game;
  const { random } = world;
  world.random = () => (isRight ? 0.4 : 0.6);
  player.press('box2');
  await player.until(() => dlg.boxes[1]!.current === 'FortuneCat_game_box_start');
  world.random = random;
  key('back');
  expect(sees('是否要现在离开')).toBe(false);
  await shown(isRight ? '恭喜你猜对了！' : '招财失败，再接再厉');
  if (isRight) {
    await shown('[第2/5轮]');
    expect(player.texts()).toEqual(expect.arrayContaining([`现在撤退可得奖励: ${2 * stake}`, String(4 * stake)]));
    for (const answer of ['取消', '离开']) {
      key('back');
      await shown('是否要现在离开');
      press(answer);
      player.pass(100);
    }
  }
  await goes(player, CAT, 2);
  await comes(player, 'prefab_fortuneCat_bingo');
  expect(await expectSameMoney(player)).toBe(before + (isRight ? 2 * stake : 0));
  expect(player.find('prefab_fortuneCat_bingo')).toBeNull();
});

test.each(['a choice is open', 'a box opens'])('the cat’s game continues after a reconnect while %s', async moment => {
  const player = await atSea();
  const [before] = player.money();
  player.dev('cat');
  await comes(player, CAT);
  player.pass(3000);
  const stake = GameModel.getFortuneCatInfo(0)!.nowMoney;
  const first = player.all(FortuneCatDlg)[0]!;
  const { world } = player.game;
  const { random } = world;
  world.random = () => 0.4;
  player.press('box1');
  await player.until(() => first.boxes[0]!.current === 'FortuneCat_game_box_start');
  world.random = random;
  if (moment === 'a choice is open') await shown('[第2/5轮]');
  world.links.get(player.id)!.drop();
  await player.until(() => !first.node.valid && sees('[第2/5轮]'), 20);
  player.pass(1000);
  expect(player.all(FortuneCatDlg).map(({ boxBtns }) => boxBtns[0]!.interactable)).toEqual([true]);
  key('back');
  await shown('是否要现在离开');
  press('离开');
  await goes(player, CAT, 2);
  expect(await expectSameMoney(player)).toBe(before + 2 * stake);
});

test('a cat’s game doesn’t open if it is closed while it still loads', async () => {
  const player = await atSea();
  const game = { u: player.id, f: 1, a: 1, w: 2, r: 1, t: 5 };
  onNtfLuckyCat({ ...game, s: ENUM_FORTUNE_CAT_STATE.kStart });
  onNtfLuckyCat({ ...game, s: ENUM_FORTUNE_CAT_STATE.kClose });
  player.pass(1000);
  expect(player.find(CAT)).toBeNull();
});

test.each([
  ['cat', CAT],
  ['elves', CAVE],
  ['riddle', RIDDLE],
])('if the %s game has ended during a lost connection, the turret can fire again', async (game, name) => {
  const player = await atSea();
  player.dev(game);
  await comes(player, name);
  player.pass(3000);
  const plugIn = unplug();
  player.game.world.links.get(player.id)!.drop();
  player.dev('games-end');
  player.pass(1000);
  plugIn();
  await goes(player, name, 20);
  const money = await expectSameMoney(player);
  player.press(SEA);
  await player.until(() => player.money()[0] !== money);
});

test.each([
  ['cat', CAT],
  ['elves', CAVE],
  ['riddle', RIDDLE],
])('if the %s game can’t be loaded, the player gets a message, and it opens as soon as possible', async (game, name) => {
  const player = await atSea();
  const { load } = resources;
  const offline = vi.spyOn(resources, 'load').mockImplementation((path, kind, done, progress) => {
    if (path.endsWith(name)) done(new Error('offline'));
    else load(path, kind, done, progress);
  });
  expectFault(/offline/);
  player.dev(game);
  await shown('资源下载失败');
  player.pass(3000);
  offline.mockRestore();
  await comes(player, name, 3);
});

test('shots in the elves’ game are free, and the win is kept after a reconnect and paid', async () => {
  const player = await atSea();
  const [before] = player.money();
  const cave = () => player.all(GameThiefElvesLayer)[0]!;
  const tally = () => Number(cave().scoreLable[0]!.text.slice(1));
  player.dev('elves');
  await shown('躲避丢出的炸弹');
  await shown('3秒');
  await player.until(() => {
    const target = player
      .all(ThiefElvesItem)
      .find(({ gift, node }) => gift.id !== ENUM_THIEF_ITEM_TYPE.boom && node.y > 200 && node.y < 500);
    if (target) player.press({ x: target.node.x, y: target.node.y - 120 });
    return tally() > 3000;
  }, 20);
  player.pass(1500);
  const [first, won] = [cave(), tally()];
  dispatchEvent('VIEW_SHOW_RECONNECT');
  await player.until(() => cave() && cave() !== first && player.all(ThiefElvesItem).length, 20);
  expect(tally()).toBe(won);
  await goes(player, CAVE, 35);
  closeDialogs();
  expect(await expectSameMoney(player)).toBe(before + won);
  player.press(SEA);
  await player.until(() => player.money()[0] !== before + won);
  key('back');
  await comes(player, 'prefab_game_exit_dialog');
});

test.each([true, false])('a riddle continues after a reconnect and can be answered (right answer: %s)', async isRight => {
  const player = await atSea();
  const [before] = player.money();
  const [sent, verdicts] = [player.hear('REQ_MID_AUTUMN_ANSWER_RESULT'), player.hear('NTF_MID_AUTUMN_ANSWER_END')];
  player.dev('riddle');
  await shown('200,000');
  key('back');
  await shown('猜 谜 准 备');
  await shown('倒计时 12');
  const first = player.find(RIDDLE);
  dispatchEvent('VIEW_SHOW_RECONNECT');
  await player.until(() => !first!.valid && sees('倒计时'));
  player.pass(1000);

  const [, solution] = RIDDLES.find(([question]) => sees(question))!;
  const answers = player.all(MidAutumnAnswer);
  const right = answers.find(({ answer }) => answer.text.slice(2) === solution)!;
  const chosen = isRight ? right : answers.find(one => one !== right)!;
  for (const { node } of [chosen, right]) player.press(node);
  await player.until(() => right.selNode.active);
  expect([sent.length, chosen.disNode.active]).toEqual([1, !isRight]);
  await goes(player, RIDDLE, 2);
  const { award } = verdicts[0]![1];
  expect([award > 0, await expectSameMoney(player)]).toEqual([isRight, before + award]);
});

test.each([
  ['cat', 'prefab_fortuneCat_bingo'],
  ['elves', 'prefab_quiz_ingame'],
  ['riddle', 'prefab_quiz_ingame'],
])('the %s game of a robot is shown at its seat, and the robot fires again afterwards', async (game, sign) => {
  const player = await startPlayer({ server: { rooms: { company: true, robots: 1 } } });
  await player.enter(1100);
  const driven = player.hear('REQ_SHOT_BULLET');
  await player.until(() => driven.length, 60);
  player.dev(game, { guests: 1 });
  await comes(player, sign);
  await goes(player, sign, 40);
  driven.length = 0;
  await player.until(() => driven.length, 60);
});
