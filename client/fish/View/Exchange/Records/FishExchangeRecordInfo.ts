import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import type { KKEXCHANGETELINFO } from '../../../Core/AppDef.ts';

/** Shows the phone number that was topped up. */
export class FishExchangeRecordInfo extends BaseDialog {
  line!: Label;

  updateView({ telePhoneNum, address }: KKEXCHANGETELINFO): void {
    this.line.text = `手机号码:   ${telePhoneNum}  (${address})`;
  }
}
