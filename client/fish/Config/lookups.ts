/*
 * Searches the tables in `config` for shop packs, levels, skills, warheads, gift packs and guides.
 * The functions keep no state of their own, so before the tables are filled they find nothing or
 * return empty lists. Searches by key, type or id take the first match and give undefined if there
 * is none. Some results are deep copies that the caller may change, while others are the stored
 * objects themselves, where a change would affect all readers.
 */
import type { KKSHOPITEMINFO } from '#main/Core/BaseDef';
import { deepCopy } from '#main/Core/LibaryDef';
import type {
  ENUM_GAME_BUBBLE_TYPE,
  ENUM_GIFT_PACK_TYPE,
  ENUM_WARHEAD_TYPE,
  GAMEBUBBLECFG,
  KKGIFTPACKRESINFO,
  KKPLAYEREICFG,
  KKSKILLCFG,
  KKSTAIRCHARGE,
  KKUNFORCEGUIDEINFO,
  KKUNLOCKLOCKFUNCITON,
  KKWARHEADCONFIG,
  SKILL_ID,
} from '../Core/AppDef.ts';
import type { Region } from './rows.ts';
import { config } from './state.ts';

/**
 * `sort` works in place, so it gets a copy. Otherwise the order of the shop list in `config` or of
 * the caller's list would change.
 */
const sorted = (list: KKSHOPITEMINFO[], by: 'goodsnum' | 'price'): KKSHOPITEMINFO[] =>
  deepCopy(list).sort((a, b) => a[by] - b[by]);

/** The smallest pack that contains the missing beans. If no pack is large enough, it returns the smallest of all. */
export function getSuitBeanPay(amount: number, list?: KKSHOPITEMINFO[]): KKSHOPITEMINFO | undefined {
  // An empty list counts as missing and is replaced by the list in `config`. With packs of 10, 50
  // and 100, an amount of 30 gives 50, and 500 gives 10. If both lists are empty, the result is
  // undefined.
  const packs = sorted(list?.length ? list : config.payInfo, 'goodsnum');
  return packs.find(pack => pack.goodsnum >= amount) ?? packs[0];
}

/** The smallest pack of coins that is large enough, or else the largest of all. */
export function getSuitCoinPay(amount: number, list?: KKSHOPITEMINFO[]): KKSHOPITEMINFO | undefined {
  // Sorts and compares by `price`, not by `goodsnum`. With prices of 6, 30 and 98, an amount of 20
  // gives 30, and 200 gives 98.
  const packs = sorted(list?.length ? list : config.coinPayInfo, 'price');
  return packs.find(pack => pack.price >= amount) ?? packs[packs.length - 1];
}

/**
 * The level is the index of the first threshold above the experience, so `_levelExp` must be
 * ascending. With thresholds 0, 100 and 300, an experience of 100 already gives level 2. When no
 * threshold is higher, the level is 100.
 */
export function getLevelByExp(exp: number): number {
  const next = config._levelExp.findIndex(least => least > exp);
  return next < 0 ? 100 : next;
}
/** The experience at which the next level begins. */
export const getNextExp = (exp: number): number | undefined => config._levelExp.find(least => least > exp);

/**
 * Returns the row of the table itself, so callers must not change it.
 */
export const getSkillCfgById = (id: SKILL_ID): KKSKILLCFG | undefined => config.skillCfg.find(skill => skill.id === id);

export const getPlayerEiCfg = (): KKPLAYEREICFG[] => config._playerEiCfg;
export const getEiCfgByKey = (key: string): KKPLAYEREICFG | undefined =>
  deepCopy(config._playerEiCfg.find(emoji => emoji.key === key));
/** @unused */
export const getPlayerEiCostNum = (key: string): number => getEiCfgByKey(key)?.costNum ?? 0;

export const getWarheadConfigById = (productId: number): KKWARHEADCONFIG | undefined =>
  config.warheadConfig.find(warhead => warhead.productId === productId);
export const getWarheadConfigByType = (type: ENUM_WARHEAD_TYPE): KKWARHEADCONFIG | undefined =>
  config.warheadConfig.find(warhead => warhead.type === type);
/**
 * Reads `fragmentsInfo` of each row until one matches, so a warhead without it would throw here.
 */
export const getWarheadInfoByFragmentType = (productType: number): KKWARHEADCONFIG | undefined =>
  config.warheadConfig.find(warhead => warhead.fragmentsInfo.productType === productType);

export const getFunOpenInfoByName = (name: string): KKUNLOCKLOCKFUNCITON | undefined =>
  deepCopy(config._funcOpenInfo.find(info => info.name === name));
export const getUnForceGuideInfoById = (id: number): KKUNFORCEGUIDEINFO | undefined =>
  deepCopy(config._unForceGuideInfo.find(guide => guide.id === id));

export const getGiftPackResByType = (type: ENUM_GIFT_PACK_TYPE): KKGIFTPACKRESINFO | undefined =>
  deepCopy(config._giftPackRes.find(pack => pack.type === type));
export const isGiftPackByType = (type: ENUM_GIFT_PACK_TYPE): boolean => config._giftPackRes.some(pack => pack.type === type);
/**
 * Returns the stored array, not a copy. `initConfig` puts a new array in its place, so a reference
 * kept from before that call is out of date.
 */
export const getGameBanGiftPack = (): number[] => config._gameBanGiftPack;

export const getGameBubbleCfgByType = (type: ENUM_GAME_BUBBLE_TYPE): GAMEBUBBLECFG | undefined =>
  config._gameBubbleCfg.find(bubble => bubble.bType === type);

export const getStairCharge = (): KKSTAIRCHARGE[] => config._stairCharge;
/** @unused */
export const getbeanDoubleList = (): string[] => config._beanDoubleList;
/** Provinces with their cities and districts. */
export const getCityAddr = (): Region[] => config._cityAddr;
