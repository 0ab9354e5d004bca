import { now } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import { SpeedTip } from './SpeedTip.ts';

/** Tells the player what the speed skill costs with a higher power. */
export class GameUseScPowTip extends SpeedTip {
  protected remember(notAgain: boolean): void {
    if (notAgain) FishStorageModel.powUseSkillTipTime = now();
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_POW_USE_SKILL_TIP);
  }
}
