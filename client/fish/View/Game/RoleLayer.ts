import { GameModel } from '../../Models/GameModel.ts';
import { ViewModel } from '../../Models/ViewModel.ts';
import { SeatPlayers } from './Role/SeatPlayers.ts';

/** The seats of the table with all that hangs around them. */
export class RoleLayer extends SeatPlayers {
  refreshView(): void {
    for (const [place, role] of this.roles.entries()) {
      role.active = false;
      this.invite(place);
    }
  }
  onClear(): void {
    ViewModel.setPlayerIsEquipWarhead(GameModel.myRealSeat, false);
    for (const [place, role] of this.roles.entries()) {
      role.active = false;
      this.stopInviting(place);
    }
    for (const nodes of [this._cannons, this._skillEffectNode, this._playerAntiNode]) nodes.clear();
    for (const turret of this.turrets) turret.destroyChildren();
  }
}
