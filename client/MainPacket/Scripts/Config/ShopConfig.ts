import { sys } from '#platform';
import { ENUM_PAY_TYPE, KKGOODSINFO, KKSHOPITEMINFO } from '../Core/BaseDef.ts';
import { BEANS, beanCode, COINS, coinCode, PACKS } from './Packs.ts';

const beanPacks = (): KKSHOPITEMINFO[] =>
  PACKS.map(({ yuan, extra, first }, i) =>
    Object.assign(new KKSHOPITEMINFO(), {
      resIndex: i + 1,
      extraNum: extra,
      goodsDesc: '游戏中的货币',
      goodsname: `${yuan}万豆`,
      goodsnum: yuan * BEANS,
      payname: i,
      price: yuan * 100,
      promotion: extra ? `额外多送${extra / 10_000}万豆` : '',
      style: i === 4 ? 1 : 0,
      firstIndex: first,
    }),
  );

const coinPacks = (): KKSHOPITEMINFO[] =>
  PACKS.map(({ yuan }, i) =>
    Object.assign(new KKSHOPITEMINFO(), {
      resIndex: i + 1,
      goodsDesc: '用于购买道具',
      goodsname: `${yuan * COINS}Tamsu币`,
      goodsnum: yuan * COINS,
      payname: PACKS.length + i,
      price: yuan * 100,
      style: i === 3 ? 1 : 0,
    }),
  );

/** The store entries of these packs. A pack refers to its entry by position. */
const goodsOf = (packs: KKSHOPITEMINFO[], codeOf: (yuan: number) => string): KKGOODSINFO[] =>
  packs.map(({ goodsname, price }) =>
    Object.assign(new KKGOODSINFO(), { goodsName: goodsname, productCode: codeOf(price / 100), price }),
  );

const PAY_NAMES: Partial<Record<ENUM_PAY_TYPE, string>> = {
  [ENUM_PAY_TYPE.apple]: 'apple',
  [ENUM_PAY_TYPE.wechat]: 'wechat',
  [ENUM_PAY_TYPE.alipay]: 'alipay',
};

/** Everything that is sold for money. Other modules keep references to these lists, so never replace a list. */
class Catalogue {
  private readonly beans = beanPacks();
  private readonly coins = coinPacks();
  private readonly goods = [...goodsOf(this.beans, beanCode), ...goodsOf(this.coins, coinCode)];
  private readonly payTypes = sys.os === 'ios' ? ['apple'] : ['wechat', 'alipay'];
  private morePay = false;

  getShopMoneyConfig = (): KKSHOPITEMINFO[] => this.beans;
  getShopCoinConfig = (): KKSHOPITEMINFO[] => this.coins;
  getGoodsInfoConfig = (): KKGOODSINFO[] => this.goods;
  /** @unused */
  getPayTypeConfig = (): string[] => this.payTypes;
  /** The cheapest pack. Quick purchases offer it. */
  getShopMoneyMinPay = (): KKSHOPITEMINFO => this.beans[0];

  isSupportPayType = (type: ENUM_PAY_TYPE): boolean => this.payTypes.includes(PAY_NAMES[type] ?? '');

  // A host app can replace the packs with its own.

  /** @unused */
  clearShopMoneyConfig(): void {
    this.beans.length = 0;
  }
  /** @unused */
  pushShopMoneyConfig(pack: KKSHOPITEMINFO): void {
    this.beans.push(pack);
  }
  /** @unused */
  clearShopCoinConfig(): void {
    this.coins.length = 0;
  }
  /** @unused */
  pushShopCoinConfig(pack: KKSHOPITEMINFO): void {
    this.coins.push(pack);
  }
  /** @unused */
  clearGoodsInfoConfig(): void {
    this.goods.length = 0;
  }
  /** @unused */
  pushGoodsInfoConfig(goods: KKGOODSINFO): void {
    this.goods.push(goods);
  }
  /** @unused */
  clearPayTypeConfig(): void {
    this.payTypes.length = 0;
  }
  /** @unused */
  pushPayTypeConfig(name: string): void {
    this.payTypes.push(name);
  }
  /** @unused */
  setMorePayEnable(enabled: boolean): void {
    this.morePay = enabled;
  }
  /** @unused */
  getMorePayEnable = (): boolean => this.morePay;
}

export const ShopConfig = new Catalogue();
