import { app, settings } from '#platform';
import { LoginController } from './Controllers/LoginController.ts';
import { PayController } from './Controllers/PayController.ts';
import { AppVersion } from './Core/AppVersion.ts';
import { BaseEvent } from './Core/BaseEvent.ts';
import { dispatchEvent } from './Event/EventWrapper.ts';
import { BaseStorageModel } from './Models/BaseStorageModel.ts';
import { OnlineParams } from './OnlineParams.ts';
import { AppOnlineVars } from './OnlineVars/AppOnlineVars.ts';
import { MusicUtil } from './Util/MusicUtil.ts';
import { PlatformUtil } from './Util/PlatformUtil.ts';
import { WaitUtil } from './Util/WaitUtil.ts';
import { WindowUtil } from './Util/WindowUtil.ts';

/** Everything that is initialised only once, when the game starts. */
class Application {
  private bAlreadyInit = false;
  private bAppLazyLaunched = false;

  init(): void {
    if (this.bAlreadyInit) return;
    this.bAlreadyInit = true;
    settings.chosenServer = BaseStorageModel.developChange ? AppVersion.getServerHost() : '';
    WindowUtil.init();
    WaitUtil.init();
    OnlineParams.initialize();
    AppOnlineVars.getInstance().doInit(AppVersion.TAMSU_GAME_ID, PlatformUtil.getChannelType(), '');
    AppOnlineVars.getInstance().doCheckVars(true);
    new PayController().register();
    new LoginController(() => this.appLazyLaunch()).register();
    MusicUtil.initialize();
    PlatformUtil.init();
    app.onShow(() => dispatchEvent(BaseEvent.NTF_ENTER_FOREGROUND_EVENT));
    app.onHide(() => {
      dispatchEvent(BaseEvent.NTF_ENTER_BACKGROUND_EVENT);
      AppOnlineVars.getInstance().doCheckVars(false);
    });
  }

  /** Set by the start scene, which then offers a retry to the player. */
  onLoadFailed: ((retry: () => void) => void) | null = null;
  /** Call this when a package can't load its data. `retry` loads it again. */
  loadFailed(retry: () => void): void {
    this.onLoadFailed?.(retry);
  }

  /** Tells the phone, at the first login, that the player has accepted the privacy policy. */
  appLazyLaunch(): void {
    if (this.bAppLazyLaunched) return;
    this.bAppLazyLaunched = true;
    PlatformUtil.launchWithPolicyAgreed();
  }
}

export const MainDelegate = new Application();
