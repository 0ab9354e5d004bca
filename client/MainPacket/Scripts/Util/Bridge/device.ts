/*
 * Connects the game with the phone in both directions. Most functions pass a request to the native
 * code through `callAndroid`, `callIos` or `callBoth`, which do nothing on other systems. The
 * `onNative…` functions are the way back: they take text arguments, convert them and raise events
 * or inform `AppPermission`. The device id and the developer's channel live in `BaseStorageModel`,
 * so that stored state decides whether the phone is asked at all.
 */
import { clipboard, decodeBase64url, log, randomId, shell, sys, webAddress, withoutQuery } from '#platform';
import { AppPermission } from '../../Core/AppPermission.ts';
import { CHECKUPDATA, ENGINE_ENV } from '../../Core/BaseDef.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';
import { BaseStorageModel } from '../../Models/BaseStorageModel.ts';
import { callAndroid, callBoth, callIos, isAndroid, isIos, TEXT } from './calls.ts';
import { askForPermissions, hasRequiredPermissions, tellAgreement, tellPrivacyCheckBox } from './consent.ts';

const SYSTEM = 'com/tamsu/jniutil/SysUtil';
const UPDATE = 'com/tamsu/update/AppUpdateUtil';

/**
 * Has an effect on Android only.
 */
const exit = (): void => void callAndroid('com/tamsu/sdk/mi/MiSdkUtil', 'exit');

/** Returns the phone's id. In a browser, the id is random, or all players would share one guest account. */
function askDeviceId(): string {
  if (isAndroid()) return String(callAndroid(SYSTEM, 'getMobileID', [], TEXT) ?? '');
  return isIos() ? String(callIos('getDeviceId') ?? '') : randomId();
}

