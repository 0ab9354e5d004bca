import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { prompt } from '../../../Common/prompt.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { type FishCityAddrScrol, NONE } from './FishCityAddrScrol.ts';

const MISSING = ['请选择省份', '请选择城市', '请选择区县'];
const DISTRICT = 2;

/** Three wheels to select province, city and district. */
export class FishExchangeSelectCityView extends BaseDialog {
  scrollView: FishCityAddrScrol[] = [];
  /** Index of the selected entry in each wheel. */
  private chosen = [NONE, NONE, NONE];

  override start(): void {
    super.start();
    for (const [kind, wheel] of this.scrollView.entries())
      wheel.setData(kind ? [] : GameConfig.getCityAddr(), kind, (kind, index) => this._selectCallBack(kind, index));
  }

  _selectCallBack(kind: number, index: number): void {
    this.chosen[kind] = index;
    this.chosen.fill(NONE, kind + 1);
    for (const wheel of this.scrollView.slice(kind + 1)) wheel.clear();
    if (index !== NONE) this.scrollView[kind + 1]?.updateAddrInfo(this.regions()[kind]?.children ?? [], kind + 1 === DISTRICT);
  }

  onClickConfirm(): void {
    if (this.chosen.includes(NONE)) return prompt(MISSING[this.chosen.indexOf(NONE)]);
    const [proName, cityName, areaName] = this.regions().map(region => region?.name ?? '');
    dispatchEvent(AppEvent.NTF_HAS_SELECT_CITY_ADDRESS, { proName, cityName, areaName });
    this.onClose();
  }

  private regions() {
    const province = GameConfig.getCityAddr()[this.chosen[0]];
    const city = province?.children?.[this.chosen[1]];
    return [province, city, city?.children?.[this.chosen[2]]];
  }
}
