import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { DialogManager } from '#main/DialogManager';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { ENUM_FORTUNE_CAT_STATE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';

/** Asks before the player takes what he has. It stays until the game has ended. */
export class FortuneCatTipDlg extends BaseDialog {
  moneyNum!: Label;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, { NTF_OPEN_FORTUNE_CAT_LAYER: () => this.updateInfo() });
    this.updateInfo();
  }
  /** No host holds this dialog, and an entry left in the stack of dialogs would swallow the next back key. */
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
