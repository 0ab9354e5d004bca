import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import { SpeedTip } from './SpeedTip.ts';

/** Explains the effect of the speed skill on this turret skin, until the player turns the message off. */
export class GameBatterySpeedTip extends SpeedTip {
  protected remember(notAgain: boolean): void {
    if (this.skin !== undefined) FishStorageModel.setBattertSpeedTipSelect(this.skin, notAgain);
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_BATTERY_SPEED_TIP);
  }
}
