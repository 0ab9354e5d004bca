import { Component, call, type Label, sequence, swallowTouches, wait } from '#engine';
import { ENUM_LOADING_TYPE } from '#main/Core/BaseDef';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { ENUM_GET_TEAM_CFG_FROM, ENUM_ROOM_TYPE } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { ViewModel } from '../../Models/ViewModel.ts';
import { session } from '../../Net/Socket/Session.ts';

/** Seconds between two dots of the animation. */
const PACE = 0.3;
/** Maximum time for the response, in seconds. */
const PATIENCE = 10;

/** Takes a player back to the table, if the server still has a seat for the player there. */
export class LocationResumLayer extends Component {
  tipTxt!: Label;
  actPoint: Label[] = [];

  override onLoad(): void {
    super.onLoad();
    swallowTouches(this.node);
  }
  override start(): void {
    this.showPoints(0);
    const dots = this.actPoint.flatMap((_, i) => [wait(PACE), call(() => this.showPoints(i + 1))]);
    this.node.run(
      sequence(
        ...dots,
        call(() => this.goToRoom()),
      ),
    );
    this.scheduleOnce(this.close, PATIENCE);
    this.schedule(this.checkLink, 1);
  }

  private showPoints(count: number): void {
    for (const [i, point] of this.actPoint.entries()) point.node.active = i < count;
  }
  private goToRoom(): void {
    const { room_type, room_id } = HallModel.locationInfo;
    if (room_type === ENUM_ROOM_TYPE.TEAM) {
      ViewModel.getTeamInfoFrom = ENUM_GET_TEAM_CFG_FROM.location;
      dispatchEvent(AppEvent.REQ_TEAM_ROOM_LIST, ENUM_LOADING_TYPE.loading_delay);
    } else dispatchEvent(AppEvent.REQ_QUICK_SIGN_UP, room_id);
  }

  /** Closes the layer if there is no connection, because no response can arrive then. */
  private checkLink(): void {
    if (!session.getConnected()) this.close();
  }
  private close(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_TRY_RESUME_LAYER);
  }
}
