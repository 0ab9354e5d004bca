/*
 * Takes the player from the start of the app to the login. On native systems an optional update
 * check comes first, then the `fish` package; after that the hall is preloaded and the start-up
 * prefab is added, whose `NTF_LOAD_FINISH` event leads to the automatic login. Each loading step
 * calls `begin`, which makes the results of earlier steps stale and starts the silence timeout.
 * Failures end in `giveUp` or in an event handler that shows the single error panel. Most steps
 * are joined by events, so the listeners have to be registered before the first step runs.
 */
import {
  Button,
  Component,
  call,
  instantiate,
  isValid,
  keys,
  type Label,
  loadPackage,
  type Node,
  type Prefab,
  resources,
  scene,
  sequence,
  Ticket,
  wait,
} from '#engine';
import { log, sys } from '#platform';
import type { CustomProgressBar } from './Common/CustomProgressBar.ts';
import { LoadErrorDlg } from './Common/LoadErrorDlg.ts';
import { AppProfile } from './Core/AppProfile.ts';
import {
  E_S_DOWNLOAD_FAILED,
  ENUM_ID_DIALOG,
  ENUM_LOAD_ERROR_TYPE,
  ENUM_SELF_LOCATION,
  type KKGAMEMANIFEST,
} from './Core/BaseDef.ts';
import { BaseEvent } from './Core/BaseEvent.ts';
import { FISH_MUSIC_EFFCT_BUTTON_CLICK } from './Core/BaseRes.ts';
import { DialogManager } from './DialogManager.ts';
import type { EventName, Events } from './Event/EventTable.ts';
import { addListener, dispatchEvent, removeAllListeners } from './Event/EventWrapper.ts';
import type { HotUpdate } from './HotUpdate/HotUpdate.ts';
import { MainDelegate } from './MainDelegate.ts';
import { BaseModel } from './Models/BaseModel.ts';
import { BaseStorageModel } from './Models/BaseStorageModel.ts';
import { BaseWebManager } from './Net/Web/BaseWebManager.ts';
import { CommonUtil } from './Util/CommonUtil.ts';
import { MusicUtil } from './Util/MusicUtil.ts';
import { reasonOr } from './Util/notFetched.ts';
import { PlatformUtil } from './Util/PlatformUtil.ts';
import { WaitUtil } from './Util/WaitUtil.ts';

/** Every button plays a click sound. */
Button.afterEnd = () => MusicUtil.playEffectMusic(FISH_MUSIC_EFFCT_BUTTON_CLICK);

const LOGIN_FAILED = '登录失败，请检查您的网络后重新登录游戏';
/** Loading the hall stops with an error after more than this many failures and `PATIENCE` seconds. */
const MOST_FAILURES = 2;
const PATIENCE = 10;
/** Seconds without progress until loading stops with an error. */
const SILENCE = 40;
/** Seconds until players can start the login again, because the phone's account service may never respond. */
const LOGIN_PATIENCE = 15;
/** Pressing the back key twice within this many seconds closes the game. */
const LEAVING = 2;
const TAPS_TO_DEVELOP = 11;

/** The first scene. It loads the packages and the hall with a progress bar, then logs in. */
export class StartScene extends Component {
  /**
   * The fields marked with `!` have to be assigned before `onLoad`, which already uses the splash,
   * the loading node and the holders of the decorations.
   */
  sharkNode!: Node;
  decorateNode!: Node;
  smallSprayNode!: Node;
  bigSprayNode!: Node;
  progressBar!: CustomProgressBar;
  percent!: { text: string };
  dialogLayer!: Node;
  errorDlgPrefab!: () => Node;
  hotUpdate!: HotUpdate;
  splash!: Node;
  loading!: Node;
  versionBar!: Node;
  tip!: Label;

  /**
   * The one open error panel, or null. `showError` destroys the old panel before it adds another.
   */
  private _errorDialog: Node | null = null;
  /**
   * Seconds spent on the hall, counted across its retries. Only `onReLoadScene` resets this and
   * `_loadFailed`; `beginLoad` does not, or the limits would never be reached.
   */
  private _loadingTime = 0;
  private _loadFailed = 0;
  /**
   * 1 while a second press of the back key would close the game, otherwise 0.
   */
  private _endCount = 0;
  private _clickCount = 0;
  /** Results of older loads are ignored, because the player may have started another one. */
  private load = new Ticket();

