import { Component, type Label, type Node, pressScale, swallowTouches } from '#engine';
import { code } from '#platform';
import { ENUM_LOAD_ERROR_TYPE } from '../Core/BaseDef.ts';
import { BaseEvent } from '../Core/BaseEvent.ts';
import { FISH_MUSIC_EFFCT_BUTTON_CLICK } from '../Core/BaseRes.ts';
import { DialogManager } from '../DialogManager.ts';
import { dispatchEvent } from '../Event/EventWrapper.ts';
import { MusicUtil } from '../Util/MusicUtil.ts';
import { PlatformUtil } from '../Util/PlatformUtil.ts';

/** The start scene's error panel. */
export class LoadErrorDlg extends Component {
  retryButton!: Node;
  exitButton!: Node;
  tipLabel!: Label;
  private _type = ENUM_LOAD_ERROR_TYPE.kUnknown;
  private _tip = '';
  private _retry: (() => void) | null = null;

  override onLoad(): void {
    super.onLoad();
    swallowTouches(this.node);
    DialogManager.pushDialog(this, this.onBack);
    pressScale(this.retryButton);
    pressScale(this.exitButton);
    this.retryButton.on('end', this.onRetry, this);
    this.exitButton.on('end', this.onExit, this);
  }
  override onDestroy(): void {
    super.onDestroy();
    DialogManager.removeDialog(this.node);
  }

  /** Sets up the panel. If `retry` is given, it replaces the default retry for this type of error. */
  setData(tip: string | null | undefined, type: ENUM_LOAD_ERROR_TYPE, retry: (() => void) | null = null): void {
    this._tip = tip || '未知错误发生了，请切换网络重试';
    this._type = type;
    this._retry = retry;
    this.tipLabel.text = this._tip;
  }

  /** Keeps the panel open. It is closed when the new attempt makes progress. */
  private onRetry(): void {
    code.retry(() => this.tryAgain());
  }
  private tryAgain(): void {
    if (this._retry) this._retry();
    else if (this._type === ENUM_LOAD_ERROR_TYPE.kDownload) dispatchEvent(BaseEvent.EVT_PRELOAD_HALL_SCENE);
    else if (this._type === ENUM_LOAD_ERROR_TYPE.kLogin) dispatchEvent(BaseEvent.NTF_AUTO_LOGIN);
  }
  /** Below a login error is the login screen. After a failed download there is nothing below, so the game ends. */
  private onExit(): void {
    if (this._type === ENUM_LOAD_ERROR_TYPE.kDownload) PlatformUtil.doExitApp();
    else this.node.destroy();
  }
  private onBack(): void {
    MusicUtil.playEffectMusic(FISH_MUSIC_EFFCT_BUTTON_CLICK);
    this.onExit();
  }
}
