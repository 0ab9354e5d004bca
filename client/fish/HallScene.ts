import { keys, type Label, moveTo, type Node } from '#engine';
import { RealNameConfig } from '#main/Config/RealNameConfig';
import { AppProfile } from '#main/Core/AppProfile';
import { ENUM_LOGIN_COMMIN_HINT_TYPE, ENUM_SELF_LOCATION, KKCOMMONEVENT } from '#main/Core/BaseDef';
import { BaseEvent } from '#main/Core/BaseEvent';
import { FISH_MUSIC_EFFCT_BUTTON_CLICK } from '#main/Core/BaseRes';
import { DialogManager } from '#main/DialogManager';
import type { EventName, Events } from '#main/Event/EventTable';
import { addListener, dispatchEvent, removeAllListeners } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { DateUtil } from '#main/Util/DateUtil';
import { MusicUtil } from '#main/Util/MusicUtil';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { FishFuncOpen } from './Common/FishFuncOpen.ts';
import { GameConfig } from './Config/GameConfig.ts';
import { ENUM_NEW_PLAYER_GUIDE_ID } from './Core/AppDef.ts';
import { AppEvent } from './Core/AppEvent.ts';
import { FISH_HALL_BGM } from './Core/AppRes.ts';
import { HallModel } from './Models/HallModel.ts';
import { NewPlayerGuideModel } from './Models/NewPlayerGuideModel.ts';
import { ViewModel } from './Models/ViewModel.ts';
import { TcpManager } from './Net/Socket/TcpManager.ts';
import { upDataAllRedRot } from './View/Hall/entryBurst.ts';
import { HallBars } from './View/Hall/HallBars.ts';

/** Half the height of the window: the bars lie on its edges. */
const EDGE = 360;
const NOWHERE = -1;
/** Seconds after which an answer on the way to guide and pop-ups is not waited for any more. */
const PATIENCE = 10;
/** Seconds that a link may take to open. */
const OPENING = 3;

/** The lobby. It asks for all that it shows each time the player comes in. */
export class HallScene extends HallBars {
  topList: Node | null = null;
  boomList: Node | null = null;
  /** Shows itself once the server told when the boss comes. */
  bossTip: Node | null = null;
  newPlayerGuideLayer: Node | null = null;
  /** What is left of the time before a player has to give their name. */
  realNameIcon: Node | null = null;
  timeTxt: Label | null = null;
  private _nTime = 0;

  override onLoad(): void {
    super.onLoad();
    keys.on(this.onKeyDown, this);
    this.listen();
    this.listenForDrag();
    upDataAllRedRot();
    this.initMyInfo();
    this.checkReviewDeal();
    this.topList?.run(moveTo(0.5, 0, EDGE));
    this.boomList?.run(moveTo(1, 0, -EDGE));
    MusicUtil.playBackgroundMusic(FISH_HALL_BGM, true);
    BaseModel.myLocation = ENUM_SELF_LOCATION.hall;
    ViewModel.isShowBankruptIcon = false;
    dispatchEvent(AppEvent.WEB_GET_GIFT_PACK_LIST, true);
    if (RealNameConfig.checkEnterGame()) {
      PlatformUtil.reportPageEvent('进入大厅');
      this.beginGuideOrPop(HallModel.bFirstEnterHall);
    }
    if (this.bossTip) this.bossTip.active = false;
    if (this.monthCardBtn) this.monthCardBtn.active = !AppProfile.isRestrictIp();
  }

