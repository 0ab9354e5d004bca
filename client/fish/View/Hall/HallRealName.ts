/*
 * Chooses at most one account dialog when `checkAccount` is called, and separately runs a
 * countdown of the remaining trial time. `startExperience` shows the icon, reads the seconds from
 * `AccountModel` and starts a tick each second. A synchronization event replaces the seconds while
 * the ticks go on, and the icon event ends both the ticks and the display.
 */
import { Component, type Label, type Node } from '#engine';
import { RealNameConfig } from '#main/Config/RealNameConfig';
import { ENUM_LOGIN_COMMIN_HINT_TYPE, KKCOMMONEVENT } from '#main/Core/BaseDef';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { DateUtil } from '#main/Util/DateUtil';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { HallModel } from '../../Models/HallModel.ts';

/** Stops players who may not play at the moment: guests, minors, and players who haven't verified their real name. */
export class HallRealName extends Component {
  /** Shows the remaining time before the player has to verify the real name. */
  realNameIcon!: Node;
  timeTxt!: Label;
  private _nTime = 0;

  override onLoad(): void {
    hearWhileAlive(this, {
      NTF_UPDTA_HALL_REALNAME_ICON: () => this.endExperience(),
      NTF_SYNCHRONIZATION_EXPERIENCE_LEFT_TIME: () => this.readExperience(),
    });
  }

  checkAccount(): void {
    // Independent of the chain below, so the award request can go out together with a dialog.
    if (AccountModel.claimsNameAward) dispatchEvent(BaseEvent.EVT_GET_REALNAME_AWARD);
    const { kNoGuestLogin, kNonageLogin } = ENUM_LOGIN_COMMIN_HINT_TYPE;
    // This event isn't dispatched here. It travels as the data of two of the dialog events below.
    const next = new KKCOMMONEVENT(AppEvent.WEB_GET_NEW_PLAYER_GIFT_GUID_INFO, HallModel.bFirstEnterHall);
    // The first match wins, so a guest hint suppresses the other dialogs. The real-name dialog
    // also needs the first entry into the hall; later entries can fall through to the hint for
    // minors.
    if (RealNameConfig.checkShowGuestHint()) dispatchEvent(BaseEvent.NTF_SHOW_LOGIN_HINT_DIALOG, kNoGuestLogin);
    else if (AccountModel.isExperienceModel()) dispatchEvent(BaseEvent.VIEW_OPEN_EXPERIENCE_MODEL_REALNAME_DLG, next);
    else if (HallModel.bFirstEnterHall && RealNameConfig.checkLoginRealName()) {
      dispatchEvent(BaseEvent.NTF_REALNAME_DIALOG, next);
      PlatformUtil.reportPageEvent('弹出实名认证');
    } else if (RealNameConfig.checkShowNonageHint()) dispatchEvent(BaseEvent.NTF_SHOW_LOGIN_HINT_DIALOG, kNonageLogin);
  }
  onClickRealName(): void {
    // Unlike in `checkAccount`, no follow-up event is passed along.
    dispatchEvent(BaseEvent.VIEW_OPEN_EXPERIENCE_MODEL_REALNAME_DLG);
  }

  startExperience(): void {
    this.realNameIcon.active = true;
    this.readExperience();
    this.schedule(this.countExperience, 1);
  }
  private readExperience(): void {
    // Rounded down so that the countdown works with whole seconds.
    this._nTime = Math.floor(AccountModel.experienceModelInfo.liftTime);
  }
  private countExperience(): void {
    this._nTime--;
    if (this._nTime < 0 || AccountModel.repeatLoginStauts) this.unschedule(this.countExperience);
    this.timeTxt.text = DateUtil.getMMSSBySec(this._nTime);
  }
  private endExperience(): void {
    this.unschedule(this.countExperience);
    this.realNameIcon.active = false;
  }
}
