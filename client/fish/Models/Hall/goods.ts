import { deepCopy } from '#main/Core/LibaryDef';
import { Model } from '#main/Models/Model';
import {
  ENUM_EXCHAGNE_TYPE,
  ENUM_SHOP_TYPE,
  EXRECOMMENDINFO,
  KKADDRESSINFO,
  type KKCHANGETURRETINFO,
  type KKEXCCFG,
  KKEXCINFO,
  type KKSHOPBATTERYSINFO,
  type KKSHOPCONCHINFO,
  type KKSHOPPROPEXCHANGEINFO,
  KKWARHEADENERGYTINFO,
  type KKWARHEADFRAGMENTINFO,
} from '../../Core/AppDef.ts';
import type { Banner, Offer } from '../../Net/Web/shop/types.ts';
import { withFields } from '../fields.ts';

const productById = (catalogue: KKEXCINFO, id: number): KKEXCCFG | null =>
  deepCopy(catalogue.exc_cfg.find(item => item.product_id === id) ?? null);

/** The shop and the prize exchange. Views get copies of the lists that they sort or shorten. */
export class HallGoods extends withFields(Model, () => ({
  /** The tab that opens first in the shop. */
  shopContentType: ENUM_SHOP_TYPE.bean as ENUM_SHOP_TYPE,
  _shopConchs: [] as KKSHOPCONCHINFO[],
  _shopProps: [] as KKSHOPPROPEXCHANGEINFO[],
  _shopCoinToConch: [] as KKSHOPCONCHINFO[],
  _shopBatterys: [] as KKSHOPBATTERYSINFO[],
  _recommendBanner: null as Banner[] | null,
  _recommendGift: null as Offer[] | null,

  /** The tab that opens first in the exchange. */
  ExchangeType: ENUM_EXCHAGNE_TYPE.prop as ENUM_EXCHAGNE_TYPE,
  /** The tab that was requested last while the exchange is open. Responses for other tabs are ignored. */
  openExchangeTab: null as ENUM_EXCHAGNE_TYPE | null,
  _exchange: new KKEXCINFO(),
  _warheadExchange: new KKEXCINFO(),
  userAddressInfo: new KKADDRESSINFO(),
  exRecommendInfo: new EXRECOMMENDINFO(),
  _turrets: [] as KKCHANGETURRETINFO[],
  /** How to make warheads, by the key of the fragment. */
  warheadSynCfg: {} as Record<string, KKWARHEADFRAGMENTINFO>,
  warheadEneryCfg: new KKWARHEADENERGYTINFO(),
})) {
  // ---- shop

  clearShopConchsInfos(): void {
    this._shopConchs = [];
  }
  pushShopConchsInfo(item: KKSHOPCONCHINFO): void {
    this._shopConchs.push(item);
  }
  getShopConchsInfo = (): KKSHOPCONCHINFO[] => deepCopy(this._shopConchs);

  clearShopPropExchangeInfo(): void {
    this._shopProps = [];
  }
  pushShopPropExchangeInfo(item: KKSHOPPROPEXCHANGEINFO): void {
    this._shopProps.push(item);
  }
  getShopPropExchangeInfo = (): KKSHOPPROPEXCHANGEINFO[] => deepCopy(this._shopProps);

  clearShopCoinToConchInfo(): void {
    this._shopCoinToConch = [];
  }
  pushShopCoinToConchInfo(item: KKSHOPCONCHINFO): void {
    this._shopCoinToConch.push(item);
  }
  getShopCoinToConchInfo = (): KKSHOPCONCHINFO[] => deepCopy(this._shopCoinToConch);

  clearShopBatterysInfo(): void {
    this._shopBatterys = [];
  }
  pushShopBatterysInfo(item: KKSHOPBATTERYSINFO): void {
    this._shopBatterys.push(item);
  }
  getShopBatterysInfo = (): KKSHOPBATTERYSINFO[] => deepCopy(this._shopBatterys);

  setRecommendBannerInfo(banners: Banner[] | null): void {
    this._recommendBanner = banners;
  }
  getRecommendBannerInfo = (): Banner[] | null => this._recommendBanner;
  setRecommendGift(gifts: Offer[] | null): void {
    this._recommendGift = gifts;
  }
  getRecommendGift = (): Offer[] | null => this._recommendGift;

  get turretList(): KKCHANGETURRETINFO[] {
    return deepCopy(this._turrets);
  }
  set turretList(turrets: KKCHANGETURRETINFO[]) {
    this._turrets = turrets;
  }

  // ---- exchange

  get ExchangesInfo(): KKEXCINFO {
    return deepCopy(this._exchange);
  }
  set ExchangesInfo(catalogue: KKEXCINFO) {
    this._exchange = catalogue;
  }
  get WarheadExchangeInfo(): KKEXCINFO {
    return deepCopy(this._warheadExchange);
  }
  set WarheadExchangeInfo(catalogue: KKEXCINFO) {
    this._warheadExchange = catalogue;
  }

  /** Stores new goods or prices. Returns false if there were any, because the list has to be shown again. */
  updataExchangesInfo(catalogue: KKEXCINFO): boolean {
    const offer = ({ exc_cfg }: KKEXCINFO): string => exc_cfg.map(item => `${item.product_type}:${item.price_amount}`).join();
    if (offer(catalogue) === offer(this._exchange)) return true;
    this._exchange = catalogue;
    return false;
  }
  getExchangeItemInfo = (id: number): KKEXCCFG | null => productById(this._exchange, id);
  getWarheadExchangeInfoById = (id: number): KKEXCCFG | null => productById(this._warheadExchange, id);
}
