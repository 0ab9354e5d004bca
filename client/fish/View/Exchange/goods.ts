import type { Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import type { KKEXCCFG } from '../../Core/AppDef.ts';
import { FISH_TASK_MYSTERIOUS_GIFT } from '../../Core/AppRes.ts';
import { HallModel } from '../../Models/HallModel.ts';

export const UNLIMITED = -1;

const UNITS = [
  [1e8, '亿+'],
  [1e7, '千万+'],
  [1e4, '万+'],
] as const;

/** The player's amount of the prop that is used to pay for a product. */
export const ownedFor = ({ price_type }: KKEXCCFG): number =>
  HallModel.packInfos.find(pack => pack.productType === price_type)?.productAmount ?? 0;

export const showGood = (sprite: Sprite, { product_icon }: KKEXCCFG): void =>
  CommonUtil.updateSpriteFrame(sprite, product_icon ? PlatformUtil.getValidUrl(product_icon) : FISH_TASK_MYSTERIOUS_GIFT);

export const stockText = (left: number): string => (left === UNLIMITED ? '不限量' : `库存${left}件`);

export function exchangedText(count: number): string {
  const [size, unit] = UNITS.find(([size]) => count >= size) ?? [1, ''];
  return count ? ` 已兑换${Math.floor(count / size)}${unit}件` : '';
}
