/*
 * Checks that the catalogue's lists agree with each other and that the payment types follow the
 * system. The first two tests read the shared ShopConfig without changing it. The last one builds
 * its own copy for each system.
 */
import { expect, it, vi } from 'vitest';
import type { Os } from '#platform';
import { ENUM_PAY_TYPE } from '../Core/BaseDef.ts';
import { ShopConfig } from './ShopConfig.ts';

it('every pack has a store entry with the same name and price', () => {
  const goods = ShopConfig.getGoodsInfoConfig();
  const packs = [...ShopConfig.getShopMoneyConfig(), ...ShopConfig.getShopCoinConfig()];
  // A pack's payname is its position in the goods list, so the numbers must run on from beans to
  // coins: the eighth pack of beans has 7 and the first pack of coins has 8.
  expect(packs.map(pack => pack.payname)).toEqual([...goods.keys()]);
  for (const pack of packs) expect(goods[pack.payname]).toMatchObject({ goodsName: pack.goodsname, price: pack.price });
  expect(goods[7].productCode).toBe('naskohd_dou998');
  expect(goods[8].productCode).toBe('naskohd_coin6');
});

it('the largest pack of beans has the largest bonus', () => {
  expect(ShopConfig.getShopMoneyConfig()[7]).toEqual({
    resIndex: 8,
    discount: 0,
    extraNum: 1500000,
    goodsDesc: '游戏中的货币',
    goodsname: '998万豆',
    goodsnum: 9980000,
    payname: 7,
    price: 99800,
    promotion: '额外多送150万豆',
    style: 0,
    firstIndex: 'dou12',
  });
  expect(ShopConfig.getShopMoneyMinPay()).toMatchObject({ goodsname: '6万豆', extraNum: 0, promotion: '', price: 600 });
});

it.each<[Os, ENUM_PAY_TYPE[]]>([
  ['ios', [ENUM_PAY_TYPE.apple]],
  ['android', [ENUM_PAY_TYPE.wechat, ENUM_PAY_TYPE.alipay]],
])('on %s the shop offers the payment types of this system', async (os, offered) => {
  // The payment types are chosen once, when the module creates ShopConfig. So the modules are
  // reset and the system is set before the import.
  vi.resetModules();
  (await import('#platform')).sys.os = os;
  const fresh = (await import('./ShopConfig.ts')).ShopConfig;
  const all = [ENUM_PAY_TYPE.apple, ENUM_PAY_TYPE.wechat, ENUM_PAY_TYPE.alipay, ENUM_PAY_TYPE.custom];
  expect(all.filter(fresh.isSupportPayType)).toEqual(offered);
});
