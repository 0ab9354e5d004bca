import { ENUM_WHEN } from '../../../Core/AppDef.ts';
import type { WishItem } from '../../../Net/Web/fortune/types.ts';

/** Number of further entries that the player can buy in this draw. */
const getMaxTimes = ({ when, limit, mine, target, done }: WishItem): number =>
  when === ENUM_WHEN.PEOPLE_ENOUGH ? Math.min(limit - mine, target - done) : limit - mine;

const getStoneMaxTimes = ({ price }: WishItem, stones: number): number => Math.floor(stones / price);

export const mostEntries = (item: WishItem, stones: number): number =>
  Math.min(getMaxTimes(item), getStoneMaxTimes(item, stones));

/** The reason why the player can't buy this number of entries. Empty if it is possible. */
export function objectionTo(count: number, item: WishItem, stones: number): string {
  const allowed = getMaxTimes(item);
  if (count > getStoneMaxTimes(item, stones)) return '许愿石不足，快去游戏中收集吧！';
  if (count <= allowed) return '';
  return allowed <= 0 ? '本期许愿次数已达上限，请稍后再试' : `本次最多可许愿${allowed}人次，修改后再试试`;
}
