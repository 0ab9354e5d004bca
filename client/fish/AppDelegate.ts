/*
 * The first `init` registers the controllers, starts the timer and begins loading the
 * configuration. `NTF_LOAD_FINISH` goes out once `GameConfig` and then the failure views have
 * loaded. A later `init` only looks at the state of that load: it repeats the event, starts again
 * after a failure, or leaves the event to the load in progress.
 */
import { FaceConfig } from '#main/Config/FaceConfig';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { MainDelegate } from '#main/MainDelegate';
import { FishFuncOpen } from './Common/FishFuncOpen.ts';
import { GameConfig } from './Config/GameConfig.ts';
import { NobilityConfig } from './Config/NobilityConfig.ts';
import { FishController } from './Controllers/FishController.ts';
import { FishInnerController } from './Controllers/FishInnerController.ts';
import { GlobalTimer } from './GlobalTimer.ts';
import { loadFailureViews } from './Mediators/failureViews.ts';

/** Initialises the package, once per run. */
class Package {
  bAlreadyInit = false;
  private configuration: 'missing' | 'loading' | 'there' = 'missing';

  /** Every start scene calls this and waits for `NTF_LOAD_FINISH`. */
  init(): void {
    if (this.bAlreadyInit) {
      if (this.configuration === 'there') this.onFinish();
      else if (this.configuration === 'missing') this.loadConfiguration();
      return;
    }
    // Stays true even if loading fails, so a retry never registers the controllers twice.
    this.bAlreadyInit = true;
    this.initializeControllers();
    GlobalTimer.initialize();
    this.loadConfiguration();
    FaceConfig.init();
    NobilityConfig.init();
    FishFuncOpen.init();
  }

  initializeControllers(): void {
    for (const controller of [new FishController(), new FishInnerController()]) controller.register();
  }

  /**
   * An arrow function, because `loadFailed` receives it as a plain callback and `this` must still
   * be the package.
   */
  private loadConfiguration = (): void => {
    this.configuration = 'loading';
    const loaded = (error?: Error | null): void => {
      this.configuration = error ? 'missing' : 'there';
      if (error) MainDelegate.loadFailed(this.loadConfiguration);
      else this.onFinish();
    };
    // An error in either step ends in `loaded`, and a retry repeats both.
    GameConfig.init(error => (error ? loaded(error) : loadFailureViews(loaded)));
  };

  onFinish(): void {
    dispatchEvent(BaseEvent.NTF_LOAD_FINISH);
  }
}

export const AppDelegate = new Package();
