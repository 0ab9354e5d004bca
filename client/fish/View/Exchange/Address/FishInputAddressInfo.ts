import type { EditBox, Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import type { Events } from '#main/Event/EventTable';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CharsetUtil } from '#main/Util/CharsetUtil';
import { prompt } from '../../../Common/prompt.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { type KKADDRESSINFO, KKADDRESSINFOCONFIRM } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';

const INCOMPLETE = '请确认信息是否完整！';

function whatIsWrong({ mobile, name, citySelect, address }: KKADDRESSINFO): string {
  if (!CharsetUtil.isValidMobile(mobile)) return '你要确认手机号正确哦！';
  if (!name) return INCOMPLETE;
  if (!citySelect) return '请选择所在地区';
  return /^ *$/.test(address) ? INCOMPLETE : '';
}

/** The form for the shipping address. */
export class FishInputAddressInfo extends BaseDialog {
  rName!: EditBox;
  inputBoxPhone!: EditBox;
  inputBoxAddress!: EditBox;
  selectCity!: Label;
  cityHint!: Label;
  private purpose = new KKADDRESSINFOCONFIRM();

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, { NTF_HAS_SELECT_CITY_ADDRESS: region => this.selectCityAdrees(region) });
  }

  updateView(confirm?: KKADDRESSINFOCONFIRM | null): void {
    this.purpose = confirm ?? new KKADDRESSINFOCONFIRM();
    const { name, mobile, address, citySelect } = this.purpose.address;
    if (!address) return;
    this.rName.text = name;
    this.inputBoxPhone.text = mobile;
    this.inputBoxAddress.text = address;
    this.showRegion(citySelect);
  }

  onSelectCity(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_EXCHANGE_DIALOG);
    dispatchEvent(AppEvent.VIEW_SHOW_CITY_ADDRESS_SELECT);
  }

  selectCityAdrees({ proName, cityName, areaName }: Events['NTF_HAS_SELECT_CITY_ADDRESS']): void {
    if (proName) this.showRegion(`${proName} ${cityName} ${areaName}`);
  }

  onMenuClick(): void {
    const address: KKADDRESSINFO = {
      name: this.rName.text,
      mobile: this.inputBoxPhone.text,
      address: this.inputBoxAddress.text.replaceAll('\n', ' '),
      citySelect: this.selectCity.text,
      style: this.purpose.style,
      state: 'saving',
    };
    const wrong = whatIsWrong(address);
    if (wrong) return prompt(wrong);
    dispatchEvent(AppEvent.REQ_SET_ADDRESS, address);
    dispatchEvent(AppEvent.VIEW_OPEN_SHOW_ADDRSEE, { ...this.purpose, address });
    this.onClose();
  }

  private showRegion(region: string): void {
    this.selectCity.text = region;
    this.cityHint.node.active = !region;
  }
}
