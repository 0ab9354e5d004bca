import { timers } from '#engine';
import { AppProfile } from '../Core/AppProfile.ts';
import { ENGINE_ENV, ENUM_ID_DIALOG, ENUM_LOGIN_TYPE, LOCAL_GUEST_LOGIN_RECORD } from '../Core/BaseDef.ts';
import { BaseEvent, type WechatAuth } from '../Core/BaseEvent.ts';
import type { EventName, Events } from '../Event/EventTable.ts';
import { dispatchEvent } from '../Event/EventWrapper.ts';
import { AccountModel } from '../Models/AccountModel.ts';
import { BaseModel } from '../Models/BaseModel.ts';
import { BaseStorageModel } from '../Models/BaseStorageModel.ts';
import { BaseWebManager } from '../Net/Web/BaseWebManager.ts';
import { LoginUtil } from '../Util/LoginUtil.ts';
import { PlatformUtil } from '../Util/PlatformUtil.ts';
import { Controller } from './Controller.ts';

const { kGuestLogin, kCommonLogin, kWeChatLogin, kCustomizedLogin } = ENUM_LOGIN_TYPE;

/** Seconds to wait for the host app's token. */
const TOKEN_PATIENCE = 4;
/** Type of the in-app link to the activity centre. */
const ACTIVITY_LINK = 14;

/** Logins that the player starts with a button. */
const CHOSEN: EventName[] = [
  BaseEvent.EVT_COMMON_LOGIN,
  BaseEvent.EVT_GUEST_LOGIN,
  BaseEvent.NTF_WECHAT_LOGIN,
  BaseEvent.NTF_THIRD_LOGIN,
];

const web = () => BaseWebManager.getInstance();

type Actions = { [K in EventName]?: (data: Events[K]) => void };

/** Handles account events: it logs players in, sends account requests and calls the phone's native code. */
export class LoginController extends Controller {
  protected override _name = 'LoginController';
  /** The type of the current login. It is stored when the login has succeeded. */
  private loginType = BaseStorageModel.recordLoginType;
  /** Repeats the login that the player has chosen. It is null for an automatic login. */
  private repeatChoice: (() => void) | null = null;
  /** Whether the phone's account service or WeChat still has to respond. */
  private isSigningIn = false;

  /** `launch` is called at the start of a login. It tells the phone that the player has accepted the privacy policy. */
  constructor(private readonly launch: () => void) {
    super();
  }

