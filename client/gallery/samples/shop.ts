import type { Node } from '#engine';
import { GameConfig } from '#fish/Config/GameConfig';
import { ENUM_SHOP_TYPE, KKSHOPBATTERYSINFO, KKSHOPCONCHINFO, KKSHOPPROPEXCHANGEINFO } from '#fish/Core/AppDef';
import { tell } from '#fish/Mediators/dialog';
import { HallModel } from '#fish/Models/HallModel';
import { RemoteModel } from '#fish/Models/RemoteModel';
import { ShopConfig } from '#main/Config/ShopConfig';
import type { Sample, Samples } from '../main.ts';

/** Waits for the game's data, then passes the view the data that it gets in the game. */
const told =
  (member: string, ...data: unknown[]) =>
  (node: Node): void =>
    GameConfig.init(() => {
      RemoteModel.setBeanDoubleOpportunity([1, 0, 1, 1]);
      tell(node, member, ...data);
    });
/** Sets data in `HallModel` for views that read it from there. */
const stored =
  (fields: Partial<typeof HallModel>, member: string): Sample =>
  node => {
    Object.assign(HallModel, fields);
    told(member)(node);
  };

const [beans, , , moreBeans] = ShopConfig.getShopMoneyConfig();
const [coins] = ShopConfig.getShopCoinConfig();
const shells = Object.assign(new KKSHOPCONCHINFO(), {
  product_name: '120贝壳',
  product_amount: 120,
  first_add: 60,
  price_amount: 60_000,
  product_price: '600',
});
const stones = (more: Partial<KKSHOPPROPEXCHANGEINFO>) =>
  Object.assign(new KKSHOPPROPEXCHANGEINFO(), {
    product_type: 1006,
    product_amount: 20,
    price_type: 2,
    price_amount: 500,
    ...more,
  });
const turret = (more: Partial<KKSHOPBATTERYSINFO>) =>
  Object.assign(new KKSHOPBATTERYSINFO(), {
    product_name: '虚空猎手',
    product_amount: 1,
    price_type: 4,
    price_amount: 160,
    ...more,
  });

const item = { productid: 1, price: 600, goods: { b: 80_000, o: 40, sc: 2, vh0: 1 } };
const gift = <T>(...list: T[]) => ({ id: 1, type: 1, list });
const monthCard = (enable: boolean, done: boolean): Sample => {
  const card = { ...item, goods: { ...item.goods, unknown: 1 }, enable, done, left: 12, cd: 1, rmb: 135, rebate: { b: 100_000 } };
  return stored({ monthCardGiftInfo: gift(card) }, 'refreshView');
};
const novice = (state: number, remain: number): Sample =>
  stored({ noviceGiftPackInfo: { award: item.goods, current: 0, remain, state } }, 'initView');

export default {
  'prefab/shop/prefab_shop_dlg': told('selectType', ENUM_SHOP_TYPE.bean),
  'prefab/shop/prefab_shop_item': {
    promotion: told('refreshData', ENUM_SHOP_TYPE.battery, turret({ product_type: 2004, price_original_amount: 200 })),
    activity: told('refreshData', ENUM_SHOP_TYPE.battery, turret({ product_type: 2004, state: 2 })),
  },
  'prefab/shop/prefab_shop_exchange_confirm': told('refresh', { type: 1, payData: shells }),
  'prefab/shop/prefab_shop_batch_info': told('init', shells),
  'prefab/shop/prefab_prop_info': {
    forge: told('refresh', stones({ forgeShortcutPay: true })),
    newYear: told('refresh', stones({ type: 1, limit: 5 })),
  },
  'prefab/shop/prefab_battery_info': {
    sale: told('refresh', turret({ product_type: 2004, state: 1, deadline: 1_800_000_000 })),
    activity: told('refresh', turret({ product_type: 2034, state: 2 })),
  },
  'prefab/shop/prefab_shop_battery_stortcut_dlg': told('init', 2000),
  'prefab/shop/prefab_shop_bean_info': {
    beans: told('setPayGoodsName', moreBeans),
    coins: told('setPayGoodsName', { ...coins, style: ENUM_SHOP_TYPE.coin }),
  },
  'prefab/shop/prefab_pay_type': told('setPayGoodsName', 3),
  'prefab/shop/prefab_quick_top_up': {
    beans: told('refresh', { type: 1, payData: beans }),
    coins: told('refresh', { type: 2, payData: coins }),
  },
  'prefab/prefab_pay_succeed_prompt': told('initView', '您的充值已经到账，感谢购买。', 60),

  'prefab/giftPack/prefab_gift_pack_sec_confirm': told('refresh', item),
  'prefab/giftPack/prefab_every_day_gift_pack': told(
    'initView',
    gift(...[0, 6, 7].map(index => ({ ...item, index, haveget: index % 2 }))),
  ),
  'prefab/giftPack/prefab_month_gift_pack': {
    offer: monthCard(false, false),
    claim: monthCard(true, false),
    claimed: monthCard(true, true),
  },
  'prefab/giftPack/prefab_month_gift_prop_item': told('show', 'b', 20_000),
  'prefab/giftPack/prefab_gift_pack_recharge': stored(
    { rechargeGiftPackInfo: gift({ ...item, limit: '一', ebate: 0.5 }) },
    'refresh',
  ),
  // its posters come from the server
  'prefab/giftPack/prefab_gift_pack_img_url': stored({ imgUrlGiftPackInfo: gift({ ...item, url: '' }) }, 'refresh'),
  'prefab/giftPack/prefab_gift_pack_speed_level': stored({ speedGiftPackInfo: gift({ ...item, multiple: 1000 }) }, 'refresh'),
  'prefab/giftPack/prefab_speed_gift_back_rule': told('refresh', 1000),
  'game/prefabVORN/prefab_novice_gift_pack_layer': { waiting: novice(1, 3700), ready: novice(2, 0) },
  'game/prefabVORN/prefab_novice_gift_pack_award_item': told('refreshView', 'o', 5),
} satisfies Samples;
