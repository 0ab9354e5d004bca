import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';

/** Switches auto fire off, for the field and the turret's panel alike. */
export function endAutoFire(): void {
  if (!GameModel.isAutoFire) return;
  GameModel.isAutoFire = false;
  dispatchEvent(AppEvent.NTF_AUTO_FIRE);
}
