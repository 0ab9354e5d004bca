/*
 * Maps the names of the hall's buttons to functions that receive the hall scene. Many of them
 * ignore the scene and just dispatch an event. Others need it to reach the menu, or the bars,
 * where tellLocked answers a tap on a feature that isn't open yet. The keys are plain strings, so
 * the type checker doesn't notice if a button in the scene is renamed.
 */
import { ENUM_LOADING_TYPE } from '#main/Core/BaseDef';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseStorageModel } from '#main/Models/BaseStorageModel';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { offerDailyPack, openExchange, openFortune, openShop } from '../../Common/entrances.ts';
import { FishFuncOpen } from '../../Common/FishFuncOpen.ts';
import { prompt } from '../../Common/prompt.ts';
import {
  ENUM_ACTIVE_TYPE,
  ENUM_GET_TEAM_CFG_FROM,
  ENUM_GIFT_ID,
  ENUM_GIFT_TYPE,
  ENUM_SHOP_TYPE,
  ENYM_INNER_TYPE,
  OPEN_WAY,
} from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import type { HallScene } from '../../HallScene.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { ViewModel } from '../../Models/ViewModel.ts';
import { endStep } from '../NewPlayerGuide/hand.ts';
import { FORGE_STEP } from './HallBars.ts';

const POWER = 'build_battery_power';

/**
 * The action of each button in the hall, by its name in the scene. Most of them send a request, and the response opens the
 * dialog.
 */
export const hallButtons: Record<string, (hall: HallScene) => void> = {
  // bottom bar
  shop() {
    openShop(ENUM_SHOP_TYPE.recommend);
  },
  forge(hall) {
    // The guide step ends with the tap itself, whether the forge is open or locked.
    endStep(FORGE_STEP, hall.bars.forgeBtn);
    const { open, name } = HallModel.getForgeOpenState();
    // The name decides what is requested: build_battery_power sends 2, and another open feature
    // sends 1. If the forge is locked, the same name goes to tellLocked.
    if (open) dispatchEvent(AppEvent.WEB_GET_FORGE_INFO, name === POWER ? 2 : 1);
    else hall.bars.tellLocked(hall.bars.forgeBtn, name);
  },
  // Asks for the first entry of rankList, so the order of that list decides which ranking opens.
  rank: () => dispatchEvent(AppEvent.WEB_GET_RANKING_LIST_INFO, HallModel.rankList[0]),
  active: () => dispatchEvent(AppEvent.WEB_GET_ACTIVE_LIST_INFO, { isOpenDialog: true, type: ENUM_ACTIVE_TYPE.active }),
  exchange: () => openExchange(),
  wealth(hall) {
    // The luckDraw button tests the same key, so both unlock together, although they open through
    // different calls.
    if (FishFuncOpen.getFuncOpen('fortune_multiple')) openFortune();
    else hall.bars.tellLocked(hall.bars.wealthBtn, 'fortune_multiple');
  },
  team() {
    // Set before the request, so that a handler of the event can already read where it came from.
    ViewModel.getTeamInfoFrom = ENUM_GET_TEAM_CFG_FROM.click;
    dispatchEvent(AppEvent.REQ_TEAM_ROOM_LIST, ENUM_LOADING_TYPE.loading_normal);
  },
  pack: () => dispatchEvent(AppEvent.WEB_GET_KNAPSACK_INFO, true),
  mail: () => dispatchEvent(AppEvent.WEB_GET_MAIL_LIST_INFO, true),

  // header
  head: () => dispatchEvent(AppEvent.VIEW_OPEN_USERCENTER),
  noble: () => dispatchEvent(AppEvent.WEB_GET_NOBLE_LEVEL_INFO),
  monthCard: () => dispatchEvent(AppEvent.WEB_GET_GIFT_INFO, { type: ENUM_GIFT_TYPE.monthly, id: ENUM_GIFT_ID.monthly }),
  luckDraw(hall) {
    if (FishFuncOpen.getFuncOpen('fortune_multiple'))
      dispatchEvent(AppEvent.EVT_INNER_LINK, { nInnerType: ENYM_INNER_TYPE.kInnerTypeRoulette });
    else hall.bars.tellLocked(hall.bars.luckDrawBtn, 'fortune_multiple');
  },
  dailyGift: () => offerDailyPack(),

  // menu
  selectBtn: hall => hall.menu.toggleMenu(),
  sign: () => dispatchEvent(AppEvent.WEB_GET_SIGN_INFO, OPEN_WAY.NORMAL),
  set: () => dispatchEvent(AppEvent.VIEW_OPEN_SET_DIALOG),
  service() {
    // Without consent to the agreements the player gets a message, and showFeedback isn't called
    // with the account's number.
    if (BaseStorageModel.hasAgreeProvision) PlatformUtil.showFeedback(AccountModel.myUserInfo.tamsu_id);
    else prompt('您还未同意用户服务协议、隐私保护');
  },
  return: () => dispatchEvent(AppEvent.NTF_HALL_RETURN),

  // badges between the rooms
  prize_pool: () => dispatchEvent(AppEvent.VIEW_OPEN_PRIZE_POOL_DIALOG),
  world_boss: () => dispatchEvent(AppEvent.VIEW_OPEN_WORLD_BOSS_DIALOG),
};
