import type { KKSHOPITEMINFO } from '#main/Core/BaseDef';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { GameConfig } from '../../Config/GameConfig.ts';
import { ENUM_SHOP_TYPE } from '../../Core/AppDef.ts';
import { FISH_ICON_COIN_NUM, FISH_ICON_MONEYNUM, FISH_ICON_SHELL_NUM } from '../../Core/AppRes.ts';
import { type Offer, type ShellOffer, type TurretOffer, TurretSale } from '../../Net/Web/shop/types.ts';
import { firstBonus, getPriceIconRes } from './prices.ts';

/** A product that is sold by the server. */
export type Goods = Offer & Partial<ShellOffer & TurretOffer> & { resIndex?: number };
/** Any product with a card: those of the server, and packs that cost real money. */
export type Ware = Goods | KKSHOPITEMINFO;

/** The content of a card. Missing fields are hidden. */
export interface Card {
  name?: string;
  picture?: string;
  /** Whether the product can only be won, and not bought. */
  special?: boolean;
  /** The price: the picture of the currency or a text, followed by the number. */
  currency?: string;
  words?: string;
  price?: string;
  /** The price before the promotion. */
  before?: string;
  bonus?: string;
  double?: string;
  limit?: string;
}

const fold = MoneyUtil.getCalculateMoney;
const numbered = (format: string, index = 0): string | undefined =>
  index > 0 ? MoneyUtil.formatString(format, [index]) : undefined;

function packCard(tab: ENUM_SHOP_TYPE, pack: KKSHOPITEMINFO): Card {
  const beans = tab === ENUM_SHOP_TYPE.bean;
  const card: Card = { picture: numbered(beans ? FISH_ICON_MONEYNUM : FISH_ICON_COIN_NUM, pack.resIndex) };
  if (pack.goodsnum > 0) card.name = fold(pack.goodsnum) + (beans ? '游戏豆' : 'Tamsu币');
  if (pack.price > 0) card.price = `￥${pack.price / 100}`;
  if (beans && firstBonus(pack)) card.double = `首购赠送${fold(firstBonus(pack))}`;
  else if (beans && pack.extraNum > 0) card.bonus = pack.promotion;
  return card;
}

function pictureOf(tab: ENUM_SHOP_TYPE, { resIndex, product_type }: Goods): string | undefined {
  if (tab === ENUM_SHOP_TYPE.shell) return numbered(FISH_ICON_SHELL_NUM, resIndex);
  if (tab === ENUM_SHOP_TYPE.battery) return GameConfig.getBatteryPropResByType(product_type);
  return GameConfig.getPropInfoByType(product_type)?.res;
}

function goodsCard(tab: ENUM_SHOP_TYPE, goods: Goods): Card {
  const { product_name, product_amount, price_amount, first_add = 0, price_original_amount = 0, deadline = 0 } = goods;
  const card: Card = { picture: pictureOf(tab, goods) || goods.product_icon, special: goods.state === TurretSale.onlyWon };
  if (product_amount > 0 || tab === ENUM_SHOP_TYPE.recommend)
    card.name = tab === ENUM_SHOP_TYPE.prop ? product_amount + product_name : product_name;

  const currency = getPriceIconRes(goods.price_type);
  if (price_amount > 0 && card.special) card.words = '活动限定';
  else if (price_amount > 0 && currency) Object.assign(card, { currency, price: fold(price_amount) });

  if (price_original_amount > 0) Object.assign(card, { before: fold(price_original_amount), limit: '促销' });
  else if (first_add > 0) card.bonus = goods.product_note;
  if (deadline > 0) card.limit = '限定';
  return card;
}

export const cardOf = (tab: ENUM_SHOP_TYPE, ware: Ware): Card => ('payname' in ware ? packCard(tab, ware) : goodsCard(tab, ware));
