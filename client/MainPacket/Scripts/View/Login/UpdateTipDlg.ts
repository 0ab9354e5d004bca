import type { Label, Node, ProgressBar } from '#engine';
import { BaseDialog } from '../../Common/BaseDialog.ts';
import { CHECKUPDATA } from '../../Core/BaseDef.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { addListener, dispatchEvent, removeAllListeners } from '../../Event/EventWrapper.ts';
import { PlatformUtil } from '../../Util/PlatformUtil.ts';

/** Offers a new version of the app. */
export class UpdateTipDlg extends BaseDialog {
  updateDesLabel!: Label;
  updateProgress!: ProgressBar;
  updateLoadSize!: Label;
  updateLoadPer!: Label;
  /** Buttons to accept or decline the update. `download` replaces them during the update. */
  buttons!: Node;
  download!: Node;
  override touchBlankClose = false;
  private _updateInfo = new CHECKUPDATA();

  override onLoad(): void {
    super.onLoad();
    addListener(BaseEvent.NTF_UPDATE_PROGRESS, event => this.showProgress(event.getUserData()), this);
    addListener(BaseEvent.NTF_UPDATE_FINISH, () => this.onClickNext(), this);
  }
  override onDestroy(): void {
    super.onDestroy();
    removeAllListeners(this);
  }
  /** Does nothing, so that the back key doesn't reach the scene below. */
  override onPhysicsBack(): void {}

  refreshView(info: CHECKUPDATA): void {
    this._updateInfo = info;
    this.updateDesLabel.text = info.updateLog;
    this.showProgress(0);
  }
  private showProgress(percent: number): void {
    const size = Math.floor((100 * this._updateInfo.apkSize) / 1048576) / 100;
    this.updateLoadSize.text = `(${Math.floor(size * percent) / 100}MB/${size})`;
    this.updateLoadPer.text = `${percent}%`;
    this.updateProgress.progress = percent / 100;
  }

  /** Closes the dialog and continues in the start scene or the hall, with or without the update. */
  onClickNext(): void {
    dispatchEvent(BaseEvent.NTF_CHECK_MAIN_PACK_UPDATE);
    dispatchEvent(BaseEvent.NTF_CLOSE_UPDATE_TIP_LAYER);
    dispatchEvent(BaseEvent.NTF_CHECK_HALL_AUTO_POP);
  }
  onClickUpdate(): void {
    this.buttons.active = false;
    this.download.active = true;
    PlatformUtil.doDownloadUpdate(this._updateInfo.url, 'Kapro', '正在下载新版本', 'Kapro更新', false);
  }
}
