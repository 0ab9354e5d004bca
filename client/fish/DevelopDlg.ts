/*
 * Edits the settings of a test build through a draft. The fields show the current values as
 * placeholders, and `inputEnd` or a preset button puts new values into `_edited` or
 * `_privateVersion`. Storage is written only when `btnClick` gets 'change', or 'recover' while
 * changed settings are in use. Both save and then restart the game, so closing the dialog drops
 * the draft.
 */
import type { Button, EditBox, Label, Toggle } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { AppVersion } from '#main/Core/AppVersion';
import type { KKDEVELOPINFO } from '#main/Core/BaseDef';
import { BaseModel } from '#main/Models/BaseModel';
import { BaseStorageModel } from '#main/Models/BaseStorageModel';
import { BaseWebManager } from '#main/Net/Web/BaseWebManager';
import { OnlineParams } from '#main/OnlineParams';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { app, webAddress } from '#platform';
import { prompt } from './Common/prompt.ts';
import { GameConfig } from './Config/GameConfig.ts';
import { TcpManager } from './Net/Socket/TcpManager.ts';
import { WebManager } from './Net/Web/WebManager.ts';

/**
 * Each name is a key of both the dialog and the draft, so one loop can serve both.
 */
const TEXTS = ['client_version', 'scripts_version', 'host', 'channel'] as const;
/**
 * The methods are called with `PRESETS` as `this`, so they can't reach `AppVersion` through
 * `this`.
 */
const PRESETS: Record<string, () => string> = {
  inner_host: AppVersion.getInnerServerHost,
  out_host: AppVersion.getOuterServerHost,
  artificial: AppVersion.getArtificialHost,
};

const current = (): KKDEVELOPINFO => ({
  client_version: AppVersion.getClientVersion(),
  scripts_version: GameConfig.gameVersion,
  host: AppVersion.getServerHost(),
  channel: PlatformUtil.getChannelType(),
  review: OnlineParams.inReview,
});

/** Lets testers change the versions, the server and the channel of the build. The changes apply from the next start. */
export class DevelopDlg extends BaseDialog {
  client_version!: EditBox;
  scripts_version!: EditBox;
  private_version!: EditBox;
  host!: EditBox;
  channel!: EditBox;
  review!: Toggle;
  forceRealName!: Label;
  oldRealNameLevel!: Label;
  newRealNameLevel!: Label;
  okBtn!: Button;
  override touchBlankClose = false;
  override needEnterAnim = false;
  private _edited = current();
  private _privateVersion = 0;

  override onLoad(): void {
    super.onLoad();
    this.okBtn.interactable = false;
    this.updateView();
  }
  /** Does nothing, so that the back key doesn't reach the dialogs below. */
  override onPhysicsBack(): void {}

  updateView(): void {
    this._edited = current();
    this._privateVersion = BaseStorageModel.agreeProVersion;
    // The values are placeholders, not text, so an empty field means that its value stays
    // unchanged.
    for (const key of TEXTS) this[key].placeholder = this._edited[key];
    this.private_version.placeholder = String(this._privateVersion);
    this.review.checked = this._edited.review;
    this.forceRealName.text = String(OnlineParams.forceRealNameSDK);
    this.oldRealNameLevel.text = String(OnlineParams.forceRealNameLevel);
    this.newRealNameLevel.text = String(BaseModel.newRealNameLevel);
  }

  inputEnd(_event: unknown, key: string): void {
    this.okBtn.interactable = true;
    if (key === 'review') this._edited.review = this.review.checked;
    else if (key === 'private') this.takePrivateVersion();
    else if (key === 'host') this.takeHost();
    else for (const field of TEXTS) if (field === key && this[field].text) this._edited[field] = this[field].text;
  }
  private takePrivateVersion(): void {
    // `parseInt` reads leading digits, so '12a' gives 12. 'a12' or an empty field gives NaN, which
    // clears the field and keeps the former number.
    const version = Number.parseInt(this.private_version.text, 10);
    if (Number.isNaN(version)) this.private_version.text = '';
    else this._privateVersion = version;
  }
  private takeHost(): void {
    const address = webAddress(this.host.text);
    // An address that ends in '//' loses both slashes.
    if (address) this._edited.host = address.replace(/\/+$/, '');
    else if (this.host.text) {
      // Clearing the text shows the placeholder again, and the draft keeps its former host. An
      // empty field gets no message.
      this.host.text = '';
      prompt('地址须以http://或https://开头');
    }
  }

  btnClick(_event: unknown, key: string): void {
    if (key in PRESETS) {
      // The placeholder with the preset is visible only while the field is empty.
      this.host.text = '';
      this.host.placeholder = this._edited.host = PRESETS[key]();
      this.okBtn.interactable = true;
    } else if (key === 'change') {
      BaseStorageModel.developChange = true;
      this._saveData();
      this.reStart();
    } else if (key === 'recover') this.recover();
  }
  private recover(): void {
    if (!BaseStorageModel.developChange) {
      this.onClose();
      return;
    }
    BaseStorageModel.developChange = false;
    // Builds the draft anew before it is saved, so that input from this visit isn't stored.
    this.updateView();
    this._saveData();
    this.reStart();
  }
  private _saveData(): void {
    // Stores a copy, so that the draft and the stored settings don't share an object.
    BaseStorageModel.developInfo = { ...this._edited };
    BaseStorageModel.agreeProVersion = this._privateVersion;
  }

  /**
   * Callers have to save first. The flag is set and the connections are closed before
   * `app.restart()`, which therefore comes last.
   */
  reStart(): void {
    BaseStorageModel.bRestart = true;
    BaseWebManager.clear();
    WebManager.clear();
    TcpManager.getInstance().close();
    app.restart();
  }
}
