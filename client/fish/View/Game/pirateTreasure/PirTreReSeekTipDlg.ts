import type { Toggle } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import { TreasureStep } from '../../../Net/Socket/pirates/types.ts';

/** Asks whether the player wants to give up a treasure and search again. */
export class PirTreReSeekTipDlg extends BaseDialog {
  toggle!: Toggle;

  onClickConfirm(): void {
    if (this.toggle.checked) FishStorageModel.showReSeekDlg = false;
    dispatchEvent(AppEvent.REQ_TREASURE_MAP, { a: TreasureStep.again });
    this.onClose();
  }
}