  override onLoad(): void {
    super.onLoad();
    PlatformUtil.removeShadeImageView();
    // Registers the listeners, so it has to come before the branches below, which start work that
    // reports back through events.
    this.gameInit();
    keys.on(this.onKeyDown, this);
    BaseModel.myLocation = ENUM_SELF_LOCATION.start;
    this.splash.active = false;
    this.loading.active = true;
    MusicUtil.playBackgroundMusic('music/bg_room', true);
    // The update check belongs to the first start only. When the scene is opened again, or after a
    // requested restart, loading begins directly.
    if (BaseModel.bFirstStart && !BaseStorageModel.bRestart) {
      BaseModel.bFirstStart = false;
      this.enterGame();
      PlatformUtil.reportPageEvent('进入加载页');
    } else {
      BaseStorageModel.bRestart = false;
      this.loadSubPacket();
    }
    this.addDecorations();
    WaitUtil.init();
  }

  override onDestroy(): void {
    super.onDestroy();
    this.unschedule(this.countLoading);
    keys.off(this);
    removeAllListeners(this);
    // The callback set in `gameInit` holds this scene, so it must not outlive it.
    MainDelegate.onLoadFailed = null;
  }

  private gameInit(): void {
    MainDelegate.init();
    MainDelegate.onLoadFailed = retry => this.showError(E_S_DOWNLOAD_FAILED, ENUM_LOAD_ERROR_TYPE.kDownload, 0, retry);
    this.hear(BaseEvent.NTF_CHECK_MAIN_PACK_UPDATE, this.checkMainPackUpdate);
    this.hear(BaseEvent.EVT_PRELOAD_HALL_SCENE, this.loadSubPacket);
    this.hear(BaseEvent.VIEW_SHOW_LOGIN_TIP, this.onReLogin);
    this.hear(BaseEvent.VIEW_OPEN_COMMONERROR_START, this.onCommonError);
    this.hear(BaseEvent.NTF_UPDATE_HOT_UPDATE_CONFIG, this.onHotUpdateConfig);
    this.hear(BaseEvent.NTF_LOAD_FINISH, this.onInitCall);
    this.hear(BaseEvent.EVT_PHYSICAL_BACK, this.onPhysicsBack);
    this.hear(BaseEvent.NTF_LOGIN_DIALOG, this.onPopLoginPanel);
    this.hear(BaseEvent.NTF_APP_LOGIN_COMPLETE, this.stopWaiting);
  }
  private hear<K extends EventName>(name: K, handler: (data: Events[K]) => void): void {
    // Registering with `this` as the owner lets `removeAllListeners(this)` in `onDestroy` remove
    // these listeners together. `handler.call` is needed because the methods are passed unbound.
    addListener(name, event => handler.call(this, event.getUserData()), this);
  }

  private addDecorations(): void {
    const add = (holder: Node, name: string): Node =>
      holder.add(CommonUtil.addSprite(`start/updateVORN/load_update_${name}_vorn`).node);
    add(this.sharkNode, 'big_shark');
    add(this.decorateNode, 'kinds_fish').anchorY = 0;
    add(this.smallSprayNode, 'small_spray');
    add(this.bigSprayNode, 'big_spray');
  }

  // ---- updates

  enterGame(): void {
    // Without the player's agreement no update is requested here, and loading goes on with the
    // installed files.
    if (this.canUpdate() && BaseStorageModel.hasAgreeProvision) this.checkUpdate();
    else this.loadSubPacket();
  }
  /**
   * Runs when the native code reports that there is no new version of the app, so the scripts and
   * resources are checked next.
   */
  checkMainPackUpdate(): void {
    if (this.canUpdate()) this.checkUpdate();
    else this.loadSubPacket();
  }
  private canUpdate(): boolean {
    return AppProfile.isHotUpdateEnabled() && sys.native;
  }
  checkUpdate(): void {
    this.setTip('正在更新, 请稍后...');
    BaseWebManager.getInstance().sendGetHotUpdateConfig();
  }
  onHotUpdateConfig(config: KKGAMEMANIFEST | null): void {
    if (!config) return;
    // The manifest has to be set first, because the check that follows works with it.
    this.hotUpdate.updateMainifest(config);
    this.hotUpdate.checkUpdate();
  }

