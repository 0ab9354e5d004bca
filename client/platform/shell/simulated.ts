import { app } from '../app.ts';
import { code } from '../code.ts';
import { encodeBase64url, parseJson, toJson } from '../codecs.ts';
import { http } from '../http.ts';
import { type AppUpdate, settings } from '../settings.ts';
import { callGame, type ShellCalls } from '../shell.ts';
import { surroundings } from '../surroundings.ts';
import { sys } from '../sys.ts';
import type { TextStore } from '../texts.ts';

export type Policy = 'agreement' | 'privacy' | 'children';

export interface Purchase {
  /** Product code of the order. */
  goods: string;
  count: number;
}

/** The phone's own pages above the game. */
export interface Screens {
  launch(shown: boolean): void;
  consent(decided: (agreed: boolean) => void): void;
  policy(which: Policy): void;
  pay(purchase: Purchase, decided: (paid: boolean) => void): void;
  feedback(send: (text: string) => void): void;
  browse(address: string): void;
  /** Shown above the launch picture after the game has ended. A tap starts it again. */
  ended(restart: () => void): void;
}

export interface Phone {
  calls: ShellCalls;
  /** Calls back when the game may start: immediately, or after the player has accepted the agreement. */
  start(ready: () => void): void;
}

/** The game server also simulates the payment service and the app store. */
const vendor = (): string => settings.chosenServer || settings.devServer || new URL(surroundings.pageAddress).origin;

/** A simulated Android phone. `memory` is the phone's own storage, separate from that of the game. */
export function simulatedPhone(screens: Screens, memory: TextStore, makeId: () => string): Phone {
  const once = (name: string): string => {
    const id = memory.get(name) ?? makeId();
    memory.set(name, id);
    return id;
  };

  /** iOS encodes its results, because it inserts them into a script. */
  const answer = (entry: string, data: object) => {
    const json = toJson(data);
    callGame(entry, [sys.os === 'ios' ? encodeBase64url(json) : json]);
  };

  const pay = (paytype: number, orderid: string, purchase: Purchase) => {
    const finish = (success: 0 | 1) => answer('onPayComplete', { success, paytype });
    screens.pay(purchase, paid => {
      if (!paid) return finish(0);
      http.request(
        {
          method: 'POST',
          url: `${vendor()}/dev/order-paid`,
          headers: { 'Content-type': 'application/json' },
          body: toJson({ orderid }),
        },
        {
          completed: status => finish(status === 200 ? 1 : 0),
          error: () => finish(0),
          timedOut: () => finish(0),
        },
      );
    });
  };

  /** A tap loads the page again. Without a network, the offer stays. */
  const offerRestart = () => screens.ended(() => void code.restart(offerRestart));

  /** For calls that have no effect in a browser. */
  const noted = () => {};

  const calls: ShellCalls = {
    'com/tamsu/jniutil/PlatformFunction': {
      getApplicationMetaData: (key: string) => (key === 'UMENG_CHANNEL' ? settings.channel : ''),
      showPrivacyAgreement: () => screens.policy('agreement'),
      showPrivacyGuide: () => screens.policy('privacy'),
      showPrivacyGuideChildren: () => screens.policy('children'),
      showShadeImageView: () => screens.launch(true),
      removeShadeImageView: () => screens.launch(false),
      openURL: (address: string) => screens.browse(address),
      showFeedback: (user: string) => screens.feedback(text => memory.set('feedback', toJson({ user, text }))),
      doWeChatAuth: () =>
        answer('onAuthFinish', { accessToken: makeId(), refreshToken: makeId(), openId: once('openId'), error: '' }),
      setPrivacyCheckBox: noted,
      setPrivacyVersion: noted,
      launchWithPolicyAgreed: noted,
      reportUserId: noted,
    },
    'com/tamsu/jniutil/SysUtil': {
      getMobileID: () => once('deviceId'),
      setLocalDeviceId: noted,
      setIsArgeePrivacy: noted,
      reportPageEvent: noted,
    },
    'com/tamsu/jniutil/ConfigUtil': {
      getWXAppId: () => settings.wxAppId,
    },
    'com/tamsu/sdk/mi/MiSdkUtil': {
      doSdkLogin: () => answer('onLoginComplete', { miUid: settings.account || once('account'), miSession: makeId() }),
      doSdkPay: (orderid: string, _user: string, goods: string, count: number) => pay(3, orderid, { goods, count }),
      exit: () => {
        app.end();
        screens.launch(true);
        offerRestart();
      },
    },
    'com/tamsu/sdk/wechat/WeChatSdkUtil': {
      doSdkPay: (_partner: string, _nonce: string, _package: string, prepayid: string, _time: string, _sign: string) =>
        pay(1, prepayid, { goods: '', count: 1 }),
    },
    'com/tamsu/sdk/ali/AliSdkUtil': {
      doSdkPay: (order: string) => pay(2, order, { goods: '', count: 1 }),
    },
    'com/tamsu/update/AppUpdateUtil': {
      doCheckUpdate: () => {
        const none = () => callGame('onNativeCheckUpdateResultWithoutUpdate');
        const completed = (status: number, text: string) => {
          const offer: AppUpdate | null = status === 200 && text.startsWith('{') ? parseJson(text) : null;
          if (!offer || offer.address === memory.get('installed')) return none();
          const texts = [encodeBase64url(offer.log), offer.version, offer.address, String(offer.size)];
          callGame('onNativeCheckUpdateResultWithUpdate', texts);
        };
        http.request(
          { method: 'GET', url: `${vendor()}/app-update.json`, timeout: 3000 },
          { completed, error: none, timedOut: none },
        );
      },
      doDownloadUpdate: (address: string, _title: string, _text: string, _notice: string, _flag: boolean) => {
        memory.set('installed', address);
        for (let percent = 0; percent <= 100; percent += 5) callGame('onNativeUpdateProgress', [String(percent)], percent * 30);
        callGame('onNativeUpdateFinish', [], 3100);
      },
    },
    'com/tamsu/permission/AppPermissionUtil': {
      hasRequiredPermissions: () => memory.get('consent') !== null,
      requestRequiredPermissions: () => callGame('onNativeonRequestRequiredPermissionsResult', ['true']),
    },
  };

  const askConsent = (ready: () => void) => {
    if (memory.get('consent')) return ready();
    screens.consent(agreed => {
      if (agreed) memory.set('consent', 'true');
      askConsent(ready);
    });
  };

  return {
    calls,
    start(ready) {
      screens.launch(true);
      askConsent(ready);
    },
  };
}
