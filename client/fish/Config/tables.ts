import { ShopConfig } from '#main/Config/ShopConfig';
import * as builtIn from './builtIn.ts';
import { config } from './state.ts';

export function initSkillCfg(): void {
  config.skillCfg = builtIn.skills();
}
export function initPlayerEiCfg(): void {
  config.playerEiCfg = builtIn.emojis();
}
export function initWarheadCfg(): void {
  config.warheadConfig = builtIn.warheads();
}
export function initFishKind(): void {
  config.fishKind = builtIn.fishKinds();
}
export function initTaskIcon(): void {
  config.taskIcon = builtIn.taskIcons();
}
export function initLevelExp(): void {
  config.levelExp = builtIn.levelExp();
}
export function initFuncOpenInfo(): void {
  config.funcOpenInfo = builtIn.functionsToOpen();
}
export function initUnForceGuideInfo(): void {
  config.unForceGuideInfo = builtIn.unforcedGuides();
}
export function initGiftPackRes(): void {
  config.giftPackRes = builtIn.giftPackPictures();
}
export function initGameBubbleCfg(): void {
  config.gameBubbleCfg = builtIn.gameBubbles();
}
export function initRoomFeaturesDes(): void {
  config.roomFeaturesDes = builtIn.roomFeatures();
}
export function initActivityTurret(): void {
  config.activityTurret = builtIn.eventTurrets();
}
export function initDoubleBeanList(): void {
  config.beanDoubleList = builtIn.firstPurchases();
}
/** The same lists, not copies: a refill of the shop shows here at once. */
export function initShopCfg(): void {
  config.payInfo = ShopConfig.getShopMoneyConfig();
  config.coinPayInfo = ShopConfig.getShopCoinConfig();
}
