/*
 * Keeps the settings that remote variables control and derives from them what the player must do
 * or may see. `initialize` sets the defaults, and `onCheckVarsFinish` later overwrites them with
 * the values of the variables listed in `VARS`. The end of a review is also stored on the device,
 * so it survives a restart.
 */
import { store } from '#platform';
import { AppVersion } from './Core/AppVersion.ts';
import { BaseModel } from './Models/BaseModel.ts';
import { BaseStorageModel } from './Models/BaseStorageModel.ts';
import { device } from './Util/Bridge/device.ts';

const REVIEW_KEY = 'support_versions';
const VARS = [REVIEW_KEY, 'force_realname_level', 'force_realname_sdk', 'wechat_login', '__privacy_version'];

/**
 * '2' and 'true' are on; '0', '' and 'yes' are off, because NaN > 0 is false.
 */
const isOn = (text: string): boolean => text === 'true' || Number.parseInt(text, 10) > 0;

let reviewed = true;
let realNameLevel = 4;
let realNameSDK = true;
let weChat = false;
let privacyVersion = 0;

/** Settings that the server controls with remote variables. */
export const OnlineParams = {
  initialize(): void {
    // A device without a stored value counts as in review until the variables arrive.
    reviewed = store.get(REVIEW_KEY) !== 'false';
    realNameLevel = 4;
    realNameSDK = true;
    weChat = false;
    privacyVersion = 0;
  },

  getVars: (): string[] => [...VARS],

  onCheckVarsFinish(_changed: boolean, vars: ReadonlyMap<string, string>): void {
    const read = (name: string): string => vars.get(name) ?? '';
    if (reviewed) {
      // The variable must contain channel and version joined by an underscore, for example
      // '5_1.2'.
      reviewed = read(REVIEW_KEY).includes(`${device.getChannelType()}_${AppVersion.getClientVersion()}`);
      // after the review has ended, it never starts again on this device
      if (!reviewed) store.set(REVIEW_KEY, 'false');
    }
    // A missing variable gives NaN, which fails every comparison below, so no real name or upgrade
    // is demanded.
    realNameLevel = Number.parseInt(read('force_realname_level'), 10);
    weChat = isOn(read('wechat_login'));
    realNameSDK = isOn(read('force_realname_sdk'));
    privacyVersion = Number.parseInt(read('__privacy_version'), 10);
  },

  /** Whether the app store is reviewing this version. Some features are hidden meanwhile. */
  get inReview(): boolean {
    return BaseStorageModel.developChange ? BaseStorageModel.developInfo.review : reviewed;
  },
  // Has no visible effect while `developChange` is on, because the getter then reads
  // `developInfo`.
  set inReview(value: boolean) {
    reviewed = value;
  },
  get forceRealNameLevel(): number {
    return realNameLevel;
  },
  set forceRealNameLevel(value: number) {
    realNameLevel = value;
  },
  get forceRealNameSDK(): boolean {
    return realNameSDK;
  },
  get showWeChat(): boolean {
    return weChat;
  },
  getAgreeProVersion: (): number => privacyVersion,
  isShowRedPacket: (): boolean => false,

  needUpgradeAccount: (): boolean => BaseModel.isGuestLogin() && realNameLevel >= 2,
  needRealNameOnLogin: (): boolean => realNameLevel >= 1 && realNameLevel <= 3,
  // Level 2 demands it without the flag and level 3 with it; other levels, including the default
  // 4, never do.
  needRealNameOnPay(flag: boolean): boolean {
    if (realNameLevel === 2) return !flag;
    return realNameLevel === 3 && flag;
  },
};