  private readonly actions: Actions = {
    NTF_AUTO_LOGIN: () => {
      // after a failure, repeat the login that the player has chosen
      if (this.repeatChoice) this.repeatChoice();
      else this._checkAutoLogin();
    },
    EVT_TOKEN_LOGIN: data => web().doTokenLogin(data),
    EVT_AUTO_LOGIN: () => {
      this.repeatChoice = null;
      this.launch();
      this.doAutoLogin();
    },
    EVT_WECHAT_LOGIN: result => {
      if (!this.endSignIn()) return;
      this.launch();
      this.begin(kWeChatLogin);
      BaseModel.loginType = kWeChatLogin;
      this.doWeChatLogin(result);
    },
    EVT_COMMON_LOGIN: data => {
      if (!this.checkCommonLogin(data)) return;
      this.launch();
      BaseModel.loginType = kCommonLogin;
      web().doCommonLogin(data);
    },
    EVT_GUEST_LOGIN: () => {
      this.launch();
      this.onGuestLogin();
    },
    NTF_WECHAT_LOGIN: () => {
      this.launch();
      this.authorise();
    },
    NTF_APP_LOGIN_COMPLETE: () => this.doLoginComplete(),
    NTF_LOGIN_REFUSED: () => {
      // the stored login would be refused each time, so the player has to choose another one
      if (!this.repeatChoice && AppProfile.isAccountEnabled())
        dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG, ENUM_ID_DIALOG.LOGINNOPRIVACY);
    },
    NTF_THIRD_LOGIN: () => {
      this.launch();
      this.doCustomLogin();
    },
    EVT_THIRD_LOGIN: data => {
      if (this.endSignIn()) web().doThirdSdkLogin(data);
    },
    EVT_BAIDU_LOGIN: data => web().doBaiduMiniLogin(data),
    EVT_REGISTER_COMMIT: data => web().sendAppRegisterCommit(data),
    EVT_REALNAME: data => web().sendRealName(data),
    EVT_REGISTER_VERIFYCODR: mobile => web().sendAppRegisterVerifyCode(mobile),
    EVT_REGISTER_VERIFY: data => web().sendAppRegisterValidate(data),
    EVT_GUESTUPGRADE_VERIFYCODR: mobile => web().sendAppUpgradeVerifyCode(mobile),
    EVT_GUESTUPGRADE_VERIFY: data => web().sendAppUpgradeValidate(data),
    EVT_GUESTUPGRADE_COMMIT: data => web().sendAppUpgradeCommit(data),
    NTF_QUIT_GAME: () => this.exit(),
    WEB_REPORT_ERROR: message => web().sendErrorReportInfo(message),
    WEB_NTF_EXPERINEC_REPORT: seconds => web().sendNtfExperienceReport(seconds),
    WEB_GET_EXPERINEC_INFO: () => web().sendNtfExperienceInfo(),
    EVT_GET_REALNAME_AWARD: () => {
      web().sendRealNameInfo();
      AccountModel.claimsNameAward = false;
      // the offer may have been shown on an earlier day
      if (AppProfile.isRealNameGuide()) web().getSDKRealNameSucceedReward();
    },
    EVT_CHECK_REALNAME_AWARD: () => this.checkRealNameAward(),
    EVT_GOTO_REALNAME: () => this.goToRealNameActivity(),
  };

  override getEventList(): EventName[] {
    return Object.keys(this.actions) as EventName[];
  }
  override execute(name: EventName, data: any): void {
    super.execute(name, data);
    const act = (): void => (this.actions[name] as ((data: unknown) => void) | undefined)?.(data);
    if (CHOSEN.includes(name)) this.repeatChoice = act;
    act();
  }

  // ---- automatic login

  _checkAutoLogin(): void {
    if (PlatformUtil.engineEnv === ENGINE_ENV.h5 && PlatformUtil.hasBridge) this.awaitToken(0);
    else this.autoLoginLogic();
  }
  /** Waits for the host app's token. Without one, the player stays in the start scene. */
  private awaitToken(seconds: number): void {
    const { token, mainId: gameId } = PlatformUtil;
    if (token && gameId > 0) dispatchEvent(BaseEvent.EVT_TOKEN_LOGIN, { token, gameId });
    else if (seconds < TOKEN_PATIENCE) timers.after(1000, () => this.awaitToken(seconds + 1));
  }

  private autoLoginLogic(): void {
    if (BaseModel.bExit) {
      BaseModel.setLoginLayerAutoCheckPrivate(false);
      dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG, ENUM_ID_DIALOG.LOGINLAYER);
      return;
    }
    BaseStorageModel.hasAgreeProvision = true;
    dispatchEvent(BaseEvent.EVT_AUTO_LOGIN);
  }

  doAutoLogin(): void {
    if (AppProfile.isAccountEnabled()) this.repeatLastLogin();
    else if (AppProfile.isCustomizedVersion()) this.doCustomLogin();
    else if (AppProfile.isCooperativeVersion()) this.onGuestLogin();
    // don't repeat a guest login that was refused
    else if (BaseStorageModel.devicesGuestLoginRecord !== LOCAL_GUEST_LOGIN_RECORD.kNoExsitGuestLogin) this.onGuestLogin();
  }
  private repeatLastLogin(): void {
    const { recordLoginType, weChatVerifyToken } = BaseStorageModel;
    if (recordLoginType === kWeChatLogin) {
      if (weChatVerifyToken) this.doWeChatVerifyLogin(weChatVerifyToken);
      else this.authorise();
    } else if (recordLoginType === kCommonLogin && BaseStorageModel.hasRecordLogin()) {
      this.begin(kCommonLogin);
      web().doCommonLogin({ userName: BaseStorageModel.getRecordUserName(), password: BaseStorageModel.getRecordPassword() });
    } else dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG, ENUM_ID_DIALOG.LOGINNOPRIVACY);
  }

  // ---- types of login

  private begin(type: ENUM_LOGIN_TYPE): void {
    this.loginType = type;
    BaseModel.isGuest = type === kGuestLogin;
  }
  onGuestLogin(): void {
    this.begin(kGuestLogin);
    BaseModel.loginType = kGuestLogin;
    web().doGuestLogin(PlatformUtil.getDeviceId());
  }
  checkCommonLogin({ userName, password }: Events['EVT_COMMON_LOGIN']): boolean {
    if (!LoginUtil.validateLogin(userName, password)) return false;
    this.begin(kCommonLogin);
    return true;
  }
  doWeChatLogin({ error, refreshToken, openId }: WechatAuth): void {
    if (error) {
      dispatchEvent(BaseEvent.NTF_SHOW_PROMPT, { text: '微信授权失败，请稍后重试。' });
      return;
    }
    web().doWeChatLogin(refreshToken, openId);
  }
  doWeChatVerifyLogin(token: string): void {
    this.begin(kWeChatLogin);
    web().doWeChatVerifyLogin(token);
  }
  /** WeChat responds with `EVT_WECHAT_LOGIN`. */
  private authorise(): void {
    this.isSigningIn = true;
    PlatformUtil.doWeChatAuth(BaseEvent.EVT_WECHAT_LOGIN);
  }
  /**
   * Returns false for a response that nobody expects. It can arrive while the player is already in the game, because he has
   * tapped twice or has logged in another way, and would log him in again.
   */
  private endSignIn(): boolean {
    const { isSigningIn } = this;
    this.isSigningIn = false;
    return isSigningIn;
  }
  /** The phone's account service responds with `EVT_THIRD_LOGIN`. */
  doCustomLogin(): void {
    this.begin(kCustomizedLogin);
    this.isSigningIn = true;
    PlatformUtil.doCustomLogin();
  }

  doLoginComplete(): void {
    this.repeatChoice = null;
    this.isSigningIn = false;
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG_REMOVE, ENUM_ID_DIALOG.LOGIN);
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG_REMOVE, ENUM_ID_DIALOG.SWITCHACCOUNT);
    BaseStorageModel.hasAgreeProvision = true;
    BaseModel.loginType = this.loginType;
    BaseModel.bExit = false;
    BaseStorageModel.recordLoginType = this.loginType;
  }

  /** Closes the app on a phone. In a browser, returns to the start scene. */
  exit(): void {
    if (PlatformUtil.engineEnv === ENGINE_ENV.native) {
      PlatformUtil.doCustomExit();
      return;
    }
    dispatchEvent(BaseEvent.NTF_CLOSE_CONNECT);
    this.repeatChoice = null;
    BaseModel.bExit = true;
    dispatchEvent(BaseEvent.EVT_SCENE_CHANGE, 'start');
  }

  // ---- reward of the real-name verification

  checkRealNameAward(): void {
    if (AppProfile.isRealNameGuide() && !AccountModel.getSDKRealName()) web().getSDKRealNameSucceedRewardList();
    else dispatchEvent(BaseEvent.NTF_CHECK_FORCED_POP);
  }
  private goToRealNameActivity(): void {
    const activity = AccountModel.realNameActivityId;
    if (!activity || activity === -1) return;
    dispatchEvent('EVT_INNER_LINK', { nInnerType: ACTIVITY_LINK, nFstLevel: 1, nSndLevel: activity } as never);
  }
}
