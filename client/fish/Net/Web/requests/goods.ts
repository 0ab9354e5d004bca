import { AccountModel } from '#main/Models/AccountModel';
import { ENUM_EXCHAGNE_TYPE } from '../../../Core/AppDef.ts';
import type { Purchase } from '../../../Core/Event/data.ts';
import { fields, giftPlace, only, renamed, value } from './keys.ts';
import { delay, get, none, normal, post, postBare, postQuery } from './row.ts';

const purchase = renamed({ productid: 'propId', amount: 'amount' });

/** What is bought, exchanged and forged. */
export const goods = {
  // Shop
  sendGetHallShopInfo: get('/smallgame/products', only, normal, 'onShopInfo'),
  sendPayBattery: post(
    '/smallgame/buybattery?',
    purchase,
    normal,
    'payBatterty',
    ({ bQuick }: Purchase & { bQuick?: boolean }) => bQuick,
  ),
  sendPayProp: post('/smallgame/buyprop?', purchase, normal, 'payProp'),
  sendPayShopGift: post('/smallgame/buygift?', purchase, normal, 'payShopGift'),
  sendPayConch: post('/smallgame/buyconch?', renamed({ productid: 'id', quantity: 'amount' }), delay, 'payConch'),
  sendPayConchByBean: post(
    '/smallgame/buyconchbybean?',
    (productid: number) => ({ productid, amount: 1 }),
    delay,
    'payConchByBean',
  ),

  // Gift packs
  sendGetGiftPackList: get('/smallgame/welfare/showlist/v1', giftPlace, normal, 'getGiftPackListBack'),
  sendGetGiftInfo: get('/smallgame/gift/info', renamed({ giftid: 'id' }), delay, 'getGiftPackInfoBack'),
  sendUpdGiftInfo: get('/smallgame/gift/info', renamed({ giftid: 'id' }), none, 'updGiftPackInfoBack'),
  sendPayGiftInfo: post('/smallgame/gift/purchase', fields('giftid', 'productid'), normal, 'payGiftPack'),
  sendMonthlyGiftPack: post('/smallgame/gift/claim', fields('giftid', 'productid'), normal, 'getMonthGiftPack'),
  sendGetNoviceGiftPackInfo: get('/smallgame/welfare/beginner/info', only, normal, 'getNoviceGiftPackBack'),
  sendGetNoviceGiftPackAward: post('/smallgame/welfare/beginner/reward', only, delay, 'getNoviceGiftPackAwardBack'),

  // Prize exchange and warheads
  sendGetAndCreateExchangeInfo: get('/smallgame/exchangecfg', value('category'), normal, 'getExchangeInfo'),
  sendUpdataHallShopExchangeInfo: get('/smallgame/exchangecfg', value('category'), normal, 'updataExchangeInfo'),
  sendExchangeProduct: postQuery(
    '/smallgame/exchangeobj/v1',
    ({ product_id, amount, telePhoneNum }: { product_id: number; amount?: number; telePhoneNum?: string }) => ({
      productid: product_id,
      amount: amount || 1,
      phone: telePhoneNum || null,
    }),
    normal,
    'exchangeProduct',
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
  sendGameExchangeWarhead: postBare(
    '/smallgame/exchangeobj/v1?',
    ({ productId, amount }: { productId: number; amount: number }) => ({
      userid: AccountModel.myId,
      productid: productId,
      session: AccountModel.session,
      amount,
    }),
    none,
    'gameExchangeWarhead',
  ),
  sendGetWarheadFragList: get('/smallgame/synthesis/warhead/list', only, delay, 'warheadFragList'),
  sendGetWarheadEnergyList: get('/smallgame/synthesis/warhead/list/v1', only, delay, 'warheadEnergyList'),
  sendSyntheticWarhead: post(
    '/smallgame/synthesis/warhead/makeup',
    renamed({ fid: 'productId', num: 'amount' }),
    normal,
    'synWarhead',
  ),

  // Forge and turrets
  sendGetForgeInfo: post('/smallgame/forgecfg', value('type'), normal, 'onGetForgeInfo'),
  sendGetForgeResult: post('/smallgame/forgebat', value('type'), none, 'onGetForgeResult'),
  sendUseProp: post(
    '/smallgame/consumepack?',
    (packtype: number, amount?: number) => ({ packtype, amount: amount || 1 }),
    normal,
    'onUseProp',
  ),
  sendGetTurretList: get('/smallgame/batterys/v1', only, normal, 'getTurretList'),
  sendUseTurret: postQuery('/smallgame/usebattery', value('batterytype'), normal, 'useTurret'),
};