  // ---- packages and the hall

  loadSubPacket(): void {
    if (!sys.native) {
      this.onReLoadScene();
      return;
    }
    this.setTip('正在加载资源, 请稍后（此过程不消耗流量）');
    const mine = this.begin();
    loadPackage('fish', error => {
      // The scene may be gone or another load may have begun by the time this callback runs. The
      // other loading callbacks make the same test.
      if (!isValid(this) || !mine.current) return;
      if (error) this.giveUp(`package fish: ${error.message}`);
      else this.onReLoadScene();
    });
  }

  /**
   * Call this at the start of each loading step and keep the result. Its `current` tells whether
   * the step is still the latest one.
   */
  private begin(): { readonly current: boolean } {
    this.scheduleOnce(this.onSilence, SILENCE);
    return this.load.next();
  }
  private onSilence(): void {
    this.giveUp(`no progress for ${SILENCE} s`);
  }

  onReLoadScene(): void {
    this.closeError();
    this._loadFailed = 0;
    this._loadingTime = 0;
    this.schedule(this.countLoading, 1);
    this.beginLoad();
  }
  private countLoading(elapsed: number): void {
    // Adds the time that really passed, which can be more than the scheduled second when frames
    // are slow.
    this._loadingTime += elapsed;
    log(`updateLoadingTime =${this._loadingTime}`);
  }

  beginLoad(): void {
    const mine = this.begin();
    const counts = (): boolean => isValid(this) && mine.current;
    scene.preload(
      'hall',
      (done, total) => counts() && this.onProgress(done, total),
      error => counts() && this.onFinish(error),
    );
  }
  onProgress(done: number, total: number): void {
    // Sets the timeout again, so a slow download may take longer than 40 s in total as long as it
    // keeps reporting progress.
    this.scheduleOnce(this.onSilence, SILENCE);
    // A total of 0 means there is nothing to load and counts as complete. This also avoids
    // dividing by zero.
    this.showProgress(total > 0 ? Math.min(done / total, 1) : 1);
  }
  onFinish(error?: Error | null): void {
    if (error) {
      log(`StartScene::onFinish >>> ${error.message}, failed ${this._loadFailed} times in ${this._loadingTime} s`);
      // Both limits have to be passed. A third failure after 6 s is retried, and a fourth after 11
      // s gives up; two failures after 30 s are still retried.
      if (++this._loadFailed > MOST_FAILURES && this._loadingTime > PATIENCE) this.giveUp('hall');
      else this.beginLoad();
      return;
    }
    // The hall is ready, so its time no longer counts. The silence timeout goes on: `startPackage`
    // sets it again, and `onInitCall` ends it.
    this.unschedule(this.countLoading);
    this.closeError();
    this.startPackage();
  }

  /** Starts the fish package, which raises `NTF_LOAD_FINISH` when it is ready. */
  private startPackage(): void {
    const mine = this.begin();
    resources.load<Prefab>('prefab/prefab_game_init', 'prefab', (error, prefab) => {
      if (!isValid(this) || !mine.current) return;
      if (!prefab) {
        this.giveUp(`start-up prefab: ${error?.message}`);
        return;
      }
      this.node.add(instantiate(prefab));
    });
  }
  private giveUp(reason: string): void {
    log(`StartScene::giveUp >>> ${reason}`);
    // Makes the open load stale, so a late result cannot continue the start behind the error
    // panel.
    this.load.next();
    this.unschedule(this.countLoading);
    this.unschedule(this.onSilence);
    this.showError(E_S_DOWNLOAD_FAILED, ENUM_LOAD_ERROR_TYPE.kDownload, 0);
  }

