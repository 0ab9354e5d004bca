import { expect, test } from 'vitest';
import { BaseDialog } from '#main/Common/BaseDialog';
import { call } from '#server/caller';
import { activity, all, props, type Ready } from '../trouble/has.ts';
import { startPhone } from '../trouble/phone.ts';

const address: Ready = ({ game, who }) =>
  call(game, 'POST', '/smallgame/addressset', {
    ...who,
    name: '王小海',
    mobile: '13800138000',
    address: '海滨路128号',
    other: '海南省 海口市 龙华区',
  });

/** Dialogs that a tap opens. Their last button pays or uses something up. */
test.each<[taps: string, path: string, ready?: Ready]>([
  ['luckDraw > five > 确 认', '/smallgame/roulette/draw'],
  ['shop > 贝 壳 > 600贝壳 > buy', '/smallgame/buyconch'],
  ['shop > 炮 台 > 自由之翼(7天) > buy > 立即使用', '/smallgame/consumepack'],
  ['兑换 > 生活用品 > 珊瑚晴雨伞 > buyBtn', '/smallgame/exchangeobj/v1'],
  ['wealth > 许 愿 > 3万游戏豆 > wish', '/smallgame/wish/pray', props({ ws: 3 })],
  [
    'wealth > 许 愿 > 许愿记录 > 中奖记录 > 领取奖励 > 使用地址',
    '/smallgame/wish/award',
    all(({ dev }) => dev('wish-win', { gid: 6 }), address),
  ],
  ['@14/1/306 > 弹头 > 青铜弹头 x 1 > 许 愿 > 确 认', '/smallgame/activity/annual-wish/wish', activity(306)],
  ['@14/1/106 > prefab_active_picture > startBtn', '/smallgame/world/boss/award/claim', props({ wbw: 1 })],
  ['背包 > 道具包 > 使 用', '/smallgame/consumepack', props({ cs: 12 })],
  ['背包 > 虚空猎手(7天) > 使用', '/smallgame/consumepack', props({ vh7: 1 })],
  ['背包 > 青铜碎片 > 合成 > yes', '/smallgame/synthesis/warhead/makeup', props({ pwb: 200 })],
  ['room_1 > turretTouch > 换炮 > 体验卡 > 虚空猎手 > use', '/smallgame/consumepack', props({ vh7: 2 })],
  ['room_1 > 弹头 > whs > yes', '/smallgame/exchangeobj/v1', props({ whb: 20 })],
  ['room_1 > 弹头 > whe > yes > yes', '/smallgame/synthesis/warhead/makeup', props({ whe: 2000 })],
  ['room_1 > 狂暴 > yes', 'MSGID_FISH_GAME_SKILL_SPEED', props({})],
  ['room_1 > seek > awardBtn', '/smallgame/gold/claim', ({ dev }) => dev('gold-points', { points: 1_000_000, fish: 5 })],
  ['room_1 > seek > awardBtn > yes', '/smallgame/gold/claim', ({ dev }) => dev('gold-points', { points: 300_000, fish: 5 })],
  ['room_2 > treBtn > 开始探秘', 'MSGID_FISH_GAME_TREASURE_MAP', props({ cbp: 13 })],
])('%s: the second half of a double tap does not confirm', async (taps, path, ready) => {
  const phone = await startPhone(ready);
  const { me, line } = phone;
  const steps = taps.split(' > ');
  const last = steps.pop()!;
  for (const step of steps) await phone.go(step);
  await me.until(() => phone.reach(last));
  me.pass(150);
  const asks = () => line.asked.filter(name => name === path).length;
  const before = asks();
  phone.press(phone.reach(last)!);
  await me.wait(0.5);
  expect(asks()).toBe(before);
  phone.press(phone.reach(last)!);
  await me.until(() => asks() > before);
});

test('a dialog that appears late, because the phone is slow, ignores taps until the player has noticed it', async () => {
  const { me, line, go, press, reach } = await startPhone();
  for (const step of ['luckDraw', 'five']) await go(step);
  await me.until(() => reach('确 认'));
  me.pass(400);
  me.all(BaseDialog).at(-1)!.enterAnim();
  me.pass(200);
  press(reach('确 认')!);
  expect(line.asked).not.toContain('/smallgame/roulette/draw');
  me.pass(300);
  press(reach('确 认')!);
  await me.until(() => line.asked.includes('/smallgame/roulette/draw'));
});
