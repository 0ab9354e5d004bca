/*
 * Finds props by key or by type and prepares them for display. The table in `config` comes first,
 * and some functions then ask the hall model and finally the temporary list in `FishStorageModel`.
 * Others use the table alone, so a prop that is known only from the server is missing there. Props
 * without a picture are shown as a mysterious gift.
 */
import { deepCopy } from '#main/Core/LibaryDef';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { KKPROPCONFIG } from '../Core/AppDef.ts';
import { FISH_TASK_MYSTERIOUS_GIFT } from '../Core/AppRes.ts';
import { FishStorageModel } from '../Models/FishStorageModel.ts';
import { models } from './models.ts';
import type { PropInfo } from './rows.ts';
import { config } from './state.ts';

const MYSTERY = '神秘礼物';

/**
 * Returns the stored row, so functions that hand out a whole prop copy it first.
 */
const byKey = (key: string): PropInfo | undefined => config.propInfo.find(prop => prop.key === key);
const byType = (type: number): PropInfo | undefined => config.propInfo.find(prop => prop.product_type === type);

/** Returns a prop from the table, or else from the lists that the server has sent. */
export const getPropInfoByKey = (key: string): PropInfo | undefined =>
  deepCopy(byKey(key) ?? models.hall.findUrlInfoByKey(key) ?? FishStorageModel.tempPropList.find(prop => prop.key === key));

/**
 * The next source is asked only if the one before gives null or undefined, so a row of the table
 * hides a server prop with the same type.
 */
export const newGetPropInfoByType = (type: number): PropInfo | undefined =>
  deepCopy(
    byType(type) ?? models.hall.findUrlInfo(type) ?? FishStorageModel.tempPropList.find(prop => prop.product_type === type),
  );

/**
 * `shown` is spread last, so that its name and picture replace those of the row. A prop with a
 * picture keeps both and just gets `bMysterious: false`.
 */
export function getPropInfoByType(type: number): PropInfo | undefined {
  const prop = byType(type);
  if (!prop) return undefined;
  const shown = prop.res ? { bMysterious: false } : { bMysterious: true, res: FISH_TASK_MYSTERIOUS_GIFT, name: MYSTERY };
  return { ...deepCopy(prop), ...shown };
}

export function getTaskAwardIconResByKey(key: string): KKPROPCONFIG | undefined {
  const prop = byKey(key);
  if (!prop) return undefined;
  const shown = new KKPROPCONFIG();
  const { res, turretType, icon_num: iconNum, product_type: productType, day, des, name, propType, level, url } = prop;
  const known = { key, day, des, name, iconNum, productType, propType, level, url, ...(res ? { res, turretType } : {}) };
  // Skips undefined values, which would otherwise overwrite the defaults of `KKPROPCONFIG`.
  for (const [field, value] of Object.entries(known)) if (value !== undefined) Object.assign(shown, { [field]: value });
  // Must come after the loop, which has already copied the real name.
  if (res === '') shown.name = MYSTERY;
  return shown;
}

/** The picture of a prop, from whichever list contains it. */
export function getResByPropInfo(prop?: { key?: string } | null): string {
  if (prop?.key === undefined) return FISH_TASK_MYSTERIOUS_GIFT;
  const row = byKey(prop.key);
  // A row in the table ends the search even if it has no picture. The server's lists are then not
  // asked.
  if (row) return row.res || FISH_TASK_MYSTERIOUS_GIFT;
  const icon = models.hall.findUrlInfoByKey(prop.key)?.icon;
  if (icon !== undefined) return PlatformUtil.getValidUrl(icon);
  return FishStorageModel.tempPropList.find(({ key }) => key === prop.key)?.url ?? FISH_TASK_MYSTERIOUS_GIFT;
}

/** Lower types are currencies. */
const FIRST_PROP = 1001;

/** The number of each prop, by key. It needs the complete backpack, because missing props are counted as 0. */
export function getPropCounts(packs: { type: number; amount: number }[]): Record<string, number> {
  // If a type occurs twice in the backpack, the last amount counts. They aren't added up.
  const amounts = new Map(packs.map(({ type, amount }) => [type, amount]));
  // A row without a type counts as 0 and is dropped like the currencies. A prop with type 2011
  // that isn't in the backpack gets the amount 0.
  const counts = config.propInfo.flatMap(({ key, product_type: type = 0 }) =>
    type < FIRST_PROP ? [] : [[key, amounts.get(type) ?? 0]],
  );
  return Object.fromEntries(counts);
}

export const isPropByKey = (key: string): boolean => !!byKey(key);

/** Returns the keys of skill cards and the forging stone. @unused */
export const getPropKeyByPropId = (id: number): string | undefined => config._propKeyToId.find(prop => prop.id === id)?.key;
