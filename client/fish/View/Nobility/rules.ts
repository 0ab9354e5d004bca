import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../Core/AppEvent.ts';

export class FishNobilityRule extends BaseDialog {
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_NOBILITY_LEVEL_RULE);
  }
}

export class FishWealRule extends BaseDialog {
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_NOBILITY_WEAL_RULE);
  }
}
