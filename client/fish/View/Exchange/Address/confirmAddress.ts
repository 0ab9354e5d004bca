import { dispatchEvent } from '#main/Event/EventWrapper';
import { KKADDRESSINFOCONFIRM } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';

export function hasAddress(): boolean {
  const { name, mobile, address } = HallModel.userAddressInfo;
  return !!(name && mobile && address);
}

/** Shows the address that has just been fetched, or asks for one. `purpose` says what it is wanted for. */
export function confirmAddress(purpose: Partial<KKADDRESSINFOCONFIRM>): void {
  const confirm = Object.assign(new KKADDRESSINFOCONFIRM(), purpose);
  if (hasAddress()) dispatchEvent(AppEvent.VIEW_OPEN_SHOW_ADDRSEE, { ...confirm, address: HallModel.userAddressInfo });
  else dispatchEvent(AppEvent.VIEW_OPEN_INPUT_ADDRSEE, confirm);
}