/** Native functions for device data, privacy, permissions and app updates, and the callbacks of the native code. */
export const device = {
  engineEnv: ENGINE_ENV.native,
  hasBridge: false,
  hasWebBridge: false,
  token: '',
  mainId: -1,

  init(): void {},

  getChannelType(): string {
    // A channel chosen for development replaces the real one on every system.
    if (BaseStorageModel.developChange) return BaseStorageModel.developInfo.channel;
    if (isAndroid())
      return String(callAndroid('com/tamsu/jniutil/PlatformFunction', 'getApplicationMetaData', ['UMENG_CHANNEL'], TEXT) ?? '');
    return isIos() ? 'ios' : 'tamsu';
  },

  getDeviceId(): string {
    const known = BaseStorageModel.deviceId;
    if (known) return known;
    const id = askDeviceId();
    // Only a usable id is stored. After a failure the next call asks the phone again, and a random
    // browser id stays the same once it is stored.
    if (id) BaseStorageModel.deviceId = id;
    else dispatchEvent(BaseEvent.WEB_REPORT_ERROR, `no device id, shell=${shell.available},os=${sys.os}`);
    return id;
  },
  updateDeviceId(): void {
    // Asks again even if an id is known, and replaces it. An empty answer, or a system other than
    // Android, keeps the stored id.
    const id = callAndroid(SYSTEM, 'getMobileID', [], TEXT);
    if (id) BaseStorageModel.deviceId = String(id);
  },

  setIsArgeePrivacy(agreed: boolean): void {
    // Passes the stored id and does not call `getDeviceId`, so telling the agreement never makes
    // the phone read its id.
    tellAgreement(BaseStorageModel.deviceId, agreed);
  },
  setPrivacyCheckBox: tellPrivacyCheckBox,
  // Converted to text because `callAndroid` derives the Java signature from the argument types. A
  // number would look for a method that takes an int.
  setPrivacyVersion: (version: string | number): void => callBoth('setPrivacyVersion', String(version)),
  showPrivacyAgreement: (): void => callBoth('showPrivacyAgreement'),
  showPrivacyGuide: (): void => callBoth('showPrivacyGuide'),
  showPrivacyGuideChildren: (): void => callBoth('showPrivacyGuideChildren'),
  launchWithPolicyAgreed: (): void => callBoth('launchWithPolicyAgreed'),

  showShadeImageView: (): void => callBoth('showShadeImageView'),
  removeShadeImageView: (): void => callBoth('removeShadeImageView'),

  getWXAppId(): string | undefined {
    // At most one of the two calls runs, and the other gives undefined. In a browser both do, and
    // so does this function.
    const id = callAndroid('com/tamsu/jniutil/ConfigUtil', 'getWXAppId', [], TEXT) ?? callIos('getWXAppId');
    return id === undefined ? undefined : String(id);
  },
  showFeedback: (user: string | number): void => callBoth('showFeedback', String(user)),
  reportUserId: (user: string | number): void => callBoth('reportUserId', String(user)),
  reportPageEvent: (name = ''): void => void callAndroid(SYSTEM, 'reportPageEvent', [name]),
  /** Opens a web page. Other addresses are refused, because they can come from a server. */
  openURL(address: string): void {
    const page = webAddress(address);
    // The query is left out of the log, as it may hold private values.
    if (page) callBoth('openURL', page);
    else log(`PlatformUtil::openURL >>> refused ${withoutQuery(String(address))}`);
  },
  getValidUrl: (address: string): string => address,

  copyToDipboard(text: string, done: (ok: boolean) => void = () => {}): void {
    clipboard.copy(text, done);
  },

  doExitApp: exit,
  doCustomExit: exit,

  hasRequiredPermissions,
  requestRequiredPermissions(): void {
    // Systems other than Android never call back, so the result is reported as granted here. On
    // Android it arrives later through `onNativeonRequestRequiredPermissionsResult`.
    if (!askForPermissions()) AppPermission.onRequestRequiredPermissionsResult(true);
  },
  onNativeonRequestRequiredPermissionsResult(granted: string): void {
    // The native code sends text. Anything but exactly `true` counts as refused.
    AppPermission.onRequestRequiredPermissionsResult(granted === 'true');
  },

  doCheckUpdate: (): void => void callAndroid(UPDATE, 'doCheckUpdate'),
  doDownloadUpdate(address: string, title: string, text: string, notice: string, flag: boolean): void {
    // The four texts and the flag form the Java signature, so their order and types have to match
    // the native method.
    if (isIos()) log('苹果渠道暂不支持');
    else callAndroid(UPDATE, 'doDownloadUpdate', [address, title, text, notice, flag]);
  },
  onNativeCheckUpdateResultWithoutUpdate(): void {
    dispatchEvent(BaseEvent.NATIVE_CHECK_UPDATA_RESULT_WITHOUT_UPDATA);
    // `StartScene` listens to this event and goes on with its own update check or with loading.
    dispatchEvent(BaseEvent.NTF_CHECK_MAIN_PACK_UPDATE);
    dispatchEvent(BaseEvent.NTF_CHECK_HALL_AUTO_POP);
  },
  onNativeCheckUpdateResultWithUpdate(updateLog: string, versionName: string, url: string, size: string): void {
    const update = new CHECKUPDATA();
    // The update log arrives base64url encoded, the size as decimal text: `1048576` becomes the
    // number 1048576.
    Object.assign(update, { updateLog: decodeBase64url(updateLog), versionName, url, apkSize: Number.parseInt(size, 10) });
    dispatchEvent(BaseEvent.NATIVE_CHECK_UPDATA_RESULT_WITH_UPDATA, update);
    dispatchEvent(BaseEvent.NTF_OPEN_UPDATE_TIP_LAYER, update);
  },
  onNativeUpdateProgress: (percent: string): void => dispatchEvent(BaseEvent.NTF_UPDATE_PROGRESS, Number.parseInt(percent, 10)),
  onNativeUpdateFinish: (): void => dispatchEvent(BaseEvent.NTF_UPDATE_FINISH),
};
