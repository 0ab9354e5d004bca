import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { prompt } from '../../../Common/prompt.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';

const ACCOUNT = 'Tamsu棋牌';

/** Shows how to join the players' chat group, and how to follow the account with news. */
export class QRcodeGuide extends BaseDialog {
  onClickJoinQQBtn(): void {
    dispatchEvent(AppEvent.WEB_GET_QQ_GROUP_URL);
  }
  onClickCopyBtn(): void {
    PlatformUtil.copyToDipboard(ACCOUNT, copied => {
      const text = copied ? `请打开微信关注 ${ACCOUNT}。` : `复制失败，请在微信中搜索 ${ACCOUNT}。`;
      prompt(text);
    });
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_QRCODE_LAYER);
  }
}
