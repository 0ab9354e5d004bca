import { dispatchEvent } from '#main/Event/EventWrapper';
import { WindowUtil } from '#main/Util/WindowUtil';
import { ENUM_NEW_PLAYER_GUIDE_ID } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { PREFAB } from '../../../Core/AppRes.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { NewPlayerGuideModel } from '../../../Models/NewPlayerGuideModel.ts';
import { layHand } from '../../NewPlayerGuide/hand.ts';
import type { RoomLayer } from '../RoomLayer.ts';
import type { SeatTurrets } from './SeatTurrets.ts';
import type { TopCarousel } from './TopCarousel.ts';

const { autoFire, changeShip } = ENUM_NEW_PLAYER_GUIDE_ID;
export const GUIDE_HAND = 'unForceGuide';

/** Completes a guide when the player has used the control that its hand points at. */
export const endGuide = (id: ENUM_NEW_PLAYER_GUIDE_ID): void =>
  dispatchEvent(AppEvent.WEB_NEW_PLAYER_GUIDE_END, { id, stage: 1 });

/** Hands that point at controls. */
export class GuideHands {
  constructor(
    private layer: RoomLayer,
    private turrets: SeatTurrets,
    private top: TopCarousel,
  ) {}

  onUnForceGuide(id: ENUM_NEW_PLAYER_GUIDE_ID): void {
    const forShip = id === changeShip;
    if (forShip && !this.top.hidesShip) return NewPlayerGuideModel.passOver();
    if (id !== autoFire && !forShip) return;
    this.layer.load(PREFAB.UNFORCE_GUIDE, prefab => {
      const at = forShip ? { x: 40, y: -60 } : this.turrets.getTurretPos(GameModel.myRealSeat);
      const hand = at && layHand(prefab, { id, name: GUIDE_HAND }, forShip ? this.top.roomTopPanel : this.layer.node, at);
      if (hand && !forShip) hand.scale *= WindowUtil.SCALE_FIT;
    });
  }
}
