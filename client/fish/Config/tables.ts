import { ShopConfig } from '#main/Config/ShopConfig';
import * as builtIn from './builtIn.ts';
import { config } from './state.ts';

export function initSkillCfg(): void {
  config.skillCfg = builtIn.skills();
}
export function initPlayerEiCfg(): void {
  config._playerEiCfg = builtIn.emojis();
}
export function initWarheadCfg(): void {
  config.warheadConfig = builtIn.warheads();
}
export function initFishKind(): void {
  config._fishKind = builtIn.fishKinds();
}
export function initTaskIcon(): void {
  config._taskIcon = builtIn.taskIcons(config.fishConfig);
}
export function initLevelExp(): void {
  config._levelExp = builtIn.levelExp();
}
export function initFuncOpenInfo(): void {
  config._funcOpenInfo = builtIn.functionsToOpen();
}
export function initUnForceGuideInfo(): void {
  config._unForceGuideInfo = builtIn.unforcedGuides();
}
export function initGiftPackRes(): void {
  config._giftPackRes = builtIn.giftPackPictures();
}
export function initGameBubbleCfg(): void {
  config._gameBubbleCfg = builtIn.gameBubbles();
}
export function initRoomFeaturesDes(): void {
  config.roomFeaturesDes = builtIn.roomFeatures();
}
export function initActivityTurret(): void {
  config.activityTurret = builtIn.eventTurrets();
}
export function initDoubleBeanList(): void {
  config._beanDoubleList = builtIn.firstPurchases();
}
/** Uses the lists of the shop directly, so that updates of the shop are visible here, too. */
export function initShopCfg(): void {
  config.payInfo = ShopConfig.getShopMoneyConfig();
  config.coinPayInfo = ShopConfig.getShopCoinConfig();
}
