import { AccountModel } from '#main/Models/AccountModel';
import { act, actBare, actQuery, delay, get, none, normal, only, post, postQuery } from '#main/Net/Web/request';
import { ENUM_EXCHAGNE_TYPE } from '../../../Core/AppDef.ts';
import type { Purchase } from '../../../Core/Event/data.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { fields, giftPlace, renamed, value } from './keys.ts';

const purchase = renamed({ productid: 'propId', amount: 'amount' });
/**
 * For responses that only contain a price. `holding` prevents that it is subtracted from a total that has changed since the
 * request, because that may already contain the price. Then the total has to be requested.
 */
const withHolding = <T extends object>(data: T) => ({ ...data, holding: HallModel.watchTotals() });

/** Requests about buying, exchanging and forging. */
export const goods = {
  // Shop
  sendGetHallShopInfo: get('/smallgame/products', only, normal, 'onShopInfo'),
  sendPayBattery: act(
    '/smallgame/buybattery?',
    purchase,
    normal,
    'payBatterty',
    ({ bQuick }: Purchase & { bQuick?: boolean }) => bQuick,
  ),
  sendPayProp: act('/smallgame/buyprop?', purchase, normal, 'payProp'),
  sendPayShopGift: act('/smallgame/buygift?', purchase, normal, 'payShopGift'),
  sendPayConch: act('/smallgame/buyconch?', renamed({ productid: 'id', quantity: 'amount' }), delay, 'payConch'),
  sendPayConchByBean: act(
    '/smallgame/buyconchbybean?',
    (productid: number) => ({ productid, amount: 1 }),
    delay,
    'payConchByBean',
  ),

  // Gift packs
  sendGetGiftPackList: get('/smallgame/welfare/showlist/v1', giftPlace, normal, 'getGiftPackListBack'),
  sendGetGiftInfo: get('/smallgame/gift/info', renamed({ giftid: 'id' }), delay, 'getGiftPackInfoBack'),
  sendUpdGiftInfo: get('/smallgame/gift/info', renamed({ giftid: 'id' }), none, 'updGiftPackInfoBack'),
  sendPayGiftInfo: act('/smallgame/gift/purchase', fields('giftid', 'productid'), normal, 'payGiftPack'),
  sendMonthlyGiftPack: act('/smallgame/gift/claim', fields('giftid', 'productid'), normal, 'getMonthGiftPack'),
  sendGetNoviceGiftPackInfo: get('/smallgame/welfare/beginner/info', only, normal, 'getNoviceGiftPackBack'),
  sendGetNoviceGiftPackAward: act('/smallgame/welfare/beginner/reward', only, delay, 'getNoviceGiftPackAwardBack'),

  // Prize exchange and warheads
  sendGetAndCreateExchangeInfo: get('/smallgame/exchangecfg', value('category'), normal, 'getExchangeInfo'),
  sendUpdataHallShopExchangeInfo: get('/smallgame/exchangecfg', value('category'), normal, 'updataExchangeInfo'),
  sendExchangeProduct: actQuery(
    '/smallgame/exchangeobj/v1',
    ({ product_id, amount, telePhoneNum }: { product_id: number; amount?: number; telePhoneNum?: string }) => ({
      productid: product_id,
      amount: amount || 1,
      phone: telePhoneNum || null,
    }),
    normal,
    'exchangeProduct',
    withHolding,
  ),
  sendGetTelPhoneNumInfo: get('/smallgame/phoneinfo', value('phone'), normal, 'getTelPhoneNumInfo'),
  sendGetAddress: postQuery(
    '/smallgame/addressget',
    (orderid?: string | null) => ({ orderid: orderid || null }),
    normal,
    'getGetAddress',
  ),
  sendSetAddress: post(
    '/smallgame/addressset',
    renamed({ name: 'name', mobile: 'mobile', address: 'address', other: 'citySelect' }),
    normal,
    'setAddress',
  ),
  sendGetExchangeRecordInfo: postQuery('/smallgame/exchangerecord/v1', value('page'), normal, 'getExchangeRecordInfo'),
  sendGetExchangeRecommend: post('/smallgame/exchangerecommend', only, normal, 'getExchangeRecommend'),
  sendGetWarheadExchangeInfo: get(
    '/smallgame/exchangecfg',
    () => ({ category: ENUM_EXCHAGNE_TYPE.warhead }),
    normal,
    'getWarheadExchangeInfo',
  ),
  sendGameExchangeWarhead: actBare(
    '/smallgame/exchangeobj/v1?',
    ({ productId, amount }: { productId: number; amount: number }) => ({
      userid: AccountModel.myId,
      productid: productId,
      session: AccountModel.session,
      amount,
    }),
    none,
    'gameExchangeWarhead',
    withHolding,
  ),
  sendGetWarheadFragList: get('/smallgame/synthesis/warhead/list', only, delay, 'warheadFragList'),
  sendGetWarheadEnergyList: get('/smallgame/synthesis/warhead/list/v1', only, delay, 'warheadEnergyList'),
  sendSyntheticWarhead: act(
    '/smallgame/synthesis/warhead/makeup',
    renamed({ fid: 'productId', num: 'amount' }),
    normal,
    'synWarhead',
  ),

  // Forge and turrets
  sendGetForgeInfo: post('/smallgame/forgecfg', value('type'), normal, 'onGetForgeInfo'),
  sendGetForgeResult: act('/smallgame/forgebat', value('type'), none, 'onGetForgeResult'),
  sendUseProp: act(
    '/smallgame/consumepack?',
    (packtype: number, amount?: number) => ({ packtype, amount: amount || 1 }),
    normal,
    'onUseProp',
  ),
  sendGetTurretList: get('/smallgame/batterys/v1', only, normal, 'getTurretList'),
  sendUseTurret: actQuery('/smallgame/usebattery', value('batterytype'), normal, 'useTurret'),
};
