import { deepCopy } from '#main/Core/LibaryDef';
import type { PropInfo, TurretAttribute, TurretSkin } from './rows.ts';
import { config } from './state.ts';

/** A turret skin is identified by its id (`turretType`), or by the product type of the prop that contains it. */
const propOf = (productType: number): PropInfo | undefined => config.propInfo.find(prop => prop.product_type === productType);

export const getTurretSkinDataByType = (turret: number | undefined): TurretSkin | undefined =>
  config.turretSkinInfo.find(skin => skin.battery_id === turret);

export const getBatteryInfoByType = (productType: number): TurretSkin | undefined =>
  getTurretSkinDataByType(propOf(productType)?.turretType);

/** The props that contain a turret, one for each duration. */
export const getBatteryInfoByBatteryType = (turret: number): PropInfo[] =>
  deepCopy(config.propInfo.filter(prop => prop.turretType === turret));

export const getBatteryLevelByBatteryType = (turret: number): number | string =>
  config.propInfo.find(prop => prop.turretType === turret)?.level ?? 1;

/** @unused */
export const getBatteryPropDayByType = (productType: number): number | undefined => propOf(productType)?.day;
export const getBatteryPropResByType = (productType: number): string | undefined => propOf(productType)?.res;
/** @unused */
export const getTraditionBatteryInfo = (): TurretAttribute | undefined => config.turretSkillInfo[0];
