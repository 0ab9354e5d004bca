import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import type { KKADDRESSINFO } from '../../../Core/AppDef.ts';

export interface AddressLabels {
  name: Label;
  mobile: Label;
  street: Label;
}

export function showAddress(labels: AddressLabels, { name, mobile, citySelect, address }: KKADDRESSINFO): void {
  labels.name.text = name;
  labels.mobile.text = mobile;
  labels.street.text = citySelect + address;
}

/** The address to which an order was sent. */
export class FishExchangeAddress extends BaseDialog {
  labels!: AddressLabels;

  updateView(address: KKADDRESSINFO): void {
    showAddress(this.labels, address);
  }
}
