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

/** What happens once in a run. */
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

  /** The start scene listens here: it offers the player to try again. */
  onLoadFailed: ((retry: () => void) => void) | null = null;
  /** A package could not load its data; `retry` does it again. */
  loadFailed(retry: () => void): void {
    this.onLoadFailed?.(retry);
  }

  /** The first login tells the shell that the player agreed to the policy. */
  appLazyLaunch(): void {
    if (this.bAppLazyLaunched) return;
    this.bAppLazyLaunched = true;
    PlatformUtil.launchWithPolicyAgreed();
  }
}

export const MainDelegate = new Application();
