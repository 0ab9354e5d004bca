import { isValid, type Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { GameConfig } from '../../Config/GameConfig.ts';

const wanted = new WeakMap<Sprite, string>();

/** Rows are reused: of overlapping loads only the newest is shown. */
export function showPicture(sprite: Sprite, path: string): void {
  if (wanted.get(sprite) === path) return;
  wanted.set(sprite, path);
  CommonUtil.loadTexture(path, frame => {
    if (isValid(sprite) && wanted.get(sprite) === path) sprite.frame = frame;
  });
}

export const showAddress = (sprite: Sprite, address: string): void => showPicture(sprite, PlatformUtil.getValidUrl(address));

export const showPropIcon = (sprite: Sprite, key: string): void => showPicture(sprite, GameConfig.getResByPropInfo({ key }));

export const propName = (key: string): string => GameConfig.getPropInfoByKey(key)?.name || '神秘礼物';

/** How long a turret lasts; empty for other props. */
export function termOf(key: string): string {
  const prop = GameConfig.getPropInfoByKey(key);
  if (prop?.propType !== 'battery' || !prop.day) return '';
  return prop.day === -1 ? '永久' : `${prop.day}天`;
}

/** Where a single cell stands for an award. */
export const firstOf = (award: Record<string, number> | null | undefined): [key: string, amount: number] =>
  Object.entries(award ?? {})[0] ?? ['', 0];
