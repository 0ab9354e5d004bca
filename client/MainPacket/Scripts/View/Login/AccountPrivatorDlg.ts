import type { Node } from '#engine';
import { BaseDialog } from '../../Common/BaseDialog.ts';
import { AppPermission } from '../../Core/AppPermission.ts';
import { ENUM_ID_DIALOG, PRIVA_SAFE_TYPE } from '../../Core/BaseDef.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { FISH_MUSIC_EFFCT_BUTTON_CLICK } from '../../Core/BaseRes.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';
import { BaseModel } from '../../Models/BaseModel.ts';
import { BaseStorageModel } from '../../Models/BaseStorageModel.ts';
import { OnlineParams } from '../../OnlineParams.ts';
import { MusicUtil } from '../../Util/MusicUtil.ts';
import { PlatformUtil } from '../../Util/PlatformUtil.ts';
import { showPolicy } from './policies.ts';

const close = (): void => dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG_REMOVE, ENUM_ID_DIALOG.PRIVACYAGREEMENT);

/** Asks the player to accept the agreements, or a new version of them. */
export class AccountPrivatorDlg extends BaseDialog {
  contentNormal!: Node;
  contentNewVersion!: Node;

  override onLoad(): void {
    super.onLoad();
    const isNew = BaseModel.showPrivaConent === PRIVA_SAFE_TYPE.newVersion;
    this.contentNewVersion.active = isNew;
    this.contentNormal.active = !isNew;
    if (!isNew) return;
    BaseStorageModel.hasAgreeProvision = false;
    dispatchEvent(BaseEvent.NTF_PRIVATE_AGREE);
  }

  onClick(_event: unknown, data: string): void {
    if (data === 'agree') this.agree();
    else if (data === 'deny') this.deny();
    else showPolicy(data);
  }
  private agree(): void {
    BaseStorageModel.hasAgreeProvision = true;
    BaseStorageModel.agreeProVersion = OnlineParams.getAgreeProVersion();
    close();
    AppPermission.requestRequiredPermissions(BaseEvent.EVT_AUTO_CHECK_POLICY);
    PlatformUtil.reportPageEvent('同意隐私协议');
    dispatchEvent(BaseEvent.NTF_PRIVATE_AGREE);
  }
  private deny(): void {
    BaseStorageModel.hasAgreeProvision = false;
    dispatchEvent(BaseEvent.NTF_PRIVATE_AGREE);
    close();
    PlatformUtil.reportPageEvent('拒绝隐私协议');
  }

  onClickConfirm(): void {
    BaseStorageModel.agreeProVersion = OnlineParams.getAgreeProVersion();
    BaseStorageModel.hasAgreeProvision = true;
    dispatchEvent(BaseEvent.NTF_PRIVATE_AGREE);
    close();
  }
  onClickClose(): void {
    close();
  }

  override onPhysicsBack(): void {
    MusicUtil.playEffectMusic(FISH_MUSIC_EFFCT_BUTTON_CLICK);
  }
}
