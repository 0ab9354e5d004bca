import { expect, test } from 'vitest';
import { scene } from '#engine';
import { advance, until } from '#engine/testing';
import { RemoteModel } from '#fish/Models/RemoteModel';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { hear } from '#main/testing';
import { settings } from '#platform';
import { call } from '#server/caller';
import { payOrder } from '#server/shop/pay';
import { spoil } from '../support/backstage.ts';
import { startClient } from '../support/harness.ts';
import { sees } from '../support/player.ts';
import { startVisitor } from '../support/visitor.ts';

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

test.each([1, 20])(
  'if the server refuses to deliver %i times, the player still gets what was paid, and no bonus is promised twice',
  async times => {
    const me = await startVisitor();
    const { game, record, id } = me;
    const who = { userid: id, session: AccountModel.session };
    const { orderid } = call(game, 'GET', '/app/pay/xiaomi/get-order', { ...who, productId: 'naskohd_dou6' });
    spoil(game, '/app/pay/deliver', 'code', 5, times);
    payOrder(game.world, orderid);
    await me.until(() => !RemoteModel.getBeanDoubleOpportunityByIndex(0) && AccountModel.myUserInfo.bean === record.bean, 10);
    if (times === 1) await me.see('您的充值已经到账，感谢购买。');
  },
);
