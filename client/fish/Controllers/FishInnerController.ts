import { Controller } from '#main/Controllers/Controller';
import { BaseEvent } from '#main/Core/BaseEvent';
import type { EventName } from '#main/Event/EventTable';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { log } from '#platform';
import { lockedText, openExchange, openShop } from '../Common/entrances.ts';
import { FishFuncOpen } from '../Common/FishFuncOpen.ts';
import { prompt } from '../Common/prompt.ts';
import { ENUM_SHOP_TYPE, ENUM_SHOW_NOVICE_GIFT_BY, OPEN_WAY, ENYM_INNER_TYPE as Target } from '../Core/AppDef.ts';
import { AppEvent } from '../Core/AppEvent.ts';
import type { InnerLink } from '../Core/Event/data.ts';
import { HallModel } from '../Models/HallModel.ts';
import { isIn } from '../Models/whereabouts.ts';
import { jumpToRoom } from './roomJump.ts';

/** Follows a link only if the player is in the hall. */
function fromHall(go: () => void): void {
  if (isIn('game')) prompt('该页面暂不支持跳转,请尝试手动前往');
  else go();
}

/** Follows a link only if the feature is unlocked. */
function whenOpen(func: string, go: () => void): void {
  if (FishFuncOpen.getFuncOpen(func)) go();
  else prompt(lockedText(func));
}

/** The function that opens each target. Its parameters select the page. */
const targets: { [T in Target]?: (first: any, second: any, link: InnerLink) => void } = {
  [Target.kInnerTypeGame]: jumpToRoom,
  [Target.kInnerTypeHallShop](page) {
    openShop(page || ENUM_SHOP_TYPE.bean);
  },
  [Target.kInnerTypeActive](type, id, { sExtra }) {
    const isFrocedPop = sExtra === true;
    dispatchEvent(AppEvent.WEB_GET_ACTIVE_LIST_INFO, { type: type || -1, id: id || -1, isOpenDialog: true, isFrocedPop });
  },
  [Target.kInnerTypeWish]() {
    if (FishFuncOpen.getFuncOpen('fortune_multiple')) dispatchEvent(AppEvent.WEB_GET_WISH_INFO, false);
    else prompt('您还未解锁许愿功能哦,快去升级吧!');
  },
  [Target.kInnerTypeAngle]: () => whenOpen('fortune_multiple', () => dispatchEvent(AppEvent.WEB_GET_FISHING_INFO, false)),
  [Target.kInnerTypeForge]: page =>
    fromHall(() => whenOpen(HallModel.getForgeOpenState().name, () => dispatchEvent(AppEvent.WEB_GET_FORGE_INFO, page || 1))),
  [Target.kInnerTypeExchange]: page => fromHall(() => openExchange(page || undefined)),
  [Target.kInnerTypeGiftPack]: (type, id) => dispatchEvent(AppEvent.WEB_GET_GIFT_INFO, { type, id }),
  [Target.kInnerTypeNewGift]: () => dispatchEvent(AppEvent.WEB_GET_NOVICE_GIFT_PACK_INFO, ENUM_SHOW_NOVICE_GIFT_BY.normal),
  [Target.kInnerTypeSign]: () => dispatchEvent(AppEvent.WEB_GET_SIGN_INFO, OPEN_WAY.NORMAL),
  [Target.kInnerTypeNewPlayer]: (nFir, nSec) =>
    dispatchEvent(AppEvent.WEB_GET_CARNIVAL_LIST_INFO, { nFir, nSec, isOpenDialog: true }),
  [Target.kInnerTypeRoulette]: () =>
    whenOpen('fortune_multiple', () => dispatchEvent(AppEvent.VIEW_OPEN_LUCK_DRAW_DLG, HallModel.luckDrawSwitch)),
  [Target.kInnerTypeRealName]: () => dispatchEvent(BaseEvent.NTF_REALNAME_DIALOG),
  [Target.kInnerTypeRealNameAward](activity) {
    if (activity) AccountModel.realNameActivityId = activity;
    dispatchEvent(BaseEvent.EVT_CHECK_REALNAME_AWARD);
  },
  [Target.kInnerTypeWorldBoss]: () => dispatchEvent(AppEvent.WEB_GET_WORLD_BOSS_AWARD_CONFIG),
  [Target.kInnerTypeServe]: () => PlatformUtil.showFeedback(String(AccountModel.myUserInfo.tamsu_id)),
};

/** Handles links from one feature to another. They come from the server or from other views. */
export class FishInnerController extends Controller {
  protected override _name = 'FishInnerController';

  override getEventList(): EventName[] {
    return [AppEvent.EVT_INNER_LINK];
  }
  override execute(name: EventName, link: InnerLink): void {
    super.execute(name, link);
    const { nInnerType, nFstLevel, nSndLevel } = link;
    log(`${this._name} >>> type = ${nInnerType}, first = ${nFstLevel}, second = ${nSndLevel}`);
    const go = targets[nInnerType];
    if (go) go(nFstLevel, nSndLevel, link);
    // skip a pop-up that this client doesn't know
    else if (isIn('hall')) HallModel.checkForcedPopDeal();
  }
}
