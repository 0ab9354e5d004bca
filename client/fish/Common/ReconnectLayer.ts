import { Component, type Label, type Node, swallowTouches } from '#engine';
import { ENUM_SELF_LOCATION } from '#main/Core/BaseDef';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { BaseModel } from '#main/Models/BaseModel';
import { AppEvent } from '../Core/AppEvent.ts';
import { TcpManager } from '../Net/Socket/TcpManager.ts';

const { hall, game, gameLoading } = ENUM_SELF_LOCATION;

/** Seconds before the layer is visible, so that short interruptions don't disturb the player. */
const DELAY = 2;

/** Blocks the game during a reconnection. If that fails, the player returns to the hall, or is asked to log in again. */
export class ReconnectLayer extends Component {
  /** The visible part. */
  container!: Node;
  pLoad!: Node;
  time!: Label;
  /** Seconds left. */
  private _dtTime = 10;

  override onLoad(): void {
    swallowTouches(this.node);
    TcpManager.getInstance().reConnect();
    this.scheduleOnce(this.show, DELAY);
  }

  private show(): void {
    this.container.active = true;
    this._showTimeLeft();
    this._showLoad();
  }

  _showTimeLeft(): void {
    this.schedule(this.count, 1);
  }
  private count(): void {
    if (this._dtTime < 1) {
      this.giveUp();
      return;
    }
    this._dtTime--;
    this.time.text = `${this._dtTime}秒`;
  }

  _showLoad(): void {
    this.schedule(this._updateLoading);
  }
  _updateLoading(): void {
    this.pLoad.angle = (this.pLoad.angle - 6) % 360;
  }

  private giveUp(): void {
    this.unscheduleAll();
    dispatchEvent(AppEvent.VIEW_CLOSE_RECONNECT);
    TcpManager.getInstance().giveUp();
    const { myLocation } = BaseModel;
    if (myLocation === game || myLocation === gameLoading) dispatchEvent(BaseEvent.EVT_SCENE_CHANGE, 'hall');
    if (myLocation === hall) dispatchEvent(BaseEvent.VIEW_SHOW_LOGIN_TIP);
  }
}
