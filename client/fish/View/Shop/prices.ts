import type { KKSHOPITEMINFO } from '#main/Core/BaseDef';
import { NobilityConfig } from '../../Config/NobilityConfig.ts';
import { ENUM_PRICE_TYPE } from '../../Core/AppDef.ts';
import { FISH_ICON_COIN, FISH_ICON_FUKA, FISH_ICON_MONEY, FISH_ICON_SHELL } from '../../Core/AppRes.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { RemoteModel } from '../../Models/RemoteModel.ts';

const ICONS: Record<number, string> = {
  [ENUM_PRICE_TYPE.shell]: FISH_ICON_SHELL,
  [ENUM_PRICE_TYPE.coin]: FISH_ICON_MONEY,
  [ENUM_PRICE_TYPE.bean]: FISH_ICON_COIN,
  [ENUM_PRICE_TYPE.forcard]: FISH_ICON_FUKA,
};
export const getPriceIconRes = (priceType: number): string | undefined => ICONS[priceType];

/** Index of these bonuses in the benefits of a noble level. */
const BONUS = { beans: 0, shells: 6 };

/** The bonus for noble players, in percent. It is 0 while their privileges are frozen. */
export function noblePercent(of: keyof typeof BONUS): number {
  if (HallModel.getMyNobleState()) return 0;
  return Number(NobilityConfig.getNobilitData(HallModel.getMyNobleLevel())?.[BONUS[of]] ?? 0);
}
export const nobleBonus = (of: keyof typeof BONUS, amount: number): number => (amount * noblePercent(of)) / 100;

/** The bonus for the first purchase of a bean pack, which is twice its beans. 0 after that purchase. */
export const firstBonus = ({ resIndex, goodsnum }: KKSHOPITEMINFO): number =>
  RemoteModel.getBeanDoubleOpportunityByIndex(resIndex - 1) ? 2 * goodsnum : 0;

export const yuan = (fen: number): string => `${(fen / 100).toFixed(2)}元`;
