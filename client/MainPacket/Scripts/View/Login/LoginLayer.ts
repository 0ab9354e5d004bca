import type { Node } from '#engine';
import { AppPermission } from '../../Core/AppPermission.ts';
import { ENUM_ID_DIALOG } from '../../Core/BaseDef.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { addListener, dispatchEvent, removeAllListeners } from '../../Event/EventWrapper.ts';
import { BaseModel } from '../../Models/BaseModel.ts';
import { BaseStorageModel } from '../../Models/BaseStorageModel.ts';
import { WindowUtil } from '../../Util/WindowUtil.ts';
import { LoginNoPrivacyLayer } from './LoginNoPrivacyLayer.ts';
import { showPolicy } from './policies.ts';

/** Distance that the buttons move when the agreement bar disappears. */
const BAR = 25;

/** The login screen after leaving the game. Players must accept the agreements again. */
export class LoginLayer extends LoginNoPrivacyLayer {
  /** The tick in the check box. */
  selectFlag!: Node;
  /** The bar with the check box and the links to the agreements. */
  hitDownBg!: Node;
  private _agree = false;

  override onLoad(): void {
    const refresh = (): void => this.updateAgree();
    addListener(BaseEvent.NTF_PRIVATE_AGREE, refresh, this);
    addListener(BaseEvent.EVT_AUTO_CHECK_POLICY, refresh, this);
    addListener(BaseEvent.EVT_MANUAL_CHECK_POLICY, refresh, this);
    super.onLoad();
    if (BaseModel.getLoginLayerAutoCheckPrivate()) BaseModel.setLoginLayerAutoCheckPrivate(false);
    else BaseStorageModel.hasAgreeProvision = false;
    this.updateAgree();
  }
  override onDestroy(): void {
    super.onDestroy();
    removeAllListeners(this);
  }

  /** Hides the bar when the player has accepted the agreements and the app has its permissions. */
  private updateAgree(): void {
    const bar = this.hitDownBg;
    if (!bar.active) return;
    this.showTick();
    if (!this._agree) return;
    bar.active = false;
    this.btnLayout.y -= BAR * WindowUtil.SCALE_FIT;
  }
  private showTick(): void {
    this._agree = BaseStorageModel.hasAgreeProvision;
    this.selectFlag.active = this._agree;
  }

  onClickAgree(): void {
    this._agree = !this._agree;
    BaseStorageModel.hasAgreeProvision = this._agree;
    if (this._agree && !AppPermission.hasRequiredPermissions())
      dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG, ENUM_ID_DIALOG.PRIVACYAGREEMENT);
    if (this.hitDownBg.active) this.showTick();
  }

  onClickRule(_event: unknown, data: string): void {
    showPolicy(data);
  }

  override onClickLogin(event: unknown, data: string): void {
    if (this._agree || !BaseModel.bExit) super.onClickLogin(event, data);
    else dispatchEvent(BaseEvent.NTF_SHOW_PROMPT, { text: '请先阅读并勾选Wexo游戏相关协议' });
  }
}
