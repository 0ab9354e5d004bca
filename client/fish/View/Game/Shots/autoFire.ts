import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';

/** Switches auto fire off, for the field and the turret's panel alike. */
export function endAutoFire(): void {
  if (!GameModel.isAutoFire) return;
  GameModel.isAutoFire = false;
  dispatchEvent(AppEvent.NTF_AUTO_FIRE);
}

/** While a harpoon or a mini-game has the turret, auto fire stays on but fires nothing, and uses up none of its time. */
export const autoFireRests = (): boolean => GameModel.isInMiniGame() || ViewModel.getPlayerArms(GameModel.myRealSeat) !== -1;
