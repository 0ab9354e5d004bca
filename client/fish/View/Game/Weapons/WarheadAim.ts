/*
 * Lets the player place the crosshair of a selected warhead, and turns the lifting of the finger
 * into a launch request. A finger has to land on the icon first; then its moves shift the icon,
 * and its release closes the view and sends the target. A cancel event or the timeout asks for the
 * turret instead.
 */
import { Component, contains, type Node, type Point, type TouchEvent } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { WindowUtil } from '#main/Util/WindowUtil';
import { prompt } from '../../../Common/prompt.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { ENUM_WARHEAD_TYPE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';
import { fieldToWire } from '../positions.ts';
import { Fingers } from '../Shots/Fingers.ts';

/** Seconds after which the turret returns. */
const PATIENCE = 15;
/** Minimum distance between the crosshair and the edges. */
const MARGIN = 30;

const isInside = ({ x, y }: Point, margin: number): boolean =>
  x > margin && x < WindowUtil.DEVICE_W - margin && y > margin && y < WindowUtil.DEVICE_H - margin;

/** The crosshair of the player's warhead. It follows the touches on the field. */
export class WarheadAim extends Component {
  aimIcon!: Node;
  /** Explains what to do. It disappears when the player starts to aim. */
  hint!: Node;
  /** The fingers that have touched the crosshair. It follows the first one. */
  private readonly fingers = new Fingers('first');
  private type = ENUM_WARHEAD_TYPE.unknown;

  override onLoad(): void {
    super.onLoad();
    ViewModel.warheadAim = this.node;
    hearWhileAlive(this, {
      NTF_CANCEL_USE_WAR_HEAD: () => this.backToTurret(),
      NTF_GAME_LAYER_TOUCH_START: touch => this.grab(touch),
      NTF_GAME_LAYER_TOUCH_MOVE: touch => this.drag(touch),
      NTF_GAME_LAYER_TOUCH_END: touch => this.release(touch),
      NTF_GAME_LAYER_TOUCH_CANCEL: touch => this.fingers.lift(touch),
    });
    // The time runs from loading and touches don't restart it, so aiming doesn't extend it.
    this.scheduleOnce(this.backToTurret, PATIENCE);
  }
  override onDestroy(): void {
    super.onDestroy();
    // Another crosshair may have registered itself in the meantime, and its entry has to survive
    // the end of this one.
    if (ViewModel.warheadAim === this.node) ViewModel.warheadAim = null;
  }
  updateWarheadType(type: ENUM_WARHEAD_TYPE): void {
    this.type = type;
  }

  private grab(touch: TouchEvent): void {
    if (!contains(this.aimIcon.worldBox(), touch.point)) return;
    this.fingers.place(touch);
    this.hint.active = false;
  }
  private drag({ id, point }: TouchEvent): void {
    // Beyond the margin the icon stays at its last valid place, while the finger continues to
    // count as aiming.
    if (this.fingers.aiming?.id !== id || !isInside(point, MARGIN * WindowUtil.SCALE_FIT)) return;
    const { x, y } = this.node.toLocal(point);
    this.aimIcon.setPosition(x, y);
  }
  private release(touch: TouchEvent): void {
    // This has to be read before the finger is lifted, because lifting takes it out of the fingers
    // that can aim.
    const aims = this.fingers.aiming?.id === touch.id;
    this.fingers.lift(touch);
    // The target is the point of the touch and not the icon, so a release within the margin still
    // launches. Outside the window nothing is sent, and the player can aim again.
    if (!aims || !isInside(touch.point, 0)) return;
    dispatchEvent(AppEvent.VIEW_CLOSE_WAR_HEAD_AIM);
    dispatchEvent(AppEvent.REQ_SWITCH_WAR_HEAD, { t: this.type, p: fieldToWire(touch.point) });
  }
  private backToTurret(): void {
    dispatchEvent(AppEvent.REQ_SWITCH_WAR_HEAD, { t: this.type, state: 2 });
    dispatchEvent(AppEvent.NTF_HIDE_WAR_HEAD_DETAIL_LIST);
    dispatchEvent(AppEvent.VIEW_CLOSE_WAR_HEAD_AIM);
    prompt('切换至炮台模式');
  }
}
