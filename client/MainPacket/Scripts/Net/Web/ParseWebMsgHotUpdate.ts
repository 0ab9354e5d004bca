/*
 * Turns the server's answer about updates into one of four outcomes: an event with a filled
 * manifest, a prompt about the environment, the platform's own update check, or an error prompt
 * followed by an event. Addresses pass through `secured` on their way into the manifest.
 */
import { isLoopback, sys } from '#platform';
import { KKGAMEMANIFEST } from '../../Core/BaseDef.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';
import { PlatformUtil } from '../../Util/PlatformUtil.ts';
import type { Heard } from '../wire.ts';
import { prompt } from './Account/refusal.ts';
import { type UpdateConfig, UpdateRefusal } from './Account/types.ts';

/** Scripts are always loaded over HTTPS, except from the same machine. */
const secured = (address = ''): string => (isLoopback(address) ? address : address.replace('http:', 'https:'));

export const ParseWebMsgHotUpdate = {
  hotUpdateConfig({ code, update_info: info }: Heard<UpdateConfig>): void {
    // Code 0 without `update_info` doesn't count as success and goes on to the failure branches.
    if (code === 0 && info) {
      const config = Object.assign(new KKGAMEMANIFEST(), {
        sPackageUrl: secured(info.packageUrl),
        sRemoteManifestUrl: secured(info.remoteManifestUrl),
        sRemoteVersionUrl: secured(info.remoteVersionUrl),
        sMinUpdateVersion: info.minUpdateVersion ?? '',
      });
      dispatchEvent(BaseEvent.NTF_UPDATE_HOT_UPDATE_CONFIG, config);
    } else if (code === UpdateRefusal.wrongEnvironment) prompt('环境版本号错误');
    // only the Android app can download a new version of itself
    else if (code === UpdateRefusal.newApp && sys.os === 'android') PlatformUtil.doCheckUpdate();
    else {
      prompt(`获取游戏配置失败，错误ID=${code}`);
      // A `newApp` refusal on any system but Android ends here too.
      dispatchEvent(BaseEvent.EVT_PRELOAD_HALL_SCENE);
    }
  },
};
