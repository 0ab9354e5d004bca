import { callAndroid, callBoth, FLAG, isAndroid } from './calls.ts';

/** What the phone hears of the player's agreement, apart from `device`, whose own data the storage model keeps. */

const SYSTEM = 'com/tamsu/jniutil/SysUtil';
const PERMISSION = 'com/tamsu/permission/AppPermissionUtil';

export const hasRequiredPermissions = (): boolean =>
  !isAndroid() || callAndroid(PERMISSION, 'hasRequiredPermissions', [], FLAG) === true;

/** Asks for the app's permissions; false where no phone will answer. */
export function askForPermissions(): boolean {
  if (isAndroid()) callAndroid(PERMISSION, 'requestRequiredPermissions');
  return isAndroid();
}

export function tellAgreement(deviceId: string, agreed: boolean): void {
  if (deviceId) callAndroid(SYSTEM, 'setLocalDeviceId', [deviceId]);
  callAndroid(SYSTEM, 'setIsArgeePrivacy', [agreed]);
}

export const tellPrivacyCheckBox = (ticked: boolean): void => callBoth('setPrivacyCheckBox', ticked ? 1 : 0);
