import { expect, test } from 'vitest';
import { key } from '#engine/testing';
import { FishStorageModel } from '#fish/Models/FishStorageModel';
import { GameModel } from '#fish/Models/GameModel';
import { PointLotteryLayer } from '#fish/View/Game/PointLottery/PointLotteryLayer';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { TIERS } from '#server/pointLottery/tiers';
import { type Player, startPlayer } from '../support/atTable.ts';
import { spoil } from '../support/backstage.ts';
import { shownTo } from '../support/player.ts';

const isOut = (player: Player): boolean =>
  player.find('prefab_game_lottery_item')!.child('mask')!.children[0].child('imgBg')!.x > 0;

async function atLottery(points: number): Promise<Player> {
  const player = await startPlayer();
  // reset what the model remembers from the last player
  FishStorageModel.pointLotteryTipTime = 0;
  await player.enter(1100);
  player.dev('gold-points', { points, fish: 5 });
  await player.until(() => player.find('seek') && isOut(player));
  player.pass(400);
  player.press('seek');
  await shownTo(player, '黄金鱼寻宝');
  player.pass(1200);
  return player;
}
const reads = (player: Player, words: string): Promise<void> =>
  player.until(() => player.texts().some(text => text.replace(/<.+?>/g, '') === words));
async function answer(player: Player, caption: string): Promise<void> {
  await shownTo(player, caption);
  player.pass(400);
  player.press(player.labelled(caption));
}
/** Makes the next draw of the highest tier win this prize. */
function rig(player: Player, key: string): number {
  const { prizes, chances } = TIERS[4];
  const index = prizes.findIndex(prize => key in prize);
  player.game.world.random = () => chances.slice(0, index).reduce((sum, chance) => sum + chance, 1e-6);
  return prizes[index][key];
}

test('the fifth golden fish opens the drawer', async () => {
  const player = await startPlayer();
  await player.enter(1100);
  player.dev('gold-points', { points: 2000, fish: 4 });
  player.pass(1000);
  expect(isOut(player)).toBe(false);
  const { changeHitAward: won } = await player.hunt(552);
  await player.until(() => isOut(player));
  expect(won.g).toBe(won.c / 5);
  expect(player.amounts()).toContain(String(player.record.gold));
});

test('the draw uses the highest tier that the player can afford, after a hint about the next one, and the light stops on the prize', async () => {
  const player = await atLottery(20_000);
  expect(player.texts()).toContain('20000/20000');
  player.press('awardBtn');
  await reads(player, '仅差80000黄金积分就可以寻找黄金宝藏哦！是否继续寻宝?');
  await answer(player, '继续抽奖');
  await shownTo(player, '0/20000');
  player.press('close');
  await shownTo(player, '正在抽奖中...');
  const popUps = player.hear('NTF_OPEN_AWARD_TASK');
  await player.until(() => popUps.length);

  const [{ pos, marquee }] = player.all(PointLotteryLayer);
  const lit = marquee.lights.filter(light => light.active).map(({ x, y }) => pos.findIndex(at => at.x === x && at.y === y));
  expect(lit).toHaveLength(1);
  expect(GameModel.awardTaskInfo).toMatchObject(GameModel.pointLotteryInfo.detail[1].award[lit[0]]);
  expect(new Set(player.money()).size).toBe(1);
  expect(player.texts()).toContain('黄金鱼数量不足');
});

test('a hint can be turned off for the day, but drawing a lower tier always asks', async () => {
  const player = await atLottery(100_000);
  player.press('awardBtn');
  await answer(player, '今天不再提示');
  await answer(player, '过会再来');
  player.press(player.labelled('青铜宝藏'));
  player.press('awardBtn');
  await reads(player, '您的当前积分可以寻找黄金宝藏哦！是否继续寻宝?');
  await answer(player, '取  消');
  player.press(player.labelled('黄金宝藏'));
  player.press('awardBtn');
  await shownTo(player, '0/100000');
});

test.each<[string, (player: Player) => void]>([
  ['that is watched to the end', () => {}],
  ['whose dialog is closed early', player => player.all(PointLotteryLayer)[0].node.destroy()],
  ['during which the points are updated', player => player.dev('gold-points', { points: 0, fish: 0 })],
])('if the prize is tickets, the points are given back once, in a draw %s', async (_, meanwhile) => {
  const player = await atLottery(1_000_000);
  const cards = rig(player, 'ec');
  player.press('awardBtn');
  await shownTo(player, '0/1000000');
  meanwhile(player);
  player.pass(4000);
  expect([player.record.gold, GameModel.pointLotteryInfo.score]).toEqual([1_000_000, 1_000_000]);
  expect(AccountModel.myUserInfo.exchange_card).toBe(cards);
});

test('a total that changes during the animation is not overwritten at its end', async () => {
  const player = await atLottery(1_000_000);
  const won = rig(player, 'b');
  const [before] = player.money();
  player.press('awardBtn');
  await shownTo(player, '0/1000000');
  expect(player.money()[1]).toBe(before);
  // without chips, a shot is paid in beans
  player.record.bean += player.record.chip;
  player.record.chip = 0;
  GameModel.isAutoFire = true;
  dispatchEvent('NTF_AUTO_FIRE');
  player.pass(600);
  GameModel.isAutoFire = false;
  dispatchEvent('NTF_AUTO_FIRE_STOP');
  player.pass(4000);
  expect(player.record.bean).toBeLessThan(before + won);
  expect(AccountModel.myUserInfo.bean).toBe(player.record.bean);
});

test('a prize is shown and paid even if its dialog was closed before the response', async () => {
  const player = await atLottery(1_000_000);
  const cards = rig(player, 'ec');
  spoil(player.game, '/smallgame/gold/claim', 'slow', 1500);
  const popUps = player.hear('NTF_OPEN_AWARD_TASK');
  player.press('awardBtn');
  key('back');
  await player.until(() => !player.all(PointLotteryLayer).length);
  player.pass(3000);
  expect([popUps.length, GameModel.awardTaskInfo, AccountModel.myUserInfo.exchange_card]).toEqual([
    1,
    { ec: cards, g: expect.anything() },
    cards,
  ]);
  expect(GameModel.pointLotteryInfo).toMatchObject({ score: player.record.gold, sch: 0, canAward: false });
});

test('if the response to a draw is lost, the page is updated from the server', async () => {
  const player = await atLottery(1_000_000);
  rig(player, 'ec');
  spoil(player.game, '/smallgame/gold/claim', 'lost');
  player.press('awardBtn');
  await shownTo(player, '网络连接错误, 请切换网络重试');
  await player.until(() => player.texts().includes('黄金鱼数量不足'));
  expect(GameModel.pointLotteryInfo).toMatchObject({ score: player.record.gold, sch: 0 });
  expect(player.all(PointLotteryLayer)).toHaveLength(1);
  expect(new Set(player.money()).size).toBe(1);
});

test('if a draw of a lower tier doesn’t reach the server, another tap doesn’t draw a more expensive one', async () => {
  const player = await atLottery(1_000_000);
  player.press(player.labelled('青铜宝藏'));
  spoil(player.game, '/smallgame/gold/claim', 'refuse');
  player.press('awardBtn');
  await answer(player, '确  认');
  const renewed = player.hear('NTF_OPEN_POINT_LOTTERY_LAYERY');
  await player.until(() => renewed.length);
  player.pass(500);
  // the first prize has no points
  player.game.world.random = () => 0;
  player.press('awardBtn');
  await answer(player, '确  认');
  await player.until(() => player.record.gold < 1_000_000);
  expect(player.record.gold).toBe(1_000_000 - TIERS[0].price);
});
