import type { Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { GameConfig } from '../Config/GameConfig.ts';
import type { PropInfo } from '../Config/rows.ts';

export const propName = (key: string): string => GameConfig.getPropInfoByKey(key)?.name || '神秘礼物';

/** A term in words; empty for none. */
export const daysText = (day = 0): string => (day > 0 ? `${day}天` : day === -1 ? '永久' : '');

/** How long a turret lasts; empty for other props. */
export const termOf = (prop?: Pick<PropInfo, 'propType' | 'day'>): string =>
  prop?.propType === 'battery' ? daysText(prop.day) : '';

/** A name, with its term where it has one. */
export function withDays({ name, day }: { name: string; day?: number }): string {
  const term = daysText(day);
  return term ? `${name}(${term})` : name;
}

/** A turret's card also says how long it lasts. */
export const propTitle = (prop: Pick<PropInfo, 'name' | 'propType' | 'day'>): string =>
  termOf(prop) ? withDays(prop) : prop.name;

/** The look of frames and cards by a prop's level. */
const rarityOf = (prop?: Pick<PropInfo, 'level'>): string => ({ 2: 'precious', 3: 'rare' })[Number(prop?.level)] ?? 'common';

export const showProp = (sprite: Sprite, prop?: { key: string }): void =>
  CommonUtil.updateSpriteFrame(sprite, GameConfig.getResByPropInfo(prop));

/** A prop on the card of its rarity. */
export function showCard({ card, icon }: { card: Sprite; icon: Sprite }, prop?: Pick<PropInfo, 'key' | 'level'>): void {
  CommonUtil.updateSpriteFrame(card, `kit/card_${rarityOf(prop)}`);
  showProp(icon, prop);
}

/** A picture that the server names. */
export const showAddress = (sprite: Sprite | null, address: string): void =>
  CommonUtil.updateSpriteFrame(sprite, PlatformUtil.getValidUrl(address));

/** Tasks about any fish or any money have no picture of their own. */
const TASK_ICONS = new Map([
  ['fish0', 'func2'],
  ['money0', 'money3'],
]);

export const taskIcon = (icon: string): string => `common/taskVORN/iconVORN/task_icon_${TASK_ICONS.get(icon) ?? icon}_vorn`;

/** The first prop of an award, for views that show a single one. */
export const firstOf = (award: Record<string, number> | null | undefined): [key: string, amount: number] =>
  Object.entries(award ?? {})[0] ?? ['', 0];
