import { expect, test } from 'vitest';
import { scene } from '#engine';
import { FISH } from '#fish/Core/AppDef';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { poolChips } from '#server/prizePool/index';
import { type Player, startPlayer } from '../support/atTable.ts';
import { spoil } from '../support/backstage.ts';
import { closeDialogs, shownTo } from '../support/player.ts';
import { watchLine } from '../trouble/line.ts';

const shownPool = (player: Player): string => MoneyUtil.thousandFormat(poolChips(player.game.world));
async function pressWhenThere(player: Player, caption: string): Promise<void> {
  await shownTo(player, caption);
  player.pass(600);
  player.press(player.labelled(caption));
}
async function inDeepSea(): Promise<Player> {
  const player = await startPlayer({ beans: 5_000_000 });
  await player.enter(1102);
  player.pass(1200);
  return player;
}

test('joining the prize pool in the hall leads to the table, golden fish fill the pool, and the player can leave it', async () => {
  const player = await startPlayer({ beans: 5_000_000 });
  player.press('prize_pool');
  await shownTo(player, '当前奖池:');
  expect(player.texts()).not.toContain('奖池说明');
  await pressWhenThere(player, '参与抽奖');
  await player.until(() => scene.name === 'game' && GameModel.getIsJoinPrizePool(), 20);

  // no prize is drawn with this number, because it would take chips from the pool
  player.game.world.random = () => 0.8;
  const before = poolChips(player.game.world);
  const arrived = player.hear('NTF_PLAY_PRIZE_POOL_LOTTERY_ACTION');
  const [{ hitAward, goldPool }] = (await player.hunt(FISH.GOLDEN_MINNOW)).hitFall;
  expect([hitAward.c, goldPool]).toEqual([22_500, 2500]);
  expect(poolChips(player.game.world)).toBeGreaterThanOrEqual(before + goldPool);
  await player.until(() => arrived.length);
  await shownTo(player, shownPool(player));

  // joining again in the hall leaves this set
  HallModel.autoJoinPool = true;
  player.press('prefab_prize_pool_btn');
  const asked = player.hear('REQ_JOIN_PRIZE_POOL');
  await pressWhenThere(player, '取消抽奖');
  await shownTo(player, '参与抽奖');
  // the second tap of a double tap on 取消抽奖 hits the button that replaces it
  player.press(player.labelled('参与抽奖'));
  player.press('close');
  dispatchEvent('VIEW_SHOW_RECONNECT');
  player.pass(5000);
  await player.until(() => player.find('prefab_prize_pool_btn'));
  player.pass(1000);
  expect(asked).toEqual([['REQ_JOIN_PRIZE_POOL', false]]);
  expect((await player.hunt(FISH.GOLDEN_MINNOW)).hitFall).toMatchObject([{ hitAward: { c: 25_000 }, goldPool: 0 }]);
  await player.leave();
  await shownTo(player, shownPool(player));
});

test.each([
  ['the turret is too weak', player => player.dev('multiple', { user: player.id, multiple: 100 })],
  ['the server refuses', player => (player.record.bean = 0)],
  ['the connection is lost', player => spoil(player.game, 'MSGID_SMALL_GAME_QX_SIGN_UP', 'refuse')],
] as [string, (player: Player) => unknown][])(
  'a player who couldn’t enter to join the prize pool because %s doesn’t join it at a later visit',
  async (_, hinder) => {
    const player = await startPlayer({ beans: 5_000_000, ready: watchLine });
    player.press('prize_pool');
    await shownTo(player, '当前奖池:');
    hinder(player);
    await pressWhenThere(player, '参与抽奖');
    player.pass(3000);
    player.dev('multiple', { user: player.id, multiple: 1000 });
    player.record.bean = 5_000_000;
    closeDialogs();
    await player.enter(1102);
    player.pass(2000);
    expect(GameModel.getIsJoinPrizePool()).toBe(false);
  },
);

test.each([
  [1, 'prefab_jackpot_top', '5,000,000', '大奖(1%)'],
  [2, 'prefab_jackpot_med', '800,000', '二等奖'],
  [3, 'prefab_jeckpot_Equal', '200,000', '三等奖'],
])('prize %i is celebrated, broadcast and recorded', async (level, popUp, amount, name) => {
  const player = await inDeepSea();
  player.dev('pool-prize', { level });
  await player.until(() => player.find(popUp) && player.amounts().includes(amount));
  expect(new Set(player.money()).size).toBe(1);
  await player.until(() => !player.find(popUp));
  await player.until(() => player.texts().some(text => text.includes('捕获黄金鱼瓜分奖池')), 40);

  player.press('prefab_prize_pool_btn');
  for (const [tab, page] of [
    ['我的中奖', 'prefab_prize_pool_my_list'],
    ['中奖名单', 'prefab_prize_pool_winner_list'],
  ]) {
    await pressWhenThere(player, tab);
    await player.until(() => player.find(page));
    expect(player.texts(player.find(page)!).slice(-4)).toEqual(['黄金魔鬼鱼', '1000', name, amount.replaceAll(',', '')]);
  }
});

test('records for another tab are ignored, and the room remembers the last tab', async () => {
  const player = await inDeepSea();
  player.press('prefab_prize_pool_btn');
  await pressWhenThere(player, '奖池说明');
  await shownTo(player, '10%大奖池，最低50000000');
  player.pass(400);
  spoil(player.game, '/smallgame/pprecord', 'slow', 1500);
  player.press(player.labelled('我的中奖'));
  dispatchEvent('NTF_WAITING_HIDE');
  await pressWhenThere(player, '概率公示');
  const answers = player.hear('VIEW_OPEN_PRIZE_POOL_DIALOG');
  await player.until(() => answers.length);
  player.pass(500);
  expect(player.texts()).toContain('概率说明');
  expect(player.texts()).not.toContain('参与抽奖');

  player.press('close');
  player.pass(500);
  player.press('prefab_prize_pool_btn');
  await shownTo(player, '概率说明');
});
