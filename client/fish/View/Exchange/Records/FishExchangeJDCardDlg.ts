import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import type { Events } from '#main/Event/EventTable';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { prompt } from '../../../Common/prompt.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';

/** Shows the number and the password of a gift card. */
export class FishExchangeJDCardDlg extends BaseDialog {
  account!: Label;
  password!: Label;
  private isContune = false;

  onRefres(data?: Events['VIEW_OPEN_JD_CARD_SHOW_DLG'] | null): void {
    const { account = '', password = '' } = data?.jd_card ?? data ?? {};
    this.account.text = account;
    this.password.text = password;
    this.isContune = !!data?.isContune;
  }

  /** `data` is "1" to copy the number, and "2" to copy the password. */
  onClick(_event: unknown, data: string): void {
    const [what, { text }] = data === '1' ? ['卡号', this.account] : ['卡密', this.password];
    PlatformUtil.copyToDipboard(text, copied => prompt(copied ? `${what}复制成功` : `${what}复制失败`));
  }

  override onClose(): void {
    if (this.isContune) dispatchEvent(AppEvent.VIEW_OPEN_EXCHANG_SUCCEE);
    dispatchEvent(AppEvent.VIEW_CLOSE_JD_CARD_SHOW_DLG);
  }
}
