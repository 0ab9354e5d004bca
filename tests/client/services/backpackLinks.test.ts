import { expect, test } from 'vitest';
import { scene } from '#engine';
import { KnapsackItem } from '#fish/View/Hall/Knapsack/KnapsackItem';
import { give, PROPS, total } from '#server/account/money';
import { type Player, startPlayer } from '../support/atTable.ts';
import { press, sees, shown } from '../support/player.ts';

/** Tests the links from props in the backpack to the features that use them. */

async function useFromBackpack(key: string, amount: number, button = '使用'): Promise<Player> {
  const player = await startPlayer({ multiple: 10_000 });
  player.record.props = {};
  give(player.game.world, player.record, 'test', { [key]: amount });
  press('背包');
  await shown(PROPS.get(key)!.name);
  player.press(player.all(KnapsackItem).find(cell => cell.getProductType() === PROPS.get(key)!.product_type)!.node);
  await shown('道具详情');
  press(button);
  return player;
}

test.each([
  ['ws', '许愿记录'],
  ['frb', '钓鱼记录'],
  ['st', '倍率锻造'],
  ['wbw', '最高千倍'],
  ['ec', '瞄准卡x2'],
  ['jnb', '周年纪念帽'],
])('the prop %s leads to "%s", and the backpack closes', async (key, text) => {
  await useFromBackpack(key, 3);
  await shown(text);
  expect(sees('我的背包')).toBe(false);
});

test.each(['ac', 'whb'])('the prop %s leads into a room', async key => {
  const player = await useFromBackpack(key, 1);
  await player.until(() => scene.name === 'game', 20);
});

test.each([
  ['whe', ['前往合成', '100/200']],
  ['pwb', ['合成详情']],
])('a warhead can be made from %s in a dialog above the backpack, which then shows it', async (key, dialogs) => {
  const player = await useFromBackpack(key, 200, '合成');
  for (const text of dialogs) {
    await shown(text);
    player.pass(400);
    player.press('yes');
  }
  await player.until(() => player.all(KnapsackItem).some(cell => cell.propName.text === '青铜弹头'));
  const counts = player.all(KnapsackItem).map(({ propNum }) => Number(propNum.text));
  expect(counts.sort()).toEqual([1, total(player.record, key)]);
});