  onInitCall(): void {
    this.unschedule(this.onSilence);
    this.closeError();
    this.showProgress(1);
    this.progressBar.node.active = false;
    this.tip.node.active = false;
    if (this.tip.node.parent) this.tip.node.parent.active = false;
    // The timer is set before the login is requested. If the login finished or failed during the
    // dispatch, the timer could otherwise no longer be cancelled.
    this.scheduleOnce(this.onNoLogin, LOGIN_PATIENCE);
    dispatchEvent(BaseEvent.NTF_AUTO_LOGIN);
  }
  /** Shows no error: the player may still be signing in on the vendor's own page. */
  private onNoLogin(): void {
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG, ENUM_ID_DIALOG.LOGINNOPRIVACY);
  }
  private stopWaiting(): void {
    this.unschedule(this.onNoLogin);
  }

  private showProgress(part: number): void {
    this.progressBar.node.active = true;
    this.progressBar.progress = part;
    // Rounded down, so 100% appears only when loading is complete: 3 of 8 files give 0.375 and
    // show 37%.
    this.percent.text = `${Math.floor(part * 100)}%`;
  }
  private setTip(text: string): void {
    // `onInitCall` hides the tip for good, and later texts are dropped.
    if (this.tip.node.active) this.tip.text = text;
  }

  // ---- error panels

  onReLogin(): void {
    this.showError(LOGIN_FAILED, ENUM_LOAD_ERROR_TYPE.kLogin, 3);
  }
  onCommonError(reason: string): void {
    // The login dialog has to be raised before the error. Its event reaches `onPopLoginPanel`,
    // which closes the open error panel and would remove this one if the order were reversed.
    if (BaseModel.myLocation === ENUM_SELF_LOCATION.start)
      dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG, ENUM_ID_DIALOG.LOGINNOPRIVACY);
    this.showError(reason, ENUM_LOAD_ERROR_TYPE.kLogin, 3);
  }
  private showError(text: string, type: ENUM_LOAD_ERROR_TYPE, zOrder: number, retry?: () => void): void {
    // An error ends the wait for the login, or the login dialog would open on top of the panel
    // after 15 s.
    this.stopWaiting();
    this.closeError();
    this._errorDialog = this.dialogLayer.add(this.errorDlgPrefab(), zOrder);
    this._errorDialog.get(LoadErrorDlg)?.setData(type === ENUM_LOAD_ERROR_TYPE.kDownload ? reasonOr(text) : text, type, retry);
  }
  private closeError(): void {
    this._errorDialog?.destroy();
    this._errorDialog = null;
  }

  /** The login screen replaces the error panel, and shows the version itself. */
  onPopLoginPanel(dialog: ENUM_ID_DIALOG): void {
    this.stopWaiting();
    this.closeError();
    if (dialog === ENUM_ID_DIALOG.LOGINNOPRIVACY && isValid(this.versionBar)) this.versionBar.active = false;
  }

  // ---- keys and taps

  onKeyDown(key: string): void {
    if (key === 'back' || key === 'shift') DialogManager.popDialog();
  }
  onPhysicsBack(): void {
    MusicUtil.playEffectMusic(FISH_MUSIC_EFFCT_BUTTON_CLICK);
    // A press at 0 s shows the prompt. A second one at 1.5 s leaves the game, while one at 2.5 s
    // only shows the prompt again.
    if (this._endCount === 1) {
      PlatformUtil.doExitApp();
      return;
    }
    dispatchEvent(BaseEvent.NTF_SHOW_PROMPT, { text: '再次点击退出游戏' });
    this._endCount = 1;
    // Stops whatever actions run on this node, so keep other animations off it.
    this.node.stopAll();
    this.node.run(
      sequence(
        wait(LEAVING),
        call(() => {
          this._endCount = 0;
        }),
      ),
    );
  }

  /** Handles taps on the hidden button that opens the developer panel. */
  onClick(): void {
    // The 11th tap opens the panel. The taps have no time limit, and the count starts again only
    // after the panel was requested.
    if (++this._clickCount < TAPS_TO_DEVELOP) return;
    this._clickCount = 0;
    dispatchEvent(BaseEvent.NTF_OPEN_DEVELOP_PANEL);
  }
}
