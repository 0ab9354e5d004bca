import { settings, sys } from '#platform';
import { AccountModel } from '../Models/AccountModel.ts';
import { OnlineParams } from '../OnlineParams.ts';
import { asksRealNames, hasAccounts } from './buildKind.ts';

export enum SWITCH {
  ON = 0,
  OFF = 1,
  /** The feature is off while the app store reviews this version. */
  REVIEW = 2,
}

/** In a build with its own accounts, players can also choose a name, and get a reward for verifying their real name. */
const withAccounts = (): SWITCH => (hasAccounts() ? SWITCH.ON : SWITCH.OFF);

/** Features of this build. */
export const AppProfile = {
  isFunctionEnabled(setting: SWITCH, leastLevel = 0): boolean {
    if (setting === SWITCH.REVIEW) return !OnlineParams.inReview && AccountModel.level >= leastLevel;
    return setting === SWITCH.ON;
  },

  isHotUpdateEnabled: (): boolean => AppProfile.isFunctionEnabled(SWITCH.REVIEW),
  isAccountEnabled: (): boolean => AppProfile.isFunctionEnabled(withAccounts()),
  /** If the phone signs players in, guests aren't allowed, because the next start couldn't log in to the guest account. */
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
