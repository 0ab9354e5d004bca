import { dispatchEvent } from '#main/Event/EventWrapper';
import { KKADDRESSINFOCONFIRM } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';

export function hasAddress(): boolean {
  const { name, mobile, address } = HallModel.userAddressInfo;
  return !!(name && mobile && address);
}

/** Shows the address that was just loaded, or the form if there is none. `purpose` contains what the address is needed for. */
export function confirmAddress(purpose: Partial<KKADDRESSINFOCONFIRM>): void {
  const confirm = Object.assign(new KKADDRESSINFOCONFIRM(), purpose);
  if (hasAddress()) dispatchEvent(AppEvent.VIEW_OPEN_SHOW_ADDRSEE, { ...confirm, address: HallModel.userAddressInfo });
  else dispatchEvent(AppEvent.VIEW_OPEN_INPUT_ADDRSEE, confirm);
}
