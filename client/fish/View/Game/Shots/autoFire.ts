import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';

/** Turns auto fire off. The field and the buttons at the turret are both updated. */
export function endAutoFire(): void {
  if (!GameModel.isAutoFire) return;
  GameModel.isAutoFire = false;
  dispatchEvent(AppEvent.NTF_AUTO_FIRE);
}

/** Whether auto fire is paused by a harpoon or a mini-game. The time for auto fire doesn't run then. */
export const autoFireRests = (): boolean => GameModel.isInMiniGame() || ViewModel.getPlayerArms(GameModel.myRealSeat) !== -1;
