import { expect, test } from 'vitest';
import { scene } from '#engine';
import { advance, until } from '#engine/testing';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { hear } from '#main/testing';
import { settings } from '#platform';
import { call } from '#server/caller';
import { payOrder } from '#server/shop/pay';
import { startClient } from '../support/harness.ts';
import { sees } from '../support/player.ts';

test('a purchase that was paid while the game was closed is delivered once at the next login', async () => {
  settings.account = 'anna';
  const { game } = await startClient();
  const { user_info, session } = call(game, 'POST', '/app/login/xiaomi', { miuId: 'anna', miSession: 'before' });
  const order = { userid: user_info.user_id, session, productId: 'naskohd_coin12' };
  payOrder(game.world, call(game, 'GET', '/app/pay/xiaomi/get-order', order).orderid);

  const announced = hear('NTF_APP_PURCHASE_SUCCESS');
  await until(() => scene.name === 'hall' && sees('您的充值已经到账，感谢购买。'), 20);
  dispatchEvent('WEB_APP_PURCHASE_DELIVER');
  advance(1000);
  expect([announced.length, AccountModel.myUserInfo.coin]).toEqual([1, 1200]);
});
