import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { ENUM_SHOP_TYPE, ENYM_INNER_TYPE } from '../Core/AppDef.ts';
import { AppEvent } from '../Core/AppEvent.ts';
import { openShop } from './entrances.ts';

/** Tells the player where to get a missing item. */
export class FishCommonGetWayDlg extends BaseDialog {
  /** The tab of the shop that sells the item. */
  shopType = ENUM_SHOP_TYPE.recommend;

  refreshData(type: ENUM_SHOP_TYPE): void {
    this.shopType = type;
  }

  onClickGoShop(): void {
    openShop(this.shopType);
    dispatchEvent(AppEvent.VIEW_CLOSE_GET_WAY_DLG);
  }
  onClickGoWish(): void {
    dispatchEvent(AppEvent.EVT_INNER_LINK, { nInnerType: ENYM_INNER_TYPE.kInnerTypeWish });
    dispatchEvent(AppEvent.VIEW_CLOSE_GET_WAY_DLG);
  }
}
