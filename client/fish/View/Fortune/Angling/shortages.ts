import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { openShop } from '../../../Common/entrances.ts';
import { ENUM_SHOP_TYPE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';

/** Shown if the player has no rod of the selected type. */
export class FortuneFishingLackRod extends BaseDialog {
  onClickGetWay(): void {
    dispatchEvent(AppEvent.VIEW_OPEN_GET_WAY_DLG, ENUM_SHOP_TYPE.recommend);
    this.onClose();
  }
  onClickShop(): void {
    openShop(ENUM_SHOP_TYPE.recommend);
    this.onClose();
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_LACK_ROD_DLG);
  }
}

/** Shown if the player has too few lures to end the waiting time. */
export class FortuneFishingLureTipDlg extends BaseDialog {
  costNum!: Label;

  refresh(lures: number): void {
    this.costNum.text = `x${lures}`;
  }
  onClickBuy(): void {
    this.onClose();
    openShop(ENUM_SHOP_TYPE.prop);
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_FISHING_LURE_TIP);
  }
}
