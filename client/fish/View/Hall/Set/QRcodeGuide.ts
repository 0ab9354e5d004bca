import { BaseDialog } from '#main/Common/BaseDialog';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { AppEvent } from '../../../Core/AppEvent.ts';

const ACCOUNT = 'Tamsu棋牌';

/** Where players meet, and where the news are. */
export class QRcodeGuide extends BaseDialog {
  onClickJoinQQBtn(): void {
    dispatchEvent(AppEvent.WEB_GET_QQ_GROUP_URL);
  }
  onClickCopyBtn(): void {
    PlatformUtil.copyToDipboard(ACCOUNT);
    dispatchEvent(BaseEvent.NTF_SHOW_PROMPT, { text: `请打开微信关注 ${ACCOUNT}。` });
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_QRCODE_LAYER);
  }
}
