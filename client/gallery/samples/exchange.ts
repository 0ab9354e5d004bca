/*
 * Fills the exchange shop, its address and phone forms and its records with sample data. Builders
 * create products, addresses and records from defaults plus a few changed fields. Most entries
 * pass such an object to one method of the view; the others write to a model first and then let
 * the view read it. Work that needs the config tables runs inside the GameConfig.init callback.
 */
import { GameConfig } from '#fish/Config/GameConfig';
import {
  ENUM_EXCHAGNE_TYPE,
  KKADDRESSINFO,
  KKADDRESSINFOCONFIRM,
  KKEXCCFG,
  KKEXCHANGERECORD,
  KKEXCHANGETELINFO,
  KKPACKINFO,
} from '#fish/Core/AppDef';
import { tell } from '#fish/Mediators/dialog';
import { exchangeRecords } from '#fish/Models/exchangeRecords';
import { FishStorageModel } from '#fish/Models/FishStorageModel';
import { HallModel } from '#fish/Models/HallModel';
import { FishExchangeSelectCityView } from '#fish/View/Exchange/Address/FishExchangeSelectCityView';
import { FishExchangeStair } from '#fish/View/Exchange/FishExchangeStair';
import { FishExchangeRecord } from '#fish/View/Exchange/Records/FishExchangeRecord';
import type { Sample, Samples } from '../main.ts';
import { told } from '../told.ts';

const LIMIT = { all_exc: 123_456, all_left: -1, all_total: -1, batch_buy: true, user_left: -1, user_total: -1, min_noble: 0 };
/**
 * The limits have their own parameter because Object.assign is shallow: an exc_limit inside `more`
 * would replace the whole object. With good({}, { all_left: 0 }) the other limits, such as
 * batch_buy, keep their defaults. Each product gets its own copy of LIMIT.
 */
const good = (more: Partial<KKEXCCFG> = {}, limit: Partial<typeof LIMIT> = {}): KKEXCCFG =>
  Object.assign(new KKEXCCFG(), {
    category: 1,
    exchange_type: 1,
    product_name: '1万游戏豆',
    product_amount: 10_000,
    product_note: '出海必备。',
    price_type: 1005,
    price_amount: 120,
    price_original_amount: 240,
    exc_limit: { ...LIMIT, ...limit },
    ...more,
  });
const owning =
  (tickets: number, shown: KKEXCCFG): Sample =>
  node => {
    // The type 1005 must equal the price_type that `good` sets, so that the pack counts as the
    // currency of the product. At a price of 120, 500 tickets pay for four pieces and 20 do not
    // pay for one. The pack list is replaced before updateView runs.
    HallModel.packInfos = [Object.assign(new KKPACKINFO(), { productType: 1005, productAmount: tickets })];
    told('updateView', shown)(node);
  };

const address = Object.assign(new KKADDRESSINFO(), {
  name: '海小贝',
  mobile: '13800001234',
  citySelect: '山东省 青岛市 市南区',
  address: '珊瑚路88号灯塔小区3号楼1202室',
});
/**
 * All results share the one address object, so a view that changes it changes it for the other
 * samples too.
 */
const confirm = (more: Partial<KKADDRESSINFOCONFIRM> = {}) => Object.assign(new KKADDRESSINFOCONFIRM(), { address }, more);
const phone = (telePhoneNum: string) => Object.assign(new KKEXCHANGETELINFO(), { telePhoneNum, address: '青岛市' });
/**
 * Odd statuses get an empty url and even ones a link. The record sample below maps the numbers 1
 * to 6, so the second, fourth and sixth entries have links.
 */
const record = (status: number) =>
  Object.assign(new KKEXCHANGERECORD(), {
    product_name: '10元话费',
    time: '2026-03-10 12:00',
    exc_price: '1488奖券',
    exchange_type: 2,
    status,
    url: status % 2 ? '' : 'http://127.0.0.1/claim',
  });

export default {
  'prefab/exchange/prefab_exchange_dlg': node => {
    HallModel.ShowExchangeList = [1, 3, 6];
    // Covers the exchange styles 0, 3, 4 and 5, with style 0 both first and last. The data is set
    // before the config callback, where the view is updated.
    HallModel.ExchangesInfo = { exc_cfg: [0, 3, 4, 5, 0].map(exchange_style => good({ exchange_style })), ec: 0 };
    GameConfig.init(() => {
      // The calls run in this order with the same type: first the view itself, then its content.
      for (const call of ['updateView', '_createNewExchangeContent']) tell(node, call, ENUM_EXCHAGNE_TYPE.bean);
    });
  },
  'prefab/exchange/prefab_exchange_item': told('updateView', ENUM_EXCHAGNE_TYPE.bean, good({ exchange_style: 3 }), 0),
  'prefab/exchange/prefab_exchange_info': {
    batch: owning(500, good()),
    short: owning(20, good()),
    soldOut: owning(500, good({}, { all_left: 0, user_left: 1, user_total: 1 })),
  },
  'prefab/exchange/prefab_fish_exchange_stair': node => GameConfig.init(() => node.get(FishExchangeStair)!.list.setCount(7)),
  'prefab/exchange/prefab_exchange_succeed_URL': told('onRefresh', '10元话费', ''),
  'prefab/exchange/prefab_input_address_info': told('updateView', confirm()),
  'prefab/exchange/prefab_show_address': {
    use: told('updateView', confirm()),
    look: told('updateView', confirm({ style: true })),
  },
  'prefab/exchange/prefab_exchange_address': told('updateView', address),
  'prefab/exchange/prefab_select_city_address': node => GameConfig.init(() => node.get(FishExchangeSelectCityView)!.start()),
  'prefab/exchange/prefab_city_selectItem': told('refreshView', { name: '山东省' }, 1, () => {}),
  'prefab/exchange/prefab_exchange_tel_info': told('updateView', '13800001234', '青岛市', () => {}),
  'prefab/exchange/prefab_exchange_tel_charge': node => {
    // Stored before updateView, so the saved numbers are in place when the view is filled.
    FishStorageModel.telePhoneNumTab = ['13800001234', '15900005678'].map(phone);
    told('updateView', good({ product_name: '10元话费' }))(node);
  },
  'prefab/exchange/prefab_exchange_phone_confirm': told('updateView', phone('13800001234')),
  'prefab/exchange/prefab_exchange_record': node => {
    // The records have to be in the store before the refresh on the next line, which is what makes
    // the list show them.
    exchangeRecords.take(1, [1, 2, 3, 4, 5, 6].map(record));
    node.get(FishExchangeRecord)!.records.refresh();
  },
  'prefab/exchange/prefab_exchange_record_info': told('updateView', phone('13800001234')),
  'prefab/exchange/prefab_exchange_jd_card_dlg': told('onRefres', { account: 'WK123456789012', password: '0A1B-2C3D-4E5F-6789' }),
  'game/prefabVORN/redPacket/prefab_red_packet_exchange_confirm': told('oInfo', {
    value: 50,
    account: 'bei@sea.example',
    name: '海小贝',
  }),
} satisfies Samples;
