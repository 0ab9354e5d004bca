import type { Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { GameConfig } from '../Config/GameConfig.ts';
import type { PropInfo } from '../Config/rows.ts';

export const propName = (key: string): string => GameConfig.getPropInfoByKey(key)?.name || '神秘礼物';

/** A duration as text. Empty if there is none. */
export const daysText = (day = 0): string => (day > 0 ? `${day}天` : day === -1 ? '永久' : '');

/** The duration of a turret as text. Empty for other props. */
export const termOf = (prop?: Pick<PropInfo, 'propType' | 'day'>): string =>
  prop?.propType === 'battery' ? daysText(prop.day) : '';

/** The name of a prop, with its duration if it has one. */
export function withDays({ name, day }: { name: string; day?: number }): string {
  const term = daysText(day);
  return term ? `${name}(${term})` : name;
}

/** The title of a prop. For turrets it includes the duration. */
export const propTitle = (prop: Pick<PropInfo, 'name' | 'propType' | 'day'>): string =>
  termOf(prop) ? withDays(prop) : prop.name;

/** The style of frames and cards, by the level of the prop. */
const rarityOf = (prop?: Pick<PropInfo, 'level'>): string => ({ 2: 'precious', 3: 'rare' })[Number(prop?.level)] ?? 'common';

export const showProp = (sprite: Sprite, prop?: { key: string }): void =>
  CommonUtil.updateSpriteFrame(sprite, GameConfig.getResByPropInfo(prop));

/** Shows a prop on a card whose colour depends on the prop's level. */
export function showCard({ card, icon }: { card: Sprite; icon: Sprite }, prop?: Pick<PropInfo, 'key' | 'level'>): void {
  CommonUtil.updateSpriteFrame(card, `kit/card_${rarityOf(prop)}`);
  showProp(icon, prop);
}

/** Shows a picture with an address from the server. */
export const showAddress = (sprite: Sprite | null, address: string): void =>
  CommonUtil.updateSpriteFrame(sprite, PlatformUtil.getValidUrl(address));

/** Tasks for any fish or any money use other pictures. */
const TASK_ICONS = new Map([
  ['fish0', 'func2'],
  ['money0', 'money3'],
]);

export const taskIcon = (icon: string): string => `common/taskVORN/iconVORN/task_icon_${TASK_ICONS.get(icon) ?? icon}_vorn`;

/** The first prop of an award, for views that show only one. */
export const firstOf = (award: Record<string, number> | null | undefined): [key: string, amount: number] =>
  Object.entries(award ?? {})[0] ?? ['', 0];
