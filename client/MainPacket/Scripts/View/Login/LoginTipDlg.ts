/*
 * Takes the touches on its whole node and closes when the player taps beside the panel. touchStart
 * remembers whether the touch began in the panel, and touchEnd combines that with the end point.
 * The button logs in again, through NTF_THIRD_LOGIN for a customized login and EVT_AUTO_LOGIN
 * otherwise.
 */
import { Component, contains, type Node, type Point, type TouchEvent } from '#engine';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';
import { BaseModel } from '../../Models/BaseModel.ts';

/** Tells players that the connection is lost and that they have to log in again. */
export class LoginTipDlg extends Component {
  /** The panel. */
  bg!: Node;
  private touchInContainer = false;

  override onLoad(): void {
    super.onLoad();
    this.node.on('start', this.touchStart, this);
    this.node.on('end', this.touchEnd, this);
  }

  private isInPanel(point: Point): boolean {
    return contains(this.bg.worldBox(), point);
  }
  private touchStart(event: TouchEvent): void {
    event.stopPropagation();
    this.touchInContainer = this.isInPanel(event.point);
  }
  private touchEnd(event: TouchEvent): void {
    event.stopPropagation();
    // Both ends must be outside: a drag out of the panel or into it keeps the dialog open.
    if (!this.touchInContainer && !this.isInPanel(event.point)) this.onClickClose();
  }

  onClick(): void {
    dispatchEvent(BaseModel.isCustomizedLogin() ? BaseEvent.NTF_THIRD_LOGIN : BaseEvent.EVT_AUTO_LOGIN);
  }
  onClickClose(): void {
    dispatchEvent(BaseEvent.VIEW_CLOSE_LOGIN_TIP);
  }
}
