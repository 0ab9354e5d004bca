import { scene, timers } from '#engine';
import {
  ENUM_LOGIN_TYPE,
  ENUM_SELF_LOCATION,
  MGDEVICEINFO,
  MGINFO,
  MGLOGININFO,
  type MGPROFILEINFO,
  MGREALNAMEINFO,
  PRIVA_SAFE_TYPE,
} from '../Core/BaseDef.ts';
import { hasAccounts } from '../Core/buildKind.ts';
import { Model } from './Model.ts';

/** Milliseconds after which a scene that doesn't load no longer blocks other scene changes. */
const LONGEST_CHANGE = 3000;

/** The current screen, and how the player has logged in. */
class SessionState extends Model {
  scriptsVersion = '1.0.0';
  /** True until the start scene has opened for the first time. */
  bFirstStart = true;
  myLocation = ENUM_SELF_LOCATION.unknown;
  isGuest = false;
  /** The server's real-name level. */
  newRealNameLevel = 0;
  loginType = ENUM_LOGIN_TYPE.unknown;
  /** The player has left the game, so the start scene shows the login screen instead of logging in automatically. */
  bExit = false;
  showPrivaConent = PRIVA_SAFE_TYPE.unknown;

  private _changingScene = false;
  private _keepsAgreement = false;
  private _device = new MGDEVICEINFO();
  private _host = new MGINFO();
  private _hostRealName = new MGREALNAMEINFO();
  private _hostLogin = new MGLOGININFO();
  private _profiles: MGPROFILEINFO[] = [];
  private _bridgeReady = false;

  override reset(): void {
    this.scriptsVersion = '1.0.0';
    this.bFirstStart = true;
    this.myLocation = ENUM_SELF_LOCATION.unknown;
    this.isGuest = false;
    this.newRealNameLevel = 0;
    this.loginType = ENUM_LOGIN_TYPE.unknown;
    this.showPrivaConent = PRIVA_SAFE_TYPE.unknown;
    this._device = new MGDEVICEINFO();
    this._host = new MGINFO();
    this._hostRealName = new MGREALNAMEINFO();
    this._hostLogin = new MGLOGININFO();
    this._keepsAgreement = false;
  }

  /** Whether a scene is being loaded. */
  get bSenceLoding(): boolean {
    return this._changingScene;
  }
  set bSenceLoding(value: boolean) {
    this._changingScene = value;
    if (!value) return;
    timers.after(LONGEST_CHANGE, () => {
      this._changingScene = false;
    });
  }

  /** Whether the scene is the hall or a room. Below a login screen this stays true, while `myLocation` is `start`. */
  isPlayScene = (): boolean => scene.name === 'hall' || scene.name === 'game';

  isGuestLogin = (): boolean => this.loginType === ENUM_LOGIN_TYPE.kGuestLogin;
  isCommonLogin = (): boolean => this.loginType === ENUM_LOGIN_TYPE.kCommonLogin;
  isWeChatLogin = (): boolean => this.loginType === ENUM_LOGIN_TYPE.kWeChatLogin;
  isCustomizedLogin = (): boolean => this.loginType === ENUM_LOGIN_TYPE.kCustomizedLogin;

  hasNewRealName = (): boolean => this.newRealNameLevel !== 0;
  isPopRealName = (): boolean => this.newRealNameLevel >= 2;
  isForceRealName = (): boolean => this.newRealNameLevel === 4;
  isShowRealNameEntrance(): boolean {
    if (this.newRealNameLevel !== 0) return this.newRealNameLevel > 1;
    return hasAccounts() && !this.isWeChatLogin() && !this.isCustomizedLogin();
  }
  needRealNameOnPay(flag: boolean): boolean {
    if (this.newRealNameLevel === 2) return !flag;
    return this.newRealNameLevel >= 3 && flag;
  }

  // Data that a host app would pass to the game. This build has no host app.

  /** If true, the login screen doesn't ask for the agreement again. */
  getLoginLayerAutoCheckPrivate = (): boolean => this._keepsAgreement;
  setLoginLayerAutoCheckPrivate(value: boolean): void {
    this._keepsAgreement = value;
  }
  /** @unused */
  getDeviceInfo = (): MGDEVICEINFO => this._device;
  /** @unused */
  setDeviceInfo(info: MGDEVICEINFO): void {
    this._device = info;
  }
  /** @unused */
  getMainGameInfo = (): MGINFO => this._host;
  /** @unused */
  setMainGameInfo(info: MGINFO): void {
    this._host = info;
  }
  /** @unused */
  getRealNameInfo = (): MGREALNAMEINFO => this._hostRealName;
  /** @unused */
  setRealNameInfo(info: MGREALNAMEINFO): void {
    this._hostRealName = info;
  }
  /** @unused */
  getLoginInfo = (): MGLOGININFO => this._hostLogin;
  /** @unused */
  setLoginInfo(info: MGLOGININFO): void {
    this._hostLogin = info;
  }
  /** @unused */
  getProfileInfos = (): MGPROFILEINFO[] => this._profiles;
  /** @unused */
  setProfileInfos(infos: MGPROFILEINFO[]): void {
    this._profiles = infos;
  }
  /** @unused */
  getProfileStatus = (key: string): number => this._profiles.findLast(p => p.key === key)?.status ?? 0;
  /** @unused */
  getHasInitComplete = (): boolean => this._bridgeReady;
  /** @unused */
  setHasInitComplete(value: boolean): void {
    this._bridgeReady = value;
  }
}

export const BaseModel = new SessionState();
