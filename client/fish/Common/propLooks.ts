import type { Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { GameConfig } from '../Config/GameConfig.ts';
import type { PropInfo } from '../Config/rows.ts';

/** A turret's card also says how long it lasts. */
export function propTitle(prop: Pick<PropInfo, 'name' | 'propType' | 'day'>): string {
  if (prop.propType !== 'battery' || !prop.day) return prop.name;
  return `${prop.name}(${prop.day === -1 ? '永久' : `${prop.day}天`})`;
}

/** The look of frames and cards by a prop's level. */
export const rarityOf = (prop?: Pick<PropInfo, 'level'>): string =>
  ({ 2: 'precious', 3: 'rare' })[Number(prop?.level)] ?? 'common';

export const showProp = (sprite: Sprite, prop?: PropInfo): void =>
  CommonUtil.updateSpriteFrame(sprite, GameConfig.getResByPropInfo(prop));
