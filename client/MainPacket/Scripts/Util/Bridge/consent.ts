import { callAndroid, callBoth, FLAG, isAndroid } from './calls.ts';

/** Permissions and the player's agreement. These functions are not in `device.ts`, to avoid an import cycle. */

const SYSTEM = 'com/tamsu/jniutil/SysUtil';
const PERMISSION = 'com/tamsu/permission/AppPermissionUtil';

export const hasRequiredPermissions = (): boolean =>
  !isAndroid() || callAndroid(PERMISSION, 'hasRequiredPermissions', [], FLAG) === true;

/** Requests the app's permissions. Returns false if there will be no response. */
export function askForPermissions(): boolean {
  if (isAndroid()) callAndroid(PERMISSION, 'requestRequiredPermissions');
  return isAndroid();
}

export function tellAgreement(deviceId: string, agreed: boolean): void {
  if (deviceId) callAndroid(SYSTEM, 'setLocalDeviceId', [deviceId]);
  callAndroid(SYSTEM, 'setIsArgeePrivacy', [agreed]);
}

export const tellPrivacyCheckBox = (ticked: boolean): void => callBoth('setPrivacyCheckBox', ticked ? 1 : 0);