  override start(): void {
    this.placeRooms();
    if (this.giftPackLayout) this.giftPackLayout.x = GameConfig.getSuitPosX(this.giftPackLayout.x, 50);
    if (this.signDay) this.signDay.text = String(DateUtil.getCurrentDay());
    this.updateRoom(true);
    // the login was quicker than this scene, and nobody has asked for the rooms
    if (!HallModel.roomList.length && TcpManager.getInstance().loggedIn) dispatchEvent(AppEvent.REQ_ROOM_LIST);
    this.checkAccount();
    if (ViewModel.showExRecommend) dispatchEvent(AppEvent.WEB_GET_EXCHANGE_RECOMMEND);
    ViewModel.showExRecommend = false;
    if (AccountModel.isExperienceModel()) this.startExperience();
    NewPlayerGuideModel.updateUnForceGuideView();
    this.scheduleOnce(this.checkFuncOpen, 1);
    if (HallModel.bFirstEnterHall) this.scheduleOnce(this.checkLink, OPENING);
    HallModel.bFirstEnterHall = false;
  }

  override onDestroy(): void {
    super.onDestroy();
    removeAllListeners(this);
    keys.off(this);
  }

  private listen(): void {
    this.hear(BaseEvent.NTF_UPDATE_USER_INFO, this.onUpdateInfo);
    this.hear(AppEvent.NTF_UPDATE_RED_ROT, this.updatRedRotVisible);
    this.hear(AppEvent.NTF_UPDATE_HALL_ROOM, () => this.updateRoom());
    this.hear(AppEvent.VIEW_OPEN_FUNC_UNLOCK, this.funcOpen);
    this.hear(AppEvent.NTF_UPDATE_GIFT_PACK_LIST, this.updateGiftPackList);
    this.hear(AppEvent.NTF_SERVER_LOCATION, this.resume);
    this.hear(AppEvent.NTF_UNLOCK_MUL_SUCCESS, this.onCheckMultiple);
    this.hear(AppEvent.NTF_UPDATE_USER_COIN, this.onUpdateMoney);
    this.hear(AppEvent.NTF_UPDATA_NOBLE_LEVEL, this.onUpdateNobleInfo);
    this.hear(AppEvent.NTF_UNFORCE_GUIDE, this.onUnForceGuide);
    this.hear(BaseEvent.EVT_PHYSICAL_BACK, this.onPhysicsBack);
    this.hear(AppEvent.NTF_UPDATE_HALL_WORLD_BOSS_TIME, this.showBoss);

    this.hear(BaseEvent.NTF_CHECK_HALL_AUTO_POP, () => this.beginGuideOrPop());
    this.hear(AppEvent.NTF_HALL_GUIDE, this.hallGuide);
    this.hear(AppEvent.WEB_GET_NEW_PLAYER_GIFT_GUID_INFO, this.waitForAnswer);
    // now it is the player's turn
    this.hear(BaseEvent.NTF_OPEN_UPDATE_TIP_LAYER, this.stopWaiting);
    this.hear(AppEvent.NTF_OPEN_NEW_PLAYER_GIFT_DIALOG, this.stopWaiting);

    this.hear(BaseEvent.NTF_UPDTA_HALL_REALNAME_ICON, this.endExperience);
    this.hear(BaseEvent.NTF_SYNCHRONIZATION_EXPERIENCE_LEFT_TIME, this.readExperience);
  }
  private hear<K extends EventName>(name: K, handler: (data: Events[K]) => void): void {
    addListener(name, event => handler.call(this, event.getUserData()), this);
  }

  private checkFuncOpen(): void {
    FishFuncOpen.checkFuncOpen();
  }
  /** A link that never opened, or was lost before this scene stood, has nobody yet who seeks it. */
  private checkLink(): void {
    const session = TcpManager.getInstance();
    if (session.getConnected() || session.getReconnectTime() || AccountModel.repeatLoginStauts) return;
    dispatchEvent(AppEvent.VIEW_SHOW_RECONNECT);
  }
  private showBoss(): void {
    if (this.bossTip) this.bossTip.active = true;
  }

  // ---- update, registration gift, then the guide or the pop-ups of the day

