import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { DialogManager } from '#main/DialogManager';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { ENUM_FORTUNE_CAT_STATE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';

/** Asks whether the player wants to stop and take the current prize. It closes when the game ends. */
export class FortuneCatTipDlg extends BaseDialog {
  moneyNum!: Label;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, { NTF_OPEN_FORTUNE_CAT_LAYER: () => this.updateInfo() });
    this.updateInfo();
  }
  /**
   * Removes the dialog from the stack of dialogs. No mediator does this here, and the next press of the back key would have no
   * effect.
   */
  override onDestroy(): void {
    super.onDestroy();
    DialogManager.removeDialog(this.node);
  }

  updateInfo(): void {
    const info = GameModel.getFortuneCatInfo(GameModel.myRealSeat);
    if (!info || info.status === ENUM_FORTUNE_CAT_STATE.kEnd) this.onClose();
    else this.moneyNum.text = String(info.nowMoney + info.baseMoeny);
  }
  onLeave(): void {
    dispatchEvent(AppEvent.REQ_LUCKY_CAT, 0);
  }
  override onClose(): void {
    this.node.destroy();
  }
}
