import { settings, sys } from '#platform';
import { AccountModel } from '../Models/AccountModel.ts';
import { OnlineParams } from '../OnlineParams.ts';
import { asksRealNames, hasAccounts } from './buildKind.ts';

export enum SWITCH {
  ON = 0,
  OFF = 1,
  /** The function is on only while the app store does not review this version. */
  REVIEW = 2,
}

/** A build with accounts of its own also lets its players choose their names, and rewards the real one. */
const withAccounts = (): SWITCH => (hasAccounts() ? SWITCH.ON : SWITCH.OFF);

/** What this build offers. */
export const AppProfile = {
  isFunctionEnabled(setting: SWITCH, leastLevel = 0): boolean {
    if (setting === SWITCH.REVIEW) return !OnlineParams.inReview && AccountModel.level >= leastLevel;
    return setting === SWITCH.ON;
  },

  isHotUpdateEnabled: (): boolean => AppProfile.isFunctionEnabled(SWITCH.REVIEW),
  isAccountEnabled: (): boolean => AppProfile.isFunctionEnabled(withAccounts()),
  /** Where the shell signs players in, a guest would be a second account that the next start cannot reach. */
  admitsGuests: (): boolean => (AppProfile.isAccountEnabled() ? settings.logins === 'guests' : !AppProfile.isCustomizedVersion()),
  isMoreContactWayEnabled: (): boolean => !AppProfile.isRestrictIp() && AppProfile.isFunctionEnabled(SWITCH.OFF),
  isMorePayTypeEnabled: (): boolean =>
    !AppProfile.isRestrictIp() && AppProfile.isFunctionEnabled(SWITCH.OFF, sys.os === 'android' ? 0 : 5),
  isMobileFeeEnabled: (): boolean => !AppProfile.isRestrictIp() && AppProfile.isFunctionEnabled(SWITCH.REVIEW),
  isAutoUpdateEnabled: (): boolean => AppProfile.isFunctionEnabled(SWITCH.REVIEW),
  isRealNameGuide: (): boolean => AppProfile.isFunctionEnabled(withAccounts()),
  isShowTeam: (): boolean => AppProfile.isFunctionEnabled(SWITCH.REVIEW),
  isChangeNick: (): boolean => AppProfile.isFunctionEnabled(withAccounts()),

  isRealNameVersion: asksRealNames,
  isForceRealName: (): boolean => false,
  isCustomizedVersion: (): boolean => true,
  isCooperativeVersion: (): boolean => false,
  isCustomServiceEnabled: (): boolean => false,
  isShowFeedBackFunction: (): boolean => true,
  isRestrictIp: (): boolean => sys.os !== 'android' && AccountModel.overseas === 1,
};