  beginGuideOrPop(mayUpdate: boolean | null = null): void {
    dispatchEvent(AppEvent.WEB_GET_NEW_PLAYER_GIFT_GUID_INFO, mayUpdate);
  }
  /** The real-name dialogs raise this request, too. */
  private waitForAnswer(mayUpdate: boolean | null): void {
    this.stopWaiting();
    this.scheduleOnce(mayUpdate ? this.goWithoutUpdate : this.hallGuide, PATIENCE);
  }
  private goWithoutUpdate(): void {
    this.beginGuideOrPop();
  }
  private stopWaiting(): void {
    this.unschedule(this.goWithoutUpdate);
    this.unschedule(this.hallGuide);
  }

  hallGuide(): void {
    this.stopWaiting();
    if (HallModel.locationInfo.room_id !== NOWHERE) return;
    if (this.newPlayerGuideLayer && NewPlayerGuideModel.checkForceCanGuide(ENUM_NEW_PLAYER_GUIDE_ID.hall)) this.startRoomGuide();
    else if (HallModel.bFirstLoginForcePopFlag) dispatchEvent(AppEvent.WEB_GET_FORCED_POP_LIST);
    HallModel.bFirstLoginForcePopFlag = false;
  }
  /** The guide shows a first card of its own. */
  startRoomGuide(): void {
    this.resetRoomPostion();
    this.newPlayerGuideLayer!.active = true;
    this.roomList[0].node.active = false;
    NewPlayerGuideModel.curRunForceGuideId = ENUM_NEW_PLAYER_GUIDE_ID.hall;
  }

  /** The server still holds a seat for the player. */
  private resume(): void {
    if (RealNameConfig.checkForceEnterGame() && HallModel.locationInfo.room_id !== NOWHERE)
      dispatchEvent(AppEvent.VIEW_OPEN_TRY_RESUME_LAYER);
  }

  // ---- accounts that may not play as they are

  checkAccount(): void {
    const { kNoGuestLogin, kNonageLogin } = ENUM_LOGIN_COMMIN_HINT_TYPE;
    const next = new KKCOMMONEVENT(AppEvent.WEB_GET_NEW_PLAYER_GIFT_GUID_INFO, HallModel.bFirstEnterHall);
    if (RealNameConfig.checkShowGuestHint()) dispatchEvent(BaseEvent.NTF_SHOW_LOGIN_HINT_DIALOG, kNoGuestLogin);
    else if (AccountModel.isExperienceModel()) dispatchEvent(BaseEvent.VIEW_OPEN_EXPERIENCE_MODEL_REALNAME_DLG, next);
    else if (HallModel.bFirstEnterHall && RealNameConfig.checkLoginRealName()) {
      dispatchEvent(BaseEvent.NTF_REALNAME_DIALOG, next);
      PlatformUtil.reportPageEvent('弹出实名认证');
    } else if (RealNameConfig.checkShowNonageHint()) dispatchEvent(BaseEvent.NTF_SHOW_LOGIN_HINT_DIALOG, kNonageLogin);
  }
  onClickRealName(): void {
    dispatchEvent(BaseEvent.VIEW_OPEN_EXPERIENCE_MODEL_REALNAME_DLG);
  }

  private startExperience(): void {
    if (this.realNameIcon) this.realNameIcon.active = true;
    this.readExperience();
    this.schedule(this.countExperience, 1);
  }
  private readExperience(): void {
    this._nTime = Math.floor(AccountModel.experienceModelInfo.liftTime);
  }
  private countExperience(): void {
    this._nTime--;
    if (this._nTime < 0 || AccountModel.repeatLoginStauts) this.unschedule(this.countExperience);
    if (this.timeTxt) this.timeTxt.text = DateUtil.getMMSSBySec(this._nTime);
  }
  private endExperience(): void {
    this.unschedule(this.countExperience);
    if (this.realNameIcon) this.realNameIcon.active = false;
  }

  // ---- leaving

  private onKeyDown(key: string): void {
    if (key === 'back' || key === 'shift') DialogManager.popDialog();
  }
  private onPhysicsBack(): void {
    MusicUtil.playEffectMusic(FISH_MUSIC_EFFCT_BUTTON_CLICK);
    dispatchEvent(AppEvent.NTF_HALL_RETURN);
  }
}
